/*
 * Keeps one slot per event kind; a kind is handled only while its slot holds a subject, and Take
 * relies on Handles having been asked first.
 */
namespace Engine;

/// <summary>Handles the events that somebody has a stream of.</summary>
internal sealed class EventStreams : StreamTrigger, IEventTaker
{
    /// <summary>
    /// Indexed by the number of the kind, so the kinds have to count up from 0 without gaps.
    /// </summary>
    private readonly Subject<BaseEventData>?[] streams = new Subject<BaseEventData>?[Enum.GetValues<EventKind>().Length];

    public IObservable<BaseEventData> Open(EventKind kind) => Open(ref streams[(int)kind]);

    bool IEventTaker.Handles(EventKind kind) => streams[(int)kind] is not null;

    void IEventTaker.Take(EventKind kind, BaseEventData data) => streams[(int)kind]!.OnNext(data);
}
