using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Enemy;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Quest;

/// <summary>The full battle-quest master as tools and the initial master data carry it.</summary>
[MessagePackObject]
public class __ForEditorQuestMasterResponse : IQuestMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public int QuestGroupId { get; set; }

    /// <summary>Number within the group.</summary>
    [Key(3)]
    public int QuestNo { get; set; }

    [Key(4)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Recommended player rank.</summary>
    [Key(5)]
    public int AppropriateRank { get; set; }

    /// <summary>AP cost.</summary>
    [Key(6)]
    public int UseStamina { get; set; }

    [Key(7)]
    public int WaveCount { get; set; }

    [Key(8)]
    public int TimeLimit { get; set; }

    [Key(9)]
    public int PlayerExp { get; set; }

    /// <summary>Money reward.</summary>
    [Key(10)]
    public int Gil { get; set; }

    /// <summary>Release-condition texts.</summary>
    [Key(11)]
    public string[] ReleaseConditionsMessages { get; set; } = null!;

    /// <summary>Entry costs.</summary>
    [Key(12)]
    public SolvaneObjectResponse[] RequireItems { get; set; } = null!;

    /// <summary>Possible drops.</summary>
    [Key(13)]
    public QuestStageDropItemResponse[] DropItems { get; set; } = null!;

    /// <summary>Name of the quest's main enemy.</summary>
    [Key(14)]
    public string TopEnemyName { get; set; } = null!;

    [Key(15)]
    public string AdviceText { get; set; } = null!;

    /// <summary>Picture of the main enemy.</summary>
    [Key(16)]
    public QuorinAssetSourceResponse TopEnemyImage { get; set; } = null!;

    [Key(17)]
    public QuestEnemyElementResistanceResponse[] ElementResistances { get; set; } = null!;

    /// <summary>Enemy resistances by status-effect category.</summary>
    [Key(18)]
    public QuestEnemyStatusResistanceResponse[] StatusResistances { get; set; } = null!;

    /// <summary>Status-effect categories to warn about.</summary>
    [Key(19)]
    public int[] WarningStatusCategoryIds { get; set; } = null!;

    [Key(20)]
    public string GroupName { get; set; } = null!;

    /// <summary>Battle background.</summary>
    [Key(21)]
    public int BackgroundAssetId { get; set; }

    /// <summary>Music set.</summary>
    [Key(22)]
    public int QuestBattleBgmSetId { get; set; }

    [Key(23)]
    public QuestCpuPlayerMasterResponse[] CpuPlayers { get; set; } = null!;

    [Key(24)]
    public QuestRoleLimitationMasterResponse RoleLimitation { get; set; } = null!;

    /// <summary>First-clear reward.</summary>
    [Key(25)]
    public SolvaneObjectResponse FirstReward { get; set; } = null!;

    /// <summary>Matching and drop options.</summary>
    [Key(26)]
    public BattleQuestFlags BattleQuestFlags { get; set; }

    [Key(27)]
    public QuestGenre QuestGenre { get; set; }

    /// <summary>Party-power limit.</summary>
    [Key(28)]
    public int? PowerLimit { get; set; }

    /// <summary>Alpha mask of the main enemy's picture.</summary>
    [Key(29)]
    public QuorinAssetSourceResponse TopEnemyAlphaImage { get; set; } = null!;

    /// <summary>Recommended party power.</summary>
    [Key(30)]
    public int? RecommendedPower { get; set; }

    /// <summary>Caution text.</summary>
    [Key(31)]
    public string WarningText { get; set; } = null!;

    /// <summary>List label.</summary>
    [Key(33)]
    public string Header { get; set; } = null!;

    [IgnoreMember]
    public QuestType QuestType => QuestType.Battle;

    IList<SolvaneObjectResponse>? IQuestMasterResponse.RequireItems => RequireItems;

    bool IQuestMasterResponse.IsForceStart => false;
}

/// <summary>Every quest master table in one record.</summary>
[MessagePackObject]
public class AllQuestMasterResponse
{
    [Key(0)]
    public __ForEditorQuestMasterResponse[] BattleQuestMasters { get; set; } = null!;

    [Key(1)]
    public StoryQuestMasterResponse[] StoryQuestMasters { get; set; } = null!;

    [Key(2)]
    public MovieQuestMasterResponse[] MovieQuestMasters { get; set; } = null!;

    [Key(3)]
    public QuestMasterResponse[] QuestMasterRawResponse { get; set; } = null!;

    [Key(4)]
    public BattleQuestMasterRawResponse[] BattleQuestMasterRawResponse { get; set; } = null!;

    [Key(5)]
    public QuestWaveMasterResponse[] QuestWaveMasterResponse { get; set; } = null!;

    [Key(6)]
    public QuestRequireItemMasterResponse[] QuestRequireItemMasterResponse { get; set; } = null!;

    [Key(7)]
    public QuestStageDropMasterResponse[] QuestStageDropMasterResponse { get; set; } = null!;

    [Key(8)]
    public QuestWaveEnemyMasterResponse[] QuestWaveEnemyMasterResponse { get; set; } = null!;

    [Key(9)]
    public EnemyMasterResponse[] EnemyMasterResponse { get; set; } = null!;

    [Key(10)]
    public QuestDetailMasterResponse[] QuestDetailMasterResponse { get; set; } = null!;

    [Key(11)]
    public EnemySupportSkillMasterResponse[] EnemySupportSkillMasterResponse { get; set; } = null!;

    [Key(12)]
    public QuestCpuPlayerMasterResponse[] QuestCpuPlayerMasterResponse { get; set; } = null!;

    [Key(13)]
    public QuestRoleLimitationMasterResponse[] QuestRoleLimitationMasterResponse { get; set; } = null!;

    [Key(14)]
    public ReferenceQuestMasterRawResponse[] ReferenceQuestMasters { get; set; } = null!;
}

/// <summary>What a battle quest and one that stands in for another have in common.</summary>
public abstract class BattleQuestTerms
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Row of the role-limitation table that restricts the party's roles.</summary>
    [Key(2)]
    public int RoleLimitationId { get; set; }

    /// <summary>Set of CPU players that may fill empty party slots.</summary>
    [Key(3)]
    public int CpuPlayerSetId { get; set; }

    /// <summary>Recommended player rank.</summary>
    [Key(4)]
    public int AppropriateRank { get; set; }

    /// <summary>AP that starting the quest costs.</summary>
    [Key(5)]
    public int UseStamina { get; set; }

    /// <summary>Time limit of the quest as the master holds it.</summary>
    [Key(6)]
    public int TimeLimit { get; set; }

    /// <summary>Player experience the quest gives.</summary>
    [Key(7)]
    public int PlayerExp { get; set; }

    /// <summary>In-game money the quest gives.</summary>
    [Key(8)]
    public int Gil { get; set; }

    /// <summary>Music set of the battle.</summary>
    [Key(9)]
    public int QuestBattleBgmSetId { get; set; }

    /// <summary>How often the party may continue after a defeat.</summary>
    [Key(10)]
    public int MaxContinueCount { get; set; }

    /// <summary>Matching and drop options.</summary>
    [Key(11)]
    public BattleQuestFlags BattleQuestFlags { get; set; }

    [Key(12)]
    public int QuestStageDropSetId { get; set; }

    /// <summary>Pattern of the players' standing positions.</summary>
    [Key(13)]
    public int PlayerPositionPatternId { get; set; }

    /// <summary>Party-power limit.</summary>
    [Key(14)]
    public int? PowerLimit { get; set; }

    /// <summary>Recommended party power.</summary>
    [Key(15)]
    public int? RecommendedPower { get; set; }
}

/// <summary>Battle settings of a battle quest.</summary>
[MessagePackObject]
public class BattleQuestMasterRawResponse : BattleQuestTerms
{
    /// <summary>Party-power threshold.</summary>
    [Key(16)]
    public int? WarningPower { get; set; }

    /// <summary>Which power-boost classes apply to the quest.</summary>
    [Key(17)]
    public PowerBoostFlags PowerBoostFlags { get; set; }

    /// <summary>Class of an event quest.</summary>
    [Key(18)]
    public EventQuestDifficulty? EventQuestDifficulty { get; set; }
}

/// <summary>The quest that a reference quest resolved to.</summary>
[MessagePackObject]
public class GettingQuestByReferenceQuestResultResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }
}
