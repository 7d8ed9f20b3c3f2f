/*
 * Shows the outcome of an accessory craft by filling in the steps that AccessoryRouletteSceneBase
 * leaves open. The base calls LoadResult when the scene is filled and RouletteStart on arrival;
 * once the last reel ends it runs Celebrate, Announce and Conclude in that order, and the OK
 * button leads to GoOn. The steps read the server's reply from the scene's args, and a repeat
 * craft overwrites that reply before it stages the same scene again. During the craft tutorial,
 * lessons take the place of the level-up screens and the way out is a different one.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryRecipeResultSceneArgs(AccessoryCraftResultResponse response) : SolvaneSceneArgsBase(SceneNames.AccessoryRecipeResult)
{
    /// <summary>
    /// Settable because a repeat craft puts its own reply here; Reply looks it up at each use, so
    /// later steps see the new one.
    /// </summary>
    public AccessoryCraftResultResponse AccessoryCraftResultResponse { get; set; } = response;
}

/// <summary>What a craft has made, and what the crafter has gained by it.</summary>
public sealed class AccessoryRecipeResultScene : AccessoryRouletteSceneBase
{
    [Stored]
    public AccessoryRecipeResultCrafterInfoPresenter AccessoryRecipeResultCrafterInfoPresenter { get; set; } = null!;

    [Stored]
    public Animator FirstBonus { get; set; } = null!;

    [Stored]
    public TextElement FirstBonusMultiple { get; set; } = null!;

    [Stored]
    public Button Repeat { get; set; } = null!;

    private AccessoryRecipeResultSceneArgs Args => (AccessoryRecipeResultSceneArgs)RawArg!;

    private AccessoryCraftResultResponse Reply => Args.AccessoryCraftResultResponse;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(Repeat, OnRepeatClick);
    }

    protected override void LoadResult()
    {
        // The base turns the response into an accessory first and passes its quality back to this
        // lambda, so reels and card agree on it.
        Load(Reply.CraftedAccessory, Reply.UseMaterials, quality => new(quality, Reply.EffectReelList, Reply.EffectReelListDummyNQ, Reply.EffectReelListDummyHQ));
        AccessoryRecipeResultCrafterInfoPresenter.ShowBefore(Reply);
        // Clears the stamp that an earlier craft on this same screen may have left showing.
        FirstBonus.Play("Hidden");
        // Checked at each load, so after a repeat both the new reply and the current room in the
        // accessory list decide.
        Repeat.Interactable = Reply.CanRepeat && !ApplicationContext.Current.User.AccessoryList.IsFull;
    }

    protected override IObservable<Unit> GoOn() => Tutorial.IsCraftTutorial
        ? Accessory.UpdateNextAccessoryTutorialStatus().SelectMany(static _ => NavigationService.Current.NavigateAsync(new CrafterTopSceneArgs(), SceneStackOperation.Clear))
        : NavigationService.Current.NavigateAsync(new AccessoryRecipeListSceneArgs(), SceneStackOperation.Clear);

    /// <summary>
    /// ShowFirstBonus sets its text, trigger and sound as soon as it is called, not on
    /// subscription. That works because the base wraps Celebrate in Defer and so calls it only at
    /// its turn.
    /// </summary>
    protected override IObservable<Unit> Celebrate() => Observable.Concat(ShowFirstBonus(), AccessoryRecipeResultCrafterInfoPresenter.GaugeAnimation(), After(1));

    /// <summary>In the tutorial the buttons come in locked, so that nobody leaves before the lesson has spoken.</summary>
    protected override IObservable<Unit> Announce() => Tutorial.IsCraftTutorial ? ScreenLesson.Do(DisableUserInput)
        : Reply is { CraftCategory: CraftCategory.Initial, BeforeCrafterLevel: < GameRules.LevelToLeaveBeginner, AfterCrafterLevel: >= GameRules.LevelToLeaveBeginner }
            ? NavigationService.Current.NavigateAsync(new CrafterChangeFirstPopUpSceneArgs(), keepCurrentScene: true)
            : ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeSceneByLevelUp(CurrentCrafter.CraftCategory, Reply.BeforeCrafterLevel, Reply.AfterCrafterLevel);

    protected override IObservable<Unit> Conclude() => !Tutorial.IsCraftTutorial ? Observable.ReturnUnit() : ScreenLesson.Run(
        Lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialAccessoryRecipeResultTitle1, Term.Accessory.TutorialAccessoryRecipeResultBody1)),
        Lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialAccessoryRecipeResultTitle2, Term.Accessory.TutorialAccessoryRecipeResultBody2)));

    private IObservable<Unit> ShowFirstBonus()
    {
        if (Reply.FirstBonus is not { } rank)
        {
            return Observable.ReturnUnit();
        }

        // A percentage becomes a factor with at most one decimal: 150 reads as ×1.5 and 200 as ×2.
        FirstBonusMultiple.Text = $"經驗值 ×{AccessoryLogics.GetFirstCraftExpPercent(rank) / 100f:0.#}";
        FirstBonus.SetTrigger("Stamp");
        SolvaneAudioPlayer.SE.Play("SE_1211");
        // Holds the gauge back for 1.5 seconds in all, with the second sound after the first half
        // second.
        return Observable.Concat(After(0.5, "SE_1212"), After(1));
    }

    /// <summary>Accessories to give must be chosen anew, on the screen before.</summary>
    private IObservable<Unit> OnRepeatClick() => Reply.UseMaterials.Any(static used => used.ObjectCategory == ObjectCategory.Accessory)
        ? NavigationService.Current.NavigateBackAsync(null).ToUnit()
        : AccessoryRecipe.CraftAccessory(Reply.RecipeId, []).Select(reply =>
        {
            // Must come before LoadResult, which reads the reply through Args and would otherwise
            // stage the old craft again.
            Args.AccessoryCraftResultResponse = reply;
            LoadResult();
            // No new arrival happens on a repeat, so the run is started by hand, after LoadResult
            // has given the reels their new models.
            RouletteStart();
            return Unit.Default;
        });
}
