using Solvane.Server.Battles;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Server;

internal sealed record SeekOpponent(uint Uid) : IErrand;

/// <summary>
/// Pairs those who wait for the same kind of league battle. Who finds no person gets a resident's shadow. So that nobody wins by
/// arrangement, newcomers meet only shadows, and two people meet once a day. It is used within turns.
/// </summary>
internal sealed class Matchmaker(World world, Players players, Residents residents, Ranks ranks, League league, ColosseumRecords records, Duels duels, Agenda agenda, Outbox outbox, Random random)
    : IRuns<SeekOpponent>
{
    private const uint PollingSeconds = 5;
    private const int Candidates = 6;

    private static readonly TimeSpan searchTime = 3.Seconds();

    private readonly Dictionary<uint, ColosseumPlayerBattleFieldType> waiting = [];
    private readonly HashSet<uint> matched = [];

    public ColosseumMatchingNotification Enter(Player player, ColosseumPlayerBattleFieldType type)
    {
        Refusal.Unless(type.IsRankingBattle());
        league.CatchUp(player);
        if (MatchOf(player, type) is null && league.ObstacleTo(player, type) is { } obstacle)
        {
            return Notice(MatchingState.ConditionFailed, obstacle);
        }

        agenda.Cancel(new SeekOpponent(player.Uid));
        agenda.In(searchTime, new SeekOpponent(player.Uid));
        var uid = player.Uid;
        world.AfterCommit(() =>
        {
            waiting[uid] = type;
            matched.Remove(uid);
        });
        return Notice(MatchingState.Entered);
    }

    public ColosseumMatchingNotification Poll(uint uid) =>
        Notice(waiting.ContainsKey(uid) ? MatchingState.Entered : matched.Contains(uid) ? MatchingState.Matched : MatchingState.NotEnterdOrMatched);

    /// <summary>A match that is made stands, and is told once as the reason.</summary>
    public ColosseumMatchingNotification Cancel(uint uid)
    {
        waiting.Remove(uid);
        return Notice(matched.Remove(uid) ? MatchingState.Matched : MatchingState.Canceled);
    }

    public void Run(SeekOpponent errand)
    {
        if (!waiting.Remove(errand.Uid, out var type))
        {
            return;
        }

        var player = players.Get(errand.Uid);
        if (MatchOf(player, type) is { } match)
        {
            Announce(player, type, [player.Uid, match.Opponent], match.IsShadow);
            return;
        }

        if (league.ObstacleTo(player, type) is not null)
        {
            outbox.Post(player.Uid, Notice(MatchingState.NotMatched));
            return;
        }

        var listening = outbox.Listeners<ColosseumMatchingNotification>();
        if (!listening.Contains(player.Uid))
        {
            return;
        }

        var met = league.DayOf(player).Met;
        var rival = waiting.Where(entry => entry.Value == type && listening.Contains(entry.Key) && !met.Contains(entry.Key) && !ranks.IsNewcomer(player))
            .Select(entry => players.Get(entry.Key))
            .Where(other => !ranks.IsNewcomer(other) && MatchOf(other, type) is null && league.ObstacleTo(other, type) is null)
            .MinBy(other => Math.Abs(other.Colosseum.Point - player.Colosseum.Point));
        if (rival is not null)
        {
            waiting.Remove(rival.Uid);
            duels.Open(type, player, rival, powerLimit: null);
            Confirm(player, type, [player.Uid, rival.Uid], isShadow: false);
            Confirm(rival, type, [player.Uid, rival.Uid], isShadow: false);
        }
        else
        {
            var power = records.PowerOf(player);
            var shadow = random.Pick([.. residents.All.OrderBy(resident => Math.Abs(records.PowerOf(resident) - power)).Take(Candidates)]);
            player.Colosseum.Pairing = new(shadow.Uid, type);
            Confirm(player, type, [player.Uid, shadow.Uid], isShadow: true);
        }
    }

    private static ColosseumMatchingNotification Notice(MatchingState state, string reason = "") =>
        new() { MatchingState = state, PollingInterval = PollingSeconds, Uid = [], ConditionFailedDescription = reason, BattleFieldType = [] };

    /// <summary>An earlier match whose duel has not begun, or is still open. It is paid for.</summary>
    private (uint Opponent, bool IsShadow)? MatchOf(Player player, ColosseumPlayerBattleFieldType type) =>
        player.Colosseum.Pairing is { } pairing && pairing.Type == type ? (pairing.Opponent, true)
        : duels.ExecutingOf(player.Uid) is { } duel && duel.BattleFieldType == type ? (duel.TargetUid, false)
        : null;

    private void Confirm(Player player, ColosseumPlayerBattleFieldType type, uint[] pair, bool isShadow)
    {
        league.Charge(player, type);
        player.Colosseum.Day.Met.UnionWith(isShadow ? [] : pair);
        Announce(player, type, pair, isShadow);
    }

    private void Announce(Player player, ColosseumPlayerBattleFieldType type, uint[] pair, bool isShadow)
    {
        var (notice, uid) = (Notice(MatchingState.Matched), player.Uid);
        (notice.Uid, notice.BattleFieldType, notice.IsShadowPlayer) = (pair, [type], isShadow);
        outbox.Post(uid, notice);
        world.AfterCommit(() => matched.Add(uid));
    }
}
