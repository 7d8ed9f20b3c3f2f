namespace Engine;

/// <summary>The render layers by name. Cameras draw the layers in their mask.</summary>
public static class Layers
{
    private static readonly string[] Names =
    [
        "Default", "TransparentFX", "IgnoreRaycast", "", "Water", "UI", "", "", "Field", "Effect", "Background", "SpecialSkill",
        "Diagnostics", "Overlap", "ScriptingStage", "ScreenUI", "BackgroundUI", "OverlayFieldUI",
    ];

    /// <summary>The number of a layer, or -1.</summary>
    public static int FromName(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);

    /// <summary>The mask that holds the named layers.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            mask |= FromName(name) is var layer and >= 0 ? 1 << layer : 0;
        }

        return mask;
    }
}
