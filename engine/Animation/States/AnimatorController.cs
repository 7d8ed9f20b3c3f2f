namespace Engine;

/// <summary>What an animator can play: states with their clips, and when it goes from one to another.</summary>
public class AnimatorController : EngineObject
{
    static AnimatorController() => ContentFolder.AddLoader(ControllerReader.Read, ".xml");

    internal AnimatorController()
    {
    }

    public virtual IReadOnlyList<ControllerParameter> Parameters { get; internal init; } = [];

    /// <summary>Each clip once, in the order of the states.</summary>
    public virtual IReadOnlyList<AnimationClip> Clips =>
        field ??= [.. AllLayers.SelectMany(layer => layer.States).Select(state => state.Clip).OfType<AnimationClip>().Distinct()];

    internal virtual ControllerLayer[] AllLayers { get; init; } = [];

    /// <summary>The clip that a state plays under this controller.</summary>
    internal virtual AnimationClip? ClipOf(ControllerState state) => state.Clip;
}
