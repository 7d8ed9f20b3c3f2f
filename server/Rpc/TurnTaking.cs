using System.Buffers;
using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;

namespace Solvane.Server.Rpc;

/// <summary>Whoever opens many connections, or sends a thousand calls at once, waits for the others, and not they for them.</summary>
internal static class TurnTaking
{
    /// <summary>In bytes. What a game sends at a time is nearly always shorter.</summary>
    private const int Portion = 1024;

    /// <summary>In milliseconds. A busy server gets round to everybody.</summary>
    private const int LongestWait = 50;

    /// <summary>Before a connection is protected, which takes longer than most calls.</summary>
    public static ConnectionDelegate Welcome(ConnectionDelegate next) => async connection =>
    {
        await WaitAsync();
        await next(connection);
    };

    /// <summary>Takes what a connection sends bit by bit.</summary>
    public static ConnectionDelegate Listen(ConnectionDelegate next) => async connection =>
    {
        var whole = connection.Transport;
        connection.Transport = new Turns(new Portions(whole.Input), whole.Output);
        try
        {
            await next(connection);
        }
        finally
        {
            connection.Transport = whole;
        }
    };

    private static async Task WaitAsync()
    {
        for (var time = 0; time < LongestWait && ThreadPool.PendingWorkItemCount > 0; time++)
        {
            await Task.Delay(1);
        }
    }

    private sealed record Turns(PipeReader Input, PipeWriter Output) : IDuplexPipe;

    private sealed class Portions(PipeReader source) : PipeReader
    {
        private ReadOnlySequence<byte> given;
        private long left;
        private bool hasMore;

        public override async ValueTask<ReadResult> ReadAsync(CancellationToken cancellationToken = default)
        {
            if (hasMore)
            {
                await WaitAsync();
            }

            return Cut(await source.ReadAsync(cancellationToken));
        }

        public override bool TryRead(out ReadResult result)
        {
            if (hasMore || !source.TryRead(out result))
            {
                result = default;
                return false;
            }

            result = Cut(result);
            return true;
        }

        public override void AdvanceTo(SequencePosition consumed) => AdvanceTo(consumed, consumed);

        public override void AdvanceTo(SequencePosition consumed, SequencePosition examined)
        {
            left = given.Slice(consumed).Length;
            source.AdvanceTo(consumed, examined);
        }

        public override void CancelPendingRead() => source.CancelPendingRead();

        public override void Complete(Exception? exception = null) => source.Complete(exception);

        /// <summary>What was left of the last portion comes again, with the next.</summary>
        private ReadResult Cut(ReadResult all)
        {
            hasMore = all.Buffer.Length > left + Portion;
            given = hasMore ? all.Buffer.Slice(0, left + Portion) : all.Buffer;
            return new(given, all.IsCanceled, all.IsCompleted && !hasMore);
        }
    }
}
