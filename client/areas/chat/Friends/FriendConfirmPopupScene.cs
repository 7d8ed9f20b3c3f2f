using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Asks before each step in a friendship, takes it and shows how it went.</summary>
public sealed class FriendConfirmPopupScene : QuestionPopupSceneBase<FriendConfirmResultPopupSceneArgs>
{
    private readonly ReactiveProperty<FriendSearchResponse> target = new();
    private FriendSearchType searchType;

    [Stored]
    public UserInfoPanelPresenter UserInfoPanelPresenter { get; set; } = null!;

    [Stored]
    public TextElement PopupTitleText { get; set; } = null!;

    /// <summary>The question.</summary>
    [Stored]
    public TextElement TargetUserNameText { get; set; } = null!;

    /// <summary>Says what it costs to part, or else that the places for friends are limited.</summary>
    [Stored]
    public TextElement TextLower { get; set; } = null!;

    [Stored]
    public TextElement OkButtonText { get; set; } = null!;

    [Stored]
    public TextElement CancelButtonText { get; set; } = null!;

    /// <summary>Leaves a request unanswered, where the cancel button rejects it.</summary>
    [Stored]
    public Button CloseButton { get; set; } = null!;

    private FriendConfirmPopupSceneArgs Args => (FriendConfirmPopupSceneArgs)RawArg!;

    /// <summary>Takes a step with a player and shows how it went.</summary>
    public static IObservable<FriendConfirmResultPopupSceneArgs> TakeStep(FriendSearchType step, FriendSearchResponse target, bool fromIdSearch = false, bool isHistory = false)
    {
        var (chat, uid) = (new SolvaneClient().Chat, target.UserInfo.User.Uid);
        var call = step switch
        {
            FriendSearchType.Request => chat.SendFriendRequestAsync(uid),
            FriendSearchType.BreakUp => chat.BreakUpFriendAsync(uid),
            FriendSearchType.Approve => chat.ApproveRequestAsync(uid),
            FriendSearchType.Reject => chat.RejectRequestAsync(uid),
            FriendSearchType.Withdraw => chat.CancelRequestAsync(uid),
            _ => throw new ArgumentOutOfRangeException(nameof(step), step, "想定されていないsearchTypeの指定"),
        };
        return call.TellRefusal(GetTitle(step)).SelectMany(reply =>
        {
            if (reply.ChatInfo is { } info)
            {
                ChatContext.Instance.RefreshChatInfo(info);
            }

            target.RequestStatus = reply.Result;
            var result = new FriendConfirmResultPopupSceneArgs
            {
                FriendSearchResponse = target,
                FromIdSearch = fromIdSearch,
                IsHistory = isHistory,
                LastSceneType = step == FriendSearchType.Approve ? step : FriendSearchType.Request,
            };
            return NavigationService.Current.PopupExAsync(result).Select(_ => result);
        });
    }

    internal static string ColoredName(UserInfoListItemResponse info) =>
        info.User.Name.ToPlainText().ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : (Args.FriendSearchResponse is { } known ? Observable.Return(known) : new SolvaneClient().Chat.FriendSearchByIdExecuteAsync(Args.TargetUserId)).Do(found =>
        {
            searchType = Args.SearchType == FriendSearchType.Request && found.RequestStatus == FriendRequestResultType.AlreadyRequested ? FriendSearchType.Withdraw : Args.SearchType;
            target.SetValueAndForceNotify(found);
        }).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        UserInfoPanelPresenter.Initialize(target.Value.UserInfo, SceneShared);
        target.Subscribe(found => SetView(found.UserInfo)).AddTo(LifetimeDisposables);
        BindClick(CloseButton, base.Cancel);
    }

    protected override IObservable<Unit> Confirm() => Finish(searchType);

    protected override IObservable<Unit> Cancel() => searchType == FriendSearchType.Approve ? Finish(FriendSearchType.Reject) : base.Cancel();

    private static Term.Chat GetTitle(FriendSearchType step) => step switch
    {
        FriendSearchType.BreakUp => Term.Chat.BreakUpWithFriend,
        FriendSearchType.Approve or FriendSearchType.Reject => Term.Chat.FriendOfferApprove,
        _ => Term.Chat.FriendOffer,
    };

    private IObservable<Unit> Finish(FriendSearchType step) => TakeStep(step, target.Value, Args.FromIdSearch, Args.IsHistory).SelectMany(Answer);

    private void SetView(UserInfoListItemResponse info)
    {
        var (question, ok) = searchType switch
        {
            FriendSearchType.BreakUp => (Term.Chat.BreakUpConfirm, Term.Chat.BreakUpButtonText.GetTerm()),
            FriendSearchType.Approve => (Term.Chat.BecomeFriendConfirm, Term.Chat.Approve.GetTerm()),
            FriendSearchType.Reject => (Term.Chat.RejectOfferConfirm, Term.Chat.RejectApplication.GetTerm()),
            FriendSearchType.Withdraw => (Term.Chat.WithdrawOfferConfirm, Term.Shared.OK.GetTerm()),
            _ => (Term.Chat.FriendOfferExecuteConfirm, Term.Shared.OK.GetTerm()),
        };
        var isAnswer = searchType == FriendSearchType.Approve;
        UserInfoPanelPresenter.ReplaceModel(info);
        (TargetUserNameText.Text, PopupTitleText.Text, OkButtonText.Text) = (question.GetTermFormat(ColoredName(info)), GetTitle(searchType).GetTerm(), ok);
        CancelButtonText.Text = isAnswer ? Term.Chat.RejectApplication.GetTerm() : Term.Shared.Cancel.GetTerm();
        OkButton.GetComponent<ImprexApplier>()!.SwitchPattern(searchType == FriendSearchType.BreakUp ? ImprexPattern.Tertiary : ImprexPattern.Primary);
        CloseButton.Show(isAnswer);
        TextLower.Show(!isAnswer);
        TextLower.Text = searchType == FriendSearchType.BreakUp ? "解除後，兩人的好友度會歸零。" : "好友人數達到上限時，無法成為好友。";
    }
}
