namespace Solvane.Server;

/// <summary>What a resident who leads a guild does for its people: they never wait long for a battle, and the ranking event counts for them too.</summary>
internal sealed class ResidentBattles(Guilds guilds, Tournaments tournaments, RankingEvents events) : IHears<TournamentFought>, IHears<GuildJoined>, IHears<GuildLeft>
{
    /// <summary>Who comes back from the battles is told the time of the next ones.</summary>
    public void Hear(TournamentFought happening)
    {
        foreach (var id in happening.Tournament.Visitors.Select(uid => guilds.Of(uid)?.Id).OfType<long>().Distinct().ToArray())
        {
            Prepare(guilds.Get(id));
        }

        foreach (var contender in happening.Tournament.Guilds.Where(contender => guilds.Peek(contender.GuildId) is { Entry2: not 0 }))
        {
            ReturnToUsualTime(guilds.Get(contender.GuildId));
        }
    }

    public void Hear(GuildJoined happening)
    {
        if (happening.Uid >= Players.UidBase)
        {
            Prepare(happening.Guild);
        }
    }

    public void Hear(GuildLeft happening) => ReturnToUsualTime(happening.Guild);

    /// <param name="guild">The guild of somebody who is looking at it, taken.</param>
    public void Prepare(Guild guild)
    {
        if (!guilds.IsLedByResident(guild))
        {
            return;
        }

        if (tournaments.Of(guild.Id) is null)
        {
            // The time for which people have chosen the guild stays as its second.
            var (next, usual) = (GuildTables.EntryIdAt(tournaments.NextStart.TimeOfDay), guild.Entry2 == 0 ? guild.Entry1 : guild.Entry2);
            guilds.SetEntries(guild, next, usual == next ? 0 : usual);
        }

        events.EnterAsResident(guild);
    }

    /// <summary>Once people come to them no more, residents fight when they did before. People keep the times that they have chosen.</summary>
    private void ReturnToUsualTime(Guild guild)
    {
        if (guild.Entry2 != 0 && guilds.IsLedByResident(guild) && !tournaments.IsAttended(guild) && tournaments.Of(guild.Id) is null)
        {
            guilds.SetEntries(guild, guild.Entry2, 0);
        }
    }
}
