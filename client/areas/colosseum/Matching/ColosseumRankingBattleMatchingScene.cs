using Grpc.Core;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumRankingBattleMatchingSceneArgs(ColosseumPlayerBattleFieldType battleFieldType) : SolvaneSceneArgsBase(SceneNames.ColosseumRankingBattleMatching)
{
    public ColosseumPlayerBattleFieldType BattleFieldType => battleFieldType;
}

/// <summary>The wait for an opponent. It can be left only if the server calls the search off.</summary>
public sealed class ColosseumRankingBattleMatchingScene : ColosseumSceneBase
{
    private const float DotSeconds = 0.25f;
    private const int Dots = 4;

    private static readonly Logger logger = new(nameof(ColosseumRankingBattleMatchingScene));

    private readonly SerialDisposable search = new();

    private bool isSearching;

    [Stored]
    private TextElement _matchingInfoText = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    private AvatarView _avatar = null!;

    private static ColosseumRankingBattleLobby Lobby => ApplicationContext.Current.ColosseumRankingBattleLobbyRoom;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        var type = ((ColosseumRankingBattleMatchingSceneArgs)RawArg!).BattleFieldType;
        isSearching = true;
        search.Disposable = Lobby.MatchAsync(type)
            .Select(opponent => (Func<IObservable<Unit>>)(() => opponent.ConfirmAsync(type, ColosseumPowerLimit.None)))
            .DefaultIfEmpty(GoBack)
            .Catch((Exception error) => Observable.Return(() => TellFailureAsync(error).SelectMany(_ => GoBack())))
            .SelectMany(static next => ColosseumDialogs.WhenSettled().Select(_ => next))
            .Do(_ => isSearching = false)
            .SelectMany(static next => next())
            .Subscribe();
    }

    public override IObservable<bool> Leaving(bool keepCurrentScene) => !isSearching
        ? base.Leaving(keepCurrentScene)
        : Lobby.TryCancelRoom().Catch(static (RpcException _) => Observable.Return(true)).Do(isCancelled =>
        {
            if (isCancelled)
            {
                (isSearching, search.Disposable) = (false, null);
            }
        });

    protected override void InitializeCore()
    {
        search.AddTo(LifetimeDisposables);
        BindClick(CancelButton, () => GlobalBack(GlobalBackType.TitleBar));
        Observable.Timer(DotSeconds).Repeat().Select(static (_, tick) => $"正在尋找對戰對手{new string('.', tick % Dots)}").SubscribeToText(_matchingInfoText).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival) => _avatar.JobId = Context.ColosseumDeck.GetOperationDeck().Job.JobId;

    private static IObservable<Unit> TellFailureAsync(Exception error)
    {
        if (error is ColosseumMatchingException refusal)
        {
            return ColosseumDialogs.TellAsync(refusal.Title, refusal.Message);
        }

        logger.Warning(error);
        Lobby.TryCancelRoom().Subscribe(static _ => { }, static late => logger.Verbose(late));
        return ColosseumDialogs.TellAsync("配對失敗", "找不到對戰對手");
    }

    private IObservable<Unit> GoBack() => GlobalBack(GlobalBackType.TitleBar);
}
