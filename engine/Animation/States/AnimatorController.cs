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

/// <summary>The states of another controller with other clips.</summary>
public sealed class OverrideController : AnimatorController
{
    private readonly Dictionary<AnimationClip, AnimationClip> replacements;

    static OverrideController() => ContentFolder.AddLoader(static file => file.Folder.Load<AnimatorController>(file.Path) as OverrideController, ".xml");

    internal OverrideController(AnimatorController overridden, Dictionary<AnimationClip, AnimationClip> replacements)
    {
        Overridden = overridden;
        this.replacements = replacements;
    }

    public AnimatorController Overridden { get; }

    public override IReadOnlyList<ControllerParameter> Parameters => Overridden.Parameters;

    public override IReadOnlyList<AnimationClip> Clips => field ??= [.. Overridden.Clips.Select(Replace).Distinct()];

    internal override ControllerLayer[] AllLayers => Overridden.AllLayers;

    internal override AnimationClip? ClipOf(ControllerState state) => Overridden.ClipOf(state) is { } clip ? Replace(clip) : null;

    private AnimationClip Replace(AnimationClip clip) => replacements.GetValueOrDefault(clip, clip);
}
