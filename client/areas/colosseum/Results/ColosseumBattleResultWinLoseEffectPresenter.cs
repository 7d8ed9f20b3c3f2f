using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The large word above a duel's result, and below it the run of wins.</summary>
public sealed class ColosseumBattleResultWinLoseEffectPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    private const float StreakDelay = 0.5f;

    private ColosseumBattleResult result = null!;

    /// <summary>The effect plays as soon as it shows.</summary>
    [Stored]
    public EffectHolderElement WinLoseEffectParent { get; set; } = null!;

    [Stored]
    public UIElement WinningStreakNumPanel { get; set; } = null!;

    [Stored]
    public TextElement WinningStreakNumText { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult shown, SceneSharedParameters sceneShared) => result = shown;

    public IObservable<Unit> LoadEffectAsync(ColosseumBattleResultType type) =>
        BattleEffectAssets.ColosseumFront(type == ColosseumBattleResultType.Victory ? "VfxColosseumResultWin" : "VfxColosseumResultLose").PlaceAsync(WinLoseEffectParent).ToUnit();

    public void PlayAnimation()
    {
        WinLoseEffectParent.Show(true);
        if (result.BattleResult == ColosseumBattleResultType.Victory)
        {
            SolvaneAudioPlayer.SE.Play("SE_0803");
            SolvaneAudioPlayer.SE.Play("SE_0802");
        }

        if (result is { BattleFieldType: ColosseumPlayerBattleFieldType.RankingBattle, WinningStreakNum: > 0 })
        {
            WinningStreakNumText.Text = $"{result.WinningStreakNum}連勝中!!";
            Observable.Timer(StreakDelay).Subscribe(_ => WinningStreakNumPanel.Show(true)).AddTo(LifetimeDisposables);
        }
    }

    public void StopAnimation() => WinLoseEffectParent.ShowInPlace(false);
}
