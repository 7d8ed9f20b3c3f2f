using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;

namespace Solvane.Server;

/// <summary>A player's decks as clients see them.</summary>
internal sealed class DeckRecords(GameTables tables, CharacterRecords characters)
{
    public DeckListResponse Of(Player player) => new()
    {
        Decks = [.. player.Decks.Select(Of)],
        PreviousDeckIds = player.DeckIds.ToDictionary(deck => deck.Key, deck => (int?)deck.Value),
        DeckAccessorySlotUnlockInfos = [],
        DeckAccesorySubSlotSpSkillRate = 1000,
        DeckAccesorySubSlotLuckNumRate = 5000,
    };

    public static DeckResponse Of(Deck deck) => new()
    {
        RoleType = deck.Role,
        DeckId = deck.Id,
        JobId = deck.JobId,
        Name = deck.Name,
        Characters = deck.Members.Index().ToDictionary(place => place.Index + 1, place => place.Item),
        Accessories = [],
    };

    /// <summary>What the members bring together, raised by the deck's job.</summary>
    public IPower PowerOf(Player player, Deck deck)
    {
        var members = deck.Members
            .Select(group => player.Characters.Find(character => tables.Characters[character.CharacterId].CharacterGroupId == group))
            .OfType<OwnedCharacter>()
            .Select(characters.PowerOf)
            .Sum();
        var job = tables.Jobs[deck.JobId];
        var raise = Power.Create(Bonus(job.AttackPowerRank), Bonus(job.DexterityRank), Bonus(job.HealPowerRank), Bonus(job.HpRank));
        return members.Add(members.Mul(raise));
    }

    private int Bonus(int rank) => tables.Master.JobParameterRankMasterResponse.First(row => row.RankId == rank).BonusNum;
}
