/*
 * Runs the screen on which a player changes their saved avatar. Stage and Parts edit through one
 * AvatarEditManager, made in InitializeCore and loaded afresh by each Fill. Its IsEdited flag
 * drives both the look of the back button and the question in Leaving, which saves, discards or,
 * if saving fails, keeps the player here. Tapping the figure plays an emotion and touches none of
 * the edited data.
 */
using Solvane.Quorin.Areas.Avatar.Presenters;
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scripts.Emotion;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Avatar.Scenes;

public sealed class AvatarEditSceneArgs() : SceneArgsBase(SceneNames.AvatarEdit);

/// <summary>The player dresses their avatar. Nothing is saved until they leave and agree.</summary>
public sealed class AvatarEditScene : CampSceneBase
{
    private const double EmotionSeconds = 3;

    /// <summary>
    /// Holds the timer that ends the present emotion. Assigning a new one disposes the one before.
    /// </summary>
    private readonly SerialDisposable emotion = new();
    private AvatarEditManager manager = null!;

    [Stored]
    public AvatarStagePresenter Stage { get; set; } = null!;

    [Stored]
    public AvatarPartsPresenter Parts { get; set; } = null!;

    [Stored]
    public Button AvatarTapArea { get; set; } = null!;

    /// <summary>The way back looks like this while there is something to save.</summary>
    [Stored]
    public Sprite ConfirmButtonSprite { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    /// <summary>After a failed save, of which the server's client has told, the player stays with their changes.</summary>
    public override IObservable<bool> Leaving(bool keepCurrentScene) => keepCurrentScene || !manager.IsEdited.Value ? Observable.Return(true) : NavigationService.Current
        .PopupAsync<bool>(new OkCancelPopUpSceneArgs
        {
            Title = Term.Avatar.AvatarEditConfirmTitle.GetTerm(),
            Body = Term.Avatar.AvatarEditConfirmText.GetTerm(),
            OkButtonText = Term.Shared.OK.GetTerm(),
            CancelButtonText = Term.Avatar.CancelEdit.GetTerm(),
        })
        .SelectMany(saves => saves ? manager.CommitEditData().Select(static _ => true).OrNothing().DefaultIfEmpty(false) : Observable.Return(true))
        .Do(leaves => manager.IsEdited.Value = !leaves);

    /// <summary>The way back from wherever the player goes next doesn't lead here.</summary>
    public override IObservable<Unit> OnAfterOperateStack(SceneNavigationType navigationType, NavigationOptions navigationOptions)
    {
        // Acts only when the scene has left the stack by some way other than back, for then a
        // remembered entry could still lead here.
        if (navigationType.HasFlag(SceneNavigationType.Removed) && !navigationOptions.HasFlag(NavigationOptions.NavigateBack))
        {
            // The entry is found by this scene's own args, so other places stay remembered.
            NavigationService.Current.Forget(place => place == RawArg);
        }

        return base.OnAfterOperateStack(navigationType, navigationOptions);
    }

    protected override string GetSceneTitleCore() => Term.SceneTitle.AvatarEdit.GetTerm();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => ApplicationContext.Current.User.UserAccessoryBook.FetchAsync();

    protected override void InitializeCore()
    {
        manager = new AvatarEditManager().AddTo(LifetimeDisposables);
        // Disposed with the scene, so that a timer still running doesn't reach for the figure
        // afterwards.
        emotion.AddTo(LifetimeDisposables);
        // Both get the same manager, so a part picked in one shows at once in the other.
        Stage.Initialize(manager, SceneShared);
        Parts.Initialize(manager, SceneShared);
        AvatarTapArea.SubscribeTap(CanUserInput, PlayEmotion).AddTo(LifetimeDisposables);
        // Skip(1) passes over the first value, so the title bar is left alone until the flag
        // really changes.
        manager.IsEdited.Skip(1).Subscribe(isEdited => Titlebar.Instance.SetBackButtonSprite(isEdited ? ConfirmButtonSprite : null)).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        // Refusing to save only clears IsEdited, and the changed looks remain in the manager. This
        // reload drops them, and keeps the manager to which Stage and Parts are bound.
        manager.ResetAvatarData();
        // Both accessory tabs open together when the accessory tutorial has ended; the other tabs
        // aren't touched.
        var isOpen = ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;
        Parts.SetCategoryEnableStatus(AvatarEditCategory.HeadAccessory, isOpen);
        Parts.SetCategoryEnableStatus(AvatarEditCategory.FaceAccessory, isOpen);
    }

    /// <summary>One of those that the player has put at hand, or else any.</summary>
    private void PlayEmotion()
    {
        var emotions = ApplicationContext.Current.User.UserEmotionList;
        // Positions may be empty, and OfType leaves their nulls out.
        Emotion[] atHand = [.. emotions.CurrentEmotionByPositionId.Values.OfType<Emotion>()];
        // With two emotions at hand the draw is between those two; with none it is among all the
        // user has. If nothing can be drawn, the tap does nothing.
        if ((atHand.Length > 0 ? atHand : emotions.All).SampleOne() is { } chosen)
        {
            Stage.Avatar.Action?.PlayEmotion(chosen.EmotionId);
            // A further tap starts the three seconds anew: after taps at 0 and 2 seconds the
            // figure goes back to waiting at 5, not at 3.
            emotion.Disposable = Observable.Timer(EmotionSeconds).Subscribe(_ => Stage.Avatar.Action?.PlayAction(AvatarActionState.Wait, updateAction: true));
        }
    }
}
