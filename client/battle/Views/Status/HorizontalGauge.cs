namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The HP or MP of a member on the field. What is lost stays pale for a moment.</summary>
public sealed class HorizontalGauge : ScriptComponent
{
    private const float TrailSeconds = 0.4f;

    private float trail;
    private float trailSpeed;

    [Stored]
    private Image _trail = null!;

    /// <summary>The value in percent, on gauges that have room for it.</summary>
    [Stored]
    private Text? Percent { get; set; }

    /// <summary>The filled part. It is stretched over its parent as far as the value goes.</summary>
    [Stored]
    public Image GaugeImage { get; private set; } = null!;

    [Stored]
    public Image GaugeBaseImage { get; private set; } = null!;

    [Stored]
    public GaugeLight GivingLight { get; private set; } = null!;

    [Stored]
    public GaugeLight TakingLight { get; private set; } = null!;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Stretch(GaugeImage, field);
            Stretch(_trail, trail = Math.Max(trail, field));
            trailSpeed = (trail - field) / TrailSeconds;
            Percent?.text = $"{MathF.Ceiling(field * 100)}%";
        }
    }

    public void Init(float initialValue)
    {
        trail = 0;
        Value = initialValue;
    }

    protected override void OnUpdate()
    {
        if (trail > Value)
        {
            Stretch(_trail, trail = Math.Max(trail - (trailSpeed * Time.DeltaTime), Value));
        }
    }

    private static void Stretch(Image bar, float rate)
    {
        bar.RectTransform.AnchorMax(x: rate);
        bar.enabled = rate > 0;
    }
}

/// <summary>A light that rides on the tip of a gauge.</summary>
public sealed class GaugeLight : ScriptComponent
{
    /// <param name="beat">From 0 to 1.</param>
    public void Shine(bool isShown, float beat)
    {
        SceneObject.SetActive(isShown);
        GetComponent<CanvasRenderer>()!.Alpha = Math.Min(beat + 0.2f, 1);
        Transform.LocalScale = new(1 + (0.4f * beat));
    }
}
