namespace Engine;

/// <summary>
/// Moves one value of its object over time. An object has one tween of each class; starting it again takes the same
/// component on from where the value is. A finished one stays, disabled.
/// </summary>
public abstract class Tween : ScriptComponent
{
    /// <summary>Those that move or were started in this frame.</summary>
    private static readonly Queue<Tween> Moving = new();

    private Subject<Unit>? completion;
    private float elapsed;
    private bool isRunning;
    private bool isFresh;

    static Tween() => Loop.Add(FramePhase.LateUpdate, ShowAll);

    /// <summary>In seconds.</summary>
    public float Duration { get; set; }

    public Easing Easing { get; set; } = Easing.Linear;

    /// <summary>Seconds before it starts to move.</summary>
    public float Delay { get; set; }

    /// <summary>Whether the object waits at the start value rather than as it is.</summary>
    public bool ShowsStartWhileDelayed { get; set; }

    public bool IgnoreTimeScale { get; set; }

    /// <summary>The tween's own speed; 1 is natural.</summary>
    public float TimeScale { get; set; }

    /// <summary>Whether the first frame counts no time, as it is often a long one.</summary>
    public bool SkipFirstFrame { get; set; }

    /// <summary>
    /// Gives one value when this run ends, or when another run takes its place; nothing if none is under way.
    /// Unsubscribing before that cancels the run.
    /// </summary>
    public IObservable<Unit> OnCompletion() => Observable.Create<Unit>(observer =>
    {
        if (!isRunning)
        {
            return Disposable.Empty;
        }

        var run = completion ??= new();
        var subscription = run.Subscribe(observer);
        return Disposable.Create(() =>
        {
            subscription.Dispose();
            if (completion == run)
            {
                Cancel();
            }
        });
    });

    /// <summary>Stops where it is, without telling anyone.</summary>
    public void Cancel()
    {
        completion = null;
        isRunning = false;
        enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!isFresh || !SkipFirstFrame)
        {
            elapsed += TimeScale * (IgnoreTimeScale ? Time.UnscaledDeltaTime : Time.DeltaTime);
        }

        isFresh = false;
        if (elapsed - Delay < Duration)
        {
            Show();
            Moving.Enqueue(this);
        }
        else
        {
            Finish();
        }
    }

    /// <summary>Sets the value to a share of the way; 0 is the start and 1 the end.</summary>
    protected abstract void Apply(float progress);

    /// <summary>Begins a run with natural settings. Whoever waited for the last one is told in the next frame.</summary>
    protected void Restart(float duration)
    {
        if (completion is { } former)
        {
            completion = null;
            MainThread.Post(() => Tell(former));
        }

        Duration = duration;
        Easing = Easing.Of(EasingFamily.Quadratic, EasingSide.Out);
        TimeScale = 1;
        elapsed = Delay = 0;
        ShowsStartWhileDelayed = IgnoreTimeScale = SkipFirstFrame = false;
        isFresh = isRunning = true;
        enabled = true;
        Moving.Enqueue(this);
    }

    /// <summary>
    /// Gives every value its place before anyone sees it, also if a layout has moved the object since. What is hidden on its way
    /// keeps what it is given then.
    /// </summary>
    private static void ShowAll()
    {
        // Whoever hears of a value may start further tweens.
        while (Moving.TryDequeue(out var tween))
        {
            if (tween.IsAlive && tween.isRunning && (tween.isFresh || tween.IsActiveAndEnabled))
            {
                try
                {
                    tween.Show();
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, tween);
                }
            }
        }
    }

    private static void Tell(Subject<Unit>? listeners)
    {
        listeners?.OnNext(Unit.Default);
        listeners?.OnCompleted();
    }

    private void Show()
    {
        var time = elapsed - Delay;
        if (time > 0)
        {
            Apply(Easing.Calculate(time, 0, 1, Duration));
        }
        else if (Delay <= 0 || ShowsStartWhileDelayed)
        {
            Apply(0);
        }
    }

    private void Finish()
    {
        var listeners = completion;
        Cancel();
        Apply(1);
        Tell(listeners);
    }
}
