namespace Engine;

/// <summary>Who plays, and from where.</summary>
/// <param name="Width">How far low and high tones stand apart, as on a piano.</param>
/// <param name="Echo">The share that goes to the room.</param>
/// <param name="Strum">Seconds between the tones of a chord.</param>
internal sealed record ScorePart(Instrument Instrument, float Volume, float Pan, float Width, float Echo, int Octave, float Strum);

/// <summary>Notes that are played through before the next passage sets in. Both lengths are in frames.</summary>
/// <param name="FullLength">Until the last note and the room's echo are gone.</param>
internal sealed record Passage(IReadOnlyList<Note> Notes, int Length, int FullLength);

/// <summary>A written piece of music or sound.</summary>
/// <param name="LoopStart">The passage with which every further round of a loop begins. Those before it are an intro.</param>
/// <param name="Variety">By which share the pitch may differ each time it is played.</param>
internal sealed record Score(
    IReadOnlyList<ScorePart> Parts, IReadOnlyList<Passage> Passages, int LoopStart, float Gain, float RoomSeconds, float RoomBrightness, float Variety);
