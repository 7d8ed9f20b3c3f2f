using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Character;

/// <summary>One reward row of character growth.</summary>
[MessagePackObject]
public class CharacterGrowRewardResponse
{
    [Key(0)]
    public int RewardId { get; set; }

    [Key(1)]
    public CharacterGrowRewardType Type { get; set; }

    [Key(2)]
    public ObjectCategory ObjectCategory { get; set; }

    [Key(3)]
    public int Num { get; set; }

    [Key(4)]
    public string ObjectString { get; set; } = null!;
}

/// <summary>The outcome of obtaining a character, with the state before and after.</summary>
[MessagePackObject]
public class CharacterOverlapResultResponse
{
    /// <summary>Master id of the character obtained.</summary>
    [Key(0)]
    public int AddCharacterId { get; set; }

    [Key(1)]
    public int CharacterGroupId { get; set; }

    /// <summary>Evolution count before.</summary>
    [Key(2)]
    public int EvolutionCountFrom { get; set; }

    /// <summary>Evolution count after.</summary>
    [Key(3)]
    public int EvolutionCountTo { get; set; }

    /// <summary>Level before.</summary>
    [Key(4)]
    public int LevelFrom { get; set; }

    /// <summary>Level after.</summary>
    [Key(5)]
    public int LevelTo { get; set; }

    /// <summary>Experience before.</summary>
    [Key(6)]
    public long ExpFrom { get; set; }

    /// <summary>Experience after.</summary>
    [Key(7)]
    public long ExpTo { get; set; }

    /// <summary>Raw skill level before.</summary>
    [Key(8)]
    public int RawSkillLevelFrom { get; set; }

    /// <summary>Raw skill level after.</summary>
    [Key(9)]
    public int RawSkillLevelTo { get; set; }

    [Key(10)]
    public SolvaneObjectResponse[] ExcessLevelRewards { get; set; } = null!;

    [Key(11)]
    public SolvaneObjectResponse[] ExcessSkillLevelRewards { get; set; } = null!;

    /// <summary>The character is new to the player.</summary>
    [Key(12)]
    public bool IsNew { get; set; }

    /// <summary>The skill level is at its maximum.</summary>
    [Key(13)]
    public bool IsSkillMax { get; set; }
}

/// <summary>One owned character as the server reports it.</summary>
[MessagePackObject]
public class CharacterResponse
{
    /// <summary>User id of the owner.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Id of the character's master row.</summary>
    [Key(1)]
    public int CharacterId { get; set; }

    [Key(2)]
    public int Level { get; set; }

    /// <summary>Total experience gathered.</summary>
    [Key(3)]
    public long Exp { get; set; }

    /// <summary>Progress from the current level towards the next, from 0 to 1.</summary>
    [Key(4)]
    public double ExpRate { get; set; }

    /// <summary>Raw level of the character's command skill.</summary>
    [Key(5)]
    public int RawSkillLevel { get; set; }

    /// <summary>Accumulated bonus on the chance of a skill level-up, in basis points.</summary>
    [Key(6)]
    public int SkillAccumulationBonusRate { get; set; }

    /// <summary>Current status values.</summary>
    [Key(7)]
    public PowerResponse CurrentPower { get; set; } = null!;

    /// <summary>The character's command skill as shown.</summary>
    [Key(8)]
    public ViewableCommandSkillResponse CommandSkill { get; set; } = null!;

    /// <summary>The character's support skills.</summary>
    [Key(9)]
    public SupportSkillMasterResponse[] SupportSkills { get; set; } = null!;

    /// <summary>When the player obtained the character.</summary>
    [Key(10)]
    public DateTime Created { get; set; }
}
