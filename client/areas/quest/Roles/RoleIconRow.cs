using Solvane.Quorin.Areas.Quest.Scripts;

namespace Solvane.Quorin.Areas.Quest.Presenters;

/// <summary>The icons of the four roles, of which those stand out that may take part.</summary>
public sealed class RoleIconRow : ScriptComponent
{
    private static readonly Color refused = new(0.45f, 0.4f, 0.5f, 0.35f);

    /// <summary>Fighter, sorcerer, hunter and healer.</summary>
    [Stored]
    public ImageElement[] Icons { get; set; } = [];

    /// <summary>Takes their place where none may.</summary>
    [Stored]
    public UIElement? NobodyMark { get; set; }

    /// <summary>The others are dimmed instead of left out.</summary>
    [Stored]
    public bool ShowsRefused { get; set; }

    public void Mark(Func<RoleType, bool> isAccepted)
    {
        NobodyMark?.Show(!QuestRoleLimitation.Roles.Any(isAccepted));
        foreach (var (icon, role) in Icons.Zip(QuestRoleLimitation.Roles))
        {
            icon.Show(ShowsRefused || isAccepted(role));
            icon.GetComponent<Image>()!.Color = isAccepted(role) ? Color.White : refused;
        }
    }
}
