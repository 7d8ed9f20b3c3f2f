using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Share.Responses.User;
using Solvane.Tools;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>Suggests joining a guild to players who are alone: on the home screen every few days, on the map when the server says so.</summary>
public static class GuildPromptModel
{
    public const string LastViewDateTimeKey = "Solvane.Quorin.Logics.GuildPrompt.LastViewTime";
    public const string NextAutoOpenDateTimeKey = "Solvane.Quorin.Logics.GuildPrompt.NextAutoOpenDateTimeKey";

    public static DateTime LastViewTime
    {
        get => PreferenceStoreEx.GetDateTime(LastViewDateTimeKey, DateTime.MinValue);
        set => PreferenceStoreEx.SetDateTime(LastViewDateTimeKey, value);
    }

    /// <summary>The home screen suggests nothing before.</summary>
    public static DateTime NextAutoOpenDateTime
    {
        get => PreferenceStoreEx.GetNextTime(NextAutoOpenDateTimeKey, LongestWait);
        set => PreferenceStoreEx.SetDateTime(NextAutoOpenDateTimeKey, value);
    }

    private static GuildPromptContext Prompts => ApplicationContext.Current.User.GuildPromptContext;

    private static bool HasSeenGuilds => ApplicationContext.Current.Tutorial is { GuildTutorialStatus: not GuildTutorialStatus.None };

    /// <summary>Between two suggestions on the home screen.</summary>
    private static TimeSpan LongestWait => Prompts.GetUserGuildPromptResponse(GuildPromptConditionCategory.Home)?.GuildPromptMasterResponse is { } master
        ? TimeSpan.FromDays(new[] { master.ConditionValue0, master.ConditionValue1, master.ConditionValue2 }.Max())
        : TimeSpan.Zero;

    /// <param name="isAuto">The player hasn't asked for it; nothing opens then before the guilds' tutorial.</param>
    public static IObservable<Unit> Open(bool isAuto) =>
        HasSeenGuilds ? NewsNavigation.OpenAbove(new GuildPromptPopupSceneArgs())
        : isAuto ? Observable.ReturnUnit()
        : GuildModelBase.NavigateOwnGuild();

    /// <summary>Opens the suggestion on the home screen when its time has come. News go first.</summary>
    public static IObservable<Unit> AutoOpenInHome()
    {
        var now = SystemClock.Now;
        return IsOpenable()
            .Where(isOpenable => isOpenable && now > NextAutoOpenDateTime && now <= NewsModel.NextAutoViewDatetime)
            .SelectMany(_ => Count(GuildPromptConditionCategory.Home, static prompt => prompt.GuildPromptId))
            .Do(reply =>
            {
                var master = reply.GuildPromptMasterResponse;
                NextAutoOpenDateTime = now.AddDays(reply.DispNum == 1 ? master.ConditionValue1 : master.ConditionValue2);
            })
            .SelectMany(static _ => Open(isAuto: true));
    }

    /// <summary>For players who are through the main tutorial and have nobody beside them in a guild.</summary>
    public static IObservable<bool> IsOpenable() => Observable.Return(
        ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true }
        && IsAlone(GuildModel.Instance().GuildStatus.Value));

    /// <summary>Follows the player out of a guild and into one.</summary>
    public static IObservable<bool> IsAloneAsObservable() => GuildModel.Instance().GuildStatus
        .Select(static guild => guild?.IsIndependent.CombineLatest(guild.MemberNum, (_, _) => IsAlone(guild)) ?? Observable.Return(IsAlone(null)))
        .Switch()
        .DistinctUntilChanged();

    public static bool IsAlone(GuildStatus? guild) => guild is null or { MemberNum.Value: < 2 };

    /// <summary>Asks the server whether the map should open a suggestion.</summary>
    public static IObservable<UserGuildPromptResponse> CheckAutoOpenGuildPrompt() => new SolvaneClient().Guild.CheckDispGuildPromptForQuestAreaMapAsync();

    /// <param name="response">What the server has answered to <see cref="CheckAutoOpenGuildPrompt"/>.</param>
    public static IObservable<Unit> AutoOpenInQuestAreaMap(UserGuildPromptResponse response)
    {
        var master = response.GuildPromptMasterResponse;
        return IsOpenable()
            .Where(static isOpenable => isOpenable)
            .SelectMany(_ => Count(master.ConditionCategory, _ => master.GuildPromptId))
            .SelectMany(static _ => Open(isAuto: true));
    }

    public static void DeleteNextUpdate() => Preferences.Delete(NextAutoOpenDateTimeKey);

    public static IDisposable ResetGuildPrompt() => new SolvaneClient().Guild.ResetGuildPromptAsync().Subscribe();

    /// <summary>Tells the server that the player sees the suggestion once more. Ends at once when there is none of the category.</summary>
    private static IObservable<UserGuildPromptResponse> Count(GuildPromptConditionCategory category, Func<UserGuildPromptResponse, long> idOf) =>
        Prompts.GetUserGuildPromptResponse(category) is { } prompt
            ? new SolvaneClient().Guild.UpdateGuildPromptAsync(idOf(prompt), prompt.DispNum + 1).Do(reply => prompt.DispNum = reply.DispNum)
            : Observable.Empty<UserGuildPromptResponse>();
}
