using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>Keeps an effect in the world on the middle of a panel, wherever the panel goes.</summary>
public class EffectPositionFitter : ScriptComponent
{
    private SerialDisposable? positionSubscribe;

    /// <summary>The template of the effect.</summary>
    [Stored]
    public SceneObject Effect { get; set; } = null!;

    [Stored]
    public PanelBase? BasePanel { get; set; }

    /// <summary>What the effect is put below.</summary>
    [Stored]
    public SceneObject? EffectRoot { get; set; }

    /// <summary>The effect itself; none before the fitter is initialised.</summary>
    public EffectController Controller { get; private set; } = null!;

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        positionSubscribe = new();
        Controller = Effect.Copy(EffectRoot.Alive()?.Transform).GetComponent<EffectController>()!;
        PositionToBasePanel();
        IsInitialized = true;
    }

    public void PositionToBasePanel() => PositionToAlternatePanel(BasePanel!);

    public void PositionToAlternatePanel(PanelBase alternatePanel) =>
        positionSubscribe!.Disposable = PanelTrace.Follow(alternatePanel, () => Controller.Alive()?.Transform);

    public void StopTracePosition() => positionSubscribe!.Disposable = Disposable.Empty;

    protected override void OnDestroyed()
    {
        positionSubscribe?.Dispose();
        positionSubscribe = null;
    }
}

/// <summary>Keeps the effect on its own object on the middle of a panel.</summary>
public class DeployedEffectPositionFitter : ScriptComponent
{
    [Stored]
    public PanelBase TargetPanel { get; set; } = null!;

    public EffectController Controller => field = field.Alive() ?? GetComponent<EffectController>()!;

    public void Initialize() => PanelTrace.Follow(TargetPanel, () => Transform).AddTo(this);
}
