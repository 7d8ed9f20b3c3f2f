using Grpc.Core;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;

namespace Solvane.Quorin.Core;

/// <summary>Lets a screen deal with refusals that only it understands.</summary>
public static class SolvaneClientExtensions
{
    /// <summary>Marks failures that <see cref="HandleErrorResponse"/> has taken over.</summary>
    private const string Explained = nameof(Explained);

    private static readonly Logger logger = new(nameof(SolvaneClientExtensions));

    /// <summary>
    /// Hands the record of a refused call to the handler, on the main thread; the call then ends without a value.
    /// Other failures pass.
    /// </summary>
    public static IObservable<T> HandleErrorResponse<T, TExceptionType>(this IObservable<T> source, Action<TExceptionType> errorHandler)
        where TExceptionType : class => source.Catch((RpcException refusal) =>
        {
            if (!IsFor<TExceptionType>(refusal) || refusal.ReadErrorInfo<TExceptionType>() is not { } record)
            {
                return Observable.Throw<T>(refusal);
            }

            refusal.Data[Explained] = true;
            return Observable.Start(() => errorHandler(record), MainThread.UnscaledScheduler).IgnoreElements().Select(static _ => default(T)!);
        });

    /// <summary>
    /// Ends without a value after a failure, for screens that then stay as they are. Of a failed call the player and the log have
    /// heard by then; anything else is a fault of the game and is logged here.
    /// </summary>
    public static IObservable<T> OrNothing<T>(this IObservable<T> source) => source.Catch(static (Exception failure) =>
    {
        if (failure is not RpcException)
        {
            logger.Exception(failure);
        }

        return Observable.Empty<T>();
    });

    /// <summary>For what the server hands over: it is taken in though the player has left the screen by then, but not once another one may have come.</summary>
    public static IObservable<T> EvenIfLeft<T>(this IObservable<T> source) => source.TakeUntil(ApplicationContext.Current.PlayerArrived).PublishLast().AutoConnect();

    /// <summary>Whether a screen tells the player of the failure.</summary>
    internal static bool IsExplained(this Exception failure) => failure.Data.Contains(Explained);

    private static bool IsFor<TExceptionType>(RpcException refusal) => (SolvaneStatusCode)refusal.StatusCode switch
    {
        SolvaneStatusCode.CutomeError => true,
        SolvaneStatusCode.ErrorMessageResponse => typeof(TExceptionType) == typeof(ErrorMessageResponse),
        _ => false,
    };
}
