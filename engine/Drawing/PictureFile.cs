using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>A picture as its file describes it, ready to be drawn at any size.</summary>
internal abstract class PictureFile
{
    private const float LargestSide = 8192;

    // Pictures come from servers too and must not reach beyond themselves.
    static PictureFile()
    {
        SvgDocument.DisableDtdProcessing = true;
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
    }

    /// <summary>In pixels of the game.</summary>
    public Vector2 Size { get; protected init; }

    /// <summary>As a fraction of the size, from the lower left.</summary>
    public Vector2 Pivot { get; protected init; } = new(0.5f);

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Border { get; protected init; }

    /// <summary>Whether the picture may lose its proportions, as a plain shade may.</summary>
    public bool IsElastic { get; protected init; }

    /// <summary>Whether the picture is often drawn much smaller than it is, as figures are.</summary>
    public virtual bool IsDrawnSmall => false;

    /// <summary>Reads only what has to be known at once. The part is an id inside an SVG file.</summary>
    public static PictureFile Open(string path, string? part) => CheckSize(Find(path, part));

    /// <summary>Reads the content of a picture file that came from elsewhere.</summary>
    public static PictureFile Read(byte[] data)
    {
        var isDrawing = Array.Find(data, static value => !char.IsWhiteSpace((char)value)) == '<';
        return CheckSize(isDrawing ? new SvgFile(() => new MemoryStream(data)) : new PixelFile(() => new MemoryStream(data)));
    }

    /// <summary>Draws the picture into a canvas whose unit is a pixel of the game and whose origin is the upper left. Any thread may call it.</summary>
    public abstract void Draw(SKCanvas canvas);

    private static PictureFile CheckSize(PictureFile file) => file.Size is { X: > 0 and <= LargestSide, Y: > 0 and <= LargestSide }
        ? file
        : throw new InvalidDataException($"A picture can't have the size {file.Size}.");

    private static PictureFile Find(string path, string? part)
    {
        if (!path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
        {
            return new PixelFile(() => File.OpenRead(path));
        }

        if (part is not null)
        {
            return SvgPart.Find(path, part);
        }

        var drawing = new SvgFile(() => File.OpenRead(path)) { Location = path };
        return drawing.Sheet is { } sheet ? SvgSheet.Fill(path, sheet) : drawing;
    }
}

/// <summary>Another file, larger or smaller.</summary>
internal sealed class ScaledFile : PictureFile
{
    private readonly PictureFile original;
    private readonly float scale;

    public ScaledFile(PictureFile original, float scale)
    {
        this.original = original;
        this.scale = scale;
        Size = original.Size * scale;
    }

    public override void Draw(SKCanvas canvas)
    {
        canvas.Scale(scale);
        original.Draw(canvas);
    }
}

/// <summary>PNG and JPEG pictures.</summary>
internal sealed class PixelFile : PictureFile
{
    private readonly Func<Stream> open;

    public PixelFile(Func<Stream> open)
    {
        this.open = open;
        using var codec = SKCodec.Create(open()) ?? throw new InvalidDataException("This is no picture.");
        Size = new(codec.Info.Width, codec.Info.Height);
    }

    public override void Draw(SKCanvas canvas)
    {
        using var data = open();
        using var image = SKImage.FromEncodedData(data) ?? throw new InvalidDataException("This picture is damaged.");
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell));
    }
}

/// <summary>
/// A whole SVG file. Its root element tells the size, and in <c>data-slice</c> what keeps its size when stretched: left, top, right, bottom.
/// Its <c>preserveAspectRatio</c> is <c>none</c> if it may lose its proportions. It can build on another drawing; see <see cref="SvgPart.Read"/>.
/// </summary>
internal sealed class SvgFile : PictureFile
{
    private readonly Func<Stream> open;
    private readonly bool isComplete;

    public SvgFile(Func<Stream> open)
    {
        this.open = open;
        using var data = open();
        using var reader = XmlReader.Create(data);
        reader.MoveToContent();
        var box = Numbers(reader.GetAttribute("viewBox"), 4);
        var slice = reader.GetAttribute("data-slice") is { } text ? Numbers(text, 4) : [0, 0, 0, 0];
        Sheet = reader.GetAttribute("data-sheet");
        IsElastic = reader.GetAttribute("preserveAspectRatio") == "none";
        isComplete = (reader.GetAttribute("data-like") ?? reader.GetAttribute("data-from")) is null;
        Size = new(box[2], box[3]);
        Border = new(slice[0], slice[3], slice[2], slice[1]);
    }

    /// <summary>The sheet on which the file's parts are drawn, if they aren't drawn as one picture.</summary>
    public string? Sheet { get; }

    /// <summary>The path of the file; none for a picture that came from elsewhere. It can use the game's drawings, but not be like another.</summary>
    public string? Location { get; init; }

    public static float[] Numbers(string? text, int count)
    {
        var parts = (text ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = parts.Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        return numbers.Length == count && !numbers.Contains(float.NaN) ? numbers : throw new InvalidDataException($"'{text}' should be {count} numbers.");
    }

    public override void Draw(SKCanvas canvas)
    {
        using var data = open();
        using var svg = new SKSvg();
        var picture = isComplete
            ? svg.Load(data)
            : svg.FromSvg((Location is null ? SvgPart.Complete(data) : SvgPart.Read(Location)).ToString(SaveOptions.DisableFormatting));
        canvas.DrawPicture(picture ?? throw new InvalidDataException("The drawing is empty."));
    }
}

/// <summary>
/// One element of an SVG file, cut to what it shows. <c>data-pivot</c> names its joint.
/// Elements inside it that have a joint of their own are parts themselves and left out.
/// </summary>
internal sealed partial class SvgPart : PictureFile
{
    private static readonly SKRect Everywhere = new(-10_000, -10_000, 10_000, 10_000);
    private static readonly ConcurrentDictionary<string, (DateTime Changed, WeakReference<XElement> Root)> Documents = new();

    private readonly Lazy<SKPicture> picture;
    private readonly SKRect bounds;

    private SvgPart(Lazy<SKPicture> picture, SKRect bounds, XElement target)
    {
        this.picture = picture;
        this.bounds = bounds;
        Size = new(bounds.Width, bounds.Height);
        Box = new(bounds.Left, bounds.Top, bounds.Width, bounds.Height);
        IsElastic = (string?)target.Attribute("preserveAspectRatio") == "none";
        if ((string?)target.Attribute("data-pivot") is { } joint)
        {
            var point = SvgFile.Numbers(joint, 2);
            Pivot = new((point[0] - bounds.Left) / Size.X, (bounds.Bottom - point[1]) / Size.Y);
        }
    }

    /// <summary>What the part fills in the file, from the upper left.</summary>
    public Rect Box { get; }

    /// <summary>
    /// The file's elements, which nobody may change: while they are in memory, all who ask get the same.
    /// A file with <c>data-like</c> is the one that it names there, but for the elements whose ids it has itself. An element of its own tells
    /// where it comes in: <c>data-behind</c> or <c>data-above</c> names the one that is drawn next or was drawn before. Its own
    /// <c>viewBox</c> can show less of the model.
    /// A file with <c>data-from</c> can <c>&lt;use&gt;</c> what stands in the drawing of that name that ships with the game. If it names several,
    /// each is a group with the name of its file, which also stands before the ids in it.
    /// </summary>
    public static XElement Read(string path)
    {
        var changed = File.GetLastWriteTimeUtc(path);
        if (Documents.TryGetValue(path, out var known) && known.Changed == changed && known.Root.TryGetTarget(out var root))
        {
            return root;
        }

        using var reader = XmlReader.Create(path);
        root = XDocument.Load(reader).Root!;
        if (root.Attribute("data-like") is { } model)
        {
            root = Vary(Read(Path.Join(Path.GetDirectoryName(path), model.Value)), root);
        }
        else
        {
            AddUsed(root);
        }

        Documents[path] = (changed, new(root));
        return root;
    }

    /// <summary>A drawing that came without a file, with what it uses of the game's.</summary>
    public static XElement Complete(Stream drawing)
    {
        using var reader = XmlReader.Create(drawing);
        var root = XDocument.Load(reader).Root!;
        AddUsed(root);
        return root;
    }

    /// <summary>The file that a drawing names in <c>data-like</c>, or none.</summary>
    public static string? ModelOf(string path)
    {
        using var reader = XmlReader.Create(path);
        reader.MoveToContent();
        return reader.GetAttribute("data-like") is { } model ? Path.Combine(Path.GetDirectoryName(path)!, model) : null;
    }

    private static void AddUsed(XElement root)
    {
        if (root.Attribute("data-from") is { } sources)
        {
            var drawings = sources.Value.Split(' ');
            root.AddFirst(new XElement(root.Name.Namespace + "defs", drawings is [var only] ? Read(Shipped(only)).Elements() : drawings.Select(Group)));
        }
    }

    private static XElement Group(string drawing)
    {
        var name = Path.GetFileName(drawing);
        var source = XElement.Parse(IdOrReference().Replace(Read(Shipped(drawing)).ToString(SaveOptions.DisableFormatting), $"$&{name}-"));
        return new(source.Name.Namespace + "g", new XAttribute("id", name), source.Elements());
    }

    [GeneratedRegex(""" id="|url\(#|href="#""")]
    private static partial Regex IdOrReference();

    /// <summary>Fetched pictures name drawings too, so nothing outside the game's own folder is read.</summary>
    private static string Shipped(string drawing)
    {
        var file = Resources.Folder.Find(drawing, ".svg");
        return file is not null && Path.GetFullPath(file.FullPath).StartsWith(Path.GetFullPath(file.Folder.Root) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? file.FullPath
            : throw new InvalidDataException($"'{drawing}' is no drawing of the game.");
    }

    /// <summary>The element of that id. If it tells what it fills in <c>data-box</c>, it is cut out only when it is drawn.</summary>
    public static SvgPart Find(string path, string id)
    {
        var root = Read(path);
        var target = root.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == id)
            ?? throw new InvalidDataException($"It has no part '{id}'.");
        if (target.Attribute("data-box") is not { } kept)
        {
            return Cut(root, target);
        }

        var box = SvgFile.Numbers(kept.Value, 4);
        return new(new(() => Cut(root, target).picture.Value), SKRect.Create(box[0], box[1], box[2], box[3]), target);
    }

    /// <summary>Cuts out an element, or only some of its children.</summary>
    public static SvgPart Cut(XElement root, XElement target, IEnumerable<XElement>? children = null)
    {
        var id = (string?)target.Attribute("id");
        var shown = children is null ? target : new XElement(target.Name, target.Attributes(), children);
        using var svg = new SKSvg();
        var picture = svg.FromSvg(Extract(root, target, shown).ToString(SaveOptions.DisableFormatting))
            ?? throw new InvalidDataException($"Its part '{id}' is empty.");
        using var recorder = new SKPictureRecorder();
        picture.Playback(recorder.BeginRecording(Everywhere, useRTree: true));
        var content = recorder.EndRecording();
        var box = content.CullRect;
        var bounds = new SKRect(MathF.Floor(box.Left), MathF.Floor(box.Top), MathF.Ceiling(box.Right), MathF.Ceiling(box.Bottom));
        return new(new(content), bounds, target);
    }

    public override void Draw(SKCanvas canvas)
    {
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPicture(picture.Value);
    }

    private static XElement Vary(XElement model, XElement changes)
    {
        var variant = new XElement(model);
        foreach (var size in changes.Attributes().Where(static attribute => attribute.Name.LocalName is "viewBox" or "width" or "height"))
        {
            variant.SetAttributeValue(size.Name, size.Value);
        }

        foreach (var change in changes.Elements().Where(static element => element.Attribute("id") is not null))
        {
            if (Find("data-behind") is { } next)
            {
                next.AddBeforeSelf(change);
            }
            else if (Find("data-above") is { } last)
            {
                last.AddAfterSelf(change);
            }
            else
            {
                Find("id")!.ReplaceWith(change);
            }

            XElement? Find(string attribute) => (string?)change.Attribute(attribute) is not { } id
                ? null
                : variant.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == id)
                    ?? throw new InvalidDataException($"Its model has no element '{id}'.");
        }

        return variant;
    }

    /// <summary>Keeps the way down to the target, for the settings of its groups, and the definitions. A definition itself is drawn too.</summary>
    private static XElement Extract(XElement element, XElement target, XElement shown)
    {
        if (element == target)
        {
            return CopyWithoutJoints(shown);
        }

        var copy = new XElement(element.Name, element.Attributes());
        foreach (var child in element.Elements())
        {
            var isDefinition = child.Name.LocalName is "defs" or "style";
            if (isDefinition)
            {
                copy.Add(child);
            }

            if (child == target || target.Ancestors().Contains(child))
            {
                copy.Add(Extract(isDefinition ? target : child, target, shown));
            }
        }

        return copy;
    }

    private static XElement CopyWithoutJoints(XElement element) => new(
        element.Name,
        element.Attributes(),
        element.Nodes().Select(node => node is XElement child ? child.Attribute("data-pivot") is null ? CopyWithoutJoints(child) : null : node));
}
