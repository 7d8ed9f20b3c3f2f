using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Core.Scene;

public class PopupPresenterSceneArgs() : SceneArgsBase(SceneNames.PopupPresenter);

/// <summary>Darkens what lies below the top popup and keeps taps away from it.</summary>
public class PopupPresenterScene : SolvaneSceneBase, IPopupBlackoutProvider
{
    /// <summary>How much there is of the darkness now, from 0 to 1.</summary>
    public static float Density => PopupService.Current.BlackoutProvider is PopupPresenterScene { ClickShield: { SceneObject.ActiveInHierarchy: true } shield }
        ? shield.GetComponent<CanvasGroup>()?.Alpha ?? 1
        : 0;

    [Stored]
    public Canvas Canvas { get; set; } = null!;

    [Stored]
    public UIElement ClickShield { get; set; } = null!;

    [Stored]
    public AggregateAnimation EnterAnimation { get; set; } = null!;

    [Stored]
    public AggregateAnimation LeaveAnimation { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    public virtual int Order
    {
        get => Canvas.SortingOrder;
        set => Canvas.SortingOrder = value;
    }

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        ClickShield.SceneObject.SetActive(IsActive);
        if (IsActive)
        {
            EnterAnimation.Play(ClickShield).Subscribe();
        }

        return base.OnEnter(options);
    }

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        if (IsActive)
        {
            LeaveAnimation.Play(ClickShield).Subscribe();
        }

        return base.OnLeave(options);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        PopupService.Current.BlackoutProvider = this;
    }

    protected override void InitializeCore()
    {
        Disposable.Create(static () => PopupService.Current.BlackoutProvider = null).AddTo(LifetimeDisposables);
        ClickShield.SceneObject.SetActive(false);
    }
}
