using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Cooking;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>
/// The pot changes while the player watches. Every record gets a number when it is taken, and changes nothing if a later one has
/// been applied before it.
/// </summary>
public sealed partial class CookingModel
{
    private const int LinePause = 2;

    private readonly SerialDisposable listening = new();
    private readonly SerialDisposable reconnection = new();
    private readonly Queue<CookingLogResponse> logMessageQueue = new();
    private ICookingClient? _notify;
    private CookingPotResponse? lastToldPot;
    private int logWaitCount;
    private long _realtimeSeqIdCounter;
    private long lastUpdateRealtimeSeqId;

    public void StartCookingStatusListener() =>
        listening.Disposable = ObserbCookingStatusAsync().Subscribe(static _ => { }, static error => Logger.Warning(error.ToString()));

    /// <summary>Follows the pot until the stream breaks, and again once the connection is back.</summary>
    public IObservable<Unit> ObserbCookingStatusAsync() => Service2Channel.WaitConnectComplete().SelectMany(_ =>
    {
        _notify = Service2Channel.GetClient<ICookingClient>();
        reconnection.Disposable = Service2Channel.RegisterDisconnectedAction(StartCookingStatusListener);
        return Observable.Using(() => _notify.NotifyReceived(PotGuildId!.Value), static call => call.AsObservable(observeOnMainThread: true))
            .Select(record => (Record: record, Number: GetRealtimeSeqId()))
            .Select(entry => onSendPutInMaterials.FirstAsync(static isSending => !isSending).Select(_ => entry))
            .Concat()
            .Do(entry => Receive(entry.Record, entry.Number))
            .ToUnit();
    });

    /// <summary>Looks every second whether the event or the missions have ended, and lets the next line of the log out.</summary>
    public IObservable<Unit> RegularObserbsAsync() => Observable.Interval(1).SelectMany(_ => Look());

    public IObservable<Unit> UpdateRealTimeAsync() => new SolvaneClient().Cooking.GetCookingRealTimeAsync(Uid, PotGuildId!.Value).SelectMany(reply =>
    {
        UpdateByRealTimeResponse(reply, GetRealtimeSeqId());
        return LeaveIfClosed();
    });

    public long GetRealtimeSeqId() => ++_realtimeSeqIdCounter;

    public void UpdateByRealTimeResponse(CookingRealTimeResponse response, long seqId)
    {
        if (seqId < lastUpdateRealtimeSeqId)
        {
            Logger.DebugFormat("<color=Yellow>Realtime更新 受信データが古いのでデータ破棄　lastSeq:{0} this:{1}</Color>", lastUpdateRealtimeSeqId, seqId);
            return;
        }

        Logger.DebugFormat("<color=Yellow>Realtime更新 lastSeq:{0} this:{1}</Color>", lastUpdateRealtimeSeqId, seqId);
        EventStatus.Value = response.EventStatus;
        if (response.CookingPot is { } pot)
        {
            UpdatePot(pot);
        }

        if (response.CookingUser is { } user)
        {
            UpdateUser(user);
        }

        lastUpdateRealtimeSeqId = seqId;
    }

    public void UpdatePot(CookingPotResponse response)
    {
        Logger.Debug("<color=green>UpdatePot</color>");
        PotMaterialNeedNum.Value = response.RequiredMaterialNum;
        foreach (var (category, kind) in PotMaterials)
        {
            foreach (var (rank, count) in kind.CurrentNum)
            {
                count.Value = PooledPutInMaterials.Where(piece => (piece.Category, piece.Rank) == (category, rank)).Sum(static piece => piece.Num)
                    + response.PotMaterials.Where(stack => (stack.Category, stack.Rank) == (category, rank)).Sum(static stack => stack.Num);
            }

            kind.NeedNum.SetValueAndForceNotify(response.OrderMaterials.Where(stack => stack.Category == category).Sum(static stack => stack.Num));
        }

        OnUpdatePotMaterialNeedNum.OnNext(Unit.Default);
        (PotName.Value, PotLevel.Value, PotRank.Value) = (response.GuildName, response.Level, response.Rank);
        if (response.GuildId == MyGuildId)
        {
            PotRewardGaugeValue.Value = ToTwentieths(response.SatisfactionGauge, response.SatisfactionGaugeMax);
        }

        (PotTypeId.Value, PotJewelCount.Value, ShowAvaterUids) = (response.Type, response.JewelNum, response.CookingMemberUids);
        (NaviFacialExpression.Value, NaviMessage.Value, UnionPoint.Value) = (response.NaviFacialExpression, response.NaviMessage, response.UnionPoint);

        // A record may be applied again when the player comes back to the kitchen, but what it tells of happened once.
        if (response != lastToldPot)
        {
            lastToldPot = response;
            TellOf(response.CookingLogs ?? []);
        }

        ChatRoomId.Value = new(0, PotGuildId!.Value, ChatRoomIdType.CookingEvent);
    }

    public void UpdateUser(CookingUserResponse response)
    {
        Logger.Debug("<color=green>UpdateUser</color>");
        UserMaterials = [.. response.Materials.Select(stack => new CookingMaterial(stack.CookingMaterialId, stack.Num - PooledPutInMaterials.Count(piece => piece.Id == stack.CookingMaterialId)))];
        foreach (var ((category, rank, forUnion), kind) in CategorizedUserMaterials)
        {
            kind.Num.Value = UserMaterials.Where(stack => (stack.Category, stack.Rank, stack.ForUnion) == (category, rank, forUnion)).Sum(static stack => stack.Num);
        }

        (UserPoint.Value, GuildPoint.Value) = (response.UserPoint, response.GuildPoint);
        Members.Find(static member => member.Uid == Uid)?.Point = response.UserPoint;
        DailyMissions = Array.ConvertAll(response.DailyMissions, static mission => new CookingDailyMissionRow(mission));
        UpdateMissionHours();
        OnDailyMissionUpdate.OnNext(DailyMissions);
    }

    /// <summary>A gauge as the screens show it.</summary>
    internal static int ToTwentieths(int value, int max) => max <= 0 ? 0 : (int)((float)value / max * 20);

    private void Receive(CookingRealTimeResponse record, long number)
    {
        if (record.CookingPopUpInfo is { } news)
        {
            Logger.DebugFormat("<color=yellow>鍋情報受信 完成:{0} 報酬:{1} LvUP:{2} ﾎﾞｰﾅｽ：{3}</color>", news.EatInfo is not null, news.RewardInfo is not null, news.LevelUpInfo is not null, news.ShareInfo is not null);
        }
        else
        {
            Logger.Debug("<color=yellow>鍋情報受信だがCookingPopUpInfoはnull</color>");
        }

        var infos = new CookingPopUpInfos(record, number);
        if (infos.HasAnyInfo() && IsIdle)
        {
            Run(NavigateEatAnimationAndPopups(infos));
        }
        else if (infos.HasAnyInfo() || OnNavigateToEatAnimation)
        {
            Logger.Debug(infos.HasAnyInfo() ? "<color=yellow>遷移できないので受信情報をプール</color>" : "<color=yellow>実食アニメ中なので受信情報をプール</color>");
            lastRecievedPopupInfos.Update(record, number);
        }
        else
        {
            UpdateByRealTimeResponse(record, number);
            Run(LeaveIfClosed());
        }
    }

    private IObservable<Unit> Look()
    {
        if (initialized && IsIdle && ToDate.Value < SystemClock.Now)
        {
            return NavigateEventInfoOnEventEnd();
        }

        UpdateRemainingTime();
        if (DailyMissions is [var first, ..] && first.LimitDate < SystemClock.Now)
        {
            Run(UpdateRealTimeAsync());
        }
        else
        {
            UpdateMissionHours();
        }

        if (logWaitCount > 0)
        {
            logWaitCount--;
        }
        else if (logMessageQueue.TryDequeue(out var line))
        {
            OnPushLogMessage.OnNext(line);
            logWaitCount = LinePause;
        }

        return Observable.Empty<Unit>();
    }

    private void UpdateMissionHours() =>
        RemainMissionLimitHours.Value = DailyMissions is [var first, ..] ? Math.Max(0, (int)(first.LimitDate - SystemClock.Now).TotalHours) : -1;

    /// <summary>Elsewhere the player isn't disturbed: the kitchen looks by itself when they come back.</summary>
    private IObservable<Unit> LeaveIfClosed() => EventStatus.Value != CookingEventStatus.Running && !OnNavigateByEventStatus && IsInKitchen
        ? NavigateByEventStatus(false)
        : Observable.ReturnUnit();

    /// <summary>Everybody throws only the last thing that they have put in.</summary>
    private void TellOf(CookingLogResponse[] lines)
    {
        Array.ForEach(lines, logMessageQueue.Enqueue);
        foreach (var cook in lines.GroupBy(static line => line.Uid).Where(static cook => cook.Key != Uid))
        {
            ShowMember(cook.Key, new(cook.Last().CookingMaterialId, 1));
        }
    }

    /// <summary>Lets something go on beside the screens. A failure has been shown by then.</summary>
    private void Run(IObservable<Unit> work) => work.Subscribe(static _ => { }, static error => Logger.Warning(error.ToString())).AddTo(LifetimeDisposables);
}
