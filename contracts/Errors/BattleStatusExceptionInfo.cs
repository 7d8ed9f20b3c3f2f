namespace Solvane.Share.Exceptions;

/// <summary>Details of a failed call.</summary>
[Union(0, typeof(BattleStatusExceptionInfo))]
public interface ISolvaneStatusExceptionInfo
{
}

/// <summary>A wire record with public read-write properties.</summary>
[MessagePackObject]
public class BattleStatusExceptionInfo : ISolvaneStatusExceptionInfo
{
    /// <summary>What went wrong with the battle field.</summary>
    [Key(0)]
    public BattleStatus StatusType { get; set; }

    /// <summary>The server's message text.</summary>
    [Key(1)]
    public string Message { get; set; } = null!;

    public BattleStatusExceptionInfo()
    {
    }

    public BattleStatusExceptionInfo(BattleStatus statusType)
    {
        StatusType = statusType;
    }
}
