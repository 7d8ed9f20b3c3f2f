/*
 * Turns calls from a figure's clips into streams: a call pushes one value into a subject, which a
 * property exposes as an observable. The subjects keep nothing, so a listener must subscribe
 * before the call to hear of it.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Hands on what the clips of a figure call.</summary>
public sealed class SkeletonEvents : ScriptComponent
{
    private readonly Subject<Unit> skillEffects = new();
    private readonly Subject<Unit> emotionEffects = new();
    private readonly Subject<Unit> numbers = new();
    private readonly Subject<Unit> damageStarts = new();
    private readonly Subject<Unit> damageEnds = new();

    public IObservable<Unit> OnNormalSkillEffectRequested => skillEffects;

    public IObservable<Unit> OnEmotionEffectRequested => emotionEffects;

    public IObservable<Unit> OnShowNumber => numbers;

    public IObservable<Unit> OnDamageStart => damageStarts;

    public IObservable<Unit> OnDamageEnd => damageEnds;

    /// <summary>
    /// Clips refer to methods by name, so renaming one also means changing the clips that call it.
    /// </summary>
    public void NormalSkillEffect() => skillEffects.OnNext(Unit.Default);

    public void EmotionEffect() => emotionEffects.OnNext(Unit.Default);

    public void ShowNumber() => numbers.OnNext(Unit.Default);

    public void DamageStart() => damageStarts.OnNext(Unit.Default);

    public void DamageEnd() => damageEnds.OnNext(Unit.Default);

    /// <summary>Plays a state from its beginning.</summary>
    public void ChangeAnimation(string targetAnime) => GetComponent<Animator>()!.Play(targetAnime, normalizedTime: 0);
}
