namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>Something that moves once a frame.</summary>
public interface ITween
{
    /// <summary>Goes on by one frame; false once it needs no more.</summary>
    bool MoveNext(float deltaTime, float unscaledDeltaTime);
}

/// <summary>Moves all tweens once a frame. A failing one is reported and dropped, and the others go on.</summary>
public sealed class TweenEngine
{
    private readonly Lock gate = new();
    private readonly List<ITween> waiting = [];
    private readonly List<ITween> tweens = [];

    private TweenEngine() => Loop.Add(FramePhase.Update, () => Run(Engine.Time.DeltaTime, Engine.Time.UnscaledDeltaTime));

    public static TweenEngine Instance { get; } = new();

    /// <summary>Starts with the next step. Any thread may add.</summary>
    public static void AddTween(ITween tween) => Instance.Add(tween);

    public void Add(ITween tween)
    {
        lock (gate)
        {
            waiting.Add(tween);
        }
    }

    public void Run(float deltaTime, float unscaledDeltaTime)
    {
        lock (gate)
        {
            tweens.AddRange(waiting);
            waiting.Clear();
        }

        var alive = 0;
        for (var i = 0; i < tweens.Count; i++)
        {
            if (GoesOn(tweens[i], deltaTime, unscaledDeltaTime))
            {
                tweens[alive++] = tweens[i];
            }
        }

        tweens.RemoveRange(alive, tweens.Count - alive);
    }

    private static bool GoesOn(ITween tween, float deltaTime, float unscaledDeltaTime)
    {
        try
        {
            return tween.MoveNext(deltaTime, unscaledDeltaTime);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return false;
        }
    }
}
