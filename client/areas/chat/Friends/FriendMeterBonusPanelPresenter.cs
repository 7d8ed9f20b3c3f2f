using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class FriendMeterBonusListPresenter : RowListPresenter<FriendMeterBonus, FriendMeterBonusPanelPresenter>;

public sealed class FriendMeterBonusPanelPresenter : SolvanePresenterBase<FriendMeterBonus>
{
    [Stored]
    public UIElement AlreadyGotImage { get; set; } = null!;

    [Stored]
    public TextElement MaxCountText { get; set; } = null!;

    [Stored]
    public TextElement ItemInfoText { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter ObjectIcon { get; set; } = null!;

    public override void Initialize(FriendMeterBonus argument, SceneSharedParameters sceneShared)
    {
        var reward = SolvaneObjectBase.Create(argument.Master.SolvaneObject);
        ObjectIcon.Initialize(new ReactiveProperty<ISolvaneObject?>(reward), sceneShared);
        AlreadyGotImage.ShowInPlace(argument.HasAlreadyGot);
        (MaxCountText.Text, ItemInfoText.Text) = ($"第{argument.Master.MaxCount}次的報酬", reward.Name + reward.Num.AsCount());
    }
}
