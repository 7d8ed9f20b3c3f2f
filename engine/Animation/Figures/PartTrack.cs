namespace Engine;

/// <summary>What a clip does with one part of a figure. A part that a figure lacks is reported once, unless the clip says that it may.</summary>
internal abstract class PartTrack(ContentNode node)
{
    private readonly bool isOptional = node.Read<bool>("optional");
    private bool isReported;

    public string Name { get; } = node.Require("name");

    public void ReportMissing(SkeletonData data, string kind, IEnumerable<string> names)
    {
        if (!isOptional && !isReported)
        {
            isReported = true;
            Log.Error(node.Error($"{data.Name} has no {kind} '{Name}'.{Nearest.Hint(Name, names)}").Message);
        }
    }
}
