namespace Engine;

/// <summary>A component that decides while it runs which kinds of events it handles.</summary>
internal interface IEventTaker
{
    bool Handles(EventKind kind);

    void Take(EventKind kind, BaseEventData data);
}
