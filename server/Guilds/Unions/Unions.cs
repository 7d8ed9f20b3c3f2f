using Solvane.Share.Enums.Error;
using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>The unions and their votes. Every ally that still comes has to agree. Guilds and unions that are changed have to be taken.</summary>
internal sealed class Unions(Store store, Guilds guilds, Players players, PlayerRecords users, TalkRooms rooms, Hooks hooks, TimeProvider time)
    : IHears<GuildJoined>, IHears<GuildLeft>, IHears<GuildBreaksUp>
{
    private const string GoneText = "這份申請已經不在了。";

    private static readonly TimeSpan longestAbsence = 7.Days();

    /// <summary>To read only.</summary>
    public IReadOnlyList<Union> All => store.All<Union>();

    /// <summary>A guild's union, to read only.</summary>
    public Union? Of(long guildId) => store.With<Union>(guildId).FirstOrDefault(union => union.GuildIds.Contains(guildId));

    /// <summary>Takes a union. The call is refused if it is gone.</summary>
    public Union Get(long id) => store.Find<Union>(id) ?? throw Refusal.Because("這個聯盟已經解散了。");

    /// <summary>Takes a guild's union. The call is refused without one.</summary>
    public Union Own(Guild guild) => store.Take(Of(guild.Id) ?? throw Refusal.Because("公會還沒有加入聯盟。"));

    /// <summary>To read only, in the order in which they joined.</summary>
    public Guild[] GuildsOf(Union union) => [.. union.GuildIds.Select(id => guilds.Peek(id)!)];

    /// <summary>Gives points to the guild's union, if it has one.</summary>
    public void AddPoints(long guildId, int points)
    {
        if (Of(guildId) is { } union)
        {
            store.Take(union).Points += points;
        }
    }

    /// <summary>A guild whose master has stayed away can be removed, and has no vote.</summary>
    public bool IsIdle(Guild guild) => time.GetUtcNow() - users.LastSeen(players.Peek(guild.MasterUid)!) >= longestAbsence;

    public void Hear(GuildJoined happening) => UpdateRoom(Of(happening.Guild.Id));

    public void Hear(GuildLeft happening) => UpdateRoom(Of(happening.Guild.Id));

    public void Hear(GuildBreaksUp happening)
    {
        DropRequestsOf(happening.Guild);
        if (Of(happening.Guild.Id) is { } union)
        {
            Release(store.Take(union), happening.Guild);
        }
    }

    public void Seek(Guild guild, bool isOn, string appeal)
    {
        var begins = isOn && !guild.SeeksUnion;
        (guild.SeeksUnion, guild.UnionAppeal) = (isOn, PlayerText.Cut(appeal, TextLimits.GuildComment));
        if (begins)
        {
            hooks.Tell(new UnionSought(guild));
        }
    }

    public void Propose(Guild from, Guild to)
    {
        Refusal.Unless(from.Id != to.Id);
        CheckFree(from);
        CheckFree(to);
        Refusal.Unless(!to.Suitors.Exists(suitor => suitor.GuildId == from.Id), "已經向這個公會申請過了。");
        to.Suitors.Add(new() { GuildId = from.Id, Since = time.GetUtcNow() });
        guilds.Announce(to);
        hooks.Tell(new UnionProposed(from, to));
    }

    /// <summary>Either guild ends a proposal.</summary>
    public static void DropProposal(long fromId, Guild to) => Refusal.Unless(to.Suitors.RemoveAll(suitor => suitor.GuildId == fromId) > 0, GoneText);

    public Union AcceptProposal(Guild from, Guild to)
    {
        DropProposal(from.Id, to);
        return Form(from, to);
    }

    /// <summary>Allies guilds, asked or not.</summary>
    public Union Form(params Guild[] founders)
    {
        var union = store.Add(new Union { Id = store.NextId<Union>() });
        Admit(union, founders);
        return union;
    }

    public void Ask(Union union, Guild guild)
    {
        CheckFree(guild);
        CheckRoom(union);
        Refusal.Unless(!union.Applicants.Exists(applicant => applicant.GuildId == guild.Id), "已經向這個聯盟申請過了。");
        union.Applicants.Add(new() { GuildId = guild.Id, Since = time.GetUtcNow() });
        UpdateRoom(union);
        hooks.Tell(new UnionAsked(union, guild));
    }

    /// <summary>The guild takes its request back, or an ally declines it.</summary>
    public void DropRequest(Union union, long guildId)
    {
        union.Applicants.Remove(RequestOf(union, guildId));
        UpdateRoom(union);
    }

    public static UnionRequest RequestOf(Union union, long guildId) => union.Applicants.Find(applicant => applicant.GuildId == guildId) ?? throw Refusal.Because(GoneText);

    /// <summary>The last approval lets the guild in.</summary>
    public void Approve(Union union, Guild voter, long guildId)
    {
        var request = RequestOf(union, guildId);
        CheckRoom(union);
        if (Vote(union, request, voter))
        {
            Admit(union, guilds.Get(guildId));
        }
    }

    /// <summary>The vote on an ally's removal, which is new if nobody has voted yet.</summary>
    public UnionRequest RemovalOf(Union union, Guild voter, long guildId)
    {
        Refusal.Unless(guildId != voter.Id && union.GuildIds.Contains(guildId), "這個公會已經不在聯盟裡了。");
        if (!IsIdle(guilds.Peek(guildId)!))
        {
            throw Refusal.Because("對方的公會長最近仍有登入，\n無法把這個公會移出聯盟。", "無法移出");
        }

        return union.Removals.Find(removal => removal.GuildId == guildId) ?? new() { GuildId = guildId, Since = time.GetUtcNow() };
    }

    /// <summary>The last approval removes the guild.</summary>
    public UnionRequest ApproveRemoval(Union union, Guild voter, long guildId)
    {
        var removal = RemovalOf(union, voter, guildId);
        union.Removals = [.. union.Removals.Union([removal])];
        if (Vote(union, removal, voter))
        {
            Release(union, guilds.Get(guildId));
        }
        else
        {
            hooks.Tell(new RemovalApproved(union, guildId));
        }

        return removal;
    }

    /// <summary>A union of one dissolves.</summary>
    public void Release(Union union, Guild guild)
    {
        foreach (var leaver in union.Allies.Count > 2 ? [guild] : GuildsOf(union).Select(store.Take))
        {
            union.Allies.RemoveAll(ally => ally.GuildId == leaver.Id);
            guilds.Post(leaver, "公會離開了聯盟。", isGood: false);
        }

        union.Removals.RemoveAll(removal => removal.GuildId == guild.Id);
        foreach (var request in union.Applicants.Concat(union.Removals))
        {
            request.Approvals.Remove(guild.Id);
        }

        if (union.Allies.Count == 0)
        {
            store.Remove(union);
            rooms.Close(ChatRoomId.GuildUnion(union.Id));
        }
        else
        {
            UpdateRoom(union);
        }

        hooks.Tell(new UnionChanged(union));
        if (union.Allies.Count > 0)
        {
            CloseVotes(union);
        }
    }

    private static void CheckRoom(Union union)
    {
        if (union.IsFull)
        {
            throw Guilds.Refuse(GuildErrorCode.TargetUnionIsFull, "聯盟的公會已經額滿了。");
        }
    }

    private void CheckFree(Guild guild)
    {
        if (Of(guild.Id) is not null)
        {
            throw Guilds.Refuse(GuildErrorCode.TargetGuildIsJoinedOtherUnion, $"{guild.Name}已經加入聯盟了。");
        }
    }

    /// <summary>Tells whether all have agreed now.</summary>
    private bool Vote(Union union, UnionRequest request, Guild voter)
    {
        Refusal.Unless(!IsIdle(voter), "公會長太久沒有登入，公會暫時無法表決。");
        request.Approvals.Add(voter.Id);
        return IsAgreed(union, request);
    }

    private bool IsAgreed(Union union, UnionRequest request) => request.Approvals.Count > 0 && GuildsOf(union).All(ally => request.Approvals.Contains(ally.Id) || IsIdle(ally));

    /// <summary>Only the guild that has just left may have kept others waiting.</summary>
    private void CloseVotes(Union union)
    {
        if (union.Removals.Find(removal => IsAgreed(union, removal)) is { } removal)
        {
            Release(union, guilds.Get(removal.GuildId));
        }
        else if (!union.IsFull && union.Applicants.Find(applicant => IsAgreed(union, applicant)) is { } applicant)
        {
            Admit(union, guilds.Get(applicant.GuildId));
        }
    }

    private void Admit(Union union, params Guild[] newcomers)
    {
        foreach (var guild in newcomers)
        {
            CheckFree(guild);
            DropRequestsOf(guild);
            guild.SeeksUnion = false;
            union.Allies.Add(new(guild.Id, time.GetUtcNow()));
            guilds.Post(guild, "公會加入了聯盟！");
        }

        UpdateRoom(union);
        hooks.Tell(new UnionChanged(union));
    }

    private void DropRequestsOf(Guild guild)
    {
        guild.Suitors.Clear();
        foreach (var asked in guilds.All.Where(other => other.Suitors.Exists(IsOwn)))
        {
            store.Take(asked).Suitors.RemoveAll(IsOwn);
        }

        foreach (var asked in store.With<Union>(guild.Id).Where(union => union.Applicants.Exists(IsOwn)).Select(store.Take))
        {
            asked.Applicants.RemoveAll(IsOwn);
            UpdateRoom(asked);
        }

        bool IsOwn(UnionRequest request) => request.GuildId == guild.Id;
    }

    /// <summary>The members' games then ask anew for their guild and the union.</summary>
    private void UpdateRoom(Union? union)
    {
        if (union is not null)
        {
            rooms.SetMembers(ChatRoomId.GuildUnion(union.Id), GuildsOf(union).SelectMany(static guild => guild.Uids));
        }
    }
}
