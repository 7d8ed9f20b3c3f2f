using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A movement: what happens over time to members of an object and of those below it, and to the bones and slots of a figure,
/// and what the clip tells on the way.
/// </summary>
public sealed class AnimationClip : EngineObject
{
    /// <summary>Where a clip stands before its first moment, so that events at 0 come.</summary>
    internal const float BeforeStart = -1;

    private static readonly ConditionalWeakTable<SceneObject, ClipMixer> Samples = [];

    static AnimationClip() => ContentFolder.AddLoader(static file => new ClipReader(ContentNode.Read(file)).Read(), ".xml");

    internal AnimationClip()
    {
    }

    /// <summary>In seconds.</summary>
    public float Length { get; internal init; }

    public bool IsLooping { get; internal init; }

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events => AllEvents;

    internal ClipEvent[] AllEvents { get; init; } = [];

    internal ClipTrack[] Tracks { get; init; } = [];

    internal BoneTrack[] Bones { get; init; } = [];

    internal SlotTrack[] Slots { get; init; } = [];

    /// <summary>Puts an object into the state that it has at this time of the clip. Events are not told.</summary>
    public void Sample(SceneObject target, float time)
    {
        var mixer = Samples.GetValue(target, static item => new(item));
        mixer.Set(this, Wrap(time));
    }

    /// <summary>The moment within the clip after a time of playing.</summary>
    internal float Wrap(double time) => Wrap(time, IsLooping);

    internal float Wrap(double time, bool loop) => (float)(loop && Length > 0 ? time - (Math.Floor(time / Length) * Length) : Math.Clamp(time, 0, Length));

    /// <summary>Tells the events after one moment of playing up to another; both count on through all rounds of a loop.</summary>
    internal void TellEvents(double after, double until, Action<ClipEvent> tell) => TellEvents(after, until, IsLooping, tell);

    internal void TellEvents(double after, double until, bool loop, Action<ClipEvent> tell)
    {
        if (AllEvents.Length == 0)
        {
            return;
        }

        var rounds = loop && Length > 0;
        var round = rounds ? Math.Floor(Math.Max(after, 0) / Length) * Length : 0;
        do
        {
            foreach (var entry in AllEvents)
            {
                if (entry.Time + round > after && entry.Time + round <= until)
                {
                    tell(entry);
                }
            }

            round += Length;
        }
        while (rounds && round <= until);
    }
}
