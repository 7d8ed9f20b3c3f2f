namespace Engine;

/// <summary>A set of object trees that are loaded and unloaded together.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> roots = [];

    public string Name { get; } = name;

    /// <summary>False before loading is done and after unloading.</summary>
    public bool IsValid { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => roots;

    internal void Add(SceneObject root) => roots.Add(root);

    internal void Remove(SceneObject root) => roots.Remove(root);

    internal int IndexOf(SceneObject root) => roots.IndexOf(root);

    internal void Move(SceneObject root, int index)
    {
        roots.Remove(root);
        roots.Insert(Math.Clamp(index, 0, roots.Count), root);
    }

    internal void Clear()
    {
        IsValid = false;
        while (roots.Count > 0)
        {
            roots[^1].End();
        }
    }
}
