using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Quest;

/// <summary>A quest battle that is still running for the player.</summary>
[MessagePackObject]
public class ExecutingBattleQuestResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The battle field on the battle server.</summary>
    [Key(3)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>The battle server that hosts it.</summary>
    [Key(4)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    /// <summary>The lobby room the battle started from.</summary>
    [Key(5)]
    public string LobbyRoomid { get; set; } = null!;
}

/// <summary>The result of reading a story quest or watching a movie quest.</summary>
[MessagePackObject]
public class StoryOrMovieQuestResultResponse : IQuestFinalizerResponse
{
    /// <summary>Quests the reading unlocked.</summary>
    [Key(0)]
    public UserQuestUnlockStatusResponse[] UnlockedQuestResponses { get; set; } = null!;

    /// <summary>Refreshed player data.</summary>
    [Key(1)]
    public SolvaneUserDataResponse UserData { get; set; } = null!;

    /// <summary>This was the first reading.</summary>
    [Key(2)]
    public bool IsFirstClear { get; set; }
}

/// <summary>One quest of an event or rare-monster group as open to the player.</summary>
[MessagePackObject]
public class UnlockedEventQuestResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The quest costs no stamina.</summary>
    [Key(2)]
    public bool IsApFree { get; set; }

    /// <summary>Challenges left, when the quest limits them.</summary>
    [Key(3)]
    public int? ChallengableRestCount { get; set; }

    /// <summary>Moment from which the quest can be chosen, if set.</summary>
    [Key(4)]
    public DateTime? SelectableFromDate { get; set; }

    /// <summary>The quest's warning text is shown.</summary>
    [Key(5)]
    public bool IsShowWarningText { get; set; }
}

/// <summary>One of the player's saved lobby invitation texts.</summary>
[MessagePackObject]
public class UserLobbyInvitationTextResponse
{
    /// <summary>Owning user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Number of the text slot.</summary>
    [Key(1)]
    public int TextNo { get; set; }

    [Key(2)]
    public string Text { get; set; } = null!;
}

/// <summary>The state of one treasure symbol of a main-quest area map.</summary>
[MessagePackObject]
public class UserMainQuestAreaMapTreasureResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    /// <summary>Treasure symbol number inside the area.</summary>
    [Key(2)]
    public int SymbolNo { get; set; }

    [Key(3)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Locked, unseen, unopened or opened.</summary>
    [Key(4)]
    public UserMainQuestAreaMapTreasureStatus State { get; set; }
}

/// <summary>One main-quest trigger article and whether the player still has to read it.</summary>
[MessagePackObject]
public class UserMainQuestTriggerArticleResponse
{
    [Key(0)]
    public int TriggerId { get; set; }

    /// <summary>The article still has to be shown to the player.</summary>
    [Key(1)]
    public bool IsRequiredRead { get; set; }
}

/// <summary>The player's counter for one repeating clear reward, compared like the one-time counter.</summary>
[MessagePackObject]
public class UserQuestClearLoopRewardStatusResponse
{
    /// <summary>Repeating clear reward id.</summary>
    [Key(0)]
    public int QuestClearLoopRewardId { get; set; }

    [Key(1)]
    public int ClearNum { get; set; }
}

/// <summary>The player's counter for one one-time clear reward.</summary>
[MessagePackObject]
public class UserQuestClearOnetimeRewardStatusResponse
{
    /// <summary>One-time clear reward id.</summary>
    [Key(0)]
    public int QuestClearOnetimeRewardId { get; set; }

    [Key(1)]
    public int ClearNum { get; set; }

    /// <summary>Every item of the reward has been reached.</summary>
    [Key(2)]
    public bool IsAllCleared { get; set; }
}

/// <summary>The player's progress in one quest at one difficulty.</summary>
[MessagePackObject]
public class UserQuestStatusResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Order numbers of the achieved missions.</summary>
    [Key(2)]
    public int[] AchievedMissionOrders { get; set; } = null!;

    [Key(3)]
    public QuestState State { get; set; }
}

/// <summary>One quest ticket stack the player owns.</summary>
[MessagePackObject]
public class UserQuestTicketResponse : ISolvaneObjectUserData<int>
{
    [Key(0)]
    public int TicketId { get; set; }

    /// <summary>Owning user id.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>Tickets owned.</summary>
    [Key(2)]
    public int Num { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>The ticket can be sold at the bazaar.</summary>
    [Key(5)]
    public bool CanDeal { get; set; }

    [IgnoreMember]
    public int Key => TicketId;
}

/// <summary>A quest that has just been unlocked.</summary>
[MessagePackObject]
public class UserQuestUnlockStatusResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }
}

[MessagePackObject]
public class WaveEnemyPositionResponseForUIEditor
{
    [Key(0)]
    public int Position { get; set; }

    [Key(1)]
    public int EnemyId { get; set; }
}

[MessagePackObject]
public class WaveEnemyResponseForUIEditor
{
    [Key(0)]
    public int PositionPatternId { get; set; }

    [Key(1)]
    public WaveEnemyPositionResponseForUIEditor[] Enemies { get; set; } = null!;
}

/// <summary>One main-quest area at one difficulty.</summary>
[MessagePackObject]
public class WorldIdAndAreaIdAndDifficultyResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    [Key(2)]
    public QuestDifficulty Difficulty { get; set; }
}
