/*
 * Turns value over maximum into a ratio and shows it in one of two ways. Scaling shortens the
 * rectangle's settings in ConvertOverride, while cutting trims the mesh in ModifyMesh through
 * GaugeCut. InitializePropertyCore builds the ratio and subscribes to it, so each change reaches
 * ShowRatio, which marks the graphic dirty or repeats the last conversion.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>How a gauge shows that it isn't full.</summary>
public enum GaugeType
{
    /// <summary>The rectangle is shorter, and the image stretched into it.</summary>
    Scale,

    /// <summary>The image is cut off.</summary>
    Cut,
}

/// <summary>A bar that is filled as far as its value is of its maximum. Moving it needs no layout.</summary>
public class Gauge : ImageElement, IMeshModifier
{
    /// <summary>
    /// Null until the first conversion; before that ShowRatio has nothing to repeat, and the
    /// conversion itself will apply the ratio.
    /// </summary>
    private ConvertContext? lastConvertContext;

    /// <summary>The way in which the bar fills.</summary>
    [Stored]
    public Direction IncreasingDirection
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                InvalidateConvert();
                SetGraphicDirty();
            }
        }
    }

    /// <summary>A bar that scales always fills its room.</summary>
    [Stored]
    public GaugeType GaugeType
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                FillRoom();
                InvalidateConvert();
                SetGraphicDirty();
            }
        }
    }

    [Stored]
    public FloatReactiveProperty MaxValue { get; } = new(100);

    [Stored]
    public FloatReactiveProperty Value { get; } = new(100);

    /// <summary>The filled share. It can be less than nothing or more than all.</summary>
    public virtual IReadOnlyReactiveProperty<float>? CurrentRatio { get; protected set; }

    public Graphic? Graphic => field.Alive() ?? (field = GetComponent<Graphic>());

    public void SetGraphicDirty() => Graphic?.SetAllDirty();

    public void ModifyMesh(VertexHelper helper)
    {
        if (GaugeType != GaugeType.Cut || CurrentRatio is not { } ratio || ratio.Value >= 1)
        {
            return;
        }

        // GaugeCut only gets ratios between 0 and 1, both excluded: a full bar has returned above,
        // and an empty one loses its whole mesh below.
        if (ratio.Value > 0)
        {
            new GaugeCut(IncreasingDirection, RectTransform.Rect, ratio.Value).Apply(helper);
        }
        else
        {
            helper.Clear();
        }
    }

    /// <summary>
    /// A maximum of 0 counts as empty, which avoids a division by zero.
    /// </summary>
    protected static float GetRatio(float value, float maxValue) => maxValue == 0 ? 0 : value / maxValue;

    /// <summary>
    /// ProgressiveGauge overrides this to divide its displayed value instead of Value.
    /// </summary>
    protected virtual IReadOnlyReactiveProperty<float> GetCurrentRatioReactiveProperty() =>
        MaxValue.CombineLatest(Value, static (max, value) => GetRatio(value, max)).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        // Must be set before the subscription to it below.
        CurrentRatio = GetCurrentRatioReactiveProperty();
        LifetimeDisposables.Add(Stretch.Subscribe(_ => FillRoom()));
        LifetimeDisposables.Add(CurrentRatio.Subscribe(_ => ShowRatio()));
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        lastConvertContext = parentContext;
        var settings = base.ConvertOverride(parentContext);
        if (GaugeType == GaugeType.Scale)
        {
            // Until the ratio exists, the bar is converted as empty.
            Shorten(ref settings, CurrentRatio?.Value ?? 0);
        }

        return settings;
    }

    private void FillRoom()
    {
        if (GaugeType == GaugeType.Scale)
        {
            Stretch.Value = Controls.Stretch.Fill;
        }
    }

    private void ShowRatio()
    {
        if (GaugeType == GaugeType.Cut)
        {
            SetGraphicDirty();
        }
        else if (lastConvertContext is { } context)
        {
            // Starts again from the base conversion, so ratios don't multiply up: 0.5 followed by
            // 0.4 shows 0.4 of the full length, not 0.2.
            var settings = ConvertOverride(context);
            ApplyScaleToRectTransformSettings(ref settings, context);
            settings.ApplicateToRectTransform(RectTransform);
        }
    }

    private void Shorten(ref RectTransformSettings settings, float ratio)
    {
        if (IncreasingDirection is Direction.LeftToRight or Direction.RightToLeft)
        {
            settings.SizeDeltaX *= ratio;
        }
        else
        {
            settings.SizeDeltaY *= ratio;
        }

        // The edge where filling begins stays, the opposite one is derived from the shortened
        // size, and the pivot moves to the fixed edge. Left to right with OffsetMinX 10,
        // SizeDeltaX 200 and ratio 0.25, the size becomes 50, OffsetMaxX 60 and PivotX 0.
        switch (IncreasingDirection)
        {
            case Direction.LeftToRight:
                (settings.OffsetMaxX, settings.PivotX) = (settings.OffsetMinX + settings.SizeDeltaX, 0);
                break;
            case Direction.RightToLeft:
                (settings.OffsetMinX, settings.PivotX) = (settings.OffsetMaxX - settings.SizeDeltaX, 1);
                break;
            case Direction.BottomToTop:
                (settings.OffsetMaxY, settings.PivotY) = (settings.OffsetMinY + settings.SizeDeltaY, 0);
                break;
            case Direction.TopToBottom:
                (settings.OffsetMinY, settings.PivotY) = (settings.OffsetMaxY - settings.SizeDeltaY, 1);
                break;
        }
    }
}
