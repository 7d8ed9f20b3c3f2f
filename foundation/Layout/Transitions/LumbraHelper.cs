namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>Finds the settings of a kind of transition among the built-in resources.</summary>
public static class LumbraHelper
{
    public static ILumbraSettings TransitionDefault => Load("DefaultTransition") ?? (ILumbraSettings)UnspecifiedLumbraSetttings.Instance;

    /// <summary>The settings named after the transition's class, such as UIElementPosition for the position.</summary>
    public static ILumbraSettings GetSettings(UIElementLumbraBase source) =>
        Load(source.GetType().Name.Replace("Lumbra", "", StringComparison.Ordinal)) ?? TransitionDefault;

    private static LumbraSettings? Load(string key) => Resources.Load<LumbraSettings>($"Prefabs/LumbraSettings/{key}Settings");

    /// <summary>What holds where no file says otherwise.</summary>
    private sealed class UnspecifiedLumbraSetttings : ILumbraSettings
    {
        public static UnspecifiedLumbraSetttings Instance { get; } = new();

        public float Duration => 0.5f;

        public float Delay => 0;

        public EasingSettings EasingSettings { get; } = new() { Easing = TweenEasing.EaseInOutQuadratic };

        public bool IgnoreTimeScale => false;
    }
}
