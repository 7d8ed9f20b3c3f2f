using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Menu.Presenters.Voice;

/// <summary>Voices, of which one is chosen.</summary>
public sealed class VoiceItemListPresenter : RowListPresenter<VoiceMasterResponse, VoiceItemPresenter>
{
    public ReactiveProperty<int> CurrentVoiceId { get; } = new();

    protected override void Fill(VoiceItemPresenter row, VoiceMasterResponse model)
    {
        row.CurrentVoiceId = CurrentVoiceId;
        base.Fill(row, model);
    }
}

/// <summary>A voice to listen to and to choose.</summary>
public sealed class VoiceItemPresenter : SolvanePresenterBase<VoiceMasterResponse>
{
    [Stored]
    public Button PlayButton { get; set; } = null!;

    [Stored]
    public Button ChangeButton { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public UIElement CurrentIconImage { get; set; } = null!;

    public ReactiveProperty<int> CurrentVoiceId { get; set; } = new();

    public override void Initialize(VoiceMasterResponse voice, SceneSharedParameters sceneShared)
    {
        NameText.Text = voice.Name;
        CurrentVoiceId.Subscribe(id =>
        {
            CurrentIconImage.Show(id == voice.VoiceId);
            ChangeButton.Show(id != voice.VoiceId);
        }).AddTo(LifetimeDisposables);
        PlayButton.SubscribeTap(sceneShared.CanUserInput, () => AvatarVoicePlayer.Play(voice.VoiceId)).AddTo(LifetimeDisposables);
        ChangeButton.SubscribeTap(sceneShared.CanUserInput, () =>
        {
            SolvaneAudioPlayer.SE.Play("SE_0000");
            CurrentVoiceId.Value = voice.VoiceId;
        }).AddTo(LifetimeDisposables);
    }
}
