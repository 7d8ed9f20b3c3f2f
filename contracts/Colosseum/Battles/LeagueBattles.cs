/*
 * Describes a league battle room as a MessagePack array, where each Key number fixes its value's
 * slot.
 */
using Solvane.Share.HubRequests.Battle.Colosseum;
using Solvane.Share.HubResponses.LoadBalancer;

namespace Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle.LeagueBattle;

[MessagePackObject]
public class LeagueBattleRoomResponse
{
    [Key(0)]
    public string RoomId { get; set; } = null!;

    [Key(1)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    [Key(2)]
    public int Rank { get; set; }

    [Key(3)]
    public uint HostUid { get; set; }

    /// <summary>
    /// Same type that JoinAsync of IColosseumPlayerBattleFieldHub takes as its joinRequest.
    /// </summary>
    [Key(4)]
    public ColosseumPlayerBattleJoinRequest Member { get; set; } = null!;
}
