/*
 * Connects the editor's manager to two views: the tabs with their tiles and colours, and the stage
 * with the dressed figure. A chosen tab is written to the manager's SelectedCategory, and the
 * lists are rebuilt from that property, not from the tab itself. Tiles and buttons change the
 * manager, whose Look stream then updates the palette's lock, the sex icon and the cloth. The two
 * presenters don't know each other and meet only in the manager they share.
 */
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Avatar.Presenters;

/// <summary>A tab for each category of parts, above the parts of the chosen one and its colours.</summary>
public sealed class AvatarPartsPresenter : SolvanePresenterBase<AvatarEditManagerBase>
{
    private const float FadedAlpha = 0.3f;

    /// <summary>
    /// Set at the start of Initialize, before any subscription, because the handlers and Category
    /// read it as soon as they run.
    /// </summary>
    private AvatarEditManagerBase manager = null!;

    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    /// <summary>In the order of the tabs.</summary>
    [Stored]
    public AvatarEditCategory[] TabCategories { get; set; } = [];

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public PanelBase PartRoot { get; set; } = null!;

    [Stored]
    public AvatarPartThumbnailPresenter PartTemplate { get; set; } = null!;

    [Stored]
    public UIElement ColorEditPanel { get; set; } = null!;

    [Stored]
    public PanelBase ColorRoot { get; set; } = null!;

    [Stored]
    public CanvasGroup Colors { get; set; } = null!;

    [Stored]
    public AvatarPartThumbnailSimpleColorPresenter ColorTemplate { get; set; } = null!;

    /// <summary>Lies over the colours while the part has one of its own.</summary>
    [Stored]
    public UIElement IgnoreChangeColorPanel { get; set; } = null!;

    /// <summary>Says where accessories come from.</summary>
    [Stored]
    public UIElement AccessoryHint { get; set; } = null!;

    private AvatarEditCategory Category => manager.SelectedCategory.Value;

    public override void Initialize(AvatarEditManagerBase argument, SceneSharedParameters sceneShared)
    {
        manager = argument;
        Tabs.Initialize(0, sceneShared);
        // Subscribed ahead of the two below, so that an index given out at once has set the
        // category before the lists are first drawn from it.
        Tabs.SelectedTabIndex.Subscribe(index => manager.SelectedCategory.Value = TabCategories[index]).AddTo(LifetimeDisposables);
        // Tiles are rebuilt for another category or an updated list, but not for each change of
        // look, which would also reset the scroll position whenever a part is chosen.
        manager.SelectedCategory.ToUnit().Merge(manager.OnPartsListUpdated).Subscribe(_ => ShowParts(sceneShared)).AddTo(LifetimeDisposables);
        // The lock on the colours depends on what is worn as well as on the tab, so either change
        // has to check it again.
        manager.Look.CombineLatest(manager.SelectedCategory).Subscribe(_ => ShowPalette()).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The category must be among TabCategories, since IndexOf gives -1 for any other and no tab
    /// has that index. If the disabled tab is the open one, the first tab is selected instead, and
    /// the subscription in Initialize carries that on to the manager and the lists.
    /// </summary>
    public void SetCategoryEnableStatus(AvatarEditCategory targetCategory, bool isEnable)
    {
        var tab = Tabs.TabElementPresenter[Array.IndexOf(TabCategories, targetCategory)];
        (tab.Button.enabled, tab.SceneObject.GetOrAddComponent<CanvasGroup>().Alpha) = (isEnable, isEnable ? 1 : 0.5f);
        if (!isEnable && Category == targetCategory)
        {
            Tabs.SelectedTabIndex.Value = 0;
        }
    }

    private void ShowParts(SceneSharedParameters sceneShared)
    {
        // A category without a palette gets an empty list, which clears the old swatches and hides
        // the colour panel below.
        var colors = AvatarEditManagerBase.GetColorCategory(Category) is { } palette ? manager.PartThumbnailLists[palette] : [];
        PartRoot.Refill(PartTemplate, manager.PartThumbnailLists[Category], (tile, part) => tile.Initialize(part, sceneShared));
        ColorRoot.Refill(ColorTemplate, colors, (swatch, color) => swatch.Initialize(color, sceneShared));
        ColorEditPanel.Show(colors.Length > 0);
        AccessoryHint.Show(Category is AvatarEditCategory.HeadAccessory or AvatarEditCategory.FaceAccessory);
        ScrollViewer.ResetScrollPosition(forceUpdate: true);
    }

    private void ShowPalette()
    {
        // False for a category without a palette. Otherwise the manager is asked about the
        // palette's part category, not that of the tab. When true, the covering panel is shown and
        // the colours fade to 0.3.
        var isFixed = AvatarEditManagerBase.GetColorCategory(Category) is { } palette && manager.GetCurrentIgnoreColorChangeValue(palette.ToPartCategory());
        IgnoreChangeColorPanel.Show(isFixed);
        Colors.Alpha = isFixed ? FadedAlpha : 1;
    }
}

/// <summary>The figure that is being dressed, on the colour of its role, with the buttons for its sex and for a closer look.</summary>
public sealed class AvatarStagePresenter : SolvanePresenterBase<AvatarEditManagerBase>
{
    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    /// <summary>The cloth behind the figure, in the colour of the role.</summary>
    [Stored]
    public ImageElement Cloth { get; set; } = null!;

    [Stored]
    public UIElement SettingPanel { get; set; } = null!;

    [Stored]
    public Button ChangeSexButton { get; set; } = null!;

    [Stored]
    public ImageElement ChangeSexIcon { get; set; } = null!;

    [Stored]
    public Sprite ChangeSexButtonImageMale { get; set; } = null!;

    [Stored]
    public Sprite ChangeSexButtonImageFemale { get; set; } = null!;

    [Stored]
    public Button ZoomButton { get; set; } = null!;

    [Stored]
    public TextElement ZoomCaption { get; set; } = null!;

    /// <summary>
    /// The manager is given the view first, before its Look is followed and the buttons can change
    /// it.
    /// </summary>
    public override void Initialize(AvatarEditManagerBase manager, SceneSharedParameters sceneShared)
    {
        manager.SetAvater(Avatar);
        manager.Look.Subscribe(look =>
        {
            ChangeSexIcon.Sprite = look.AvatarSex == CharacterSex.Male ? ChangeSexButtonImageMale : ChangeSexButtonImageFemale;
            // The role is looked up from the manager's current job at each look, so the cloth
            // takes a new colour only when a look is sent out.
            Cloth.Source!.Color = SolvaneColor.RoleBackgroundColor.GetColor(JobMasterCache.ByJobId[manager.JobId].RoleType);
        }).AddTo(LifetimeDisposables);
        ChangeSexButton.SubscribeTap(sceneShared.CanUserInput, manager.ChangeSex).AddTo(LifetimeDisposables);
        // The caption names what the next tap will do, not the present state: while zoomed it
        // offers to make the figure smaller.
        manager.IsZoomed.Select(static isZoomed => isZoomed ? "縮小" : "放大").SubscribeToText(ZoomCaption).AddTo(LifetimeDisposables);
        ZoomButton.SubscribeTap(sceneShared.CanUserInput, () => manager.IsZoomed.Value = !manager.IsZoomed.Value).AddTo(LifetimeDisposables);
    }
}
