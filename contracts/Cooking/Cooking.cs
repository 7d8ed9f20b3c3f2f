using MessagePack;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.GuildUnion;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Cooking;

[MessagePackObject]
public class CookingDailyMissionResponse
{
    [Key(0)]
    public int MissionId { get; set; }

    /// <summary>Rank of the mission.</summary>
    [Key(1)]
    public CookingRank Rank { get; set; }

    [Key(2)]
    public string Title { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>Progress so far.</summary>
    [Key(4)]
    public int CurrentGaugeValue { get; set; }

    /// <summary>Progress needed.</summary>
    [Key(5)]
    public int MaxGaugeValue { get; set; }

    /// <summary>Deadline.</summary>
    [Key(6)]
    public DateTime LimitDate { get; set; }
}

[MessagePackObject]
public class CookingEatInfoResponse
{
    [Key(0)]
    public CookingFoodResponse Food { get; set; } = null!;

    /// <summary>The pot's satisfaction before and after eating.</summary>
    [Key(1)]
    public CookingSatisfactionGaugeResponse SatisfactionGauge { get; set; } = null!;

    /// <summary>The member named most valuable for this food.</summary>
    [Key(2)]
    public UserResponse MvpUser { get; set; } = null!;

    /// <summary>Materials that member put in.</summary>
    [Key(3)]
    public int MvpUserUseMaterialCount { get; set; }

    /// <summary>The pot's kind when the food was eaten.</summary>
    [Key(4)]
    public CookingPotType PotType { get; set; }

    /// <summary>The pot's jewels when the food was eaten.</summary>
    [Key(5)]
    public int PotJewelNum { get; set; }

    /// <summary>Reward for the satisfaction gained.</summary>
    [Key(6)]
    public SolvaneObjectResponse SatisfactionReward { get; set; } = null!;

    /// <summary>Text shown with the food.</summary>
    [Key(7)]
    public string Message { get; set; } = null!;

    /// <summary>The eater's reaction.</summary>
    [Key(8)]
    public CookingEmotionType EmotionType { get; set; }
}

[MessagePackObject]
public class CookingFoodResponse
{
    /// <summary>Id of the food.</summary>
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Quality of the food.</summary>
    [Key(2)]
    public CookingQuality Quality { get; set; }

    /// <summary>Score of the food.</summary>
    [Key(3)]
    public int Score { get; set; }

    /// <summary>The order was fully met.</summary>
    [Key(4)]
    public bool IsOrderComplete { get; set; }

    /// <summary>Normal materials used.</summary>
    [Key(5)]
    public int UseNormalMaterialNum { get; set; }

    /// <summary>Rare materials used.</summary>
    [Key(6)]
    public int UseRareMaterialNum { get; set; }

    /// <summary>Picture of the food.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse CookingFoodAssets { get; set; } = null!;

    /// <summary>Picture of the dish.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse CookingFoodDishAssets { get; set; } = null!;

    /// <summary>Id of this cooking.</summary>
    [Key(9)]
    public long HistoryId { get; set; }
}

[MessagePackObject]
public class CookingGuildRewardInfoResponse
{
    [Key(0)]
    public string GuildName { get; set; } = null!;

    /// <summary>The guild's points.</summary>
    [Key(1)]
    public int Point { get; set; }

    [Key(2)]
    public int NeedPoint { get; set; }

    /// <summary>The reward reached.</summary>
    [Key(3)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    [Key(4)]
    public SolvaneObjectResponse NextReward { get; set; } = null!;

    /// <summary>Id of this notice, compared as for the user reward.</summary>
    [Key(5)]
    public long Id { get; set; }
}

/// <summary>The reply that opens the cooking screens.</summary>
[MessagePackObject]
public class CookingHomeResponse
{
    /// <summary>Id of the cooking event.</summary>
    [Key(0)]
    public long EventId { get; set; }

    /// <summary>State of the event for this player.</summary>
    [Key(1)]
    public CookingEventStatus EventStatus { get; set; }

    /// <summary>Start of the event period.</summary>
    [Key(2)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the event period.</summary>
    [Key(3)]
    public DateTime ToDate { get; set; }

    /// <summary>The members of the player's guild and of the union's other guilds, with their points.</summary>
    [Key(4)]
    public CookingUnionUserResponse[] UnionUsers { get; set; } = null!;

    /// <summary>The current real-time state.</summary>
    [Key(5)]
    public CookingRealTimeResponse RealTime { get; set; } = null!;

    /// <summary>The cooking tutorial is shown when the screens open.</summary>
    [Key(6)]
    public bool IsTutorialUser { get; set; }

    /// <summary>Reward ladder of the user points.</summary>
    [Key(7)]
    public CookingRewardMasterResponse[] UserRewardMasters { get; set; } = null!;

    /// <summary>Reward ladder of the guild points.</summary>
    [Key(8)]
    public CookingRewardMasterResponse[] GuildRewardMaster { get; set; } = null!;

    /// <summary>Reward ladder of the union points.</summary>
    [Key(9)]
    public CookingRewardMasterResponse[] UnionRewardMaster { get; set; } = null!;

    [Key(10)]
    public GuildUnionRankMasterResponse UnionRankMaster { get; set; } = null!;
}

[MessagePackObject]
public class CookingLevelUpInfoResponse
{
    /// <summary>The pot went up a level.</summary>
    [Key(0)]
    public bool IsLevelUp { get; set; }

    /// <summary>The pot went up a rank.</summary>
    [Key(1)]
    public bool IsRankUp { get; set; }

    /// <summary>Id of this notice, compared as for the user reward.</summary>
    [Key(2)]
    public long Id { get; set; }
}

/// <summary>One entry of a pot's log.</summary>
[MessagePackObject]
public class CookingLogResponse
{
    /// <summary>Kind of entry.</summary>
    [Key(0)]
    public CookingLogCategory LogCategory { get; set; }

    /// <summary>The member who put materials in.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The material put in.</summary>
    [Key(2)]
    public int CookingMaterialId { get; set; }

    /// <summary>How many pieces.</summary>
    [Key(3)]
    public int Num { get; set; }

    /// <summary>A text of the entry.</summary>
    [Key(4)]
    public string Message { get; set; } = null!;
}

[MessagePackObject]
public class CookingMaterialEventQuestListResponse
{
    [Key(0)]
    public int EventId { get; set; }
}

/// <summary>One master row per material.</summary>
[MessagePackObject]
public class CookingMaterialMasterResponse : IHasRankObject
{
    /// <summary>Kind of material.</summary>
    [Key(0)]
    public CookingMaterialCategory CookingMaterialCategory { get; set; }

    [Key(1)]
    public int CookingMaterialId { get; set; }

    /// <summary>Rarity.</summary>
    [Key(2)]
    public CookingRank Rank { get; set; }

    /// <summary>Material for the union's food.</summary>
    [Key(3)]
    public bool IsUnionFood { get; set; }

    [Key(4)]
    public string Name { get; set; } = null!;

    [Key(5)]
    public string Desc { get; set; } = null!;

    /// <summary>Where it is obtained.</summary>
    [Key(6)]
    public CookingMaterialGetTypes GetTypes { get; set; }

    /// <summary>What it is used for.</summary>
    [Key(7)]
    public CookingMaterialUseTypes UseTypes { get; set; }

    /// <summary>Icon with frame, the material's object icon.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse IconWithFrame { get; set; } = null!;

    /// <summary>Icon without frame, drawn for a piece thrown into the pot.</summary>
    [Key(9)]
    public QuorinAssetSourceResponse IconWithoutFrame { get; set; } = null!;

    int IHasRankObject.Rank => (int)Rank;
}

/// <summary>A quest that drops a cooking material.</summary>
[MessagePackObject]
public class CookingMaterialQuestListResponse
{
    /// <summary>Difficulty of the quest.</summary>
    [Key(0)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public bool IsTicketQuest { get; set; }

    /// <summary>Priority of the entry in the list.</summary>
    [Key(3)]
    public int Priority { get; set; }

    /// <summary>The quest costs no stamina.</summary>
    [Key(4)]
    public bool IsApFree { get; set; }

    /// <summary>Tries left.</summary>
    [Key(5)]
    public int? ChallengableRestCount { get; set; }
}

[MessagePackObject]
public class CookingMaterialQuestSearchingResultResponse
{
    /// <summary>The events in which the material is obtained.</summary>
    [Key(0)]
    public CookingMaterialEventQuestListResponse[] EventQuestList { get; set; } = null!;

    /// <summary>The quests that drop it, in the same form as the accessory material search.</summary>
    [Key(1)]
    public AccessoryMaterialQuestListResponse[] QuestList { get; set; } = null!;

    /// <summary>The result of a search without hits.</summary>
    [IgnoreMember]
    public static readonly CookingMaterialQuestSearchingResultResponse Default = new() { EventQuestList = [], QuestList = [] };
}

[MessagePackObject]
public class CookingMaterialResponse
{
    /// <summary>The material's master row.</summary>
    [Key(0)]
    public int CookingMaterialId { get; set; }

    /// <summary>The count held.</summary>
    [Key(1)]
    public int Num { get; set; }
}

[MessagePackObject]
public class CookingPopUpInfoResponse
{
    /// <summary>A food was finished and eaten.</summary>
    [Key(0)]
    public CookingEatInfoResponse EatInfo { get; set; } = null!;

    /// <summary>User and guild rewards reached.</summary>
    [Key(1)]
    public CookingRewardInfoResponse RewardInfo { get; set; } = null!;

    /// <summary>The pot went up a level or a rank.</summary>
    [Key(2)]
    public CookingLevelUpInfoResponse LevelUpInfo { get; set; } = null!;

    /// <summary>Rewards shared out to guilds.</summary>
    [Key(3)]
    public CookingShareInfoResponse[] ShareInfo { get; set; } = null!;
}

/// <summary>The pots the player may cook in.</summary>
[MessagePackObject]
public class CookingPotChoiceResponse
{
    /// <summary>Material count shown for the player's own guild.</summary>
    [Key(0)]
    public int GuildCookingMaterialNum { get; set; }

    /// <summary>Material count shown for the union.</summary>
    [Key(1)]
    public int UnionCookingMaterialNum { get; set; }

    /// <summary>The pot of the player's guild and the pots of the union's other guilds.</summary>
    [Key(2)]
    public CookingPotResponse[] Pots { get; set; } = null!;
}

/// <summary>The state of one guild's pot.</summary>
[MessagePackObject]
public class CookingPotResponse
{
    /// <summary>The guild that owns the pot.</summary>
    [Key(0)]
    public long GuildId { get; set; }

    [Key(1)]
    public string GuildName { get; set; } = null!;

    /// <summary>Pot level.</summary>
    [Key(2)]
    public int Level { get; set; }

    /// <summary>Pot rank, a plain number.</summary>
    [Key(3)]
    public int Rank { get; set; }

    /// <summary>Kind of pot.</summary>
    [Key(4)]
    public CookingPotType Type { get; set; }

    /// <summary>Number of jewels on the pot's picture.</summary>
    [Key(5)]
    public int JewelNum { get; set; }

    /// <summary>The pot's points.</summary>
    [Key(6)]
    public int Point { get; set; }

    [Key(7)]
    public int SatisfactionGauge { get; set; }

    /// <summary>Satisfaction at which the gauge is full.</summary>
    [Key(8)]
    public int SatisfactionGaugeMax { get; set; }

    /// <summary>Pieces the current order needs in all.</summary>
    [Key(9)]
    public int RequiredMaterialNum { get; set; }

    /// <summary>The current order.</summary>
    [Key(10)]
    public int OrderId { get; set; }

    /// <summary>What is in the pot, by category and rank.</summary>
    [Key(11)]
    public GuildCookingMaterialResponse[] PotMaterials { get; set; } = null!;

    /// <summary>User ids of the members shown at the pot.</summary>
    [Key(12)]
    public uint[] CookingMemberUids { get; set; } = null!;

    /// <summary>What the order asks for.</summary>
    [Key(13)]
    public GuildCookingMaterialResponse[] OrderMaterials { get; set; } = null!;

    /// <summary>Face of the navigation character at the pot.</summary>
    [Key(14)]
    public CookingFacialExpressionType NaviFacialExpression { get; set; }

    /// <summary>What the navigation character says.</summary>
    [Key(15)]
    public string NaviMessage { get; set; } = null!;

    /// <summary>The union's points, measured against the union reward ladder.</summary>
    [Key(16)]
    public int UnionPoint { get; set; }

    /// <summary>Log entries of the pot.</summary>
    [Key(17)]
    public CookingLogResponse[] CookingLogs { get; set; } = null!;
}

/// <summary>The reply of GetCookingRealTimeAsync and CookingFoodAsync.</summary>
[MessagePackObject]
public class CookingRealTimeResponse
{
    /// <summary>State of the event.</summary>
    [Key(0)]
    public CookingEventStatus EventStatus { get; set; }

    /// <summary>The player's state.</summary>
    [Key(1)]
    public CookingUserResponse CookingUser { get; set; } = null!;

    /// <summary>The state of the pot of the requested guild.</summary>
    [Key(2)]
    public CookingPotResponse CookingPot { get; set; } = null!;

    /// <summary>Notices to show.</summary>
    [Key(3)]
    public CookingPopUpInfoResponse CookingPopUpInfo { get; set; } = null!;
}

[MessagePackObject]
public class CookingRewardInfoResponse
{
    [Key(0)]
    public CookingUserRewardInfoResponse UserReward { get; set; } = null!;

    [Key(1)]
    public CookingGuildRewardInfoResponse GuildReward { get; set; } = null!;
}

[MessagePackObject]
public class CookingRewardItemResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Whose points the reward counts.</summary>
    [Key(2)]
    public CookingRewardType RewardType { get; set; }

    [Key(3)]
    public int NeedPoint { get; set; }
}

/// <summary>One step of a ladder.</summary>
[MessagePackObject]
public class CookingRewardMasterResponse
{
    /// <summary>Id of the step.</summary>
    [Key(0)]
    public int RewardId { get; set; }

    /// <summary>Point total at which the step is reached.</summary>
    [Key(1)]
    public int Point { get; set; }

    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>The step repeats every Point points beyond the highest non-repeating step.</summary>
    [Key(3)]
    public bool IsLoop { get; set; }
}

[MessagePackObject]
public class CookingSatisfactionGaugeResponse
{
    [Key(0)]
    public int BeforeValue { get; set; }

    [Key(1)]
    public int AfterValue { get; set; }

    /// <summary>The gauge before and after eating, and its full value.</summary>
    [Key(2)]
    public int MaxValue { get; set; }
}

[MessagePackObject]
public class CookingShareInfoResponse
{
    /// <summary>The guild the reward went to.</summary>
    [Key(0)]
    public long GuildId { get; set; }

    [Key(1)]
    public string GuildName { get; set; } = null!;

    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Shares are listed in descending order of it.</summary>
    [Key(3)]
    public int Priority { get; set; }

    /// <summary>Id of this share.</summary>
    [Key(4)]
    public long Id { get; set; }
}

[MessagePackObject]
public class CookingUnionUserResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The member's points.</summary>
    [Key(1)]
    public int Point { get; set; }

    [Key(2)]
    public long GuildId { get; set; }

    [Key(3)]
    public string GuildName { get; set; } = null!;

    [Key(4)]
    public GuildRank GuildRank { get; set; }
}

[MessagePackObject]
public class CookingUserRankingResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The materials the user put in.</summary>
    [Key(1)]
    public int UseMaterialNum { get; set; }
}

[MessagePackObject]
public class CookingUserResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The cooking materials the player holds.</summary>
    [Key(1)]
    public CookingMaterialResponse[] Materials { get; set; } = null!;

    /// <summary>The player's points, measured against the user reward ladder.</summary>
    [Key(2)]
    public int UserPoint { get; set; }

    /// <summary>The guild's points, measured against the guild reward ladder.</summary>
    [Key(3)]
    public int GuildPoint { get; set; }

    [Key(4)]
    public int UnionPoint { get; set; }

    /// <summary>The player's daily cooking missions.</summary>
    [Key(5)]
    public CookingDailyMissionResponse[] DailyMissions { get; set; } = null!;
}

[MessagePackObject]
public class CookingUserRewardInfoResponse
{
    [Key(0)]
    public string UserName { get; set; } = null!;

    [Key(1)]
    public RoleType UserRoleType { get; set; }

    /// <summary>Materials the player has put in.</summary>
    [Key(2)]
    public int UseMaterialCount { get; set; }

    [Key(3)]
    public int NeedMaterialNum { get; set; }

    /// <summary>The reward reached.</summary>
    [Key(4)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    [Key(5)]
    public SolvaneObjectResponse NextReward { get; set; } = null!;

    /// <summary>Id of this notice.</summary>
    [Key(6)]
    public long Id { get; set; }
}

/// <summary>A stack of materials in a pot or in an order.</summary>
[MessagePackObject]
public class GuildCookingMaterialResponse
{
    [Key(0)]
    public CookingMaterialCategory Category { get; set; }

    [Key(1)]
    public CookingRank Rank { get; set; }

    /// <summary>Pieces.</summary>
    [Key(2)]
    public int Num { get; set; }

    /// <summary>A user id.</summary>
    [Key(3)]
    public uint Uid { get; set; }
}
