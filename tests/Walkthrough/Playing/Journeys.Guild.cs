using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>A guild battle begins every 20 minutes, and its rivals are known 6 minutes before.</summary>
    private static readonly TimeSpan slot = TimeSpan.FromMinutes(20);
    private static readonly TimeSpan draw = TimeSpan.FromMinutes(6);
    private static readonly TimeSpan lead = TimeSpan.FromSeconds(25);

    /// <summary>Joins a residents' guild, has it drawn for the next tournament and comes to its first battle.</summary>
    protected GuildBattleField EnterGuildBattle()
    {
        JoinGuild(1);
        var toSlot = slot - TimeSpan.FromTicks(Clock.Now.TimeOfDay.Ticks % slot.Ticks);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync());
        Skip(toSlot - draw);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync());
        Skip(draw - lead);

        // The stamp for coming is given only once.
        Await(new SolvaneClient().GuildBattle.GetCurrentGuildBattleAsync());
        new GuildBattleStarter().StartBattle(LoadingDisplay.GetSceneChange()).Subscribe();
        Reach("GuildBattle");
        return GuildBattleField.Current!;
    }

    /// <summary>Closes the list of what the player has done well in a guild battle, if there is one.</summary>
    protected void PassDeeds()
    {
        Wait(1);
        if (Eyes.Scene is GuildBattleGoisuResultPopupScene)
        {
            See("GuildBattleGoisuResultPopup");
            Tap("ok");
        }
    }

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
