/*
 * Lists each unlock condition of an event as a row with its name, its progress and its goal, and
 * closes with the OK button, which also serves as cancel.
 */
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>What the player has to do before an event opens, and how far they are.</summary>
public sealed class EventQuestUnlockConditionPopupScene : ArgumentPopupSceneBase<EventQuestUnlockConditionPopupSceneArgs>
{
    [Stored]
    public PanelBase Conditions { get; set; } = null!;

    [Stored]
    public NamedValue Template { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(OkButton);

    /// <summary>
    /// Null conditions give an empty list, in line with OfferedQuestGroup, which counts null as
    /// unlocked.
    /// </summary>
    protected override void Fill(EventQuestUnlockConditionPopupSceneArgs args) => Conditions.Refill(Template, args.UnlockStatuses ?? [], static (row, status) =>
    {
        var color = status.CurrentCount < status.TargetCount ? SolvaneColor.UIFontColor.Warning : SolvaneColor.UIFontColor.Viridian;
        row.NameText.Text = $"{status.Name}：";
        // The count is capped at the goal: 7 of 5 reads 5 of 5, while 3 of 5 stays as it is and
        // has the warning colour.
        row.ValueText.Text = Term.Quest.EventQuestUnlockConditionCount.GetTermFormat(color.ConvertColorCode(), Math.Min(status.CurrentCount, status.TargetCount), status.TargetCount);
    });
}
