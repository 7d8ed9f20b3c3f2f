using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Guild;

namespace Solvane.Server;

internal sealed class Guild : IAnswers<IGuild>
{
    /// <summary>Nobody is in a guild.</summary>
    public GuildResponse GetGuildAsync(long? guildId) => new() { IsIndependent = true, Name = "", Message = "", HasTitles = [], Users = [], GuildFeeds = [] };
}
