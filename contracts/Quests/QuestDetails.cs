using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Quest;

/// <summary>A quest that plays a movie.</summary>
[MessagePackObject]
public class MovieQuestMasterResponse : IQuestMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public int QuestGroupId { get; set; }

    [Key(4)]
    public int QuestNo { get; set; }

    [Key(5)]
    public bool IsKeyStory { get; set; }

    /// <summary>The quest starts by itself.</summary>
    [Key(6)]
    public bool IsForceStart { get; set; }

    /// <summary>The movie to play.</summary>
    [Key(7)]
    public int MovieId { get; set; }

    /// <summary>Texts that describe how the quest is released.</summary>
    [Key(8)]
    public string[] ReleaseConditionsMessages { get; set; } = null!;

    [Key(9)]
    public SolvaneObjectResponse[] RequireItems { get; set; } = null!;

    /// <summary>The reward of the first clear.</summary>
    [Key(10)]
    public SolvaneObjectResponse FirstReward { get; set; } = null!;

    /// <summary>Main, event or ticket quest.</summary>
    [Key(11)]
    public QuestGenre QuestGenre { get; set; }

    /// <summary>A warning shown before the quest is started.</summary>
    [Key(12)]
    public string WarningText { get; set; } = null!;

    /// <summary>The header of the quest's details.</summary>
    [Key(13)]
    public string Header { get; set; } = null!;

    [IgnoreMember]
    public QuestType QuestType => QuestType.Movie;

    IList<SolvaneObjectResponse>? IQuestMasterResponse.RequireItems => RequireItems;
}

/// <summary>The music cues of a quest battle.</summary>
[MessagePackObject]
public class QuestBattleBgmSetMasterResponse
{
    [Key(0)]
    public int QuestBattleBgmSetId { get; set; }

    /// <summary>Played while the party waits.</summary>
    [Key(1)]
    public string WaitingBgmName { get; set; } = null!;

    /// <summary>Played when the battle starts on a wave that is not a boss wave.</summary>
    [Key(2)]
    public string NormalWaveBgmName { get; set; } = null!;

    /// <summary>The cue of additional bonus waves.</summary>
    [Key(3)]
    public string BonusWaveBgmName { get; set; } = null!;

    /// <summary>The cue of additional encounter waves.</summary>
    [Key(4)]
    public string EncountWaveBgmName { get; set; } = null!;

    /// <summary>Played for boss waves.</summary>
    [Key(5)]
    public string BossWaveBgmName { get; set; } = null!;

    /// <summary>When not empty, played once.</summary>
    [Key(6)]
    public string LastHalfFinalBossWaveBgmName { get; set; } = null!;
}

/// <summary>A clear-reward list that repeats for a period.</summary>
[MessagePackObject]
public class QuestClearLoopRewardMasterResponse
{
    /// <summary>The repeating reward.</summary>
    [Key(0)]
    public int QuestClearLoopRewardId { get; set; }

    [Key(1)]
    public int QuestClearRewardItemId { get; set; }

    [Key(2)]
    public int QuestId { get; set; }

    [Key(3)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Start of the period.</summary>
    [Key(4)]
    public DateTime FromDateTime { get; set; }

    /// <summary>End of the period.</summary>
    [Key(5)]
    public DateTime ToDateTime { get; set; }
}

/// <summary>A clear-reward list that a quest grants once.</summary>
[MessagePackObject]
public class QuestClearOnetimeRewardMasterResponse
{
    /// <summary>The one-time reward.</summary>
    [Key(0)]
    public int QuestClearOnetimeRewardId { get; set; }

    [Key(1)]
    public int QuestClearRewardItemId { get; set; }

    [Key(2)]
    public int QuestId { get; set; }

    [Key(3)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>When the row comes into force.</summary>
    [Key(4)]
    public DateTime FromDateTime { get; set; }
}

/// <summary>One reward of a clear-reward list.</summary>
[MessagePackObject]
public class QuestClearRewardItemMasterResponse
{
    /// <summary>The reward list the row belongs to.</summary>
    [Key(0)]
    public int QuestClearRewardItemId { get; set; }

    /// <summary>The number of clears at which the reward is earned.</summary>
    [Key(1)]
    public int ClearNum { get; set; }

    [Key(2)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>The reward object within its category.</summary>
    [Key(3)]
    public int ObjectId { get; set; }

    /// <summary>How many are granted.</summary>
    [Key(4)]
    public int ObjectNum { get; set; }
}

[MessagePackObject]
public class QuestDetailMasterResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public string AdviceText { get; set; } = null!;

    /// <summary>The status-effect categories the player is warned about.</summary>
    [Key(3)]
    public string WarningCategoryIds { get; set; } = null!;

    public override string ToString() =>
        $"QuestId : {QuestId}|Difficulty : {Difficulty}|AdviceText : {AdviceText}|WarningCategoryIds : {WarningCategoryIds}|";
}

[MessagePackObject]
public class QuestGroupMasterResponse
{
    [Key(0)]
    public int QuestGroupId { get; set; }

    /// <summary>The group's name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The battle background of the group's quests.</summary>
    [Key(2)]
    public int BackgroundAssetId { get; set; }

    /// <summary>The training-battle group that goes with the quest group.</summary>
    [Key(3)]
    public int? TrainingBattleGroupId { get; set; }
}
