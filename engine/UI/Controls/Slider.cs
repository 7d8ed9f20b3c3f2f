/*
 * Every change of the number ends in the setter of Value, whether it comes from a new limit, an
 * arrow key, or a press or drag that the base class passes to MoveTo as a fraction of the track.
 * That setter fits the number into the range, redraws, and only then tells the listeners.
 * ShowValue reads the number back as a fraction, so fill and handle don't depend on the range's
 * units.
 */
namespace Engine;

/// <summary>Holds a number within a range and shows it with a fill and a handle.</summary>
public class Slider : TrackControl
{
    /// <summary>Covers the track up to the value; a filled image is filled instead.</summary>
    [Stored]
    public RectTransform? FillRect
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    [Stored]
    public float MinValue
    {
        get;
        set
        {
            field = value;
            // Assigning the value to itself fits it to the new limit, redraws, and tells listeners
            // if the number had to move.
            Value = Value;
        }
    }

    [Stored]
    public float MaxValue
    {
        get;
        set
        {
            field = value;
            Value = Value;
        }
    } = 1;

    [Stored]
    public bool WholeNumbers
    {
        get;
        set
        {
            field = value;
            Value = Value;
        }
    }

    [Stored]
    public virtual float Value
    {
        get;
        set
        {
            var fitted = Fit(value);
            var isNew = field != fitted;
            field = fitted;
            // Redraws even if the number stays, since the range may have changed: at 1, raising
            // MaxValue from 1 to 2 moves the handle from the end to the middle.
            ShowValue();
            if (isNew)
            {
                OnValueChanged.Invoke(fitted);
            }
        }
    }

    /// <summary>The value as a fraction of the range.</summary>
    public float NormalizedValue
    {
        // A range without length would divide by zero, so it counts as 0.
        get => MaxValue == MinValue ? 0 : Math.Clamp((Value - MinValue) / (MaxValue - MinValue), 0, 1);
        set => Value = MinValue + (value * (MaxValue - MinValue));
    }

    /// <summary>
    /// Without a handle on a track, the parent of the fill serves, so a slider with only a fill can
    /// still be dragged.
    /// </summary>
    private protected override RectTransform? Track => base.Track ?? FillRect.Alive()?.Parent as RectTransform;

    public override void OnMove(AxisEventData data)
    {
        if (IsInteractable() && TryGetStep(data.Direction, out var step))
        {
            // A tenth of a small range could round back to the old number, such as 0.4 in a range
            // from 0 to 4, so whole numbers go by 1.
            Value += step * (WholeNumbers ? 1 : (MaxValue - MinValue) / 10);
        }
        else
        {
            base.OnMove(data);
        }
    }

    /// <summary>
    /// A drag may leave the track, which gives places below 0 or above 1.
    /// </summary>
    private protected override void MoveTo(float place) => NormalizedValue = Math.Clamp(place, 0, 1);

    private protected override void ShowValue()
    {
        // Both ends are the same place, so the handle is set at a point and not stretched.
        Cover(HandleRect, NormalizedValue, NormalizedValue);
        if (FillRect.Alive()?.GetComponent<Image>() is { Type: ImageType.Filled } image)
        {
            image.FillAmount = NormalizedValue;
        }
        else
        {
            Cover(FillRect, 0, NormalizedValue);
        }
    }

    private float Fit(float value)
    {
        value = WholeNumbers ? MathF.Round(value) : value;
        // The limits are applied after rounding and so have the last word; if MinValue lies above
        // MaxValue, MinValue wins.
        return Math.Max(MinValue, Math.Min(value, MaxValue));
    }
}
