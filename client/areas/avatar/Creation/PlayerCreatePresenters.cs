/*
 * Binds the creation model to its widgets: the header with its step marks, the voice page and the
 * confirmation page. Taps write to PlayerCreate or its edit manager, and the subscriptions made in
 * Initialize redraw from Progress, Look and the name. Those subscriptions last as long as the
 * presenter's LifetimeDisposables, so a second Initialize would add to them, not replace them.
 */
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters.Voice;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Avatar.Presenters;

/// <summary>Says what the present step is about, and which steps lie behind and ahead.</summary>
public sealed class PlayerCreateProgressPresenter : SolvanePresenterBase<PlayerCreate>
{
    /// <summary>
    /// The order of the entries counts, since the marks are matched to the keys by position.
    /// </summary>
    private static readonly OrderedDictionary<PlayerCreateProgress, (Term.Other Header, Term.Other Notice)> steps = new()
    {
        [PlayerCreateProgress.Name] = (Term.Other.PlayerCreateNameHeader, Term.Other.PlayerCreateNameNotice),
        [PlayerCreateProgress.Avatar] = (Term.Other.PlayerCreateAvatarHeader, Term.Other.PlayerCreateAvatarNotice),
        [PlayerCreateProgress.Voice] = (Term.Other.PlayerCreateVoiceHeader, Term.Other.PlayerCreateVoiceNotice),
        [PlayerCreateProgress.Confirm] = (Term.Other.PlayerCreateConfirmHeader, Term.Other.PlayerCreateConfirmNotice),
    };

    [Stored]
    public TextElement Header { get; set; } = null!;

    [Stored]
    public TextElement Notice { get; set; } = null!;

    /// <summary>One for each step but the confirmation.</summary>
    [Stored]
    public UIElement[] CurrentMarks { get; set; } = [];

    /// <inheritdoc cref="CurrentMarks"/>
    [Stored]
    public UIElement[] PastMarks { get; set; } = [];

    /// <summary>
    /// Progress gives its present value on subscribing, so the header and marks are filled during
    /// Initialize.
    /// </summary>
    public override void Initialize(PlayerCreate model, SceneSharedParameters sceneShared) => model.Progress.Subscribe(step =>
    {
        (Header.Text, Notice.Text) = (steps[step].Header.GetTerm(), steps[step].Notice.GetTerm());
        // Zip ends with the shortest sequence: three marks pair with Name, Avatar and Voice, and
        // Confirm drops out.
        foreach (var (each, current, past) in steps.Keys.Zip(CurrentMarks, PastMarks))
        {
            current.Show(each == step);
            // On the first pass through Avatar only Name is past, as 1 < 3. Once Confirm has been
            // reached, Voice counts as past there too. At Confirm itself no mark is current and
            // all three are past.
            past.Show(each != step && (each < step || model.IsMovedConfirmOnce));
        }
    }).AddTo(LifetimeDisposables);
}

/// <summary>The chosen voice above the others of the same sex.</summary>
public sealed class PlayerCreateSetVoicePresenter : SolvanePresenterBase<PlayerCreateAvatarEditManager>
{
    /// <summary>
    /// What the list shows. It starts empty and is refilled whenever the chosen voice changes.
    /// </summary>
    private readonly ReactiveCollection<VoiceMasterResponse> others = [];

    [Stored]
    public VoiceItemPresenter CurrentVoicePresenter { get; set; } = null!;

    [Stored]
    public VoiceItemListPresenter VoiceListPresenter { get; set; } = null!;

    public override void Initialize(PlayerCreateAvatarEditManager manager, SceneSharedParameters sceneShared)
    {
        CurrentVoicePresenter.Initialize(VoiceMasterCache.VoiceByVoiceId[manager.CurrentVoiceId], sceneShared);
        // The voice on top is already the chosen one, so it offers no change.
        CurrentVoicePresenter.ChangeButton.Show(false);
        VoiceListPresenter.Initialize(others, sceneShared);
        VoiceListPresenter.ChangeRequest().Subscribe(voice => manager.SetVoiceId(voice.VoiceId)).AddTo(LifetimeDisposables);
        // Look also changes with each hair or colour, and DistinctUntilChanged keeps those from
        // rebuilding the list. Switching sex does rebuild it, because the other look brings a
        // voice of its own sex, and by then CurrentVoices already goes by the new sex.
        manager.Look.Select(static look => look.VoiceId).DistinctUntilChanged().Subscribe(voiceId =>
        {
            CurrentVoicePresenter.Model.Value = VoiceMasterCache.VoiceByVoiceId[voiceId];
            others.ReplaceAll(Array.FindAll(manager.CurrentVoices, voice => voice.VoiceId != voiceId));
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>All that has been chosen, with the ways back to each step and the way into the game.</summary>
public sealed class PlayerCreateConfirmPresenter : SolvanePresenterBase<PlayerCreate>
{
    [Stored]
    public UserNameInputPresenter PlayerName { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter Icon { get; set; } = null!;

    [Stored]
    public TextElement RoleName { get; set; } = null!;

    [Stored]
    public TextElement JobName { get; set; } = null!;

    [Stored]
    public Button PlayVoice { get; set; } = null!;

    [Stored]
    public Button SetName { get; set; } = null!;

    [Stored]
    public Button SetAvatar { get; set; } = null!;

    [Stored]
    public Button SetVoice { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    public override void Initialize(PlayerCreate model, SceneSharedParameters sceneShared)
    {
        var (manager, gate) = (model.AvatarEditManager, sceneShared.CanUserInput);
        (Icon.RoleType, JobName.Text) = (manager.RoleType, JobMasterCache.ByJobId[manager.JobId].JobName);
        (RoleName.Text, RoleName.Source!.Color) = (manager.RoleType.ToTermText(), SolvaneColor.RoleTagColor.GetColor(manager.RoleType));
        // This is the same property that the scene's name page edits, so both inputs show one
        // name.
        PlayerName.Initialize(model.Name, sceneShared);
        // The name page checks the name as well, but the global back can lead from there to the
        // confirmation without that check, so Submit needs its own.
        PlayerName.HasName.Subscribe(hasName => Submit.Interactable = hasName).AddTo(LifetimeDisposables);
        PlayVoice.SubscribeTap(gate, () => AvatarVoicePlayer.Play(manager.CurrentVoiceId)).AddTo(LifetimeDisposables);
        // These jumps set Progress directly. The confirmation has been reached by now, so
        // ProgressNext leads from any of the three steps back here.
        SetName.SubscribeTap(gate, () => model.Progress.Value = PlayerCreateProgress.Name).AddTo(LifetimeDisposables);
        SetAvatar.SubscribeTap(gate, () => model.Progress.Value = PlayerCreateProgress.Avatar).AddTo(LifetimeDisposables);
        SetVoice.SubscribeTap(gate, () => model.Progress.Value = PlayerCreateProgress.Voice).AddTo(LifetimeDisposables);
        Submit.SubscribeClick(gate, model.SubmitAsync).AddTo(LifetimeDisposables);
    }
}
