using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>What the market recommends today.</summary>
public sealed class BazaarRecommendListPresenter : SolvanePresenterBase<Unit>
{
    private SceneSharedParameters shared = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public BazaarRecommendThumbnailPresenter Prefab { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => shared = sceneShared;

    public void ShowItems(BazaarRecommendItemResponse[] items) => Root.Refill(Prefab, items, (tile, item) => tile.Initialize(item, shared));
}
