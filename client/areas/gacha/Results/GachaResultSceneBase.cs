using System.Collections;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

/// <summary>The way to a screen that shows what a draw has brought.</summary>
public abstract class GachaResultSceneArgsBase : SolvaneSceneArgsBase
{
    protected GachaResultSceneArgsBase(string sceneName, GachaResultResponse result, GachaAdditionalResults gachaAdditionalResult)
        : base(sceneName) => (Result, GachaAdditionalResult, LoadingDisplay) = (result, gachaAdditionalResult, LoadingDisplay.GetEmpty());

    public GachaResultResponse Result { get; }

    public GachaAdditionalResults GachaAdditionalResult { get; }
}

/// <summary>Shows what a draw has brought. It comes out of the white that ended the show, and opens its results only once.</summary>
public abstract class GachaResultSceneBase : GachaDrawSceneBase
{
    private bool hasBegun;

    [Stored]
    public CampAnimationBase WhitePanel { get; set; } = null!;

    /// <summary>There when everything has been shown.</summary>
    [Stored]
    public Button NextSceneButton { get; set; } = null!;

    protected GachaResultSceneArgsBase Args => RawArg as GachaResultSceneArgsBase ?? throw new ArgumentNullException("args");

    protected bool HasExcessRewards => Args.Result.LevelExcessRewards is { Length: > 0 } || Args.Result.SkillLevelExcessRewards is { Length: > 0 };

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            Observable.FromRoutine(Present).Subscribe(_ => NextSceneButton.Show(true)).AddTo(LifetimeDisposables);
        }
        else
        {
            ForceOpenedLayout();
        }

        return base.Enter(options);
    }

    protected override void InitializeCore() => BindClick(NextSceneButton, NavigateNext);

    protected sealed override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            hasBegun = false;
            NextSceneButton.Show(false);
            ShowResults();
        }
    }

    /// <summary>Puts the results there, still closed.</summary>
    protected virtual void ShowResults()
    {
    }

    protected abstract IEnumerator Present();

    /// <summary>The player is back from a detail.</summary>
    protected virtual void ForceOpenedLayout()
    {
    }

    protected virtual IObservable<Unit> NavigateNext() => Args.GachaAdditionalResult.EndAsync();

    /// <summary>What came in place of levels that characters can't have.</summary>
    protected IEnumerator ShowExcessRewards()
    {
        if (Args.Result.LevelExcessRewards is { Length: > 0 } forLevels)
        {
            yield return NavigationService.Current.ShowPopupAsync(new GachaCharacterLevelExcessRewardPopupSceneArgs(forLevels)).ToWait();
        }

        if (Args.Result.SkillLevelExcessRewards is { Length: > 0 } forSkills)
        {
            yield return NavigationService.Current.ShowPopupAsync(new GachaCharacterSkillLevelExcessRewardPopupSceneArgs(forSkills)).ToWait();
        }
    }
}
