namespace Solvane.Share.HubResponses.Battle.Quest;

/// <summary>An enemy leaves the field.</summary>
[MessagePackObject]
public class LeaveEnemyResponse
{
    /// <summary>Battle member id of the leaving enemy.</summary>
    [Key(0)]
    public int Id { get; set; }

    /// <summary>How it leaves.</summary>
    [Key(1)]
    public EnemyLeavePattern EnemyLeavePattern { get; set; }
}
