/*
 * Binds a character page to CharacterBookDetail. The main presenter passes the model's streams on
 * to the sheet, name and canvas presenters and links the zoom and stage buttons to it; the back
 * button is bound by the scene. The swipe presenter, which the main one initializes, turns a move
 * into a change of character in the model and then into movement on the theater.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Book.Presenters.CharacterBookDetail;

using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;

public sealed class CharacterBookDetailPresenter : SolvanePresenterBase<CharacterBookDetail>
{
    [Stored]
    public CharacterSheetPresenter Sheet { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter CharacterName { get; set; } = null!;

    [Stored]
    public CharacterBookDetailSwipePresenter SwipePresenter { get; set; } = null!;

    [Stored]
    public CharacterDetailSpectacleTheaterCanvasPresenter CharacterDetailSpectacleTheaterCanvasPresenter { get; set; } = null!;

    [Stored]
    public TextElement NoText { get; set; } = null!;

    [Stored]
    public Button ZoomViewButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button EvolutionButton { get; set; } = null!;

    [Stored]
    public TextElement EvolutionButtonText { get; set; } = null!;

    [Stored]
    public UIElement MaxLevelLabelPanel { get; set; } = null!;

    public override void Initialize(CharacterBookDetail detail, SceneSharedParameters sceneShared)
    {
        var stage = detail.CharacterDetailSpectacleTheaterCanvas;
        Sheet.Initialize(detail.CharacterStatus, sceneShared);
        CharacterName.Initialize(detail.CharacterMaster, sceneShared);
        CharacterDetailSpectacleTheaterCanvasPresenter.Initialize(stage, sceneShared);
        SwipePresenter.Initialize(detail, sceneShared);

        // Runs for a swipe as well as a stage switch, so number and button text follow the shown
        // character. The text names the stage the button leads to: at stage 0 it offers the
        // evolved one.
        detail.CharacterMaster.Subscribe(master =>
        {
            NoText.Text = master.GetBookNumber();
            EvolutionButtonText.Text = master.EvolutionCount == CharacterBookDetail.DefaultEvolutionCount ? "前往進化後" : "回進化前";
        }).AddTo(LifetimeDisposables);
        // Zooming is offered only for characters the player has. The scene's GlobalBack undoes the
        // zoom with the opposite argument.
        detail.HasCharacter.SubscribeToShowInPlace(ZoomViewButton).AddTo(LifetimeDisposables);
        detail.CanEvolution.SubscribeToShowInPlace(EvolutionButton).AddTo(LifetimeDisposables);
        detail.IsMaxLevel.SubscribeToShowInPlace(MaxLevelLabelPanel).AddTo(LifetimeDisposables);

        ZoomViewButton.SubscribeClick(sceneShared.CanUserInput, () => stage.MoveFrontOrBackAsync(true)).AddTo(LifetimeDisposables);
        EvolutionButton
            .SubscribeClick(sceneShared.CanUserInput, () => detail.SwitchEvolutionCountAsync().Do(_ => EvolutionButtonText.Text = detail.EvolutionButtonText))
            .AddTo(LifetimeDisposables);
    }
}

public sealed class CharacterBookDetailSwipePresenter : CharacterStagePresenterBase<CharacterBookDetail>
{
    private const double PauseSeconds = 1.5;

    private CharacterBookDetail detail = null!;

    public override void Initialize(CharacterBookDetail bookDetail, SceneSharedParameters sceneShared)
    {
        // Stored before the stage is bound, because MoveNextAsync depends on it.
        detail = bookDetail;
        BindStage(sceneShared, PauseSeconds);
        detail.IsSwipeChange.Subscribe(ShowArrows).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Handles a move by moveCount. The order counts: the model turns first, since the rebuild and
    /// the glide read the new character from it, the theater's cache is cleaned before the new
    /// stages are registered, and the glide starts when they are built.
    /// </summary>
    public override IObservable<Unit> MoveNextAsync(int moveCount)
    {
        // With no neighbour to turn to, the theater stays untouched and the move ends at once.
        if (!detail.ChangeCharacter(moveCount))
        {
            return Observable.ReturnUnit();
        }

        Theater.CleanCharacters(isOnlyCache: true);
        return detail.RebuildCharacterGroupAsync().SelectMany(_ => CharacterStage.GlideToAsync(detail.CharacterMaster.Value.CharacterId, moveCount));
    }
}
