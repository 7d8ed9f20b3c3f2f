/*
 * Shows a switch for each group of support skills, split over two panels, and tells which are on.
 * Initialize keeps the models and fills both panels with rows bound to them; CheckedIds later
 * reads the models, not the rows.
 */
using Solvane.Quorin.Areas.Book.Presenters.AccessoryBookSortSetting;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The switches for the groups of support skills, in two rows.</summary>
public sealed class SupportSkillGroupFilterButtonPanelPresenter : SolvanePresenterBase<IReadOnlyCollection<SupportSkillGroupFilterButton>>
{
    /// <summary>
    /// Five groups make rows of three and two; with three or fewer the second panel stays empty.
    /// </summary>
    private const int FirstRowCount = 3;

    private IReadOnlyCollection<SupportSkillGroupFilterButton> buttons = [];

    /// <summary>The template of a switch.</summary>
    [Stored]
    public SupportSkillGroupFilterButtonPresenter SupportSkillGroupFilterButtonPresenter { get; set; } = null!;

    [Stored]
    public PanelBase Root1 { get; set; } = null!;

    [Stored]
    public PanelBase Root2 { get; set; } = null!;

    /// <summary>
    /// Worked out on each read, so it follows the switches. Before Initialize it is empty.
    /// </summary>
    public int[] CheckedIds => [.. buttons.Where(static button => button.IsCheck.Value).Select(static button => button.SupportSkillGroupNameMaster.SupportSkillGroupId)];

    /// <summary>May be called again with other switches.</summary>
    public override void Initialize(IReadOnlyCollection<SupportSkillGroupFilterButton> groups, SceneSharedParameters sceneShared)
    {
        buttons = groups;
        // Take and Skip use the same count, so no group is lost or shown twice.
        Root1.Refill(SupportSkillGroupFilterButtonPresenter, groups.Take(FirstRowCount), Fill);
        Root2.Refill(SupportSkillGroupFilterButtonPresenter, groups.Skip(FirstRowCount), Fill);

        void Fill(SupportSkillGroupFilterButtonPresenter row, SupportSkillGroupFilterButton button) => row.Initialize(button, sceneShared);
    }
}
