namespace Engine;

/// <summary>The parts of a frame, in order.</summary>
public enum FramePhase
{
    /// <summary>Input becomes events.</summary>
    Input,

    /// <summary>After the components' own updates.</summary>
    Update,

    /// <summary>Animators, then skeletons.</summary>
    Animation,

    /// <summary>After the components' own late updates.</summary>
    LateUpdate,

    /// <summary>Changed graphics are rebuilt and cameras draw.</summary>
    Draw,

    /// <summary>The picture is done; then what was destroyed in the frame goes.</summary>
    End,
}

/// <summary>
/// Drives everything. The window calls <see cref="Step"/> with real time, tests with any time they like.
/// </summary>
public static class Loop
{
    /// <summary>What is still to be stored when the program ends gets this time.</summary>
    private const float LongestFarewell = 2;

    private static readonly CallbackList Updates = new(Notice.Update);
    private static readonly CallbackList LateUpdates = new(Notice.LateUpdate);
    private static readonly List<Component> Starting = [];
    private static readonly List<EngineObject> Doomed = [];
    private static readonly List<Action>[] Phases = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private static volatile bool isPaused;

    /// <summary>Frames a second that the window aims at.</summary>
    public static int TargetFrameRate { get; set; } = 30;

    /// <summary>True while the game is in the background: it goes on, but nobody sees or hears it.</summary>
    internal static bool IsPaused => isPaused;

    /// <summary>Tells when the game goes to the background (true) and when it comes back (false).</summary>
    internal static EventList<bool> PauseChanged { get; } = new();

    /// <summary>Runs an action in a phase of every frame until the result is disposed.</summary>
    public static IDisposable Add(FramePhase phase, Action action)
    {
        Phases[(int)phase].Add(action);
        return Disposable.Create((phase, action), static entry => Phases[(int)entry.phase].Remove(entry.action));
    }

    /// <summary>Plays one frame.</summary>
    public static void Step(float deltaTime)
    {
        var outerContext = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(FrameContext.Instance);
        try
        {
            PlayFrame(deltaTime);
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outerContext);
        }
    }

    /// <summary>Tells every component that the game went to the background or came back.</summary>
    public static void SetPaused(bool paused)
    {
        if (isPaused != paused)
        {
            isPaused = paused;
            PauseChanged.Invoke(paused);
            SceneManager.NotifyAll(paused ? Notice.Paused : Notice.Resumed);
        }
    }

    /// <summary>Tells every component that the program ends, lets what they send arrive, and ends the program's services.</summary>
    public static void Quit()
    {
        SceneManager.NotifyAll(Notice.Quit);
        Player.Play(static () => InFlight.Count == 0, LongestFarewell);
        Application.End();
    }

    internal static void Register(Component component)
    {
        if (!component.HasStarted)
        {
            Starting.Add(component);
        }

        Updates.Add(component);
        LateUpdates.Add(component);
    }

    internal static void Unregister(Component component)
    {
        Updates.Remove(component);
        LateUpdates.Remove(component);
    }

    /// <summary>Destroys at the end of the frame.</summary>
    internal static void Doom(EngineObject target) => Doomed.Add(target);

    private static void PlayFrame(float deltaTime)
    {
        FrameBudget.BeginFrame();
        Time.Advance(deltaTime);
        MainThread.RunPosts();
        Input.BeginFrame();
        Run(FramePhase.Input);

        RunStarts();
        Updates.Run();
        Routine.StepAll(endOfFrame: false);
        MainThread.RunScheduled();
        FrameBudget.RunTurns();
        Run(FramePhase.Update);
        RunStarts();

        Run(FramePhase.Animation);
        LateUpdates.Run();
        Run(FramePhase.LateUpdate);

        Run(FramePhase.Draw);
        Rendering.DrawFrame();

        Routine.StepAll(endOfFrame: true);
        Run(FramePhase.End);
        Sweep();
    }

    private static void Run(FramePhase phase)
    {
        var actions = Phases[(int)phase];
        if (actions.Count == 0)
        {
            return;
        }

        using var snapshot = Scratch<Action>.Rent();
        snapshot.Items.AddRange(actions);
        foreach (var action in snapshot.Items)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    private static void RunStarts()
    {
        for (var i = 0; i < Starting.Count; i++)
        {
            Starting[i].StartOnce();
        }

        Starting.Clear();
    }

    private static void Sweep()
    {
        for (var i = 0; i < Doomed.Count; i++)
        {
            Doomed[i].DestroyNow();
        }

        Doomed.Clear();
    }
}
