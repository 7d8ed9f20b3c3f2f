using Grpc.Core;
using Solvane.Server;
using Solvane.Server.Rpc;

namespace Walkthrough;

/// <summary>What befalls the calls that a screen makes: some come late, some are refused.</summary>
internal sealed class Mishaps(ICallGate gate) : ICallGate
{
    public const string Excuse = "伺服器正在打瞌睡，請再試一次。";

    private static readonly TimeSpan LongestDelay = TimeSpan.FromMilliseconds(400);

    /// <summary>None lets every call pass.</summary>
    public static Random? Dice { get; set; }

    /// <summary>The call that will be refused the next time.</summary>
    public static string? Refused { get; set; }

    public async Task<T> PassAsync<T>(Answer answer, ServerCallContext context, Func<T> call)
    {
        if (Refused is not null && answer.Call.Descriptor.Name == Refused)
        {
            Refused = null;
            throw Refusal.Because(Excuse);
        }

        if (Dice is { } dice && !answer.IsAnonymous && !answer.Call.IsStream)
        {
            int luck;
            lock (dice)
            {
                luck = dice.Next(100);
            }

            if (luck < 10)
            {
                await Task.Delay(LongestDelay * (luck / 10.0));
            }
            else if (luck < 13 && !answer.Call.Descriptor.ServiceName.EndsWith("Hub", StringComparison.Ordinal))
            {
                throw Refusal.Because(Excuse);
            }
        }

        return await gate.PassAsync(answer, context, call);
    }
}
