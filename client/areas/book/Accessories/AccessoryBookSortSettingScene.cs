/*
 * Turns a filter choice into buttons and back. InitializeCore binds the button groups, which start
 * empty, to their presenters; ShowChoices fills them from the setting in the args;
 * GetCurrentSetting reads them into a new AccessoryBookSortSettingResult. The three group objects
 * are made once and refilled, so the presenters bound to them stay valid. A filter added here
 * needs a line in both ShowChoices and GetCurrentSetting, or it is lost when the setting is read
 * back.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Book.Presenters.AccessoryBookSortSetting;
using Solvane.Quorin.Areas.Book.Presenters.CharacterBookSortSetting;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookSortSetting;

namespace Solvane.Quorin.Areas.Book.Scenes;

public sealed class AccessoryBookSortSettingSceneArgs(AccessoryBookSortSettingResult sortSetting, AccessoryCategory filterCategory)
    : SortSettingSceneArgsBase<AccessoryBookSortSettingResult>(SceneNames.AccessoryBookSortSetting, sortSetting, filterCategory);

/// <summary>Lets the player filter the book of accessories.</summary>
public sealed class AccessoryBookSortSettingScene : SortSettingSceneBase<AccessoryBookSortSettingSceneArgs, AccessoryBookSortSettingResult, AccessoryBookUnit>
{
    private readonly CraftCategoryFilterButtons crafts = new([]);
    private readonly EnumButtons acquired = new([], enableAllOff: false);
    private readonly EnumButtons rewards = new([], enableAllOff: false);

    [Stored]
    public CraftCategoryFilterButtonsPresenter CraftCategoryFilterButtonsPresenter { get; set; } = null!;

    [Stored]
    public SupportSkillGroupFilterButtonPanelPresenter SupportSkillGroupFilterButtonPanelPresenter { get; set; } = null!;

    [Stored]
    public EnumButtonCollectionPresenter AcquireAccessoryFilterButtonCollectionPresenter { get; set; } = null!;

    [Stored]
    public EnumButtonCollectionPresenter AcquireRewardFilterButtonCollectionPresenter { get; set; } = null!;

    [Stored]
    public Toggle AvatarPartsToggle { get; set; } = null!;

    protected override void InitializeCore()
    {
        CraftCategoryFilterButtonsPresenter.Initialize(crafts, SceneShared);
        AcquireAccessoryFilterButtonCollectionPresenter.Initialize(acquired.Buttons, SceneShared);
        AcquireRewardFilterButtonCollectionPresenter.Initialize(rewards.Buttons, SceneShared);
        // Runs after the three presenters are bound, so whatever the base sets up finds them
        // ready.
        base.InitializeCore();
    }

    protected override void ShowChoices(AccessoryBookSortSettingSceneArgs args)
    {
        var setting = args.SortSetting;
        AvatarPartsToggle.IsOn = setting.HasAvatarPartsIdOnly;
        crafts.Reset(setting.CraftCategories);
        acquired.Offer(setting.HasItemFilterType);
        rewards.Offer(setting.ReceiveBookRewardType);
        // This panel has no lasting group object in the scene: its buttons are created from the
        // chosen ids whenever choices are shown, and GetCurrentSetting reads the outcome from the
        // presenter's CheckedIds.
        SupportSkillGroupFilterButtonPanelPresenter.Initialize(SupportSkillGroupFilterButton.CreateAll(setting.SupportSkillGroupIds), SceneShared);
    }

    /// <summary>
    /// TargetList can't be edited on the screen, so it is carried over from the incoming setting;
    /// without it the new setting's Filter would lack the entries to search.
    /// </summary>
    protected override AccessoryBookSortSettingResult GetCurrentSetting() => new()
    {
        HasAvatarPartsIdOnly = AvatarPartsToggle.IsOn,
        CraftCategories = crafts.GetCheckedCraftCategory(),
        SupportSkillGroupIds = SupportSkillGroupFilterButtonPanelPresenter.CheckedIds,
        HasItemFilterType = acquired.GetFilter<HasItemFilterType>(),
        ReceiveBookRewardType = rewards.GetFilter<ReceiveBookRewardType>(),
        TargetList = Args.SortSetting.TargetList,
    };
}
