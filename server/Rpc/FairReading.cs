/*
 * Wraps a connection's transport so that each asynchronous read first gives up its thread. Listen
 * swaps the wrapper in, runs the rest of the connection's pipeline and puts the original back;
 * Reader hands everything else on to the source unchanged.
 */
using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;

namespace Solvane.Server.Rpc;

/// <summary>Lets a connection that always has more to read give its thread back each time. Otherwise whoever opens some hundred of them has all threads for themselves.</summary>
internal static class FairReading
{
    public static ConnectionDelegate Listen(ConnectionDelegate next) => async connection =>
    {
        var whole = connection.Transport;
        // Only the input is wrapped; writes go straight to the original output.
        connection.Transport = new Pipe(new Reader(whole.Input), whole.Output);
        try
        {
            await next(connection);
        }
        finally
        {
            // Put back even after a failure, so that the code around this step finds the transport
            // it had set up.
            connection.Transport = whole;
        }
    };

    private sealed record Pipe(PipeReader Input, PipeWriter Output) : IDuplexPipe;

    private sealed class Reader(PipeReader source) : PipeReader
    {
        public override async ValueTask<ReadResult> ReadAsync(CancellationToken cancellationToken = default)
        {
            // When data is already waiting, ReadAsync would finish at once and the caller's loop
            // would go on without a break. The yield queues the rest behind other work.
            await Task.Yield();
            return await source.ReadAsync(cancellationToken);
        }

        public override bool TryRead(out ReadResult result) => source.TryRead(out result);

        public override void AdvanceTo(SequencePosition consumed) => source.AdvanceTo(consumed);

        public override void AdvanceTo(SequencePosition consumed, SequencePosition examined) => source.AdvanceTo(consumed, examined);

        public override void CancelPendingRead() => source.CancelPendingRead();

        public override void Complete(Exception? exception = null) => source.Complete(exception);
    }
}
