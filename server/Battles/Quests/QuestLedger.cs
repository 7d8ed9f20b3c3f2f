using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>The turns that a running quest battle takes. It hands in copies, and waits for the tasks.</summary>
internal sealed class QuestLedger(BattleFields fields, Players players, QuestResults results, BattleTalk talk, Hooks hooks)
{
    public Task SaveAsync(QuestBattle checkpoint) => fields.TakeTurnAsync(() =>
    {
        foreach (var player in StillIn(checkpoint, PeopleOf(checkpoint)))
        {
            player.Battles.Running = StateJson.Copy(checkpoint);
        }
    });

    /// <summary>Somebody has joined during a wave. Whoever comes back first after a restart brings the others back, too, so each has to know of them all.</summary>
    public void NoteParty(QuestBattle checkpoint)
    {
        foreach (var player in StillIn(checkpoint, PeopleOf(checkpoint)))
        {
            var party = player.Battles.Running!.Party;
            party.Clear();
            party.AddRange(StateJson.Copy(checkpoint).Party);
        }
    }

    /// <summary>Paying ends a person's battle, so nobody is paid twice.</summary>
    public Task SettleAsync(QuestOutcome outcome) => fields.TakeTurnAsync(() =>
    {
        outcome.Battle.Party.ForEach(entrant => players.Show(entrant.Uid));
        foreach (var player in StillIn(outcome.Battle, outcome.Uids))
        {
            player.Battles.Running = null;
            results.Grant(player, outcome);
        }

        LeaveBehind(outcome.Battle, isWon: outcome.Reason is null);
    });

    /// <summary>People have left a battle. It is over when nobody else is in it.</summary>
    public void LeaveBehind(QuestBattle battle, bool isWon = false)
    {
        if (!StillIn(battle, PeopleOf(battle)).Any())
        {
            hooks.Tell(new QuestBattleOver(battle, isWon));
        }
    }

    public Task GreetAsync(ChatRoomId room, uint resident) => fields.TakeTurnAsync(() => talk.Greet(room, resident));

    public Task CheerAsync(ChatRoomId room, uint resident) => fields.TakeTurnAsync(() => talk.Cheer(room, resident));

    private static IEnumerable<uint> PeopleOf(QuestBattle battle) => battle.Party.Where(static entrant => entrant.Fare is not null).Select(static entrant => entrant.Uid);

    private IEnumerable<Player> StillIn(QuestBattle battle, IEnumerable<uint> uids) =>
        uids.Select(players.Find).OfType<Player>().Where(player => player.Battles.Running?.Id == battle.Id);
}

/// <summary>How a battle has ended for some of its people.</summary>
/// <param name="Battle">As it stands at the end.</param>
/// <param name="Uids">Whose battle is over.</param>
/// <param name="Reason">None for a victory.</param>
/// <param name="Chain">How many struck the last boss down together.</param>
internal sealed record QuestOutcome(QuestBattle Battle, uint[] Uids, BattleLeaveReason? Reason, int Chain);

/// <summary>The last person has left a quest battle.</summary>
internal sealed record QuestBattleOver(QuestBattle Battle, bool IsWon);

/// <summary>A person's quest battle that isn't over, and the last result until they have seen it.</summary>
internal sealed class BattleLog
{
    public QuestBattle? Running { get; set; }

    /// <summary>The record in its wire form, without the parts that describe the player.</summary>
    public byte[]? Result { get; set; }

    /// <summary>The game has got the result, and may not have shown it yet.</summary>
    public bool IsResultFetched { get; set; }
}

internal static class PlayerBattles
{
    extension(Player player)
    {
        public BattleLog Battles => player.Section<BattleLog>();
    }
}
