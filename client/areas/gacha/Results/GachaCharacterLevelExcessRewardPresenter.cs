using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

using Rewards = Scripts.GachaCharacterLevelExcessReward.GachaCharacterLevelExcessReward;

/// <summary>The icons and names of what came in place of levels.</summary>
public class GachaCharacterLevelExcessRewardPresenter : SolvanePresenterBase<Rewards>
{
    [Stored]
    public GachaCharacterLevelExcessRewardNameCollectionPresenter GachaCharacterLevelExcessRewardNameCollectionPresenter { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconCollectionPresenter SolvaneObjectIconCollectionPresenter { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    public override void Initialize(Rewards presenterArgument, SceneSharedParameters sceneShared)
    {
        GachaCharacterLevelExcessRewardNameCollectionPresenter.Initialize(presenterArgument.RewardItemsWithTotalNum, sceneShared);
        SolvaneObjectIconCollectionPresenter.Initialize(presenterArgument.RewardItems, sceneShared);
        BackButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateBackAsync(null).ToUnit()).AddTo(LifetimeDisposables);
    }
}

/// <summary>The same for skill levels.</summary>
public sealed class GachaCharacterSkillLevelExcessRewardPresenter : GachaCharacterLevelExcessRewardPresenter;

public sealed class GachaCharacterLevelExcessRewardNameCollectionPresenter : RowListPresenter<(ISolvaneObject Item, int TotalNum), GachaCharacterLevelExcessRewardNamePresenter>;

public sealed class GachaCharacterLevelExcessRewardNamePresenter : SolvanePresenterBase<(ISolvaneObject Item, int TotalNum)>
{
    [Stored]
    public TextElement RewardName { get; set; } = null!;

    public override void Initialize((ISolvaneObject Item, int TotalNum) presenterArgument, SceneSharedParameters sceneShared) =>
        RewardName.Text = presenterArgument.Item is { ObjectCategory: ObjectCategory.Gil, Unit: var gil }
            ? $"{presenterArgument.TotalNum}{gil}"
            : presenterArgument.Item.Name + presenterArgument.TotalNum.AsCount() + presenterArgument.Item.Unit;
}
