using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.LoadBalancer;

namespace Solvane.Shared.HubResponses.Battle.Colosseum.EnemyBattle;

/// <summary>The enemy party and settings of one rank.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleRankResponse
{
    [Key(0)]
    public int Rank { get; set; }

    /// <summary>The battle background, looked up among the colosseum battle backgrounds of the master data.</summary>
    [Key(1)]
    public int BackgroundAssetId { get; set; }

    /// <summary>The battle's full time limit in seconds.</summary>
    [Key(2)]
    public int TimeLimitSeconds { get; set; }

    /// <summary>The position pattern of the enemy party.</summary>
    [Key(3)]
    public int PositionPatternId { get; set; }

    [Key(4)]
    public EnemyResponse[] Enemies { get; set; } = null!;
}

/// <summary>On the stream OnResurrectionReserved.</summary>
[MessagePackObject]
public class ColosseumEnemyBattleResurrectionReservedResponse
{
    /// <summary>A battle member id.</summary>
    [Key(0)]
    public int Id { get; set; }

    /// <summary>The resurrections left for that member.</summary>
    [Key(1)]
    public int RemainResurrectionCount { get; set; }
}

[MessagePackObject]
public class MasterColosseumEnemyBattleRoomResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    [Key(2)]
    public int Rank { get; set; }

    [Key(3)]
    public uint HostUid { get; set; }

    [Key(4)]
    public ColosseumEnemyBattleJoinRequest Member { get; set; } = null!;
}
