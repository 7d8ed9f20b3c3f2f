namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>The easings that content can name.</summary>
public enum TweenEasing
{
    Nothing = 0,
    Linear = 1,
    EaseInBack = 2,
    EaseInOutBack = 3,
    EaseOutBack = 4,
    EaseOutInBack = 5,
    EaseInBounce = 6,
    EaseInOutBounce = 7,
    EaseOutBounce = 8,
    EaseOutInBounce = 9,
    EaseInCircular = 10,
    EaseInOutCircular = 11,
    EaseOutCircular = 12,
    EaseOutInCircular = 13,
    EaseInCubic = 14,
    EaseInOutCubic = 15,
    EaseOutCubic = 16,
    EaseOutInCubic = 17,
    EaseInElastic = 18,
    EaseInOutElastic = 19,
    EaseOutElastic = 20,
    EaseOutInElastic = 21,
    EaseInExponential = 22,
    EaseInOutExponential = 23,
    EaseOutExponential = 24,
    EaseOutInExponential = 25,
    EaseInQuadratic = 26,
    EaseInOutQuadratic = 27,
    EaseOutQuadratic = 28,
    EaseOutInQuadratic = 29,
    EaseInQuartic = 30,
    EaseInOutQuartic = 31,
    EaseOutQuartic = 32,
    EaseOutInQuartic = 33,
    EaseInQuintic = 34,
    EaseInOutQuintic = 35,
    EaseOutQuintic = 36,
    EaseOutInQuintic = 37,
    EaseInSine = 38,
    EaseInOutSine = 39,
    EaseOutSine = 40,
    EaseOutInSine = 41,

    /// <summary>With the overshoot of the settings, as the three that follow.</summary>
    EaseInBackWith = 42,
    EaseInOutBackWith = 43,
    EaseOutBackWith = 44,
    EaseOutInBackWith = 45,

    /// <summary>With the amplitude and period of the settings, as the three that follow.</summary>
    EaseInElasticWith = 46,
    EaseInOutElasticWith = 47,
    EaseOutElasticWith = 48,
    EaseOutInElasticWith = 49,

    /// <summary>Follows the curve of the settings.</summary>
    FreeCurve = 50,
}

public static class TweenEasingExtensions
{
    private static readonly string[] Sides = ["EaseIn", "EaseInOut", "EaseOut", "EaseOutIn"];

    /// <summary>The label in a menu whose submenus are the families, such as "Cubic/EaseIn"; empty for unknown values.</summary>
    public static string ToPopupItemName(this TweenEasing easing) => easing switch
    {
        TweenEasing.Nothing => "Noting",
        TweenEasing.Linear => "Linear",
        TweenEasing.FreeCurve => "FreeCurve",
        < TweenEasing.FreeCurve and > TweenEasing.Linear => $"{FamilyName(easing)}/{Sides[(int)easing.Side]}",
        _ => "",
    };

    extension(TweenEasing easing)
    {
        /// <summary>Every family has four values in a row, one for each side.</summary>
        internal EasingSide Side => (EasingSide)(((int)easing - 2) % 4);
    }

    private static string FamilyName(TweenEasing easing) => easing switch
    {
        >= TweenEasing.EaseInElasticWith => "ElasticWith",
        >= TweenEasing.EaseInBackWith => "BackWith",
        _ => ((EasingFamily)(((int)easing - 2) / 4)).ToString(),
    };
}
