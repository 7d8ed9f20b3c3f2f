using System.Xml.Linq;

namespace Engine.Drawing;

/// <summary>A part of a figure with a joint of its own. Places are those of the drawing.</summary>
internal sealed record FigureJoint(string Name, string? Parent, Vector2 Place);

/// <summary>Something that a figure draws at once and that moves with a joint. The box is empty if the file draws nothing there.</summary>
internal sealed record FigurePiece(string Name, string Joint, SvgPart? Picture, Rect Box)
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
    private readonly List<(FigurePiece Piece, XElement Element, XElement[]? Children)> drawn = [];

    public SvgFigure(string path)
    {
        root = SvgPart.Read(path);
        Sheet = (string?)root.Attribute("data-sheet");
        Read(root, null);

        // Cutting a part out means reading the whole drawing, so all do it at once.
        Pieces = [.. drawn.AsParallel().AsOrdered().Select(entry => Cut(entry.Piece, entry.Element, entry.Children))];
    }

    /// <summary>The sheet on which the file draws its own parts, if it has one.</summary>
    public string? Sheet { get; }

    public List<FigureJoint> Joints { get; } = [];

    /// <summary>From back to front.</summary>
    public List<FigurePiece> Pieces { get; }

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
                drawn.Add((new((string?)child.Attribute("id") ?? slot.Value, slot.Value, null, default) { InPlaceOf = slot.Value }, child, null));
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
        var number = drawn.Count(entry => entry.Piece.Joint == joint?.Name);
        if (joint is null || (run.Count == 0 && (number > 0 || element.HasElements)))
        {
            return;
        }

        drawn.Add((new(number == 0 ? joint.Name : $"{joint.Name}-{number + 1}", joint.Name, null, default), element, element.Name.LocalName == "g" ? [.. run] : null));
        run.Clear();
    }

    /// <summary>A piece with its picture, or only with the box that the file keeps for it on a sheet.</summary>
    private FigurePiece Cut(FigurePiece piece, XElement element, XElement[]? children)
    {
        if (element.Attribute("data-box") is { } kept)
        {
            var box = SvgFile.Numbers(kept.Value, 4);
            return piece with { Box = new(box[0], box[1], box[2], box[3]) };
        }

        if (children is [])
        {
            return piece;
        }

        var picture = SvgPart.Cut(root, element, children);
        return piece with { Picture = picture, Box = picture.Box };
    }
}
