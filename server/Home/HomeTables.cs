using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.News;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class HomeTables : ITables
{
    public HomeRow[] Home { get; set; } = [];

    public NewsRow[] News { get; set; } = [];

    public NewsRewardMasterResponse[] NewsReward { get; set; } = [];

    /// <summary>Calendars that move on by one slot a day.</summary>
    public LoginBonusRow[] LoginBonus { get; set; } = [];

    public EventLoginBonusRow[] EventLoginBonus { get; set; } = [];

    public LoginDaysBonusRow[] LoginDaysBonus { get; set; } = [];

    public LetterRow[] Letter { get; set; } = [];

    /// <summary>What players read of while files are fetched.</summary>
    public DailyEventRow[] DailyEvent { get; set; } = [];

    public BannerRow[] Banner { get; set; } = [];

    public void Complete(GameTables tables)
    {
        foreach (var banner in Banner)
        {
            banner.ImageBytes = File.ReadAllBytes(Path.Combine(tables.ContentFolder, "resources", banner.Picture + ".svg"));
        }

        foreach (var news in News.Where(static news => news.Picture.Length > 0))
        {
            news.HeaderImageBytes = File.ReadAllBytes(Path.Combine(tables.ContentFolder, "resources", news.Picture + ".svg"));
        }
    }
}

/// <summary>What stands behind the home screen during an event.</summary>
internal sealed class HomeRow
{
    /// <summary>The calendar's name for it.</summary>
    public string Event { get; set; } = "";

    public QuorinAssetSourceResponse Background { get; set; } = null!;
}

internal sealed class NewsRow : NewsMasterResponse
{
    /// <summary>The path of a picture that ships with the game. Nothing if empty.</summary>
    public string Picture { get; set; } = "";

    /// <summary>Where a link in the article itself leads.</summary>
    public NewsNavigationType PageLink { get; set; }

    /// <summary>Whether the calendar says when it is out.</summary>
    public bool ComesBack { get; set; }

    public NewsRow During(Occasion occasion)
    {
        var news = (NewsRow)MemberwiseClone();
        (news.BeginPublish, news.EndPublish) = (occasion.From, occasion.To);
        return news;
    }
}

internal sealed class BannerRow : BannerResponse
{
    /// <summary>The screen on which it hangs, with its place's number where the screen has several.</summary>
    public string Place { get; set; } = "";

    /// <summary>The calendar's name for what it calls to; it hangs only meanwhile. Empty for what is always there.</summary>
    public string Event { get; set; } = "";

    /// <summary>The path of a picture that ships with the game.</summary>
    public string Picture { get; set; } = "";
}

internal sealed class LoginBonusRow
{
    public LoginCalendar Calendar { get; set; }

    public int BonusId { get; set; }

    public int PageNo { get; set; }

    /// <summary>Place on the page, from 1.</summary>
    public int Order { get; set; }

    public SolvaneObjectResponse Object { get; set; } = null!;
}

internal enum LoginCalendar
{
    /// <summary>Begins anew after its end.</summary>
    Daily,

    /// <summary>For the first days of a player.</summary>
    Beginner,

    /// <summary>For the first days after a long absence.</summary>
    Comeback,

    /// <summary>For some weeks after the first days, as the next two.</summary>
    Morning,
    Daytime,
    Night,

    /// <summary>For the days of an event. Each has a bonus of its own.</summary>
    Event,
}

/// <summary>What a login brings while an event of the calendar is on.</summary>
internal sealed class EventLoginBonusRow
{
    public int BonusId { get; set; }

    /// <summary>The event's kind and number in the calendar.</summary>
    public string Event { get; set; } = "";

    public int EventId { get; set; }

    public string Title { get; set; } = "";

    /// <summary>Who hands it out in place of the guide; empty if the guide does.</summary>
    public string Guest { get; set; } = "";

    /// <summary>The key of the guest's figure.</summary>
    public string Figure { get; set; } = "";

    /// <summary>What the guest says after the name of the reward.</summary>
    public string Line { get; set; } = "";

    public QuorinAssetSourceResponse? Background { get; set; }

    public QuorinAssetSourceResponse? Header { get; set; }
}

/// <summary>A reward for a number of days.</summary>
internal sealed class LoginDaysBonusRow
{
    /// <summary>Whether only days in a row count; such a reward comes again and again.</summary>
    public bool InARow { get; set; }

    public int Days { get; set; }

    public SolvaneObjectResponse Object { get; set; } = null!;
}

/// <summary>A page that greets a player on coming home, and what comes with it.</summary>
internal sealed class LetterRow : HomeLoginBonusMasterResponse
{
    /// <summary>The day of the player on which it comes, from 1. The one without a day tells that an older state had to take the place of a damaged one.</summary>
    public int Day { get; set; }

    /// <summary>The path of a picture that ships with the game.</summary>
    public string Picture { get; set; } = "";

    public SolvaneObjectResponse Object { get; set; } = null!;
}

/// <summary>One line of the schedule that players read while files are fetched.</summary>
internal sealed class DailyEventRow
{
    public int Id { get; set; }

    public EventType Type { get; set; }

    /// <summary>The event's kind and number in the calendar.</summary>
    public string Event { get; set; } = "";

    public int EventId { get; set; }

    public string Name { get; set; } = "";

    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}
