using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Character;

/// <summary>The values that fill the description of a command skill, 2 keys.</summary>
[MessagePackObject]
public class CommandSkillDescSourceResponse
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    /// <summary>Description values by description key.</summary>
    [Key(1)]
    public Dictionary<string, string> CommandSkillDescValueByDescKey { get; set; } = null!;
}

/// <summary>One bonus that a command skill gains from a skill level on, 8 keys.</summary>
[MessagePackObject]
public class CommandSkillLevelBonusMasterResponse
{
    [Key(0)]
    public int CommandSKillId { get; set; }

    /// <summary>Whole skill level from which the bonus holds.</summary>
    [Key(1)]
    public int Level { get; set; }

    /// <summary>Sequence of the bonus, as text.</summary>
    [Key(2)]
    public string Seq { get; set; } = null!;

    [Key(3)]
    public SkillBonusType BonusType { get; set; }

    /// <summary>First value of the bonus.</summary>
    [Key(4)]
    public int Value1 { get; set; }

    /// <summary>Second value of the bonus.</summary>
    [Key(5)]
    public int Value2 { get; set; }

    /// <summary>Third value of the bonus.</summary>
    [Key(6)]
    public int Value3 { get; set; }

    [Key(7)]
    public CommandSkillLevelType LevelType { get; set; }
}

/// <summary>Master row of one command skill, 29 keys.</summary>
[MessagePackObject]
public class CommandSkillMasterResponse : IMessagePackSerializationCallbackReceiver
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    [Key(1)]
    public CommandSkillType CommandSkillType { get; set; }

    /// <summary>Attack, support, weakening or heal.</summary>
    [Key(2)]
    public CommandSkillCategory CommandSkillCategory { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    /// <summary>Name as shown on skill thumbnails and parameter panels.</summary>
    [Key(4)]
    public string NameFormatted { get; set; } = null!;

    /// <summary>Description at skill level 1.</summary>
    [Key(5)]
    public string Level1Desc { get; set; } = null!;

    /// <summary>Description at the highest skill level.</summary>
    [Key(6)]
    public string LevelMaxDesc { get; set; } = null!;

    [Key(7)]
    public Elements Element { get; set; }

    /// <summary>Cost at skill level 1, paid in the points that CostTypes names.</summary>
    [Key(8)]
    public int CostFrom { get; set; }

    /// <summary>Wait time at skill level 1.</summary>
    [Key(9)]
    public int WaitTimeFrom { get; set; }

    /// <summary>Recast time at skill level 1.</summary>
    [Key(10)]
    public int RecastTimeFrom { get; set; }

    /// <summary>Initial charge time at skill level 1.</summary>
    [Key(11)]
    public int InitialChargeTimeFrom { get; set; }

    /// <summary>CommandSkillIconId of the skill's icon row.</summary>
    [Key(12)]
    public int IconAssetId { get; set; }

    /// <summary>Action an avatar figure plays for the skill.</summary>
    [Key(13)]
    public AvatarActionState AvatarActionState { get; set; }

    /// <summary>Action a unique avatar figure plays for the skill.</summary>
    [Key(14)]
    public UniqueAvatarActionState UniqueAvatarActionState { get; set; }

    /// <summary>Action an enemy figure plays for the skill.</summary>
    [Key(15)]
    public EnemyActionState EnemyActionState { get; set; }

    [Key(16)]
    public int VoiceId { get; set; }

    /// <summary>The skill's role bonuses, any number per role.</summary>
    [Key(17)]
    public IList<CommandSkillRoleBonusMasterResponse> RoleBonuses { get; set; } = null!;

    /// <summary>The skill's level bonuses.</summary>
    [Key(18)]
    public IList<CommandSkillLevelBonusMasterResponse> LevelBonuses { get; set; } = null!;

    /// <summary>Cost in colosseum battles.</summary>
    [Key(19)]
    public int CostColosseum { get; set; }

    /// <summary>Wait time in colosseum battles.</summary>
    [Key(20)]
    public int WaitTimeColosseum { get; set; }

    /// <summary>Recast time in colosseum battles.</summary>
    [Key(21)]
    public int RecastTimeColosseum { get; set; }

    /// <summary>Initial charge time in colosseum battles.</summary>
    [Key(22)]
    public int InitialChargeTimeColosseum { get; set; }

    [Key(23)]
    public int CostGuildBattle { get; set; }

    [Key(24)]
    public int WaitTimeGuildBattle { get; set; }

    [Key(25)]
    public int RecastTimeGuildBattle { get; set; }

    [Key(26)]
    public int InitialChargeTimeGuildBattle { get; set; }

    /// <summary>Delay of the skill name display.</summary>
    [Key(27)]
    public int SkillNameDelay { get; set; }

    /// <summary>Whether the cost is paid in MP or in TP.</summary>
    [Key(28)]
    public CostTypes CostTypes { get; set; }

    public void OnBeforeSerialize()
    {
    }

    /// <summary>Thousands of skills share few texts, so equal ones become one string.</summary>
    public void OnAfterDeserialize()
    {
        Name = Shared(Name);
        NameFormatted = Shared(NameFormatted);
        Level1Desc = Shared(Level1Desc);
        LevelMaxDesc = Shared(LevelMaxDesc);
    }

    private static string Shared(string? text) => text is null ? null! : string.Intern(text);
}

/// <summary>One bonus of a command skill for members of one role, 12 keys.</summary>
[MessagePackObject]
public class CommandSkillRoleBonusMasterResponse
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Role for which the bonus holds.</summary>
    [Key(2)]
    public RoleType RoleType { get; set; }

    /// <summary>The bonus value as display text.</summary>
    [Key(3)]
    public string ValueString { get; set; } = null!;

    [Key(4)]
    public string Description { get; set; } = null!;

    [Key(5)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    /// <summary>Added to the skill's cost when the skill is used in this role.</summary>
    [Key(6)]
    public int RoleBonusCost { get; set; }

    /// <summary>Added to the skill's wait time in this role.</summary>
    [Key(7)]
    public int RoleBonusWaitTime { get; set; }

    /// <summary>Added to the skill's recast time in this role.</summary>
    [Key(8)]
    public int RoleBonusRecastTime { get; set; }

    /// <summary>Whether the bonus is listed to the player.</summary>
    [Key(9)]
    public bool IsViewable { get; set; }

    [Key(10)]
    public SkillBonusType BonusType { get; set; }

    [Key(11)]
    public int[] Values { get; set; } = null!;
}

/// <summary>A reduced viewable form with id, type, cost, wait time and source character, 5 keys.</summary>
[MessagePackObject]
public class SimpleViewableCommandSkillResponse
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    [Key(1)]
    public CommandSkillType CommandSkillType { get; set; }

    /// <summary>The owner's cost of the skill.</summary>
    [Key(2)]
    public int Cost { get; set; }

    /// <summary>The owner's wait time.</summary>
    [Key(3)]
    public int WaitTime { get; set; }

    /// <summary>Character the skill comes from.</summary>
    [Key(4)]
    public int? SourceCharacterId { get; set; }
}

/// <summary>A command skill as one owner has it, 11 keys.</summary>
[MessagePackObject]
public class ViewableCommandSkillResponse
{
    [Key(0)]
    public int CommandSkillId { get; set; }

    [Key(1)]
    public CommandSkillType CommandSkillType { get; set; }

    /// <summary>The owner's cost of the skill.</summary>
    [Key(2)]
    public int Cost { get; set; }

    /// <summary>The owner's wait time.</summary>
    [Key(3)]
    public int WaitTime { get; set; }

    /// <summary>The owner's recast time.</summary>
    [Key(4)]
    public int RecastTime { get; set; }

    /// <summary>Character the skill comes from.</summary>
    [Key(5)]
    public int? SourceCharacterId { get; set; }

    /// <summary>Skill level times 10000.</summary>
    [Key(6)]
    public int RawSkillLevel { get; set; }

    /// <summary>Whether the owner has the skill.</summary>
    [Key(7)]
    public bool IsOwned { get; set; }

    /// <summary>DetailId of the job command skill node detail that is the skill's extra skill.</summary>
    [Key(8)]
    public int ExtraSkillId { get; set; }

    /// <summary>Extra skill level times 10000.</summary>
    [Key(9)]
    public int RawExtraSkillLevel { get; set; }

    /// <summary>Description of the skill at the owner's levels.</summary>
    [Key(10)]
    public string Desc { get; set; } = null!;
}
