using Talmet.Quorin;

namespace Solvane.Quorin;

/// <summary>The screen that the game's pictures are designed for.</summary>
public static class ApplicationSettings
{
    public const string SettingsPath = "Settings/ApplicationSettings";

    public static ApplicationSettingsData SettingsData => field = field.Alive() ?? Resources.Load<ApplicationSettingsData>(SettingsPath)!;

    public static float OriginScreenWidth => SettingsData.OriginScreenWidth;

    public static float OriginScreenHeight => SettingsData.OriginScreenHeight;

    /// <summary>The width for each unit of height.</summary>
    public static float OriginAspectRate => OriginScreenWidth / OriginScreenHeight;
}

public sealed class ApplicationSettingsData : DataAsset
{
    [Stored]
    public float OriginScreenWidth { get; set; } = GameScreen.DefaultWidth;

    [Stored]
    public float OriginScreenHeight { get; set; } = GameScreen.DefaultHeight;
}
