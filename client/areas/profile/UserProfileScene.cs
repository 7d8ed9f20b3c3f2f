using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>One player: their looks, their standing and the deck they go out with.</summary>
public sealed class UserProfileScene : CampSceneBase
{
    private readonly ReactiveProperty<UserProfile> profile = new();
    private readonly ReactiveProperty<DeckBase> deck = new();
    private readonly GuildBattleRemainTimer remainTimer = new();

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public TextElement LuckText { get; set; } = null!;

    [Stored]
    public TextElement GuildText { get; set; } = null!;

    [Stored]
    public TextElement IDText { get; set; } = null!;

    [Stored]
    public TextElement CrafterText { get; set; } = null!;

    [Stored]
    public TextElement ColosseumText { get; set; } = null!;

    [Stored]
    public TextElement RoleText { get; set; } = null!;

    [Stored]
    public TextElement JobText { get; set; } = null!;

    [Stored]
    public TextElement RemainTimeText { get; set; } = null!;

    [Stored]
    public InputField MessageText { get; set; } = null!;

    [Stored]
    public Button MessageEditButton { get; set; } = null!;

    [Stored]
    public Button SupportSkillButton { get; set; } = null!;

    [Stored]
    public Button FriendButton { get; set; } = null!;

    [Stored]
    public Button FriendMeterBonusButton { get; set; } = null!;

    [Stored]
    public Button AvatarEditButton { get; set; } = null!;

    [Stored]
    public Button UidCopyButton { get; set; } = null!;

    [Stored]
    public Button GuildInfoButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public ImageElement FriendButtonImage { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundImage { get; set; } = null!;

    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    /// <summary>One for each <see cref="FriendApproveType"/>.</summary>
    [Stored]
    public Sprite[] FriendButtonImages { get; set; } = [];

    [Stored]
    public UIElement[] HiddenIfGuildDeck { get; set; } = [];

    [Stored]
    public UIElement[] HiddenIfNotGuildDeck { get; set; } = [];

    [Stored]
    public UserProfileConditionInfoPresenter ConditionInfoPresenter { get; set; } = null!;

    [Stored]
    public UserProfileFriendInfoPresenter FriendInfoPresenter { get; set; } = null!;

    [Stored]
    public UserProfilePoworTabPresenter PoworTabPresenter { get; set; } = null!;

    [Stored]
    public UserProfileCharacterTabPresenter CharacterTabPresenter { get; set; } = null!;

    [Stored]
    public UserProfileJobTabPresenter JobTabPresenter { get; set; } = null!;

    [Stored]
    public DeckAccessoryGridPresenter AccessoryTabPresenter { get; set; } = null!;

    [Stored]
    public UserProfileTabBasePresenter Tabs { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasHeader => false;

    public override bool HasFooter => !IsImproper && !IsGuildDeck;

    public override bool HasTitlebar => !IsGuildDeck;

    private UserProfileSceneArgs Args => RawArg as UserProfileSceneArgs ?? new(ApplicationContext.Current.Uid);

    private bool IsImproper => Args.IsImproperMoreNavigate || Args.IsNavigateFromTalk;

    private bool IsGuildDeck => Args.ProfileType == UserProfileSceneType.GuildBattleLastDeck;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Args.ProfileType switch
    {
        UserProfileSceneType.GuildBattleLastDeck => Observable.ReturnUnit(),
        UserProfileSceneType.Default => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit(),
        _ => NavigationService.Current.NavigateBackAsync(LobbyHostActionResult.None).ToUnit(),
    };

    protected override string GetSceneTitleCore() => (Args.Uid == ApplicationContext.Current.Uid ? Term.Other.MyData : Term.Other.PlayerData).GetTerm();

    protected override void InitializeCore()
    {
        PoworTabPresenter.Initialize(new(profile, () => Args, SendFriendRequestAsync), SceneShared);
        CharacterTabPresenter.Initialize(deck, SceneShared);
        JobTabPresenter.Initialize(deck, SceneShared);
        AccessoryTabPresenter.Initialize(deck, SceneShared);
        ConditionInfoPresenter.Initialize(Unit.Default, SceneShared);
        Tabs.Initialize(0, SceneShared);
        MessageText.EscapeRestores = true;
        MessageText.OnEndEditAsObservable().Where(_ => profile.Value.IsOwn).Subscribe(UpdateUserMessage).AddTo(LifetimeDisposables);
        remainTimer.Subscription.AddTo(LifetimeDisposables);
        remainTimer.RemainTime.CombineLatest(remainTimer.HasRemainTimePrefix, static (time, isTime) => isTime && !string.IsNullOrEmpty(time) ? $"距離開戰 {time}" : time ?? "")
            .SubscribeToText(RemainTimeText).AddTo(LifetimeDisposables);

        MessageEditButton.SubscribeTap(CanUserInput, MessageText.Select).AddTo(LifetimeDisposables);
        BindClick(SupportSkillButton, () => NavigationService.Current.ShowPopupAsync(new DeckSupportSkillListSceneArgs(deck.Value)));
        BindClick(FriendButton, SendFriendRequestAsync);
        BindClick(FriendMeterBonusButton, () => NavigationService.Current.ShowPopupAsync(new FriendMeterBonusPopupSceneArgs(profile.Value.Uid)));
        BindClick(AvatarEditButton, static () => NavigationService.Current.NavigateAsync(new AvatarEditSceneArgs()));
        BindClick(UidCopyButton, () => MenuScreens.CopyAsync($"{profile.Value.Uid}", Term.Other.CopyUidResultTitle, Term.Other.CopyUidResultBody));
        BindClick(GuildInfoButton, () => NavigationService.Current.NavigateAsync(new UserProfileGuildInfoPopupSceneArgs(profile.Value.GuildId!.Value), keepCurrentScene: true));
        BindClick(CloseButton, static () => NavigationService.Current.NavigateBackAsync(null).ToUnit());
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => UpdateUserData();

    protected override void Fill(Arrival arrival)
    {
        CharacterTabPresenter.DeckCharacterListPresenter.LeadsToGrowth = Args.ProfileType == UserProfileSceneType.Default;
        ShowProfile(profile.Value);
        if (arrival == Arrival.Anew)
        {
            Tabs.UpdateTab(0);
        }
    }

    /// <summary>The other player may have been asked or blocked, or a friend been given up.</summary>
    protected override IObservable<Unit> RenewAsync() => UpdateUserData().Do(_ => ShowProfile(profile.Value));

    private IObservable<Unit> UpdateUserData() => UserProfile.LoadAsync(Args).Do(shown =>
    {
        deck.SetValueAndForceNotify(shown.Deck);
        profile.SetValueAndForceNotify(shown);
    }).ToUnit();

    private void ShowProfile(UserProfile shown)
    {
        Array.ForEach(HiddenIfGuildDeck, element => element.Show(!IsGuildDeck));
        Array.ForEach(HiddenIfNotGuildDeck, element => element.Show(IsGuildDeck));
        remainTimer.Reset(IsGuildDeck ? Args.BattleStartTime : null);
        var canEdit = shown.IsOwn && Args.ProfileType == UserProfileSceneType.Default;
        AvatarEditButton.Show(canEdit);
        JobTabPresenter.JobBoardButton.Show(canEdit);
        MessageText.Interactable = shown.IsOwn;
        MessageEditButton.Show(shown.IsOwn);
        ConditionInfoPresenter.Show(shown.IsOwn);
        ConditionInfoPresenter.SetInfo();
        FriendButton.Show(shown.ChatMember is not null);
        FriendButtonImage.Sprite = FriendButtonImages[(int)shown.FriendApproveType];
        FriendInfoPresenter.SetFriend(shown.ChatMember);
        GuildInfoButton.Show(shown is { ChatMember: not null, GuildId: not null } && !Args.IsImproperMoreNavigate);
        BackgroundImage.Source!.Color = SolvaneColor.RoleBackgroundColor.GetColor(shown.Deck.RoleType);
        Avatar.ShowLook(IsGuildDeck ? shown.Deck.Job.JobId : shown.Status.DisplayJobId.Value, shown.Info.AvatarInfo.Value);
        Tabs.UpdateAccessoryTabLock();
        PoworTabPresenter.UpdateButtons();
        UpdateStatusText(shown);
    }

    private void UpdateStatusText(UserProfile shown)
    {
        (NameText.Text, RankText.Text, LuckText.Text) = (shown.Info.Name.Value, $"{shown.Status.Level.Value}", $"{shown.Deck.TotalLuckNum}");
        (GuildText.Text, IDText.Text) = (shown.GuildName, $"{shown.Uid}");
        (RoleText.Text, JobText.Text) = (shown.Deck.RoleType.ToTermText(), shown.Deck.Job.JobName);
        CrafterText.Text = shown.Crafter is { } crafter ? Term.Accessory.CrafterNameLv.GetTermFormat(crafter.ShortName, crafter.CrafterLevel) : "";
        ColosseumText.Text = ColosseumRankMasterCache.ByRank.GetValueOrDefault(shown.ColosseumUser?.Rank ?? 0)?.Name ?? "";
        MessageText.Text = shown.Info.UserMessage ?? "";
    }

    private IObservable<Unit> SendFriendRequestAsync() => Friend.NavigateFriendRequestPopup(profile.Value.Card!, profile.Value.FriendApproveType).ToUnit();

    private void UpdateUserMessage(string message) => new SolvaneClient().User.UpdateUserMessageAsync(message.CutTo(TextLimits.PlayerMessage)).Subscribe(reply =>
    {
        ApplicationContext.Current.User.UserInfo.UpdateByResponse(reply);
        UpdateStatusText(profile.Value);
    }).AddTo(LifetimeDisposables);
}
