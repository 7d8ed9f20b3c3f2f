using System.Collections;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Counts over every hub screen from the former total power to the new one. What changed while no such screen was there is shown later.</summary>
public sealed class TotalPowerChangeAnimationPresenter : SolvanePresenterBase<UIElement, Unit>
{
    private const int DelayFrames = 20;
    private const float CountDelay = 0.06f;
    private const float CountStep = 0.01f;
    private const float TickStep = 0.05f;
    private const float StandSeconds = 0.75f;

    private readonly CompositeDisposable running = [];

    [Stored]
    public EffectController Animation { get; set; } = null!;

    [Stored]
    public Text ValueText { get; set; } = null!;

    [Stored]
    public Text DifferenceText { get; set; } = null!;

    /// <summary>Points up, and is turned over for a fall.</summary>
    [Stored]
    public UIElement Arrow { get; set; } = null!;

    private static UserModel User => ApplicationContext.Current.User;

    private Animator Animator => GetComponent<Animator>()!;

    /// <param name="titleBar">The count lies over it, where nothing changes that the player looks at.</param>
    public override void Initialize(UIElement titleBar, Unit sceneShared)
    {
        if (User.PrevTotalPowerAnimationValue == 0)
        {
            User.PrevTotalPowerAnimationValue = User.TotalPowor.Value;
        }

        running.AddTo(LifetimeDisposables);
        titleBar.Margin
            .CombineLatest(NavigationService.Current.CurrentScene.Where(static scene => scene is not IPopup), static (margin, scene) => (scene as CampSceneBase)?.PlaceForPower ?? margin)
            .Subscribe(place => GetComponent<UIElement>()!.Margin.Value = place)
            .AddTo(LifetimeDisposables);
        User.TotalPowor.CombineLatest(Observable.EveryChange(() => SceneObject.ActiveInHierarchy), static (power, _) => power)
            .Where(static power => power != User.PrevTotalPowerAnimationValue)
            .DelayFrames(DelayFrames)
            .Subscribe(_ => Change(User.TotalPowor.Value))
            .AddTo(LifetimeDisposables);
    }

    private static void PlaySound(string cue) => SolvaneAudioPlayer.SE.Play(cue);

    private void Change(int power)
    {
        var isTold = ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true } && !User.IsForceTotalPowerAnimationStopper;
        if (isTold && !SceneObject.ActiveInHierarchy)
        {
            // Nobody would see it before the hub is back.
            return;
        }

        var former = User.PrevTotalPowerAnimationValue;
        User.PrevTotalPowerAnimationValue = power;
        if (!isTold || power == former)
        {
            return;
        }

        running.Clear();
        Animation.Stop(clear: true);
        var count = new PowerCount(former, power);
        ValueText.text = $"{former}";
        DifferenceText.text = $"{count.Difference}";
        DifferenceText.Color = count.IsRise ? SolvaneColor.UIFontColor.Green : SolvaneColor.UIFontColor.Warning;
        Arrow.Scale.Value = new(1, count.IsRise ? 1 : -1);
        SetPattern(count.IsRise ? 1 : 2);
        PlaySound(count.IsRise ? "SE_0121" : "SE_0122");
        Animation.Play();
        Routine.Start(Count(count), this).AddTo(running);
        Observable.Interval(TickStep).Take(count.Ticks).Subscribe(static _ => PlaySound("SE_0123")).AddTo(running);
    }

    private IEnumerator Count(PowerCount count)
    {
        yield return Wait.Seconds(CountDelay);
        for (var start = Time.Now; Time.Now - start < count.Steps * CountStep;)
        {
            ValueText.text = $"{count.At((int)((Time.Now - start) / CountStep))}";
            yield return null;
        }

        ValueText.text = $"{count.At(int.MaxValue)}";
        yield return Wait.Seconds(StandSeconds);
        SetPattern(0);
        yield return Wait.Until(() => Animator.GetCurrentState().IsName("Hidden"));
        Animation.Stop(clear: true);
    }

    /// <param name="pattern">1 for a rise, 2 for a fall, 0 for the way out.</param>
    private void SetPattern(int pattern) => Animation.SetParameters(new IntAnimatorParameter("EffectPattern", pattern));
}
