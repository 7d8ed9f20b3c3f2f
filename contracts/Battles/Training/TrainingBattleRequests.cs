using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Share.HubRequests.Battle.Training;

[MessagePackObject]
public class TrainingBattleCreateRequest
{
    /// <summary>Id of the training battle to fight.</summary>
    [Key(0)]
    public int TrainingBattleId { get; set; }

    /// <summary>The local player's user id.</summary>
    [Key(1)]
    public uint Uid { get; set; }
}

[MessagePackObject]
public class TrainingBattleSyncRequest
{
    /// <summary>Step of the handshake.</summary>
    [Key(0)]
    public TrainingBattleSyncType SyncType { get; set; }

    /// <summary>Value that identifies the step.</summary>
    [Key(1)]
    public long SyncId { get; set; }

    /// <summary>Result of the battle, in the server's Won and Lost requests.</summary>
    [Key(2)]
    public TrainingBattleResultResponse ResultResponse { get; set; } = null!;
}
