using System.Globalization;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>One piece of a timeline. It is loaded, prepared and played, in this order, each once.</summary>
public interface IPresentationEffect : IDisposable
{
    IObservable<Unit> LoadAsync();

    void WaitForPlay();

    IObservable<Unit> PlayAsync();

    /// <summary>The timeline ends when this has ended for all of its effects.</summary>
    IObservable<Unit> EndAsObservable();
}

/// <summary>An effect that needs nothing loaded and doesn't hold back the end of its timeline, unless it says otherwise.</summary>
public abstract class PresentationEffectBase(TimeSpan startTime) : DisposableLogicBase, IPresentationEffect
{
    public virtual IObservable<Unit> LoadAsync() => Observable.ReturnUnit();

    public virtual void WaitForPlay()
    {
    }

    public IObservable<Unit> PlayAsync() => Observable.Timer(startTime.TotalSeconds).Do(_ => Play()).ToUnit();

    public virtual IObservable<Unit> EndAsObservable() => Observable.ReturnUnit();

    /// <summary>Rows give the lengths of fades in ten-thousandths of a second.</summary>
    protected static float FadeSeconds(string? value) => int.TryParse(value, CultureInfo.InvariantCulture, out var parts) ? RateUtil.GenerateParamIntToFloat(parts) : 0;

    protected abstract void Play();
}

/// <summary>Holds the place of what can't be shown.</summary>
public sealed class EmptyEffect() : PresentationEffectBase(TimeSpan.Zero)
{
    protected override void Play()
    {
    }
}

/// <summary>Holds the place of the moment before a member blows itself up.</summary>
public sealed class BombPrepareEffect(TimeSpan startTime) : PresentationEffectBase(startTime)
{
    protected override void Play()
    {
    }
}

public sealed class SoundEffect(TimeSpan startTime, int audioAssetId) : PresentationEffectBase(startTime)
{
    protected override void Play() => SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition($"SE_{audioAssetId:0000}");
}

/// <summary>Keeps the timeline open until its time.</summary>
public sealed class TerminateEffect(TimeSpan startTime) : PresentationEffectBase(startTime)
{
    private readonly AsyncSubject<Unit> played = new();

    public override IObservable<Unit> EndAsObservable() => played;

    protected override void Play()
    {
        played.OnNext(Unit.Default);
        played.OnCompleted();
    }
}
