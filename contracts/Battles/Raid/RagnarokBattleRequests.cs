namespace Solvane.Share.HubRequests.Battle.Ragnarok;

[MessagePackObject]
public class RagnarokBattleJoinRequest
{
    /// <summary>User id of the joining player.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>The player starts in auto battle.</summary>
    [Key(1)]
    public bool IsAuto { get; set; }
}

[MessagePackObject]
public class RagnarokBattleSyncRequest
{
    /// <summary>What is synchronised.</summary>
    [Key(0)]
    public RagnarokBattleSyncType SyncType { get; set; }

    /// <summary>The execution id of the special-skill execution.</summary>
    [Key(1)]
    public long SyncId { get; set; }
}
