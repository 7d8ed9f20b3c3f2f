using System.Xml.Linq;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A part of a drawing with the box that it fills there and its place on a sheet, both from the upper left.</summary>
internal sealed record SheetPart(string Name, Lazy<SvgPart?> Picture, Rect Box)
{
    public Vector2 Place { get; set; }
}

/// <summary>
/// Parts of drawings side by side on one texture, so that a whole figure is drawn at once. A file asks for it with <c>data-sheet</c>:
/// it shows its groups in the boxes that the file "Base" beside it keeps for them, in the same places as every other file of that sheet.
/// </summary>
internal sealed class SvgSheet : PictureFile
{
    private const int Step = PictureSheet.Step;

    public SvgSheet(IReadOnlyList<SheetPart> parts)
    {
        Parts = parts;
        Size = Arrange(parts);
    }

    public IReadOnlyList<SheetPart> Parts { get; }

    public override bool IsDrawnSmall => true;

    /// <summary>A file's groups in the boxes of the sheet. They are read when the sheet is drawn.</summary>
    public static SvgSheet Fill(string path, string sheet)
    {
        var root = new Lazy<XElement>(() => SvgPart.Read(path));
        return new([.. BoxesOf(Path.Combine(Path.GetDirectoryName(path)!, "Base.svg"), sheet).Select(box => new SheetPart(box.Name, new(() => Find(root.Value, box.Name)), box.Box))]);
    }

    /// <summary>The boxes that a file keeps for the parts of a sheet.</summary>
    public static IEnumerable<(string Name, Rect Box)> BoxesOf(string path, string sheet) =>
        from element in SvgPart.Read(path).Descendants()
        where (string?)element.Attribute("data-sheet") == sheet && element.Attribute("data-box") is not null
        let box = SvgFile.Numbers(element.Attribute("data-box")!.Value, 4)
        select (element.Attribute("id")!.Value, new Rect(box[0], box[1], box[2], box[3]));

    public override void Draw(SKCanvas canvas)
    {
        foreach (var part in Parts)
        {
            if (part.Picture.Value is not { } picture)
            {
                continue;
            }

            canvas.Save();
            canvas.Translate(part.Place.X - part.Box.X, part.Place.Y - part.Box.Y);
            canvas.ClipRect(new(part.Box.X, part.Box.Y, part.Box.Max.X, part.Box.Max.Y));
            canvas.Translate(picture.Box.X, picture.Box.Y);
            picture.Draw(canvas);
            canvas.Restore();
        }
    }

    private static SvgPart? Find(XElement root, string name) =>
        root.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == name) is { } part ? SvgPart.Cut(root, part) : null;

    /// <summary>Puts the highest parts first on shelves of about a square, and tells the size.</summary>
    private static Vector2 Arrange(IReadOnlyList<SheetPart> parts)
    {
        var rooms = parts.Select(part => (Part: part, Room: new Vector2(RoundUp(part.Box.Width), RoundUp(part.Box.Height)))).ToArray();
        var width = rooms.Select(entry => entry.Room.X).Append(RoundUp(MathF.Sqrt(rooms.Sum(entry => entry.Room.X * entry.Room.Y) * 1.1f))).Max() + Step;
        var (x, y, shelf) = ((float)Step, (float)Step, 0f);
        foreach (var (part, room) in rooms.OrderByDescending(entry => entry.Room.Y))
        {
            if (x + room.X > width)
            {
                (x, y, shelf) = (Step, y + shelf, 0);
            }

            part.Place = new(x, y);
            x += room.X;
            shelf = MathF.Max(shelf, room.Y);
        }

        return new(width, y + shelf);
    }

    /// <summary>Leaves a gap between parts, and lets each start on a whole pixel at every scale.</summary>
    private static float RoundUp(float length) => MathF.Ceiling((length + 2) / Step) * Step;
}
