using Solvane.ServerShare.Model.QuestBattle;
using Solvane.Share.HubRequests.Battle.Common;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.HubResponses.Objects;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;

namespace Solvane.Share.HubResponses.Battle.Quest;

[MessagePackObject]
public class BattleClientPreparedResponse
{
    [Key(0)]
    public bool RequireResend { get; set; }
}

[MessagePackObject]
public class ContinueResponse
{
    /// <summary>Battle member id of the member that the continue resurrects.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    /// <summary>User id of the player who continued.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The continue succeeded.</summary>
    [Key(2)]
    public bool IsSuccess { get; set; }

    [Key(3)]
    public QuestBattleContinueType ContinueType { get; set; }

    /// <summary>Continues left after this one.</summary>
    [Key(4)]
    public int LeftContinueCount { get; set; }

    /// <summary>Continue items left after this one.</summary>
    [Key(5)]
    public int LeftContinueItemCount { get; set; }
}

[MessagePackObject]
public class MasterQuestRoomResponse : IQuestRoomForMatching
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    [Key(2)]
    public int QuestId { get; set; }

    /// <summary>User id of the host.</summary>
    [Key(3)]
    public uint HostUid { get; set; }

    [Key(4)]
    public bool IsFinished { get; set; }

    [Key(5)]
    public QuestBattleJoinRequest[] Members { get; set; } = null!;

    [Key(6)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>Roles that may join.</summary>
    [Key(7)]
    public CharacterRoleTypes[] JoinableRoles { get; set; } = null!;

    /// <summary>Players may join after the start.</summary>
    [Key(8)]
    public bool CanDelayedJoin { get; set; }

    [Key(9)]
    public int HostTotalPower { get; set; }

    [Key(10)]
    public string RoomName { get; set; } = null!;

    /// <summary>The password a player enters to join the room.</summary>
    [Key(11)]
    public string RoomPassword { get; set; } = null!;

    /// <summary>User ids kicked from the room.</summary>
    [Key(12)]
    public uint[] KickedUsers { get; set; } = null!;

    [Key(13)]
    public string HostUserName { get; set; } = null!;
}

[MessagePackObject]
public class QuestBattleFieldCreateResponse
{
    /// <summary>The field was created.</summary>
    [Key(0)]
    public bool IsSuccess { get; set; }

    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>The refusal shown to the player when IsSuccess is false.</summary>
    [Key(2)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    /// <summary>The creation was refused because a maintenance starts soon.</summary>
    [Key(3)]
    public bool IsMaintenanceCommingSoon { get; set; }

    /// <summary>The creator's join snapshot when IsSuccess is true.</summary>
    [Key(4)]
    public QuestJoinResponse JoinResponse { get; set; } = null!;
}

[MessagePackObject]
public class QuestBattleFieldResponse
{
    /// <summary>The field's state.</summary>
    [Key(0)]
    public QuestBattleFieldState State { get; set; }

    /// <summary>When the field was created.</summary>
    [Key(1)]
    public DateTime CreateTime { get; set; }

    /// <summary>Milliseconds left before a waiting field starts.</summary>
    [Key(2)]
    public int WaitingStartMilliseconds { get; set; }

    /// <summary>The waiting time has already been extended.</summary>
    [Key(3)]
    public bool WaitingForStartExtended { get; set; }

    [Key(4)]
    public int CurrentWaveNumber { get; set; }

    /// <summary>User id of the host.</summary>
    [Key(5)]
    public uint HostPlayerId { get; set; }

    /// <summary>Seconds left of the quest's time limit.</summary>
    [Key(6)]
    public int RamainTimeLimitSeconds { get; set; }

    /// <summary>The drops acquired so far in this battle.</summary>
    [Key(7)]
    public SolvaneObjectSimpleResponse[] AcquiredDrops { get; set; } = null!;

    /// <summary>The battle messages this battle uses.</summary>
    [Key(8)]
    public BattleMessageMasterResponse[] BattleMessageMasterResponses { get; set; } = null!;

    /// <summary>The enemy message conditions this battle uses.</summary>
    [Key(9)]
    public EnemyMessageConditionMasterResponse[] EnemyMessageConditionMasterResponses { get; set; } = null!;

    /// <summary>A suspension of the battle timer has been reserved.</summary>
    [Key(10)]
    public bool IsReserveSuspendTimer { get; set; }

    /// <summary>The timer suspension.</summary>
    [Key(11)]
    public BattleSuspendTimerStatus SuspendTimerStatus { get; set; }

    [Key(12)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>Basis points of the maximum HP of the last wave's boss.</summary>
    [Key(13)]
    public int BgmChangeBossHpRate { get; set; }

    /// <summary>The field's battle speed.</summary>
    [Key(14)]
    public BattleSpeedType BattleSpeedType { get; set; }
}

[MessagePackObject]
public class QuestBattleJoinResultResponse
{
    /// <summary>The join or rejoin was accepted.</summary>
    [Key(0)]
    public bool IsJoinSuccess { get; set; }

    /// <summary>The battle's chat room.</summary>
    [Key(1)]
    public ChatRoomId ChatRoomId { get; set; }

    /// <summary>The refusal when IsJoinSuccess is false.</summary>
    [Key(2)]
    public ErrorMessageHubResponse ErrorMessage { get; set; } = null!;

    [Key(3)]
    public CharacterRoleTypes? AvailableRoleTypes { get; set; }

    [Key(4)]
    public bool RequireJoinSync { get; set; }

    /// <summary>Rejoin only.</summary>
    [Key(5)]
    public bool ThroughImportantSync { get; set; }

    /// <summary>Id of the lobby room the player belongs to.</summary>
    [Key(6)]
    public string JoindLobbyRoomId { get; set; } = null!;

    /// <summary>The join snapshot when IsJoinSuccess is true.</summary>
    [Key(7)]
    public QuestJoinResponse JoinResponse { get; set; } = null!;
}

[MessagePackObject]
public class QuestBattleOnJoinStatusResponse
{
    /// <summary>Milliseconds left of the time limit.</summary>
    [Key(0)]
    public double TimeLimit { get; set; }

    /// <summary>The local player's reserved member skill ids in reservation order.</summary>
    [Key(1)]
    public int[] ReserveMemberSkillIds { get; set; } = null!;

    /// <summary>The current parameters of the player members.</summary>
    [Key(2)]
    public PlayerBattleMemberParameterResponse[] PlayerBattleMemberParameterResponses { get; set; } = null!;

    /// <summary>The battle's goisu point total.</summary>
    [Key(3)]
    public long GoisuPoint { get; set; }
}

[MessagePackObject]
public class QuestBattleParametersResponse
{
    /// <summary>Seconds the continue prompt waits for the player's decision.</summary>
    [Key(0)]
    public int ContinueWaitSeconds { get; set; }
}

[MessagePackObject]
public class QuestBattleUserResponse
{
    [Key(0)]
    public int LeftContinueCount { get; set; }

    /// <summary>Continue items the user holds.</summary>
    [Key(1)]
    public int LeftContinueItemCount { get; set; }

    /// <summary>Master 1 or Member 2.</summary>
    [Key(2)]
    public QuestBattleRole QuestBattleRole { get; set; }

    /// <summary>Continues are unlimited in this battle.</summary>
    [Key(3)]
    public bool IsUnlimited { get; set; }

    [Key(4)]
    public bool IsInitializeChargeTime { get; set; }

    [Key(5)]
    public TipsResponse TipsResponse { get; set; } = null!;

    /// <summary>Continuing is impossible in this battle.</summary>
    [Key(6)]
    public bool IsImpossible { get; set; }
}

[MessagePackObject]
public class QuestJoinResponse
{
    /// <summary>The field's state.</summary>
    [Key(0)]
    public QuestBattleFieldResponse Field { get; set; } = null!;

    /// <summary>Every player of the field, CPU players included.</summary>
    [Key(1)]
    public PlayerResponse[] Players { get; set; } = null!;

    /// <summary>The quest and its waves.</summary>
    [Key(2)]
    public QuestResponse Quest { get; set; } = null!;

    /// <summary>Battle-wide parameters.</summary>
    [Key(3)]
    public BattleParametersResponse Parameters { get; set; } = null!;

    [Key(4)]
    public QuestBattleParametersResponse QuestParameters { get; set; } = null!;

    /// <summary>The joining user's own state.</summary>
    [Key(5)]
    public QuestBattleUserResponse UserData { get; set; } = null!;

    [Key(6)]
    public int PlayerPositionPatternId { get; set; }
}

[MessagePackObject]
public class QuestResponse
{
    [Key(0)]
    public int QuestId { get; set; }

    /// <summary>The quest's difficulty.</summary>
    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The quest's waves in order.</summary>
    [Key(2)]
    public QuestWaveResponse[] Waves { get; set; } = null!;

    /// <summary>Id of the battle background asset.</summary>
    [Key(3)]
    public int BackgroundAssetId { get; set; }

    /// <summary>The quest's whole time limit in seconds.</summary>
    [Key(4)]
    public int TimeLimitSeconds { get; set; }

    /// <summary>The player position pattern by which the quest battle field lays out the party.</summary>
    [Key(5)]
    public int PlayerPositionPatternId { get; set; }
}
