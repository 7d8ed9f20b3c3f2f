namespace Talmet.Quorin.Components.UI;

/// <summary>Tells long presses from clicks. A press counts as long after half a second of real time, wherever the pointer moves.</summary>
public sealed class ObservableLongPointerDownTrigger : PressTriggerBase
{
    private const float IntervalSecond = 0.5f;

    private double dueTime;

    protected override bool IsSpecial => dueTime <= Time.RealtimeSinceStartup;

    /// <summary>Gives the press once it has lasted long enough.</summary>
    public IObservable<PointerEventData> OnLongPointerDownAsObservable() => OnSpecialPressAsObservable();

    public override void OnPointerDown(PointerEventData data)
    {
        dueTime = Time.RealtimeSinceStartup + IntervalSecond;
        base.OnPointerDown(data);
    }
}
