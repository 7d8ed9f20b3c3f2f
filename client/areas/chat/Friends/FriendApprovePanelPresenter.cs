using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class FriendApproveListPresenter : RecycledRowListPresenter<UserInfoListItemResponse, FriendApprovePanelPresenter>
{
    /// <summary>The rows are requests to the player, not by the player.</summary>
    public ReactiveProperty<bool> IsApprovalPendingsView { get; } = new(true);

    protected override void Fill(FriendApprovePanelPresenter row, UserInfoListItemResponse model)
    {
        base.Fill(row, model);
        IsApprovalPendingsView.Subscribe(row.ShowButtons).AddTo(row);
    }
}

/// <summary>The card of somebody with whom a request is open.</summary>
public sealed class FriendApprovePanelPresenter : UserInfoPanelPresenter
{
    [Stored]
    public Button ApproveButton { get; set; } = null!;

    [Stored]
    public Button RejectButton { get; set; } = null!;

    /// <summary>Withdraws the player's own request.</summary>
    [Stored]
    public Button CancelButton { get; set; } = null!;

    public override void ReplaceModel(UserInfoListItemResponse model)
    {
        base.ReplaceModel(model);
        Bind(ApproveButton, () => FriendConfirmPopupScene.TakeStep(FriendSearchType.Approve, new() { UserInfo = model }).ToUnit());
        Bind(RejectButton, () => FriendConfirmPopupScene.TakeStep(FriendSearchType.Reject, new() { UserInfo = model }).ToUnit());
        Bind(CancelButton, () => NavigationService.Current
            .PopupExAsync(new FriendConfirmPopupSceneArgs { FriendSearchResponse = new() { UserInfo = model }, SearchType = FriendSearchType.Withdraw })
            .ToUnit());
    }

    public void ShowButtons(bool isReceived)
    {
        ApproveButton.Show(isReceived);
        RejectButton.Show(isReceived);
        CancelButton.Show(!isReceived);
    }
}
