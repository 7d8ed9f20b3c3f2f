/*
 * Sends a player to another town, where they can be put to work, and brings them home with
 * experience. Depart stores the trip with the visitor and, where the host is to receive them, puts
 * a copy under the same id into the host's list. The host employs the visitor or leaves them to
 * SettleUnattended, and both ways end in Work, which draws and pays the finds. ComeHome closes the
 * visitor's own record, independently of the host's. The two records meet only in Employ, which
 * writes the chosen place back to the trip.
 */
using Solvane.Share.Responses.Gather;

namespace Solvane.Server;

/// <summary>Players go to help in each other's towns. Both sides gain, whether or not the host looks after the visitor.</summary>
internal sealed class Expeditions(Store store, Players players, Residents residents, Gathering gathering, GameTables tables, Possessions possessions, Ranks ranks, Deeds deeds, TimeProvider time, Random random)
{
    public const int MostWaiting = 3;
    public const int VisitorExp = 60;
    public const int FindsOfAVisit = 3;

    private const int MostRemembered = 30;
    private const int LongestMessage = 40;

    public static readonly TimeSpan Duration = TimeSpan.FromMinutes(10);
    public static readonly TimeSpan Patience = TimeSpan.FromHours(1);

    private static readonly string[] greetings = ["路過，順便幫個忙。", "聽說你這裡的茶很好喝。", "我帶了自己的鋤頭。", ""];

    public static IEnumerable<Visit> WaitingAt(Player host) => host.Town.Visits.Where(static visit => visit.Status == ExpeditionStatus.Open);

    public static bool IsOut(Visit? trip) => trip?.Status is ExpeditionStatus.Open or ExpeditionStatus.Selected;

    /// <summary>
    /// A trip that left at 12:00 is due from 12:10 sharp. IsOut is false for null, so the
    /// dereference after it can't fail.
    /// </summary>
    public bool IsDue(Visit? trip) => IsOut(trip) && trip!.Departed + Duration <= time.GetUtcNow();

    public Visit Depart(Player player, uint hostUid, string? message)
    {
        var host = players.Get(hostUid);
        Refusal.Unless(hostUid != player.Uid && !Friends.AreEstranged(player, host), "無法前往這座小鎮。");
        Refusal.Unless(!IsOut(player.Town.Trip), "上一次的遠征還沒結束。");
        var trip = player.Town.Trip = Plan(player.Uid, hostUid, PlayerText.Cut(message, LongestMessage));
        // A resident gets no copy, and a newcomer is received only by a host who has them as a
        // friend. Otherwise the trip still runs, but nobody can select a place for it.
        if (!host.IsResident && (!ranks.IsNewcomer(player) || host.Circle.Friends.Contains(player.Uid)))
        {
            MakeWay(host, player.Uid);
            Receive(host, StateJson.Copy(trip));
        }

        deeds.Report(player, Deed.Expedition);
        SendResident(player);
        return trip;
    }

    /// <summary>A resident drops in, unless the town is crowded.</summary>
    public void SendResident(Player host)
    {
        if (CrowdAt(host).Length < MostWaiting && residents.Uids.Except(host.Circle.Blocked).ToArray() is [_, ..] visitors)
        {
            Receive(host, Plan(random.Pick(visitors), host.Uid, random.Pick(greetings)));
        }
    }

    /// <summary>The visitor's own place of the kind that they worked at grows, and now and then they bring a treat for the pet.</summary>
    public (GatherExpResultResponse Growth, Reward? Treat) ComeHome(Player player)
    {
        var trip = player.Town.Trip!;
        Refusal.Unless(IsDue(trip), "還沒有回來的遠征。");
        // This must read Place before the next step fills it. If a person as host selected
        // nothing, the trip ends as UnselectedClosed and brings no treat; a resident as host
        // counts as if they had selected.
        trip.Status = trip.Place is null && !players.Get(trip.HostUid).IsResident ? ExpeditionStatus.UnselectedClosed : ExpeditionStatus.Closed;
        trip.Place ??= random.Pick(Enum.GetValues<GatherId>());
        Reward? treat = trip.Status == ExpeditionStatus.Closed
            ? new Reward(ObjectCategory.GatherBoostItem, random.Pick(Array.FindAll(tables.Master.GatherCrystalMasterResponses, static row => !row.Infinity)).Id, 1)
            : default(Reward?);
        possessions.Give(player, treat is { } given ? [given] : []);
        return (gathering.Grow(player, trip.Place.Value, VisitorExp, time.ToLocal(trip.Departed)), treat);
    }

    public GatherResultResponse Employ(Player host, long visitId, GatherId place)
    {
        var visit = WaitingAt(host).FirstOrDefault(visit => visit.Id == visitId) ?? throw Refusal.Because("訪客已經回去了。");
        // The visitor may be home already or out on a newer trip, so theirs changes only if it is
        // still open under this very id. The host is paid either way.
        if (players.Find(visit.VisitorUid)?.Town.Trip is { Status: ExpeditionStatus.Open } trip && trip.Id == visitId)
        {
            (trip.Status, trip.Place) = (ExpeditionStatus.Selected, place);
        }

        deeds.Report(host, Deed.HelpGather);
        return Work(host, visit, place, ExpeditionStatus.Closed, FindsOfAVisit);
    }

    /// <summary>Visitors whom nobody looked after have found a little work by themselves.</summary>
    public GatherResultResponse[] SettleUnattended(Player host) => [.. WaitingAt(host)
        .Where(IsUnattended)
        .Select(visit => Work(host, visit, random.Pick(Enum.GetValues<GatherId>()), ExpeditionStatus.UnselectedClosed, FindsOfAVisit - 1))];

    private static void Receive(Player host, Visit visit)
    {
        var visits = host.Town.Visits;
        visits.Add(visit);
        if (visits.Count > MostRemembered)
        {
            // Drops the oldest finished visit. If all 31 are open, FindIndex gives -1 and Max
            // turns that into 0, so the oldest of them goes.
            visits.RemoveAt(Math.Max(0, visits.FindIndex(static old => old.Status != ExpeditionStatus.Open)));
        }
    }

    /// <summary>
    /// After an hour a visit no longer counts towards the crowd, but it stays Open, and can still
    /// be employed, until SettleUnattended closes it.
    /// </summary>
    private bool IsUnattended(Visit visit) => visit.Departed + Patience <= time.GetUtcNow();

    private Visit[] CrowdAt(Player host) => [.. WaitingAt(host).Where(visit => !IsUnattended(visit))];

    /// <summary>A resident gives up their place for a person, and so does an earlier visit of the same person, who is home again.</summary>
    private void MakeWay(Player host, uint visitorUid)
    {
        if (CrowdAt(host) is { Length: >= MostWaiting } crowd)
        {
            // Find takes the earliest match in the list. If all the recent visits are by other
            // people, there is none and the refusal is thrown.
            var yielding = Array.Find(crowd, visit => visit.VisitorUid < Players.UidBase || visit.VisitorUid == visitorUid);
            host.Town.Visits.Remove(yielding ?? throw Refusal.Because("那座小鎮現在擠滿了訪客，\n晚一點再去吧。"));
        }
    }

    private Visit Plan(uint visitorUid, uint hostUid, string message) =>
        new() { Id = store.NextId<Visit>(), VisitorUid = visitorUid, HostUid = hostUid, Departed = time.GetUtcNow(), Message = message };

    /// <summary>
    /// The finds go straight to the host and not through the stock; the visit keeps them as a
    /// record. Three finds bring 30 experience, or 60 under a boost.
    /// </summary>
    private GatherResultResponse Work(Player host, Visit visit, GatherId place, ExpeditionStatus end, int finds)
    {
        (visit.Status, visit.Place, visit.Finds) = (end, place, [.. gathering.Draw(host, place, finds)]);
        var result = gathering.Bring(host, place, [.. visit.Finds]);
        visit.HostExp = result.ExpResult.IncrementExp;
        return result;
    }
}
