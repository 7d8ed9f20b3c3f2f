using System.Xml.Linq;

namespace Engine.Drawing;

/// <summary>A part of a figure with a joint of its own. Places are those of the drawing.</summary>
internal sealed record FigureJoint(string Name, string? Parent, Vector2 Place);

/// <summary>Something that a figure draws at once and that moves with a joint. The box is empty if the file draws nothing there.</summary>
internal sealed record FigurePiece(string Name, string Joint, SvgPart? Picture, Rect Box, string? Sheet)
{
    /// <summary>The piece in whose place this one can be shown; none for what is shown at rest.</summary>
    public string? InPlaceOf { get; init; }
}

/// <summary>
/// A figure as its drawing describes it: an element with <c>data-pivot</c> is a joint, hangs on <c>data-parent</c> or the joint around it,
/// and shows what it holds besides other joints. An element with <c>data-slot</c> can be shown in the place of the piece of that name.
/// </summary>
internal sealed class SvgFigure
{
    private readonly XElement root;

    public SvgFigure(string path)
    {
        root = SvgPart.Read(path);
        Sheet = (string?)root.Attribute("data-sheet");
        Read(root, null);
    }

    /// <summary>The sheet on which the file draws its own parts, if it has one.</summary>
    public string? Sheet { get; }

    public List<FigureJoint> Joints { get; } = [];

    /// <summary>From back to front.</summary>
    public List<FigurePiece> Pieces { get; } = [];

    private void Read(XElement element, FigureJoint? joint)
    {
        var run = new List<XElement>();
        foreach (var child in element.Elements())
        {
            if (child.Attribute("data-pivot") is { } pivot)
            {
                Draw(element, joint, run);
                var place = SvgFile.Numbers(pivot.Value, 2);
                var inner = new FigureJoint((string?)child.Attribute("id") ?? $"joint{Joints.Count}", (string?)child.Attribute("data-parent") ?? joint?.Name, new(place[0], place[1]));
                Joints.Add(inner);
                Read(child, inner);
            }
            else if (child.Attribute("data-slot") is { } slot)
            {
                Pieces.Add(CreatePiece(child, (string?)child.Attribute("id") ?? slot.Value, slot.Value, SvgPart.Cut(root, child)) with { InPlaceOf = slot.Value });
            }
            else if (joint is null && !IsDefinition(child))
            {
                Read(child, null);
            }
            else if (!IsDefinition(child))
            {
                run.Add(child);
            }
        }

        Draw(element, joint, run);
    }

    private static bool IsDefinition(XElement element) => element.Name.LocalName is "defs" or "style" or "title" or "desc";

    /// <summary>Makes a piece of what stood between two joints; a joint without any is a place for others to draw in.</summary>
    private void Draw(XElement element, FigureJoint? joint, List<XElement> run)
    {
        var number = Pieces.Count(piece => piece.Joint == joint?.Name);
        if (joint is null || (run.Count == 0 && (number > 0 || element.HasElements)))
        {
            return;
        }

        var isGroup = element.Name.LocalName == "g";
        var picture = run.Count == 0 && isGroup ? null : SvgPart.Cut(root, element, isGroup ? run : null);
        Pieces.Add(CreatePiece(element, number == 0 ? joint.Name : $"{joint.Name}-{number + 1}", joint.Name, picture));
        run.Clear();
    }

    private static FigurePiece CreatePiece(XElement element, string name, string joint, SvgPart? picture)
    {
        var box = element.Attribute("data-box") is { } kept && SvgFile.Numbers(kept.Value, 4) is var numbers
            ? new(numbers[0], numbers[1], numbers[2], numbers[3])
            : picture?.Box ?? default;
        return new(name, joint, picture, box, (string?)element.Attribute("data-sheet"));
    }
}
