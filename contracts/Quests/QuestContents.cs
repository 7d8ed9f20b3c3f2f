using MessagePack;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Quest;

/// <summary>Support skills that an enemy has within a level range.</summary>
[MessagePackObject]
public class EnemySupportSkillMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    /// <summary>Lowest level the row applies to.</summary>
    [Key(1)]
    public int LevelFrom { get; set; }

    /// <summary>Highest level the row applies to.</summary>
    [Key(2)]
    public int LevelTo { get; set; }

    [Key(3)]
    public int SupportSkillType { get; set; }

    /// <summary>The skill's rate value.</summary>
    [Key(4)]
    public int Rate { get; set; }
}

/// <summary>The base row of one battle quest at one difficulty.</summary>
[MessagePackObject]
public class QuestMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    /// <summary>Difficulty of this row.</summary>
    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Group the quest belongs to.</summary>
    [Key(3)]
    public int QuestGroupId { get; set; }

    /// <summary>Number of the quest inside its group.</summary>
    [Key(4)]
    public int QuestNo { get; set; }

    /// <summary>The quest is entered at once when a first clear unlocks it.</summary>
    [Key(5)]
    public bool IsForceStart { get; set; }

    /// <summary>Category of the first-clear reward.</summary>
    [Key(6)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>Id of the first-clear reward.</summary>
    [Key(7)]
    public int ObjectId { get; set; }

    /// <summary>Count of the first-clear reward.</summary>
    [Key(8)]
    public int Num { get; set; }

    /// <summary>Main, event or ticket quest.</summary>
    [Key(9)]
    public QuestGenre QuestGenre { get; set; }

    /// <summary>Warning text of the quest.</summary>
    [Key(10)]
    public string WarningText { get; set; } = null!;

    /// <summary>Header text of the quest.</summary>
    [Key(11)]
    public string Header { get; set; } = null!;
}

/// <summary>One mission of a quest at a difficulty, with its reward.</summary>
[MessagePackObject]
public class QuestMissionMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Mission number within the quest.</summary>
    [Key(2)]
    public int Order { get; set; }

    /// <summary>Mission text.</summary>
    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>Reward for achieving the mission.</summary>
    [Key(4)]
    public SolvaneObjectResponse RewardItem { get; set; } = null!;

    /// <summary>Normal or hard mission.</summary>
    [Key(5)]
    public QuestMissionType MissionType { get; set; }

    /// <summary>Quest id tied to the mission.</summary>
    [Key(6)]
    public int? UnlockQuestId { get; set; }

    /// <summary>Difficulty tied to the mission.</summary>
    [Key(7)]
    public QuestDifficulty? UnlockQuestDifficulty { get; set; }

    /// <summary>Kind of condition.</summary>
    [Key(8)]
    public QuestMissionConditionCategory MissionConditionCategory { get; set; }
}

/// <summary>One quest ticket that a quest at a difficulty requires to start.</summary>
[MessagePackObject]
public class QuestRequireItemMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public int TicketGroup { get; set; }

    /// <summary>Quest ticket id.</summary>
    [Key(3)]
    public int TicketId { get; set; }

    /// <summary>Number of tickets required.</summary>
    [Key(4)]
    public int Num { get; set; }

    public override string ToString() =>
        $"QuestId : {QuestId}|Difficulty : {Difficulty}|TicketGroup : {TicketGroup}|TicketId : {TicketId}|Num : {Num}|";
}

/// <summary>Which roles may take each of the four party slots of a quest.</summary>
[MessagePackObject]
public class QuestRoleLimitationMasterResponse
{
    /// <summary>Description of the limitation.</summary>
    [Key(0)]
    public string Desc { get; set; } = null!;

    /// <summary>Roles allowed in slot 1.</summary>
    [Key(1)]
    public QuestRoleLimitationSlotResponse Slot1 { get; set; } = null!;

    /// <summary>Roles allowed in slot 2.</summary>
    [Key(2)]
    public QuestRoleLimitationSlotResponse Slot2 { get; set; } = null!;

    /// <summary>Roles allowed in slot 3.</summary>
    [Key(3)]
    public QuestRoleLimitationSlotResponse Slot3 { get; set; } = null!;

    /// <summary>Roles allowed in slot 4.</summary>
    [Key(4)]
    public QuestRoleLimitationSlotResponse Slot4 { get; set; } = null!;

    /// <summary>Id of the limitation, referred to by ReferenceQuestMasterRawResponse.RoleLimitationId.</summary>
    [Key(5)]
    public int RoleLimitationId { get; set; }
}

/// <summary>One slot of a role limitation, one flag per role.</summary>
[MessagePackObject]
public class QuestRoleLimitationSlotResponse
{
    /// <summary>A fighter may take the slot.</summary>
    [Key(0)]
    public bool Fighter { get; set; }

    /// <summary>A sorcerer may take the slot.</summary>
    [Key(1)]
    public bool Sorcerer { get; set; }

    /// <summary>A healer may take the slot.</summary>
    [Key(2)]
    public bool Healer { get; set; }

    /// <summary>A hunter may take the slot.</summary>
    [Key(3)]
    public bool Hunter { get; set; }
}

/// <summary>One possible drop of a quest stage.</summary>
[MessagePackObject]
public class QuestStageDropItemResponse : IEquatable<QuestStageDropItemResponse>, IHasRankObject, IShopSellPrice
{
    /// <summary>Rank of the drop.</summary>
    [Key(0)]
    public int SerializedRank { get; set; }

    /// <summary>Shop sell price of the drop.</summary>
    [Key(1)]
    public int SerializedPrice { get; set; }

    /// <summary>The dropped object.</summary>
    [Key(2)]
    public SolvaneObjectResponse SolvaneObject { get; set; } = null!;

    [IgnoreMember]
    public int Rank => SerializedRank;

    /// <summary>Two drops are equal when they name the same object, whatever its count.</summary>
    public bool Equals(QuestStageDropItemResponse? other) =>
        SolvaneObject is { } mine && other?.SolvaneObject is { } theirs
        && mine.ObjectCategory == theirs.ObjectCategory && mine.ObjectId == theirs.ObjectId;

    public override bool Equals(object? obj) => Equals(obj as QuestStageDropItemResponse);

    public override int GetHashCode() => HashCode.Combine(SolvaneObject?.ObjectCategory, SolvaneObject?.ObjectId);
}

/// <summary>The drop list of a quest at a difficulty.</summary>
[MessagePackObject]
public class QuestStageDropMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The possible drops.</summary>
    [Key(2)]
    public QuestStageDropItemResponse[] Items { get; set; } = null!;
}

[MessagePackObject]
public class QuestTicketMasterResponse : IIconResource
{
    [Key(0)]
    public int TicketId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    /// <summary>Sort order in ticket lists.</summary>
    [Key(3)]
    public int Order { get; set; }

    /// <summary>The ticket can be sold at the bazaar.</summary>
    [Key(4)]
    public bool CanDeal { get; set; }

    /// <summary>The ticket is given back when the quest fails.</summary>
    [Key(5)]
    public bool IsReturnOnFail { get; set; }

    [Key(6)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>A ticket stack as the servers describe it.</summary>
[MessagePackObject]
public class QuestTicketResponse
{
    [Key(0)]
    public int TicketId { get; set; }

    /// <summary>Owning user id.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    [Key(2)]
    public int Num { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>The ticket can be sold at the bazaar.</summary>
    [Key(5)]
    public bool CanDeal { get; set; }
}

/// <summary>One enemy of one wave of a quest at a difficulty.</summary>
[MessagePackObject]
public class QuestWaveEnemyMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Wave the enemy belongs to.</summary>
    [Key(2)]
    public int WaveId { get; set; }

    /// <summary>Enemy master id.</summary>
    [Key(3)]
    public int EnemyId { get; set; }

    [Key(4)]
    public int EnemyLevel { get; set; }

    /// <summary>Normal enemy or boss.</summary>
    [Key(5)]
    public EnemyType EnemyType { get; set; }
}

/// <summary>One wave of a quest at a difficulty.</summary>
[MessagePackObject]
public class QuestWaveMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public int WaveId { get; set; }

    /// <summary>Kind of wave.</summary>
    [Key(3)]
    public QuestWaveBattleType QuestWaveBattleType { get; set; }
}

[MessagePackObject]
public class ReferenceQuestMasterRawResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Role limitation of the party.</summary>
    [Key(2)]
    public int RoleLimitationId { get; set; }

    /// <summary>Set of computer-controlled players.</summary>
    [Key(3)]
    public int CpuPlayerSetId { get; set; }

    [Key(4)]
    public int AppropriateRank { get; set; }

    /// <summary>Stamina cost.</summary>
    [Key(5)]
    public int UseStamina { get; set; }

    /// <summary>Battle time limit.</summary>
    [Key(6)]
    public int TimeLimit { get; set; }

    /// <summary>Player experience gained.</summary>
    [Key(7)]
    public int PlayerExp { get; set; }

    /// <summary>Gil gained.</summary>
    [Key(8)]
    public int Gil { get; set; }

    /// <summary>Battle music set.</summary>
    [Key(9)]
    public int QuestBattleBgmSetId { get; set; }

    /// <summary>Maximum continues.</summary>
    [Key(10)]
    public int MaxContinueCount { get; set; }

    [Key(11)]
    public BattleQuestFlags BattleQuestFlags { get; set; }

    [Key(12)]
    public int QuestStageDropSetId { get; set; }

    /// <summary>Positions of the party members.</summary>
    [Key(13)]
    public int PlayerPositionPatternId { get; set; }

    /// <summary>Power limit of the quest, if any.</summary>
    [Key(14)]
    public int? PowerLimit { get; set; }

    /// <summary>Recommended power, if any.</summary>
    [Key(15)]
    public int? RecommendedPower { get; set; }

    /// <summary>How the real quest is chosen.</summary>
    [Key(16)]
    public ReferenceQuestType ReferenceType { get; set; }

    /// <summary>Parameter of the reference kind.</summary>
    [Key(17)]
    public int OptionalValue { get; set; }

    /// <summary>Power warning threshold, if any.</summary>
    [Key(18)]
    public int? WarningPower { get; set; }
}

[MessagePackObject]
public class StoryQuestMasterResponse : IQuestMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public int QuestGroupId { get; set; }

    /// <summary>Number inside the group.</summary>
    [Key(4)]
    public int QuestNo { get; set; }

    [Key(5)]
    public bool IsKeyStory { get; set; }

    [Key(6)]
    public string StoryOutline { get; set; } = null!;

    /// <summary>Entered at once when a first clear unlocks it.</summary>
    [Key(7)]
    public bool IsForceStart { get; set; }

    /// <summary>Scenario script to play.</summary>
    [Key(8)]
    public int StoryId { get; set; }

    /// <summary>Texts of the unlock conditions.</summary>
    [Key(9)]
    public string[] ReleaseConditionsMessages { get; set; } = null!;

    /// <summary>Items required to start.</summary>
    [Key(10)]
    public SolvaneObjectResponse[] RequireItems { get; set; } = null!;

    /// <summary>First-clear reward.</summary>
    [Key(11)]
    public SolvaneObjectResponse FirstReward { get; set; } = null!;

    /// <summary>Main, event or ticket quest.</summary>
    [Key(12)]
    public QuestGenre QuestGenre { get; set; }

    /// <summary>Warning text of the quest.</summary>
    [Key(13)]
    public string WarningText { get; set; } = null!;

    /// <summary>Header text of the quest.</summary>
    [Key(14)]
    public string Header { get; set; } = null!;

    [IgnoreMember]
    public QuestType QuestType => QuestType.Story;

    IList<SolvaneObjectResponse>? IQuestMasterResponse.RequireItems => RequireItems;
}
