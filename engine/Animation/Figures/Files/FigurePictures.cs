/*
 * Builds the numbered slots of a figure, and a skin with the pictures for them, from its drawing
 * and from what the rig adds. The constructor does all the work in a fixed order: added places and
 * pieces join one list, slots are made from that list, and then the pictures get their regions on
 * a texture and become attachments. A piece shown in the place of another gets no slot and goes
 * into the skin under the other's slot. The frame must be complete by then, since it supplies the
 * bones and turns pixels into figure units.
 */
using System.Xml.Linq;
using Engine.Drawing;

namespace Engine;

/// <summary>What the slots of a figure that is being read show: the pieces of its drawing and those of others, on one texture.</summary>
internal sealed class FigurePictures
{
    private const string DefaultShader = "Talmet/Solvane/Bones-Default-AlphaMask";
    /// <summary>
    /// One shared instance, because Regions compares by reference to tell a piece without a
    /// picture.
    /// </summary>
    private static readonly Lazy<SvgPart?> Nothing = new((SvgPart?)null);

    private readonly FigureRig rig;
    private readonly FigureFrame frame;
    private readonly SvgFigure art;
    /// <summary>
    /// Ordered from back to front; the order decides the slot numbers.
    /// </summary>
    private readonly List<FigurePiece> pieces;
    /// <summary>
    /// Keyed by the "art" text, so that pieces naming the same art share one Lazy and take room on
    /// the sheet once.
    /// </summary>
    private readonly Dictionary<string, (Lazy<SvgPart?> Picture, Rect Box)> others = [];
    private readonly Dictionary<string, XElement> drawings = [];

    public FigurePictures(FigureRig rig, FigureFrame frame, SvgFigure art)
    {
        (this.rig, this.frame, this.art, pieces) = (rig, frame, art, art.Pieces);
        // Places come before pieces, because a piece's "in" may name a place added here. Both must
        // be in the list before slots are numbered.
        AddPlaces();
        AddPieces();
        Slots = CreateSlots();
        foreach (var (piece, region) in Regions())
        {
            var slot = Array.Find(Slots, slot => slot.Name == (piece.InPlaceOf ?? piece.Name))
                ?? throw new InvalidDataException($"'{piece.Name}' should be shown in the place of '{piece.InPlaceOf}', which isn't there.");
            Skin.Add(slot.Index, piece.Name, CreateAttachment(piece, region, slot.Bone));
        }
    }

    public SlotData[] Slots { get; }

    public Skin Skin { get; } = new("default");

    /// <summary>
    /// Adds places in which something can be shown: <c>&lt;Slot name="mood" joint="eyes" covers="eyes"/&gt;</c>, in front of what the joint shows already.
    /// </summary>
    private void AddPlaces()
    {
        foreach (var node in rig.All("Slot", "name", "joint", "covers"))
        {
            // A node without a joint adds no place; it only tells what an existing piece covers,
            // which CreateSlots reads.
            if (node["joint"] is { } joint && frame.Knows(node, joint))
            {
                // If the joint shows nothing yet, FindLastIndex gives -1 and the place goes to 0,
                // behind everything. The empty box leaves the slot without an attachment at rest.
                pieces.Insert(pieces.FindLastIndex(piece => piece.Joint == joint) + 1, new(node.Require("name"), joint, Nothing, default));
            }
        }
    }

    /// <summary>Adds pictures from other drawings: <c>&lt;Piece name="eyes-closed" in="eyes" art="Faces#eyes-closed"/&gt;</c>.</summary>
    private void AddPieces()
    {
        foreach (var node in rig.All("Piece", "name", "in", "joint", "art", "box", "optional"))
        {
            // An unknown place is passed on as if it were a joint, so that Knows skips an optional
            // node and reports others.
            var joint = node["in"] is { } place ? pieces.Find(piece => piece.Name == place)?.Joint ?? place : node.Require("joint");
            if (frame.Knows(node, joint))
            {
                var (picture, box) = FindOther(node);
                var piece = new FigurePiece(node.Require("name"), joint, picture, node.Read("box", box)) { InPlaceOf = node["in"] };
                // A piece with a slot of its own goes behind all the rest. For a replacement the
                // position doesn't matter, as it gets no slot.
                pieces.Insert(piece.InPlaceOf is null ? 0 : pieces.Count, piece);
            }
        }
    }

    private (Lazy<SvgPart?> Picture, Rect Box) FindOther(ContentNode node)
    {
        var name = node.Require("art");
        if (!others.TryGetValue(name, out var other))
        {
            var (path, part) = rig.FindArt(node);
            if (!drawings.TryGetValue(path, out var root))
            {
                drawings.Add(path, root = SvgPart.Read(path));
            }

            others.Add(name, other = SvgFigure.FindPart(root, part));
        }

        return other;
    }

    /// <summary>One slot for each piece that isn't shown in the place of another.</summary>
    private SlotData[] CreateSlots()
    {
        var shown = pieces.Where(piece => piece.InPlaceOf is null).ToArray();
        var covers = rig.All("Slot", "name", "joint", "covers").ToDictionary(node => node.Require("name"), node => FigureRig.Names(node, "covers"));
        // The index within the shown pieces is the slot number, also in Covers. Covered names that
        // have no slot are dropped.
        return
        [
            .. shown.Select((piece, index) => new SlotData(index, piece.Name, frame.Find(piece.Joint))
            {
                Attachment = piece.Box.Width > 0 ? piece.Name : null,
                Covers = [.. covers.GetValueOrDefault(piece.Name, []).Select(name => Array.FindIndex(shown, other => other.Name == name)).Where(other => other >= 0)],
            }),
        ];
    }

    /// <summary>Puts the figure's pictures on one texture and tells where each of them is.</summary>
    private IEnumerable<(FigurePiece Piece, AtlasRegion Region)> Regions()
    {
        var name = Path.GetFileName(rig.File.Path);
        var kept = rig.Read<string?>("sheet") ?? art.Sheet;
        var drawn = pieces.Where(piece => piece.Box.Width > 0).ToArray();
        var sheet = new SvgSheet(kept is null
            ? [.. drawn.DistinctBy(piece => piece.Picture).Select(piece => new SheetPart(piece.Name, piece.Picture, BoxOnSheet(piece)))]
            : [.. SvgSheet.BoxesOf(rig.Art, kept).Select(box => new SheetPart(box.Name, Nothing, box.Box))]);
        // A sheet that only the rig names gets no texture here; the drawing's own sheet is loaded
        // from the drawing's file.
        var texture = kept is null ? Pictures.Load(new Picture(name, sheet), isAlone: true).Texture : kept == art.Sheet ? Texture.FromFile(rig.Art) : null;
        var page = new AtlasPage(name, new Material(Shader.Find(DefaultShader)!) { Name = name, MainTexture = texture });
        foreach (var piece in drawn)
        {
            // Parts that come from sheets of their own have a place already, but show nothing until they are dressed.
            var part = sheet.Parts.FirstOrDefault(part => part.Name == piece.Name || (part.Picture == piece.Picture && part.Picture != Nothing));
            // On a foreign sheet, a piece without a box is left out of the skin. Otherwise it
            // stays, with an empty region.
            if (part is not null || kept == art.Sheet)
            {
                yield return (piece, new(piece.Name, page, part is null ? default : UvOf(part, sheet.Size)));
            }
        }
    }

    /// <summary>A picture from another drawing may be stretched on the figure, but not on the sheet.</summary>
    private Rect BoxOnSheet(FigurePiece piece) => others.Values.FirstOrDefault(other => other.Picture == piece.Picture, (piece.Picture, piece.Box)).Box;

    /// <summary>
    /// The sheet counts from the top, the texture from the bottom. On a sheet of 100 by 200, a 30
    /// by 40 box at (10, 20) starts at 1 - 60/200 = 0.7 and is 0.2 high.
    /// </summary>
    private static Rect UvOf(SheetPart part, Vector2 sheet) =>
        new(part.Place.X / sheet.X, 1 - ((part.Place.Y + part.Box.Height) / sheet.Y), part.Box.Width / sheet.X, part.Box.Height / sheet.Y);

    private PictureAttachment CreateAttachment(FigurePiece piece, AtlasRegion region, BoneData bone)
    {
        var (first, second) = (frame.ToFigure(piece.Box.Min) - bone.Place, frame.ToFigure(piece.Box.Max) - bone.Place);
        // ToFigure turns y over, and x too if mirrored, so the box's corners must be sorted again.
        var area = Rect.FromMinMax(Vector2.Min(first, second), Vector2.Max(first, second));
        // A replacement bends like the part whose place it takes.
        var part = piece.InPlaceOf ?? piece.Name;
        return frame.BonesOf(part) is { } bones
            ? CreateMesh(piece.Name, region, new(area.X + bone.Place.X, area.Y + bone.Place.Y, area.Width, area.Height), part, bones)
            : new RegionAttachment(piece.Name, region, area, frame.IsMirrored);
    }

    /// <summary>Lays a grid over a part whose corners follow the bones on both sides of its joints.</summary>
    private WeightedMeshAttachment CreateMesh(string name, AtlasRegion region, Rect area, string part, BoneData[] bones)
    {
        const float Cell = 0.24f;
        // Rounding up keeps cells within 0.24 units, or 24 pixels: a width of 0.5 gives 3 columns
        // and 4 corners in a row.
        var (columns, rows) = ((int)MathF.Ceiling(area.Width / Cell), (int)MathF.Ceiling(area.Height / Cell));
        var corners = new List<BoneWeight[]>();
        var uvs = new List<Vector2>();
        var triangles = new List<int>();
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var share = new Vector2(column / (float)columns, row / (float)rows);
                var place = area.Min + (area.Size * share);
                // Each corner keeps its offset from every bone that pulls at it noticeably. With
                // two bones, a corner right at the joint gets 0.5 from each.
                corners.Add([.. frame.WeightsAt(part, bones, place).Zip(bones, (weight, bone) => new BoneWeight(bone.Index, weight, place - bone.Place)).Where(pull => pull.Weight > 0.001f)]);
                uvs.Add(region.Uv.Min + (region.Uv.Size * (frame.IsMirrored ? new(1 - share.X, share.Y) : share)));
                if (row < rows && column < columns)
                {
                    // With 3 columns, row 1 and column 2 give corner 6, and the triangles 6, 10,
                    // 11 and 11, 7, 6. The last row and column start no cell.
                    var corner = (row * (columns + 1)) + column;
                    triangles.AddRange([corner, corner + columns + 1, corner + columns + 2, corner + columns + 2, corner + 1, corner]);
                }
            }
        }

        return new(name, region, [.. corners], [.. uvs], [.. triangles]);
    }
}
