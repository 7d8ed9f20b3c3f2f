/*
 * Shares parameters and layers with the overridden controller and exchanges only clips, on request
 * through ClipOf, so a state's own Clip remains the old one.
 */
namespace Engine;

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

    /// <summary>
    /// Built once, on first use. Two clips may share a replacement, hence Distinct.
    /// </summary>
    public override IReadOnlyList<AnimationClip> Clips => field ??= [.. Overridden.Clips.Select(Replace).Distinct()];

    internal override ControllerLayer[] AllLayers => Overridden.AllLayers;

    /// <summary>
    /// The overridden controller answers first, so overrides can be stacked: the keys are the clips
    /// it gives out.
    /// </summary>
    internal override AnimationClip? ClipOf(ControllerState state) => Overridden.ClipOf(state) is { } clip ? Replace(clip) : null;

    private AnimationClip Replace(AnimationClip clip) => replacements.GetValueOrDefault(clip, clip);
}
