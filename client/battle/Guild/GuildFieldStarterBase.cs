using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;

/// <summary>The way from the guild's screens into the battle that the guild is in, in place of all other scenes.</summary>
public abstract class GuildFieldStarterBase
{
    private const double JoinTimeout = 30;

    private static readonly Logger logger = new("GuildBattleStarterBase");

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Gives true when the player is in the battle's scene. After anything else no field is left running.</summary>
    public IObservable<bool> StartBattle(LoadingDisplay loadingDisplay) => Observable
        .Defer(() =>
        {
            BattleField.Clear();
            return JoinAsync(loadingDisplay);
        })
        .SelectMany(isJoined => isJoined
            ? Navigation.NavigateAsync(CreateScene(loadingDisplay), SceneStackOperation.Clear).Select(static _ => true).DefaultIfEmpty(false)
            : Observable.Return(false))
        .Do(
            static isIn =>
            {
                if (!isIn)
                {
                    BattleField.Clear();
                }
            },
            static _ => BattleField.Clear())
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
            .SelectMany(_ => Navigation.NavigateWithWaitResultAsync<object?>(new GuildBattleLoginStampSceneArgs(stamp), keepCurrentScene: true))
            .SelectMany(_ => display.Show());

    private static IObservable<bool> RefusedAsync(ErrorMessageHubResponse? message)
    {
        BattleField.Clear();
        return message is null ? Observable.Return(false) : Navigation.ShowMessagePopUpAsync(message.Title, message.Message)
            .SelectMany(_ => message.RequireReturnToTitle ? Navigation.NavigateAsync(new InitialSceneArgs(), SceneStackOperation.Clear) : Observable.ReturnUnit())
            .Select(static _ => false);
    }

    private IObservable<bool> JoinAsync(LoadingDisplay display) => FindBattleAsync().SelectMany(battle => battle is null
        ? Observable.Return(false)
        : ShowStampAsync(battle, display)
            .SelectMany(_ => JoinFieldAsync(battle).Timeout(JoinTimeout))
            .SelectMany(static reply => reply.IsJoinSuccess ? Observable.Return(true) : RefusedAsync(reply.ErrorMessage)));
}
