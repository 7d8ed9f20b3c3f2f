namespace Engine;

/// <summary>Fades everything on its object and below, and can keep input from it.</summary>
[RequiresComponent(typeof(RectTransform))]
public sealed class CanvasGroup : Behaviour
{
    [Stored]
    public float Alpha { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Whether the controls inside can be used.</summary>
    [Stored]
    public bool Interactable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshControls();
            }
        }
    } = true;

    /// <summary>Whether fingers and mouse hit anything inside; otherwise they reach what lies behind.</summary>
    [Stored]
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>Leaves out what groups further up say.</summary>
    [Stored]
    public bool IgnoreParentGroups { get; set; }

    /// <summary>Whether the groups around an object let its controls be used.</summary>
    public static bool AllowInput(SceneObject item)
    {
        for (var level = item; level is not null; level = level.Parent)
        {
            if (level.GetComponent<CanvasGroup>() is { enabled: true } group)
            {
                if (!group.Interactable)
                {
                    return false;
                }

                if (group.IgnoreParentGroups)
                {
                    return true;
                }
            }
        }

        return true;
    }

    protected override void OnEnabled()
    {
        SceneObject.MarkTreeChanged();
        RefreshControls();
    }

    protected override void OnDisabled()
    {
        SceneObject.MarkTreeChanged();
        RefreshControls();
    }

    private void RefreshControls()
    {
        using var controls = Scratch<Selectable>.Rent();
        SceneObject.GetComponentsInChildren(includeInactive: false, controls.Items);
        foreach (var control in controls.Items)
        {
            control.RefreshState();
        }
    }
}
