/*
 * Describes one break of a stun barrier and picks its sound and visual asset from that.
 */
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A barrier has lost a layer, or its last.</summary>
public sealed record StunBarrirBreakInfo(bool IsBreakAll, Elements Element)
{
    /// <summary>
    /// The first match wins, so Fire with Dark gives Fire. Without a match the suffix is null and
    /// adds nothing to the name.
    /// </summary>
    private static readonly (Elements Element, string Suffix)[] tints =
        [(Elements.Fire, "Fire"), (Elements.Water, "Water"), (Elements.Thunder, "Lighting"), (Elements.Light, "Shine"), (Elements.Dark, "Dark")];

    public string GetBreakSeName() => IsBreakAll ? "SE_5129" : "SE_5128";

    public QuorinDynamicAsset<SceneObject> GetBreakEffectSource() => AssetDefinitions.Get<SceneObject>(
        $"assetdefinitiontargets_commonsystemeffect/VfxStunBarrierBreak{(IsBreakAll ? "All" : "")}{Array.Find(tints, tint => Element.HasFlag(tint.Element)).Suffix}");
}
