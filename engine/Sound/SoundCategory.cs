namespace Engine;

/// <summary>Voices that are turned down, paused and muffled together.</summary>
public sealed class SoundCategory(string name, float defaultVolume = 1)
{
    private Fade volume = new(defaultVolume);
    private Fade echo = new(0);
    private Fade brightness = new(1);

    public string Name { get; } = name;

    public float DefaultVolume { get; } = defaultVolume;

    public float Volume
    {
        get => volume.Value;
        set => volume.To(value, 0);
    }

    /// <summary>The share of every sound that goes to the echo, beside what its voice asks for.</summary>
    public float Echo => echo.Value;

    /// <summary>1 lets every tone pass, smaller values only the lower ones.</summary>
    public float Brightness => brightness.Value;

    public bool IsPaused { get; set; }

    /// <summary>By the name of the snapshot that brings them.</summary>
    internal Dictionary<string, SoundColour> Colours { get; } = [];

    public void FadeTo(float target, float seconds) => volume.To(target, seconds);

    internal void ColourTo(string? snapshot, float seconds)
    {
        var colour = snapshot is null ? SoundColour.Plain : Colours.GetValueOrDefault(snapshot, SoundColour.Plain);
        echo.To(colour.Echo, seconds);
        brightness.To(colour.Brightness, seconds);
    }

    internal void Step(float deltaTime)
    {
        if (!IsPaused)
        {
            volume.Step(deltaTime);
            echo.Step(deltaTime);
            brightness.Step(deltaTime);
        }
    }
}

/// <summary>How a snapshot changes the sound of a category.</summary>
internal readonly record struct SoundColour(float Echo, float Brightness)
{
    public static readonly SoundColour Plain = new(0, 1);
}
