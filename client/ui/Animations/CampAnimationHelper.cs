using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Finds animations by name, and the timing that animations of one kind share.</summary>
public static class CampAnimationHelper
{
    private static readonly Dictionary<string, IAnimationSettings> sharedSettings = [];

    /// <summary>For all kinds without settings of their own.</summary>
    public static IAnimationSettings TransitionDefault => field ??= Find("DefaultTransition")
        ?? throw new FileNotFoundException("The settings 'DefaultTransition' of animations are missing.");

    /// <summary>The animation's own settings if it insists on them, otherwise those of its kind.</summary>
    public static IAnimationSettings GetSettings(CampAnimationBase animation)
    {
        if (animation.OverrideDefaultSettings)
        {
            return animation;
        }

        var kind = animation.GetType().Name.Replace("Animation", "");
        if (!sharedSettings.TryGetValue(kind, out var settings))
        {
            sharedSettings.Add(kind, settings = Find(kind) ?? TransitionDefault);
        }

        return settings;
    }

    /// <summary>All animations of the template <c>Prefabs/Animations/key</c>. They play on elements elsewhere.</summary>
    public static CampAnimationBase[] GetAnimations(string key) =>
        Resources.Load<SceneObject>($"Prefabs/Animations/{key}")?.GetComponents<CampAnimationBase>()
        ?? throw new FileNotFoundException($"There is no animation '{key}'.");

    /// <summary>Plays them all on an element.</summary>
    public static IObservable<Unit> PlayCampAnimation(this UIElement target, string key) => Observable.WhenAll(GetAnimations(key).Select(animation => animation.Play(target)));

    private static IAnimationSettings? Find(string kind) => Resources.Load<AnimationSettings>($"Prefabs/AnimationSettings/{kind}Settings");
}
