/*
 * Counts stamina on between server replies: UpdateByResponse sets the starting point, and once
 * AutoHealStart has run, each tick of Heal adds the points earned since LastUpdate, up to MaxAp.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;
using Talmet.Core;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>Stamina, which comes back point by point until the player's maximum.</summary>
public sealed class UserAp : DisposableLogicBase
{
    public ReactiveProperty<int> Ap { get; } = new();

    /// <summary>When the point that is coming back now began to.</summary>
    public ReactiveProperty<DateTime> LastUpdate { get; } = new();

    /// <summary>How long until the next point.</summary>
    public ReactiveProperty<TimeSpan> ChargeTime { get; } = new();

    public void UpdateByResponse(UserApResponse response)
    {
        Ap.Value = response.Ap;
        LastUpdate.Value = response.LastUpdate;
    }

    public void AutoHealStart() => Observable.Interval(1, ignoreTimeScale: true).Subscribe(_ => Heal()).AddTo(LifetimeDisposables);

    private void Heal()
    {
        var maxAp = ApplicationContext.Current.User.UserStatusInfo.MaxAp.Value;
        if (Ap.Value >= maxAp)
        {
            return;
        }

        var elapsed = (int)(SystemClock.Now - LastUpdate.Value).TotalSeconds;
        // Only whole points count. If a point took 100 seconds, 250 elapsed would give 2 points,
        // move LastUpdate on by 200 and leave a ChargeTime of 50. Moving it to the present instead
        // would lose the 50 seconds already waited.
        var points = elapsed / GameRules.SecondsPerStaminaPoint;
        if (points > 0)
        {
            Ap.Value = Math.Min(Ap.Value + points, maxAp);
            LastUpdate.Value += TimeSpan.FromSeconds(points * GameRules.SecondsPerStaminaPoint);
        }

        ChargeTime.Value = TimeSpan.FromSeconds(Math.Max(0, ((points + 1) * GameRules.SecondsPerStaminaPoint) - elapsed));
    }
}
