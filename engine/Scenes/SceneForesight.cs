using System.Collections;

namespace Engine;

/// <summary>Loads the templates of scenes before the scenes themselves are built, a few in each frame.</summary>
internal static class SceneForesight
{
    public static IEnumerator Load(string[] scenes)
    {
        var reading = InFlight.Run(() => TemplatesIn(scenes.Select(Resources.ReadScene)));
        while (!reading.IsCompleted)
        {
            yield return null;
        }

        yield return FrameBudget.Spread(Build(reading.GetAwaiter().GetResult()));
    }

    /// <summary>Between any two of the steps others may have their turn.</summary>
    public static IEnumerable<ContentNode> Build(List<ContentNode> templates)
    {
        foreach (var node in templates.Where(static node => !node.File.Folder.Holds<SceneObject>(node.File.Path)))
        {
            SceneObject template = null!;
            foreach (var step in new ContentBuilder(node).BuildTemplateInSteps())
            {
                template = step;
                yield return node;
            }

            node.File.Folder.Keep(node.File.Path, template);
        }
    }

    /// <summary>
    /// The templates that the scenes name and that aren't loaded, each after those that it names itself.
    /// Their component classes are known afterwards. Any thread may call it.
    /// </summary>
    public static List<ContentNode> TemplatesIn(params IEnumerable<ContentNode> scenes)
    {
        var seen = new HashSet<string>();
        var templates = new List<ContentNode>();
        foreach (var scene in scenes)
        {
            Search(scene);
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
                if (path.Contains('/') && seen.Add(path) && ReadIfMissing(path) is { Tag: "Template" } template)
                {
                    Search(template);
                    templates.Add(template);
                }
            }

            node.Children.ForEach(Search);
        }
    }

    private static ContentNode? ReadIfMissing(string path) =>
        !Resources.Folder.Holds<SceneObject>(path) && Resources.Folder.Find(path, ".xml") is { } file ? ContentNode.Read(file) : null;
}
