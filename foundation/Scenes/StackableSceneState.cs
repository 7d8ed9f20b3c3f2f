namespace Talmet.Quorin.Scene;

/// <summary>A place that the player is at or can return to.</summary>
public class StackableSceneState
{
    internal StackableSceneState(SceneArgsBase args, NavigationOptions options)
    {
        Args = args;
        Options = options;

        // Keeps the answer: a quick player can give it before the navigation to the scene is quite over.
        ResultSubject = options.HasFlag(NavigationOptions.WaitResult) ? new ReplaySubject<object?>(1) : null;
    }

    public SceneArgsBase Args { get; }

    public NavigationOptions Options { get; }

    /// <summary>Whether the scene lies over those before it.</summary>
    public bool IsAdditiveScene => Options.HasFlag(NavigationOptions.KeepCurrent);

    /// <summary>Takes the scene's answer to whoever waits for it; none if nobody does.</summary>
    internal ISubject<object?>? ResultSubject { get; }
}
