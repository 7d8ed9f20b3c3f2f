using Solvane.Share.HubRequests.Battle.Common;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server.Battles;

/// <summary>What battles need and clients don't.</summary>
internal sealed class BattleTables : ITables
{
    public BattleRuleRow BattleRule { get; set; } = null!;

    public CommandSkillFeatureMasterResponse[] SkillFeature { get; set; } = [];

    public StatusEffectMasterParameterResponse[] StatusEffectParameter { get; set; } = [];

    public EnemyNatureRow[] EnemyNature { get; set; } = [];

    public EnemyPartRow[] EnemyPart { get; set; } = [];

    public EnemyLineRow[] EnemyLine { get; set; } = [];

    public MercenaryRow[] Mercenary { get; set; } = [];

    public BattleLineRow[] BattleLine { get; set; } = [];

    public GoisuRow[] Goisu { get; set; } = [];

    public TipsResponse[] BattleTip { get; set; } = [];

    public WaveScriptRow[] WaveScript { get; set; } = [];

    public EpisodeLineRow[] EpisodeLine { get; set; } = [];

    public MissionGoalRow[] MissionGoal { get; set; } = [];
}

/// <summary>Numbers that hold in every battle. Rates are in basis points.</summary>
internal sealed class BattleRuleRow
{
    /// <summary>The HP that enemies gain with each level, as a share of their first.</summary>
    public int GrowthPerLevel { get; set; }

    /// <summary>For what they are worth.</summary>
    public int ExpGrowthPerLevel { get; set; }

    /// <summary>For their attack. It outgrows the rest, so that a party that has stopped growing falls.</summary>
    public int AttackGrowthPerLevel { get; set; }

    /// <summary>Less than enemies gain, so that ever more depends on the player.</summary>
    public int MercenaryGrowthPerLevel { get; set; }

    /// <summary>How often a limited skill can be used in a battle.</summary>
    public int LimitedSkillUses { get; set; }

    public int SkillGrowthChance { get; set; }

    /// <summary>In ten-thousandths of a level.</summary>
    public int SkillGrowth { get; set; }

    /// <summary>That an enemy who is no boss drops something.</summary>
    public int DropChance { get; set; }
}

/// <summary>How strong an enemy is at level 1, and how it behaves.</summary>
internal sealed class EnemyNatureRow
{
    public int EnemyId { get; set; }

    public int Hp { get; set; }

    /// <summary>Counts as dexterity and recovery too.</summary>
    public int Attack { get; set; }

    /// <summary>What each character of the deck earns.</summary>
    public int Exp { get; set; }

    /// <summary>The pause after a skill, in milliseconds.</summary>
    public int IdleFrom { get; set; }

    public int IdleTo { get; set; }

    /// <summary>Status effects that it has when its wave begins.</summary>
    public int[] OpeningEffectIds { get; set; } = [];

    /// <summary>Comes once and out of turn, when its HP have fallen to the percentage.</summary>
    public int? TurningSkillId { get; set; }

    public int TurningHpPercent { get; set; }

    /// <summary>What it does after it has fallen.</summary>
    public int? LastSkillId { get; set; }
}

internal sealed class EnemyPartRow
{
    public int EnemyId { get; set; }

    /// <summary>0 is the part that acts when no other is due.</summary>
    public int PartId { get; set; }

    /// <summary>Bits: the groups in which the part counts. An enemy begins in group 1.</summary>
    public int PartGroupId { get; set; }

    public int InitialSkillCount { get; set; }

    public int SkillCount { get; set; }

    public bool IsSpecial { get; set; }

    /// <summary>Taken in turn.</summary>
    public int[] SkillIds { get; set; } = [];
}

/// <summary>What an enemy says when it prepares a skill, or when its HP fall to a percentage.</summary>
internal sealed class EnemyLineRow
{
    public int MessageId { get; set; }

    public int EnemyId { get; set; }

    public int? SkillId { get; set; }

    public int? HpPercent { get; set; }

    public string Message { get; set; } = "";
}

/// <summary>A computer player who fills an empty place, as strong as at level 1.</summary>
internal sealed class MercenaryRow
{
    public int CpuPlayerId { get; set; }

    public string Name { get; set; } = "";

    public int JobId { get; set; }

    public int Attack { get; set; }

    public int Dexterity { get; set; }

    public int Recovery { get; set; }

    public int MaxHp { get; set; }

    public int[] SkillIds { get; set; } = [];

    public SupportSkillResponse[] Supports { get; set; } = [];

    public CharacterSex Sex { get; set; }

    public int HairId { get; set; }

    public int FaceId { get; set; }

    public int HairColorId { get; set; }

    public int EyeColorId { get; set; }

    public string Comment { get; set; } = "";
}

/// <summary>One of the things that figures without words of their own say on an occasion.</summary>
internal sealed class BattleLineRow
{
    public AutoSerifType Occasion { get; set; }

    public string Text { get; set; } = "";
}

/// <summary>What a good move is worth.</summary>
internal sealed class GoisuRow
{
    public GoisuId Deed { get; set; }

    public GoisuGrade Grade { get; set; }

    public uint Point { get; set; }
}

/// <summary>What is unusual about a wave. A wave needs no row.</summary>
internal sealed class WaveScriptRow
{
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public int WaveId { get; set; }

    /// <summary>That the wave comes at all, in percent. None is always.</summary>
    public int? Chance { get; set; }

    public EnemyEntranceType? Entrance { get; set; }

    /// <summary>The enemy that leads this wave as a boss and runs away when it is beaten.</summary>
    public int? EscapingEnemyId { get; set; }

    public bool ForbidsSpeedUp { get; set; }

    public int? BeforeEpisodeId { get; set; }

    public int? AfterEpisodeId { get; set; }
}

/// <summary>One message of the talk before or after a wave.</summary>
internal sealed class EpisodeLineRow
{
    public int EpisodeId { get; set; }

    public int Seq { get; set; }

    public string Name { get; set; } = "";

    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    public BattleEpisodeCharacterPositionType Side { get; set; }

    public BattleEpisodeMessageFrameType Frame { get; set; }

    public string Message { get; set; } = "";
}

/// <summary>The number that a quest mission is about: seconds, damage, a count, or an id.</summary>
internal sealed class MissionGoalRow
{
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public int Order { get; set; }

    public int Value { get; set; }
}
