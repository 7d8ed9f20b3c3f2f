using Solvane.Share.Logics;

namespace Solvane.Share.HubRequests.Battle.Quest;

[MessagePackObject]
public class BattleFieldDebugOptions
{
    [Key(0)]
    public int? ForceCommandSkillId { get; set; }

    [Key(1)]
    public int? EnemyId { get; set; }

    [Key(2)]
    public double? TimeRate { get; set; }

    /// <summary>Which command skill effects to play.</summary>
    [Key(3)]
    public CommandSkillEffectType CommandSkillEffectType { get; set; }
}

[MessagePackObject]
public class ContinueRequest
{
    /// <summary>How the continue is paid.</summary>
    [Key(0)]
    public QuestBattleContinueType ContinueType { get; set; }

    /// <summary>Battle member id of the dead player member that the user chose to resurrect.</summary>
    [Key(1)]
    public int ResurrectMemberId { get; set; }
}

[MessagePackObject]
public class QuestBattleCpuPlayerRequest
{
    [Key(0)]
    public int CpuPlayerId { get; set; }

    /// <summary>Level of the CPU player, copied from the same source.</summary>
    [Key(1)]
    public int Level { get; set; }

    /// <summary>Appearance detail id of the CPU player, copied from the same source.</summary>
    [Key(2)]
    public int? AppearanceDetailId { get; set; }

    /// <summary>Party position that the CPU player is to take.</summary>
    [Key(3)]
    public PlayerPosition RequestPosition { get; set; }

    /// <summary>Copied from the IsFixed flag of the quest's CPU player record or of the lobby's CPU member.</summary>
    [Key(4)]
    public bool IsFixed { get; set; }
}

[MessagePackObject]
public class QuestBattleCreateRequest
{
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>One join request per player who enters the field with its creation.</summary>
    [Key(2)]
    public QuestBattleJoinRequest[] JoinRequests { get; set; } = null!;

    [Key(3)]
    public ChatRoomId ChatRoomId { get; set; }

    /// <summary>CPU allies.</summary>
    [Key(4)]
    public QuestBattleCpuPlayerRequest[] CpuPlayers { get; set; } = null!;

    /// <summary>Other players may join the running field.</summary>
    [Key(5)]
    public bool AllowBreakIn { get; set; }

    /// <summary>User id of the host.</summary>
    [Key(6)]
    public uint HostUid { get; set; }

    /// <summary>The field is to wait for a start before the battle begins.</summary>
    [Key(7)]
    public bool RequireWaitingForStart { get; set; }

    /// <summary>Id of the lobby room the battle comes from.</summary>
    [Key(8)]
    public string LobbyRoomId { get; set; } = null!;

    [Key(9)]
    public string LobbyName { get; set; } = null!;

    /// <summary>The lobby room's password as the lobby room record holds it.</summary>
    [Key(10)]
    public string Password { get; set; } = null!;

    /// <summary>User ids kicked from that lobby room.</summary>
    [Key(11)]
    public uint[] KickedUser { get; set; } = null!;

    /// <summary>Initial battle speed.</summary>
    [Key(12)]
    public BattleSpeedType BattleSpeedType { get; set; }
}

[MessagePackObject]
public class QuestBattleJoinRequest
{
    /// <summary>User id of the joining player.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Role the player fights in.</summary>
    [Key(1)]
    public RoleType RoleType { get; set; }

    /// <summary>Id of the player's deck for that role.</summary>
    [Key(2)]
    public int DeckId { get; set; }

    /// <summary>Requested party position.</summary>
    [Key(3)]
    public PlayerPosition RequestPosition { get; set; }

    [Key(4)]
    public bool IsAuto { get; set; }

    /// <summary>How the player came to the battle.</summary>
    [Key(5)]
    public QuestStartType QuestStartType { get; set; }

    /// <summary>Flag that the starters pass through.</summary>
    [Key(6)]
    public bool UseCurrentDeck { get; set; }

    /// <summary>Flag that the starters pass through.</summary>
    [Key(7)]
    public bool IsDebugBattle { get; set; }

    /// <summary>Item id of the drop boost the player chose for this quest.</summary>
    [Key(8)]
    public int? BoostItemId { get; set; }
}

[MessagePackObject]
public class QuestBattleSyncRequest
{
    /// <summary>Step of the handshake.</summary>
    [Key(0)]
    public QuestBattleSyncType SyncType { get; set; }

    /// <summary>Value that identifies the step.</summary>
    [Key(1)]
    public long SyncId { get; set; }
}

[MessagePackObject]
public class RetireRequest
{
    /// <summary>Why the player leaves.</summary>
    [Key(0)]
    public BattleLeaveReason RetireReason { get; set; }
}
