using Solvane.Quorin.Areas.Camp.Presenters;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>The way to the shortcuts of a footer button.</summary>
public sealed class CampFooterContextMenuSceneArgs : PopupSceneArgsBase<bool>
{
    public CampFooterContextMenuSceneArgs(string menuTargetName, HorizontalAlignment horizontalAlignment)
        : base(SceneNames.CampFooterContextMenu, PopupFeedbackType.None)
    {
        (MenuTargetName, HorizontalAlignment) = (menuTargetName, horizontalAlignment);
        (EnterAnimations, LeaveAnimations) = ([], []);
    }

    public CampFooterShortcut[] Items { get; set; } = [];

    /// <summary>The shared name of the element that the menu opens at.</summary>
    public string MenuTargetName { get; }

    public HorizontalAlignment HorizontalAlignment { get; }
}

/// <summary>The shortcuts of a footer button. A touch beside them or the back key closes the menu.</summary>
public sealed class CampFooterContextMenuScene : SolvanePopupSceneBase<bool>
{
    /// <summary>The press that opened the menu doesn't close it.</summary>
    private const float SafeSeconds = 0.5f;

    private readonly ReactiveCollection<CampFooterShortcut> items = [];

    [Stored]
    public ObservableLongPointerDownTrigger CoverPanel { get; set; } = null!;

    [Stored]
    public Placeholder MenuPlacement { get; set; } = null!;

    [Stored]
    public UIElement ContextMenu { get; set; } = null!;

    [Stored]
    public CampFooterContextMenuItemsPresenter MenuItemsPresenter { get; set; } = null!;

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        UIFeedbackGenerator.Impact(UIImpactFeedbackStyle.Medium);
        CanUserInput.Value = false;
        Observable.Timer(SafeSeconds).Subscribe(_ => CanUserInput.Value = true).AddTo(ActiveTimeDisposables);
        return base.OnEnter(options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Close();

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        MenuItemsPresenter.Initialize(items, SceneShared);
        CoverPanel.OnPointerDownAsObservable().SubscribeWithCondition(CanUserInput, static _ => Close()).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        var args = (CampFooterContextMenuSceneArgs)RawArg!;
        items.Clear();
        Array.ForEach(args.Items, items.Add);
        MenuPlacement.SourceName = args.MenuTargetName;
        ContextMenu.HorizontalAlignment.Value = args.HorizontalAlignment;
    }

    /// <summary>The screen below takes input before the menu has gone.</summary>
    private static IObservable<Unit> Close()
    {
        NavigationService.Current.NavigateBackAsync(true).Subscribe();
        return Observable.ReturnUnit();
    }
}
