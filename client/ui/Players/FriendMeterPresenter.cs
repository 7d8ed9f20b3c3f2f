namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>Shows how close a friendship is. Its picture has room on both sides of the scale.</summary>
public class FriendMeterPresenter : ScriptComponent
{
    private const float Start = 0.2f;
    private const float Length = 0.6f;

    [Stored]
    public Image MeterImage { get; set; } = null!;

    [Stored]
    public Image FrameImage { get; set; } = null!;

    /// <param name="value">1 for the whole scale.</param>
    public void SetMeterValue(float value) => MeterImage.FillAmount = (Math.Min(value, 1) * Length) + Start;

    public void SetImageShadow(bool isShadowEnable) =>
        MeterImage.Color = FrameImage.Color = isShadowEnable ? new Color(0.5f, 0.5f, 0.5f) : Color.White;
}
