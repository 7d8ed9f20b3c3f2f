/*
 * Builds the skeleton data of a figure from an SVG drawing and the rig files that add to it. Read
 * picks the files, the constructor takes joints and pieces from the drawing, and Build changes
 * those shared lists step by step before it turns them into bones, slots and attachments. The
 * order of the steps matters: bends rewrite the parents of joints, so they come before the bones,
 * and slots, meshes and sways look up finished bones. A reader is used for one Build, since the
 * lists are changed in place.
 */
using System.Xml.Linq;
using Engine.Drawing;

namespace Engine;

/// <summary>
/// Reads a figure from its drawing. The file "Rig" beside the drawing, or a file <c>&lt;Figure art="Lion"&gt;</c> of its own, adds what a drawing
/// can't say: more bones, joints in which parts bend, loose ends, habits, and the clips that the figure knows by name.
/// </summary>
internal sealed class FigureReader
{
    /// <summary>
    /// Stands for "no picture" and is compared by reference, so that pieces without one aren't
    /// taken for pieces that share one.
    /// </summary>
    private static readonly Lazy<SvgPart?> Nothing = new((SvgPart?)null);

    private const string DefaultShader = "Talmet/Solvane/Bones-Default-AlphaMask";

    private readonly ContentFile file;
    /// <summary>
    /// The figure's own file comes before the rig that it names, so its settings and clips win.
    /// </summary>
    private readonly ContentNode[] rigs;
    private readonly SvgFigure art;
    private readonly string artPath;
    private readonly Vector2 origin;
    private readonly bool isMirrored;
    private readonly List<FigureJoint> joints;
    /// <summary>
    /// In drawing order, the backmost first; the position among the shown pieces becomes the slot's
    /// number.
    /// </summary>
    private readonly List<FigurePiece> pieces;
    /// <summary>
    /// By the name of the part. One joint can be in the lists of several parts that bend together.
    /// </summary>
    private readonly Dictionary<string, Bend> bends = [];
    private readonly List<(string Joint, Vector2 End, float Lag, float Most)> loose = [];
    /// <summary>
    /// By the text of the "art" attribute. Pieces with the same text share one Lazy, by which
    /// Regions knows that they need just one place on the sheet.
    /// </summary>
    private readonly Dictionary<string, (Lazy<SvgPart?> Picture, Rect Box)> others = [];
    private readonly Dictionary<string, XElement> drawings = [];
    /// <summary>
    /// Empty until CreateBones has run; slots, meshes and sways search it.
    /// </summary>
    private BoneData[] bones = [];

    private FigureReader(ContentFile file, ContentNode[] rigs, string artPath)
    {
        (this.file, this.rigs, this.artPath) = (file, rigs, artPath);
        art = new(artPath);
        (joints, pieces) = (art.Joints, art.Pieces);
        // In pixels of the drawing. Setting reads the rigs, so they must be assigned before this.
        origin = Setting("origin", new Vector2(200, 470));
        isMirrored = Setting("mirrored", false);
    }

    /// <summary>
    /// A bare drawing may do without a rig, so a missing "Rig" is fine there. A figure file that
    /// names a drawing or rig which can't be found is an error.
    /// </summary>
    public static SkeletonData Read(ContentFile file)
    {
        if (file.FullPath.EndsWith(".svg", StringComparison.Ordinal))
        {
            return new FigureReader(file, FindRig(file, "Rig") is { } shared ? [shared] : [], file.FullPath).Build();
        }

        var own = ContentNode.Read(file);
        own.Expect("Figure", "art", "rig", "origin", "mirrored", "clips", "sheet");
        var art = Beside(file, own["art"] ?? Path.GetFileName(file.Path), ".svg") ?? throw own.Error($"There is no drawing '{own["art"]}'.");
        ContentNode[] rigs = own["rig"] is { } name ? [own, FindRig(file, name) ?? throw own.Error($"There is no rig '{name}'.")] : [own];
        return new FigureReader(file, rigs, art.FullPath).Build();
    }

    private static ContentNode? FindRig(ContentFile file, string name)
    {
        // The caller decides whether a missing rig is an error.
        if (Beside(file, name, ".xml") is not { } found)
        {
            return null;
        }

        var rig = ContentNode.Read(found);
        rig.Expect("Rig", "origin", "mirrored", "clips");
        return rig;
    }

    /// <summary>
    /// Looks in the folder of the file first, then takes the name as a path of its own: from
    /// "figures/Lion", "Rig" is sought as "figures/Rig" and then as "Rig". Backslashes are replaced
    /// because Path.Combine uses the separator of the platform.
    /// </summary>
    private static ContentFile? Beside(ContentFile file, string name, string ending) =>
        file.Folder.Find(Path.Combine(Path.GetDirectoryName(file.Path) ?? "", name).Replace('\\', '/'), ending) ?? file.Folder.Find(name, ending);

    /// <summary>
    /// The first rig that has the attribute decides, even if a later one has it too.
    /// </summary>
    private T Setting<T>(string name, T fallback) =>
        rigs.FirstOrDefault(rig => rig[name] is not null) is { } rig ? rig.Read(name, fallback) : fallback;

    /// <summary>
    /// Runs lazily, so the attributes of a node are checked only when the caller's loop gets to it.
    /// </summary>
    private IEnumerable<ContentNode> All(string tag, params string[] attributes)
    {
        foreach (var node in rigs.SelectMany(rig => rig.Children).Where(node => node.Tag == tag))
        {
            node.Expect(tag, attributes);
            yield return node;
        }
    }

    private SkeletonData Build()
    {
        RefuseUnknownTags();
        foreach (var node in All("Bone", "name", "parent", "at", "holds", "optional"))
        {
            AddBone(node);
        }

        ReadBends();
        bones = CreateBones();
        // Slots go before pieces, because a piece may name one of these slots in its "in"
        // attribute and takes its joint from there.
        AddSlots();
        AddPieces();
        var slots = CreateSlots();
        var skin = new Skin("default");
        foreach (var (piece, region) in Regions())
        {
            // A piece that replaces another becomes a further attachment in that one's slot and
            // gets no slot itself.
            var slot = Array.Find(slots, slot => slot.Name == (piece.InPlaceOf ?? piece.Name))
                ?? throw new InvalidDataException($"'{piece.Name}' should be shown in the place of '{piece.InPlaceOf}', which isn't there.");
            skin.Add(slot.Index, piece.Name, CreateAttachment(piece, region, slot.Bone));
        }

        return new(Path.GetFileName(file.Path), bones, slots, skin, FindClips())
        {
            IsMirrored = isMirrored,
            Habits = [.. All("Habit", "clip").Select(node => node.Load<AnimationClip>(node.Require("clip")))],
            Sways = [.. CreateSways().OrderBy(sway => sway.Bone)],
        };
    }

    /// <summary>
    /// All picks nodes by tag, so without this check a misspelt tag would be passed over in
    /// silence.
    /// </summary>
    private void RefuseUnknownTags()
    {
        string[] known = ["Bone", "Bend", "Tail", "Piece", "Slot", "Habit"];
        foreach (var node in rigs.SelectMany(rig => rig.Children).Where(node => !known.Contains(node.Tag)))
        {
            throw node.Error($"A figure has no <{node.Tag}>.{Nearest.Hint(node.Tag, known)}");
        }
    }

    /// <summary>Whether the figure has the joint. A rig for many figures marks what some of them lack as optional.</summary>
    private bool Knows(ContentNode node, string joint) => joints.Exists(known => known.Name == joint)
        || (node.Read<bool>("optional") ? false : throw node.Error($"The figure has no joint '{joint}'.{Nearest.Hint(joint, joints.Select(known => known.Name))}"));

    private void AddBone(ContentNode node)
    {
        // With an optional parent that is missing, the whole bone is left out and the joints it
        // would hold keep their parents.
        if (node["parent"] is { } parent && !Knows(node, parent))
        {
            return;
        }

        var name = node.Require("name");
        foreach (var held in Names(node, "holds").Where(held => Knows(node, held)))
        {
            var index = joints.FindIndex(joint => joint.Name == held);
            // The new bone needn't be in the list yet, since parents are kept by name and resolved
            // in CreateBones.
            joints[index] = joints[index] with { Parent = name };
        }

        joints.Add(new(name, node["parent"], node.Read<Vector2>("at")));
    }

    private static string[] Names(ContentNode node, string attribute) =>
        (node[attribute] ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Adds joints inside parts; what hangs beyond such a joint follows it.</summary>
    private void ReadBends()
    {
        foreach (var node in All("Bend", "part", "name", "at", "soft", "with", "optional"))
        {
            if (Knows(node, node.Require("part")))
            {
                AddBend(node, node.Require("name"), node.Read<Vector2>("at"), node.Read("soft", 24f));
            }
        }

        // Tails come after bends: on a part that has bends already, the first joint of the tail
        // hangs on the last of them.
        foreach (var node in All("Tail", "part", "end", "joints", "lag", "most", "with", "optional"))
        {
            if (Knows(node, node.Require("part")))
            {
                AddTail(node, node.Require("part"));
            }
        }
    }

    /// <summary>
    /// Adds one joint to a part and to the parts named in "with". Joints of a part must come in
    /// order from where it hangs outwards, because a new one hangs on the last one known.
    /// </summary>
    private void AddBend(ContentNode node, string name, Vector2 at, float softness)
    {
        var owner = joints.First(joint => joint.Name == node.Require("part"));
        var upper = bends.TryGetValue(owner.Name, out var known) ? known.Joints[^1] : owner;
        var joint = new FigureJoint(name, upper.Name, at);
        string[] bending = [owner.Name, .. Names(node, "with")];
        foreach (var part in bending)
        {
            if (!bends.TryGetValue(part, out var bend))
            {
                // A part that bends along starts its list with the owner's joint, not its own, so
                // both meshes follow the same bones. The softness given first holds for the part.
                bends.Add(part, bend = new([owner], softness));
            }

            bend.Joints.Add(joint);
        }

        var way = at - upper.Place;
        for (var i = 0; i < joints.Count; i++)
        {
            // Hangs on the new joint what lies beyond it. With the upper joint at (0, 0) and the
            // bend at (0, 50), a hand at (0, 90) gives 40 * 50 = 2000 and moves over; a pad at (0,
            // 10) gives -2000 and stays. Parts that bend along keep their parent, as their meshes
            // follow the joint already.
            if (joints[i].Parent == upper.Name && !bending.Contains(joints[i].Name) && Vector2.Dot(joints[i].Place - at, way) > 0)
            {
                joints[i] = joints[i] with { Parent = name };
            }
        }

        joints.Add(joint);
    }

    /// <summary>Makes a part hang loosely: it bends in equal steps towards its end, and each step follows the one before.</summary>
    private void AddTail(ContentNode node, string part)
    {
        var (start, end) = (joints.First(joint => joint.Name == part).Place, node.Read<Vector2>("end"));
        // Two joints make three steps. From (0, 0) to (0, 90) they end at 30, 60 and 90, with
        // joints at the first two; a lag of 0.15 and a most of 30 become 0.05 and 10 for a step.
        var steps = node.Read("joints", 0) + 1;
        var name = part;
        for (var i = 1; i <= steps; i++)
        {
            var next = Vector2.Lerp(start, end, i / (float)steps);
            loose.Add((name, next, node.Read("lag", 0.15f) / steps, node.Read("most", 30f) / steps));
            if (i < steps)
            {
                // The name is changed inside the call, so the next step is recorded for the joint
                // just made.
                AddBend(node, name = $"{part}-{i}", next, Vector2.Distance(start, end) / steps);
            }
        }
    }

    /// <summary>Parents first, below a root that stands at the figure's origin.</summary>
    private BoneData[] CreateBones()
    {
        var made = new List<BoneData> { new(0, "root", null, default) };
        var open = new Queue<FigureJoint>(joints);
        // Joints may be listed before their parents; one whose parent isn't made yet goes to the
        // back of the queue. A parent thus gets a lower number than its children.
        for (var waiting = 0; open.TryDequeue(out var joint);)
        {
            var parent = joint.Parent is null ? made[0] : made.Find(bone => bone.Name == joint.Parent);
            if (parent is null)
            {
                open.Enqueue(joint);
                // Counts joints put back in a row. Once that exceeds the queue's length, a full
                // round has made no bone, so a parent is missing or joints hang on each other in a
                // circle.
                if (++waiting > open.Count)
                {
                    throw new InvalidDataException($"'{joint.Name}' hangs on '{joint.Parent}', which isn't there.");
                }

                continue;
            }

            waiting = 0;
            // The position is relative to the parent, while Place is measured from the figure's
            // origin.
            made.Add(new(made.Count, joint.Name, parent, ToFigure(joint.Place) - parent.Place));
        }

        return [.. made];
    }

    /// <summary>
    /// Turns pixels with y downwards into units with y upwards. With the origin at (200, 470), the
    /// place (250, 370) becomes (0.5, 1), or (-0.5, 1) when mirrored.
    /// </summary>
    private Vector2 ToFigure(Vector2 place) => new Vector2(isMirrored ? origin.X - place.X : place.X - origin.X, origin.Y - place.Y) / 100;

    /// <summary>
    /// Adds places in which something can be shown: <c>&lt;Slot name="mood" joint="eyes" covers="eyes"/&gt;</c>, in front of what the joint shows already.
    /// </summary>
    private void AddSlots()
    {
        foreach (var node in All("Slot", "name", "joint", "covers"))
        {
            // Without a joint the node adds no slot and only tells what an existing one covers. If
            // nothing is shown at the joint yet, FindLastIndex gives -1 and the slot goes to the
            // very back.
            if (node["joint"] is { } joint && Knows(node, joint))
            {
                pieces.Insert(pieces.FindLastIndex(piece => piece.Joint == joint) + 1, new(node.Require("name"), joint, Nothing, default));
            }
        }
    }

    /// <summary>Adds pictures from other drawings: <c>&lt;Piece name="eyes-closed" in="eyes" art="Faces#eyes-closed"/&gt;</c>.</summary>
    private void AddPieces()
    {
        foreach (var node in All("Piece", "name", "in", "joint", "art", "box", "optional"))
        {
            // "in" can name a piece, whose joint is then used, or else is taken for a joint
            // itself.
            var joint = node["in"] is { } place ? pieces.Find(piece => piece.Name == place)?.Joint ?? place : node.Require("joint");
            if (!Knows(node, joint))
            {
                continue;
            }

            if (!others.TryGetValue(node.Require("art"), out var other))
            {
                var drawing = Beside(file, node.Require("art"), ".svg") ?? throw node.Error($"There is no drawing '{node["art"]}'.");
                var part = drawing.Part ?? throw node.Error("Name a part of the drawing, as in 'Faces#smile'.");
                if (!drawings.TryGetValue(drawing.FullPath, out var root))
                {
                    drawings.Add(drawing.FullPath, root = SvgPart.Read(drawing.FullPath));
                }

                others.Add(node.Require("art"), other = SvgFigure.FindPart(root, part));
            }

            var piece = new FigurePiece(node.Require("name"), joint, other.Picture, node.Read("box", other.Box)) { InPlaceOf = node["in"] };
            // A piece with a slot of its own goes behind the others, so of two such pieces the
            // later one lies further back. A replacing piece can go anywhere, as it takes no slot.
            pieces.Insert(piece.InPlaceOf is null ? 0 : pieces.Count, piece);
        }
    }

    /// <summary>One slot for each piece that isn't shown in the place of another.</summary>
    private SlotData[] CreateSlots()
    {
        var shown = pieces.Where(piece => piece.InPlaceOf is null).ToArray();
        // Two Slot nodes of one name make ToDictionary throw. Covered names that aren't shown
        // pieces are dropped when they are turned into slot numbers.
        var covers = All("Slot", "name", "joint", "covers").ToDictionary(node => node.Require("name"), node => Names(node, "covers"));
        return
        [
            .. shown.Select((piece, index) => new SlotData(index, piece.Name, bones.First(bone => bone.Name == piece.Joint))
            {
                Attachment = piece.Box.Width > 0 ? piece.Name : null,
                Covers = [.. (covers.GetValueOrDefault(piece.Name) ?? []).Select(name => Array.FindIndex(shown, other => other.Name == name)).Where(other => other >= 0)],
            }),
        ];
    }

    /// <summary>Puts the figure's pictures on one texture and tells where each of them is.</summary>
    private IEnumerable<(FigurePiece Piece, AtlasRegion Region)> Regions()
    {
        var name = Path.GetFileName(file.Path);
        // A sheet named by a rig goes before the drawing's own. If there is neither, the pictures
        // are packed onto a new one, where pieces that share a picture get one place.
        var own = rigs.Select(rig => rig["sheet"]).FirstOrDefault(sheet => sheet is not null) ?? art.Sheet;
        var drawn = pieces.Where(piece => piece.Box.Width > 0).ToArray();
        var sheet = own is null
            ? new SvgSheet([.. drawn.DistinctBy(piece => piece.Picture).Select(piece => new SheetPart(piece.Name, piece.Picture, BoxOnSheet(piece)))])
            : new SvgSheet([.. SvgSheet.BoxesOf(artPath, own).Select(box => new SheetPart(box.Name, Nothing, box.Box))]);
        var texture = own is null ? Pictures.Load(new Picture(name, sheet), isAlone: true).Texture : own == art.Sheet ? Texture.FromFile(artPath) : null;
        var page = new AtlasPage(name, new Material(Shader.Find(DefaultShader)!) { Name = name, MainTexture = texture });
        foreach (var piece in drawn)
        {
            // Only the first piece of a shared picture gave its name to the sheet, so the others
            // find their place by the picture.
            var part = sheet.Parts.FirstOrDefault(part => part.Name == piece.Name || (part.Picture == piece.Picture && part.Picture != Nothing));
            // On the drawing's own sheet a piece without a box is still returned, with an empty
            // region; otherwise it is left out and gets no attachment.
            if (part is not null || own == art.Sheet)
            {
                yield return (piece, new(piece.Name, page, part is null ? default : UvOf(part, sheet.Size)));
            }
        }
    }

    /// <summary>A picture from another drawing may be stretched on the figure, but not on the sheet.</summary>
    private Rect BoxOnSheet(FigurePiece piece) => others.Values.FirstOrDefault(other => other.Picture == piece.Picture, (piece.Picture, piece.Box)).Box;

    /// <summary>
    /// Places on the sheet count from the top, texture coordinates from the bottom. On a sheet of
    /// 200 by 100, a part of 100 by 40 at (50, 20) gets (0.25, 0.4) with a size of (0.5, 0.4).
    /// </summary>
    private static Rect UvOf(SheetPart part, Vector2 sheet) =>
        new(part.Place.X / sheet.X, 1 - ((part.Place.Y + part.Box.Height) / sheet.Y), part.Box.Width / sheet.X, part.Box.Height / sheet.Y);

    private PictureAttachment CreateAttachment(FigurePiece piece, AtlasRegion region, BoneData bone)
    {
        var (first, second) = (ToFigure(piece.Box.Min) - bone.Place, ToFigure(piece.Box.Max) - bone.Place);
        // ToFigure flips y, and x when mirrored, so the smaller and larger corners have to be
        // sorted out again.
        var area = Rect.FromMinMax(Vector2.Min(first, second), Vector2.Max(first, second));
        // A replacing piece bends like the piece whose place it takes.
        return bends.TryGetValue(piece.InPlaceOf ?? piece.Name, out var bend)
            ? CreateMesh(piece, region, area, bone, bend)
            : new RegionAttachment(piece.Name, region, area, isMirrored);
    }

    /// <summary>Lays a grid over a part whose corners follow the bones on both sides of its joints.</summary>
    private WeightedMeshAttachment CreateMesh(FigurePiece piece, AtlasRegion region, Rect area, BoneData bone, Bend bend)
    {
        const float Cell = 0.24f;
        // Rounded up, so cells are at most 0.24 units wide and high: a width of 1 gives 5 columns
        // and 6 corners in a row.
        var (columns, rows) = ((int)MathF.Ceiling(area.Width / Cell), (int)MathF.Ceiling(area.Height / Cell));
        var corners = new List<BoneWeight[]>();
        var uvs = new List<Vector2>();
        var triangles = new List<int>();
        // In the order of the bend's joints, so that a weight's index also finds its bone.
        var pulling = bend.Joints.Select(joint => bones.First(known => known.Name == joint.Name)).ToArray();
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var share = new Vector2(column / (float)columns, row / (float)rows);
                var place = bone.Place + area.Min + (area.Size * share);
                // A corner is stored once for each bone that pulls at it, relative to that bone's
                // place at rest. Tiny weights are dropped.
                corners.Add([.. bend.WeightsAt(place, pulling).Select((weight, index) => new BoneWeight(pulling[index].Index, weight, place - pulling[index].Place)).Where(pull => pull.Weight > 0.001f)]);
                // The area is mirrored but the picture isn't, so it is read from right to left.
                uvs.Add(region.Uv.Min + (region.Uv.Size * (isMirrored ? new(1 - share.X, share.Y) : share)));
                if (row < rows && column < columns)
                {
                    // Corners are numbered row by row. With 5 columns the first cell gets the
                    // triangles 0, 6, 7 and 7, 1, 0.
                    var corner = (row * (columns + 1)) + column;
                    triangles.AddRange([corner, corner + columns + 1, corner + columns + 2, corner + columns + 2, corner + 1, corner]);
                }
            }
        }

        return new(piece.Name, region, [.. corners], [.. uvs], [.. triangles]);
    }

    private IEnumerable<Sway> CreateSways()
    {
        foreach (var (joint, end, lag, most) in loose)
        {
            var bone = bones.First(bone => bone.Name == joint);
            // The loose end is given relative to its bone, like the other places that hang on
            // bones.
            yield return new(bone.Index, ToFigure(end) - bone.Place, lag, most);
        }
    }

    /// <summary>All clips below the folders that the rig names.</summary>
    private IEnumerable<AnimationClip> FindClips()
    {
        // Of clips with the same name the first is kept, so the figure's own folders win over
        // those of the shared rig.
        return rigs.SelectMany(rig => Names(rig, "clips")).SelectMany(folder => file.Folder.PathsFor(typeof(AnimationClip), folder))
            .Select(file.Folder.Load<AnimationClip>).OfType<AnimationClip>().DistinctBy(clip => clip.Name);
    }

    /// <summary>The joints of a part that bends, the one that it hangs on first.</summary>
    private sealed record Bend(List<FigureJoint> Joints, float Softness)
    {
        /// <summary>How much each bone pulls at a point. Near a joint two of them share it.</summary>
        public IEnumerable<float> WeightsAt(Vector2 place, BoneData[] bones)
        {
            // The part of the pull not given away yet. A bone keeps what doesn't reach past the
            // next joint, and the last takes the rest, so the weights add up to 1.
            var left = 1f;
            for (var i = 1; i < bones.Length; i++)
            {
                // Two joints in a row must stand apart, or there is no direction to normalize.
                var way = Vector2.Normalize(bones[i].Place - bones[i - 1].Place);
                // Goes from 0 to 1 across the joint, over Softness pixels to either side: 24 makes
                // it 0.24 units. At the joint it is 0.5 and both bones pull alike; 0.12 units
                // beyond, it is 0.75, which the curve below eases to about 0.84.
                var beyond = Math.Clamp((Vector2.Dot(place - bones[i].Place, way) / (Softness / 50)) + 0.5f, 0, 1);
                var share = beyond * beyond * (3 - (2 * beyond));
                yield return left * (1 - share);
                left *= share;
            }

            yield return left;
        }
    }
}
