/*
 * Runs the popup in which the player edits a list's order and filters, with a live count of what
 * would remain. Fill copies the incoming setting into reactive properties and button groups, and
 * the buttons change only those. Each filter change builds a setting from the current choices and
 * counts the matching items. The incoming setting is never written to: the change button answers
 * with a newly built one, and cancelling closes without any.
 */
using Solvane.Quorin.Areas.Book.Presenters.CharacterBookSortSetting;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookSortSetting;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Character.Scenes;

public sealed class CharacterSortSettingSceneArgs(CharacterSortSetting sortSetting) : PopupSceneArgsBase(SceneNames.CharacterSortSetting)
{
    public CharacterSortSetting SortSetting => sortSetting;
}

/// <summary>Lets the player choose the order and the filters of a list. It answers with a new setting, or with none.</summary>
public sealed class CharacterSortSettingScene : ArgumentPopupSceneBase<CharacterSortSettingSceneArgs>
{
    private readonly ReactiveProperty<CharacterRoleTypes> roles = new(CharacterRoleTypes.All);
    private readonly ReactiveProperty<Elements> elements = new(Elements.FiveElements);
    private readonly ReactiveProperty<CharacterSortType> order = new(CharacterSortType.None);
    /// <summary>
    /// These three groups start empty; Fill offers them the values of the setting, and
    /// CreateSetting reads the choices back through GetFilter.
    /// </summary>
    private readonly EnumButtons owned = new([], enableAllOff: false);
    private readonly EnumButtons rewards = new([], enableAllOff: false);
    private readonly EnumButtons stages = new([], enableAllOff: false);
    /// <summary>
    /// Starts as a default setting with an empty list, so a count made before Fill gives 0 instead
    /// of failing on null.
    /// </summary>
    private CharacterSortSetting origin = new();

    [Stored]
    public CharacterSortRoleTypeFilterPresenter[] RoleTypeFilters { get; set; } = [];

    [Stored]
    public CharacterSortElementFilterPresenter[] ElementFilters { get; set; } = [];

    [Stored]
    public CharacterSortOrderPresenter[] SortOrderButtons { get; set; } = [];

    [Stored]
    public EnumButtonCollectionPresenter HasItemFilterPresenter { get; set; } = null!;

    [Stored]
    public EnumButtonCollectionPresenter RewardCategoryFilterPresenter { get; set; } = null!;

    [Stored]
    public EnumButtonCollectionPresenter EvolutionFilterPresenter { get; set; } = null!;

    [Stored]
    public UIElement BookFilterPanel { get; set; } = null!;

    [Stored]
    public UIElement CharacterListSortButtons { get; set; } = null!;

    [Stored]
    public UIElement BookSortButtons { get; set; } = null!;

    [Stored]
    public Button ChangeButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public ListCountPresenter ListCountPresenter { get; set; } = null!;

    /// <summary>How many would be left with the filters as they are now.</summary>
    public ReactiveProperty<int> CurrentListCount { get; } = new(0);

    public ReactiveProperty<int> MaxListCount { get; } = new(0);

    /// <summary>
    /// Counts by the same IsView test that a setting offers its users, so the number follows the
    /// filters. Thumbnails marked IsRemove are left out: of 10 items, one marked so and 4 that fail
    /// the filters, 5 are counted.
    /// </summary>
    public void UpdateListPredictionCount()
    {
        var setting = CreateSetting();
        CurrentListCount.Value = origin.TargetSortList.Count(item => item is not CharacterThumbnail { IsRemove: true } && setting.IsView(item));
    }

    protected override void InitializeCore()
    {
        // The presenters share the very properties that CreateSetting reads, so a tap needs no
        // further copying.
        Array.ForEach(RoleTypeFilters, filter => filter.Initialize(roles, SceneShared));
        Array.ForEach(ElementFilters, filter => filter.Initialize(elements, SceneShared));
        Array.ForEach(SortOrderButtons, button => button.Initialize(order, SceneShared));
        HasItemFilterPresenter.Initialize(owned.Buttons, SceneShared);
        RewardCategoryFilterPresenter.Initialize(rewards.Buttons, SceneShared);
        EvolutionFilterPresenter.Initialize(stages.Buttons, SceneShared);
        ListCountPresenter.Initialize((CurrentListCount, MaxListCount), SceneShared);

        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync());
        // The setting is built at the click, from the choices as they are then.
        BindClick(ChangeButton, () => CloseAsync(CreateSetting()));
        // The order is left out since it can't change the count. The reactive properties also emit
        // as soon as they are subscribed to, which makes a first count here.
        Observable.Merge(roles.ToUnit(), elements.ToUnit(), owned.OnSwitchChecked, rewards.OnSwitchChecked, stages.OnSwitchChecked)
            .Subscribe(_ => UpdateListPredictionCount())
            .AddTo(LifetimeDisposables);
    }

    protected override void Fill(CharacterSortSettingSceneArgs args)
    {
        // Must come first: the changes below can trigger a count, which reads the list from
        // origin.
        origin = args.SortSetting;
        // The three groups are filled before roles and elements, whose change handlers read them
        // through GetFilter.
        owned.Offer(origin.HasItemFilterType);
        rewards.Offer(origin.CharacterBookRewardCategoryFilterType);
        stages.Offer(origin.EvolutionFilterType);
        (roles.Value, elements.Value, order.Value) = (origin.RoleFilterType, origin.ElementFilterType, origin.CharacterSortType);
        MaxListCount.Value = origin.MaxListCount;
        // Needed even though the filters trigger counts: a reactive property doesn't emit when it
        // is given the value it already has, such as All over All, yet the list may be a different
        // one.
        UpdateListPredictionCount();

        // Picks one of two sets of sort buttons; the extra filters appear for the book alone.
        var isBook = origin.SortSettingType == CharacterSortSettingType.CharacterBook;
        BookFilterPanel.Show(isBook);
        BookSortButtons.Show(isBook);
        CharacterListSortButtons.Show(!isBook);
    }

    /// <summary>
    /// What the player can't edit is taken over from origin. Without the list and its count, the
    /// answer couldn't be used to open the popup again with a working prediction. The array itself
    /// is shared, not copied.
    /// </summary>
    private CharacterSortSetting CreateSetting() => new()
    {
        SortSettingType = origin.SortSettingType,
        RoleFilterType = roles.Value,
        ElementFilterType = elements.Value,
        CharacterSortType = order.Value,
        HasItemFilterType = owned.GetFilter<HasItemFilterType>(),
        CharacterBookRewardCategoryFilterType = rewards.GetFilter<CharacterBookRewardCategoryFilterType>(),
        EvolutionFilterType = stages.GetFilter<EvolutionFilterType>(),
        MaxListCount = origin.MaxListCount,
        TargetSortList = origin.TargetSortList,
    };
}
