using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Tools;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>Shows the bonuses that have pages of their own, and remembers when to ask for new ones.</summary>
public static class HomeLoginBonusModel
{
    public const string NextUpdateDatetimeKey = "Solvane.Quorin.Logics.Home.HomeLoginBonus.NextUpdateTime";

    /// <summary>Minutes until the server is asked again.</summary>
    public const int Span = 15;

    public static DateTime NextUpdateTime
    {
        get => PreferenceStoreEx.GetNextTime(NextUpdateDatetimeKey, TimeSpan.FromMinutes(Span));
        set => PreferenceStoreEx.SetDateTime(NextUpdateDatetimeKey, value);
    }

    /// <summary>When new bonuses may begin, the most telling moment first: the next midnight, the evening and noon.</summary>
    private static TimeSpan[] Beginnings => [TimeSpan.FromDays(1), new(17, 0, 0), new(12, 30, 0)];

    /// <summary>Shows what waits for the player when they come home.</summary>
    public static IObservable<Unit> AutoOpen(NavigationOptions options)
    {
        var context = ApplicationContext.Current;
        if (context.Tutorial is not { IsMainTutorialEnd: true })
        {
            return Observable.ReturnUnit();
        }

        return Update(SystemClock.Now, options)
            .SelectMany(_ => context.HomeLoginBonusCollection.Count == 0 ? Observable.ReturnUnit() : Open(false));
    }

    /// <param name="canShareToTalk">Has no effect: these pages can't be shared.</param>
    public static IObservable<Unit> Open(bool canShareToTalk) => HomeLoginBonus.GetBonuses().SelectMany(static bonuses =>
        bonuses.Length == 0
            ? Observable.ReturnUnit()
            : NavigationService.Current.NavigateWithWaitResultAsync<Unit>(new HomeLoginBonusSceneArgs(), false));

    public static void DeleteNextUpdate() => Preferences.Delete(NextUpdateDatetimeKey);

    public static IDisposable ResetHomeLoginBonusInfo() => new SolvaneClient().HomeLoginBonus.ResetHomeLoginBonusAsync().Subscribe();

    /// <summary>When to ask again: in a while, or as soon as new bonuses may begin.</summary>
    internal static DateTime GetNextUpdateTime(DateTime now)
    {
        var limit = now.AddMinutes(Span);
        return Beginnings.Select(time => now.Date + time).Append(limit).First(time => now <= time && time <= limit);
    }

    private static IObservable<Unit> Update(DateTime now, NavigationOptions options)
    {
        if (now <= NextUpdateTime && ApplicationContext.Current.HomeLoginBonusCollection.Count == 0)
        {
            return Observable.ReturnUnit();
        }

        NextUpdateTime = GetNextUpdateTime(now);
        return HomeLoginBonus.ResetAsync(options);
    }
}
