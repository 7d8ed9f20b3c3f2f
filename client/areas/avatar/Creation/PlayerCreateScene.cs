/*
 * Runs the screen on which a new player is made. InitializeCore creates one PlayerCreate and
 * shares it, or its edit manager, with the presenters, so that they all work on the same choices.
 * Buttons don't touch the panels: they change the model's Progress, and MoveProgress lays out the
 * page for the new step. The last step has its own submit button in the confirm presenter.
 */
using Solvane.Quorin.Areas.Avatar.Presenters;
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Avatar.Scenes;

public sealed class PlayerCreateSceneArgs : SolvaneSceneArgsBase
{
    public PlayerCreateSceneArgs()
        : base(SceneNames.PlayerCreate)
    {
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
    }
}

/// <summary>A new player says who they are. There is no way out but forward.</summary>
public sealed class PlayerCreateScene : CampSceneBase
{
    private const float MusicFadeSeconds = 0.5f;

    [Stored]
    public PlayerCreateProgressPresenter PlayerCreateProgressPresenter { get; set; } = null!;

    [Stored]
    public UIElement NamePanel { get; set; } = null!;

    [Stored]
    public UserNameInputPresenter NameInput { get; set; } = null!;

    [Stored]
    public Button NameSubmit { get; set; } = null!;

    [Stored]
    public AvatarStagePresenter Stage { get; set; } = null!;

    [Stored]
    public AvatarPartsPresenter Parts { get; set; } = null!;

    [Stored]
    public PlayerCreateSetVoicePresenter PlayerCreateSetVoicePresenter { get; set; } = null!;

    [Stored]
    public PlayerCreateConfirmPresenter PlayerCreateConfirmPresenter { get; set; } = null!;

    [Stored]
    public UIElement FooterPanel { get; set; } = null!;

    [Stored]
    public Button Back { get; set; } = null!;

    [Stored]
    public Button Auto { get; set; } = null!;

    [Stored]
    public Button Next { get; set; } = null!;

    [Stored]
    public TextElement NextText { get; set; } = null!;

    public PlayerCreate Model { get; private set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override void PlayBgm()
    {
        // Halves the default volume, not the present one, so a repeated call doesn't make the
        // music quieter still.
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, SolvaneAudioPlayer.GetCategoryDefaultVolume(Category.Bgm) / 2, MusicFadeSeconds);
        SolvaneAudioPlayer.Music.Play("bgm059");
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        // A voice started on the confirmation page may still be playing when the scene is left.
        AvatarVoicePlayer.Stop();
        return base.Leave(options);
    }

    /// <summary>
    /// Stays within the scene, as base isn't called. Before the first confirmation it goes back a
    /// step, and at Name it stays there; afterwards ProgressNext returns to the confirmation from
    /// wherever the player is.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType)
    {
        (Model.IsMovedConfirmOnce ? Model.ProgressNext : (Action)Model.ProgressPrev)();
        return Observable.ReturnUnit();
    }

    protected override void InitializeCore()
    {
        var context = ApplicationContext.Current;
        // The tutorial's role comes first; if that is None, the user's current role is taken. The
        // tutorial itself must exist by now.
        Model = new PlayerCreate(context.Tutorial!.RoleType is not RoleType.None and var role ? role : context.User.UserStatusInfo.CurrentRoleType).AddTo(LifetimeDisposables);
        PlayerCreateProgressPresenter.Initialize(Model, SceneShared);
        NameInput.Initialize(Model.Name, SceneShared);
        Stage.Initialize(Model.AvatarEditManager, SceneShared);
        Parts.Initialize(Model.AvatarEditManager, SceneShared);
        PlayerCreateSetVoicePresenter.Initialize(Model.AvatarEditManager, SceneShared);
        PlayerCreateConfirmPresenter.Initialize(Model, SceneShared);

        // Skip(1) passes over the value the name starts with, so the notice doesn't greet the
        // player on arrival. Deleting the last letter, from "A" to "", brings it up, but only on
        // the name page and while input is allowed.
        Model.Name.Skip(1)
            .Where(name => name.Length == 0 && Model.Progress.Value == PlayerCreateProgress.Name && CanUserInput.Value)
            .SelectMany(static _ => UserNameInputPresenter.TellOfMissingNameAsync())
            .Subscribe()
            .AddTo(LifetimeDisposables);
        NameInput.HasName.Subscribe(hasName => NameSubmit.Interactable = hasName).AddTo(LifetimeDisposables);
        NameSubmit.SubscribeTap(CanUserInput, Model.ProgressNext).AddTo(LifetimeDisposables);
        Next.SubscribeTap(CanUserInput, Model.ProgressNext).AddTo(LifetimeDisposables);
        Back.SubscribeTap(CanUserInput, Model.ProgressPrev).AddTo(LifetimeDisposables);
        Auto.SubscribeTap(CanUserInput, Model.Auto).AddTo(LifetimeDisposables);
        // Subscribing runs MoveProgress at once for the Name step and so lays out the first page.
        // It therefore comes after the presenters have been given their models.
        Model.Progress.Subscribe(MoveProgress).AddTo(LifetimeDisposables);
    }

    protected override bool CanGlobalBackCore() => true;

    /// <summary>
    /// Name shows just its own panel. Avatar and Voice share the footer, while Confirm has neither
    /// footer nor parts. The cloth stays from Avatar on, but the figure is hidden during Voice.
    /// </summary>
    private void MoveProgress(PlayerCreateProgress step)
    {
        NamePanel.Show(step == PlayerCreateProgress.Name);
        Stage.Cloth.ShowInPlace(step != PlayerCreateProgress.Name);
        Stage.Avatar.ShowInPlace(step is PlayerCreateProgress.Avatar or PlayerCreateProgress.Confirm);
        Stage.SettingPanel.Show(step == PlayerCreateProgress.Avatar);
        Parts.Show(step == PlayerCreateProgress.Avatar);
        PlayerCreateSetVoicePresenter.Show(step == PlayerCreateProgress.Voice);
        PlayerCreateConfirmPresenter.Show(step == PlayerCreateProgress.Confirm);
        FooterPanel.Show(step is PlayerCreateProgress.Avatar or PlayerCreateProgress.Voice);
        // Once the confirmation has been seen, the next button leads there, so a step back would
        // have no place. This relies on the model setting the flag before Progress.
        Back.ShowInPlace(!Model.IsMovedConfirmOnce);
        NextText.Text = (Model.IsMovedConfirmOnce ? Term.Other.PlayerCreateFooterNextConfirm : Term.Other.PlayerCreateFooterNext).GetTerm();
        // Reaching Confirm ends the zoom. Other steps leave it as it was: true stays true from
        // Avatar to Voice, and false never becomes true here.
        Model.AvatarEditManager.IsZoomed.Value &= step != PlayerCreateProgress.Confirm;
    }
}
