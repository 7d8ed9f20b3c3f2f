namespace Engine;

/// <summary>Turns input into events, once a frame, for the event system on the same object.</summary>
[RequiresComponent(typeof(EventSystem))]
public abstract class BaseInputModule : UIComponent
{
    protected EventSystem EventSystem => GetComponent<EventSystem>()!;

    public abstract void Process();

    /// <summary>Ends whatever the player is about, since no more input will come.</summary>
    internal virtual void LetGo()
    {
    }

    /// <summary>Ends what the player is about on one object.</summary>
    internal virtual void LetGo(SceneObject item)
    {
    }

    protected override void OnDisabled() => LetGo();
}
