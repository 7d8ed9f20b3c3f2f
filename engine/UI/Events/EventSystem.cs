namespace Engine;

/// <summary>
/// Finds what lies under fingers and mouse, and keeps the selected object. Scenes may each bring one;
/// the first that is enabled works.
/// </summary>
public sealed class EventSystem : UIComponent
{
    private static readonly List<EventSystem> Enabled = [];

    private SceneObject? selected;
    private bool isSelecting;

    static EventSystem() => Loop.Add(FramePhase.Input, static () => Current?.Process());

    /// <summary>The one that works, or none.</summary>
    public static EventSystem? Current => Enabled.Count > 0 ? Enabled[0] : null;

    /// <summary>Selected when the event system starts.</summary>
    [Stored]
    public SceneObject? FirstSelected { get; set; }

    /// <summary>How many pixels of the game a pointer moves before a drag begins.</summary>
    [Stored]
    public int PixelDragThreshold { get; set; } = 10;

    /// <summary>Whether arrow keys, Enter and Escape reach the selected object.</summary>
    [Stored]
    public bool SendNavigationEvents { get; set; } = true;

    /// <summary>The object that keys go to. One that was hidden while nobody could tell, or before it was selected, has none.</summary>
    public SceneObject? Selected => selected = selected is { IsAlive: true, ActiveInHierarchy: true } ? selected : null;

    /// <summary>Moves the selection; none takes it away. Does nothing while another change is being told.</summary>
    public void Select(SceneObject? item)
    {
        item = item.Alive();
        if (isSelecting || ReferenceEquals(item, Selected))
        {
            return;
        }

        isSelecting = true;
        var data = new BaseEventData(this);
        UIEvents.Deselect.Send(selected, data);
        selected = item;
        UIEvents.Select.Send(selected, data);
        isSelecting = false;
    }

    /// <summary>Replaces the list by everything under the pointer, what is drawn in front first.</summary>
    public void RaycastAll(PointerEventData pointer, List<RaycastResult> results)
    {
        results.Clear();
        BaseRaycaster.CastAll(pointer, results);
        results.Sort(RaycastResult.CompareFrontFirst);
    }

    /// <summary>Whoever presses an object, or something in it, lets it go without a click. For one that has become something else meanwhile.</summary>
    public void LetGo(SceneObject item) => GetComponent<BaseInputModule>()?.LetGo(item);

    protected override void OnEnabled() => Enabled.Add(this);

    protected override void OnStart()
    {
        if (FirstSelected.Alive() is { } first)
        {
            Select(first);
        }
    }

    protected override void OnDisabled()
    {
        Enabled.Remove(this);
        GetComponent<BaseInputModule>()?.LetGo();
    }

    private void Process()
    {
        if (GetComponent<BaseInputModule>() is { IsActiveAndEnabled: true } module)
        {
            module.Process();
        }
    }
}
