namespace Engine;

/// <summary>How the mark of a toggle comes and goes.</summary>
public enum ToggleTransition
{
    None = 0,
    Fade = 1,
}

/// <summary>A control that is on or off. In a group, only one is on.</summary>
public class Toggle : Selectable, IPointerClickHandler, ISubmitHandler
{
    private const float FadeDuration = 0.1f;

    private readonly ClickRun clicks = new();

    /// <summary>Shown while the toggle is on.</summary>
    public Graphic? Graphic;

    public ToggleTransition ToggleTransition = ToggleTransition.Fade;

    [NotStored]
    public EventList<bool> OnValueChanged = new();

    [Stored]
    private ToggleGroup? group;
    [Stored]
    private bool isOn;

    public ToggleGroup? Group
    {
        get => group.Alive();
        set
        {
            group.Alive()?.Leave(this);
            group = value;
            if (IsActiveAndEnabled)
            {
                group.Alive()?.Join(this);
            }
        }
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || (!value && IsActiveAndEnabled && Group?.MustKeep(this) == true))
            {
                return;
            }

            isOn = value;
            if (value && IsActiveAndEnabled)
            {
                Group?.TurnOffOthers(this);
            }

            ShowMark(ToggleTransition == ToggleTransition.None ? 0 : FadeDuration);
            OnValueChanged.Invoke(value);
        }
    }

    public virtual void OnPointerClick(PointerEventData data)
    {
        // The other half of a double-click would only undo what the first has done.
        if (data.Button == PointerButton.Left && !clicks.TakeOtherHalf())
        {
            Switch();
        }
    }

    public virtual void OnSubmit(BaseEventData data) => Switch();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Group?.Join(this);
        ShowMark(0);
    }

    protected override void OnStart() => ShowMark(0);

    protected override void OnDisabled()
    {
        Group?.Leave(this);
        base.OnDisabled();
    }

    private void Switch()
    {
        if (IsActiveAndEnabled && IsInteractable())
        {
            IsOn = !IsOn;
        }
    }

    private void ShowMark(float duration) => Graphic.Alive()?.CrossFadeAlpha(isOn ? 1 : 0, duration, ignoreTimeScale: true);
}
