namespace Engine;

/// <summary>Shows with its handle how much of something is seen and where.</summary>
public class Scrollbar : TrackControl
{
    /// <summary>The handle's share of the track.</summary>
    [Stored]
    public float Size
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    } = 0.2f;

    /// <summary>How many values there are; 0 or 1 allows all between 0 and 1.</summary>
    [Stored]
    public int NumberOfSteps
    {
        get;
        set
        {
            field = value;
            Value = Value;
        }
    }

    /// <summary>From 0, the handle's start, to 1.</summary>
    [Stored]
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            value = NumberOfSteps > 1 ? MathF.Round(value * (NumberOfSteps - 1)) / (NumberOfSteps - 1) : value;
            var isNew = field != value;
            field = value;
            ShowValue();
            if (isNew)
            {
                OnValueChanged.Invoke(value);
            }
        }
    }

    public override void OnMove(AxisEventData data)
    {
        if (IsInteractable() && TryGetStep(data.Direction, out var step))
        {
            Value += step * (NumberOfSteps > 1 ? 1f / (NumberOfSteps - 1) : 0.1f);
        }
        else
        {
            base.OnMove(data);
        }
    }

    private protected override void MoveTo(float place) => Value = Size < 1 ? (place - (Size / 2)) / (1 - Size) : 0;

    private protected override void ShowValue()
    {
        var start = Value * (1 - Size);
        Cover(HandleRect, start, start + Size);
    }
}
