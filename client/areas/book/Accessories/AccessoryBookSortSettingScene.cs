using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;
using Solvane.Quorin.Data.Accessory;

namespace Solvane.Quorin.Areas.Book.Scenes;

public sealed class AccessoryBookSortSettingSceneArgs(AccessoryBookSortSettingResult sortSetting, AccessoryCategory filterCategory)
    : SortSettingSceneArgsBase<AccessoryBookSortSettingResult>(SceneNames.AccessoryBookSortSetting, sortSetting, filterCategory);

/// <summary>Lets the player filter the book of accessories.</summary>
public sealed class AccessoryBookSortSettingScene : SortSettingSceneBase<AccessoryBookSortSettingSceneArgs, AccessoryBookSortSettingResult, AccessoryBookUnit>
{
    [Stored]
    public ChoicePanelPresenter CraftCategories { get; set; } = null!;

    [Stored]
    public ChoicePanelPresenter SupportSkillGroups { get; set; } = null!;

    [Stored]
    public ChoicePanelPresenter AcquireAccessory { get; set; } = null!;

    [Stored]
    public ChoicePanelPresenter AcquireReward { get; set; } = null!;

    [Stored]
    public Toggle AvatarPartsToggle { get; set; } = null!;

    protected override void ShowChoices(AccessoryBookSortSettingSceneArgs args)
    {
        var setting = args.SortSetting;
        AvatarPartsToggle.IsOn = setting.HasAvatarPartsIdOnly;
        CraftCategories.Offer(AccessoryBookSortSettingResult.AllCraftCategories, static craft => CrafterMasterCache.ByCraftCategory[(int)craft].Name, craft => setting.CraftCategories.Contains(craft));
        SupportSkillGroups.OfferSkillGroups(setting.SupportSkillGroupIds);
        AcquireAccessory.Offer([HasItemFilterType.HasItem, HasItemFilterType.HasNotItem], static type => type.ToLabelName(), type => setting.HasItemFilterType.HasFlag(type));
        AcquireReward.Offer([ReceiveBookRewardType.Acquired, ReceiveBookRewardType.Unacquired], static type => type.ToLabelName(), type => setting.ReceiveBookRewardType.HasFlag(type));
    }

    protected override AccessoryBookSortSettingResult GetCurrentSetting() => new()
    {
        HasAvatarPartsIdOnly = AvatarPartsToggle.IsOn,
        CraftCategories = CraftCategories.GetChosen<CraftCategory>(),
        SupportSkillGroupIds = SupportSkillGroups.GetChosen<int>(),
        HasItemFilterType = AcquireAccessory.GetChosen<HasItemFilterType>().Aggregate(static (all, type) => all | type),
        ReceiveBookRewardType = AcquireReward.GetChosen<ReceiveBookRewardType>().Aggregate(static (all, type) => all | type),
        TargetList = Args.SortSetting.TargetList,
    };
}
