using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Tells what has come of a step in a friendship.</summary>
public sealed class FriendConfirmResultPopupScene : QuestionPopupSceneBase<Unit>
{
    [Stored]
    public UserInfoPanelPresenter UserInfoPanelPresenter { get; set; } = null!;

    [Stored]
    public TextElement PopupTitleText { get; set; } = null!;

    [Stored]
    public TextElement MessageText { get; set; } = null!;

    /// <param name="result">How it went.</param>
    /// <param name="user">The other player.</param>
    /// <param name="tried">What the player has tried.</param>
    /// <param name="isHistory">Whether they found the other among those that they have met.</param>
    public static (string Title, string Message) Describe(
        FriendRequestResultType result, UserInfoListItemResponse user, FriendSearchType tried = FriendSearchType.Request, bool isHistory = false)
    {
        var name = FriendConfirmPopupScene.ColoredName(user);
        var (offer, answer, error) = (Term.Chat.FriendOffer.GetTerm(), Term.Chat.FriendOfferApprove.GetTerm(), Term.Shared.Error.GetTerm());
        var step = tried == FriendSearchType.Request ? offer : answer;
        return result switch
        {
            FriendRequestResultType.Unprocessed => (offer, Say(Term.Chat.RegisterFriendFailed)),
            FriendRequestResultType.RequestSent => (offer, Say(Term.Chat.FriendOfferExecuteEnd)),
            FriendRequestResultType.Befriended => (step, Say(Term.Chat.BecomeFriend)),
            FriendRequestResultType.Unfriended or FriendRequestResultType.NotFriends => (Term.Chat.BreakUpWithFriend.GetTerm(), Say(Term.Chat.BreakUpExecuted)),
            FriendRequestResultType.Rejected => (answer, Say(Term.Chat.RejectOfferExecuted)),
            FriendRequestResultType.Withdrawn => (offer, Say(Term.Chat.WithdrawOfferExecuted)),
            FriendRequestResultType.AlreadyRequested => (offer, Say(Term.Chat.AlreadyOfferd)),
            FriendRequestResultType.AlreadyFriends => (offer, Say(Term.Chat.AlreadyFriend)),
            FriendRequestResultType.NoRequest => (error, Say(Term.Chat.AlreadyWithdrawOffer)),
            FriendRequestResultType.TargetFriendLimit => (offer, Say(isHistory ? Term.Chat.TargetFriendLimitHistory : Term.Chat.TargetFriendLimit)),
            FriendRequestResultType.OwnFriendLimit => (step, Term.Chat.MyFriendLimit.GetTermFormat(step)),
            FriendRequestResultType.Blacklisted => (offer, BlackList.IsBlackList(user.User.Uid)
                ? Term.Other.IsExistedInBlackList.GetTermFormat(name)
                : $"目前無法向{name}送出好友申請。"),
            FriendRequestResultType.RequesterRequestLimit => (offer, Say(Term.Chat.FriendOfferLimit)),
            FriendRequestResultType.ApproverRequestLimit => (offer, Say(Term.Chat.TargetFriendOfferLimit)),
            FriendRequestResultType.AlreadyApproved => (error, Say(Term.Chat.AlreadyApproved)),
            _ => ("", ""),
        };

        string Say(Term.Chat message) => message.GetTermFormat(name);
    }

    protected override void Open()
    {
        var told = (FriendConfirmResultPopupSceneArgs)RawArg!;
        UserInfoPanelPresenter.Initialize(told.FriendSearchResponse.UserInfo, SceneShared);
        (PopupTitleText.Text, MessageText.Text) = Describe(told.FriendSearchResponse.RequestStatus, told.FriendSearchResponse.UserInfo, told.LastSceneType, told.IsHistory);
    }

    protected override IObservable<Unit> Confirm() => Answer(Unit.Default);
}
