namespace Solvane.Quorin.Areas.Lobby.Scripts;

public static class LobbyStreams
{
    /// <summary>Starts work now and lets it run to its end, even if whatever asked for it is gone by then.</summary>
    public static IObservable<T> RunDetached<T>(this IObservable<T> work)
    {
        var outcome = work.PublishLast();
        outcome.Connect();
        return outcome;
    }
}
