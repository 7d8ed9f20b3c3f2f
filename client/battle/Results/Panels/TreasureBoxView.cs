/*
 * Draws one chest, closed and then open, with sounds and a light that depend on its kind. BoxType
 * must be set before the other calls, because sprites and sounds are chosen from it.
 */
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>A chest of bronze, silver or gold.</summary>
public sealed class TreasureBoxView : ScriptComponent
{
    [Stored]
    public ImageElement Box { get; set; } = null!;

    [Stored]
    public UIElement Light { get; set; } = null!;

    /// <summary>Bronze, silver and gold.</summary>
    [Stored]
    public Sprite[] ClosedSprites { get; set; } = [];

    [Stored]
    public Sprite[] OpenSprites { get; set; } = [];

    public QuestBattleRewardBoxType BoxType { get; set; }

    private bool IsGold => BoxType == QuestBattleRewardBoxType.GoldChest;

    public IObservable<Unit> AppearAsync()
    {
        Box.Sprite = Pick(ClosedSprites);
        if (IsGold)
        {
            // The light runs beside the pop, so the caller waits only for the box.
            Light.FlashAsync().Beside(this);
        }

        return Box.PopAsync();
    }

    public void PlayAppearSound() => SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition(IsGold ? "SE_0301" : "SE_0300", 1, 0.1f);

    /// <summary>Gives one value when it has made room for what was in it.</summary>
    public IObservable<Unit> OpenAsync()
    {
        // Sprite, sound and light change as soon as this is called; only the hiding of the box
        // waits for a subscriber.
        Box.Sprite = Pick(OpenSprites);
        SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition(IsGold ? "SE_0303" : "SE_0302", 1, 0.1f);
        Light.FlashAsync().Beside(this);
        return Observable.Timer(0.2).Do(_ => Box.ShowInPlace(false)).ToUnit();
    }

    /// <summary>
    /// BoxType is the index, and negative values fall back to the first sprite. Both arrays need an
    /// entry for each kind in use.
    /// </summary>
    private Sprite Pick(Sprite[] sprites) => sprites[Math.Max((int)BoxType, 0)];
}
