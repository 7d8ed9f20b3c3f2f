namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>What an animation asks of its settings. Times are in seconds.</summary>
public interface IAnimationSettings
{
    float Duration { get; }

    float Delay { get; }

    /// <summary>Added once for each place in a sequence.</summary>
    float DelayPerOrder { get; }

    EasingSettings EasingSettings { get; }

    bool IgnoreTimeScale { get; }

    bool SkipFirstFrame { get; }
}
