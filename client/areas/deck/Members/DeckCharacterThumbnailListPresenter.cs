/*
 * Shows the ten positions of a deck as tiles and decides where a tap or a hold on one leads.
 * Initialize copies the tile prefab once for each position; after that the tiles stay and only
 * their models are replaced, when another deck arrives or a member changes. CreateModel puts
 * CharacterOnClick and CharacterLongTap into each model, and the tile calls them back through Tap
 * and the hold binding. DeckCharacterThumbnailPresenter also takes models made elsewhere, as it
 * does inside the mini list's tiles.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <param name="Deck">Another deck replaces all tiles.</param>
/// <param name="CanEdit">Whether a tap leads to changing the member.</param>
public sealed record DeckCharacterThumbnailListPresenterArgs(
    IReadOnlyReactiveProperty<DeckBase> Deck,
    IReactiveProperty<CharacterDisplaySwitchType> DisplaySwitchType,
    bool CanEdit,
    bool IsLobbyDeckModifying = false,
    bool IsScreenShot = false);

/// <summary>A tile for each position of a deck.</summary>
public sealed class DeckCharacterThumbnailListPresenter : SolvanePresenterBase<DeckCharacterThumbnailListPresenterArgs>
{
    public const int PositionCount = 10;

    [Stored]
    public PanelBase Parent { get; set; } = null!;

    [Stored]
    public DeckCharacterThumbnailPresenter CharacterPrefab { get; set; } = null!;

    /// <summary>The first one shows position 1.</summary>
    public List<DeckCharacterThumbnailPresenter> CharacterPresenters { get; } = [];

    public DeckCharacterThumbnailListPresenterArgs Args { get; private set; } = null!;

    /// <summary>Whether a member's popup offers the ways to where they grow. Nobody may leave a room like that.</summary>
    public bool LeadsToGrowth { get; set; }

    private DeckBase Deck => Args.Deck.Value;

    /// <summary>
    /// Meant to run once for a list, since it adds tiles without clearing. It overwrites
    /// LeadsToGrowth, so another value has to be set afterwards; the popup reads it at the time of
    /// the hold.
    /// </summary>
    public override void Initialize(DeckCharacterThumbnailListPresenterArgs args, SceneSharedParameters sceneShared)
    {
        (Args, LeadsToGrowth) = (args, !args.IsLobbyDeckModifying);
        var positions = Enumerable.Range(1, PositionCount);
        foreach (var position in positions)
        {
            CharacterPresenters.Add(CharacterPrefab.SceneObject.Copy(Parent.Transform).GetComponent<DeckCharacterThumbnailPresenter>()!);
            CharacterPresenters[^1].Initialize(CreateModel(position), sceneShared);
        }

        // Two sources give positions to redraw. The deck property emits its present value on
        // subscription, which Skip leaves out because the tiles have just been made from it; a
        // later deck yields 1 to 10. Switch listens for replaced members in the newest deck only,
        // so a change at position 4 there redraws CharacterPresenters[3] alone.
        args.Deck.Skip(1).SelectMany(_ => positions)
            .Merge(args.Deck.Select(static deck => deck.DeckCharacters.ObserveReplace().Select(static change => change.Key)).Switch())
            .Subscribe(position => CharacterPresenters[position - 1].ReplaceModel(CreateModel(position)))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Without the right to edit, a tap does the same as a hold. The recommended deck is tested
    /// before the navigation, so a tap on it ends in a popup and never reaches the scene for
    /// changing members.
    /// </summary>
    public IObservable<Unit> CharacterOnClick(CharacterThumbnail thumbnail) => !Args.CanEdit ? CharacterLongTap(thumbnail)
        : Deck.IsRecommendDeck ? NavigationService.Current.ShowPopupAsync(new DeckRecommendAnnouncePopupSceneArgs())
        : NavigationService.Current.NavigateAsync(
            new DeckCharacterSelectSceneArgs(Deck.RoleType, Deck.DeckId, isMultiEdit: false, thumbnail.DeckPosition.Value, Args.IsLobbyDeckModifying));

    /// <summary>
    /// A free position has no character to show, so it completes at once.
    /// </summary>
    public IObservable<Unit> CharacterLongTap(CharacterThumbnail thumbnail) => thumbnail.IsEmpty
        ? Observable.ReturnUnit()
        : NavigationService.Current.ShowPopupAsync(new CharacterSkillInfoPopupSceneArgs(thumbnail.Character, thumbnail.CurrentRoleType, LeadsToGrowth));

    /// <summary>
    /// Reads the deck at the time of the call and needs a key for each position from 1 to
    /// PositionCount; a free one holds null.
    /// </summary>
    private CharacterThumbnail CreateModel(int position) => CharacterThumbnail.GetDeckCharacter(
        Deck.DeckId,
        position,
        Deck.DeckCharacters[position],
        Args.DisplaySwitchType,
        CharacterOnClick,
        CharacterLongTap,
        CharacterThumbnailSize.Normal,
        Args.CanEdit,
        Deck.RoleType,
        Args.IsScreenShot);
}

/// <summary>One position of a deck: its member's tile, or the room for one.</summary>
public sealed class DeckCharacterThumbnailPresenter : RecycledRowPresenter<CharacterThumbnail>, IPaperTile
{
    /// <summary>Only seen; presses go to the position.</summary>
    [Stored]
    public CharacterListThumbnailPresenter Tile { get; set; } = null!;

    [Stored]
    public UIElement FreePositionPanel { get; set; } = null!;

    [Stored]
    public UIElement FreePositionEditIcon { get; set; } = null!;

    /// <summary>Says that special skills belong elsewhere.</summary>
    [Stored]
    public UIElement SpectacleCanNotEditIcon { get; set; } = null!;

    /// <summary>Marks the positions that take special skills too.</summary>
    [Stored]
    public UIElement SpectacleCanEditIcon { get; set; } = null!;

    public override void ReplaceModel(CharacterThumbnail thumbnail)
    {
        base.ReplaceModel(thumbnail);
        Bind(this.GetOrAddComponent<ObservableLongPointerDownTrigger>(), Tap);
        BindHold(this, () => thumbnail.LongTapEvent?.Invoke(thumbnail) ?? Observable.ReturnUnit());
        Tile.Show(!thumbnail.IsEmpty);
        FreePositionPanel.Show(thumbnail.IsEmpty);
        FreePositionEditIcon.Show(thumbnail.CanDeckEdit);
        var takesSpecial = DeckConstants.SummonSkillSlots.Contains(thumbnail.DeckPosition.Value);
        // In a screenshot both icons stay hidden; otherwise exactly one of them shows, whether the
        // position is taken or free.
        SpectacleCanNotEditIcon.Show(!thumbnail.IsScreenShot && !takesSpecial);
        SpectacleCanEditIcon.Show(!thumbnail.IsScreenShot && takesSpecial);
        // An empty model has nobody to fill the tile with, and the tile is hidden already.
        if (!thumbnail.IsEmpty)
        {
            Tile.Initialize(thumbnail, SceneShared);
        }
    }

    /// <summary>Shows a level that the member is passing through.</summary>
    public void UpdateCharacterLevelValue(int level) => Tile.ParameterPresenter.LevelValueText.Text = $"{level}";

    /// <summary>
    /// Reads Model at the time of the press. A model without a click event makes no sound either.
    /// </summary>
    private IObservable<Unit> Tap()
    {
        if (Model.OnClickEvent is null)
        {
            return Observable.ReturnUnit();
        }

        // The sound tells the player that the choice is impossible but stops nothing: the event is
        // called in both cases.
        SolvaneAudioPlayer.SE.Play(Model is { CanDeckEdit: true, IsImpossibleSelect: true } ? "SE_0002" : "SE_0000");
        return Model.OnClickEvent(Model);
    }
}
