namespace Engine;

/// <summary>A sound under the name by which the game asks for it.</summary>
/// <param name="Volume">Multiplies the volume that the game asks for.</param>
/// <param name="IsLooping">Goes round until it is stopped, whatever the game asks for.</param>
public sealed record SoundCue(string Name, SoundClip Clip, string Category, float Volume = 1, float Pitch = 1, bool IsLooping = false);
