/*
 * Brings the user into a battle against a rank's enemies, either a new one or one that is already
 * running. Both ways open a channel, make the field on it and join by field id; the new battle
 * must first be created to get that id. A successful join ends in the arguments of the battle
 * scene, a refused one in null.
 */
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle.SceneArgs;

public sealed record ColosseumEnemyBattleJoinResult(bool IsSuccess, string FieldId, ColosseumEnemyBattleJoinResponse? JoinResponse);

public sealed class ColosseumEnemyBattleSceneArgs(ColosseumEnemyBattleField model)
    : BattleSceneArgs<ColosseumEnemyBattleField>(SceneNames.ColosseumEnemyBattle, model, null);

/// <summary>One way into a battle against a rank's enemies. Its start gives true when the battle's scene is coming.</summary>
public abstract class ColosseumEnemyBattleStarterBase
{
    /// <summary>
    /// Creating the field also makes it Current, which Join relies on, so Open has to come first.
    /// </summary>
    protected static IColosseumEnemyBattleFieldService Open(string endpoint) =>
        ColosseumEnemyBattleField.Create(new(new BattleEngineChannel(endpoint))).ServiceInvoker.ColosseumEnemyBattleField;

    /// <summary>
    /// The result is stored on the field before the scene arguments are made, because the field
    /// builds itself from it.
    /// </summary>
    protected static IObservable<SolvaneSceneArgsBase?> Join(IColosseumEnemyBattleFieldService hub, string fieldId) =>
        BattleEntrance.InTime(hub.JoinAsync(fieldId, new() { Uid = ApplicationContext.Current.Uid, IsAuto = ColosseumBattleUser.IsAuto })).Select(reply =>
        {
            var field = ColosseumEnemyBattleField.Current!;
            field.OnAfterStart(new(reply.IsJoinSuccess, fieldId, reply.JoinResponse));
            return reply.IsJoinSuccess ? new ColosseumEnemyBattleSceneArgs(field) : null;
        });
}

public sealed class ColosseumEnemyBattleStarter : ColosseumEnemyBattleStarterBase
{
    /// <summary>
    /// A refused creation shows its error message and gives null, without trying to join.
    /// </summary>
    public IObservable<bool> StartBattle(int rank) => BattleEntrance.StartAsync(() => BattleEngineChannel.GetBattleEngineEndpointAsyncCore().Select(Open).SelectMany(hub =>
        BattleEntrance.InTime(hub.CreateBattleFieldAsync(rank)).SelectMany(created => created.IsSuccess
            ? Join(hub, created.BattleFieldId)
            : BattleEntrance.RefusedAsync(created.ErrorMessage).Select(static _ => (SolvaneSceneArgsBase?)null))), BattleEntrance.EnterAloneAsync);
}

public sealed class ColosseumEnemyBattleRejoinStarter(string battleFieldId, string endpoint) : ColosseumEnemyBattleStarterBase
{
    /// <summary>
    /// Skips the creation, since the battle already has an id, but still makes a new field on a new
    /// channel.
    /// </summary>
    public IObservable<bool> StartBattle() => BattleEntrance.StartAsync(() => Join(Open(endpoint), battleFieldId), BattleEntrance.EnterAloneAsync);
}
