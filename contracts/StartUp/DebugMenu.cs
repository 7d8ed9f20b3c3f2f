namespace Solvane.Share.Responses.DebugMenu;

[MessagePackObject]
public class AccessoryIdAndNameForDebug
{
    [Key(0)]
    public string Name { get; set; } = null!;

    [Key(1)]
    public int AccessoryId { get; set; }

    [Key(2)]
    public int RecipeId { get; set; }

    [Key(3)]
    public string Quality { get; set; } = null!;
}

[MessagePackObject]
public class MaterialIdAndNameForDebug
{
    [Key(0)]
    public string Name { get; set; } = null!;

    [Key(1)]
    public int MaterialId { get; set; }
}

/// <summary>One recording period of one device.</summary>
[MessagePackObject]
public class TelemetrySession
{
    [Key(0)]
    public string SessionId { get; set; } = null!;

    [Key(1)]
    public uint Uid { get; set; }

    [Key(2)]
    public int BuildNumber { get; set; }

    [Key(3)]
    public string GitCommitId { get; set; } = null!;

    [Key(4)]
    public string DeviceModel { get; set; } = null!;

    [Key(5)]
    public int DeviceType { get; set; }

    [Key(6)]
    public string OperatingSystem { get; set; } = null!;

    [Key(7)]
    public DateTime StartedAt { get; set; }
}

/// <summary>One recorded event with the device's figures at that moment.</summary>
[MessagePackObject]
public struct TelemetryEntry
{
    [Key(0)]
    public long Ticks;

    [Key(1)]
    public TelemetryEventType Event;

    [Key(2)]
    public string SceneName;

    [Key(3)]
    public string Message;

    [Key(4)]
    public long ApplicationMemory;

    [Key(5)]
    public long QuorinAllocated;

    [Key(6)]
    public long QuorinReserved;

    [Key(7)]
    public long ManagedUsed;

    [Key(8)]
    public long ManagedHeap;

    [Key(9)]
    public double FpsAverage;

    [Key(10)]
    public double FpsMedian;

    [Key(11)]
    public double FpsMin;
}
