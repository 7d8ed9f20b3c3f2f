namespace Solvane.Quorin.Features.Effect;

/// <summary>Draws the eye to a part of a page until it is stopped.</summary>
public abstract class SimpleEmphasis : TalmetBehaviour
{
    private readonly SerialDisposable movement = new();

    /// <summary>A part that is never shown may be told to move all the same.</summary>
    protected SimpleEmphasis() => movement.AddTo(LifetimeDisposables);

    [Stored]
    protected PanelBase TargetPanel { get; private set; } = null!;

    [Stored]
    protected bool PlayOnStart { get; private set; }

    protected bool IsPlaying { get; private set; }

    public void Play()
    {
        if (!IsPlaying)
        {
            IsPlaying = true;
            movement.Disposable = Move();
        }
    }

    public virtual void Stop()
    {
        IsPlaying = false;
        movement.Disposable = null;
    }

    protected override void OnInitialize()
    {
        if (PlayOnStart)
        {
            Play();
        }
    }

    /// <summary>Moves the panel until the result is disposed.</summary>
    protected abstract IDisposable Move();
}
