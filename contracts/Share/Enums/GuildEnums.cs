/*
 * Holds the value sets for guilds, chat, friends, colosseum, guild battles and matching lobbies.
 * Nothing is computed here: an operation reports its outcome as one of the result enums, and state
 * enums such as GuildBattleMatchingStatus describe where a process stands. Zero does not mean the
 * same thing throughout: it is success in many lobby results, unprocessed in the friend results,
 * and undefined in types that start at 1. Check the particular type before relying on a default
 * value.
 */
namespace Solvane.Share.Enums;

public enum Atmosphere
{
    [Term(Term.Shared.NotSetting)]
    None = 0,

    [Term(Term.Guild.EveryoneLively)]
    Lively = 1,

    [Term(Term.Guild.Relaxed)]
    Relaxed = 2,

    [Term(Term.Guild.Intense)]
    Hardcore = 3,

    [Term(Term.Guild.QuestFocused)]
    QuestFocused = 4,

    [Term(Term.Guild.GuildBattleFocused)]
    GuildBattleFocused = 5,
}

/// <summary>
/// Independent bits, so a message can carry several: Hidden | Temporary is 5. Test single bits
/// rather than comparing for equality.
/// </summary>
[Flags]
public enum ChatMessageFlags
{
    None = 0,
    Hidden = 1,
    Vanished = 2,
    Temporary = 4,
}

/// <summary>
/// Numbering starts at 1 and skips 16 and 17, so a received number may match no member. Handle
/// unknown values in a default branch instead of indexing an array by type.
/// </summary>
public enum ChatMessageType
{
    Text = 1,
    Stamp = 2,
    Present = 3,
    EmphaticText = 4,
    QuestSet = 5,
    RoomInvited = 6,
    RoomLeft = 7,
    RoomIconChanged = 8,
    RoomNameChanged = 9,
    Note = 10,
    NotFriend = 11,
    LobbyInvitation = 12,
    ShareNews = 13,
    LobbyStoryPlaying = 14,
    FriendBattleInvitation = 15,
    BotText = 18,
    BotStamp = 19,
    InformationWithoutTimestamp = 98,
    Information = 99,
}

public enum ChatNotificationTargetType
{
    AllUser = 0,
    Friend = 1,
    Favorite = 2,
}

public enum ChatPingType
{
    MessageWriting = 1,
    MessageNotWriting = 2,
}

[Flags]
public enum ChatRoomFlags
{
    None = 0,
    HiddenInLists = 1,
}

public enum ColosseumBattleResultType
{
    [Label("未判定")]
    Undecided = 0,

    [Label("勝利")]
    Victory = 1,

    [Label("敗北")]
    Defeat = 2,
}

/// <summary>
/// Declared from highest to lowest, while the numbers rise from Bronze (100) to Purple (400).
/// Sorting by value therefore puts Bronze first.
/// </summary>
public enum ColosseumBattleRewardBoxType
{
    Purple = 400,
    Gold = 300,
    Silver = 200,
    Bronze = 100,
}

public enum ColosseumPowerLimit
{
    [Label("2000制限")]
    Limit2000 = 2000,

    [Label("3000制限")]
    Limit3000 = 3000,

    [Label("4000制限")]
    Limit4000 = 4000,

    /// <summary>
    /// Equal to int.MaxValue, so a check such as power &lt;= (int)limit passes for any int without
    /// a special case. Adding to it overflows. Zero is not a member, so an unset field does not
    /// mean unlimited.
    /// </summary>
    [Label("無制限")]
    None = 2147483647,
}

/// <summary>
/// Elements are numbered in sequence here, not as the bits of Elements. Water is 3, which cast to
/// Elements would read as Fire | Thunder, so map the members one by one.
/// </summary>
public enum ColosseumSpecialEffectType
{
    Fire = 1,
    Thunder = 2,
    Water = 3,
    Light = 4,
    Dark = 5,
    Confusion = 6,
    Paralysis = 7,
    Sleep = 8,
    Blindness = 9,
    Curse = 10,
    Poison = 11,
}

/// <summary>
/// Apart from SmallerThan4, each value is the lower bound of its segment. The segment for a count
/// is the largest value not above it: 7 entries give LargerEqualsThan6, and 3 entries give
/// SmallerThan4 (1). A count of 0 lies below them all.
/// </summary>
public enum EntryNumRewardSegment
{
    SmallerThan4 = 1,
    LargerEqualsThan4 = 4,
    LargerEqualsThan6 = 6,
    LargerEqualsThan8 = 8,
    LargerEqualsThan10 = 10,
}

public enum Experience
{
    [Term(Term.Shared.NotSetting)]
    Anyone = 0,

    [Term(Term.Guild.ExperienceBeginner)]
    Beginner = 1,

    [Term(Term.Guild.ExperienceIntermediate)]
    Intermediate = 2,

    [Term(Term.Guild.ExperienceExpert)]
    Expert = 3,
}

public enum FeelingType
{
    /// <summary>
    /// Only this member has a label at index 2. The other feelings define just index 0 and index 1,
    /// which is often a shorter wording, so a lookup at index 2 needs a fallback.
    /// </summary>
    [Label("未設定"), Label("未設定", 1), Label("不設定心情", 2)]
    NotSet = 0,

    [Label("クエスト誘って"), Label("クエ誘って", 1)]
    InviteMeToQuests = 1,

    [Label("イベクエ周回中"), Label("イベ周回中", 1)]
    RepeatingEventQuests = 2,

    [Label("ギルバト中"), Label("ギルバト中", 1)]
    InGuildBattle = 3,

    [Label("寝落ちするかも"), Label("するかも", 1)]
    MightFallAsleep = 4,

    [Label("初心者です"), Label("初心者です", 1)]
    Beginner = 5,

    [Label("ソロプレイ中"), Label("ソロプレイ", 1)]
    PlayingSolo = 6,

    [Label("コロシアム中"), Label("コロバト中", 1)]
    InColosseum = 7,

    [Label("アクセ作成中"), Label("作成中", 1)]
    CraftingAccessories = 8,

    [Label("離席中"), Label("離席中", 1)]
    Away = 9,

    [Label("トークしたい"), Label("したい", 1)]
    WantToTalk = 10,
}

public enum FriendAllRequestResultType
{
    Unprocessed = 0,
    Befriended = 100,
    PartlyBefriended = 110,
    Rejected = 120,
    PartlyRejected = 130,
    OwnFriendLimit = 140,
    AllFailed = 200,
}

public enum FriendApproveType
{
    NoRequest = 0,
    AwaitingApproval = 1,
    Requesting = 2,
    AlreadyFriends = 3,
}

/// <summary>
/// Values 10 to 14 name actions that took effect, and those from 30 up give reasons why a request
/// did not go through. Unprocessed (0) belongs to neither group.
/// </summary>
public enum FriendRequestResultType
{
    Unprocessed = 0,
    RequestSent = 10,
    Befriended = 11,
    Unfriended = 12,
    Rejected = 13,
    Withdrawn = 14,
    AlreadyRequested = 30,
    AlreadyFriends = 31,
    NotFriends = 32,
    TargetIsSelf = 33,
    NoRequest = 34,
    TargetFriendLimit = 35,
    OwnFriendLimit = 36,
    Blacklisted = 37,
    RequesterRequestLimit = 38,
    ApproverRequestLimit = 39,
    AlreadyApproved = 40,
}

public enum GuildBattleEventClassType
{
    [Label("未エントリー")]
    None = 0,

    [Label("中級")]
    Middle = 1,

    [Label("上級")]
    High = 2,
}

public enum GuildBattleEventType
{
    [Label("イベント非開催")]
    Normal = 0,

    [Label("総力決戦")]
    Ranking = 1,

    [Label("ラグナロク")]
    Ragnarok = 2,
}

public enum GuildBattleFieldType
{
    None = 0,

    [Label("A")]
    Ace = 1,

    [Label("B")]
    Normal1 = 2,

    [Label("C")]
    Normal2 = 3,

    [Label("D")]
    Sub = 4,
}

/// <summary>
/// Numbers follow the course of a battle, with gaps between them. NoMatching (70) lies above
/// Finished (60), so a check for &gt;= Finished also catches guilds that never got an opponent.
/// </summary>
public enum GuildBattleMatchingStatus
{
    NoEntry = 0,
    WaitingMatching = 10,
    Matching = 20,
    InPreparation = 30,
    WaitingStart = 35,
    Opening = 40,
    TounamentBattleCommit = 45,
    Interlude = 50,
    WaitingRestart = 55,
    Finished = 60,
    NoMatching = 70,
}

public enum GuildBattleResultType
{
    None = 0,
    Win = 1,
    Lose = 2,
}

public enum GuildBattleSectionType
{
    Battle = 1,
    Interlude = 2,
}

public enum GuildBattleSegment
{
    None = 0,
    First = 1,
    Last = 2,
}

public enum GuildBattleSituationState
{
    None = 0,
    Winning = 1,
    Losing = 2,
    Close = 3,
}

public enum GuildBattleType
{
    Normal = 1,
}

public enum GuildPromptConditionCategory
{
    Home = 1,
    QuestAreaMap1 = 2,
    QuestAreaMap2 = 3,
}

/// <summary>
/// D is 0, so an unset rank reads as the lowest one. Higher ranks have higher numbers and can be
/// compared directly.
/// </summary>
public enum GuildRank
{
    D = 0,
    C = 10,
    B = 20,
    A = 30,
    S = 40,
}

public enum GuildUnionMissionStatus
{
    NotAchieved = 0,
    Achieved = 1,
    Received = 2,
}

public enum GuildUnionMissionTermCategory
{
    ShortTerm = 1,
    MediumTerm = 3,
    LongTerm = 7,
}

public enum InviteResult
{
    Invited = 0,
    AutoJoin = 1,
}

public enum LobbyChangeQuestResult
{
    Success = 0,
    RoomFetchFailed = 1,
    NotHost = 2,
    MemberQuestLocked = 3,
    MemberRoleMismatch = 4,
    UnknownError = 99,
}

public enum LobbyCreateResult
{
    Success = 0,

    InvalidRoomName = 1,

    AlreadyInAnotherRoom = 2,

    QuestLocked = 3,

    /// <summary>
    /// Kept as a defined value for the realtime server. Referring to it elsewhere compiles with a
    /// warning, and its number must not be reused.
    /// </summary>
    [Obsolete("Used by the realtime server only.")]
    RoomCreationFailed = 4,

    [Obsolete("Used by the realtime server only.")]
    MasterServerRegistrationFailed = 5,

    UnknownError = 99,
}

public enum LobbyDeleteResult
{
    Success = 0,
    RoomFetchFailed = 1,
    NotHost = 2,
    AlreadyMatched = 3,
    UnknownError = 99,
}

/// <summary>
/// Value 3 is not assigned, so the numbers are not contiguous. Success is the only zero value, and
/// the others explain why the player did not get in.
/// </summary>
public enum LobbyJoinResult
{
    Success = 0,

    RoomFetchFailed = 1,

    JoinFailed = 2,

    PasswordRequired = 4,

    AlreadyInThisRoom = 5,

    AlreadyInAnotherRoom = 6,

    RoomFull = 7,

    RoleMismatch = 8,

    AlreadyKicked = 9,

    [Obsolete("Used by the realtime server only.")]
    MasterServerFetchFailed = 10,

    QuestProgressShort = 11,

    MemberInBattle = 12,

    SlotTaken = 13,

    BattleEngineUnreachable = 14,

    UnknownError = 99,
}

/// <summary>
/// Both Left (0) and Dissolved (1) mean the player is out of the room, so comparing with zero alone
/// would treat a dissolved room as a failure.
/// </summary>
public enum LobbyLeaveResult
{
    Left = 0,
    Dissolved = 1,
    RoomFetchFailed = 2,
    NotInThisRoom = 3,
    UnknownError = 99,
}

public enum LobbyModifyingResult
{
    Success = 0,
    RoomFetchFailed = 1,
    MemberFetchFailed = 2,
    NotHost = 3,
    InvalidRoomName = 4,
    UnknownError = 99,
}

public enum LobbyNameCheckResult
{
    Ok = 0,
    ContainsBannedWord = 1,
    ContainsInvalidCharacter = 2,
    Blank = 3,
    TooLong = 4,
}

public enum LobbyPlayerStatus
{
    None = 0,
    Preparing = 1,
    Ready = 2,
    InBattle = 3,
    SelectingQuest = 4,
    Entering = 5,
    NotEnoughTickets = 6,
    SettingBoost = 7,
    EditingParty = 8,
}

public enum MatchingState
{
    NotEntered = 0,
    Entered = 1,
    Matched = 2,
    Error = 3,
    NotMatched = 4,
    NotEnterdOrMatched = 5,
    Canceled = 6,
    ConditionFailed = 99,
    AlreadyStarted = 100,
}

/// <summary>
/// Numbers do not follow authority: Master is 1 and SubMaster is 2. Compare with named members
/// instead of using greater-than checks.
/// </summary>
public enum MemberType
{
    [Label("メンバー")]
    Member = 0,

    [Label("マスター")]
    Master = 1,

    [Label("サブマスター")]
    SubMaster = 2,
}

/// <summary>
/// Bits for relationships that can hold together, for example a friend in the same guild is 1 + 2 =
/// 3. All covers the three bits and must grow with any new one.
/// </summary>
[Flags]
public enum PlayerRelationshipFlags
{
    None = 0,
    Friend = 1,
    GuildMember = 2,
    GuildUnion = 4,
    All = 7,
}

public enum ReserveFieldResultType
{
    None = 0,
    Reserved = 1,
    Change = 2,
    ReleaseAndReverse = 3,
    Release = 4,
}

public enum SendMessageErrorType
{
    None = 0,
    NotExistGuild = 11,
    NotExistUnion = 12,
    FailUpdatingByNotFound = 21,
    FailUpdatingByInvalidMessageType = 22,
    Other = 99,
}
