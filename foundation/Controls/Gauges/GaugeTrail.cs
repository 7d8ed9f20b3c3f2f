namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Makes a gauge follow another one after a moment, so that players see how much was lost.</summary>
[RequiresComponent(typeof(Gauge))]
public sealed class GaugeTrail : TalmetBehaviour
{
    private Gauge own = null!;
    private float start;
    private float elapsed;

    /// <summary>The gauge that is followed.</summary>
    [Stored]
    public Gauge Leader { get; set; } = null!;

    /// <summary>How many seconds it takes.</summary>
    [Stored]
    public float Duration { get; set; } = 0.4f;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        own = GetComponent<Gauge>()!;
        own.Value.Value = Leader.Value.Value;
        LifetimeDisposables.Add(Leader.MaxValue.Subscribe(value => own.MaxValue.Value = value));
        LifetimeDisposables.Add(Leader.Value.Subscribe(_ => (start, elapsed) = (own.Value.Value, 0)));
    }

    protected override void OnUpdate()
    {
        var goal = Leader.Value.Value;
        if (own.Value.Value != goal)
        {
            elapsed += Time.DeltaTime;
            var share = Math.Min(elapsed / Duration, 1);
            own.Value.Value = start <= goal || share == 1 ? goal : start + ((goal - start) * share * share);
        }
    }
}
