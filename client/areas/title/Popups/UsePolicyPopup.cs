/*
 * Loads the use policy and offers its date and text as reactive values for a screen to bind to.
 */
namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>The use policy as the player reads it.</summary>
public sealed class UsePolicyPopup
{
    private readonly UsePolicy usePolicy = new();

    public ReactiveProperty<string> UpdateDateText { get; } = new("");

    public ReactiveProperty<string> UsePolicyText { get; } = new("");

    /// <summary>
    /// Both values change only after the load has yielded; a failed load leaves them as they were.
    /// </summary>
    public IObservable<Unit> ResetAsync() => usePolicy.LoadUsePolicyAsync().Do(_ =>
    {
        var date = usePolicy.UpdateTime;
        UpdateDateText.Value = Term.Title.UsePolicyUpdateDate.GetTermFormat(date.Year, date.Month, date.Day);
        UsePolicyText.Value = usePolicy.Text ?? "";
    });
}
