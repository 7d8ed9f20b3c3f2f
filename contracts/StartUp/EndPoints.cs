namespace Solvane.Share;

[MessagePackObject]
public class EndPointInfo : IEquatable<EndPointInfo>
{
    [Key(0)]
    public string EndPoint { get; set; } = null!;

    [Key(1)]
    public int Port { get; set; }

    public bool Equals(EndPointInfo? other) =>
        other is not null && (ReferenceEquals(this, other) || (EndPoint == other.EndPoint && Port == other.Port));

    public override bool Equals(object? obj) => obj?.GetType() == GetType() && Equals((EndPointInfo)obj);

    public override int GetHashCode() => unchecked(((EndPoint?.GetHashCode() ?? 0) * 397) ^ Port);

    public override string ToString() => $"{EndPoint}:{Port}";
}

/// <summary>The health record of a server instance, a list of its end points.</summary>
[MessagePackObject]
public class HelthyInstanceInfo
{
    [Key(0)]
    public EndPointInfo[] EndPoint { get; set; } = null!;

    public override string ToString() => string.Join<EndPointInfo>(", ", EndPoint);
}
