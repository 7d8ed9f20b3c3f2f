using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryRecipeSortSettingSceneArgs(AccessoryRecipeSortSettingResult sortSetting, AccessoryCategory filterCategory)
    : SortSettingSceneArgsBase<AccessoryRecipeSortSettingResult>(SceneNames.AccessoryRecipeSortSetting, sortSetting, filterCategory);

/// <summary>Lets the player filter and sort recipes.</summary>
public sealed class AccessoryRecipeSortSettingScene : SortSettingSceneBase<AccessoryRecipeSortSettingSceneArgs, AccessoryRecipeSortSettingResult, AccessoryRecipeElement>
{
    [Stored]
    public SupportSkillGroupFilterButtonPanelPresenter SupportSkillGroupFilterButtonPanelPresenter { get; set; } = null!;

    [Stored]
    public ChoicePanelPresenter SortToggles { get; set; } = null!;

    [Stored]
    public Toggle AvatarPartsToggle { get; set; } = null!;

    [Stored]
    public Toggle CanCraftToggle { get; set; } = null!;

    protected override void ShowChoices(AccessoryRecipeSortSettingSceneArgs args)
    {
        var setting = args.SortSetting;
        (AvatarPartsToggle.IsOn, CanCraftToggle.IsOn) = (setting.HasAvatarPartsIdOnly, setting.CanCraftOnly);
        SupportSkillGroupFilterButtonPanelPresenter.Initialize(SupportSkillGroupFilterButton.CreateAll(setting.SupportSkillGroupIds), SceneShared);
        SortToggles.Offer(
            Enum.GetValues<AccessoryRecipeSortType>().Except([AccessoryRecipeSortType.None]),
            static type => type == AccessoryRecipeSortType.NotYetCrafted ? Term.Accessory.AccessoryRecipeSortTypeNew.GetTerm() : type.ToTermText(),
            type => type == setting.AccessoryRecipeSortType);
    }

    protected override AccessoryRecipeSortSettingResult GetCurrentSetting() => new()
    {
        HasAvatarPartsIdOnly = AvatarPartsToggle.IsOn,
        CanCraftOnly = CanCraftToggle.IsOn,
        SupportSkillGroupIds = SupportSkillGroupFilterButtonPanelPresenter.CheckedIds,
        AccessoryRecipeSortType = SortToggles.GetChosen<AccessoryRecipeSortType>().FirstOrDefault(),
        TargetList = Args.SortSetting.TargetList,
    };
}
