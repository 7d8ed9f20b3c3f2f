using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.GuildUnion;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>The cooking event as one player sees it: a pot, who stands around it, and what they have put in. Its screens share one.</summary>
public sealed partial class CookingModel : DisposableLogicBase
{
    private static readonly Logger Logger = new(nameof(CookingModel));

    /// <summary>What goes on by itself while the player is in the kitchen.</summary>
    private readonly CompositeDisposable inSessionDisposable = [];

    private bool initialized;

    public CookingModel()
    {
        inSessionDisposable.AddTo(LifetimeDisposables);
        listening.AddTo(LifetimeDisposables);
        reconnection.AddTo(LifetimeDisposables);
        ChatRoomClient = new ChatRoomClient(StampEffectType.Tapped).AddTo(LifetimeDisposables);
        ChatMessageLogState = new ChatMessageLogState(ChatRoomClient, manualReadyState: true) { NewMessageCountOnScroll = 2 }.AddTo(LifetimeDisposables);
    }

    public long EventId { get; private set; }

    public ReactiveProperty<CookingEventStatus> EventStatus { get; } = new(CookingEventStatus.Running);

    public ReactiveProperty<DateTime> FromDate { get; } = new();

    public ReactiveProperty<DateTime> ToDate { get; } = new();

    /// <summary>Begun days count.</summary>
    public ReactiveProperty<int> RemainEventDays { get; } = new();

    public CookingRewardMasterResponse[] UserRewardMasters { get; private set; } = [];

    public CookingRewardMasterResponse[] GuildRewardMasters { get; private set; } = [];

    public CookingRewardMasterResponse[] UnionRewardMasters { get; private set; } = [];

    public GuildUnionRankMasterResponse? UnionRankMasterResponse { get; private set; }

    public List<CookingUser> Members { get; private set; } = [];

    public bool IsShowTutorialOnInitial { get; private set; }

    /// <summary>Whose pot is shown.</summary>
    public long? PotGuildId { get; private set; }

    /// <summary>It is the pot of another guild.</summary>
    public ReactiveProperty<bool> IsUnion { get; } = new(false);

    public IReadOnlyDictionary<CookingMaterialCategory, PotCookingMaterial> PotMaterials { get; } =
        Enum.GetValues<CookingMaterialCategory>().ToDictionary(static category => category, static category => new PotCookingMaterial(category));

    public ReactiveProperty<int> PotMaterialNeedNum { get; } = new(0);

    public ReactiveProperty<string> PotName { get; } = new("");

    public ReactiveProperty<int> PotLevel { get; } = new(1);

    public ReactiveProperty<int> PotRank { get; } = new(1);

    /// <summary>From 0 to 20.</summary>
    public ReactiveProperty<int> PotRewardGaugeValue { get; } = new(0);

    public ReactiveProperty<CookingPotType> PotTypeId { get; } = new(CookingPotType.Iron);

    public ReactiveProperty<int> PotJewelCount { get; } = new(1);

    /// <summary>Whom the server wants to see on the stage, in this order.</summary>
    public uint[] ShowAvaterUids { get; private set; } = [];

    public ReactiveProperty<CookingFacialExpressionType> NaviFacialExpression { get; } = new();

    public ReactiveProperty<string> NaviMessage { get; } = new("");

    public ReactiveProperty<ChatRoomId> ChatRoomId { get; } = new();

    /// <summary>Without what is already on its way into the pot.</summary>
    public CookingMaterial[] UserMaterials { get; private set; } = [];

    public IReadOnlyDictionary<(CookingMaterialCategory Category, CookingRank Rank, bool ForUnion), CategorizedUserCookingMaterial> CategorizedUserMaterials { get; } =
        (from category in Enum.GetValues<CookingMaterialCategory>()
         from rank in Enum.GetValues<CookingRank>()
         from forUnion in new[] { false, true }
         select new CategorizedUserCookingMaterial(category, rank, forUnion, 0)).ToDictionary(static kind => (kind.Category, kind.Rank, kind.ForUnion));

    /// <summary>The rank of which the player puts materials in.</summary>
    public ReactiveProperty<CookingRank> SelectedRank { get; } = new(CookingRank.N);

    public ReactiveProperty<int> UserPoint { get; } = new();

    public ReactiveProperty<int> GuildPoint { get; } = new();

    public ReactiveProperty<int> UnionPoint { get; } = new();

    public CookingDailyMissionRow[] DailyMissions { get; private set; } = [];

    public Subject<CookingDailyMissionRow[]> OnDailyMissionUpdate { get; } = new();

    /// <summary>-1 without missions.</summary>
    public ReactiveProperty<int> RemainMissionLimitHours { get; } = new();

    public ReactiveProperty<bool> IsFoodSelect { get; } = new(false);

    public ReactiveProperty<bool> IsShowChat { get; } = new(false);

    public Subject<string> ShowFloatingMessage { get; } = new();

    /// <summary>The player turns to another pot, or comes anew. What was on its way at the last one ends.</summary>
    public Subject<Unit> OnLeavePot { get; } = new();

    /// <summary>Others stand around the pot.</summary>
    public Subject<Unit> OnUpdateMemberAvatar { get; } = new();

    public Subject<Unit> OnUpdatePotMaterialNeedNum { get; } = new();

    public Subject<Unit> OnOpenUnionTalk { get; } = new();

    public Subject<Unit> StopAutoPutInSubject { get; } = new();

    /// <summary>One line at a time.</summary>
    public Subject<CookingLogResponse> OnPushLogMessage { get; } = new();

    public ChatRoomClient ChatRoomClient { get; }

    public ChatMessageLogState ChatMessageLogState { get; }

    /// <summary>Ends what the screens have bound to the model.</summary>
    public CompositeDisposable Disposable => LifetimeDisposables;

    public GuildModel MyGuild => GuildModel.Instance();

    /// <summary>0 without a guild.</summary>
    public long MyGuildId => OwnGuildId;

    private static long OwnGuildId => GuildModel.Instance() is { IsIndependents.Value: false, GuildStatus.Value: { } guild } ? guild.GuildId.Value : 0;

    private static uint Uid => ApplicationContext.Current.Uid;

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>The way into the event, from links and banners.</summary>
    public static IObservable<Unit> NavigateToCooking() => new SolvaneClient().Cooking.GetCookingHomeAsync(Uid, OwnGuildId).UnlessLeft().SelectMany(static home =>
    {
        if (home.EventStatus != CookingEventStatus.OutOfEventPeriod)
        {
            return Navigation.NavigateAsync(new CookingTopSceneArgs { HomeResponse = home });
        }

        var model = new CookingModel();
        return model.UpdateAllData(home)
            .SelectMany(_ => model.UpdateMyGuildInstance())
            .SelectMany(_ => Navigation.NavigateAsync(new CookingEventInfoSceneArgs(model)));
    });

    /// <summary>The player comes in, and stands at their own guild's pot with empty hands.</summary>
    public IObservable<Unit> BeginVisit(CookingHomeResponse? homeResponse)
    {
        DisposeSessions();
        ForgetPot();
        (PotGuildId, initialized, activity.Value) = (null, false, Activity.Idle);
        (IsFoodSelect.Value, IsShowChat.Value, SelectedRank.Value) = (false, false, CookingRank.N);
        return UpdateAllData(homeResponse).Do(_ =>
        {
            PutInPooledMaterialByIntervalAsync().Subscribe().AddTo(inSessionDisposable);
            RegularObserbsAsync().Subscribe().AddTo(inSessionDisposable);
            WatchForNavigation().AddTo(inSessionDisposable);
        });
    }

    /// <param name="homeResponse">Fetched if there is none.</param>
    public IObservable<Unit> UpdateAllData(CookingHomeResponse? homeResponse)
    {
        PotGuildId ??= MyGuildId;
        return Observable.Defer(() => homeResponse is null ? new SolvaneClient().Cooking.GetCookingHomeAsync(Uid, PotGuildId.Value) : Observable.Return(homeResponse))
            .Do(Apply)
            .ToUnit();
    }

    /// <summary>Leads away from a kitchen in which the player can't cook.</summary>
    /// <param name="onEnter">The player is just coming.</param>
    public IObservable<Unit> NavigateByEventStatus(bool onEnter)
    {
        if (OnNavigateByEventStatus)
        {
            Logger.Error("NavigateByEventStatus: 既にEventStatusによる遷移中です");
            return Observable.ReturnUnit();
        }

        if (EventStatus.Value == CookingEventStatus.Running)
        {
            Logger.Error("NavigateByEventStatus: イベント開催中は遷移は必要ありません");
            return Observable.ReturnUnit();
        }

        Logger.Debug("<color=yellow>NavigateByEventStatus: EventStatusによる遷移判定開始</color>");
        activity.Value |= Activity.Closing;
        return (EventStatus.Value, onEnter) switch
        {
            (CookingEventStatus.OutOfEventPeriod, _) => NavigateEventInfoOnEventEnd(),
            (CookingEventStatus.NotInGuild, true) => Navigation.NavigateAsync(new CookingNotJoinWarningSceneArgs(), keepCurrentScene: true),
            (CookingEventStatus.NotInGuild or CookingEventStatus.UnionInfoUpdating, _) => TellAndGoHome("公會情報的更新", "已更新公會情報\n返回主頁"),
            (CookingEventStatus.DuringGuildBattle, _) => Navigation.NavigateAsync(new CookingGuildBattleWarningSceneArgs(), keepCurrentScene: true),
            (_, true) => TellAndGoHome("活動期間外", "無舉辦中的活動\n返回主頁"),
            _ => TellAndGoHome("活動情報的更新", "已更新活動情報\n返回主頁"),
        };
    }

    public IObservable<Unit> NavigateEventInfoOnEventEnd()
    {
        PooledPutInMaterials.Clear();
        Logger.Debug("<color=yellow>終了遷移[投入プールクリア]</color>");
        DisposeSessions();
        EventStatus.Value = CookingEventStatus.OutOfEventPeriod;
        return Navigation.NavigateAsync(new CookingEventInfoSceneArgs(this), SceneStackOperation.Clear);
    }

    /// <summary>Turns to another guild's pot, if the server shows it. What wasn't sent yet stays with the player, and what wasn't shown yet comes again when they return.</summary>
    public IObservable<Unit> ChangePotGuild(long guildId) => new SolvaneClient().Cooking.GetCookingHomeAsync(Uid, guildId).SelectMany(home =>
    {
        listening.Disposable = null;
        PotGuildId = guildId;
        Logger.DebugFormat("<color=yellow>鍋切替_{0}[投入プールクリア]</color>", guildId);
        ForgetPot();
        return UpdateAllData(home).Do(_ => StartCookingStatusListener());
    });

    public IObservable<GuildModel> UpdateMyGuildInstance() => MyGuild.Initialize(withUnion: true).Select(_ => MyGuild);

    public IObservable<Unit> ShowTutorial()
    {
        IsShowTutorialOnInitial = false;
        return Navigation.ShowPopupAsync(new TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType.Cooking));
    }

    /// <summary>Ends everything that goes on by itself. What is known stays readable.</summary>
    public void DisposeSessions()
    {
        Logger.Debug("<color=yellow>全ての購読を破棄</color>");
        inSessionDisposable.Clear();
        (listening.Disposable, reconnection.Disposable) = (null, null);
    }

    /// <summary>How many materials the pot lacks.</summary>
    public int GetTotalNeedNumForCurrentPot() => OnNavigateToEatAnimation ? 0 : Math.Max(0, PotMaterialNeedNum.Value - PotMaterials.Values.Sum(static kind => kind.Total));

    public ChatPanelPresenterArgs GetChatPanelArgs() =>
        new ChatPanelPresenterArgs(ChatPanelType.GuildBattle, ChatRoomClient, isSimpleLayoutByGuild: false, null, ChatMessageLogState) { NavigateByMessageEnabled = false }.AddTo(LifetimeDisposables);

    public IObservable<Unit> ReceiveNewMessage() => ChatRoomClient.TrackNewMessages().ToUnit();

    protected override void Dispose(bool disposing)
    {
        ForgetAvatars();
        base.Dispose(disposing);
    }

    private static IObservable<Unit> TellAndGoHome(string title, string body) => Navigation.ShowMessagePopUpAsync(title, body)
        .SelectMany(static _ => Navigation.NavigateAsync(new HomeSceneArgs(static () => Navigation.UnloadAllAsync()), SceneStackOperation.Clear));

    /// <summary>What belongs to a pot goes with it.</summary>
    private void ForgetPot()
    {
        PooledPutInMaterials.Clear();
        logMessageQueue.Clear();
        lastRecievedPopupInfos.Clear();
        OnLeavePot.OnNext(Unit.Default);
    }

    private void UpdateRemainingTime() => RemainEventDays.Value = (int)Math.Ceiling((ToDate.Value - SystemClock.Now).TotalDays);

    private void Apply(CookingHomeResponse home)
    {
        (EventId, EventStatus.Value, FromDate.Value, ToDate.Value) = (home.EventId, home.EventStatus, home.FromDate, home.ToDate);
        UpdateRemainingTime();
        (UserRewardMasters, GuildRewardMasters, UnionRewardMasters, UnionRankMasterResponse) = (home.UserRewardMasters, home.GuildRewardMaster, home.UnionRewardMaster, home.UnionRankMaster);
        Members = [.. home.UnionUsers.Select(user => new CookingUser(user, user.GuildId != MyGuildId))];
        if (home.RealTime is { } state)
        {
            UpdateByRealTimeResponse(state, GetRealtimeSeqId());
            IsUnion.Value = PotGuildId != MyGuildId;
        }
        else
        {
            lastUpdateRealtimeSeqId = GetRealtimeSeqId();
        }

        lastRecievedPopupInfos.Update(home.RealTime, GetRealtimeSeqId());
        (IsShowTutorialOnInitial, initialized) = (home.IsTutorialUser, true);
    }
}
