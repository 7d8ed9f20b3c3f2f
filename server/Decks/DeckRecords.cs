using Solvane.Server.Battles;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player's decks as clients see them.</summary>
internal sealed class DeckRecords(GameTables tables, CharacterRecords characters, BattleBook book) : IFills<InitialUserDataResponse>, IFills<UserResponse>
{
    public int Order => HookOrder.Decks;

    public void Fill(Player player, InitialUserDataResponse record) => record.DeckListResponse = Of(player);

    public void Fill(Player player, UserResponse record)
    {
        var deck = player.DeckOf(player.Role);
        var power = PowerOf(player, deck);
        record.CurrentDeckId = deck.Id;
        record.DisplayJobId = JobOf(deck).JobId;
        record.Power = power.ToRecord();
        record.MaxTotalPower = power.TotalPower();
        record.GuilBattleDeckIndex = new()
        {
            FighterDeckId = player.DeckIds[RoleType.Fighter],
            SorcererDeckId = player.DeckIds[RoleType.Sorcerer],
            HunterDeckId = player.DeckIds[RoleType.Hunter],
            HealerDeckId = player.DeckIds[RoleType.Healer],
            CurrentRoleType = player.Role,
            CurrentJobId = record.DisplayJobId,
        };
    }

    public DeckListResponse Of(Player player) => new()
    {
        Decks = [.. player.Decks.Select(deck => Of(player, deck))],
        PreviousDeckIds = player.DeckIds.ToDictionary(deck => deck.Key, deck => (int?)deck.Value),
        DeckAccessorySlotUnlockInfos = [],
        DeckAccesorySubSlotSpSkillRate = 1000,
        DeckAccesorySubSlotLuckNumRate = 5000,
    };

    public DeckResponse Of(Player player, Deck deck) => new()
    {
        RoleType = deck.Role,
        DeckId = deck.Id,
        JobId = JobOf(deck).JobId,
        Name = deck.Name,
        Characters = deck.Members.Index().ToDictionary(place => place.Index + 1, place => characters.FindOfGroup(player, place.Item) is null ? null : place.Item),
        Accessories = [],
    };

    /// <summary>What the members and their support skills bring together, raised by the deck's job.</summary>
    public IPower PowerOf(Player player, Deck deck)
    {
        var owned = deck.Members.Select(group => characters.FindOfGroup(player, group)).OfType<OwnedCharacter>().ToArray();
        var members = owned.Select(characters.PowerOf).Sum().Add((IPower)book.Combine(owned.SelectMany(characters.SupportsOf)).AggregatePassiveStatus());
        var job = JobOf(deck);
        var raise = Power.Create(Bonus(job.AttackPowerRank), Bonus(job.DexterityRank), Bonus(job.HealPowerRank), Bonus(job.HpRank));
        return members.Add(members.Mul(raise));
    }

    /// <summary>The role's default job takes the place of one that is gone from the tables.</summary>
    public JobMasterResponse JobOf(Deck deck) =>
        tables.Jobs.GetValueOrDefault(deck.JobId) ?? tables.Master.JobMasterResponses.First(job => job.RoleType == deck.Role && job.IsDefault);

    private int Bonus(int rank) => tables.Master.JobParameterRankMasterResponse.First(row => row.RankId == rank).BonusNum;
}
