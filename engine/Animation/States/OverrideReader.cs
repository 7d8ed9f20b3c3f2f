namespace Engine;

/// <summary>
/// Reads a file that gives the states of another controller other clips:
/// <c>&lt;Override of="Avatar"&gt;&lt;Clip name="attack" with="Bow/attack"/&gt;&lt;Clips from="Animations/Bow"/&gt;&lt;/Override&gt;</c>
/// </summary>
internal static class OverrideReader
{
    public static OverrideController Read(ContentNode root)
    {
        root.Expect("Override", "of");
        var overridden = root.Load<AnimatorController>(root.Require("of"));
        var replacements = new Dictionary<AnimationClip, AnimationClip>();
        foreach (var node in root.Children)
        {
            if (node.Tag == "Clips")
            {
                node.Expect("Clips", "from");
                ReplaceAll(node, overridden, replacements);
                continue;
            }

            node.Expect("Clip", "name", "with");
            var name = node.Require("name");
            var clip = overridden.Clips.FirstOrDefault(clip => clip.Name == name)
                ?? throw node.Error($"{overridden.Name} plays no clip '{name}'.{Nearest.Hint(name, overridden.Clips.Select(clip => clip.Name))}");
            replacements[clip] = node.Load<AnimationClip>(node.Require("with"));
        }

        return new(overridden, replacements) { Name = Path.GetFileName(root.File.Path) };
    }

    /// <summary>Takes every clip from a folder that has the name of one in the controller.</summary>
    private static void ReplaceAll(ContentNode node, AnimatorController overridden, Dictionary<AnimationClip, AnimationClip> replacements)
    {
        var folder = node.Require("from");
        foreach (var clip in overridden.Clips)
        {
            if (node.File.Folder.Load<AnimationClip>($"{folder}/{clip.Name}") is { } replacement)
            {
                replacements[clip] = replacement;
            }
        }
    }
}
