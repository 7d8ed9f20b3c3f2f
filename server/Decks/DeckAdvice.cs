using Solvane.Server.Battles;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Character;

namespace Solvane.Server;

/// <summary>Picks the best members and accessories for a deck from what a player has.</summary>
internal sealed class DeckAdvice(GameTables tables, DeckTables decks, CharacterRecords characters, AccessoryRecords accessories, BattleBook book)
{
    public const int PositionCount = 10;

    /// <summary>In percent: how much weaker than others somebody may be whose skill is made for the deck's role.</summary>
    private const int RoleAdvantage = 10;

    public bool HasSpecialSkill(OwnedCharacter character) => SkillOf(character).CommandSkillType == CommandSkillType.Spectacle;

    /// <summary>
    /// Those of the element are chosen first. Special skills take the last positions, which others fill if there are none. All stand in the order
    /// in which they have joined the player, so that nobody's skill changes its place only because somebody has grown.
    /// </summary>
    public int?[] MembersFor(Player player, RoleType role, StatusCategory status = StatusCategory.None, Elements element = Elements.None)
    {
        var ranked = player.Characters.Where(characters.IsKnown)
            .OrderByDescending(character => (SkillOf(character).Element & element) != 0)
            .ThenByDescending(character => Measure(characters.PowerOf(character), status) * (SuitsRole(character, role) ? 100 + RoleAdvantage : 100))
            .ToLookup(HasSpecialSkill);
        var special = Best(true, DeckConstants.SummonSkillSlots.Length);
        return [.. Best(false, PositionCount - special.Length).Concat(new int?[PositionCount]).Take(PositionCount - special.Length), .. special];

        int?[] Best(bool isSpecial, int count) =>
            [.. ranked[isSpecial].Take(count).OrderBy(player.Characters.IndexOf).Select(character => (int?)tables.Characters[character.CharacterId].CharacterGroupId)];
    }

    /// <summary>Main slots get the best, and slots that take anything come after those of their group that don't.</summary>
    /// <param name="isSpared">Which of those that were never worn are to stay so.</param>
    public List<WornAccessory> AccessoriesFor(
        Player player, Deck deck, DeckAccessoryPriorityCategory priority = DeckAccessoryPriorityCategory.Overall, Func<AccessoryRank, bool>? isSpared = null)
    {
        var totalLuck = accessories.TotalLuckOf(player);
        var ranked = player.Accessories
            .Where(piece => accessories.CanWear(piece, deck.Role, deck.JobId, totalLuck) && (piece.IsUsed || isSpared?.Invoke(accessories.KindOf(piece).Recipe.Rank) != true))
            .OrderByDescending(piece => Merit(piece, priority))
            .DistinctBy(piece => accessories.KindOf(piece).Recipe)
            .ToList();
        List<WornAccessory> worn = [];
        foreach (var slot in decks.DeckSlot.Where(slot => DeckSlots.IsOpen(player, slot)).OrderBy(static slot => (slot.SubSlotNo, slot.Category)))
        {
            if (ranked.Find(piece => slot.Fits(accessories.KindOf(piece).Recipe.Category)) is { } best)
            {
                ranked.Remove(best);
                worn.Add(new(slot.Category, slot.Position, best.Id));
            }
        }

        return worn;
    }

    private static long Measure(IPower power, StatusCategory status) => status switch
    {
        StatusCategory.Hp => power.MaxHp,
        StatusCategory.Attack => power.Attack,
        StatusCategory.Dexterity => power.Dexterity,
        StatusCategory.Recovery => power.Recovery,
        _ => power.TotalPower(),
    };

    private CommandSkillMasterResponse SkillOf(OwnedCharacter character) => tables.Skills[tables.Characters[character.CharacterId].CommandSkillId];

    private bool SuitsRole(OwnedCharacter character, RoleType role) => SkillOf(character).RoleBonuses.Any(bonus => bonus.RoleType == role);

    private (long Wanted, int Power, int Luck) Merit(OwnedAccessory piece, DeckAccessoryPriorityCategory priority)
    {
        var power = (IPower)book.Combine(accessories.SkillsOf(piece).Select(Supports.Of)).AggregatePassiveStatus();
        var wanted = priority switch
        {
            DeckAccessoryPriorityCategory.Luck => piece.Luck,
            DeckAccessoryPriorityCategory.HP => power.MaxHp,
            DeckAccessoryPriorityCategory.Attack => power.Attack,
            DeckAccessoryPriorityCategory.Dexterity => power.Dexterity,
            DeckAccessoryPriorityCategory.Recovery => power.Recovery,
            _ => 0,
        };
        return (wanted, power.TotalPower(), piece.Luck);
    }
}

/// <summary>Residents field the best that they have, in slots that suit how far they have come.</summary>
internal sealed class ResidentDecks(DeckTables tables, DeckAdvice advice) : IGrowsPlayers
{
    public int Order => HookOrder.Decks;

    public void Grow(Player player, Growth growth)
    {
        if (!player.IsResident)
        {
            return;
        }

        var locked = Array.FindAll(tables.DeckSlot, static slot => !slot.IsFree);
        player.Section<DeckBox>().OpenedSlots = [.. locked.Take((int)(locked.Length * growth.Progress)).Select(static slot => new OpenedSlot(slot.Category, slot.Position))];
        foreach (var deck in player.DeckIds.Keys.Select(player.DeckOf))
        {
            (deck.Members, deck.Accessories) = (advice.MembersFor(player, deck.Role), advice.AccessoriesFor(player, deck));
            deck.Accessories.ForEach(worn => player.GetAccessory(worn.UserAccessoryId).IsUsed = true);
        }
    }
}
