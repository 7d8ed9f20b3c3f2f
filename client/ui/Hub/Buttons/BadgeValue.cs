/*
 * Carries either a number or a mark for a badge, with plain integers converting implicitly to the
 * number form.
 */
namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public enum BadgeState
{
    /// <summary>Shows the number.</summary>
    Value,
    ExclamationMark,
    DoubleExclamationMark,
}

/// <summary>What a badge says.</summary>
public record struct BadgeValue(BadgeState State, int Value)
{
    /// <summary>
    /// The default has State Value and number 0, so it equals new BadgeValue(0).
    /// </summary>
    public static readonly BadgeValue None;
    public static readonly BadgeValue ExclamationMark = new(BadgeState.ExclamationMark, 0);
    public static readonly BadgeValue DoubleExclamationMark = new(BadgeState.DoubleExclamationMark, 0);

    public BadgeValue(int value)
        : this(BadgeState.Value, value)
    {
    }

    public static implicit operator BadgeValue(int value) => new(value);

    /// <summary>
    /// Mixes both compared fields: 5 gives 1985, ExclamationMark gives 1.
    /// </summary>
    public override readonly int GetHashCode() => (Value * 397) ^ (int)State;
}
