using Solvane.Share.Responses.Guild;

namespace Solvane.Server;

[StandIn]
internal sealed class NoGuilds : IAnswers<IGuild>
{
    /// <summary>Nobody is in a guild.</summary>
    public GuildResponse GetGuildAsync(long? guildId) => new() { IsIndependent = true, Name = "", Message = "", HasTitles = [], Users = [], GuildFeeds = [] };
}
