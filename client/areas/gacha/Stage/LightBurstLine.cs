namespace Solvane.Quorin.Areas.GachaEffect.Components;

/// <summary>A line of light that grows, turns and fades, and is gone.</summary>
[RequiresComponent(typeof(LineRenderer))]
public sealed class LightBurstLine : ScriptComponent
{
    private const float Jitter = 10;

    private LightBurstLineProperty? property;
    private (float Length, float StartWidth, float EndWidth, float Rotation) born;
    private float turn;
    private float duration;
    private float lifeTime;

    public event Action? OnFinished;

    private LineRenderer Line => field ??= GetComponent<LineRenderer>()!;

    /// <param name="lineProperty">What it is to be like.</param>
    /// <param name="lineNum">Its place in a fan.</param>
    /// <param name="maxLineNum">The lines of a fan.</param>
    public void Init(LightBurstLineProperty lineProperty, int lineNum, int maxLineNum)
    {
        property = lineProperty;
        var angles = property.OriginRotation;
        var rotation = property.UseEqualIntervalRotation
            ? angles.Min + (lineNum * (angles.Max - angles.Min) / maxLineNum) + Chance.Range(-Jitter, Jitter)
            : angles.GetRangeValue();
        born = (property.OriginLength.GetRangeValue(), property.OriginStartWidth.GetRangeValue(), property.OriginEndWidth.GetRangeValue(), rotation);
        (duration, turn) = (property.LifeTime.GetRangeValue(), property.ChangeRotation.GetRangeValue());
        Line.PointCount = 2;
        Show(property, 0);
    }

    protected override void OnUpdate()
    {
        if (property is null)
        {
            return;
        }

        lifeTime += Time.DeltaTime;
        Show(property, Math.Min(lifeTime / duration, 1));
        if (lifeTime >= duration)
        {
            property = null;
            OnFinished?.Invoke();
            Destroy(SceneObject);
        }
    }

    private void Show(LightBurstLineProperty look, float age)
    {
        var widening = float.Lerp(1, look.WidthMag, age);
        Line.SetPoint(1, new(0, born.Length * float.Lerp(1, look.LengthMag, age), 0));
        (Line.StartWidth, Line.EndWidth) = (born.StartWidth * widening, born.EndWidth * widening);
        Line.StartColor = Line.EndColor = look.Color.Evaluate(age);
        Transform.LocalEulerAngles = new(0, 0, born.Rotation + (turn * age));
    }
}
