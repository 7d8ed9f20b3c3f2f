using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Concierge;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <summary>Plays a character's introduction, which cues her voice and her face. A tap after its end closes the screen.</summary>
public sealed class SelfIntroductionPresenter : SolvanePresenterBase<SelfIntroductionResponse>
{
    private static readonly Logger logger = new(nameof(SelfIntroductionPresenter));

    [Stored]
    public PointerClickHandler ClickTarget { get; set; } = null!;

    public VoicePlayer VoicePlayer { get; } = new();

    public override void Initialize(SelfIntroductionResponse master, SceneSharedParameters sceneShared) => master.Prefab.LoadAssetAsync<SceneObject>()
        .Subscribe(template => Follow(template!.Copy(Transform), master, sceneShared))
        .AddTo(LifetimeDisposables);

    private void Follow(SceneObject introduction, SelfIntroductionResponse master, SceneSharedParameters sceneShared)
    {
        var cues = introduction.GetComponent<SelfIntroductionAnimatorEvents>()!;
        var figure = introduction.GetComponentInChildren<SkeletonAnimation>(includeInactive: true)!;
        cues.PlaySound.Subscribe(index =>
        {
            logger.Debug($"SelfIntroductionPresenter.PlaySound - {index}");
            if (master.VoiceCueNames?.ElementAtOrDefault(index) is { } cue)
            {
                VoicePlayer.Play(cue);
            }
        }).AddTo(LifetimeDisposables);
        cues.ChangeFacialExpression.Subscribe(index =>
        {
            logger.Debug($"SelfIntroductionPresenter.ChangeFacialExpression - {index}");
            Array.ForEach(master.SkeltonAttachments?.ElementAtOrDefault(index) ?? [], part => figure.Skeleton?.SetAttachment(part.SlotName, part.AttachmentName));
        }).AddTo(LifetimeDisposables);
        cues.OkShown.Take(1).Do(static _ => logger.Debug("SelfIntroductionPresenter.OkShown"))
            .SelectMany(_ => ClickTarget.OnClickAsObservable())
            .SubscribeWithCondition(sceneShared.CanUserInput, _ => CloseAsync())
            .AddTo(LifetimeDisposables);
    }

    private IObservable<Unit> CloseAsync()
    {
        VoicePlayer.Stop();
        return NavigationService.Current.NavigateBackAsync(true).ToUnit();
    }
}
