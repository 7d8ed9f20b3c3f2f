using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Server;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>Makes the player a member of one of the residents' guilds, without asking.</summary>
    protected void JoinGuild(long guildId)
    {
        var guilds = Server.Get<Guilds>();
        Await(Server.TakeTurnAsync(Uid, player => guilds.Admit(guilds.Get(guildId), player)));
        Await(GuildModel.Instance().Initialize(withUnion: true));
    }

    /// <summary>Makes the player the master of a new guild with these residents, who have none.</summary>
    protected void LeadGuild(params uint[] members)
    {
        var guilds = Server.Get<Guilds>();
        Await(Server.TakeTurnAsync(Uid, player =>
        {
            var guild = guilds.Found(player, "燈火旅團", 0, 0);
            Array.ForEach(members, uid => guilds.Admit(guild, Server.Get<Players>().Get(uid)));
        }));
        Await(GuildModel.Instance().Initialize(withUnion: true));
    }
}
