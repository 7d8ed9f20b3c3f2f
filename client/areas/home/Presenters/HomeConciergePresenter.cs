using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Concierge;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>Shows the concierge with a suggestion. A tap follows it.</summary>
public sealed class HomeConciergePresenter : SolvanePresenterBase<HomeConcierge>
{
    [Stored]
    public Panel RootPanel { get; set; } = null!;

    [Stored]
    public TextElement BalloonText { get; set; } = null!;

    [Stored]
    public Button BalloonButton { get; set; } = null!;

    [Stored]
    public ImagePanel BalloonImage { get; set; } = null!;

    [Stored]
    public Button IconButton { get; set; } = null!;

    [Stored]
    public ImagePanel IconImage { get; set; } = null!;

    public override void Initialize(HomeConcierge concierge, SceneSharedParameters sceneShared)
    {
        var suggestions = concierge.RecommendAction.Where(static action => action.Action != ConciergeRecommendAction.None);
        concierge.RecommendAction.Select(static action => action.Action != ConciergeRecommendAction.None)
            .SubscribeToShow(RootPanel)
            .AddTo(LifetimeDisposables);
        suggestions.SubscribeToText(BalloonText, static action => action.Message ?? "").AddTo(LifetimeDisposables);
        LoadAll(suggestions, static action => action.BalloonAsset).SubscribeToImage(BalloonImage).AddTo(LifetimeDisposables);
        LoadAll(suggestions, static action => action.IconAsset).SubscribeToImage(IconImage).AddTo(LifetimeDisposables);
        foreach (var button in (Button[])[BalloonButton, IconButton])
        {
            // Header and footer wait, so that only one of them leads away.
            button.SubscribeClick(sceneShared.CanUserInput, () => Observable.Defer(concierge.AcceptRecommendActionAsync).WithHubClosed()).AddTo(LifetimeDisposables);
        }
    }

    private static IObservable<Sprite> LoadAll(
        IObservable<IConciergeRecommendActionResponse> suggestions, Func<IConciergeRecommendActionResponse, QuorinAssetSourceResponse?> select) =>
        suggestions.Select(select).SelectMany(HomeParts.LoadPicture).OfType<Sprite>();
}
