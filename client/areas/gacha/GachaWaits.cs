using System.Collections;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

/// <summary>What the routines of a draw wait for.</summary>
internal static class GachaWaits
{
    /// <summary>A state that an animator lacks isn't worth waiting for.</summary>
    public static bool IsInOrLacks(this Animator animator, string state) => !animator.HasState(0, NameHash.Of(state)) || animator.GetCurrentState().IsName(state);

    /// <summary>Shows a button until it is tapped.</summary>
    public static IEnumerator AwaitTap(this Button button, IReactiveProperty<bool> canUserInput)
    {
        button.Show(true);
        yield return button.OnClickAsObservable().Where(_ => canUserInput.Value).Take(1).ToWait();
        button.Show(false);
    }

    /// <summary>Plays the fade of a cover, which is gone afterwards.</summary>
    public static IObservable<Unit> FadeAway(this CampAnimationBase cover) => cover.Play().Do(_ => cover.Show(false));
}
