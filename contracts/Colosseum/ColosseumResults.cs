using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Shared.Enums;

namespace Solvane.Shared.Responses.Colosseum;

[MessagePackObject]
public class ExecutingColosseumBattleResponse
{
    /// <summary>A user id.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    /// <summary>Id of the battle field on the battle server.</summary>
    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>The battle server that hosts the field.</summary>
    [Key(2)]
    public PhotonEndPointInfo HostingEndPoint { get; set; } = null!;

    /// <summary>Uid of the opponent whom the battle server plays in a shadow or tutorial battle.</summary>
    [Key(3)]
    public uint TargetUid { get; set; }

    /// <summary>Kind of the running battle.</summary>
    [Key(4)]
    public ColosseumPlayerBattleFieldType BattleFieldType { get; set; }

    /// <summary>True when the opponent is a shadow player.</summary>
    [Key(5)]
    public bool IsShadowPlayer { get; set; }
}
