using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>Where a search begins, with what the market recommends today.</summary>
public abstract class BazaarSearchSceneBase : BazaarSceneBase
{
    [Stored]
    public BazaarRecommendListPresenter BazaarRecommendListPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected override SceneArgsBase WayOut => new BazaarBuyTopSceneArgs();

    protected BazaarRecommendItemResponse[] Recommended { get; set; } = [];

    protected override void InitializeCore() => BazaarRecommendListPresenter.Initialize(Unit.Default, SceneShared);

    protected override void Fill(Arrival arrival)
    {
        BazaarRecommendListPresenter.ShowItems(Recommended);
    }
}
