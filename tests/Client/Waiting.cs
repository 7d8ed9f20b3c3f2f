using System.Runtime.ExceptionServices;

namespace Client.Tests;

internal static class Waiting
{
    /// <summary>Plays the game until the stream ends and gives its last value or throws its error.</summary>
    public static T Await<T>(this IObservable<T> stream)
    {
        T result = default!;
        Exception? error = null;
        var isDone = false;
        stream.Subscribe(value => result = value, failure => (error, isDone) = (failure, true), () => isDone = true);
        WaitUntil(() => isDone);
        if (error is not null)
        {
            ExceptionDispatchInfo.Throw(error);
        }

        return result;
    }

    /// <summary>Plays no faster than other threads bring their results.</summary>
    public static void WaitUntil(Func<bool> condition)
    {
        using (InFlight.Track())
        {
            Assert.True(Player.Play(condition, 200));
        }
    }
}
