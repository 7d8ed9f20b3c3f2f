using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class FriendListPresenter : SolvaneCollectionPresenterBase<Friend>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public FriendInfoPanelPresenter ItemTemplate { get; set; } = null!;

    protected override PanelBase Panel => BasePanel;

    protected override SceneObject SelectTemplate(Friend item) => ItemTemplate.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, Friend model, int index)
    {
        var row = presenter.GetComponent<FriendInfoPanelPresenter>()!;
        row.Initialize(model.UserInfoResponse!, SceneShared);
        row.Meter.SetMeterValue((model.FriendMeter?.AchievementRatio ?? 0) / 100);
    }
}

/// <summary>A friend's card with the heart that fills. A tap opens the profile.</summary>
public sealed class FriendInfoPanelPresenter : UserInfoPanelPresenter
{
    [Stored]
    public FriendMeterPresenter Meter { get; set; } = null!;

    protected override void SetBaseButtonEvent(UserInfoListItemResponse model)
    {
        base.SetBaseButtonEvent(model);
        Bind(BaseButton!, () => NavigateToProfile(model));
    }
}
