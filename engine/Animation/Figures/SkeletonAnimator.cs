namespace Engine;

/// <summary>Moves a figure as the clips of an <see cref="Animator"/> on the same object or below it say.</summary>
public sealed class SkeletonAnimator : SkeletonDriver
{
    private readonly List<ClipEvent> events = [];

    /// <summary>Events that the figure's clips tell.</summary>
    public event Action<ClipEvent>? AnimationEvent;

    public Animator? Animator => field = field.Alive() ?? SceneObject.GetComponentInChildren<Animator>(true);

    /// <summary>Keeps an event until the figure stands where it belongs.</summary>
    internal void Hear(ClipEvent entry) => events.Add(entry);

    private protected override void Mix(FigurePose figure, float delta) => Animator?.MixInto(figure);

    private protected override void TellEvents()
    {
        // A listener may move the figure on at once, which can bring new events.
        for (var i = 0; i < events.Count; i++)
        {
            AnimationEvent?.Invoke(events[i]);
        }

        events.Clear();
    }
}
