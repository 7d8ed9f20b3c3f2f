namespace Solvane.Quorin.Features.Spectacle.Creation;

/// <summary>What all bolts of one source have in common.</summary>
public abstract class BoltProperty
{
    public Color color = Color.White;

    /// <summary>Seconds at sixty steps each.</summary>
    public NumberRange lifeTime = new(0.1f, 0.3f);

    public NumberRange startWidth = new(0.1f, 0.3f);
    public NumberRange endWidth;
}

public sealed class LightningProperty : BoltProperty
{
    public SceneObject? target;

    /// <summary>Aims at the target instead of anywhere.</summary>
    public bool isStrike;

    public NumberRange length = new(1, 5);

    /// <summary>How strongly the first point is pulled into line, by what that grows from point to point, and how far.</summary>
    public float influence = 0.3f;

    public float influenceRate = 1.1f;
    public float influenceMax = 0.95f;
}

public sealed class LightningArcProperty : BoltProperty
{
    /// <summary>The handles are measured from the start and from the end.</summary>
    public SceneObject ctrlPos1 = null!;

    public SceneObject ctrlPos2 = null!;
    public SceneObject endPos = null!;

    /// <summary>How far each point strays from the curve.</summary>
    public float posRange = 1;
}

/// <summary>A line that is shaped once, fades little by little and is gone.</summary>
public abstract class Bolt<TProperty> : ScriptComponent
    where TProperty : BoltProperty
{
    private const float StepsPerSecond = 60;

    private LineRenderer? line;
    private float fadePerStep;

    public void init(TProperty data)
    {
        var points = Shape(data);
        line = GetComponent<LineRenderer>()!;
        line.PointCount = points.Length;
        for (var i = 0; i < points.Length; i++)
        {
            line.SetPoint(i, points[i]);
        }

        line.StartColor = line.EndColor = data.color;
        (line.StartWidth, line.EndWidth) = (data.startWidth.Draw(), data.endWidth.Draw());
        fadePerStep = 1 / (data.lifeTime.Draw() * StepsPerSecond);
    }

    protected abstract Vector3[] Shape(TProperty data);

    protected override void OnUpdate()
    {
        if (line is null)
        {
            return;
        }

        line.StartColor = line.EndColor = line.StartColor.WithAlpha(line.StartColor.A - (fadePerStep * Time.DeltaSteps));
        if (line.StartColor.A <= 0)
        {
            Destroy(SceneObject);
        }
    }
}

/// <summary>A jagged bolt that straightens towards its end.</summary>
public sealed class Lightning : Bolt<LightningProperty>
{
    private const float PointDistance = 0.31f;
    private const float WidestDegrees = 30;

    protected override Vector3[] Shape(LightningProperty data)
    {
        var target = data.target.Alive();
        var length = data.length.Draw();
        var end = new Vector2(Chance.Range(-length, length), Chance.Range(-length, length));
        if (data.isStrike && target is not null)
        {
            end = Transform.InverseTransformPoint(target.Transform.Position).AsVector2();
            length = end.Length() * Chance.Range(0.9f, 1f);
        }

        target?.SetActive(false);
        var points = new Vector3[Math.Clamp((int)(length / PointDistance), 3, 16)];
        var (direction, pull) = (MathF.Atan2(end.Y, end.X), data.influence);
        for (var i = 1; i < points.Length; i++)
        {
            var angle = direction + (float.DegreesToRadians(Chance.Range(-WidestDegrees, WidestDegrees)) * (1 - Math.Clamp(pull, 0, 1)));
            points[i] = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * (length / points.Length * i);
            pull = Math.Max(0, Math.Min(data.influenceMax, data.influenceRate * pull));
        }

        return points;
    }
}

/// <summary>A bolt that trembles along a curve.</summary>
public sealed class LightningArc : Bolt<LightningArcProperty>
{
    private const int Steps = 10;

    protected override Vector3[] Shape(LightningArcProperty data)
    {
        SceneObject[] markers = [data.ctrlPos1, data.ctrlPos2, data.endPos];
        Array.ForEach(markers, static marker => marker.SetActive(false));
        var curve = new Bezier(Vector3.Zero, markers[0].Transform.LocalPosition, markers[1].Transform.LocalPosition, markers[2].Transform.LocalPosition);
        return [.. Enumerable.Range(0, Steps + 1).Select(i => curve.GetPointAtTime(i / (float)Steps) + Jitter.Within(data.posRange))];
    }
}

/// <summary>A cubic curve from a start to an end, with a handle measured from each of them.</summary>
public readonly record struct Bezier(Vector3 Start, Vector3 StartHandle, Vector3 EndHandle, Vector3 End)
{
    public Vector3 GetPointAtTime(float t)
    {
        var rest = 1 - t;
        return (rest * rest * ((rest * Start) + (3 * t * (Start + StartHandle)))) + (t * t * ((3 * rest * (End + EndHandle)) + (t * End)));
    }
}

internal static class Jitter
{
    public static Vector3 Within(float range) => new(Chance.Range(-range, range), Chance.Range(-range, range), Chance.Range(-range, range));
}
