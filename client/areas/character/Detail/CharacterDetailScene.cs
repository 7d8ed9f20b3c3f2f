/*
 * Shows one character's details by binding a single CharacterDetail to the sheet, the name, the
 * stage and the swipe presenter. InitializeCore hands that shared object, or its reactive
 * properties, to the presenters, so a change of character reaches them without new wiring. Fill
 * loads the arguments on a new arrival and only refreshes on any other. Enter resets the stage
 * before the base class enters, because another screen may have put its own figures there.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>All about one character.</summary>
public sealed class CharacterDetailScene : CharacterDetailBase
{
    private readonly CharacterDetail detail = new();

    [Stored]
    public CharacterSheetPresenter Sheet { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter CharacterName { get; set; } = null!;

    [Stored]
    public TextElement NoText { get; set; } = null!;

    [Stored]
    public CharacterDetailSpectacleTheaterCanvasPresenter CharacterDetailSpectacleTheaterCanvasPresenter { get; set; } = null!;

    [Stored]
    public CharacterDetailSwipePresenter SwipePresenter { get; set; } = null!;

    [Stored]
    public Button ZoomViewButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button GrowNavitateButton { get; set; } = null!;

    /// <summary>
    /// Without fitting arguments the scene falls back to the group of the user's first character,
    /// so that list must not be empty then.
    /// </summary>
    private CharacterDetailSceneArgs Args =>
        RawArg as CharacterDetailSceneArgs ?? new(ApplicationContext.Current.User.CharacterList.All.First().CharacterGroupId);

    /// <summary>Others may have used the stage meanwhile.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options) => OutOfSight(detail.ResetAsync()).SelectMany(_ => base.Enter(options));

    /// <summary>
    /// The order of the cases matters: a zoomed stage only moves back and the scene stays open, an
    /// evolution result leads to the selection for evolving, and anything else goes one step back.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        detail.CharacterDetailSpectacleTheaterCanvas is { IsFront.Value: true } zoomed ? zoomed.MoveFrontOrBackAsync(false)
        : detail.IsEvolutionResult ? NavigationService.Current.NavigateAsync(
            new GrowCharacterSelectSceneArgs { GrowCategory = CharacterGrowCategory.Evolution }, SceneStackOperation.None)
        : NavigationService.Current.NavigateBackAsync().ToUnit();

    protected override bool CanGlobalBackCore() => ApplicationContext.Current.Tutorial!.MainTutorialStatus is MainTutorialStatus.End or MainTutorialStatus.None;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override void Fill(Arrival arrival)
    {
        // Args are read on a new arrival alone, so coming back does not apply the opening
        // arguments over the current state.
        if (arrival == Arrival.Anew)
        {
            detail.SceneArgsReset(Args);
        }
        else
        {
            detail.Refresh();
        }
    }

    protected override void InitializeCore()
    {
        // The scene owns detail and ties its disposal to its own lifetime, together with the
        // subscriptions below.
        detail.AddTo(LifetimeDisposables);
        var stage = detail.CharacterDetailSpectacleTheaterCanvas;
        Sheet.Initialize(detail.Character, SceneShared);
        CharacterName.Initialize(detail.Character, SceneShared);
        CharacterDetailSpectacleTheaterCanvasPresenter.Initialize(stage, SceneShared);
        SwipePresenter.Initialize(detail, SceneShared);

        BindClick(ZoomViewButton, () => stage.MoveFrontOrBackAsync(true));
        BindClick(BackButton, () => GlobalBack(GlobalBackType.TitleBar));
        // The group is read at the click, not here, so the button leads to the character shown at
        // that moment.
        BindClick(GrowNavitateButton, () => NavigationService.Current.NavigateAsync(
            new CharacterGrowSceneArgs { CharacterGroupId = detail.Character.Value.CharacterGroupId }));

        // The sheet's inner presenters do not get detail itself, so ownership and role are copied
        // into them at each change.
        detail.IsMine.Subscribe(isMine => Sheet.ParamPresenter.IsMine = isMine).AddTo(LifetimeDisposables);
        detail.CurrentRoleType.Subscribe(role => Sheet.SkillPresenter.CurrentRoleType.Value = role).AddTo(LifetimeDisposables);
        detail.IsViewGrowNavitateButton.SubscribeToShowInPlace(GrowNavitateButton).AddTo(LifetimeDisposables);
        detail.Character.Subscribe(character => NoText.Text = character.GetBookNumber()).AddTo(LifetimeDisposables);
    }
}
