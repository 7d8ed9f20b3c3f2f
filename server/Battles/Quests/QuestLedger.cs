using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>The turns that a running quest battle takes. It hands in copies, and waits for the tasks.</summary>
internal sealed class QuestLedger(BattleFields fields, Players players, QuestResults results, BattleTalk talk)
{
    public Task SaveAsync(QuestBattle checkpoint) => fields.TakeTurnAsync(() =>
    {
        foreach (var player in StillIn(checkpoint, checkpoint.Party.Where(static entrant => entrant.Fare is not null).Select(static entrant => entrant.Uid)))
        {
            player.Battles.Running = StateJson.Copy(checkpoint);
        }
    });

    /// <summary>Paying ends a person's battle, so nobody is paid twice.</summary>
    public Task SettleAsync(QuestOutcome outcome) => fields.TakeTurnAsync(() =>
    {
        foreach (var player in StillIn(outcome.Battle, outcome.Uids))
        {
            player.Battles.Running = null;
            results.Grant(player, outcome);
        }
    });

    public Task GreetAsync(ChatRoomId room, uint resident) => fields.TakeTurnAsync(() => talk.Greet(room, resident));

    public Task CheerAsync(ChatRoomId room, uint resident) => fields.TakeTurnAsync(() => talk.Cheer(room, resident));

    private IEnumerable<Player> StillIn(QuestBattle battle, IEnumerable<uint> uids) =>
        uids.Select(players.Find).OfType<Player>().Where(player => player.Battles.Running?.Id == battle.Id);
}

/// <summary>How a battle has ended for some of its people.</summary>
/// <param name="Battle">As it stands at the end.</param>
/// <param name="Uids">Whose battle is over.</param>
/// <param name="Reason">None for a victory.</param>
/// <param name="Chain">How many struck the last boss down together.</param>
internal sealed record QuestOutcome(QuestBattle Battle, uint[] Uids, BattleLeaveReason? Reason, int Chain);

/// <summary>A person's quest battle that isn't over, and the result that they haven't seen.</summary>
internal sealed class BattleLog
{
    public QuestBattle? Running { get; set; }

    /// <summary>The record in its wire form, without the parts that describe the player.</summary>
    public byte[]? Result { get; set; }
}

internal static class PlayerBattles
{
    extension(Player player)
    {
        public BattleLog Battles => player.Section<BattleLog>();
    }
}
