/*
 * Holds what the popups for founding and for changing a group share: the name, the picture with
 * its chooser, and the buttons. InitializeCore wires them once, so an override has to call it.
 * Fill has the derived class reset the input on a new arrival alone, so coming back from another
 * page keeps what was typed.
 */
using Solvane.Quorin.Areas.Chat.Presenters;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A popup in which the player gives a group its name and picture.</summary>
public abstract class GroupPopupSceneBase : SolvanePopupSceneBase
{
    protected const int LongestName = 12;

    [Stored]
    public InputField GroupNameInput { get; set; } = null!;

    /// <summary>Puts the caret into the name.</summary>
    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public ImageElement GroupIconImage { get; set; } = null!;

    [Stored]
    public Button SelectGroupIconButton { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected ReactiveProperty<int> StampId { get; } = new();

    protected string GroupName => GroupNameInput.Text.Trim();

    /// <summary>
    /// Spaces at the ends don't count: "   " is invalid, " Ab " has length 2.
    /// </summary>
    protected bool IsNameValid => GroupName.Length is > 0 and <= LongestName;

    protected sealed override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ResetInput();
        }
    }

    /// <summary>Each time the popup is opened.</summary>
    protected abstract void ResetInput();

    /// <summary>
    /// OK runs this without testing IsNameValid, so the derived class has to see to that.
    /// </summary>
    protected abstract IObservable<Unit> Confirm();

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CancelButton);
        GroupNameInput.CharacterLimit = LongestName;
        // Switch drops a picture still loading when StampId changes, so an older one that arrives
        // late can't replace the newer. A cancelled chooser leaves StampId alone.
        new CompositeDisposable(
            GroupIconImage.ShowWhenLoaded(StampId.Select(StampPictures.LoadAsync).Switch()),
            EditButton.SubscribeTap(CanUserInput, GroupNameInput.Select),
            OkButton.SubscribeClick(CanUserInput, Confirm),
            SelectGroupIconButton.SubscribeClick(CanUserInput, () => NavigationService.Current
                .PopupExAsync(new GroupImageSettingPopupSceneArgs { SelectedStampId = StampId.Value })
                .Where(static choice => !choice.IsCanceled)
                .Do(choice => StampId.Value = choice.Value.Master.StampId)
                .ToUnit()))
            .AddTo(LifetimeDisposables);
    }
}
