using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Lobby.Presenters;

/// <summary>A place on the room's screen: its member and what they are doing, or the offer to invite one.</summary>
public sealed class LobbyRoomMemberPresenter : LobbyMemberPresenter
{
    private const double PowerTurnSeconds = 1.3;

    [Stored]
    public UIElement[] HiddenOnAcceptingElements { get; set; } = [];

    [Stored]
    public RoleIconRow PositionRoleIcon { get; set; } = null!;

    [Stored]
    public TextElement GuildNameText { get; set; } = null!;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public TextElement TotalPowerText { get; set; } = null!;

    [Stored]
    public Image ReadyIcon { get; set; } = null!;

    [Stored]
    public TextElement StateText { get; set; } = null!;

    [Stored]
    public TextElement RestCountText { get; set; } = null!;

    /// <summary>Tells by its colour how the member stands.</summary>
    [Stored]
    public RichOutline RestCountOutline { get; set; } = null!;

    [Stored]
    public UIElement RestCountElement { get; set; } = null!;

    [Stored]
    public UIElement TicketImageElement { get; set; } = null!;

    [Stored]
    public Button DeckModifyButton { get; set; } = null!;

    [Stored]
    public Button InvitationButton { get; set; } = null!;

    [Stored]
    public UIElement LeaderIconElement { get; set; } = null!;

    [Stored]
    public LobbyRelationshipMarks PlayerRelationshipIcon { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostStatusIcon { get; set; } = null!;

    public override void Initialize(LobbyMember member, SceneSharedParameters sceneShared)
    {
        base.Initialize(member, sceneShared);
        new CompositeDisposable(
            ProfileButton!.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeLongPointerDown(sceneShared.CanUserInput, member.ShowPlayerUserProfileAsync),
            DeckModifyButton.SubscribeClick(sceneShared.CanUserInput, member.ChanegDeckAsync),
            InvitationButton.SubscribeClick(sceneShared.CanUserInput, member.Invite),
            member.RoleLimitation.Subscribe(slot => PositionRoleIcon.Mark(slot.CanJoin)),
            member.GuildName.SubscribeToText(GuildNameText),
            member.Rank.SubscribeToText(RankText, static rank => $"Lv{rank}"),
            member.IsHost.SubscribeToShow(LeaderIconElement),
            member.RelationshipToMe.Subscribe(PlayerRelationshipIcon.Mark),
            member.IsAccepting.Subscribe(isAccepting => Array.ForEach(HiddenOnAcceptingElements, element => element.Show(!isAccepting))),
            member.DropBoostStatus.Subscribe(boost => BoostStatusIcon.SetValue(boost?.EffectValue ?? 1, boost?.UseBoostItem?.EffectType != ItemEffectType.PowerBoost)),
            member.Power.CombineLatest(member.BoostPower, ObservePower).Switch().SubscribeToText(TotalPowerText),
            member.RestUsingStatus.CombineLatest(member.RestCount).Subscribe(rest => ShowRest(rest.First, rest.Second)),
            Observable.Merge(member.Uid.ToUnit(), member.State.ToUnit(), member.IsHost.ToUnit()).Subscribe(_ => ShowState(member))).AddTo(LifetimeDisposables);
    }

    /// <summary>A boosted power and the plain one show by turns.</summary>
    private static IObservable<string> ObservePower(int power, int? boosted) => (boosted is null || boosted == power
        ? Observable.Empty<string>()
        : Observable.Interval(PowerTurnSeconds).Select(turn => turn % 2 == 0 ? $"{power}" : $"{boosted}↑".ToEnclosedInColorTag(SolvaneColor.UIFontColor.SyncPower))).StartWith($"{power}");

    private static string DescribeRest(RestUsingStatus status, int count) => status switch
    {
        RestUsingStatus.TicketConsuming => Term.Quest.LobbyTicketConsuming.GetTermFormat(count),
        RestUsingStatus.TicketShortage => Term.Quest.LobbyTicketShortage.GetTerm(),
        RestUsingStatus.TicketNoConsuming => Term.Quest.LobbyTicketNoConsuming.GetTerm(),
        RestUsingStatus.CountConsuming => Term.Quest.LobbyCountConsuming.GetTermFormat(count),
        RestUsingStatus.CountNoConsuming => Term.Quest.LobbyCountNoConsuming.GetTerm(),
        _ => "",
    };

    private void ShowRest(RestUsingStatus status, int count)
    {
        RestCountElement.Show(status != RestUsingStatus.None);
        TicketImageElement.Show(status is RestUsingStatus.TicketConsuming or RestUsingStatus.TicketShortage or RestUsingStatus.TicketNoConsuming);
        RestCountText.Text = DescribeRest(status, count);
        RestCountOutline.EffectColor = status switch
        {
            RestUsingStatus.TicketShortage => SolvaneColor.UIOutlineColor.Grow3,
            RestUsingStatus.CountConsuming when count < 1 => SolvaneColor.UIOutlineColor.Grow3,
            RestUsingStatus.TicketNoConsuming or RestUsingStatus.CountNoConsuming => SolvaneColor.UIOutlineColor.Grow2,
            _ => SolvaneColor.UIOutlineColor.Blue,
        };
    }

    private void ShowState(LobbyMember member)
    {
        var state = member.State.Value;
        var mayEdit = member.IsMe && (member.IsHost.Value || state != LobbyPlayerStatus.Ready);
        DeckModifyButton.Show(mayEdit);
        ReadyIcon.Show(!mayEdit && member.Uid.Value != 0);
        ReadyIcon.Color = state == LobbyPlayerStatus.Ready ? new(0.25f, 0.65f, 0.31f, 1) : new(0.48f, 0.34f, 0.45f, 1);
        StateText.Text = state switch
        {
            LobbyPlayerStatus.Ready => Term.Quest.LobbyReadyForDepart.GetTerm(),
            LobbyPlayerStatus.InBattle => "戰鬥中",
            LobbyPlayerStatus.SelectingQuest => "選擇任務中",
            LobbyPlayerStatus.SettingBoost => "設定加倍中",
            LobbyPlayerStatus.EditingParty => "調整牌組中",
            _ => "準備中",
        };
    }
}
