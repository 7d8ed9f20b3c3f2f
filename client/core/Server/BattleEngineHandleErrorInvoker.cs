/*
 * Follows each unary call while it is in flight and, if it fails, passes the failure through
 * Translate on the main thread before the caller receives it. Successful replies go through
 * unchanged.
 */
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Share.Exceptions;

namespace Solvane.Quorin.Core;

/// <summary>Shows nothing of failures: a battle deals with them itself. Those of its field come as <see cref="BattleStatusException"/>.</summary>
public sealed class BattleEngineHandleErrorInvoker(ChannelBase channel) : ReplyHandlingInvoker(channel)
{
    private static readonly Logger logger = new("SolvaneClient");

    protected override IObservable<TResponse> HandleUnaryCall<TResponse>(
        IObservable<TResponse> source, IMethod details, Func<Metadata> getTrailers) => source.TrackInFlight()
        .Catch((Exception failure) => Observable.Start(() => Translate(details.FullName, failure), MainThread.UnscaledScheduler)
            .SelectMany(static error => Observable.Throw<TResponse>(error)));

    private static Exception Translate(string method, Exception failure)
    {
        // Both must fit: the status of a battle error and details of the battle kind. A battle
        // error with other details is logged and handed on as it came, like any other failure.
        if (failure is RpcException { StatusCode: (StatusCode)SolvaneStatusCode.BattleError } refusal
            && refusal.ReadErrorInfo<ISolvaneStatusExceptionInfo>() is BattleStatusExceptionInfo info)
        {
            return BattleStatusExceptionHelpr.Create(info, failure);
        }

        logger.Error($"BattleEngineClient {method} Error | {failure}");
        return failure;
    }
}
