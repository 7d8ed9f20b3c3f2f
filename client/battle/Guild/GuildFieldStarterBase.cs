using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;

/// <summary>The way from the guild's screens into the battle that the guild is in, in place of all other scenes.</summary>
public abstract class GuildFieldStarterBase
{
    private static readonly Logger logger = new("GuildBattleStarterBase");

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Gives true when the player is in the battle's scene. After anything else no field is left running.</summary>
    public IObservable<bool> StartBattle(LoadingDisplay loadingDisplay) => BattleEntrance.StartAsync(() => JoinAsync(loadingDisplay), BattleEntrance.EnterAsync)
        .Catch((TimeoutException _) => loadingDisplay.Hide()
            .SelectMany(static _ => Navigation.ShowCriticalErrorAsync(Term.Shared.Error.GetTerm(), Term.Shared.UnaveilableErrorTitle.GetTerm()))
            .Select(static _ => false))
        .Do(static isIn => logger.Log($"End Start Guild With Result:{isIn}"), static error => logger.Error(error));

    protected static BattleEngineChannel ChannelTo(GuildBattleGuildEndPointResponse battle) => new(battle.EndPoint.Address, battle.EndPoint.Port);

    /// <summary>Where the guild fights now; none if it doesn't.</summary>
    protected abstract IObservable<GuildBattleGuildEndPointResponse?> FindBattleAsync();

    /// <summary>Makes a field on the battle's server the running one, and joins it.</summary>
    protected abstract IObservable<IGuildFieldJoinResult> JoinFieldAsync(GuildBattleGuildEndPointResponse battle);

    protected abstract SolvaneSceneArgsBase CreateScene(LoadingDisplay loadingDisplay);

    private static IObservable<Unit> ShowStampAsync(GuildBattleGuildEndPointResponse battle, LoadingDisplay display) => battle.StampResult is not { } stamp
        ? Observable.ReturnUnit()
        : display.Hide()
            .SelectMany(_ => Navigation.ShowPopupAsync(new GuildBattleLoginStampSceneArgs(stamp)))
            .SelectMany(_ => display.Show());

    private IObservable<SolvaneSceneArgsBase?> JoinAsync(LoadingDisplay display) => FindBattleAsync().SelectMany(battle => battle is null
        ? Observable.Return<SolvaneSceneArgsBase?>(null)
        : ShowStampAsync(battle, display).SelectMany(_ => BattleEntrance.InTime(JoinFieldAsync(battle))).SelectMany(reply =>
            reply.IsJoinSuccess ? Observable.Return<SolvaneSceneArgsBase?>(CreateScene(display))
            : reply.ErrorMessage is { } message ? BattleEntrance.RefusedAsync(message).Select(static _ => (SolvaneSceneArgsBase?)null)
            : Observable.Return<SolvaneSceneArgsBase?>(null)));
}
