namespace Solvane.Quorin.Areas.GachaEffect.Components;

public sealed class RangeValue
{
    [Stored]
    public float Min { get; set; }

    [Stored]
    public float Max { get; set; }

    public float GetRangeValue() => Chance.Range(Min, Max);

    public bool InBetween(float value) => Min <= value && value <= Max;
}

/// <summary>How the lines of a burst are born, and what becomes of them.</summary>
public sealed class LightBurstLineProperty
{
    [Stored]
    public ColorGradient Color { get; set; } = new();

    [Stored]
    public RangeValue LifeTime { get; set; } = null!;

    [Stored]
    public RangeValue OriginLength { get; set; } = null!;

    /// <summary>The length at the end, as a multiple of that at birth.</summary>
    [Stored]
    public float LengthMag { get; set; } = 1;

    /// <summary>The lines come as a whole fan.</summary>
    [Stored]
    public bool UseEqualIntervalRotation { get; set; }

    [Stored]
    public RangeValue OriginRotation { get; set; } = null!;

    [Stored]
    public RangeValue ChangeRotation { get; set; } = null!;

    [Stored]
    public RangeValue OriginStartWidth { get; set; } = null!;

    [Stored]
    public RangeValue OriginEndWidth { get; set; } = null!;

    [Stored]
    public float WidthMag { get; set; } = 1;
}

/// <summary>Sends out lines of light.</summary>
public sealed class LightBurstMaker : ScriptComponent
{
    private float elapsed;
    private float sinceLast;
    private int lineNum;

    [Stored]
    public LightBurstLine LineSeed { get; set; } = null!;

    [Stored]
    public float Duration { get; set; }

    [Stored]
    public bool Looped { get; set; }

    [Stored]
    public int MaxNum { get; set; }

    [Stored]
    public float EmitRate { get; set; }

    [Stored]
    public LightBurstLineProperty LineProperty { get; set; } = null!;

    public void EmitLine()
    {
        var line = LineSeed.Copy(Transform);
        line.Init(LineProperty, lineNum++, MaxNum);
        line.OnFinished += DecrementLineNum;
    }

    public void DecrementLineNum() => lineNum--;

    protected override void OnUpdate()
    {
        if (elapsed >= Duration && !Looped)
        {
            return;
        }

        elapsed += Time.DeltaTime;
        if (lineNum >= MaxNum || (sinceLast += Time.DeltaTime) * EmitRate < 1)
        {
            return;
        }

        for (var count = LineProperty.UseEqualIntervalRotation ? MaxNum : Math.Min(MaxNum - lineNum, (int)(sinceLast * EmitRate)); count > 0; count--)
        {
            EmitLine();
        }

        sinceLast = 0;
    }
}
