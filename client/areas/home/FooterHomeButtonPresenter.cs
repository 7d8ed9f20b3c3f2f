/*
 * Lights an effect on the home button while another colosseum win could still earn a reward of the
 * day. A timer keeps asking CanWinReward and stores the answer in a reactive property, which
 * ShowWhile combines with the button's highlight to drive the two effects.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>The home button glows while the player can fight in the colosseum for one of the day's rewards.</summary>
public sealed class FooterHomeButtonPresenter : FooterButtonPresenter
{
    private readonly ReactiveProperty<bool> isColosseumBattleOpen = new(false);

    [Stored]
    public UIElement ColosseumEffect { get; set; } = null!;

    /// <summary>The one for the lit button.</summary>
    [Stored]
    public UIElement ColosseumEActiveEffect { get; set; } = null!;

    public override void Initialize(FooterButton button, SceneSharedParameters sceneShared)
    {
        base.Initialize(button, sceneShared);
        // The answer depends on the clock as well as on the data, so it is asked again at each
        // tick.
        Observable.Interval(1).Subscribe(_ => isColosseumBattleOpen.Value = CanWinReward()).AddTo(LifetimeDisposables);
        ShowWhile(isColosseumBattleOpen, button.IsHighlighted, ColosseumEffect, ColosseumEActiveEffect);
    }

    /// <summary>
    /// Missing data at any stage gives false. With rewards at 1, 3 and 5 wins, a WinCount of 3
    /// gives true because 5 &gt; 3, and a WinCount of 5 gives false.
    /// </summary>
    private static bool CanWinReward() =>
        ApplicationContext.Current.ColosseumInfo?.ColosseumRankingBattle is
            { EventStatus: ColosseumRankingBattleEventStatus.Held, IsRankingBattleTutorialEnd: true } battle
        && battle.CanMatchingTime(SystemClock.Now) is not null
        && battle.DailyBattleInfo is { } daily
        && Array.Exists(daily.Rewards, step => step.RequireWinNum > daily.WinCount);
}
