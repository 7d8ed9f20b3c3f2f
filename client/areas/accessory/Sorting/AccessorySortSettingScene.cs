/*
 * Lets the player filter accessories by avatar parts, lock and support skill group, and sort them.
 * ShowChoices copies the opener's setting into the toggles, and GetCurrentSetting reads them back
 * into a new one, both for the running count and for the answer. When selling, the lock toggle and
 * the sort by luck aren't offered.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>Which choices the setting of a list of accessories offers.</summary>
public enum AccessorySortDispType
{
    Normal,

    /// <summary>None that concern locks or luck.</summary>
    BazaarSell,
}

public sealed class AccessorySortSettingSceneArgs(AccessorySortSettingResult sortSetting, AccessorySortDispType dispType, AccessoryCategory filterCategory)
    : SortSettingSceneArgsBase<AccessorySortSettingResult>(SceneNames.AccessorySortSetting, sortSetting, filterCategory)
{
    public AccessorySortDispType DispType => dispType;
}

/// <summary>Lets the player filter and sort their accessories.</summary>
public sealed class AccessorySortSettingScene : SortSettingSceneBase<AccessorySortSettingSceneArgs, AccessorySortSettingResult, AccessoryThumbnail>
{
    [Stored]
    public SupportSkillGroupFilterButtonPanelPresenter SupportSkillGroupFilterButtonPanelPresenter { get; set; } = null!;

    [Stored]
    public ChoicePanelPresenter SortToggles { get; set; } = null!;

    [Stored]
    public Toggle AvatarPartsToggle { get; set; } = null!;

    [Stored]
    public Toggle LockOnlyToggle { get; set; } = null!;

    /// <summary>
    /// The base class looks for toggles to watch as soon as this returns, so all of them must exist
    /// by then; one made later wouldn't update the count.
    /// </summary>
    protected override void ShowChoices(AccessorySortSettingSceneArgs args)
    {
        var (setting, isForSale) = (args.SortSetting, args.DispType == AccessorySortDispType.BazaarSell);
        (AvatarPartsToggle.IsOn, LockOnlyToggle.IsOn) = (setting.HasAvatarPartsIdOnly, setting.LockOnly);
        // Hiding doesn't switch it off: GetCurrentSetting still reads it, so the opener's LockOnly
        // is passed on unchanged.
        LockOnlyToggle.Show(!isForSale);
        // The switches are made anew on each visit, with the setting's group ids to start from.
        SupportSkillGroupFilterButtonPanelPresenter.Initialize(SupportSkillGroupFilterButton.CreateAll(setting.SupportSkillGroupIds), SceneShared);
        ((UniformGrid)SortToggles.Root).Rows.Value = isForSale ? 1 : 2;
        // A sort type that isn't offered, such as None or Luck when selling, leaves all toggles
        // off at first.
        SortToggles.Offer(
            Enum.GetValues<AccessorySortType>().Where(type => type != AccessorySortType.None && !(isForSale && type == AccessorySortType.Luck)),
            static type => type.ToTermText(),
            type => type == setting.AccessorySortType);
    }

    /// <summary>
    /// With no sort toggle on, FirstOrDefault gives the enum's zero value. The untouched TargetList
    /// goes along because Filter counts from it.
    /// </summary>
    protected override AccessorySortSettingResult GetCurrentSetting() => new()
    {
        HasAvatarPartsIdOnly = AvatarPartsToggle.IsOn,
        LockOnly = LockOnlyToggle.IsOn,
        SupportSkillGroupIds = SupportSkillGroupFilterButtonPanelPresenter.CheckedIds,
        AccessorySortType = SortToggles.GetChosen<AccessorySortType>().FirstOrDefault(),
        TargetList = Args.SortSetting.TargetList,
    };
}
