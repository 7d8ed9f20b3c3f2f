/*
 * Finds the guild's current raid, joins it on its channel and makes the arguments for its scene.
 * JoinFieldAsync creates the field, which becomes RagnarokBattleField.Current, and CreateScene
 * takes it from there, so it needs a join before it. CreateRagnarokBattle stands outside this
 * path.
 */
using Assets.Scripts.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok.Starter;

public sealed class RagnarokBattleStarter : GuildFieldStarterBase
{
    /// <summary>Has the guild's raid made if there is none yet.</summary>
    public IObservable<Unit> CreateRagnarokBattle() => new SolvaneClient().Ragnarok.CreateRagnarokBattleAsync();

    protected override IObservable<GuildBattleGuildEndPointResponse?> FindBattleAsync() => new SolvaneClient().Ragnarok.GetCurrentRagnarokBattleAsync();

    protected override IObservable<IGuildFieldJoinResult> JoinFieldAsync(GuildBattleGuildEndPointResponse battle)
    {
        // Created before Join is called, because its constructor subscribes to the channel's
        // messages and would otherwise miss early ones.
        var field = RagnarokBattleField.Create(new(ChannelTo(battle)));
        // Do stores the join response before the reply goes any further, so a subscriber that
        // moves on finds it set.
        return field.ServiceInvoker.RagnarokBattleField
            .Join(battle.BattleFieldId, new() { Uid = ApplicationContext.Current.Uid, IsAuto = RagnarokBattleUser.IsAuto })
            .Do(reply => field.JoinResponse = reply.JoinResponse);
    }

    protected override SolvaneSceneArgsBase CreateScene(LoadingDisplay loadingDisplay) => new RagnarokBattleSceneArgs(RagnarokBattleField.Current!, loadingDisplay);
}
