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
        Assert.True(Player.Play(() => isDone), "The stream doesn't end.");
        if (error is not null)
        {
            ExceptionDispatchInfo.Throw(error);
        }

        return result;
    }
}
