using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI;

/// <summary>Fades a graphic down and up again without end, to draw the eye to it.</summary>
public class BlinkAlphaAnimation : TalmetBehaviour
{
    private readonly SerialDisposable blinking = new();
    private Color defaultColor;

    /// <summary>Seconds for down and up.</summary>
    [Stored]
    public float Duration { get; set; } = 1;

    [Stored]
    public float MinAlpha { get; set; } = 0.5f;

    [Stored]
    public bool OnStartWithAnimation { get; set; } = true;

    /// <summary>While this control is off, the graphic doesn't blink.</summary>
    [Stored]
    public Selectable? ReferenceSelectable { get; set; }

    private Graphic Graphic => field ??= GetComponent<Graphic>()!;

    public void StartAnimation()
    {
        Graphic.Color = defaultColor;
        blinking.Disposable = Observable.Defer(AnimationCore).Repeat().Subscribe();
    }

    public void StopAnimation()
    {
        blinking.Disposable = null;
        Graphic.Color = defaultColor;
    }

    protected override void OnInitialize()
    {
        blinking.AddTo(LifetimeDisposables);
        defaultColor = Graphic.Color;
        if (OnStartWithAnimation)
        {
            StartAnimation();
        }
    }

    private IObservable<Unit> AnimationCore() =>
        Fade(ReferenceSelectable.Alive() is { Interactable: false } ? 1 : MinAlpha).SelectMany(_ => Fade(1));

    private IObservable<Unit> Fade(float alpha) => GraphicAlphaTween.Add(SceneObject, Duration / 2, alpha).OnCompleteAsObservable();
}
