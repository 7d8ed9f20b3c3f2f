namespace Solvane.Quorin.Features.Home;

/// <summary>Lets a button of the home screen flash when it is tapped.</summary>
public class HomeQuestSideButton : ScriptComponent
{
    private const string Brightness = "_Multiple";
    private const float FlashSeconds = 1;

    private Material material = null!;
    private double twinkleEndTime;

    [Stored]
    public float MaxBrightnessOfFlash { get; set; } = 1.85f;

    /// <summary>What flashes; the object's own picture if none is set. It needs a glowing material of its own.</summary>
    [Stored]
    public Graphic? Picture { get; set; }

    public void Twinkle() => twinkleEndTime = Time.RealtimeSinceStartup + FlashSeconds;

    protected override void OnStart() => material = (Picture ?? GetComponent<Graphic>()!).Material!;

    protected override void OnUpdate()
    {
        var rest = (float)(twinkleEndTime - Time.RealtimeSinceStartup);
        material.SetFloat(Brightness, rest > 0 ? (rest * (MaxBrightnessOfFlash - 1)) + 1 : GetCalmBrightness());
    }

    protected override void OnDestroyed() => material.Alive()?.SetFloat(Brightness, 1);

    /// <summary>1 is the picture's own brightness.</summary>
    protected virtual float GetCalmBrightness() => 1;
}

/// <summary>Lets the quest button pulse too, since it is the way on.</summary>
public sealed class HomeQuestButton : HomeQuestSideButton
{
    [Stored]
    public float MaxBrightnessOfBlink { get; set; } = 1.4f;

    protected override float GetCalmBrightness() =>
        1 + ((MathF.Sin(2 * (float)(Time.RealtimeSinceStartup % Math.Tau)) + 1) / 2 * (MaxBrightnessOfBlink - 1));
}
