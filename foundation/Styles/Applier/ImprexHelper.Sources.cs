namespace Talmet.Quorin.Components.Imprex;

/// <summary>Which sources a root source stands for.</summary>
public static partial class ImprexHelper
{
    /// <summary>
    /// The source itself, then what it names for the pattern, with all that these name in turn. A source that leads back
    /// to itself counts once.
    /// </summary>
    public static IEnumerable<SceneObject> ExpandRootSubImprexs(SceneObject? imprexSource, ImprexPattern imprexPattern) =>
        Expand(imprexSource, imprexPattern, []);

    private static IEnumerable<SceneObject> Expand(SceneObject? root, ImprexPattern pattern, Stack<SceneObject> above)
    {
        if (root.Alive() is not { } source || above.Contains(source))
        {
            yield break;
        }

        yield return source;
        if (source.GetComponent<SubImprexSettings>() is not { } settings)
        {
            yield break;
        }

        above.Push(source);
        foreach (var next in settings.GetImprexSources(pattern))
        {
            foreach (var found in Expand(next, pattern, above))
            {
                yield return found;
            }
        }

        above.Pop();
    }
}
