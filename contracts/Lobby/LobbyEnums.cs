/*
 * Lists the result codes of the lobby operations, the verdicts on a room name and the states of a
 * player in a room. Some codes are returned bare by ILobbyHub, others sit in the ResultCode of a
 * response. The numbers are local to each enum: NotHost is 2 in ChangeHostMemberResult but 3 in
 * LobbyKickResult, so codes must not be cast from one to another.
 */
namespace Solvane.Share.Enums;

public enum ChangeHostMemberResult
{
    Success = 0,
    RoomFetchFailed = 1,
    NotHost = 2,
    TargetNotInRoom = 3,
    UnknownError = 99,
}

public enum LobbyChangeDeckResult
{
    Success = 0,
    RoomNotFound = 1,
    MemberNotFound = 2,
    RoleLimitationViolation = 3,
    UnknownError = 99,
}

public enum LobbyChangeMemberStateResult
{
    Success = 0,
    RoomNotFound = 1,
    MemberNotFound = 2,
    UnknownError = 99,
}

/// <summary>
/// Returned inside LobbyRoomChangeQuestResponse, whose user id arrays go with the two
/// member-related failures.
/// </summary>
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

    /// <summary>
    /// LobbyRoomCreateResponse.NameCheckResult carries the detailed verdict on the name.
    /// </summary>
    InvalidRoomName = 1,

    AlreadyInAnotherRoom = 2,

    QuestLocked = 3,

    /// <summary>
    /// Obsolete makes the compiler warn on use, while the number stays taken.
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

public enum LobbyJoinResult
{
    Success = 0,

    RoomFetchFailed = 1,

    JoinFailed = 2,

    /// <summary>
    /// The value 3 is skipped, so the numbers must stay explicit.
    /// </summary>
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

public enum LobbyKickResult
{
    Success = 0,
    RoomFetchFailed = 1,
    MemberFetchFailed = 2,
    NotHost = 3,
    UnknownError = 99,
}

/// <summary>
/// Two codes mean that leaving worked, Left and Dissolved, so a test for zero alone misses the
/// second.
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

/// <summary>
/// Sent by the client through ILobbyHub.ChangeStateAsync, unlike the result codes, which only come
/// back.
/// </summary>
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
