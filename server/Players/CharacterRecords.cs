using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Owned characters as clients see them.</summary>
internal sealed class CharacterRecords(GameTables tables, TimeProvider time)
{
    /// <summary>Clients count a tenth of a thousandth of a skill level.</summary>
    private const int RawSkillLevel = 10_000;

    public CharacterResponse[] Of(Player player) => [.. player.Characters.Select(character => Of(player, character))];

    public ViewableCommandSkillResponse Skill(int skillId, int level = 1)
    {
        var skill = tables.Skills[skillId];
        return new()
        {
            CommandSkillId = skillId,
            CommandSkillType = skill.CommandSkillType,
            Cost = skill.CostFrom,
            WaitTime = skill.WaitTimeFrom,
            RecastTime = skill.RecastTimeFrom,
            RawSkillLevel = level * RawSkillLevel,
            IsOwned = true,
            Desc = skill.Level1Desc,
        };
    }

    public IPower PowerOf(OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return tables.Growth.GetPowerByLevel(master.GrowPatternId, LevelOf(character), master.BasePower, master.MaxPower);
    }

    private CharacterResponse Of(Player player, OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        var power = PowerOf(character);
        var skill = Skill(master.CommandSkillId, character.SkillLevel);
        skill.SourceCharacterId = character.CharacterId;
        return new()
        {
            Uid = player.Uid,
            CharacterId = character.CharacterId,
            Level = LevelOf(character),
            Exp = character.Exp,
            ExpRate = tables.Growth.GetExpRate(master.Rank, character.Exp, MaxLevel(master)),
            RawSkillLevel = skill.RawSkillLevel,
            CurrentPower = power.ToRecord(),
            CommandSkill = skill,
            SupportSkills = master.SupportSkills,
            Created = time.ToLocal(character.Since),
        };
    }

    private int LevelOf(OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return tables.Growth.GetLevelByExp(master.Rank, character.Exp, MaxLevel(master));
    }

    private int MaxLevel(CharacterMasterResponse character)
    {
        var rank = tables.Master.CharacterRankMasterResponse.First(row => row.Rank == character.Rank);
        return rank.MaxLevel + (character.EvolutionCount * rank.BreakGrowLevel);
    }
}
