/*
 * Answers clients' calls about unions: it finds the caller's guild, leaves most rules and changes
 * to Unions, and turns the outcome into responses through UnionRecords and GuildRecords. Calls
 * that change something look the guild up through Managed. A proposal between two free guilds is
 * kept in the asked guild's Suitors, a request to join in the union's Applicants. Neither is kept
 * with the sender, so a guild's own are found by searching all guilds and unions.
 */
using Solvane.Service2.Api2;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Server;

internal sealed class UnionAnswers(Session session, Guilds guilds, Unions unions, GuildRecords cards, UnionRecords records, TimeProvider time) : IAnswers<IGuildUnion>
{
    private Guild Own => guilds.Own(session.Player);

    private Guild Managed => guilds.Managed(session.Player);

    /// <summary>
    /// Without an id it is the caller's own union, and null if the caller has no guild or the guild
    /// no union. An id whose union is gone is refused by Get instead of giving null.
    /// </summary>
    public GuildUnionResponse? GetUnionAsync(long? unionId) =>
        (unionId is { } id ? unions.Get(id) : guilds.Of(session.Uid) is { } guild ? unions.Of(guild.Id) : null) is { } union ? records.Of(union) : null;

    public GuildResponse SetRequestGuildInviteSettingAsync(bool on, string comment)
    {
        var guild = Managed;
        unions.Seek(guild, on, comment);
        return cards.Of(guild, session.Uid);
    }

    /// <summary>A union suits if one of its guilds does. Of one whose guilds have all fallen asleep nobody would answer.</summary>
    public GuildUnionSearchResponse SearchGuildUnionAsync(int battleEntryId1, int battleEntryId2, Atmosphere atmosphere, Experience experience, int page)
    {
        var (own, wish) = (Own, new GuildWish(battleEntryId1, battleEntryId2, atmosphere, experience, false, []));
        var found = GuildSearch.Leaf(unions.All.Where(union => !union.GuildIds.Contains(own.Id) && unions.GuildsOf(union).Any(wish.IsMetBy) && !unions.GuildsOf(union).All(unions.IsIdle)), page);
        // The requests are taken from all unions, not from this page, so one to a union on page 3
        // is also listed in the answer for page 1.
        return new()
        {
            Unions = [.. found.Items.Select(records.Of)],
            Page = found.Number,
            NextPagePossible = found.Number < found.PageCount,
            RequestingGuildUnionIds = [.. unions.All.Where(union => union.Applicants.Exists(applicant => applicant.GuildId == own.Id)).Select(static union => union.Id)],
        };
    }

    /// <summary>Those that have said that they want a union come first.</summary>
    public GuildSearchResponse SearchNotUnionGuildsAsync(int battleEntryId1, int battleEntryId2, Atmosphere atmosphere, Experience experience, int page)
    {
        var (own, wish) = (Own, new GuildWish(battleEntryId1, battleEntryId2, atmosphere, experience, false, []));
        var free = guilds.All.Where(guild => guild.Id != own.Id && guild.IsSearchable && unions.Of(guild.Id) is null && !unions.IsIdle(guild) && wish.IsMetBy(guild));
        var found = GuildSearch.Leaf(free.OrderByDescending(static guild => guild.SeeksUnion), page);
        return new()
        {
            GuildResponsies = [.. found.Items.Select(cards.CardOf)],
            Page = found.Number,
            NextPagePossible = found.Number < found.PageCount,
            RequestingFormationsGuildIds = [.. ProposalsFrom(own).Select(static proposal => proposal.ToGuild.GuildId)],
        };
    }

    public void RequestFormationAsync(long targetGuildId, string message) => unions.Propose(Managed, guilds.Get(targetGuildId));

    public GuildUnionFormationRequestResponse[] CancelRequestFormationAsync(long targetGuildId)
    {
        // The asked guild holds the proposal, so the target comes second here, while declining
        // puts the caller's guild there. Both are refused if the proposal is gone.
        Unions.DropProposal(Managed.Id, guilds.Get(targetGuildId));
        return [.. ProposalsFrom(Own)];
    }

    public GuildUnionFormationRequestResponse[] DeclineRequestFormationAsync(long guildId)
    {
        Unions.DropProposal(guildId, Managed);
        return GetRequestFormationsToMeAsync();
    }

    /// <summary>
    /// The proposal is dropped before the union forms, so one that has been taken back is refused.
    /// Admitting the two guilds then clears their other proposals and requests to join.
    /// </summary>
    public GuildUnionResponse FormationAsync(long guildId) => records.Of(unions.AcceptProposal(guilds.Get(guildId), Managed));

    public GuildUnionFormationRequestResponse[] GetRequestFormationsToMeAsync() => [.. Own.Suitors.Select(suitor => ProposalOf(suitor, Own))];

    public GuildUnionTopRequestResponse GetRequestFormationsNumAsync() => new() { RequestFormationsNum = Own.Suitors.Count };

    public GuildUnionRequestResponse[] GetRequestFromMeAsync()
    {
        var own = Own;
        var proposals = ProposalsFrom(own).Select(static proposal => new GuildUnionRequestResponse { FormationRequest = proposal, RequestDate = proposal.RequestDate });
        var requests = unions.All
            .SelectMany(union => union.Applicants.Where(applicant => applicant.GuildId == own.Id).Select(applicant => RequestOf(applicant, records.Of(union))))
            .Select(static request => new GuildUnionRequestResponse { IsJoinRequest = true, JoinRequest = request, RequestDate = request.RequestDate });
        return [.. proposals.Concat(requests).OrderBy(static request => request.RequestDate)];
    }

    public void JoinRequestAsync(long unionId, string message) => unions.Ask(unions.Get(unionId), Managed);

    public void CancelJoinRequestAsync(long unionId) => unions.DropRequest(unions.Get(unionId), Managed.Id);

    public void DeclineJoinRequestAsync(long guildId) => unions.DropRequest(unions.Own(Managed), guildId);

    public GuildUnionJoinRequestResponse[] JoinRequestsToMeAsync()
    {
        var union = unions.Own(Own);
        var record = records.Of(union);
        return [.. union.Applicants.Select(applicant => RequestOf(applicant, record))];
    }

    public GuildUnionResponse ApproveAsync(long targetGuild)
    {
        var union = unions.Own(Managed);
        // The response is built after the vote, so a guild let in by it is already among the
        // guilds. With allies A, B and C, where C is idle and A has agreed, B's vote is the last
        // one needed.
        unions.Approve(union, Own, targetGuild);
        return records.Of(union);
    }

    public GuildUnionResponse CancelApprovalAsync(long targetGuild)
    {
        var union = unions.Own(Managed);
        // Taking a vote back can't complete a decision, so nothing is counted again. It changes
        // nothing if the guild hadn't approved, and is refused if the request is gone.
        Unions.RequestOf(union, targetGuild).Approvals.Remove(Own.Id);
        return records.Of(union);
    }

    /// <summary>
    /// If nobody has voted yet, the removal shown is a new one that isn't added to the union, so
    /// looking doesn't open a vote.
    /// </summary>
    public GuildUnionRemoveGuildRequestResponse GetRemoveTargetGuildAsync(long targetGuild) => RemovalOf(unions.RemovalOf(unions.Own(Own), Own, targetGuild));

    public GuildUnionRemoveGuildRequestResponse ApproveRemoveGuildAsync(long targetGuild) => RemovalOf(unions.ApproveRemoval(unions.Own(Managed), Own, targetGuild));

    public GuildUnionRemoveGuildRequestResponse CancelApprovalRemoveGuildAsync(long targetGuild)
    {
        var removal = unions.RemovalOf(unions.Own(Managed), Own, targetGuild);
        // The removal stays in the union even with no approvals left. IsAgreed asks for at least
        // one, so idle allies alone can't carry it.
        removal.Approvals.Remove(Own.Id);
        return RemovalOf(removal);
    }

    /// <summary>
    /// Leaving needs no vote. From a union of two both guilds go, and it dissolves.
    /// </summary>
    public void LeaveAsync() => unions.Release(unions.Own(Managed), Own);

    private IEnumerable<GuildUnionFormationRequestResponse> ProposalsFrom(Guild own) =>
        guilds.All.SelectMany(asked => asked.Suitors.Where(suitor => suitor.GuildId == own.Id).Select(suitor => ProposalOf(suitor, asked)));

    /// <summary>
    /// The guild that asked must still exist. Unions sees to that by dropping a guild's proposals
    /// when it breaks up.
    /// </summary>
    private GuildUnionFormationRequestResponse ProposalOf(UnionRequest suitor, Guild asked) =>
        new() { FromGuild = cards.CardOf(guilds.Peek(suitor.GuildId)!), ToGuild = cards.CardOf(asked), Message = "", RequestDate = time.ToLocal(suitor.Since) };

    private GuildUnionJoinRequestResponse RequestOf(UnionRequest applicant, GuildUnionResponse union) =>
        new() { Union = union, Guild = cards.CardOf(guilds.Peek(applicant.GuildId)!), ApplyGuilds = [.. applicant.Approvals], Message = "", RequestDate = time.ToLocal(applicant.Since) };

    /// <summary>Without a union if the removal has dissolved it.</summary>
    private GuildUnionRemoveGuildRequestResponse RemovalOf(UnionRequest removal) =>
        new() { GuildId = removal.GuildId, ApplyGuilds = [.. removal.Approvals], Union = GetUnionAsync(null)! };
}
