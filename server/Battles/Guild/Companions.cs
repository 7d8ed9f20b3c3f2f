using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>Fills a guild's four places on a field: members where they stand, and mercenaries of their rank between them.</summary>
internal sealed class Companions(Loadouts loadouts, Mercenaries mercenaries, BattleTables tables, Ranks ranks, Players players, Random random)
{
    /// <param name="places">The members who stand there.</param>
    /// <param name="rank">That of the mercenaries.</param>
    public (Loadout Loadout, GuildPlace? Place)[] Fill(IReadOnlyList<GuildPlace> places, int rank)
    {
        var all = Array.ConvertAll(tables.Mercenary, static row => row.CpuPlayerId);
        random.Shuffle(all);
        var hired = new Queue<int>(all.OrderBy(id => places.Any(place => place.Role == mercenaries.RoleOf(id))).DistinctBy(mercenaries.RoleOf));
        return
        [
            .. PlayerPositionExtentions.OrderdPlayerPositions().Select(position => places.FirstOrDefault(place => place.Position == position) is { } place
                ? (LoadoutOf(place), (GuildPlace?)place)
                : (mercenaries.LoadoutOf(hired.Dequeue(), rank), null)),
        ];
    }

    /// <summary>The mean of the members' ranks.</summary>
    public int RankOf(IEnumerable<GuildPlace> places) => (int)places.Select(place => ranks.Of(players.Peek(place.Uid)!).Level).DefaultIfEmpty(1).Average();

    private Loadout LoadoutOf(GuildPlace place)
    {
        var player = players.Peek(place.Uid)!;
        var loadout = loadouts.Of(player, player.GetDeck(place.Role, place.DeckId));
        return loadout.Scaled(place.RateFor(loadout.Status.TotalPower()));
    }
}
