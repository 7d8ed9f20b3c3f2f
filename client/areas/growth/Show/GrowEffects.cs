using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

internal static class GrowEffects
{
    /// <summary>Keeps an effect over a panel.</summary>
    public static DeployedEffectPositionFitter FitTo(this SceneObject effect, PanelBase panel)
    {
        var fitter = effect.GetOrAddComponent<DeployedEffectPositionFitter>();
        fitter.TargetPanel = panel;
        fitter.Initialize();
        return fitter;
    }

    /// <summary>Plays an effect from its start. Particles still on their way stay.</summary>
    public static void Replay(this DeployedEffectPositionFitter effect)
    {
        effect.Controller.Stop(clear: false);
        effect.Controller.Play();
    }
}
