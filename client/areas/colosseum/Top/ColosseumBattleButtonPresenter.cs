using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The way to the league. Its fires burn while opponents are sought.</summary>
public sealed class ColosseumBattleButtonPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    private ReactiveProperty<ColosseumContextInfo> model = null!;

    [Stored]
    public Button BattleButton { get; set; } = null!;

    [Stored]
    public TextElement EventOpenStateText { get; set; } = null!;

    /// <summary>Says what the player lacks to take part.</summary>
    [Stored]
    public TextElement JoinConditonDescText { get; set; } = null!;

    [Stored]
    public EffectHolderElement FireEffect1 { get; set; } = null!;

    [Stored]
    public EffectHolderElement FireEffect2 { get; set; } = null!;

    /// <summary>Plays around the text while opponents are sought.</summary>
    [Stored]
    public EffectHolderElement CanMatchingInfoEffect { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> context, SceneSharedParameters sceneShared)
    {
        model = context;
        BattleButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateAsync(new ColosseumBattleTopSceneArgs())).AddTo(LifetimeDisposables);
        model.Subscribe(_ => SetAllEffects()).AddTo(LifetimeDisposables);
    }

    public void SetAllEffects()
    {
        var season = model.Value.ColosseumRankingBattle;
        var window = season is { CanJoinRankingBattle: true, IsMatchingOpen: true } ? season.CanMatchingTime(SystemClock.Now) : null;
        BattleButton.Interactable = season.CanJoinRankingBattle;
        JoinConditonDescText.Show(!season.CanJoinRankingBattle);
        JoinConditonDescText.Text = season.JoinConditionDesc;
        EventOpenStateText.Show(season.CanJoinRankingBattle);
        EventOpenStateText.Text = window is null ? season.ClosedText : $"{ColosseumMatchingScheduleTimesPresenter.TimesOf(window)}活動舉辦中!!";
        ShowEffects(window is not null);
    }

    /// <summary>Makes room for what comes in front of the button.</summary>
    public void UnSetAllEffects()
    {
        EventOpenStateText.ShowInPlace(false);
        ShowEffects(false);
    }

    private void ShowEffects(bool isShown)
    {
        FireEffect1.Show(isShown);
        FireEffect2.Show(isShown);
        CanMatchingInfoEffect.Show(isShown);
    }
}
