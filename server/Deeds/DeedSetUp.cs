namespace Solvane.Server;

/// <summary>Counts the rank that everybody begins with.</summary>
internal sealed class DeedSetUp(Deeds deeds, Ranks ranks) : IEquipsPlayers
{
    public void Equip(Player player) => deeds.Reach(player, Deed.Rank, ranks.Of(player).Level);
}
