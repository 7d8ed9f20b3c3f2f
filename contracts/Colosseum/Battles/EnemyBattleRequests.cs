namespace Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;

/// <summary>The sync handshake.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleSyncRequest
{
    /// <summary>The step of the battle to synchronise.</summary>
    [Key(0)]
    public ColosseumEnemyBattleSyncType SyncType { get; set; }

    /// <summary>Depends on SyncType.</summary>
    [Key(1)]
    public long SyncId { get; set; }
}
