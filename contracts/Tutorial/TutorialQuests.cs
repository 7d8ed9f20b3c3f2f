using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Battle.Quest;
using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Responses.Quest;

/// <summary>The parameters of one tutorial player.</summary>
[MessagePackObject]
public class TutorialPlayerMasterResponse
{
    [Key(0)]
    public int TutorialPlayerId;

    [Key(1)]
    public string Name = null!;

    [Key(2)]
    public int Hp;

    [Key(3)]
    public int Mp;

    [Key(4)]
    public int Attack;

    [Key(5)]
    public int Dexterity;

    [Key(6)]
    public int Recovery;

    [Key(7)]
    public CommandSkillResponse[] CommandSkills = null!;

    [Key(8)]
    public SupportSkillResponse[] SupportSkills = null!;

    [Key(9)]
    public int ModeSkillId;

    /// <summary>How the player looks.</summary>
    [Key(10)]
    public TutorialPlayerAppearanceType TutorialPlayerAppearanceType;

    /// <summary>Appearance id, if set.</summary>
    [Key(11)]
    public Int32Nullable TutorialPlayeAppearanceId;

    /// <summary>Job, if set.</summary>
    [Key(12)]
    public Int32Nullable JobId;

    [Key(13)]
    public RoleType RoleType;

    /// <summary>Avatar look.</summary>
    [Key(14)]
    public AvatarInfoResponse AvatarInfo = null!;

    [Key(15)]
    public QuorinAssetSourceResponse FaceIcon = null!;

    [Key(16)]
    public CommandSkillFeatureMasterResponse[] CommandSkillFeatures = null!;
}

/// <summary>One scripted event of a tutorial battle.</summary>
[MessagePackObject]
public class TutorialQuestEventMasterResponse
{
    [Key(0)]
    public int TutorialQuestId { get; set; }

    /// <summary>Sequence number of the event.</summary>
    [Key(1)]
    public int Seq { get; set; }

    /// <summary>What fires the event.</summary>
    [Key(2)]
    public TutorialQuestBattleEventTriggerType TriggerType { get; set; }

    /// <summary>First trigger parameter.</summary>
    [Key(3)]
    public int? TriggerValue1 { get; set; }

    /// <summary>Second trigger parameter.</summary>
    [Key(4)]
    public int? TriggerValue2 { get; set; }

    /// <summary>What the event does.</summary>
    [Key(5)]
    public TutorialQuestBattleEventType EventType { get; set; }

    /// <summary>First event parameter.</summary>
    [Key(6)]
    public int? EventValue1 { get; set; }

    /// <summary>Second event parameter.</summary>
    [Key(7)]
    public int? EventValue2 { get; set; }
}

/// <summary>One tutorial quest battle.</summary>
[MessagePackObject]
public class TutorialQuestMasterResponse
{
    [Key(0)]
    public int TutorialQuestId { get; set; }

    /// <summary>The party members.</summary>
    [Key(1)]
    public TutorialQuestPlayerMasterResponse[] PlayerMasters { get; set; } = null!;

    [Key(2)]
    public TutorialQuestWaveMasterResponse[] WaveMasters { get; set; } = null!;

    [Key(3)]
    public CommandSkillFeatureMasterResponse[] EnemyCommandSkillFeatureMasters { get; set; } = null!;

    /// <summary>Status effects used in the battle.</summary>
    [Key(4)]
    public StatusEffectMasterParameterResponse[] StatusEffectMasters { get; set; } = null!;

    /// <summary>Scripted battle events.</summary>
    [Key(5)]
    public TutorialQuestEventMasterResponse[] EventMasters { get; set; } = null!;

    /// <summary>Enemy master data for the battle.</summary>
    [Key(6)]
    public EnemyInitializationMastersResponse EnemyInitializationMasters { get; set; } = null!;

    /// <summary>Positions of the party members.</summary>
    [Key(7)]
    public int PlayerPositionPatternId { get; set; }

    /// <summary>Battle background, if set.</summary>
    [Key(8)]
    public Int32Nullable BackgroundAssetId { get; set; }

    /// <summary>Battle music set, if set.</summary>
    [Key(9)]
    public Int32Nullable BgmSetId { get; set; }
}

/// <summary>One party member of a tutorial quest.</summary>
[MessagePackObject]
public class TutorialQuestPlayerMasterResponse
{
    [Key(0)]
    public int TutorialQuestId;

    [Key(1)]
    public int TutorialPlayerId;

    /// <summary>Battle position of the member.</summary>
    [Key(2)]
    public int FixedPosition;

    /// <summary>The member is the user's own player.</summary>
    [Key(3)]
    public bool IsUser;

    /// <summary>The member enters the battle later.</summary>
    [Key(4)]
    public bool DelayAppear;

    /// <summary>The player's parameters.</summary>
    [Key(5)]
    public TutorialPlayerMasterResponse Player = null!;

    /// <summary>Status effects attached when the battle starts.</summary>
    [Key(6)]
    public int[] DefaultStatusEffectIds = null!;
}

[MessagePackObject]
public class TutorialQuestWaveEnemyMasterResponse
{
    [Key(0)]
    public int TutorialQuestId;

    [Key(1)]
    public int WaveId;

    [Key(2)]
    public int EnemyPosition;

    [Key(3)]
    public int EnemyId;

    [Key(4)]
    public int EnemyLevel;

    /// <summary>Normal enemy or boss.</summary>
    [Key(5)]
    public EnemyType EnemyType;

    /// <summary>How the enemy enters.</summary>
    [Key(6)]
    public EnemyEntranceType EnemyEntranceType;

    /// <summary>The enemy's battle data.</summary>
    [Key(7)]
    public EnemyResponse Enemy = null!;

    /// <summary>The enemy cannot be killed.</summary>
    [Key(8)]
    public bool IsImotal;

    [Key(9)]
    public int? MaskPartId;

    [Key(10)]
    public CommandSkillResponse MaskSkill = null!;

    [Key(11)]
    public int Attack;

    [Key(12)]
    public int Dexterity;

    /// <summary>Healing power.</summary>
    [Key(13)]
    public int Heal;
}

/// <summary>One wave of a tutorial quest with its enemies and the episodes around it.</summary>
[MessagePackObject]
public class TutorialQuestWaveMasterResponse
{
    [Key(0)]
    public int TutorialQuestId;

    [Key(1)]
    public int WaveId;

    [Key(2)]
    public QuestWaveBattleType WaveBattleType;

    /// <summary>What wins the wave.</summary>
    [Key(3)]
    public QuestWaveVictoryConditionType QuestWaveVictoryConditionType;

    /// <summary>Music of the wave.</summary>
    [Key(4)]
    public string BgmName = null!;

    /// <summary>Positions of the enemies.</summary>
    [Key(5)]
    public int PositionPatternId;

    [Key(6)]
    public TutorialQuestWaveEnemyMasterResponse[] Enemies = null!;

    [Key(7)]
    public BattleEpisodeResponse BeforEpisode = null!;

    [Key(8)]
    public BattleEpisodeResponse AfterEpisode = null!;
}
