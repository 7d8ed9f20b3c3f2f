using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Timing that several animations share, kept on a template.</summary>
public class AnimationSettings : TalmetBehaviour, IAnimationSettings
{
    [Stored]
    public float Duration { get; set; }

    [Stored]
    public float Delay { get; set; }

    [Stored]
    public float DelayPerOrder { get; set; }

    [Stored]
    public EasingSettings EasingSettings { get; set; } = new();

    [Stored]
    public bool IgnoreTimeScale { get; set; }

    [Stored]
    public bool SkipFirstFrame { get; set; } = true;
}

/// <summary>Timing made up on the spot.</summary>
public class AnonymouseAnimationSettings : IAnimationSettings
{
    public float Duration { get; set; }

    public float Delay { get; set; }

    public float DelayPerOrder { get; set; }

    public EasingSettings EasingSettings { get; set; } = new();

    public bool IgnoreTimeScale { get; set; }

    public bool SkipFirstFrame { get; set; }

    public static AnonymouseAnimationSettings FromAnimationSettings(IAnimationSettings settings) => new()
    {
        Duration = settings.Duration,
        Delay = settings.Delay,
        DelayPerOrder = settings.DelayPerOrder,
        EasingSettings = settings.EasingSettings,
        IgnoreTimeScale = settings.IgnoreTimeScale,
        SkipFirstFrame = settings.SkipFirstFrame,
    };
}
