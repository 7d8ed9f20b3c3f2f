using Solvane.Share.Responses.GuildBattle;
using Talmet.Core;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>The event of the guild battles that is on, as it stood when the server told of it.</summary>
public sealed class GuildBattleEventModel : DisposableLogicBase
{
    public GuildBattleEventModel(GuildBattleEventResponse response)
    {
        EventId = response.EventId;
        EventType = response.EventType;
        Name = response.Name;
        FromDate = response.FromDate;
        ToDate = response.ToDate;
        EntryFromDate = response.EntryFromDate;
        EntryToDate = response.EntryToDate;
        RankingEventModel = EventType == GuildBattleEventType.Ranking ? new GuildBattleRankingEventModel(EventId, response.GuildBattleRankingEvent).AddTo(LifetimeDisposables) : null;
        EventStatus = StatusAt(SystemClock.Now);
    }

    public enum GuildBattleEventStatus
    {
        None = 0,
        Entry = 1,
        Open = 2,
        Close = 3,
    }

    public int EventId { get; }

    public GuildBattleEventType EventType { get; }

    public string Name { get; }

    public DateTime FromDate { get; }

    public DateTime ToDate { get; }

    public DateTimeNullable EntryFromDate { get; }

    public DateTimeNullable EntryToDate { get; }

    /// <summary>Guilds may enter while the event runs; then it is still at the entry.</summary>
    public GuildBattleEventStatus EventStatus { get; }

    /// <summary>None for events of other types.</summary>
    public GuildBattleRankingEventModel? RankingEventModel { get; }

    public IObservable<GuildBattleEventRewardResponse> GetEventRewards() => new SolvaneClient().GuildBattle.GetEventRewardsAsync(EventId);

    private GuildBattleEventStatus StatusAt(DateTime now)
    {
        if ((DateTime?)EntryFromDate <= now && now <= (DateTime?)EntryToDate)
        {
            return GuildBattleEventStatus.Entry;
        }

        return FromDate <= now && now <= ToDate ? GuildBattleEventStatus.Open : GuildBattleEventStatus.Close;
    }
}
