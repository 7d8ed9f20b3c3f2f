using Solvane.Share.Responses.LoginBonus;
using Talmet.Core;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>A day that begins during the game counts wherever the player is. What it brings waits for their way home.</summary>
public sealed class UserLogin
{
    /// <summary>From midnight until the server surely counts the new day.</summary>
    private static readonly TimeSpan certainty = TimeSpan.FromSeconds(2);

    private DateTime day = Today;
    private IObservable<LoginBonusResponse> bonuses = Observable.Empty<LoginBonusResponse>();

    public static DateTime Today => (SystemClock.Now - certainty).Date;

    /// <summary>Has the server count the day if it is a new one. Who is still learning gets no bonuses.</summary>
    public void FollowDays()
    {
        if (day < Today && ApplicationContext.Current is { AuthInfo: not null, Tutorial.IsMainTutorialEnd: true })
        {
            var reply = new AsyncSubject<LoginBonusResponse>();
            new SolvaneClient().LoginBonus.UnlockBonusesAsync().Subscribe(reply);
            bonuses = reply;
        }

        day = Today;
    }

    /// <summary>What the new day has brought, once. Empty if none has begun.</summary>
    public IObservable<LoginBonusResponse> TakeNewDay() => Interlocked.Exchange(ref bonuses, Observable.Empty<LoginBonusResponse>()).OrNothing();
}
