namespace Talmet.Quorin.Components.Imprex;

/// <summary>Finds in a target's hierarchy what stands where an object stands in a source's.</summary>
public static partial class ImprexHelper
{
    /// <summary>
    /// The anchors are two objects that correspond to each other. None if the referenced object belongs to another
    /// hierarchy than the source anchor, or has no counterpart.
    /// </summary>
    public static SceneObject? FindInstanceObject(SceneObject? sourceAnchor, SceneObject? targetAnchor, SceneObject? referenced) =>
        FindInstance(sourceAnchor, targetAnchor, referenced, static found => found);

    /// <summary>The same for a component; objects that lack one of its class don't count.</summary>
    public static T? FindInstanceComponent<T>(SceneObject? sourceAnchor, SceneObject? targetAnchor, T? referenced)
        where T : Component =>
        FindInstance(sourceAnchor, targetAnchor, referenced.Alive()?.SceneObject, static found => found.GetComponent<T>());

    private static T? FindInstance<T>(SceneObject? sourceAnchor, SceneObject? targetAnchor, SceneObject? referenced, Func<SceneObject, T?> take)
        where T : EngineObject
    {
        if (sourceAnchor.Alive() is not { } source || targetAnchor.Alive() is null || referenced.Alive() is not { } wanted)
        {
            return null;
        }

        var (top, root) = (source, targetAnchor);
        while (top.Parent is { } parent)
        {
            (top, root) = (parent, root?.Parent);
        }

        var path = ListPool<string>.Get();
        var level = wanted;
        for (; level.Parent is { } parent; level = parent)
        {
            path.Add(level.Name);
        }

        var found = root is null || !ReferenceEquals(level, top) ? null : Descend(root, path, path.Count - 1, take);
        ListPool.Release(path);
        return found;
    }

    /// <summary>Follows the names downwards; among several children of a name, the first that leads to something counts.</summary>
    private static T? Descend<T>(SceneObject root, List<string> path, int next, Func<SceneObject, T?> take)
        where T : EngineObject
    {
        if (next < 0)
        {
            return take(root);
        }

        foreach (var child in root.Transform.Children)
        {
            if (child.SceneObject.Name == path[next] && Descend(child.SceneObject, path, next - 1, take) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
