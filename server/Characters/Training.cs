using Solvane.Share.Responses.Character;

namespace Solvane.Server;

/// <summary>Lets characters grow: in level, in skill, and into their next stage. What that takes is paid by whoever calls.</summary>
internal sealed class Training(GameTables tables, CharacterRecords characters, Deeds deeds, Random random)
{
    /// <summary>The next stage of a character, if it has one.</summary>
    public CharacterMasterResponse? NextStageOf(OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return tables.Master.CharacterMasterResponse.FirstOrDefault(
            stage => stage.CharacterGroupId == master.CharacterGroupId && stage.EvolutionCount == master.EvolutionCount + 1);
    }

    /// <summary>The experience that is missing for the highest level.</summary>
    public long RoomOf(OwnedCharacter character) => Math.Max(characters.MaxExpOf(character) - character.Exp, 0);

    /// <summary>What goes beyond the highest level is lost.</summary>
    public void Teach(Player player, OwnedCharacter character, long exp)
    {
        character.Exp += Math.Min(exp, RoomOf(character));
        deeds.Reach(player, Deed.CharacterLevel, characters.LevelOf(character));
    }

    /// <summary>The player raises somebody with materials.</summary>
    public void Feed(Player player, OwnedCharacter character, long exp)
    {
        Teach(player, character, exp);
        deeds.Report(player, Deed.GrowCharacter);
    }

    /// <summary>All get the same, and what one can't take goes to the others.</summary>
    public void Share(Player player, IEnumerable<OwnedCharacter> members, long exp)
    {
        var hungry = members.Where(member => RoomOf(member) > 0).OrderBy(RoomOf).ToArray();
        foreach (var (fed, member) in hungry.Index())
        {
            var share = Math.Min(exp / (hungry.Length - fed), RoomOf(member));
            Feed(player, member, share);
            exp -= share;
        }
    }

    /// <summary>Each full level's worth of points is a level, and the rest the chance of one more. A failure makes the next try easier.</summary>
    public bool Practise(Player player, OwnedCharacter character, int points)
    {
        var (levels, chance) = Math.DivRem(points + character.SkillBonus, GameTables.RawSkillLevel);
        levels += random.Next(GameTables.RawSkillLevel) < chance ? 1 : 0;
        character.SkillLevel = Math.Min(character.SkillLevel + levels, characters.MaxSkillLevelOf(character));
        character.SkillFraction = character.SkillLevel < characters.MaxSkillLevelOf(character) ? character.SkillFraction : 0;
        character.SkillBonus = levels > 0 ? 0 : character.SkillBonus + (points / 2);
        deeds.Report(player, Deed.GrowSkill);
        return levels > 0;
    }

    /// <summary>Experience and skill stay as they are.</summary>
    public void Evolve(Player player, OwnedCharacter character)
    {
        character.CharacterId = NextStageOf(character)!.CharacterId;
        deeds.Report(player, Deed.Evolve);
    }
}
