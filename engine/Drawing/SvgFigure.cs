using System.Xml.Linq;

namespace Engine.Drawing;

/// <summary>A part of a figure with a joint of its own. Places are those of the drawing.</summary>
internal sealed record FigureJoint(string Name, string? Parent, Vector2 Place);

/// <summary>Something that a figure draws at once and that moves with a joint. The box is empty if the file draws nothing there.</summary>
internal sealed record FigurePiece(string Name, string Joint, Lazy<SvgPart?> Picture, Rect Box)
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

        // Where the file keeps no boxes, all parts must be cut out to be measured; that takes a while, so they go side by side.
        Pieces.AsParallel().Where(piece => piece.Box == default).ForAll(piece => _ = piece.Picture.Value);
        Pieces = [.. Pieces.Select(piece => piece.Box == default ? piece with { Box = piece.Picture.Value?.Box ?? default } : piece)];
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
                Pieces.Add(CreatePiece(child, null, (string?)child.Attribute("id") ?? slot.Value, slot.Value) with { InPlaceOf = slot.Value });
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

    /// <summary>A single part of a drawing, and the box that it fills there.</summary>
    public static (Lazy<SvgPart?> Picture, Rect Box) FindPart(XElement root, string id)
    {
        var element = root.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == id)
            ?? throw new InvalidDataException($"The drawing has no part '{id}'.");
        var picture = new Lazy<SvgPart?>(() => SvgPart.Cut(root, element));
        return (picture, BoxOf(element) is var box && box == default ? picture.Value!.Box : box);
    }

    private static Rect BoxOf(XElement element) => element.Attribute("data-box") is { } kept && SvgFile.Numbers(kept.Value, 4) is var numbers
        ? new(numbers[0], numbers[1], numbers[2], numbers[3])
        : default;

    private static bool IsDefinition(XElement element) => element.Name.LocalName is "defs" or "style" or "title" or "desc";

    /// <summary>Makes a piece of what stood between two joints; a joint without any is a place for others to draw in.</summary>
    private void Draw(XElement element, FigureJoint? joint, List<XElement> run)
    {
        var number = Pieces.Count(piece => piece.Joint == joint?.Name);
        if (joint is null || (run.Count == 0 && (number > 0 || element.HasElements)))
        {
            return;
        }

        Pieces.Add(CreatePiece(element, element.Name.LocalName == "g" ? [.. run] : null, number == 0 ? joint.Name : $"{joint.Name}-{number + 1}", joint.Name));
        run.Clear();
    }

    /// <summary>A piece that is cut out when somebody looks at it. The file can tell its size before, in <c>data-box</c>.</summary>
    private FigurePiece CreatePiece(XElement element, XElement[]? children, string name, string joint) =>
        new(name, joint, new(() => children is [] ? null : SvgPart.Cut(root, element, children)), BoxOf(element));
}
