using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Tells whoever is in the game of the residents who set out to fight in this minute.</summary>
internal sealed class NeighbourBattles(ResidentTables tables, Outbox outbox, TimeProvider time) : IHabit
{
    public TimeSpan Pause
    {
        get
        {
            var intoHour = TimeSpan.FromTicks(time.GetUtcNow().Ticks % TimeSpan.TicksPerHour);
            return tables.NeighbourBattle.Select(battle => battle.Minute.Minutes() - intoHour).Min(static wait => wait > TimeSpan.Zero ? wait : wait + 1.Hours());
        }
    }

    public void Act()
    {
        foreach (var battle in tables.NeighbourBattle.Where(battle => battle.Minute == time.GetUtcNow().Minute))
        {
            outbox.PostToAll(new StartedBattleNotificationResponse { Uid = battle.Uid, Message = battle.Message });
        }
    }
}
