/*
 * Starts a colosseum duel and leads the player to its scene. StartBattle hands JoinAsync to
 * BattleEntrance, which clears any old field, runs the join and enters the scene only after a
 * success. A starter's JoinAsync calls Open to make a field on a server, then Join over the hub
 * that Open gave. The field isn't passed along but read from ColosseumPlayerBattleField.Current,
 * so Open must have run before a successful result comes out.
 */
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Shared.Enums;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;

/// <summary>
/// Carries the server's answer from JoinAsync to StartBattle. If the duel couldn't be created,
/// FieldId is empty and JoinResponse is null; if only the join was turned down, FieldId is still
/// the one asked for.
/// </summary>
public sealed record ColosseumPlayerBattleJoinResult(bool IsSuccess, string FieldId, ColosseumPlayerBattleJoinResponse? JoinResponse);

public sealed class ColosseumPlayerBattleSceneArgs(ColosseumPlayerBattleField model, LoadingDisplay? display)
    : BattleSceneArgs<ColosseumPlayerBattleField>(SceneNames.ColosseumPlayerBattle, model, display);

/// <summary>One way into a duel.</summary>
public abstract class ColosseumPlayerBattleStarterBase
{
    /// <summary>Gives true when the duel's scene is coming, false when the server hasn't let the player in.</summary>
    public IObservable<bool> StartBattle(ColosseumPlayerBattleFieldType battleFieldType, LoadingDisplay? loadingDisplay) => BattleEntrance.StartAsync(() => JoinAsync(battleFieldType).Select(SolvaneSceneArgsBase? (result) =>
    {
        if (!result.IsSuccess)
        {
            // Null makes BattleEntrance give false and clear the field that Open left running.
            return null;
        }

        var field = ColosseumPlayerBattleField.Current!;
        field.OnAfterStart(result);
        return new ColosseumPlayerBattleSceneArgs(field, loadingDisplay);
    }), BattleEntrance.EnterAloneAsync);

    /// <summary>Makes a field on a battle server the running one, and gives its hub.</summary>
    protected static IColosseumPlayerBattleFieldService Open(string endpoint) =>
        ColosseumPlayerBattleField.Create(new(new BattleEngineChannel(endpoint))).ServiceInvoker.ColosseumPlayerBattleField;

    /// <summary>
    /// The wait ends with an error after BattleEntrance.ConnectTimeout, 30 seconds, and StartAsync
    /// then clears the field.
    /// </summary>
    protected static IObservable<ColosseumPlayerBattleJoinResult> Join(IColosseumPlayerBattleFieldService hub, string fieldId, ColosseumPlayerBattleFieldType type) =>
        BattleEntrance.InTime(hub.Join(fieldId, new() { Uid = ApplicationContext.Current.Uid, IsAuto = ColosseumBattleUser.IsAuto, BattleFieldType = type }))
            .Select(reply => new ColosseumPlayerBattleJoinResult(reply.IsJoinSuccess, fieldId, reply.JoinResponse));

    protected abstract IObservable<ColosseumPlayerBattleJoinResult> JoinAsync(ColosseumPlayerBattleFieldType battleFieldType);
}

/// <summary>Joins a duel that is there already: one made by a match, or one that the player returns to.</summary>
public sealed class ColosseumPlayerBattleStarter(string battleFieldId, string endpoint) : ColosseumPlayerBattleStarterBase
{
    public ColosseumPlayerBattleStarter(ExecutingColosseumBattleResponse executing)
        : this(executing.BattleFieldId, executing.HostingEndPoint.ToString())
    {
    }

    /// <summary>
    /// Open runs only when BattleEntrance asks for the join, after it has cleared the old field.
    /// Opened any earlier, the new field would be cleared with it.
    /// </summary>
    protected override IObservable<ColosseumPlayerBattleJoinResult> JoinAsync(ColosseumPlayerBattleFieldType battleFieldType) => Join(Open(endpoint), battleFieldId, battleFieldType);
}

/// <summary>Has a duel created against another player's decks, which the computer plays.</summary>
public class ColosseumShadowBattleStarter(uint targetUid) : ColosseumPlayerBattleStarterBase
{
    public uint TargetUid => targetUid;

    /// <summary>
    /// Opens one hub and uses it both to create the duel and to join it, each call with a time
    /// limit of its own. A refusal to create goes through RefusedAsync first and only then becomes
    /// a failed result, so StartBattle gives false.
    /// </summary>
    protected override IObservable<ColosseumPlayerBattleJoinResult> JoinAsync(ColosseumPlayerBattleFieldType battleFieldType) =>
        BattleEngineChannel.GetBattleEngineEndpointAsyncCore().Select(Open).SelectMany(hub => BattleEntrance.InTime(hub.CreateVsCpuBattleField(new()
            {
                ColosseumPlayerBattleFieldType = battleFieldType,
                PlayerJoinRequest = new() { Uid = ApplicationContext.Current.Uid, IsAuto = ColosseumBattleUser.IsAuto, BattleFieldType = battleFieldType },
                CpuPlayerJoinRequest = new() { Uid = targetUid },
            }))
            .SelectMany(created => created.IsSuccess
                ? Join(hub, created.BattleFieldId, battleFieldType)
                : BattleEntrance.RefusedAsync(created.ErrorMessage).Select(static _ => new ColosseumPlayerBattleJoinResult(false, "", null))));
}

public sealed class ColosseumTutorialBattleStarter(uint targetUid) : ColosseumShadowBattleStarter(targetUid)
{
    /// <summary>
    /// Puts TutorialBattle in place of whatever type the caller chose, for the creation and the
    /// join alike.
    /// </summary>
    protected override IObservable<ColosseumPlayerBattleJoinResult> JoinAsync(ColosseumPlayerBattleFieldType battleFieldType) =>
        base.JoinAsync(ColosseumPlayerBattleFieldType.TutorialBattle);
}
