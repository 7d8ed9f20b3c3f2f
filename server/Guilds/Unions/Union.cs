namespace Solvane.Server;

/// <summary>An alliance of guilds. Its list of allies is the only place that says which guild is in which.</summary>
internal sealed class Union : IIndexed
{
    public const int MostGuilds = 4;

    public required long Id { get; init; }

    public int Points { get; set; }

    public List<UnionAlly> Allies { get; set; } = [];

    /// <summary>The guilds that have asked to join.</summary>
    public List<UnionRequest> Applicants { get; set; } = [];

    /// <summary>The allies that others have voted to remove.</summary>
    public List<UnionRequest> Removals { get; set; } = [];

    public Sections Sections { get; set; } = new();

    public IEnumerable<long> GuildIds => Allies.Select(static ally => ally.GuildId);

    /// <summary>The guilds in it, and those that have asked.</summary>
    public IEnumerable<object> Keys => GuildIds.Concat(Applicants.Select(static applicant => applicant.GuildId)).Cast<object>();

    public bool IsFull => Allies.Count >= MostGuilds;

    /// <summary>Another area's part, as with <see cref="Player.Section{T}"/>. It goes with the union.</summary>
    public T Section<T>()
        where T : class, new() => Sections.Get<T>();
}

internal sealed record UnionAlly(long GuildId, DateTimeOffset Joined);

/// <summary>Something about a guild that others have to decide.</summary>
internal sealed class UnionRequest
{
    public required long GuildId { get; init; }

    public DateTimeOffset Since { get; init; }

    /// <summary>The allies that have agreed.</summary>
    public HashSet<long> Approvals { get; set; } = [];
}

/// <summary>A guild has come or gone. A union that has dissolved has no allies.</summary>
internal sealed record UnionChanged(Union Union);

internal sealed record UnionProposed(Guild From, Guild To);

internal sealed record UnionAsked(Union Union, Guild Applicant);

internal sealed record RemovalApproved(Union Union, long GuildId);

internal sealed record UnionSought(Guild Guild);
