/*
 * Lets guilds led by residents take part in unions. Events put errands on the agenda, and each
 * errand checks on running that its proposal, request or removal still stands. Only guilds with a
 * resident as master that aren't idle act here. Votes on applicants and removals share one loop,
 * while approaches to people's guilds pick the first such guild without a union.
 */
namespace Solvane.Server;

internal sealed record AcceptProposal(long FromId, long ToId) : IErrand;

internal sealed record ApproveAlly(long UnionId, long GuildId) : IErrand;

internal sealed record SecondRemoval(long UnionId, long GuildId) : IErrand;

internal sealed record ProposeUnion(long GuildId) : IErrand;

internal sealed record ApplyToUnion(long UnionId) : IErrand;

/// <summary>Guilds that residents lead agree to whatever they are asked, and make their own approaches to people's guilds.</summary>
internal sealed class ResidentUnions(Guilds guilds, Unions unions, Store store, Agenda agenda)
    : IHears<UnionProposed>, IHears<UnionAsked>, IHears<RemovalApproved>, IHears<UnionSought>, IHears<UnionChanged>,
    IRuns<AcceptProposal>, IRuns<ApproveAlly>, IRuns<SecondRemoval>, IRuns<ProposeUnion>, IRuns<ApplyToUnion>
{
    /// <summary>
    /// Evaluated anew at each use, so a guild that has allied since the errand was set no longer
    /// turns up.
    /// </summary>
    private IEnumerable<Guild> Unallied => guilds.All.Where(guild => IsActive(guild) && unions.Of(guild.Id) is null);

    public void Hear(UnionProposed happening)
    {
        if (IsActive(happening.To))
        {
            agenda.In(ResidentGuilds.Deliberation, new AcceptProposal(happening.From.Id, happening.To.Id));
        }
    }

    /// <summary>
    /// Nothing is checked yet; which allies may vote is settled when the errand runs.
    /// </summary>
    public void Hear(UnionAsked happening) => agenda.In(ResidentGuilds.Deliberation, new ApproveAlly(happening.Union.Id, happening.Applicant.Id));

    public void Hear(RemovalApproved happening) => agenda.NoLaterThan(ResidentGuilds.Deliberation, new SecondRemoval(happening.Union.Id, happening.GuildId));

    public void Hear(UnionSought happening) => agenda.NoLaterThan(ResidentGuilds.Moment, new ProposeUnion(happening.Guild.Id));

    /// <summary>A new union with a person's guild gets one applicant. Who has just come votes on whatever the others have begun.</summary>
    public void Hear(UnionChanged happening)
    {
        happening.Union.Applicants.ForEach(applicant => agenda.NoLaterThan(ResidentGuilds.Deliberation, new ApproveAlly(happening.Union.Id, applicant.GuildId)));
        happening.Union.Removals.ForEach(removal => agenda.NoLaterThan(ResidentGuilds.Deliberation, new SecondRemoval(happening.Union.Id, removal.GuildId)));
        // Unions of residents' guilds alone draw no applicant.
        if (happening.Union.Allies.Count == 2 && !unions.GuildsOf(happening.Union).All(guilds.IsLedByResident))
        {
            agenda.NoLaterThan(ResidentGuilds.Moment, new ApplyToUnion(happening.Union.Id));
        }
    }

    public void Run(AcceptProposal errand)
    {
        // A guild that is gone gives null, which isn't true, so the errand ends as it does for a
        // proposal withdrawn.
        if (guilds.Peek(errand.ToId)?.Suitors.Exists(suitor => suitor.GuildId == errand.FromId) == true)
        {
            unions.AcceptProposal(guilds.Get(errand.FromId), guilds.Get(errand.ToId));
        }
    }

    /// <summary>
    /// The vote closes once the union is full or the applicant is off the list, whether admitted or
    /// withdrawn.
    /// </summary>
    public void Run(ApproveAlly errand) => VoteWhile(
        errand.UnionId,
        union => !union.IsFull && union.Applicants.Exists(applicant => applicant.GuildId == errand.GuildId),
        (union, voter) => unions.Approve(union, voter, errand.GuildId));

    /// <summary>Not once the proposer has thought better of it.</summary>
    public void Run(SecondRemoval errand) => VoteWhile(
        errand.UnionId,
        union => union.Removals.Exists(removal => removal.GuildId == errand.GuildId && removal.Approvals.Count > 0),
        (union, voter) => unions.ApproveRemoval(union, voter, errand.GuildId));

    public void Run(ProposeUnion errand)
    {
        // One suitor at a time is enough. The seeking guild may itself be led by a resident, so it
        // is kept from proposing to itself.
        if (guilds.Peek(errand.GuildId) is { SeeksUnion: true, Suitors.Count: 0 } guild
            && unions.Of(guild.Id) is null
            && Unallied.FirstOrDefault(other => other.Id != guild.Id) is { } suitor)
        {
            unions.Propose(suitor, store.Take(guild));
        }
    }

    public void Run(ApplyToUnion errand)
    {
        // A union that already has an applicant or no room gets none from here.
        if (store.Find<Union>(errand.UnionId) is { IsFull: false, Applicants.Count: 0 } union && Unallied.FirstOrDefault() is { } applicant)
        {
            unions.Ask(union, applicant);
        }
    }

    private bool IsActive(Guild guild) => guilds.IsLedByResident(guild) && !unions.IsIdle(guild);

    /// <summary>
    /// TakeWhile asks isOpen right before each vote, since one vote can settle the matter. A single
    /// check up front would let the remaining allies vote on something already closed. A union that
    /// no longer exists ends the errand.
    /// </summary>
    private void VoteWhile(long unionId, Func<Union, bool> isOpen, Action<Union, Guild> vote)
    {
        if (store.Find<Union>(unionId) is not { } union)
        {
            return;
        }

        foreach (var voter in unions.GuildsOf(union).Where(IsActive).TakeWhile(_ => isOpen(union)))
        {
            vote(union, voter);
        }
    }
}
