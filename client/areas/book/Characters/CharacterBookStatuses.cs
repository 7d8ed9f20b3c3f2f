/*
 * Turns a row of the character table into a status that can be viewed without reading anything of
 * the player's. The base constructor does all the work: its isFullyGrown flag picks the starting
 * or the final value for each property. The two sealed classes only fix that flag.
 */
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;

public enum CharacterBookDetailStatus
{
    Lv1,
    LvMax,
}

/// <summary>What the tables say of a character at one end of its growth.</summary>
public abstract class CharacterBookStatusBase : IViewableCharacterStatus
{
    private const int FirstSkillLevel = 10000;

    protected CharacterBookStatusBase(CharacterMaster source, bool isFullyGrown)
    {
        var skill = CommandSkillMasterCache.ByCommandSkillId[source.CommandSkillId];
        // The maximum is the same at both ends; only the current skill level differs.
        var levels = new SkillLevelInfo(isFullyGrown ? source.MaxRawSkillLevel : FirstSkillLevel, source.MaxRawSkillLevel, null, null);
        (CharacterId, CurrentMaxLevel) = (source.CharacterId, source.CurrentMaxLevel);
        (Level, CurrentPower) = isFullyGrown ? (CurrentMaxLevel, source.MaxPower) : (1, source.BasePower);
        // Reads CharacterId, so it must stay below the assignments above; before them the skill
        // would be given id 0.
        CommandSkill = new(
            skill.CommandSkillId, skill.CommandSkillType, CharacterId, levels, isFullyGrown ? skill.LevelMaxDesc : skill.Level1Desc, ignoreRoleBonus: false);
        SupportSkills = [.. source.SupportSkills.Select(static row => new SupportSkill(row))];
    }

    public int CharacterId { get; }

    public int Level { get; }

    public int CurrentMaxLevel { get; }

    public IPower CurrentPower { get; }

    public ViewableCommandSkill CommandSkill { get; }

    public SupportSkill[] SupportSkills { get; }
}

public sealed class CharacterBookLv1Status(CharacterMaster source) : CharacterBookStatusBase(source, isFullyGrown: false);

public sealed class CharacterBookMaxStatus(CharacterMaster source) : CharacterBookStatusBase(source, isFullyGrown: true);
