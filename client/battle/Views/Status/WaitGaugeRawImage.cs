namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A lamp for each second until a member acts, in the colour of the skill. Beyond ten, a paler row lies over the first.</summary>
public sealed class WaitGaugeRawImage : ScriptComponent
{
    public const int GaugeAlignMax = 10;

    private int wait;
    private Color color;

    [Stored]
    private Image _rawImageBase = null!;

    [Stored]
    private Image _rawImageMain = null!;

    [Stored]
    private float LampWidth { get; set; }

    [Stored]
    private Color _offColor = Color.White;

    /// <summary>By the category of the skill.</summary>
    [Stored]
    private Color[] _colors = [];

    /// <summary>Lights all lamps. Without any, the gauge is hidden.</summary>
    public void SetWait(int skillWaitValue, CommandSkillCategory category)
    {
        (wait, color) = (skillWaitValue, _colors[(int)category]);
        SetRemaining(wait);
    }

    public void SetRemaining(int seconds)
    {
        var lit = Math.Min(Math.Min(seconds, wait), 2 * GaugeAlignMax);
        var isLong = lit > GaugeAlignMax;
        SceneObject.SetActive(lit > 0);
        Draw(_rawImageBase, Math.Min(wait, GaugeAlignMax), isLong ? color : _offColor);
        Draw(_rawImageMain, isLong ? lit - GaugeAlignMax : lit, isLong ? Color.Lerp(color, Color.White, 0.7f) : color);
    }

    private void Draw(Image row, int lamps, Color tint)
    {
        row.RectTransform.SetWidth(lamps * LampWidth);
        row.Color = tint;
    }
}
