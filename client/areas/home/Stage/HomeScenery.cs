namespace Solvane.Quorin.Features.Home;

/// <summary>
/// The place behind the party, in layers. Each turn to another character pushes them aside, near ones further than far ones, and
/// they drift back while nobody looks.
/// </summary>
public sealed class HomeScenery : ScriptComponent
{
    /// <summary>How far a turn pushes the nearest layer, in pixels.</summary>
    private const float PushDistance = 90;

    /// <summary>The share of the push that is left after a second.</summary>
    private const float DriftPerSecond = 0.75f;

    private float former;
    private float push;

    [Stored]
    public HomeSpectacles Spectacles { get; set; } = null!;

    /// <summary>From back to front.</summary>
    [Stored]
    public UIElement[] Layers { get; set; } = [];

    /// <summary>How far each layer goes, compared with the nearest.</summary>
    [Stored]
    public float[] Shares { get; set; } = [];

    protected override void OnLateUpdate()
    {
        var view = Spectacles.View;
        var turn = Math.Clamp(view - former, -1, 1);
        former = view;
        push = (push + turn) * MathF.Pow(DriftPerSecond, Time.DeltaTime);
        var distance = MathF.Tanh(push / 2) * 2 * PushDistance;
        for (var i = 0; i < Layers.Length; i++)
        {
            var place = Layers[i].Transform;
            place.LocalPosition = place.LocalPosition with { X = -distance * Shares[i] };
        }
    }
}
