using System.Diagnostics;
using Engine.Drawing;

namespace Engine;

/// <summary>Loads the templates of scenes before the scenes themselves are needed, a little in each frame.</summary>
internal static class SceneForesight
{
    private const double MillisecondsPerFrame = 8;

    public static System.Collections.IEnumerator Load(string[] scenes)
    {
        using var inFlight = InFlight.Track();
        var reading = Task.Run(() => TemplatesIn(scenes));
        while (!reading.IsCompleted)
        {
            yield return null;
        }

        GraphicsCard.Current?.PrepareSmallerCopies();
        yield return null;
        var start = Stopwatch.GetTimestamp();
        foreach (var template in reading.GetAwaiter().GetResult())
        {
            Resources.Load<SceneObject>(template);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > MillisecondsPerFrame)
            {
                yield return null;
                start = Stopwatch.GetTimestamp();
            }
        }
    }

    /// <summary>
    /// The paths of all templates that the scenes name, each after those that it names itself.
    /// Their component classes are known afterwards.
    /// </summary>
    private static List<string> TemplatesIn(string[] scenes)
    {
        var seen = new HashSet<string>();
        var templates = new List<string>();
        foreach (var scene in scenes)
        {
            Search(Resources.ReadScene(scene));
        }

        return templates;

        void Search(ContentNode node)
        {
            foreach (var name in (node["with"] ?? "").Split(',', StringSplitOptions.TrimEntries).Append(node.Tag))
            {
                if (ContentTypes.FindComponent(name, node) is { } type)
                {
                    ComponentType.Of(type);
                    StoredType.Of(type);
                }
            }

            foreach (var (_, path) in node.Attributes)
            {
                if (path.Contains('/') && seen.Add(path) && Resources.Folder.Find(path, ".xml") is { } file && ContentNode.Read(file) is { Tag: "Template" } template)
                {
                    Search(template);
                    templates.Add(path);
                }
            }

            node.Children.ForEach(Search);
        }
    }
}
