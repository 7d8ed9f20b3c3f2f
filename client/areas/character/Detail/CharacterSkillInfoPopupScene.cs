/*
 * Shows one character in a popup, with buttons to zoom, to grow the character or to put them into
 * a deck. Fill copies the arguments into the presenters and decides which areas and buttons
 * appear. The buttons read the arguments again when clicked, and they end in Close, which hands a
 * result to the screen below. In edit mode that result is a bool, true after the character was put
 * into the deck.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Character.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A member of a deck, or one who could become it, above the deck's screen.</summary>
public sealed class CharacterSkillInfoPopupScene : SolvaneSceneBase
{
    private readonly CharacterDetailSpectacleTheaterCanvas stage = new();

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public CharacterFacePresenter Face { get; set; } = null!;

    [Stored]
    public CharacterSheetPresenter Sheet { get; set; } = null!;

    [Stored]
    public Button SkillGrowButton { get; set; } = null!;

    [Stored]
    public Button CharacterGrowButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public Button ZoomViewButton { get; set; } = null!;

    [Stored]
    public CharacterDetailSpectacleTheaterCanvasPresenter CharacterDetailSpectacleTheaterCanvasPresenter { get; set; } = null!;

    [Stored]
    public UIElement CharacterGrowHiddenArea { get; set; } = null!;

    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public Button EditCloseButton { get; set; } = null!;

    [Stored]
    public UIElement NormalModeArea { get; set; } = null!;

    [Stored]
    public UIElement EditModeArea { get; set; } = null!;

    /// <summary>
    /// The source never emits, so a value comes only by assignment, as in Fill. Sheet can therefore
    /// be bound before there is a character.
    /// </summary>
    public ReactiveProperty<Character> CharacterModel { get; } = new(Observable.Never<Character>());

    /// <summary>
    /// There is no fallback here: the popup must be opened with its own kind of arguments, or the
    /// reads below throw.
    /// </summary>
    private CharacterSkillInfoPopupSceneArgs Args => (CharacterSkillInfoPopupSceneArgs)RawArg!;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // The stage is switched off before the base class starts to enter.
        SpectacleTheater.Current.Disactivate();
        return base.Enter(options);
    }

    /// <summary>
    /// The first step back only ends the zoom. The next one closes the popup, with false in edit
    /// mode since nothing was put into the deck.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        stage.IsFront.Value ? stage.MoveFrontOrBackAsync(false) : Close(Args.IsEditMode ? false : Unit.Default);

    /// <summary>
    /// Puts this popup's character on the shared stage. The zoom button waits for it, so that the
    /// view does not come to the front before the figure has been replaced.
    /// </summary>
    public IObservable<Unit> ResetAsync() =>
        SpectacleTheater.Current.CleanAndRegistAndReplaceCharacterAsync(Args.Character.CharacterId, withEffect: true, isLocked: false);

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        stage.AddTo(LifetimeDisposables);
        Sheet.Initialize(CharacterModel, SceneShared);
        // Set before Initialize, so that the presenter already has it while it sets itself up.
        CharacterDetailSpectacleTheaterCanvasPresenter.OnBackDisactive = true;
        CharacterDetailSpectacleTheaterCanvasPresenter.Initialize(stage, SceneShared);

        // LeaveFor closes the popup first and navigates after that, so whoever waits for an answer
        // gets it before the next scene opens.
        BindClick(SkillGrowButton, () => LeaveFor(new CharacterSkillGrowSceneArgs { CharacterGroupId = Args.Character.CharacterGroupId }));
        BindClick(CharacterGrowButton, () => LeaveFor(new CharacterGrowSceneArgs { CharacterGroupId = Args.Character.CharacterGroupId }));
        BindClick(CloseButton, static () => Close(Unit.Default));
        BindClick(ZoomViewButton, () => ResetAsync().SelectMany(_ => stage.MoveFrontOrBackAsync(true)));
        // The popup answers true only once the edit gives a value; if it fails, the popup stays
        // open. EditObservable may be null, and Fill hides the button in that case.
        BindClick(EditButton, () => Args.EditObservable!(Args.Character.CharacterGroupId).SelectMany(static _ => Close(true)));
        BindClick(EditCloseButton, static () => Close(false));
    }

    protected override void Fill(Arrival arrival)
    {
        // On a return the fields still hold what the first arrival put there, so nothing is filled
        // again.
        if (arrival != Arrival.Anew)
        {
            return;
        }

        var character = CharacterModel.Value = Args.Character;
        // Ownership is decided by comparing user ids, and it governs both the sheet and the two
        // grow buttons. A character of another player can be viewed but not grown from here.
        var isMine = Sheet.ParamPresenter.IsMine = character.Uid == ApplicationContext.Current.Uid;
        Sheet.SkillPresenter.CurrentRoleType.Value = Args.CurrentRoleType;
        stage.Reset(character.CharacterId);
        NameText.Text = character.GetFullName();
        Face.SetCharacter(character.CharacterId);
        SkillGrowButton.Show(isMine);
        CharacterGrowButton.Show(isMine);
        // This area depends on CanCharacterGrow alone, whoever owns the character.
        CharacterGrowHiddenArea.Show(Args.CanCharacterGrow);
        NormalModeArea.Show(!Args.IsEditMode);
        EditModeArea.Show(Args.IsEditMode);
        EditButton.Show(Args.EditObservable is not null);
    }

    private static IObservable<Unit> Close(object result) => NavigationService.Current.NavigateBackAsync(result).ToUnit();

    /// <summary>Whoever edits a deck waits for a yes or a no.</summary>
    private IObservable<Unit> LeaveFor(SceneArgsBase scene) => Close(Args.IsEditMode ? false : Unit.Default).SelectMany(_ => NavigationService.Current.NavigateAsync(scene));
}
