/*
 * Turns pointer, selection and availability into a single state and shows it as a tint, a sprite
 * or an animation trigger. The event handlers only set or clear a flag and then call RefreshState,
 * which picks the state, has Show present it and raises StateChanged. Enabling a control enters it
 * in a static list that Navigation searches for the nearest neighbour; disabling takes it out and
 * clears the flags. An override of OnEnabled or OnDisabled must therefore call the base method.
 */
namespace Engine;

/// <summary>The base of all controls: it can be pressed, selected and switched off, and shows that.</summary>
[RequiresComponent(typeof(RectTransform))]
public class Selectable : UIComponent, IPointerDownHandler, IPointerUpHandler, IPointerEnterHandler, IPointerExitHandler,
    ISelectHandler, IDeselectHandler, IMoveHandler, IStoredNotices
{
    /// <summary>
    /// The most that Light loses. With a fade of 0.08, Light is 0.95 when 0.04 has passed since the
    /// control was pointed at, and stays at 0.9 from 0.08 on.
    /// </summary>
    private const float PointedShade = 0.1f;
    private const double PointedFade = 0.08;

    private static readonly List<Selectable> Enabled = [];

    /// <summary>
    /// Null while the control isn't the pointed one, which keeps Light at 1. Set only by Pointed.
    /// </summary>
    private double? pointedSince;

    /// <summary>
    /// Stays set when the pointer leaves with the button down, so coming back shows Pressed again.
    /// </summary>
    private bool isPressed;
    private bool isPointerInside;
    private bool isSelected;

    /// <summary>Told after each change of <see cref="State"/>.</summary>
    public event Action? StateChanged;

    /// <summary>What the control shows.</summary>
    public SelectableState State { get; private set; }

    [Stored]
    public bool Interactable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshState();
            }
        }
    } = true;

    [Stored]
    public Transition Transition
    {
        get;
        set
        {
            // Show goes by the current Transition, so the old one must return to Normal before the
            // field changes. Otherwise its tint or sprite would stay on the graphic.
            Show(SelectableState.Normal, isInstant: true);
            field = value;
            ShowAgain();
        }
    } = Transition.ColorTint;

    /// <summary>Shows the state; the object's own graphic unless another is set.</summary>
    [Stored]
    public Graphic? TargetGraphic
    {
        get;
        set
        {
            field = value;
            ShowAgain();
        }
    }

    [Stored]
    public ColorBlock Colors
    {
        get;
        set
        {
            field = value;
            ShowAgain();
        }
    } = new();

    [Stored]
    public SpriteState SpriteState
    {
        get;
        set
        {
            field = value;
            ShowAgain();
        }
    }

    [Stored]
    public AnimationTriggers AnimationTriggers { get; set; } = new();

    [Stored]
    public Navigation Navigation { get; set; }

    /// <summary>The target graphic if it is an image.</summary>
    public Image? Image
    {
        get => TargetGraphic as Image;
        set => TargetGraphic = value;
    }

    /// <summary>The control that a press of the free mouse would reach. It darkens a little with all that is in it.</summary>
    internal static Selectable? Pointed
    {
        get;
        set
        {
            // Setting the same control again must not restart its fade.
            if (field != value)
            {
                field?.pointedSince = null;
                field = value;
                field?.pointedSince = Time.RealtimeSinceStartup;
            }
        }
    }

    /// <summary>What it makes of the colours in it.</summary>
    internal virtual float Light => pointedSince is { } start ? 1 - (PointedShade * (float)Math.Min(1, (Time.RealtimeSinceStartup - start) / PointedFade)) : 1;

    /// <summary>What the mouse pointer looks like over the control.</summary>
    internal virtual PointerShape PointerShape => PointerShape.Hand;

    internal static IReadOnlyList<Selectable> All => Enabled;

    /// <summary>Whether the control and all groups around it take input.</summary>
    public bool IsInteractable() => Interactable && CanvasGroup.AllowInput(SceneObject);

    /// <summary>Gives the control the keys.</summary>
    public void Select() => EventSystem.Current?.Select(SceneObject);

    public virtual void OnPointerDown(PointerEventData data)
    {
        if (data.Button == PointerButton.Left)
        {
            // A control that takes no input still records the press below. RefreshState ranks
            // Disabled first, so the press shows only if the control becomes interactable while it
            // is held.
            if (Navigation.Mode != NavigationMode.None && IsInteractable())
            {
                Select();
            }

            isPressed = true;
            RefreshState();
        }
    }

    public virtual void OnPointerUp(PointerEventData data)
    {
        isPressed = false;
        RefreshState();
    }

    public virtual void OnPointerEnter(PointerEventData data)
    {
        isPointerInside = true;
        RefreshState();
    }

    public virtual void OnPointerExit(PointerEventData data)
    {
        isPointerInside = false;
        RefreshState();
    }

    public virtual void OnSelect(BaseEventData data)
    {
        isSelected = true;
        RefreshState();
    }

    public virtual void OnDeselect(BaseEventData data)
    {
        isSelected = false;
        RefreshState();
    }

    /// <summary>
    /// Where Find has no target, as with NavigationMode.None, the selection stays where it is.
    /// </summary>
    public virtual void OnMove(AxisEventData data) => Navigation.Find(this, data.Direction).Alive()?.Select();

    void IStoredNotices.OnBeforeSave()
    {
    }

    /// <summary>Styles read templates, which never wake.</summary>
    void IStoredNotices.OnAfterLoad() => TargetGraphic ??= GetComponent<Graphic>();

    /// <summary>Shows the state that follows from the pointer, the selection and the groups around.</summary>
    internal void RefreshState()
    {
        // The first match wins. A selected control that is pressed and then left by the pointer is
        // Highlighted, an unselected one Normal.
        var state = !IsInteractable() ? SelectableState.Disabled
            : isPressed && isPointerInside ? SelectableState.Pressed
            : isPointerInside || isSelected ? SelectableState.Highlighted
            : SelectableState.Normal;
        // An unchanged state is not shown twice, so an animation trigger isn't set again. While
        // inactive, State keeps its last value until OnEnabled sets it.
        if (state != State && IsActiveAndEnabled)
        {
            State = state;
            Show(state, isInstant: false);
            StateChanged?.Invoke();
        }
    }

    protected override void OnAwake()
    {
        TargetGraphic ??= GetComponent<Graphic>();
        SceneObject.MarkTreeChanged();
    }

    protected override void OnEnabled()
    {
        Enabled.Add(this);
        // Set directly, not through RefreshState, because State may be left over from before and
        // an equal state would then not be shown.
        State = IsInteractable() ? SelectableState.Normal : SelectableState.Disabled;
        Show(State, isInstant: true);
        StateChanged?.Invoke();
    }

    protected override void OnDisabled()
    {
        Enabled.Remove(this);
        // A control that is disabled during a press would otherwise come back with flags that no
        // longer hold.
        isPressed = isPointerInside = isSelected = false;
        Show(SelectableState.Normal, isInstant: true);
        // Lets go of the selection only if this control has it, so that another's is kept.
        if (EventSystem.Current is { } system && system.Selected == SceneObject)
        {
            system.Select(null);
        }
    }

    /// <summary>
    /// The groups around a new parent can change whether input is allowed.
    /// </summary>
    protected override void OnParentChanged() => RefreshState();

    private void ShowAgain()
    {
        // An inactive control only stores the new setting; OnEnabled shows it later.
        if (IsActiveAndEnabled)
        {
            Show(State, isInstant: true);
        }
    }

    private void Show(SelectableState state, bool isInstant)
    {
        switch (Transition)
        {
            case Transition.ColorTint:
                // Ignores the time scale, so the tint also fades while the game's time stands
                // still.
                TargetGraphic.Alive()?.CrossFadeColor(Colors.For(state), isInstant ? 0 : Colors.FadeDuration, ignoreTimeScale: true, useAlpha: true);
                break;
            case Transition.SpriteSwap when Image.Alive() is { } image:
                image.OverrideSprite = SpriteState.For(state);
                break;
            case Transition.Animation when GetComponent<Animator>() is { Controller: not null } animator:
                animator.SetTrigger(AnimationTriggers.For(state));
                break;
        }
    }
}
