/*
 * Holds a gift in a player's list as it was made, where only Opened can be set later, and its
 * reward, which compares by value.
 */
using Solvane.Share.Enums;

namespace Solvane.Server;

public sealed class Gift
{
    public required long Id { get; init; }

    public required string Message { get; init; }

    public required Reward Reward { get; init; }

    public required DateTimeOffset Received { get; init; }

    /// <summary>None while it waits.</summary>
    public DateTimeOffset? Opened { get; set; }
}

/// <summary>Something that players get.</summary>
public readonly record struct Reward(ObjectCategory Category, int Id, int Count);
