namespace Engine;

/// <summary>Keeps at most one of its toggles on.</summary>
[RequiresComponent(typeof(RectTransform))]
public sealed class ToggleGroup : UIComponent
{
    private readonly List<Toggle> members = [];

    /// <summary>Whether the player may switch off the only one that is on.</summary>
    [Stored]
    public bool AllowSwitchOff { get; set; }

    internal void Join(Toggle toggle)
    {
        members.Add(toggle);
        if (toggle.IsOn)
        {
            TurnOffOthers(toggle);
        }
    }

    internal void Leave(Toggle toggle) => members.Remove(toggle);

    internal bool MustKeep(Toggle toggle) => !AllowSwitchOff && !members.Exists(other => other != toggle && other.IsOn);

    internal void TurnOffOthers(Toggle toggle)
    {
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i] != toggle)
            {
                members[i].IsOn = false;
            }
        }
    }
}
