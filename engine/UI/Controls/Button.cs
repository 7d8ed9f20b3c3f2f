/*
 * Invokes OnClick after a left click or a submit; both go through Press, which does nothing while
 * the button is inactive, disabled or not interactable.
 */
namespace Engine;

/// <summary>A control that is clicked.</summary>
public class Button : Selectable, IPointerClickHandler, ISubmitHandler
{
    public EventList OnClick { get => field ??= new(); set; }

    public virtual void OnPointerClick(PointerEventData data)
    {
        if (data.Button == PointerButton.Left)
        {
            Press();
        }
    }

    public virtual void OnSubmit(BaseEventData data) => Press();

    private void Press()
    {
        if (IsActiveAndEnabled && IsInteractable())
        {
            OnClick.Invoke();
        }
    }
}
