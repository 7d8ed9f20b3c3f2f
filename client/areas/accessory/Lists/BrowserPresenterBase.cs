using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>What a screen lists.</summary>
/// <param name="Collect">Makes an item of everything that there is to list.</param>
/// <param name="Arrange">Takes the items that pass the filters, marks them for the screen and gives them in their order.</param>
public sealed record BrowserRules<TItem, TSetting>(Func<TItem[]> Collect, Func<TItem[], TSetting, TItem[]> Arrange);

/// <summary>The parts of a list that the player can filter and sort.</summary>
public sealed class BrowserFrame : ScriptComponent
{
    [Stored]
    public AccessoryCategoryFilterPresenter AccessoryCategoryFilterPresenter { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public ListCountPresenter ListCountPresenter { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter OnListEmpty { get; set; } = null!;

    /// <summary>Opens the list's setting.</summary>
    [Stored]
    public Button OpenButton { get; set; } = null!;

    [Stored]
    public TextElement FilterStateText { get; set; } = null!;

    [Stored]
    public TextElement SortStateText { get; set; } = null!;

    /// <summary>Both texts.</summary>
    [Stored]
    public UIElement State { get; set; } = null!;
}

/// <summary>A list with tabs, a setting that filters and sorts it, its counts and a word for when it is empty.</summary>
public abstract class BrowserPresenterBase<TItem, TSetting> : SolvanePresenterBase<BrowserRules<TItem, TSetting>>
    where TSetting : SortSettingBase<TItem>
{
    private readonly ReactiveProperty<int> currentListCount = new(0);
    private readonly ReactiveProperty<int> maxListCount = new(0);
    private readonly Subject<Unit> rebuilt = new();
    private BrowserRules<TItem, TSetting> rules = null!;
    private string emptyText = "";

    protected BrowserPresenterBase(TSetting defaultSetting) => SortSetting = new(defaultSetting);

    /// <summary>What is listed, in its order.</summary>
    public ReactiveCollection<TItem> Items { get; } = [];

    public ReactiveProperty<TSetting> SortSetting { get; }

    public ReactiveProperty<AccessoryCategory> SelectedAccessoryCategory { get; } = new(AccessoryCategory.None);

    /// <summary>Tells whenever the list has been filled anew.</summary>
    public IObservable<Unit> OnRebuilt => rebuilt;

    /// <summary>Stands where there are items, but none passes the filters.</summary>
    protected abstract string AllHiddenText { get; }

    private BrowserFrame Frame => field ??= GetComponent<BrowserFrame>()!;

    public override void Initialize(BrowserRules<TItem, TSetting> presenterArgument, SceneSharedParameters sceneShared)
    {
        (rules, emptyText) = (presenterArgument, Frame.OnListEmpty.DescriptionText.Text);
        Frame.AccessoryCategoryFilterPresenter.Initialize(SelectedAccessoryCategory, sceneShared);
        Frame.ListCountPresenter.Initialize((currentListCount, maxListCount), sceneShared);
        GetComponent<SolvaneCollectionPresenterBase<TItem, SceneSharedParameters>>()!.Initialize(Items, sceneShared);
        Frame.OpenButton.SubscribeClick(sceneShared.CanUserInput, ChangeSetting).AddTo(LifetimeDisposables);
        SortSetting.CombineLatest(SelectedAccessoryCategory, static (_, _) => Unit.Default).Skip(1).Subscribe(_ =>
        {
            // A list that grows has all its tiles in the next frame.
            Rendering.KeepPicture(frames: 1);
            Rebuild(keepsPlace: false);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Makes the items anew from what there is now.</summary>
    /// <param name="category">The tab to turn to; none stays on the present one.</param>
    public void Reload(AccessoryCategory? category = null, bool keepsPlace = false)
    {
        SortSetting.Value.TargetList = rules.Collect();
        if (category is { } tab && tab != SelectedAccessoryCategory.Value)
        {
            SelectedAccessoryCategory.Value = tab;
        }
        else
        {
            Rebuild(keepsPlace);
        }
    }

    /// <summary>Lists what there is when the player comes. Who comes back finds the tab that they left.</summary>
    /// <param name="arrival">How they come.</param>
    /// <param name="firstTab">For who comes anew.</param>
    public void Reload(Arrival arrival, AccessoryCategory firstTab = AccessoryCategory.None)
    {
        Reload(arrival == Arrival.Anew ? firstTab : null);
    }

    /// <summary>The way to the popup that changes the setting.</summary>
    protected abstract PopupSceneArgsBase GetSettingPopup(TSetting setting, AccessoryCategory category);

    private IObservable<Unit> ChangeSetting() => NavigationService.Current.PopupAsync<TSetting?>(GetSettingPopup(SortSetting.Value, SelectedAccessoryCategory.Value))
        .Do(setting => SortSetting.Value = setting ?? SortSetting.Value)
        .ToUnit();

    private void Rebuild(bool keepsPlace)
    {
        var (setting, category) = (SortSetting.Value, SelectedAccessoryCategory.Value);
        Items.Clear();
        Array.ForEach(rules.Arrange(setting.Filter(category), setting), Items.Add);
        (currentListCount.Value, maxListCount.Value) = (Items.Count, setting.TargetList.Length);

        var isFiltering = setting.IsFiltering || category != AccessoryCategory.None;
        Frame.FilterStateText.Text = isFiltering.ToOnOff();
        Frame.SortStateText.Text = setting.SortText;
        Frame.OnListEmpty.SetDescription(isFiltering && setting.TargetList.Length > 0 ? AllHiddenText : emptyText);
        Frame.OnListEmpty.Show(Items.Count == 0);
        if (!keepsPlace)
        {
            Frame.ScrollViewer.ContentHost.ScrollRect.VerticalNormalizedPosition = 1;
        }

        rebuilt.OnNext(Unit.Default);
    }
}
