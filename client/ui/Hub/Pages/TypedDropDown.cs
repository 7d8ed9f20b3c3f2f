namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>Lets a drop-down offer values, one for each element of a list that may change, and tells which one is chosen.</summary>
public sealed class TypedDropDown<TValue> : DisposableLogicBase
{
    /// <param name="selectedValue">What is chosen at first; it follows the control from then on.</param>
    /// <param name="textSelecter">What the control says for a value.</param>
    public TypedDropDown(
        Dropdown dropDown,
        IReadOnlyReactiveCollection<TValue> items,
        ReactiveProperty<TValue?>? selectedValue = null,
        Func<TValue, string>? textSelecter = null)
    {
        (DropDown, Items) = (dropDown, items);
        SelectedValue = selectedValue ?? new(items.FirstOrDefault());
        TextSelecter = textSelecter ?? (static value => value?.ToString() ?? "");
        DropDown.Options = [.. items.Select(CreateDropDowOption)];
        DropDown.Value = items.ToList().IndexOf(SelectedValue.Value!);
        dropDown.OnValueChangedAsObservable().Skip(1).Subscribe(_ => TakeValue()).AddTo(LifetimeDisposables);
        Follow(items.ObserveAdd(), change => DropDown.Options.Insert(change.Index, CreateDropDowOption(change.Value)));
        Follow(items.ObserveMove(), change =>
        {
            var option = DropDown.Options[change.OldIndex];
            DropDown.Options.RemoveAt(change.OldIndex);
            DropDown.Options.Insert(change.NewIndex, option);
        });
        Follow(items.ObserveRemove(), change => DropDown.Options.RemoveAt(change.Index));
        Follow(items.ObserveReset(), _ => DropDown.Options.Clear());
    }

    public Dropdown DropDown { get; }

    public IReadOnlyReactiveCollection<TValue> Items { get; }

    public ReactiveProperty<TValue?> SelectedValue { get; }

    public Func<TValue, string> TextSelecter { get; }

    /// <summary>Shows the chosen option anew and takes its value.</summary>
    public void Refresh()
    {
        DropDown.RefreshShownValue();
        TakeValue();
    }

    public DropdownOption CreateDropDowOption(TValue value) => new() { Text = TextSelecter(value) };

    private void TakeValue() => SelectedValue.Value = Items.ElementAtOrDefault(DropDown.Value);

    private void Follow<T>(IObservable<T> changes, Action<T> change) => changes.Subscribe(entry =>
    {
        change(entry);
        Refresh();
    }).AddTo(LifetimeDisposables);
}

public static class DropDownExtensions
{
    public static TypedDropDown<TValue> ToTypedDropDown<TValue>(
        this Dropdown dropDown,
        IReadOnlyReactiveCollection<TValue> items,
        ReactiveProperty<TValue?>? selectedValue = null,
        Func<TValue, string>? textSelecter = null) => new(dropDown, items, selectedValue, textSelecter);
}
