using Solvane.Quorin.Data.General;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class ChatStampMessagePresenter : ChatMessagePresenterBase
{
    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public Button PlayStampButton { get; set; } = null!;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        var stamp = int.TryParse(Model.RawText, out var id) ? StampMasterCache.ByStampId.GetValueOrDefault(id) : null;
        StampImage.ShowWhenLoaded(StampPictures.LoadAsync(id)).AddTo(ModelDependentDisposables);
        Sound(StampEffectType.Show);
        Bind(PlayStampButton, () =>
        {
            Sound(StampEffectType.Tapped);
            return Observable.ReturnUnit();
        });

        void Sound(StampEffectType occasion)
        {
            if (stamp is { SeName.Length: > 0 } && Model.StampEffectType.HasFlag(occasion))
            {
                SolvaneAudioPlayer.SE.Play(stamp.SeName);
            }
        }
    }
}
