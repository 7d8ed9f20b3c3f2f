using System.Runtime.CompilerServices;
using Solvane.Server.Rpc;
using Solvane.ServiceDefinitions.Hubs;

namespace Solvane.Server;

/// <summary>Would tell players of what others do. As long as there are no others, it keeps the line open and says nothing.</summary>
internal sealed class Notifications : IAnswers<INotificationClient>
{
    public IAsyncEnumerable<byte[]> NotifyReceived(CancellationToken end) => Silence(end);

    public IAsyncEnumerable<byte[]> NotifyOverallReceived(CancellationToken end) => Silence(end);

    private static async IAsyncEnumerable<byte[]> Silence([EnumeratorCancellation] CancellationToken end)
    {
        await Task.Delay(Timeout.Infinite, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        yield break;
    }
}
