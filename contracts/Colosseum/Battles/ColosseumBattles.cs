using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Share.HubResponses.Battle.Colosseum;

/// <summary>The reply of IColosseumBattleFieldHub.GetOnJoinStatusAsync, a call without argument.</summary>
[MessagePackObject]
public class ColosseumBattleOnJoinStatusResponse
{
    /// <summary>Battle time left, in milliseconds.</summary>
    [Key(0)]
    public double TimeLimit { get; set; }

    /// <summary>The local player's reserved command skills in reserve order.</summary>
    [Key(1)]
    public int[] ReserveMemberSkillIds { get; set; } = null!;

    /// <summary>Current battle parameters of the members.</summary>
    [Key(2)]
    public PlayerBattleMemberParameterResponse[] PlayerBattleMemberParameterResponses { get; set; } = null!;

    /// <summary>Colosseum state of the local side's members.</summary>
    [Key(3)]
    public ColosseumPlayerParameterResponse[] MyPartyColosseumPlayerParameterResponses { get; set; } = null!;

    /// <summary>The local side's Goisu point sum.</summary>
    [Key(4)]
    public long GoisuPoint { get; set; }
}
