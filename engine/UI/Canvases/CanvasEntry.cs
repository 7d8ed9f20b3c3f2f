using Engine.Drawing;

namespace Engine;

/// <summary>One step in drawing a canvas: a graphic, or the shape of a mask that opens or closes.</summary>
internal readonly record struct CanvasEntry(CanvasRenderer Renderer, Graphic? Graphic, Surroundings Around)
{
    public bool IsMask { get; init; }

    public Stencil Stencil { get; init; }

    /// <summary>The number of the rectangular mask around it, or -1.</summary>
    public int Clip { get; init; }
}

/// <summary>What the objects above decide for an object in a canvas.</summary>
/// <param name="Canvas">The nearest canvas.</param>
/// <param name="Sorting">The nearest canvas with a sorting order of its own.</param>
/// <param name="Group">The number of the nearest canvas group or control; 0 is none.</param>
/// <param name="Clip">The number of the nearest rectangular mask, or -1.</param>
/// <param name="MaskBits">The marks that shaped masks have set where the object may show.</param>
internal readonly record struct Surroundings(Canvas Canvas, Canvas Sorting, int Group, int Clip, byte MaskBits);

/// <summary>A canvas group, a control or both, and what they make of the groups around them.</summary>
internal struct GroupState(CanvasGroup? group, Selectable? control, int parent)
{
    public readonly CanvasGroup? Group = group;
    public readonly Selectable? Control = control;
    public readonly int Parent = parent;
    public float Alpha = 1;
    public float Light = 1;
    public bool BlocksRaycasts = true;

    public void Refresh(ReadOnlySpan<GroupState> all)
    {
        ref readonly var around = ref all[Group is { IgnoreParentGroups: true } ? 0 : Parent];
        Alpha = around.Alpha * (Group?.Alpha ?? 1);
        BlocksRaycasts = around.BlocksRaycasts && Group is not { BlocksRaycasts: false };
        Light = all[Parent].Light * (Control?.Light ?? 1);
    }
}

/// <summary>A rectangular mask and the part of the picture that it leaves visible.</summary>
internal struct ClipState(RectMask2D mask, int parent)
{
    public readonly RectMask2D Mask = mask;
    public readonly int Parent = parent;
    public ScreenBox Place;
}
