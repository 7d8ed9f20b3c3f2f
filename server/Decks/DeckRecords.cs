using System.Runtime.CompilerServices;
using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player's decks as clients see them, and what they come to.</summary>
internal sealed class DeckRecords(
    GameTables tables, CharacterRecords characters, AccessoryRecords accessories, JobBoards boards, DeckSlots slots, DeckAdvice advice, BattleBook book, Store store)
    : IFills<InitialUserDataResponse>, IFills<UserResponse>, IFills<BattleKit>
{
    /// <summary>In basis points, as the shared rule for support skills counts them.</summary>
    private const int SubSlotSkillRate = 1000;

    private const int SubSlotLuckRate = 5000;

    /// <summary>The decks of players who haven't changed since. Long lists show them again and again, and a full box takes long to look through.</summary>
    private readonly ConditionalWeakTable<object, Dictionary<(RoleType, int), IPower>> powers = [];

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
            FighterDeckId = player.GuildBattleDeckId(RoleType.Fighter),
            SorcererDeckId = player.GuildBattleDeckId(RoleType.Sorcerer),
            HunterDeckId = player.GuildBattleDeckId(RoleType.Hunter),
            HealerDeckId = player.GuildBattleDeckId(RoleType.Healer),
            CurrentRoleType = player.GuildBattleRole,
            CurrentJobId = JobOf(player.GuildBattleDeck).JobId,
        };
    }

    public void Fill(Player player, BattleKit record)
    {
        var worn = WornIn(player, record.Deck);
        record.Supports.AddRange(SupportsOf(worn));
        record.Luck += worn[false].Sum(static piece => piece.Luck) + RateUtil.CalculateCeiling(worn[true].Sum(static piece => piece.Luck), SubSlotLuckRate);
    }

    public DeckListResponse Of(Player player) => new()
    {
        Decks = [.. player.Decks.Select(deck => Of(player, deck))],
        PreviousDeckIds = player.DeckIds.Keys.ToDictionary(static role => role, role => player.Section<DeckBox>().PreviousIds.TryGetValue(role, out var id) ? id : (int?)null),
        DeckAccessorySlotUnlockInfos = slots.InfosOf(player),
        DeckAccesorySubSlotSpSkillRate = SubSlotSkillRate,
        DeckAccesorySubSlotLuckNumRate = SubSlotLuckRate,
    };

    public DeckResponse Of(Player player, Deck chosen)
    {
        var deck = Fielded(player, chosen);
        return new()
        {
            RoleType = deck.Role,
            DeckId = deck.Id,
            JobId = JobOf(deck).JobId,
            Name = deck.Name,
            Characters = deck.Members.Index().ToDictionary(place => place.Index + 1, place => characters.FindOfGroup(player, place.Item) is null ? null : place.Item),
            Accessories =
            [
                .. slots.All.Select(slot => new DeckAccessoryResponse
                {
                    AccessoryCategory = slot.Category,
                    SlotName = slot.Name,
                    Position = slot.Position,
                    SubSlotNo = slot.SubSlotNo,
                    UserAccessoryId = PieceIn(player, deck, slot)?.Id,
                    IsAvailable = DeckSlots.IsOpen(player, slot),
                }),
            ],
        };
    }

    /// <summary>The deck as it goes into battle: a recommended one is filled from what the player has now, and not stored so.</summary>
    public Deck Fielded(Player player, Deck deck) => deck.Id != DeckSetUp.RecommendedId ? deck : new()
    {
        Role = deck.Role,
        Id = deck.Id,
        JobId = deck.JobId,
        Name = deck.Name,
        Members = advice.MembersFor(player, deck.Role),
        Accessories = advice.AccessoriesFor(player, deck),
    };

    /// <summary>What members, accessories and job boards bring together, raised by the deck's job.</summary>
    public IPower PowerOf(Player player, Deck chosen)
    {
        if (store.VersionOf(player) is not { } version || !player.Decks.Contains(chosen))
        {
            return Measure(player, chosen);
        }

        var (known, key) = (powers.GetValue(version, static _ => []), (chosen.Role, chosen.Id));
        return known.GetValueOrDefault(key) ?? (known[key] = Measure(player, chosen));
    }

    /// <summary>The role's default job takes the place of one that is gone from the tables.</summary>
    public JobMasterResponse JobOf(Deck deck) =>
        tables.Jobs.GetValueOrDefault(deck.JobId) ?? tables.Master.JobMasterResponses.First(job => job.RoleType == deck.Role && job.IsDefault);

    private IPower Measure(Player player, Deck chosen)
    {
        var (deck, job) = (Fielded(player, chosen), JobOf(chosen));
        var members = deck.Members.Select(group => characters.FindOfGroup(player, group)).OfType<OwnedCharacter>().ToArray();
        var supports = members.SelectMany(characters.SupportsOf).Concat(SupportsOf(WornIn(player, deck))).Concat(boards.SupportsOf(player, job).Select(Supports.Of));
        var power = members.Select(member => PowerOf(member, deck.Role)).Sum().Add((IPower)book.Combine(supports).AggregatePassiveStatus());
        var raise = Power.Create(Bonus(job.AttackPowerRank), Bonus(job.DexterityRank), Bonus(job.HealPowerRank), Bonus(job.HpRank));
        return power.Add(power.Mul(raise));
    }

    private static OwnedAccessory? PieceIn(Player player, Deck deck, DeckSlotRow slot) =>
        deck.Accessories.Find(slot.Holds) is { } worn ? player.FindAccessory(worn.UserAccessoryId) : null;

    /// <summary>With what the skill's level and the deck's role add for good.</summary>
    private IPower PowerOf(OwnedCharacter member, RoleType role)
    {
        var skill = tables.Skills[tables.Characters[member.CharacterId].CommandSkillId];
        var bonuses = skill.RoleBonuses.Where(bonus => bonus.RoleType == role).SelectMany(static bonus => bonus.BonusType.ToPassiveStatusCategories().Zip(bonus.Values))
            .Concat(skill.LevelBonuses.Where(bonus => bonus.Level <= member.SkillLevel).Select(static bonus => (bonus.BonusType.ToPassiveStatusCategory(), bonus.Value1)));
        return bonuses.Where(static bonus => bonus.Item1 != StatusCategory.None)
            .Select(static bonus => (IPower)new StableStatus(bonus.Item1, bonus.Item2))
            .Append(characters.PowerOf(member))
            .Sum();
    }

    /// <summary>By whether they are in sub-slots.</summary>
    private ILookup<bool, OwnedAccessory> WornIn(Player player, Deck deck) => slots.All
        .Select(slot => (IsSub: slot.SubSlotNo > 0, Piece: PieceIn(player, deck, slot)))
        .Where(static place => place.Piece is not null)
        .ToLookup(static place => place.IsSub, static place => place.Piece!);

    private IEnumerable<SupportSkillResponse> SupportsOf(ILookup<bool, OwnedAccessory> worn) => worn[false].SelectMany(accessories.SkillsOf).Select(Supports.Of).Concat(
        book.Combine(worn[true].SelectMany(accessories.SkillsOf).Select(Supports.Of)).Select(static skill => new SupportSkillResponse
        {
            SupportSkillTypeId = skill.SupportSkillTypeId,
            Rate = CompositeSupportSkill<SupportSkillInfo>.Counted(skill.Rate, skill.RateType, SupportSkillRateCalculateType.AccessorySubSlot),
        }));

    private int Bonus(int rank) => tables.Master.JobParameterRankMasterResponse.First(row => row.RankId == rank).BonusNum;
}

internal static class Supports
{
    public static SupportSkillResponse Of(SupportSkillMasterResponse skill) => new() { SupportSkillTypeId = skill.SupportSkillType, Rate = skill.Rate };
}
