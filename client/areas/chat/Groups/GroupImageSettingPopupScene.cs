/*
 * Shows the player's stamps and answers with the chosen one. The cells share the property
 * selectedStampId rather than a copy of its value, so a change of it reaches them all, and Confirm
 * reads the choice from there.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Lets the player choose one of their stamps as a group's picture.</summary>
public sealed class GroupImageSettingPopupScene : QuestionPopupSceneBase<Stamp>
{
    private readonly ReactiveCollection<SelectableStampElementPresenterArgs> stamps = [];
    private readonly ReactiveProperty<int> selectedStampId = new();

    [Stored]
    public StampScrollListPresenter ListPresenter { get; set; } = null!;

    protected override void Open()
    {
        selectedStampId.Value = ((GroupImageSettingPopupSceneArgs)RawArg!).SelectedStampId;
        stamps.ReplaceAll([.. ApplicationContext.Current.User.UserStamps.AllUserStampsOrderByStampId.Value.Select(stamp => new SelectableStampElementPresenterArgs(stamp, selectedStampId))]);
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        ListPresenter.Initialize(stamps, SceneShared);
    }

    /// <summary>
    /// An id that belongs to none of the stamps, such as 0 for a player who has no stamp with it,
    /// ends as a cancel and not as an answer.
    /// </summary>
    protected override IObservable<Unit> Confirm() =>
        stamps.FirstOrDefault(cell => cell.Stamp.Master.StampId == selectedStampId.Value) is { } chosen ? Answer(chosen.Stamp) : Cancel();
}
