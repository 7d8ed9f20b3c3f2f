namespace Solvane.Quorin;

/// <summary>What cameras tell objects apart by.</summary>
public enum Layer
{
    Default = 0,
    TransparentFX = 1,
    IgnoreRaycast = 2,
    Water = 4,
    UI = 5,
    Field = 8,
    Effect = 9,
    Background = 10,
    SpecialSkill = 11,
    Diagnostics = 12,
    Overlap = 13,
    ScriptingStage = 14,
    ScreenUI = 15,
    BackgroundUI = 16,
    OverlayFieldUI = 17,
}

public static class LayerExtensions
{
    public static LayerMask ToLayerMask(this Layer layer) => 1 << (int)layer;

    public static LayerMask ToLayerMask(this IEnumerable<Layer> layers) => layers.Aggregate(0, static (mask, layer) => mask | layer.ToLayerMask());
}
