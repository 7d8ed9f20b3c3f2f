namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>The easing that a piece of content asks for.</summary>
public class EasingSettings
{
    [Stored]
    public TweenEasing Easing { get; set; }

    /// <summary>For <see cref="TweenEasing.FreeCurve"/>; from its start to its last key.</summary>
    [Stored]
    public AnimationCurve Curve { get; set; } = new();

    [Stored]
    public float BackOvsershoot { get; set; } = Engine.Easing.DefaultOvershoot;

    [Stored]
    public float ElasticAmplitude { get; set; }

    /// <summary>In seconds; 0 fits the duration.</summary>
    [Stored]
    public float ElasticPeriod { get; set; }

    /// <summary>The easing for a tween; linear for unknown values.</summary>
    public Easing ToEasing() => Easing switch
    {
        TweenEasing.FreeCurve => new FreeCurveEaseNone(Curve),
        < TweenEasing.EaseInBack or > TweenEasing.FreeCurve => Engine.Easing.Linear,
        >= TweenEasing.EaseInElasticWith => Engine.Easing.Elastic(Easing.Side, ElasticAmplitude, ElasticPeriod),
        >= TweenEasing.EaseInBackWith => Engine.Easing.Back(Easing.Side, BackOvsershoot),
        _ => Engine.Easing.Of((EasingFamily)(((int)Easing - 2) / 4), Easing.Side),
    };
}
