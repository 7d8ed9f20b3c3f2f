using System.Globalization;
using Grpc.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>Checks who calls, gives each call a turn, and tells the client what time it is here.</summary>
internal sealed class CallTurns(
    World world, Turnstiles turnstiles, FloodGate floodGate, Agenda agenda, Maintenance maintenance, Release release, Players players, GameServerOptions options, TimeProvider time, ILogger<CallTurns> logger)
    : ICallGate
{
    private const string FullDisk = "進度存不進去，剛才的操作沒有生效。\n請確認磁碟還有空間，再試一次。";

    /// <summary>Players can't help it there.</summary>
    private const string FullServer = "伺服器存不了進度，剛才的操作沒有生效。\n請通知伺服器的主人，晚點再試一次。";

    public async Task<T> PassAsync<T>(Answer answer, ServerCallContext context, Func<T> call)
    {
        if (maintenance.IsOn && !answer.Call.IsStream)
        {
            throw new RpcException(new Status((StatusCode)SolvaneStatusCode.Maintenance, "The server is in maintenance."));
        }

        if (!answer.Call.IsStream)
        {
            release.Admit(context.GetHttpContext());
        }

        try
        {
            var reply = answer.IsConstant ? call() : await TakeTurnAsync();
            context.ResponseTrailers.Add("x-servertime", time.GetLocalNow().DateTime.ToBinary().ToString(CultureInfo.InvariantCulture));
            return reply;
        }
        catch (NotSavedException error)
        {
            logger.LogError("{Call} is refused. {Reason}", answer.Call, error.Message);
            throw Refusal.Because(options.PublicAddress is null ? FullDisk : FullServer, "無法存檔");
        }

        async Task<T> TakeTurnAsync()
        {
            using var passage = await turnstiles.PassAsync(context.GetHttpContext());
            await agenda.MakeWayAsync();
            return await world.TakeTurnAsync(SignedCall, context.CancellationToken);
        }

        T SignedCall()
        {
            if (answer.IsAnonymous)
            {
                return call();
            }

            var uid = context.GetHttpContext().RequestServices.GetRequiredService<Session>().Identify(answer.IsByConnection);
            players.FollowClock(uid);
            players.Attend(uid);
            return floodGate.Pass(uid, call);
        }
    }
}
