using Grpc.Core;
using Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>A search for an opponent has ended without one.</summary>
public sealed class ColosseumMatchingException(string title, string message) : Exception(message)
{
    public string Title => title;
}

/// <summary>The search for an opponent in the league.</summary>
public sealed class ColosseumRankingBattleLobby
{
    private const uint ShortestPollingSeconds = 5;
    private const uint DefaultPollingSeconds = 10;

    private static readonly Logger logger = new(nameof(ColosseumRankingBattleLobby));

    private static IColosseumRankingBattleLobby Hub => Service2Channel.GetClient<IColosseumRankingBattleLobby>();

    /// <summary>Gives the opponent. It ends without one when the search is broken up, or the connection is lost.</summary>
    public IObservable<ColosseumPlayer> MatchAsync(ColosseumPlayerBattleFieldType type) => Service2Channel.WaitConnectComplete()
        .SelectMany(_ => Observable.Using(static () => Hub.MatchingNotificationAsObservable(), static call => call.AsObservable(observeOnMainThread: true))
            .Do(static _ => { }, static lost => logger.Warning(lost))
            .Catch(static (RpcException _) => Observable.Never<ColosseumMatchingNotification>())
            .Merge(Observable.Defer(() => Hub.CreateBattleAsync(type)).SelectMany(WatchEntry)))
        .Take(1)
        .TakeUntil(Observable.Create<Unit>(static observer => Service2Channel.RegisterDisconnectedAction(() => observer.OnNext(Unit.Default))))
        .Where(static notice => notice.MatchingState == MatchingState.Matched)
        .SelectMany(notice => MeetAsync(notice, type));

    /// <summary>False when it is too late, because an opponent has been found.</summary>
    public IObservable<bool> TryCancelRoom() => Hub.CancelAsync().Select(static reply => reply.MatchingState != MatchingState.Matched);

    /// <summary>Gives nothing, and fails when the server refuses the entry or twice in a row doesn't know it.</summary>
    private static IObservable<ColosseumMatchingNotification> WatchEntry(ColosseumMatchingNotification entry) => entry.MatchingState != MatchingState.Entered
        ? throw new ColosseumMatchingException("配對失敗", entry.ConditionFailedDescription)
        : Observable.Timer(entry.PollingInterval < ShortestPollingSeconds ? DefaultPollingSeconds : entry.PollingInterval)
            .SelectMany(static _ => Hub.MatchingAsync())
            .Repeat()
            .Pairwise()
            .Where(static polls => polls is ({ MatchingState: MatchingState.NotEnterdOrMatched }, { MatchingState: MatchingState.NotEnterdOrMatched }))
            .Select(static ColosseumMatchingNotification (_) => throw new ColosseumMatchingException("超時", "因找不到對戰對手\n連線超時"));

    private static IObservable<ColosseumPlayer> MeetAsync(ColosseumMatchingNotification match, ColosseumPlayerBattleFieldType type)
    {
        var uid = ApplicationContext.Current.Uid;
        var joined = match.Uid[0] == uid ? Observable.ReturnUnit() : Hub.JoinRoomAsync("", type, match.IsShadowPlayer).ToUnit();
        return joined.SelectMany(_ => ColosseumPlayer.GetPlayer(match.Uid.First(other => other != uid), match.IsShadowPlayer));
    }
}
