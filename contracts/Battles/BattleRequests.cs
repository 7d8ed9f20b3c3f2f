namespace Solvane.Share.HubRequests.Battle;

[MessagePackObject]
public class ClientLogRequest
{
    [Key(0)]
    public ClientLogEvent Event { get; set; }

    [Key(1)]
    public string BattleFieldId { get; set; } = null!;

    /// <summary>The local player's user id.</summary>
    [Key(2)]
    public uint Uid { get; set; }

    /// <summary>Numeric value of the battle mode's own field state at the time of the event.</summary>
    [Key(3)]
    public int BattleFieldState { get; set; }

    /// <summary>The field has completed joining the battle.</summary>
    [Key(4)]
    public bool IsJoinCompleted { get; set; }

    /// <summary>The server has paused the battle.</summary>
    [Key(5)]
    public bool IsServerPaused { get; set; }

    [Key(6)]
    public bool IsClientPaused { get; set; }

    /// <summary>Whether the application is running or paused.</summary>
    [Key(7)]
    public ApplicationState ApplicationState { get; set; }
}
