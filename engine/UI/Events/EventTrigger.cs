/*
 * Searches the entries afresh for each question and each event, so a change to Triggers counts
 * from the next one on. Several entries may share a kind, and Take then invokes their callbacks in
 * the order of the list.
 */
namespace Engine;

/// <summary>Handles the events that it has entries for, each with listeners of its own.</summary>
public sealed class EventTrigger : ScriptComponent, IEventTaker
{
    [Stored]
    public List<Entry> Triggers { get; set; } = [];

    bool IEventTaker.Handles(EventKind kind)
    {
        foreach (var entry in Triggers)
        {
            if (entry.Kind == kind)
            {
                return true;
            }
        }

        return false;
    }

    void IEventTaker.Take(EventKind kind, BaseEventData data)
    {
        // Goes by index because a listener may add or remove entries while it runs, which would
        // make a foreach throw.
        for (var i = 0; i < Triggers.Count; i++)
        {
            if (Triggers[i].Kind == kind)
            {
                Triggers[i].Callback.Invoke(data);
            }
        }
    }

    public sealed class Entry
    {
        [Stored]
        public EventKind Kind { get; set; }

        public EventList<BaseEventData> Callback { get; } = new();
    }
}
