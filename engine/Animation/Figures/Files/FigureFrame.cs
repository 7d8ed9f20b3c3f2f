using Engine.Drawing;

namespace Engine;

/// <summary>
/// The bones of a figure that is being read: the joints of its drawing, further bones, joints inside parts that bend, and loose ends.
/// </summary>
internal sealed class FigureFrame
{
    private readonly List<FigureJoint> joints;
    private readonly Dictionary<string, Bend> bends = [];
    private readonly List<(string Joint, Vector2 End, float Lag, float Most)> loose = [];
    private readonly Vector2 origin;

    public FigureFrame(FigureRig rig, List<FigureJoint> joints)
    {
        this.joints = joints;
        origin = rig.Read("origin", new Vector2(200, 470));
        IsMirrored = rig.Read<bool>("mirrored");
        foreach (var node in rig.All("Bone", "name", "parent", "at", "holds", "optional"))
        {
            AddBone(node);
        }

        foreach (var node in rig.All("Bend", "part", "name", "at", "soft", "with", "optional").Where(node => Knows(node, node.Require("part"))))
        {
            AddBend(node, node.Require("name"), node.Read<Vector2>("at"), node.Read("soft", 24f));
        }

        foreach (var node in rig.All("Tail", "part", "end", "joints", "lag", "most", "with", "optional").Where(node => Knows(node, node.Require("part"))))
        {
            AddTail(node, node.Require("part"));
        }

        Bones = CreateBones();
    }

    /// <summary>The art looks left and is turned round, since figures look right.</summary>
    public bool IsMirrored { get; }

    /// <summary>Parents first, below a root that stands at the figure's origin.</summary>
    public BoneData[] Bones { get; }

    public IEnumerable<Sway> Sways =>
        from entry in loose
        let bone = Find(entry.Joint)
        orderby bone.Index
        select new Sway(bone.Index, ToFigure(entry.End) - bone.Place, entry.Lag, entry.Most);

    public BoneData Find(string name) => Array.Find(Bones, bone => bone.Name == name)!;

    /// <summary>From a place of the drawing, in pixels, to one of the figure, in units.</summary>
    public Vector2 ToFigure(Vector2 place) => new Vector2(IsMirrored ? origin.X - place.X : place.X - origin.X, origin.Y - place.Y) / 100;

    /// <summary>Whether the figure has the joint. A rig for many figures marks what some of them lack as optional.</summary>
    public bool Knows(ContentNode node, string joint) => joints.Exists(known => known.Name == joint)
        || (node.Read<bool>("optional") ? false : throw node.Error($"The figure has no joint '{joint}'.{Nearest.Hint(joint, joints.Select(known => known.Name))}"));

    /// <summary>The bones that share a part which bends, or none.</summary>
    public BoneData[]? BonesOf(string part) => bends.TryGetValue(part, out var bend) ? [.. bend.Joints.Select(joint => Find(joint.Name))] : null;

    /// <summary>How much each bone of a part that bends pulls at a point. Near a joint two of them share it.</summary>
    public IEnumerable<float> WeightsAt(string part, BoneData[] bones, Vector2 place)
    {
        var softness = bends[part].Softness / 50;
        var left = 1f;
        for (var i = 1; i < bones.Length; i++)
        {
            var way = Vector2.Normalize(bones[i].Place - bones[i - 1].Place);
            var beyond = Math.Clamp((Vector2.Dot(place - bones[i].Place, way) / softness) + 0.5f, 0, 1);
            var share = beyond * beyond * (3 - (2 * beyond));
            yield return left * (1 - share);
            left *= share;
        }

        yield return left;
    }

    private void AddBone(ContentNode node)
    {
        if (node["parent"] is { } parent && !Knows(node, parent))
        {
            return;
        }

        var name = node.Require("name");
        foreach (var held in FigureRig.Names(node, "holds").Where(held => Knows(node, held)))
        {
            Hang(joints.FindIndex(joint => joint.Name == held), name);
        }

        joints.Add(new(name, node["parent"], node.Read<Vector2>("at")));
    }

    private void Hang(int joint, string parent) => joints[joint] = joints[joint] with { Parent = parent };

    /// <summary>Adds a joint inside a part; what hangs beyond it follows it.</summary>
    private void AddBend(ContentNode node, string name, Vector2 at, float softness)
    {
        var owner = joints.First(joint => joint.Name == node.Require("part"));
        var upper = bends.TryGetValue(owner.Name, out var known) ? known.Joints[^1] : owner;
        var joint = new FigureJoint(name, upper.Name, at);
        string[] bending = [owner.Name, .. FigureRig.Names(node, "with")];
        foreach (var part in bending)
        {
            if (!bends.TryGetValue(part, out var bend))
            {
                bends.Add(part, bend = new([owner], softness));
            }

            bend.Joints.Add(joint);
        }

        for (var i = 0; i < joints.Count; i++)
        {
            if (joints[i].Parent == upper.Name && !bending.Contains(joints[i].Name) && Vector2.Dot(joints[i].Place - at, at - upper.Place) > 0)
            {
                Hang(i, name);
            }
        }

        joints.Add(joint);
    }

    /// <summary>Makes a part hang loosely: it bends in equal steps towards its end, and each step follows the one before.</summary>
    private void AddTail(ContentNode node, string part)
    {
        var (start, end) = (joints.First(joint => joint.Name == part).Place, node.Read<Vector2>("end"));
        var steps = node.Read("joints", 0) + 1;
        var name = part;
        for (var i = 1; i <= steps; i++)
        {
            var next = Vector2.Lerp(start, end, i / (float)steps);
            loose.Add((name, next, node.Read("lag", 0.15f) / steps, node.Read("most", 30f) / steps));
            if (i < steps)
            {
                AddBend(node, name = $"{part}-{i}", next, Vector2.Distance(start, end) / steps);
            }
        }
    }

    private BoneData[] CreateBones()
    {
        var made = new List<BoneData> { new(0, "root", null, default) };
        var open = new Queue<FigureJoint>(joints);
        for (var waiting = 0; open.TryDequeue(out var joint);)
        {
            if ((joint.Parent is null ? made[0] : made.Find(bone => bone.Name == joint.Parent)) is { } parent)
            {
                waiting = 0;
                made.Add(new(made.Count, joint.Name, parent, ToFigure(joint.Place) - parent.Place));
                continue;
            }

            open.Enqueue(joint);
            if (++waiting > open.Count)
            {
                throw new InvalidDataException($"'{joint.Name}' hangs on '{joint.Parent}', which isn't there.");
            }
        }

        return [.. made];
    }

    /// <summary>The joints of a part that bends, the one that it hangs on first.</summary>
    private sealed record Bend(List<FigureJoint> Joints, float Softness);
}
