using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Share.Responses.Battle;

[MessagePackObject]
public class BattleResultMissionResponse
{
    [Key(0)]
    public int Order { get; set; }

    [Key(1)]
    public bool ClearThisTime { get; set; }
}

[MessagePackObject]
public class BattleResultPointResponse
{
    /// <summary>The amount.</summary>
    [Key(0)]
    public long Point { get; set; }

    /// <summary>The boost, when one applied.</summary>
    [Key(1)]
    public int? BoostEffectValue { get; set; }
}

[MessagePackObject]
public class BattleResultResponse : IQuestFinalizerResponse
{
    [Key(0)]
    public bool IsValid { get; set; }

    /// <summary>The quest that was played.</summary>
    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The quest was cleared.</summary>
    [Key(3)]
    public bool IsClear { get; set; }

    /// <summary>The party members.</summary>
    [Key(4)]
    public BattleResultUserInfoResponse[] Users { get; set; } = null!;

    /// <summary>Player experience gained, without boost.</summary>
    [Key(5)]
    public long UserExp { get; set; }

    /// <summary>Gil gained, without boost.</summary>
    [Key(6)]
    public long Gil { get; set; }

    /// <summary>Job points gained, without boost.</summary>
    [Key(7)]
    public int JobPoint { get; set; }

    /// <summary>Every reward the player obtained, of all categories.</summary>
    [Key(8)]
    public BattleResultRewardResponse[] DropRewards { get; set; } = null!;

    [Key(9)]
    public BattleResultRewardResponse[] HostRewards { get; set; } = null!;

    /// <summary>Accessory recipes released by this result.</summary>
    [Key(10)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>Characters obtained, with the rewards given for excess levels and skill levels.</summary>
    [Key(11)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;

    /// <summary>Character experience gained, without boost.</summary>
    [Key(12)]
    public long TotalCharacterExp { get; set; }

    /// <summary>The role played.</summary>
    [Key(13)]
    public RoleType UseRoleType { get; set; }

    /// <summary>The quest's missions that are cleared.</summary>
    [Key(14)]
    public BattleResultMissionResponse[] Missions { get; set; } = null!;

    /// <summary>Player experience before the battle.</summary>
    [Key(15)]
    public long BeforUserExp { get; set; }

    /// <summary>The player after the battle.</summary>
    [Key(16)]
    public UserResponse AfterUser { get; set; } = null!;

    /// <summary>Experience of the party's characters, one per deck position.</summary>
    [Key(17)]
    public BattleResultUserCharacterExpResponse[] UserCharacterExps { get; set; } = null!;

    /// <summary>The player's characters after the battle.</summary>
    [Key(18)]
    public CharacterResponse[] AfterUserCharacters { get; set; } = null!;

    /// <summary>When present, replace the accessory list.</summary>
    [Key(19)]
    public AccessoryResponse[] AfterUserAccessories { get; set; } = null!;

    /// <summary>When present, replace the growth material list.</summary>
    [Key(20)]
    public GrowMaterialResponse[] AfterGrowMaterials { get; set; } = null!;

    /// <summary>When present, replace the accessory material list.</summary>
    [Key(21)]
    public AccessoryMaterialResponse[] AfterAccessoryMaterials { get; set; } = null!;

    [Key(22)]
    public long? ChatRoomId { get; set; }

    /// <summary>Quest statuses after the battle.</summary>
    [Key(23)]
    public UserQuestStatusResponse[] UserQuestStatusResponse { get; set; } = null!;

    /// <summary>Area-map treasure states.</summary>
    [Key(24)]
    public UserMainQuestAreaMapTreasureResponse[] UserMainQuestAreaMapTreasureResponse { get; set; } = null!;

    [Key(25)]
    public UserQuestUnlockStatusResponse[] UnlockedQuestResponses { get; set; } = null!;

    /// <summary>Player data changed by the quest's rewards.</summary>
    [Key(26)]
    public SolvaneUserDataResponse UserDataOfQuestRewards { get; set; } = null!;

    [Key(27)]
    public string Log { get; set; } = null!;

    /// <summary>Friend points gained, without boost.</summary>
    [Key(28)]
    public long FriendPoint { get; set; }

    /// <summary>This is the first clear of the quest at this difficulty.</summary>
    [Key(29)]
    public bool IsFirstClear { get; set; }

    /// <summary>Trigger-article states.</summary>
    [Key(30)]
    public UserMainQuestTriggerArticleResponse[] UserTriggerArticleResponses { get; set; } = null!;

    /// <summary>Flags of the result, handed to the quest finaliser.</summary>
    [Key(31)]
    public QuestBattleResultFlags QuestBattleResultFlags { get; set; }

    /// <summary>Play evaluations earned in the battle.</summary>
    [Key(32)]
    public GoisuResultResponse[] GoisuResultResponses { get; set; } = null!;

    /// <summary>Drop boost in force.</summary>
    [Key(33)]
    public int? DropBoostEffectValue { get; set; }

    /// <summary>One-time quest-clear reward statuses.</summary>
    [Key(34)]
    public UserQuestClearOnetimeRewardStatusResponse[] UserQuestClearOnetimeRewardStatusResponses { get; set; } = null!;

    /// <summary>Repeating quest-clear reward statuses.</summary>
    [Key(35)]
    public UserQuestClearLoopRewardStatusResponse[] UserQuestClearLoopRewardStatusResponses { get; set; } = null!;

    /// <summary>Boost applied to the evaluation points.</summary>
    [Key(36)]
    public int? GoisuPointBoostEffectValue { get; set; }

    /// <summary>Player experience gained, boost included.</summary>
    [Key(37)]
    public BattleResultPointResponse UserExpWithBoost { get; set; } = null!;

    /// <summary>Gil gained, boost included.</summary>
    [Key(38)]
    public BattleResultPointResponse GilWithBoost { get; set; } = null!;

    /// <summary>Job points gained, boost included.</summary>
    [Key(39)]
    public BattleResultPointResponse JobPointWithBoost { get; set; } = null!;

    /// <summary>Character experience gained, boost included.</summary>
    [Key(40)]
    public BattleResultPointResponse TotalCharacterExpWithBoost { get; set; } = null!;

    /// <summary>Friend points gained, boost included.</summary>
    [Key(41)]
    public BattleResultPointResponse FriendPointWithBoost { get; set; } = null!;

    /// <summary>The chat fortune is available.</summary>
    [Key(42)]
    public bool IsChatOmikujiAvailable { get; set; }
}

[MessagePackObject]
public class BattleResultRewardResponse
{
    /// <summary>The object given.</summary>
    [Key(0)]
    public SolvaneObjectResponse Item { get; set; } = null!;

    /// <summary>The treasure box it is shown in.</summary>
    [Key(1)]
    public QuestBattleRewardBoxType BoxType { get; set; }

    /// <summary>Why it was given.</summary>
    [Key(2)]
    public QuestBattleRewardCategory RewardCategory { get; set; }

    /// <summary>For a Luck reward, the uid of the party member whose luck earned it.</summary>
    [Key(3)]
    public uint? LuckRewardOwnerUid { get; set; }
}

/// <summary>One character of the player's party.</summary>
[MessagePackObject]
public class BattleResultUserCharacterExpResponse
{
    /// <summary>Slot in the deck, 1 to 10.</summary>
    [Key(0)]
    public int DeckPosition { get; set; }

    [Key(1)]
    public int CharacterId { get; set; }

    [Key(2)]
    public long BeforExp { get; set; }

    [Key(3)]
    public long AfterExp { get; set; }

    /// <summary>Skill levels gained.</summary>
    [Key(4)]
    public int IncreasedRawSkillLevel { get; set; }
}

/// <summary>One party member.</summary>
[MessagePackObject]
public class BattleResultUserInfoResponse
{
    /// <summary>The member's user card.</summary>
    [Key(0)]
    public UserInfoListItemResponse UserData { get; set; } = null!;

    /// <summary>Place in the party.</summary>
    [Key(1)]
    public int Position { get; set; }

    /// <summary>The job played.</summary>
    [Key(2)]
    public int BattleJobId { get; set; }

    [Key(3)]
    public int Luck { get; set; }

    /// <summary>Friend-meter points before the battle.</summary>
    [Key(4)]
    public int? MeterBefor { get; set; }

    /// <summary>Friend-meter points after the battle.</summary>
    [Key(5)]
    public int? MeterAfter { get; set; }

    /// <summary>Number of friend-meter completions before the battle.</summary>
    [Key(6)]
    public int? MeterMaxCountBefor { get; set; }

    /// <summary>Number of completions after the battle.</summary>
    [Key(7)]
    public int? MeterMaxCountAfter { get; set; }

    /// <summary>Today's friend-meter points are already complete.</summary>
    [Key(8)]
    public bool? MeterHasCompletedTodaysPoints { get; set; }

    /// <summary>Luck added on top of Luck.</summary>
    [Key(9)]
    public int AdditionalLuck { get; set; }
}

[MessagePackObject]
public class ExecutingBattleResponse
{
    [Key(0)]
    public ExecutingBattleQuestResponse ExecutingQuest { get; set; } = null!;

    [Key(1)]
    public ExecutingColosseumBattleResponse ExecutingColosseumBattle { get; set; } = null!;
}

/// <summary>One play evaluation.</summary>
[MessagePackObject]
public class GoisuResultResponse
{
    /// <summary>Which evaluation.</summary>
    [Key(0)]
    public GoisuId Id { get; set; }

    /// <summary>Evaluation points earned.</summary>
    [Key(1)]
    public uint Point { get; set; }

    [Key(2)]
    public GoisuGrade Grade { get; set; }

    /// <summary>How the evaluation was measured.</summary>
    [Key(3)]
    public GoisuEvaluationType EvaluationType { get; set; }

    /// <summary>Numbers of the evaluation.</summary>
    [Key(4)]
    public int[] Args { get; set; } = null!;
}
