/*
 * Connects the toggles of the accessory filter to the switch objects that hold their state. Each
 * Initialize binds a toggle to the read-only state and sends the player's input back through
 * SwitchCheck, so the switch object remains the single holder of the state. The bindings live as
 * long as the presenter's LifetimeDisposables. Worn places and workshops have a fixed set of
 * toggles, while support skill groups are shown as rows of a list.
 */
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;

namespace Solvane.Quorin.Areas.Book.Presenters.AccessoryBookSortSetting;

public sealed class AccessoryCategoryFilterButtonsPresenter : SolvanePresenterBase<AccessoryCategoryFilterButtons>
{
    [Stored]
    public Toggle HeadToggle { get; set; } = null!;

    [Stored]
    public Toggle FaceToggle { get; set; } = null!;

    [Stored]
    public Toggle NeckToggle { get; set; } = null!;

    [Stored]
    public Toggle BackToggle { get; set; } = null!;

    [Stored]
    public Toggle BodyToggle { get; set; } = null!;

    [Stored]
    public Toggle HandToggle { get; set; } = null!;

    [Stored]
    public Toggle OtherToggle { get; set; } = null!;

    public override void Initialize(AccessoryCategoryFilterButtons buttons, SceneSharedParameters sceneShared)
    {
        // The state and the flag on each line must name the same place; a mismatch would make a
        // toggle show one switch and change another.
        Bind(HeadToggle, buttons.IsHeadCheck, AccessoryCategoryFilterType.Head);
        Bind(FaceToggle, buttons.IsFaceCheck, AccessoryCategoryFilterType.FaceEar);
        Bind(NeckToggle, buttons.IsNeckCheck, AccessoryCategoryFilterType.Neck);
        Bind(BackToggle, buttons.IsBackCheck, AccessoryCategoryFilterType.Back);
        Bind(BodyToggle, buttons.IsBodyCheck, AccessoryCategoryFilterType.Body);
        Bind(HandToggle, buttons.IsHandCheck, AccessoryCategoryFilterType.Hand);
        Bind(OtherToggle, buttons.IsOtherCheck, AccessoryCategoryFilterType.Other);

        // Passes a single flag, so a toggle moves its own switch and leaves the other six alone.
        void Bind(Toggle toggle, IObservable<bool> state, AccessoryCategoryFilterType flag) =>
            toggle.Bind(state, isOn => buttons.SwitchCheck(flag, isOn)).AddTo(LifetimeDisposables);
    }
}

public sealed class CraftCategoryFilterButtonsPresenter : SolvanePresenterBase<CraftCategoryFilterButtons>
{
    [Stored]
    public Toggle BlackSmithToggle { get; set; } = null!;

    [Stored]
    public Toggle SewingToggle { get; set; } = null!;

    [Stored]
    public Toggle CraftToggle { get; set; } = null!;

    [Stored]
    public Toggle AlchemyToggle { get; set; } = null!;

    public override void Initialize(CraftCategoryFilterButtons buttons, SceneSharedParameters sceneShared)
    {
        // Only categories that CraftCategoryFilterButtons has a switch for may be bound here,
        // since SwitchCheck looks the category up by key.
        Bind(BlackSmithToggle, buttons.IsBlackSmithCheck, CraftCategory.Smithing);
        Bind(SewingToggle, buttons.IsSewingCheck, CraftCategory.Sewing);
        Bind(CraftToggle, buttons.IsCraftCheck, CraftCategory.Craftwork);
        Bind(AlchemyToggle, buttons.IsAlchemy, CraftCategory.Alchemy);

        void Bind(Toggle toggle, IObservable<bool> state, CraftCategory category) =>
            toggle.Bind(state, isOn => buttons.SwitchCheck(category, isOn)).AddTo(LifetimeDisposables);
    }
}

/// <summary>
/// Needs no body: the base class is given the row's model and its presenter as type arguments.
/// </summary>
public sealed class SupportSkillGroupFilterButtonCollectionPresenter
    : RowListPresenter<SupportSkillGroupFilterButton, SupportSkillGroupFilterButtonPresenter>;

public sealed class SupportSkillGroupFilterButtonPresenter : SolvanePresenterBase<SupportSkillGroupFilterButton>
{
    [Stored]
    public TextElement SkillGroupName { get; set; } = null!;

    [Stored]
    public Toggle Toggle { get; set; } = null!;

    public override void Initialize(SupportSkillGroupFilterButton button, SceneSharedParameters sceneShared)
    {
        SkillGroupName.Text = button.SupportSkillGroupNameMaster.Name;
        // SwitchCheck fits the callback as it is, because each button holds just one switch and
        // needs no flag or category to find it.
        Toggle.Bind(button.IsCheck, button.SwitchCheck).AddTo(LifetimeDisposables);
    }
}
