using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Components.UI;

[Flags]
public enum LengthValidation
{
    None = 0,
    DisallowNaN = 1,
    DisallowInfinity = 2,
    OnlyFiniteNumber = DisallowNaN | DisallowInfinity,
}

public class LengthReactiveProperty(Length initialValue) : StoredReactivePropertySlim<Length>(initialValue)
{
    public LengthReactiveProperty()
        : this(default)
    {
    }

    /// <summary>The present width in pixels, relative lengths being shares of the screen.</summary>
    public float AbsoluteWidth => Value.ToAbsoluteWidth();
}

/// <summary>A length that refuses some numbers; the derived classes say which.</summary>
public class ValidatableSingleReactiveProperty(Length initialValue) : LengthReactiveProperty(initialValue)
{
    public ValidatableSingleReactiveProperty()
        : this(default)
    {
    }

    public virtual LengthValidation Validation => LengthValidation.None;

    protected override void SetValue(Length value)
    {
        var validation = Validation;
        if (validation.HasFlag(LengthValidation.DisallowNaN) && float.IsNaN(value))
        {
            throw new ArgumentException("'NaN' is not a valid value for property 'Value'.");
        }

        if (validation.HasFlag(LengthValidation.DisallowInfinity) && float.IsInfinity(value))
        {
            throw new ArgumentException("'Infinity' is not a valid value for property 'Value'.");
        }

        base.SetValue(value);
    }
}

/// <summary>A length that may be automatic, but not endless.</summary>
public sealed class FiniteLengthReactiveProperty(Length initialValue) : ValidatableSingleReactiveProperty(initialValue)
{
    public FiniteLengthReactiveProperty()
        : this(default)
    {
    }

    public override LengthValidation Validation => LengthValidation.DisallowInfinity;
}

/// <summary>A length that may be endless, but not automatic.</summary>
public sealed class InfiniteLengthReactiveProperty(Length initialValue) : ValidatableSingleReactiveProperty(initialValue)
{
    public InfiniteLengthReactiveProperty()
        : this(default)
    {
    }

    public override LengthValidation Validation => LengthValidation.DisallowNaN;
}

/// <summary>A length that is always a plain number.</summary>
public sealed class BoundedLengthReactiveProperty(Length initialValue) : ValidatableSingleReactiveProperty(initialValue)
{
    public BoundedLengthReactiveProperty()
        : this(default)
    {
    }

    public override LengthValidation Validation => LengthValidation.OnlyFiniteNumber;
}
