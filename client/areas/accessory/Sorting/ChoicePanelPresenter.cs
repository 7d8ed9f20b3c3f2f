namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A panel with a toggle for each of some values. With a toggle group on it, only one is on at a time.</summary>
public sealed class ChoicePanelPresenter : ScriptComponent
{
    private readonly List<(object Value, Toggle Toggle)> choices = [];

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public Toggle Template { get; set; } = null!;

    public void Offer<T>(IEnumerable<T> values, Func<T, string> label, Func<T, bool> isOn)
        where T : notnull
    {
        choices.Clear();
        Root.Refill(Template, values, (toggle, value) =>
        {
            toggle.GetComponentInChildren<TextElement>(true)!.Text = label(value);
            toggle.IsOn = isOn(value);
            toggle.Group = GetComponent<ToggleGroup>();
            choices.Add((value, toggle));
        });
    }

    public T[] GetChosen<T>() => [.. choices.Where(static choice => choice.Toggle.IsOn).Select(static choice => (T)choice.Value)];
}
