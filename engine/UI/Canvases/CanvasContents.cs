/*
 * Keeps the flat list of what one outermost canvas shows and turns it into draw items for a view.
 * Refresh collects the lists again when the tree version has changed, and works out the group
 * states every time. Draw then refreshes and rebuilds the graphics, places the rectangular masks
 * for the view, finds what they hide and adds the rest in list order. Entries gives the same list
 * to other callers without drawing.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine;

/// <summary>
/// What an outermost canvas shows, in drawing order, each with the canvas, group and masks around it.
/// The list is made anew only after the tree has changed.
/// </summary>
internal sealed class CanvasContents
{
    private static readonly Material MaskShape = new(Shader.Find("Mask/StencilMask")!);

    private readonly Canvas root;
    private readonly List<CanvasEntry> entries = [];
    private readonly List<GroupState> groups = [];
    private readonly List<ClipState> clips = [];
    private readonly CanvasCollector collector;
    private int version = -1;

    public CanvasContents(Canvas root)
    {
        this.root = root;
        // The collector fills these very lists, so they are cleared and refilled but never
        // replaced.
        collector = new(entries, groups, clips);
    }

    /// <summary>In drawing order, up to date.</summary>
    public ReadOnlySpan<CanvasEntry> Entries
    {
        get
        {
            Refresh();
            // The span looks straight into the list's storage; don't keep it past a later Refresh,
            // which may refill the list.
            return CollectionsMarshal.AsSpan(entries);
        }
    }

    /// <summary>Whether the groups around an entry let fingers and mouse hit it.</summary>
    public bool TakesHits(in CanvasEntry entry) => groups[entry.Around.Group].BlocksRaycasts;

    public void Draw(View view, DrawList list)
    {
        Refresh();
        RefreshGraphics(view.FromWorld * view.Projection);
        // Measured once from the root, so all entries of the canvas get the same distance.
        var distance = view.DistanceTo(root.Transform.Position);
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
        {
            if (entry.Renderer.Mesh is not { VertexCount: > 0 } mesh || !IsVisible(entry))
            {
                continue;
            }

            var item = new DrawItem(mesh, entry.Renderer.Transform.LocalToWorld)
            {
                Texture = entry.Renderer.Texture,
                Clip = entry.Clip < 0 ? null : Rect.FromMinMax(clips[entry.Clip].Place.Min, clips[entry.Clip].Place.Max),
                Stencil = entry.Stencil,
                SortingLayer = entry.Around.Sorting.SortingLayerId,
                SortingOrder = entry.Around.Sorting.SortingOrder,
                Distance = distance,
            };
            Paint(ref item, entry);
            list.Add(item);
        }
    }

    private void Paint(ref DrawItem item, in CanvasEntry entry)
    {
        if (entry.IsMask)
        {
            // The shape counts wherever its picture is opaque, however faint the graphic's own colour.
            item.Material = MaskShape;
            item.Tint = new(1, 1, 1, 255);
            return;
        }

        var renderer = entry.Renderer;
        item.Material = renderer.Material;
        var light = groups[entry.Around.Group].Light;
        item.Tint = new(renderer.Color.R * light, renderer.Color.G * light, renderer.Color.B * light, AlphaOf(entry));
        item.Outline = renderer.Outline;
        item.IsOnPixels = renderer.IsOnPixels;
    }

    /// <summary>
    /// Mask shapes count as visible even when faint or culled, since the entries inside depend on
    /// the stencil bits they set and take back.
    /// </summary>
    private bool IsVisible(in CanvasEntry entry) => entry.IsMask || (!entry.Renderer.IsCulled && AlphaOf(entry) > 0);

    /// <summary>
    /// Group alpha already includes the groups above: a renderer at 0.5 in a group at 0.5 inside
    /// one at 0.8 gives 0.5 * 0.4 = 0.2.
    /// </summary>
    internal float AlphaOf(in CanvasEntry entry) => entry.Renderer.Alpha * groups[entry.Around.Group].Alpha;

    private void Refresh()
    {
        if (version != SceneObject.TreeVersion)
        {
            version = SceneObject.TreeVersion;
            collector.Collect(root);
        }

        // Done even when the tree is the same, because a group's alpha can change without marking
        // it. Parents come before their children, so one pass forward is enough; index 0 keeps its
        // neutral values. The span lets the structs be changed in place.
        var allGroups = CollectionsMarshal.AsSpan(groups);
        for (var i = 1; i < allGroups.Length; i++)
        {
            allGroups[i].Refresh(allGroups);
        }
    }

    /// <summary>Lets graphics notice changes around them, rebuilds those that did, and finds those that masks hide.</summary>
    private void RefreshGraphics(in Matrix4x4 toScreen)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
        {
            Refresh(entry.Graphic);
        }

        // Rebuilding comes before the culling below, which needs the new meshes and their bounds.
        Rebuilds.Run();
        PlaceClips(toScreen);
        using var changed = Scratch<CanvasRenderer>.Rent();
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
        {
            if (!entry.IsMask && IsHiddenByClip(entry, toScreen) != entry.Renderer.IsCulled)
            {
                entry.Renderer.IsCulled = !entry.Renderer.IsCulled;
                changed.Items.Add(entry.Renderer);
            }
        }

        // Graphics are told only after the walk over the entries, and only if their state has
        // flipped. IsCulled is worked out for each Draw, so it holds for the view drawn last.
        foreach (var renderer in changed.Items)
        {
            renderer.GetComponent<MaskableGraphic>()?.SetCulled(renderer.IsCulled);
        }
    }

    private static void Refresh(Graphic? graphic)
    {
        try
        {
            graphic?.Refresh();
        }
        catch (Exception exception)
        {
            // It would fail in every frame from now on; without it the others can still be seen.
            Log.Exception(exception, graphic);
            graphic!.enabled = false;
        }
    }

    private void PlaceClips(in Matrix4x4 toScreen)
    {
        var allClips = CollectionsMarshal.AsSpan(clips);
        for (var i = 0; i < allClips.Length; i++)
        {
            ref var clip = ref allClips[i];
            var rect = clip.Mask.RectTransform.Rect;
            var place = ScreenBox.Around(new(new(rect.Min, 0), new(rect.Max, 0)), clip.Mask.Transform.LocalToWorld * toScreen);
            // The parent has a lower index and is already placed. If it spans 0 to 100 and this
            // one 50 to 150, 50 to 100 remains.
            clip.Place = clip.Parent < 0 ? place : place.Intersect(allClips[clip.Parent].Place);
        }
    }

    /// <summary>
    /// Hidden means wholly outside; a box that merely touches the edge counts as outside too.
    /// Entries without a clip or mesh are never hidden here.
    /// </summary>
    private bool IsHiddenByClip(in CanvasEntry entry, in Matrix4x4 toScreen)
    {
        if (entry.Clip < 0 || entry.Renderer.Mesh is null)
        {
            return false;
        }

        var place = clips[entry.Clip].Place;
        var box = ScreenBox.Around(entry.Renderer.Bounds, entry.Renderer.Transform.LocalToWorld * toScreen);
        return box.Min.X >= place.Max.X || box.Min.Y >= place.Max.Y || box.Max.X <= place.Min.X || box.Max.Y <= place.Min.Y;
    }
}
