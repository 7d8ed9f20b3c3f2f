using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>Fills the four places of each guild on a field: members where they stand, and mercenaries of their rank between them.</summary>
internal sealed class Companions(Loadouts loadouts, Mercenaries mercenaries, BattleTables tables, Ranks ranks, Players players)
{
    /// <summary>Nobody is hired by both guilds.</summary>
    /// <param name="seed">Decides who is hired: the same mercenaries for the same battle, also after a restart.</param>
    /// <param name="rank">That of the mercenaries.</param>
    /// <param name="leastPower">Mercenaries who are weaker are lifted to it.</param>
    /// <param name="sides">The members who stand there, guild by guild.</param>
    public (Loadout Loadout, GuildPlace? Place)[][] Fill(int seed, int rank, int leastPower, params IReadOnlyList<GuildPlace>[] sides)
    {
        // Some of them are listed once more, with less strength, to leave early quests to the player.
        var free = tables.Mercenary.GroupBy(static row => row.Name, static (_, rows) => rows.MaxBy(static row => row.Attack)!.CpuPlayerId).ToArray();
        new Random(seed).Shuffle(free);
        return Array.ConvertAll(sides, places =>
        {
            var hired = new Queue<int>(free.OrderBy(id => places.Any(place => place.Role == mercenaries.RoleOf(id))).DistinctBy(mercenaries.RoleOf));
            free = [.. free.Except(hired)];
            return PlayerPositionExtentions.OrderdPlayerPositions().Select(position => places.FirstOrDefault(place => place.Position == position) is { } place
                ? (LoadoutOf(place), (GuildPlace?)place)
                : (mercenaries.LoadoutOf(hired.Dequeue(), rank).LiftedTo(leastPower), null)).ToArray();
        });
    }

    /// <summary>The mean of the members' ranks.</summary>
    public int RankOf(IEnumerable<GuildPlace> places) => (int)places.Select(place => ranks.Of(players.Peek(place.Uid)!).Level).DefaultIfEmpty(1).Average();

    private Loadout LoadoutOf(GuildPlace place)
    {
        var player = players.Peek(place.Uid)!;
        return loadouts.Of(player, player.GetDeck(place.Role, place.DeckId)).LiftedTo(place.LeastPower);
    }
}
