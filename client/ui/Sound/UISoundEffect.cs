/*
 * Numbers the interface sounds and derives most cue names from the number less one, so Tap (1)
 * gives SE_0000 and Back (11) gives SE_0010; renumbering a member changes its cue.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>The sounds of buttons and popups.</summary>
public enum UISoundEffect
{
    None = 0,
    Tap = 1,
    Cancel = 2,
    Error = 3,
    SlideStart = 4,
    SlideStop = 5,
    WindowPop = 6,
    OkEmphasis = 7,
    OkHumble = 8,
    WindowPop2 = 9,
    FooterTap = 10,
    Back = 11,
    /// <summary>
    /// Its cue is SE_1000, not SE_0011 as by the rule.
    /// </summary>
    CountNum = 12,
    Error2 = 13,
}

internal static class UISoundEffectExtensions
{
    /// <summary>None for silence.</summary>
    public static string? ToCueName(this UISoundEffect sound) => sound switch
    {
        UISoundEffect.None => null,
        UISoundEffect.CountNum => "SE_1000",
        UISoundEffect.Error2 => "SE_0012",
        _ => $"SE_{(int)sound - 1:0000}",
    };
}
