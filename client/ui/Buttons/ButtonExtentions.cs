using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Shared.Components;

public static class ButtonExtentions
{
    /// <summary>Switches a button on or off together with its look.</summary>
    public static void SetInteractableWithSwitchPattern(this Button button, bool interactable)
    {
        button.Interactable = interactable;
        button.GetComponent<ImprexApplier>()?.SwitchPattern(interactable ? ImprexPattern.Primary : ImprexPattern.Secondary);
    }
}
