using Solvane.Quorin.Areas.Camp.Presenters.Common;

namespace Solvane.Quorin.Areas.Camp.Scenes;

public sealed class CampCommonSceneArgs() : SceneArgsBase(SceneNames.HeaderFooterMenu);

/// <summary>Draws the parts that hub screens share. It is there as long as any of them is.</summary>
public sealed class CampCommonScene : SolvaneSceneBase
{
    private static CampCommonScene? instance;

    /// <summary>None while no hub screen is loaded.</summary>
    public static CampCommonScene? Instance => instance = instance.Alive();

    [Stored]
    public HeaderPresenter Header { get; set; } = null!;

    [Stored]
    public MiniHeaderPresenter MiniHeader { get; set; } = null!;

    [Stored]
    public FooterPresenter Footer { get; set; } = null!;

    [Stored]
    public TitlebarPresenter Titlebar { get; set; } = null!;

    [Stored]
    public UISystem CommonPartsHost { get; set; } = null!;

    [Stored]
    public TotalPowerChangeAnimationPresenter TotalPowerChangeAnimation { get; set; } = null!;

    protected override Action[] InitializeSteps =>
    [
        () => Header.Initialize(Scripts.Common.Header.Instance, SceneShared),
        () => MiniHeader.Initialize(Scripts.Common.MiniHeader.Instance, SceneShared),
        .. Footer.StepsToInitialize(Scripts.Common.Footer.Instance, SceneShared),
        () => Titlebar.Initialize(Scripts.Common.Titlebar.Instance, SceneShared),
        () => TotalPowerChangeAnimation.Initialize(Titlebar.GetComponent<UIElement>()!, Unit.Default),
        InitializeCore,
    ];

    /// <summary>Lets go of header, footer and title bar.</summary>
    public void EnableCanUserInput() => CanUserInput.Value = true;

    /// <summary>Holds them while a screen does something that must not be interrupted.</summary>
    public void DisableCanUserInput() => CanUserInput.Value = false;

    protected override void InitializeCore()
    {
        instance = this;
        Observable.Interval(1).StartWith(0).Subscribe(static _ => ApplicationContext.Current.Login.FollowDays()).AddTo(LifetimeDisposables);
    }
}
