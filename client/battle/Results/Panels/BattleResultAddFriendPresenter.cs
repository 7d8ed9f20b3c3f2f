using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>The other people of a battle: friendships grow, and strangers can be asked.</summary>
public sealed class BattleResultAddFriendPresenter : BattleResultContentsPresenterBase
{
    private readonly List<BattleResultFriendRequestPanelPresenter> cards = [];

    [Stored]
    public UIElement FriendPointPanel { get; set; } = null!;

    [Stored]
    public TextElement FriendPointText { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIcon { get; set; } = null!;

    [Stored]
    public PanelBase Panels { get; set; } = null!;

    [Stored]
    public BattleResultFriendRequestPanelPresenter ItemTemplate { get; set; } = null!;

    public override QuestResultWindowType WindowType => QuestResultWindowType.FriendRequest;

    public override IEnumerator OnOpen()
    {
        var hum = SolvaneAudioPlayer.SE.Play("SE_0308");
        yield return Observable.WhenAll(cards.Select(static card => card.FillMeterAsync())).Ensure(() => hum.Stop()).ToWait();
        foreach (var member in Model.Members)
        {
            yield return member.ShowCompletePopup();
        }
    }

    protected override void Fill()
    {
        var points = Model.Result.FriendPointWithBoost;
        FriendPointText.Text = Term.Quest.GetFriendPoint.GetTermFormat(points.Point);
        FriendPointPanel.Show(points.Point > 0);
        BoostIcon.Initialize(points.BoostEffectValue ?? 1, SceneShared);
        Panels.Refill(ItemTemplate, Model.OtherMembers, (card, member) =>
        {
            card.Member = member;
            card.Initialize(member.UserData, SceneShared);
            cards.Add(card);
        });
    }
}

/// <summary>Another player, with the meter of the friendship or the button that asks for one.</summary>
public sealed class BattleResultFriendRequestPanelPresenter : UserInfoPanelPresenter
{
    private const double BalloonSeconds = 2;

    [Stored]
    public Button RequestButton { get; set; } = null!;

    [Stored]
    public UIElement FriendPanel { get; set; } = null!;

    [Stored]
    public UIElement FriendMeterLimitText { get; set; } = null!;

    /// <summary>Says the same for a moment, when the meter has taken its last for today.</summary>
    [Stored]
    public UIElement FriendMeterLimitBalloon { get; set; } = null!;

    [Stored]
    public FriendMeterPresenter FriendMeter { get; set; } = null!;

    /// <summary>Shines while the meter fills.</summary>
    [Stored]
    public UIElement MeterLight { get; set; } = null!;

    [Stored]
    public TextElement MeterTypeText { get; set; } = null!;

    public QuestResultMember Member { get; set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private UserResponse Other => Member.UserData.User;

    private ChatMember Acquaintance => ChatContext.Instance.Members[Other.Uid];

    public override void ReplaceModel(UserInfoListItemResponse model)
    {
        base.ReplaceModel(model);
        ShowMeter(null);
        Member.FriendMeterGauge?.ViewExpRate.Subscribe(rate => ShowMeter(rate)).AddTo(ModelDependentDisposables);
        Bind(RequestButton, AskAsync);
    }

    public IObservable<Unit> FillMeterAsync() => Observable.Defer(() =>
    {
        MeterLight.ShowInPlace(Member.GetAddedPoint() > 0);
        return Member.StartAnimation().Do(_ =>
        {
            MeterLight.ShowInPlace(false);
            if (Member.MeterHasCompletedTodaysPoints)
            {
                FriendMeterLimitBalloon.PopAsync().Delay(BalloonSeconds).Do(_ => FriendMeterLimitBalloon.ShowInPlace(false)).Beside(this);
            }
        });
    });

    protected override void SetBaseButtonEvent(UserInfoListItemResponse model) => BindHold(BaseButton!, () =>
        Navigation.NavigateWithWaitResultAsync<object?>(new UserProfileSceneArgs(Other.Uid) { IsImproperMoreNavigate = true }, keepCurrentScene: false)
            .Do(_ => UpdateFriendInfo()).ToUnit());

    private void UpdateFriendInfo() => ShowMeter(
        Acquaintance is { IsFriend: true } or { IsGuildMember: true } or { IsUnionMember: true } ? Acquaintance.FriendMeter?.AchievementRatio / 100 : null);

    private void ShowMeter(float? rate)
    {
        RequestButton.Show(rate is null);
        FriendPanel.Show(rate is not null);
        FriendMeter.SetMeterValue(rate ?? 0);
        var isLimit = Member.MeterHasCompletedTodaysPoints && Member.GetAddedPoint() == 0;
        FriendMeterLimitText.ShowInPlace(isLimit);
        FriendMeter.SetImageShadow(isLimit);
        MeterTypeText.Text = Acquaintance switch
        {
            { IsFriend: false, IsGuildMember: true } => "公會成員",
            { IsFriend: false, IsUnionMember: true } => "聯盟成員",
            _ => "好友",
        };
    }

    private IObservable<Unit> AskAsync() => Navigation
        .ShowOkCancelPopUpAsync(Term.Chat.FriendOffer.GetTerm(), $"{Term.Chat.FriendOfferExecuteConfirm.GetTermFormat(Other.Name.ToPlainText())}\n\n{Term.Chat.Confirm.GetTerm()}")
        .SelectMany(isSure => isSure ? SendAsync() : Observable.ReturnUnit());

    private IObservable<Unit> SendAsync() => new SolvaneClient().Chat.SendFriendRequestAsync(Other.Uid).SelectMany(reply =>
    {
        RequestButton.SetInteractableWithSwitchPattern(reply.Result is not (FriendRequestResultType.RequestSent or FriendRequestResultType.AlreadyRequested));
        if (reply.ChatInfo is { } info)
        {
            ChatContext.Instance.RefreshChatInfo(info);
            UpdateFriendInfo();
        }

        var (title, message) = FriendConfirmResultPopupScene.Describe(reply.Result, Member.UserData);
        return Navigation.ShowMessagePopUpAsync(title, message).ToUnit();
    });
}
