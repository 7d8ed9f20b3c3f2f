namespace Solvane.Server;

/// <summary>Gives whoever took a reward before it held a stamp that stamp. What a player has already is lost.</summary>
internal sealed class BookStampSetUp(CharacterBookRecords records, Possessions possessions) : IEquipsPlayers
{
    public void Equip(Player player) => possessions.Give(
        player,
        player.Section<CharacterBookPages>().Entries
            .Where(static entry => entry.IsRewarded)
            .SelectMany(records.RewardsOf)
            .Where(static reward => reward.Category == ObjectCategory.Stamp));
}
