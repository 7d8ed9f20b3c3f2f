using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scripts;

/// <param name="battleStartTime">When the guild fights next.</param>
public sealed class TournamentGuild(string name, long guildId, DateTime? battleStartTime)
{
    public TournamentGuild(GuildBattleTournamnetGuildResponse response, DateTime? battleStartTime)
        : this(response.Name, response.GuildId, battleStartTime)
    {
    }

    public string Name => name;

    public long GuildId => guildId;

    public DateTime? BattleStartTime => battleStartTime;

    /// <summary>Which of the tournament's flags it fights under, from 0.</summary>
    public int Flag { get; init; }

    /// <summary>It is the player's.</summary>
    public bool IsOwn { get; init; }
}
