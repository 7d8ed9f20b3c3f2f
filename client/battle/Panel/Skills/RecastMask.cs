using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Dims the button of a skill that can't be used. The shade runs off while the skill charges, and a light ends that.</summary>
[RequiresComponent(typeof(Image))]
public sealed class RecastMask : ScriptComponent
{
    private const float LightSeconds = 0.4f;

    private static readonly Color shade = SolvaneColor.CommandSkillButtonColor.Disabled;
    private static readonly Color deepShade = shade.WithAlpha(0.8f);

    private ReservableSkill? skill;
    private Timeout? charge;
    private bool isReady;
    private bool isAwaited;
    private double lightStart = double.MinValue;
    private int shownSeconds;

    /// <summary>The seconds that the skill still charges.</summary>
    [Stored]
    private Text _seconds = null!;

    private Image Image => field ??= GetComponent<Image>()!;

    /// <summary>The sound of a skill that is ready, begins or acts. It keeps silent during a pause.</summary>
    public static void Chime(ReservableSkill skill)
    {
        if (!skill.BattleMember.BattleField.IsPaused.Value)
        {
            SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition("SE_6007");
        }
    }

    /// <param name="awaited">Whether the queue waits for the skill; the shade blinks then.</param>
    public IDisposable Follow(ReservableSkill skill, IObservable<bool> ready, IObservable<bool> awaited)
    {
        (this.skill, charge, lightStart) = (skill, null, double.MinValue);
        return new CompositeDisposable(ready.Subscribe(value => isReady = value), awaited.Subscribe(value => isAwaited = value), Disposable.Create(() => this.skill = null));
    }

    protected override void OnUpdate()
    {
        if (skill is null)
        {
            Image.FillAmount = 0;
            return;
        }

        if (charge is { IsTimedOut.Value: true })
        {
            lightStart = Time.Now;
            Chime(skill);
        }

        charge = skill.Recast.Value is { IsTimedOut.Value: false } running ? running : null;
        var light = (float)Math.Min((Time.Now - lightStart) / LightSeconds, 1);
        (Image.FillAmount, Image.Color) =
            charge is not null ? (charge.Remain / charge.Duration, isAwaited ? SkillButtonColorFlashTimer.CurrentColor : skill.HasEnoughPoint.Value ? shade : deepShade)
            : light < 1 ? (1, SolvaneColor.CommandSkillButtonColor.Enabled.WithAlpha(Math.Min(2 - (2 * light), 1)))
            : (isReady ? 0 : 1, shade);

        // While the member prepares the skill, that is counted down in the same place.
        ShowSeconds(skill.WaitingMode.Value.IsWaiting() ? 0 : (int)MathF.Ceiling(charge?.Remain ?? 0));
    }

    private void ShowSeconds(int seconds)
    {
        if (seconds != shownSeconds)
        {
            shownSeconds = seconds;
            _seconds.text = seconds > 0 ? $"{seconds}" : "";
        }
    }
}

/// <summary>The red blink of skills that are next in the queue but still charge. All blink in step.</summary>
public static class SkillButtonColorFlashTimer
{
    public const float BlinkDuration = 1;

    public static Color CurrentColor => new(StatusEffectIconFlashTimer.Swell(BlinkDuration), 0, 0, 0.5f);
}
