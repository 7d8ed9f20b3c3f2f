using System.Collections.Concurrent;
using Grpc.Core;
using Solvane.Server;
using Solvane.Server.Rpc;

namespace Walkthrough;

/// <summary>What befalls the calls that a screen makes: some come late, some are refused.</summary>
internal sealed class Mishaps(ICallGate gate, TimeProvider time) : ICallGate
{
    public const string Excuse = "伺服器正在打瞌睡，請再試一次。";

    private static readonly TimeSpan LongestDelay = TimeSpan.FromMilliseconds(400);

    private static readonly TimeSpan LongDelay = TimeSpan.FromSeconds(4);

    private static int held;

    /// <summary>Whether a call waits here for the game's time to pass.</summary>
    public static bool HoldsCalls => Volatile.Read(ref held) > 0;

    /// <summary>What befalls the next call, by its name on the wire.</summary>
    public static ConcurrentDictionary<string, Mishap> Next { get; } = new();

    /// <summary>None lets every call pass.</summary>
    public static Random? Dice { get; set; }

    /// <summary>Hears of each call before it is answered. It may refuse the call, or change what that will find.</summary>
    public static Action<string>? Omen { get; set; }

    /// <summary>Nothing more befalls anybody.</summary>
    public static void Forget()
    {
        Next.Clear();
        (Dice, Omen) = (null, null);
    }

    public async Task<T> PassAsync<T>(Answer answer, ServerCallContext context, Func<T> call)
    {
        Omen?.Invoke(answer.Call.Descriptor.Name);
        var fate = Next.TryRemove(answer.Call.Descriptor.Name, out var mishap) ? mishap : default;
        if (fate == Mishap.Refused)
        {
            throw Refusal.Because(Excuse);
        }

        if (fate == Mishap.Late)
        {
            await HoldAsync(LongDelay);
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
                await HoldAsync(LongestDelay * (luck / 10.0));
            }
            else if (luck < 14 && !answer.Call.Descriptor.ServiceName.EndsWith("Hub", StringComparison.Ordinal))
            {
                fate = luck == 13 ? Mishap.AnswerLost : throw Refusal.Because(Excuse);
            }
        }

        var reply = await gate.PassAsync(answer, context, call);
        return fate == Mishap.AnswerLost ? throw new RpcException(new(StatusCode.Unavailable, "The answer got lost.")) : reply;
    }

    private async Task HoldAsync(TimeSpan delay)
    {
        Interlocked.Increment(ref held);
        await Task.Delay(delay, time);
        Interlocked.Decrement(ref held);

        // The clock rings on the game's thread.
        await Task.Yield();
    }
}

internal enum Mishap
{
    None,
    Late,
    Refused,

    /// <summary>The server has done what the call asks, but the client doesn't hear of it.</summary>
    AnswerLost,
}
