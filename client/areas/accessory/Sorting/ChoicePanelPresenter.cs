using Solvane.Quorin.Data.Skill;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A panel with a toggle for each of some values. With a toggle group on it, only one is on at a time.</summary>
public sealed class ChoicePanelPresenter : ScriptComponent
{
    private readonly List<(object Value, Toggle Toggle)> choices = [];

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public Toggle Template { get; set; } = null!;

    /// <summary>Whether the last toggle that is on stays on.</summary>
    [Stored]
    public bool KeepsOne { get; set; }

    public void Offer<T>(IEnumerable<T> values, Func<T, string> label, Func<T, bool> isOn)
        where T : notnull
    {
        choices.Clear();
        Root.Refill(Template, values, (toggle, value) =>
        {
            toggle.GetComponentInChildren<TextElement>(true)!.Text = label(value);
            toggle.IsOn = isOn(value);
            toggle.Group = GetComponent<ToggleGroup>();
            toggle.OnValueChangedAsObservable().Where(_ => KeepsOne && !choices.Exists(static choice => choice.Toggle.IsOn)).Subscribe(_ => toggle.IsOn = true).AddTo(toggle);
            choices.Add((value, toggle));
        });
    }

    /// <summary>Offers the groups of support skills.</summary>
    public void OfferSkillGroups(int[] chosenIds) => Offer(
        SupportSkillGroupNameMasterCache.AllSupportSkillGroupId, static id => SupportSkillGroupNameMasterCache.BySupportSkillGroupId[id].Name, id => chosenIds.Contains(id));

    public T[] GetChosen<T>() => [.. choices.Where(static choice => choice.Toggle.IsOn).Select(static choice => (T)choice.Value)];
}
