using System.Diagnostics;
using System.Globalization;
using System.Reactive.Concurrency;
using Grpc.Core;
using MessagePack;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data;
using Solvane.Rpc;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;
using Talmet.Core;

namespace Solvane.Quorin.Core;

/// <summary>
/// Sets the game's clock by each reply, and answers failures for the whole game: a notice, a way back to the title, or the
/// failure itself for whoever called.
/// </summary>
public sealed class HandleErrorInvoker(ChannelBase channel, bool handleErrorMessageResponse, bool isQuiet) : ReplyHandlingInvoker(channel)
{
    /// <summary>A server that says nothing for so many seconds counts as gone.</summary>
    private const double LongestSilence = 60;

    private static readonly Logger logger = new("SolvaneClient");

    /// <summary>Why the player is being taken elsewhere, and in which run of the game.</summary>
    private static readonly HashSet<(INavigationService, SolvaneStatusCode)> underWay = [];

    private static int deeds;

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>What the caller hears of a failed call.</summary>
    public enum HandleCommonErrorResult
    {
        /// <summary>The failure.</summary>
        Rethrow = 0,

        /// <summary>Nothing any more: the player has been taken elsewhere.</summary>
        Never = 1,

        /// <summary>The end, without a value.</summary>
        Empty = 2,
    }

    /// <summary>How often the game has had the server do something.</summary>
    public static int Deeds => Volatile.Read(ref deeds);

    protected override IObservable<TResponse> HandleUnaryCall<TResponse>(
        IObservable<TResponse> source, IMethod details, Func<Metadata> getTrailers)
    {
        if (details is not AskingMethod)
        {
            Interlocked.Increment(ref deeds);
        }

        var start = Stopwatch.GetTimestamp();
        return (isQuiet ? source : LateAnswerSign.Watch(source)).TrackInFlight()
            .Timeout(LongestSilence, ignoreTimeScale: true)
            .Do(_ => OnReply(details.FullName, Stopwatch.GetElapsedTime(start), getTrailers()))
            .Catch((Exception failure) => OnFailure<TResponse>(details.FullName, failure));
    }

    /// <summary>Does for a failure what the whole game does for it. For the main thread.</summary>
    internal HandleCommonErrorResult HandleCommonError(Exception? exception)
    {
        if (exception is TimeoutException)
        {
            logger.Error("gRPC: no answer");

            // The connection that has swallowed this call may swallow the next, too.
            Service2Channel.RestartChannel();
            return UnavailableErrorCore();
        }

        if (exception is not RpcException failure)
        {
            return HandleCommonErrorResult.Rethrow;
        }

        switch (failure.StatusCode)
        {
            case StatusCode.Cancelled or StatusCode.ResourceExhausted or StatusCode.DataLoss:
                logger.Error($"gRPC Error {failure.StatusCode}");
                return UnavailableErrorCore();
            case StatusCode.Unavailable:
                logger.Error("gRPC Unavailable + 接続不通");
                return UnavailableErrorCore();
            case StatusCode.Unknown:
                return React(Navigation.ShowCriticalErrorAsync(UnknownErrorCode.GrpcUnknown));
            default:
                return HandleGameError(failure);
        }
    }

    private static void OnReply(string method, TimeSpan elapsed, Metadata trailers)
    {
        if (!method.StartsWith("/IDebugMenu/", StringComparison.Ordinal))
        {
            logger.Debug(FormattableString.Invariant($"EndCall {method} {elapsed.TotalMilliseconds}ms"));
        }

        if (long.TryParse(trailers.GetValue("x-servertime"), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var time))
        {
            MainThread.Post(() => SystemClock.SetServerTime(DateTime.FromBinary(time), Time.RealtimeSinceStartup));
        }

        if (trailers.Get("x-draining") is not null)
        {
            logger.Debug("Detect Draining");
            MainThread.Post(static () =>
            {
                Service2Channel.StopChannnel();
                Service2Channel.RestartChannel();
            });
        }
    }

    private static HandleCommonErrorResult ForceReturnToTitleCore(ReturnToTitleErrorResponse message) =>
        React(Navigation.ShowCriticalErrorAsync(Term.Shared.ApplicationShortTitle.GetTerm(), message.Message));

    private static HandleCommonErrorResult LockedAccountTitleCore() => React(Navigation.ShowCriticalErrorAsync(
        Term.Title.LockedAccountTitle.GetTerm(), $"{Term.Title.LockedAccountText.GetTerm()}\n{Term.Title.LockedAccountInfoText.GetTerm()}"));

    private static HandleCommonErrorResult UnavailableErrorCore() => React(Navigation.ShowCriticalErrorAsync(
        Term.Shared.UnaveilableErrorTitle.GetTerm(), Term.Shared.UnavailableErrorBody.GetTerm()));

    private static IObservable<Unit> ShowAuthenticationFailed() => Navigation.OverlapMessagePopUpAsync(
        SolvaneNavigationServiceExtentions.TitleOf(UnknownErrorCode.GrpcAuthenticationFailed),
        Term.Shared.UnkownErrorMessage.GetTerm(),
        PopupFeedbackType.Error,
        ignoreIfRepeatedly: true).ToUnit();

    /// <summary>Takes the player to the title from wherever they are, and shows something there. The next start loads everything anew, screens included.</summary>
    private static IObservable<Unit> ReturnToTitle(Func<IObservable<Unit>> show)
    {
        InitialDataLoader.Current.ClearCache();
        return Navigation.ForceNavigateAsync(new TitleWithMenuSceneArgs()).SelectMany(static _ => Navigation.UnloadAllAsync()).SelectMany(_ => show());
    }

    /// <summary>Starts what takes the player elsewhere.</summary>
    private static HandleCommonErrorResult React<T>(IObservable<T> reaction)
    {
        reaction.Subscribe(static _ => { }, static error => logger.Exception(error));
        return HandleCommonErrorResult.Never;
    }

    /// <summary>Does so for the first of several calls that fail for the same reason. The others add nothing until the player has answered.</summary>
    private static HandleCommonErrorResult ReactOnce(SolvaneStatusCode reason, Func<IObservable<Unit>> reaction)
    {
        var cause = (Navigation, reason);
        return underWay.Add(cause) ? React(Observable.Defer(reaction).Ensure(() => underWay.Remove(cause))) : HandleCommonErrorResult.Never;
    }

    /// <summary>Where the notice can't be read, or knows of no maintenance, the player still has to learn why nothing happens.</summary>
    private static IObservable<Unit> TellMaintenance(RpcException failure) => MaintenanceHandler.Handle(failure).Catch((Exception unreadable) =>
    {
        logger.Exception(unreadable);
        return Observable.ReturnUnit();
    }).Do(static _ => UnavailableErrorCore());

    /// <summary>What the server says about the failure, if it says something readable.</summary>
    private static T? ReadInfo<T>(RpcException failure)
        where T : class
    {
        try
        {
            return failure.ReadErrorInfo<T>();
        }
        catch (MessagePackSerializationException error)
        {
            logger.Exception(error);
            return null;
        }
    }

    private IObservable<TResponse> OnFailure<TResponse>(string method, Exception failure)
    {
        var reply = new AsyncSubject<TResponse>();
        MainThread.Post(() =>
        {
            switch (isQuiet ? HandleCommonErrorResult.Rethrow : HandleCommonError(failure))
            {
                case HandleCommonErrorResult.Empty:
                    reply.OnCompleted();
                    break;
                case HandleCommonErrorResult.Rethrow:
                    reply.OnError(failure);
                    MainThread.Scheduler.Schedule(() => Note(method, failure));
                    break;
            }
        });
        return reply;
    }

    /// <summary>A refusal that the caller has explained to the player by then is no error.</summary>
    private static void Note(string method, Exception failure)
    {
        var line = $"SolvaneClient {method} Error | {failure}";
        if (failure.IsExplained())
        {
            logger.Log(line);
        }
        else
        {
            logger.Error(line);
        }
    }

    private HandleCommonErrorResult HandleGameError(RpcException failure)
    {
        switch ((SolvaneStatusCode)failure.StatusCode)
        {
            case SolvaneStatusCode.ForceReturnToTitle when ReadInfo<ReturnToTitleErrorResponse>(failure) is { } farewell:
                return ForceReturnToTitleCore(farewell);
            case SolvaneStatusCode.Maintenance:
                return ReactOnce(SolvaneStatusCode.Maintenance, () => TellMaintenance(failure));
            case SolvaneStatusCode.NewClientReleased:
                return ReactOnce(SolvaneStatusCode.NewClientReleased, static () =>
                    Navigation.ShowPopupAsync(new UpdateAppPopupSceneArgs()));
            case SolvaneStatusCode.AuthenticationFailed:
                logger.Error("認証失敗");
                return React(ReturnToTitle(ShowAuthenticationFailed));
            case SolvaneStatusCode.BlacklistDetected:
                logger.Error("Detected blacklist?");
                return LockedAccountTitleCore();
            case SolvaneStatusCode.ErrorMessageResponse when handleErrorMessageResponse && ReadInfo<ErrorMessageResponse>(failure) is { } message:
                React(Navigation.OverlapMessagePopUpAsync(message.Title, message.Message, PopupFeedbackType.Error, ignoreIfRepeatedly: true));
                return HandleCommonErrorResult.Empty;
            case SolvaneStatusCode.PreventDoubleSubmit:
                logger.Debug("PreventDoubleSubmit");
                return HandleCommonErrorResult.Empty;
            case SolvaneStatusCode.LostAuthentication:
                return ReactOnce(SolvaneStatusCode.LostAuthentication, static () => ReturnToTitle(UnauthenticatedErrorPopup.OpenAsync));
            default:
                return HandleCommonErrorResult.Rethrow;
        }
    }
}
