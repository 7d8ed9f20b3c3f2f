namespace Solvane.Server;

/// <summary>A guild. Its list of members is the only place that says who is in which.</summary>
internal sealed class Guild : IIndexed
{
    public const int MostMembers = 16;

    public required long Id { get; init; }

    public required string Name { get; set; }

    public string Message { get; set; } = "";

    /// <summary>0 for none.</summary>
    public int TitleId { get; set; }

    public Atmosphere Atmosphere { get; set; }

    public Experience Experience { get; set; }

    public bool AdmitsAtOnce { get; set; }

    public bool IsSearchable { get; set; } = true;

    /// <summary>The times of the day at which it fights; 0 for none.</summary>
    public int Entry1 { get; set; }

    public int Entry2 { get; set; }

    public GuildRank Rank { get; set; }

    public int Wins { get; set; }

    public int Losses { get; set; }

    public long Likes { get; set; }

    /// <summary>The most members that it has had at one time.</summary>
    public int GreatestSize { get; set; }

    public bool IsRecruiting { get; set; }

    public string RecruitComment { get; set; } = "";

    public RoleType[] RecruitedRoles { get; set; } = [];

    public bool SeeksUnion { get; set; }

    public string UnionAppeal { get; set; } = "";

    /// <summary>In the order in which they joined.</summary>
    public List<GuildMember> Members { get; set; } = [];

    /// <summary>Who has asked to join.</summary>
    public List<GuildCandidate> Applicants { get; set; } = [];

    public List<GuildCandidate> Invited { get; set; } = [];

    /// <summary>The guilds that have asked to form a union with this one.</summary>
    public List<UnionRequest> Suitors { get; set; } = [];

    /// <summary>The newest first.</summary>
    public List<GuildFeedLine> Feed { get; set; } = [];

    public Sections Sections { get; set; } = new();

    /// <summary>The players who are in it, have asked or are invited.</summary>
    public IEnumerable<object> Keys => Uids.Concat(Applicants.Concat(Invited).Select(static candidate => candidate.Uid)).Cast<object>();

    public uint MasterUid => Members.First(static member => member.Type == MemberType.Master).Uid;

    public IEnumerable<uint> Uids => Members.Select(static member => member.Uid);

    /// <summary>Whether there are people in it, who may have stayed away for long.</summary>
    public bool HasPeople => Members.Exists(static member => member.Uid >= Players.UidBase);

    public bool IsFull => Members.Count >= MostMembers;

    public GuildMember? MemberOf(uint uid) => Members.Find(member => member.Uid == uid);

    public bool Has(uint uid) => MemberOf(uid) is not null;

    public bool IsAskedBy(uint uid) => Applicants.Exists(applicant => applicant.Uid == uid);

    public bool Invites(uint uid) => Invited.Exists(guest => guest.Uid == uid);

    /// <summary>Another area's part, as with <see cref="Player.Section{T}"/>. It goes with the guild.</summary>
    public T Section<T>()
        where T : class, new() => Sections.Get<T>();
}

internal sealed class GuildMember
{
    public required uint Uid { get; init; }

    public MemberType Type { get; set; }

    public DateTimeOffset Joined { get; init; }

    /// <summary>The place reserved in the guild's battles.</summary>
    public GuildBattleFieldType Field { get; set; }

    public PlayerPosition Position { get; set; }

    /// <summary>The place reserved for the second time of the day.</summary>
    public GuildBattleFieldType Field2 { get; set; }

    public PlayerPosition Position2 { get; set; }
}

internal sealed record GuildCandidate(uint Uid, DateTimeOffset Since);

internal sealed class GuildFeedLine
{
    public required long Id { get; init; }

    public required string Text { get; init; }

    public DateTimeOffset Added { get; init; }

    /// <summary>Only good news can be liked.</summary>
    public bool IsGood { get; init; }

    public List<uint> Likers { get; set; } = [];
}

/// <summary>Heard after the change. A listener that refuses undoes it.</summary>
internal sealed record GuildJoined(Guild Guild, uint Uid);

/// <inheritdoc cref="GuildJoined"/>
internal sealed record GuildLeft(Guild Guild, uint Uid);

/// <summary>Heard while the guild still has its members. A listener that refuses keeps it.</summary>
internal sealed record GuildBreaksUp(Guild Guild);

/// <summary>A manager sends somebody away. Heard while they are still a member, and a listener that refuses keeps them.</summary>
internal sealed record GuildDismisses(Guild Guild, uint Uid);

/// <inheritdoc cref="GuildJoined"/>
internal sealed record GuildEntriesChanged(Guild Guild);
