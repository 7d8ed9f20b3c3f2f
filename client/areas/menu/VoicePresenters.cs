using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Menu.Presenters.Voice;

/// <summary>The voices that the player can change to.</summary>
public sealed class VoiceItemListPresenter : RowListPresenter<VoiceMasterResponse, VoiceItemPresenter>
{
    private readonly Subject<VoiceMasterResponse> changeRequest = new();

    public IObservable<VoiceMasterResponse> ChangeRequest() => changeRequest;

    protected override void Fill(VoiceItemPresenter row, VoiceMasterResponse model)
    {
        base.Fill(row, model);
        row.CurrentIconImage.Show(false);
        row.ChangeButton.SubscribeTap(SceneShared.CanUserInput, () =>
        {
            SolvaneAudioPlayer.SE.Play("SE_0000");
            changeRequest.OnNext(model);
        }).AddTo(row);
    }
}

/// <summary>A voice to listen to.</summary>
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

    public ReactiveProperty<VoiceMasterResponse> Model { get; } = new();

    public override void Initialize(VoiceMasterResponse voice, SceneSharedParameters sceneShared)
    {
        Model.Value = voice;
        Model.Subscribe(shown => NameText.Text = shown.Name).AddTo(LifetimeDisposables);
        PlayButton.SubscribeTap(sceneShared.CanUserInput, () => AvatarVoicePlayer.Play(Model.Value.VoiceId)).AddTo(LifetimeDisposables);
    }
}
