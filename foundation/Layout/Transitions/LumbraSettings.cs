namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>How a layout transition moves. Times are in seconds.</summary>
public interface ILumbraSettings
{
    float Duration { get; }

    float Delay { get; }

    EasingSettings EasingSettings { get; }

    /// <summary>Travels with the settings; transitions keep to the scaled time.</summary>
    bool IgnoreTimeScale { get; }
}

/// <summary>Settings that several transitions share, on an object of their own.</summary>
public sealed class LumbraSettings : ScriptComponent, ILumbraSettings
{
    [Stored]
    public float Duration { get; set; }

    [Stored]
    public float Delay { get; set; }

    [Stored]
    public EasingSettings EasingSettings { get; set; } = new();

    [Stored]
    public bool IgnoreTimeScale { get; set; }
}
