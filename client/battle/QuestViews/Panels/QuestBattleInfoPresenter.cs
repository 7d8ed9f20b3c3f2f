using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The bar at the top: the wave, the time left and the chests found.</summary>
public sealed class QuestBattleInfoPresenter : SolvanePresenterBase<QuestBattleField>
{
    private static readonly TimeSpan hurry = TimeSpan.FromSeconds(30);

    [Stored]
    public TextElement WaveText { get; private set; } = null!;

    [Stored]
    public TextElement TimeText { get; private set; } = null!;

    /// <summary>Of the time, when little is left.</summary>
    [Stored]
    public Color HurryColor { get; private set; }

    [Stored]
    public TextElement GoldTreasureText { get; private set; } = null!;

    [Stored]
    public TextElement SilverTreasureText { get; private set; } = null!;

    [Stored]
    public TextElement BronzeTreasureText { get; private set; } = null!;

    public override void Initialize(QuestBattleField field, SceneSharedParameters sceneShared)
    {
        field.Treasures.GoldBoxCount.SubscribeToText(GoldTreasureText).AddTo(LifetimeDisposables);
        field.Treasures.SilverBoxCount.SubscribeToText(SilverTreasureText).AddTo(LifetimeDisposables);
        field.Treasures.BronzeBoxCount.SubscribeToText(BronzeTreasureText).AddTo(LifetimeDisposables);
        field.CurrentWave.Select(wave => $"{wave.WaveNo}/{field.Waves.Length}").SubscribeToText(WaveText).AddTo(LifetimeDisposables);
        field.RemainTime.Select(static left => $"{(int)left.TotalMinutes:00}:{left.Seconds:00}")
            .SubscribeToText(TimeText, invalidateMeasureOnChange: false).AddTo(LifetimeDisposables);

        var calm = TimeText.Source!.Color;
        field.RemainTime.Select(static left => left <= hurry).DistinctUntilChanged()
            .Subscribe(isShort => TimeText.Source!.Color = isShort ? HurryColor : calm).AddTo(LifetimeDisposables);
    }
}
