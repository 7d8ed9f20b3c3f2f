using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

internal static class EffectReplay
{
    /// <summary>Plays an effect from its start. Particles still on their way stay.</summary>
    public static void Replay(this DeployedEffectPositionFitter effect)
    {
        effect.Controller.Stop(clear: false);
        effect.Controller.Play();
    }
}
