using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Quest;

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

[MessagePackObject]
public class ReferenceQuestMasterRawResponse : BattleQuestTerms
{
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

    [Key(13)]
    public string WarningText { get; set; } = null!;

    /// <summary>Header text of the quest.</summary>
    [Key(14)]
    public string Header { get; set; } = null!;

    [IgnoreMember]
    public QuestType QuestType => QuestType.Story;

    IList<SolvaneObjectResponse>? IQuestMasterResponse.RequireItems => RequireItems;
}
