using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Share.Responses.News;
using Solvane.Tools;
using Talmet.Core;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>Opens the news, by hand or by themselves once a day, and remembers when that was.</summary>
public static class NewsModel
{
    public const string LastViewDatetimeKey = "Solvane.Quorin.Logics.News.LastViewTime";
    public const string NextAutoOpenDatetimeKey = "Solvane.Quorin.Logics.News.NextAutoViewDatetimeKey";

    /// <summary>The hour at which the news may open by themselves again.</summary>
    public const int DateBorder = 0;

    public static DateTime LastViewTime
    {
        get => PreferenceStoreEx.GetDateTime(LastViewDatetimeKey, DateTime.MinValue);
        set => PreferenceStoreEx.SetDateTime(LastViewDatetimeKey, value);
    }

    public static DateTime NextAutoViewDatetime
    {
        get => PreferenceStoreEx.GetNextTime(NextAutoOpenDatetimeKey, TimeSpan.FromDays(1));
        set => PreferenceStoreEx.SetDateTime(NextAutoOpenDatetimeKey, value);
    }

    public static IObservable<NewsResponse> GetUnreadCountAsync() => new SolvaneClient().News.GetUnreadCountAsync(LastViewTime);

    /// <summary>Opens the news above the present screen.</summary>
    public static IObservable<Unit> Open(bool canShareToTalk, NewsViewType viewType)
    {
        ApplicationContext.Current.NewsUnreadCount.Value = 0;
        LastViewTime = SystemClock.Now;
        return NavigationService.Current.NavigateAsync(new NewsSceneArgs { CanShareToTalk = canShareToTalk, NewsViewType = viewType }, keepCurrentScene: true);
    }

    /// <summary>Opens the news when the player comes home for the first time on a day, after the tutorial and not before a login bonus.</summary>
    public static IObservable<Unit> AutoOpen()
    {
        var now = SystemClock.Now;
        if (ApplicationContext.Current.HomeLoginBonusObservable is not null
            || now <= NextAutoViewDatetime
            || ApplicationContext.Current.Tutorial is not { IsMainTutorialEnd: true })
        {
            return Observable.Return(Unit.Default);
        }

        var border = now.Date.AddHours(DateBorder);
        NextAutoViewDatetime = now < border ? border : border.AddDays(1);
        return Open(canShareToTalk: true, NewsViewType.Normal);
    }

    public static void DeleteLastViewTime() => Preferences.Delete(LastViewDatetimeKey);

    public static void DeleteNextAutoOpenDatetime() => Preferences.Delete(NextAutoOpenDatetimeKey);
}
