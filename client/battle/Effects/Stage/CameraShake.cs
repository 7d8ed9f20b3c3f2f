/*
 * Raises triggers on the animator of its own object, one for each of three strengths and one for
 * the reset. The methods without a parameter pass a fixed index to Play or PlayOnce, and PlayOnce
 * raises the reset trigger before that of the strength.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>Shakes a camera in three strengths, through the triggers of the animator beside it.</summary>
public sealed class CameraShake : ScriptComponent
{
    private const string ResetTrigger = "reset";

    /// <summary>
    /// Play takes its index as a position here: 0 is small, 2 is large, and 3 throws.
    /// </summary>
    private static readonly string[] strengths = ["small", "medium", "large"];

    public Animator Animator => field ??= GetComponent<Animator>()!;

    public void Play(int hashIndex)
    {
        Animator.enabled = true;
        Animator.SetTrigger(strengths[hashIndex]);
    }

    /// <summary>Shakes from rest.</summary>
    public void PlayOnce(int hashIndex)
    {
        Animator.enabled = true;
        Stop();
        Play(hashIndex);
    }

    public void PlaySmall() => Play(0);

    public void PlayMedium() => Play(1);

    public void PlayLarge() => Play(2);

    public void PlaySmallOnce() => PlayOnce(0);

    public void PlayMediumOnce() => PlayOnce(1);

    public void PlayLargeOnce() => PlayOnce(2);

    public void Stop() => Animator.SetTrigger(ResetTrigger);
}
