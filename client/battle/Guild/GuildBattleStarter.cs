/*
 * Finds the guild's current battle, joins its field over a channel to the battle's server and
 * builds the arguments for the battle scene. The base class drives these steps through the
 * overrides; the join has to come before the scene, which takes the field from
 * GuildBattleField.Current.
 */
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;

public sealed class GuildBattleStarter : GuildFieldStarterBase
{
    /// <summary>Has the guild's battle made if there is none yet.</summary>
    public IObservable<Unit> CreateGuildBattle() => new SolvaneClient().GuildBattle.CreateGuildBattleAsync();

    protected override IObservable<GuildBattleGuildEndPointResponse?> FindBattleAsync() => new SolvaneClient(false).GuildBattle.GetCurrentGuildBattleAsync().LeadOut();

    protected override IObservable<IGuildFieldJoinResult> JoinFieldAsync(GuildBattleGuildEndPointResponse battle)
    {
        var field = GuildBattleField.Create(new(ChannelTo(battle)));
        // The reply is stored on the field before it travels on, so whoever receives the result
        // finds JoinResponse already set.
        return field.ServiceInvoker.GuildBattleField
            .Join(battle.BattleFieldId, new() { Uid = ApplicationContext.Current.Uid, IsAuto = GuildBattleUser.IsAuto })
            .Do(reply => field.JoinResponse = reply.JoinResponse);
    }

    protected override SolvaneSceneArgsBase CreateScene(LoadingDisplay loadingDisplay) => new GuildBattleSceneArgs(GuildBattleField.Current!, loadingDisplay);
}
