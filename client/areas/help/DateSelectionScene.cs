/*
 * Lets the player pick a month, day and hour, and returns them as a DateTime to the field that
 * shows the moment. OccurDatePresenter opens the popup with its current value and stores whatever
 * comes back, which rewrites its caption. Cancel returns the moment the popup was opened with, so
 * the field needs no case of its own for it. The year isn't asked for: it is read from the local
 * clock, both to check the day and to build the answer.
 */
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class DateSelectionSceneArgs(DateTime defaultDateTime) : PopupSceneArgsBase(SceneNames.DateSelection)
{
    public DateTime DefaultDateTime => defaultDateTime;
}

/// <summary>Answers an hour of this year, by the player's own clock.</summary>
public sealed class DateSelectionScene : SolvanePopupSceneBase
{
    [Stored]
    public InputVariableDigitNumPresetnter Month { get; set; } = null!;

    [Stored]
    public InputVariableDigitNumPresetnter Date { get; set; } = null!;

    [Stored]
    public InputVariableDigitNumPresetnter Hour { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    private static int Year => TimeProvider.System.GetLocalNow().Year;

    private DateTime Start => ((DateSelectionSceneArgs)RawArg!).DefaultDateTime;

    protected override void InitializeCore()
    {
        Offer(Month, 1, 12, Term.Help.MonthSuffix);
        Offer(Date, 1, 31, Term.Help.DateSuffix);
        Offer(Hour, 0, 23, Term.Help.TimeSuffix);
        // Checks the day against the length of the month in this year. Day 31 in month 4 gives 31
        // <= 30, which is false, so the day takes the warning colour and OK is disabled; the
        // DateTime constructor below would throw on such a day.
        Month.CurrentNum.CombineLatest(Date.CurrentNum, (month, day) => day <= DateTime.DaysInMonth(Year, month)).Subscribe(exists =>
        {
            Date.SetTextColor(exists ? SolvaneColor.UIFontColor.Dark : SolvaneColor.UIFontColor.WarningForLight);
            OkButton.Interactable = exists;
        }).AddTo(LifetimeDisposables);
        // Minutes and seconds become zero, so 14:37 confirmed unchanged comes back as 14:00, while
        // cancel returns it whole.
        BindClick(OkButton, () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(new DateTime(Year, Month.CurrentNum.Value, Date.CurrentNum.Value, Hour.CurrentNum.Value, 0, 0)));
        RegisterAsDefaultCancelButton(CancelButton, () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Start));
    }

    protected override void Fill(Arrival arrival)
    {
        // Other arrivals keep the numbers the player has already entered.
        if (arrival == Arrival.Anew)
        {
            (Month.CurrentNum.Value, Date.CurrentNum.Value, Hour.CurrentNum.Value) = (Start.Month, Start.Day, Start.Hour);
        }
    }

    private void Offer(InputVariableDigitNumPresetnter input, int least, int most, Term.Help suffix) =>
        input.Initialize(new(0, most, least, "", suffix.GetTerm()), SceneShared);
}

/// <summary>A field that shows when something happened. A tap changes it.</summary>
public sealed class OccurDatePresenter : SolvanePresenterBase<DateTime>
{
    [Stored]
    public TextElement Caption { get; set; } = null!;

    [Stored]
    public Button ChangeButton { get; set; } = null!;

    public ReactiveProperty<DateTime> SelectedKey { get; } = new();

    public string Text => Caption.Text;

    public override void Initialize(DateTime moment, SceneSharedParameters sceneShared)
    {
        SelectedKey.Value = moment;
        // A reactive property emits its current value on subscription, so the caption, and with it
        // Text, is filled at once.
        SelectedKey.Select(static time => Term.Help.OccurTimeFormat.GetTermFormat(time.Month, time.Day, time.Hour)).SubscribeToText(Caption).AddTo(LifetimeDisposables);
        ChangeButton.SubscribeClick(
            sceneShared.CanUserInput,
            () => NavigationService.Current.PopupAsync<DateTime>(new DateSelectionSceneArgs(SelectedKey.Value)).Do(time => SelectedKey.Value = time).ToUnit()).AddTo(LifetimeDisposables);
    }
}
