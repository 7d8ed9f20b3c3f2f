namespace Talmet.Quorin.Components.Imprex;

/// <summary>Shows the secondary pattern of its object while the control there is switched off, and the primary one when it is on again.</summary>
[RequiresComponent(typeof(ImprexApplier))]
public sealed class DisabledPattern : TalmetBehaviour
{
    private Selectable? control;
    private bool wasInteractable = true;

    protected override void OnActivate()
    {
        base.OnActivate();
        control = GetComponent<Selectable>();
        control?.StateChanged += Follow;
        Follow();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        control?.StateChanged -= Follow;
    }

    /// <summary>A pattern that was chosen otherwise stays until the control is switched.</summary>
    private void Follow()
    {
        if (control is not null && control.Interactable != wasInteractable)
        {
            wasInteractable = control.Interactable;
            GetComponent<ImprexApplier>()!.SwitchPattern(wasInteractable ? ImprexPattern.Primary : ImprexPattern.Secondary);
        }
    }
}
