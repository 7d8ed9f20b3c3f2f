namespace Solvane.Quorin;

/// <summary>Where the numbers of damage and healing appear over those who fight.</summary>
public static class BattlePresentationSettings
{
    public const string SettingsPath = "Settings/Battle/BattlePresentationSettings";

    public static BattlePresentationSettingsData SettingsData => field = field.Alive() ?? Resources.Load<BattlePresentationSettingsData>(SettingsPath)!;
}

/// <summary>The areas are measured from the middle of whom the number is about.</summary>
public sealed class BattlePresentationSettingsData : DataAsset
{
    private static readonly Rect nearby = new(-1, -0.5f, 2, 1);

    /// <summary>For so long after a number, the next one keeps away from the middle.</summary>
    [Stored]
    public float NumberEffectOriginForbiddenSeconds { get; set; } = 0.2f;

    [Stored]
    public Rect NumberEffectPositionRandomRangeAvatar { get; set; } = nearby;

    /// <summary>For small enemies, and those without a size.</summary>
    [Stored]
    public Rect NumberEffectPositionRandomRangeEnemyS { get; set; } = nearby;

    [Stored]
    public Rect NumberEffectPositionRandomRangeEnemyM { get; set; } = nearby;

    [Stored]
    public Rect NumberEffectPositionRandomRangeEnemyL { get; set; } = nearby;
}
