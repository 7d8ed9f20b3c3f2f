namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A bar whose picture is as wide as its share.</summary>
public sealed class HorizontalGauge : ScriptComponent
{
    private float maxRectWidth;
    private float value;

    [Stored]
    public Image GaugeImage { get; set; } = null!;

    [Stored]
    public Image? GaugeBaseImage { get; set; }

    public float Value
    {
        get => value;
        set
        {
            if (this.value != value)
            {
                SetValue(value);
            }
        }
    }

    private RectTransform Bar => (RectTransform)GaugeImage.Transform;

    /// <summary>The width that the picture has now counts as full.</summary>
    public void Init(float initialValue)
    {
        GaugeImage.Material = Resources.Load<Material>("Materials/UI-FieldUIGauge");
        maxRectWidth = Bar.Rect.Width;
        SetValue(initialValue);
    }

    public void SetValue(float newValue)
    {
        value = newValue;
        Bar.SetSizeWithCurrentAnchors(horizontal: true, maxRectWidth * newValue);
    }
}
