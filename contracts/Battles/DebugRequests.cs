namespace Solvane.Share.HubRequests.Battle.Debug;

[MessagePackObject]
public class MemberSelection
{
    [Key(0)]
    public MemberSelectionType Type { get; set; }

    /// <summary>Side of the battle field, for the kind Side.</summary>
    [Key(1)]
    public BattleFieldSide Side { get; set; }

    /// <summary>Battle member ids, for the kind Members.</summary>
    [Key(2)]
    public int[] MemberIds { get; set; } = null!;
}
