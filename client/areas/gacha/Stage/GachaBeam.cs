/*
 * Shows at most one of three coloured lights at the gate. Play, Stop and SetBeamType all go
 * through Apply, which stores colour and playing state together, so a colour set while stopped
 * appears at the next Play.
 */
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.GachaEffect.Components;

/// <summary>
/// GachaEffectPresenter casts a gate rank divided by 100 to this type, so the numbers must keep
/// matching the ranks.
/// </summary>
public enum GachaBeamType
{
    None = 0,
    Copper = 1,
    Silver = 2,
    Gold = 3,
}

/// <summary>The light that pours from the gate, in one colour at a time.</summary>
public sealed class GachaBeam : ScriptComponent
{
    private GachaBeamType type;
    private bool isPlaying;

    [Stored]
    public EffectController? Copper { get; set; }

    [Stored]
    public EffectController? Silver { get; set; }

    [Stored]
    public EffectController? Gold { get; set; }

    public void SetBeamType(GachaBeamType beamType) => Apply(beamType, isPlaying);

    public void Play() => Apply(type, true);

    public void Stop() => Apply(type, false);

    private void Apply(GachaBeamType newType, bool plays)
    {
        (type, isPlaying) = (newType, plays);
        Copper?.SceneObject.SetActive(plays && type == GachaBeamType.Copper);
        Silver?.SceneObject.SetActive(plays && type == GachaBeamType.Silver);
        Gold?.SceneObject.SetActive(plays && type == GachaBeamType.Gold);
    }
}
