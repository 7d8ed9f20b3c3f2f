using Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;
using Solvane.Quorin.Data.GuildBattle;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>Takes the player into the guild's battle, as soon as that is possible and its screen is active.</summary>
public sealed class GuildBattleReady : DisposableLogicBase
{
    public const int Attempts = 10;

    private const double SecondsBetweenAttempts = 1.2;

    private static readonly Logger logger = new("GuildBattleReady");
    private static readonly Lock guildBattleStartLockObject = new();
    private static readonly OfPlayer<bool> isTrying = new(static () => false);

    private readonly ReactiveProperty<bool> canEnter = new();
    private bool isCreated;

    /// <param name="currentScene">Without one the battle only starts when it is asked to.</param>
    public GuildBattleReady(SolvaneSceneBase? currentScene)
    {
        GuildBattleModel = new GuildBattleModel(currentScene).AddTo(LifetimeDisposables);
        GuildBattleModel.Matching.Where(static match => match is not null)
            .Subscribe(match => canEnter.Value = match!.MatchingStatus.IsFieldCreatable() && !GuildBattleModel.IsCounting)
            .AddTo(LifetimeDisposables);
        GuildBattleModel.RemainTime.Subscribe(time => canEnter.Value = time?.TotalSeconds < WaitingSeconds - 1 && !GuildBattleModel.IsCounting).AddTo(LifetimeDisposables);
        canEnter
            .Do(static value => logger.Debug($"canEnter ={value}"))
            .Where(value => value && currentScene is { IsActive: true })
            .SelectMany(_ =>
            {
                logger.Log("move  battleStart!!");
                return TryStartGuildBattle(Attempts).Catch((Exception error) =>
                {
                    logger.Error($"StartGuildBattle Failed: {error}");
                    return Observable.Empty<Unit>();
                });
            })
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Whether the player is on the way into the battle.</summary>
    public static bool IsStarting => isTrying.Value;

    public GuildBattleModel GuildBattleModel { get; }

    public IReadOnlyReactiveProperty<bool> CanEnter => canEnter;

    private int WaitingSeconds => GuildBattleModel.Matching.Value?.MatchingStatus.IsFirstHalfEnded() == true
        ? GuildBattleParameterMasterCache.WaitingRestartSeconds
        : GuildBattleParameterMasterCache.WaitingStartSeconds;

    public IObservable<Unit> LoadAsync() => GuildBattleModel.Refresh();

    /// <summary>Joins the battle, and has it created if it isn't there yet. Does nothing while an earlier call is still trying.</summary>
    public IObservable<Unit> TryStartGuildBattle(int retryCount) => Observable.Defer(() =>
    {
        lock (guildBattleStartLockObject)
        {
            if (isTrying.Value)
            {
                return Observable.ReturnUnit();
            }

            isTrying.Value = true;
        }

        var loading = LoadingDisplay.GetSceneChange();
        loading.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
        return loading.Show()
            .SelectMany(_ => RecursiveStartFunc(() => StartOrCreateGuildBattle(loading), loading, retryCount).Select(static _ => true).DefaultIfEmpty(false))
            .SelectMany(isAnswered => isAnswered ? Observable.ReturnUnit() : loading.Hide())
            .Catch((Exception error) => loading.Hide().SelectMany(_ => Observable.Throw<Unit>(error)))
            .Ensure(static () => isTrying.Value = false);
    });

    public IObservable<Unit> ShowTournamentTable() => GuildBattleModel.ShowTournamentTable();

    /// <summary>In the end the guild's battle may be over, which its model then tells.</summary>
    private IObservable<Unit> RecursiveStartFunc(Func<IObservable<bool>> targetMethod, LoadingDisplay loading, int i)
    {
        if (i <= 0)
        {
            logger.Error("StartGuildBattle Failed: Retried Failed");
            return loading.Hide().SelectMany(_ => GuildBattleModel.Refresh());
        }

        return targetMethod().SelectMany(isStarted => isStarted
            ? Observable.ReturnUnit()
            : Observable.Timer(SecondsBetweenAttempts).SelectMany(_ => RecursiveStartFunc(targetMethod, loading, i - 1)));
    }

    private IObservable<bool> StartOrCreateGuildBattle(LoadingDisplay loading)
    {
        var starter = new GuildBattleStarter();
        return starter.StartBattle(loading).SelectMany(isStarted =>
        {
            if (isStarted || isCreated)
            {
                return Observable.Return(isStarted);
            }

            logger.Debug("CreateGuildBattle:");
            return starter.CreateGuildBattle().Select(_ =>
            {
                isCreated = true;
                return false;
            });
        });
    }
}
