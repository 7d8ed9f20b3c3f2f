/*
 * Builds the pages of the daily and special bonuses and turns them on a timer. GetLoginBonusInfo
 * is the way in: the private constructor adds today's page and the next one if there is a daily
 * bonus, and the special pages follow when their pictures have loaded. DisplayInfoNumber is the
 * index into AllInfo that a scene can listen to. StartAutoPlay, StopAutoPlay and ForceNextPlay
 * share it and the single timer in autoPlay.
 */
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>
/// The daily bonus and the special ones, page by page: today's reward, the next one, and one page for each special bonus.
/// The pages turn by themselves.
/// </summary>
public sealed class LoginBonusInfo : LoginBonusInfoBase
{
    /// <summary>Seconds from page to page.</summary>
    public const int AutoPlayInterval = 5;

    /// <summary>
    /// Setting a new subscription disposes the one before it, so at most one timer runs.
    /// </summary>
    private readonly SerialDisposable autoPlay = new();

    private LoginBonusInfo(LoginBonusResponse response)
    {
        (IsUnlockedAlready, DailyLoginBonus, SpecialLoginBonuses) = (response.IsUnlockedAlready, response.DailyLoginBonus, response.SpecialLoginBonuses);
        if (DailyLoginBonus is not null)
        {
            AllInfo.Add(DailyCurrentInfo = Today(DailyLoginBonus));
            AllInfo.Add(DailyNextInfo = Next(DailyLoginBonus));
        }
    }

    public bool IsUnlockedAlready { get; }

    public DailyLoginBonusResponse? DailyLoginBonus { get; }

    public SpecialLoginBonusResponse[]? SpecialLoginBonuses { get; }

    public LoginBonusDetailInfo? DailyCurrentInfo { get; }

    public LoginBonusDetailInfo? DailyNextInfo { get; }

    /// <summary>The pages in their order.</summary>
    public List<LoginBonusDetailInfo> AllInfo { get; } = [];

    /// <summary>The page to show, from 0.</summary>
    public ReactiveProperty<int> DisplayInfoNumber { get; } = new(0);

    /// <summary>
    /// This is -1 when there are no pages.
    /// </summary>
    private int LastNumber => AllInfo.Count - 1;

    /// <summary>Gives the bonuses when the pictures of their guests are there.</summary>
    public static IObservable<LoginBonusInfo> GetLoginBonusInfo(LoginBonusResponse response)
    {
        var info = new LoginBonusInfo(response);
        return Observable.WhenAll((response.SpecialLoginBonuses ?? []).Select(Special)).Select(pages =>
        {
            // The special pages join the list only when the observable gives its value, so they
            // always stand behind the daily ones.
            info.AllInfo.AddRange(pages);
            return info;
        });
    }

    public void StartAutoPlay(int initialIndex)
    {
        StopAutoPlay();
        // The notification is forced because the number may already be initialIndex, as with 0 at
        // the start, and listeners would then not hear of the page.
        DisplayInfoNumber.SetValueAndForceNotify(initialIndex);
        // The timer begins afresh with each call, so a page turned by hand also stays for the full
        // interval. At the last page the filter holds the number still.
        autoPlay.Disposable = Observable.Interval(AutoPlayInterval).Where(_ => DisplayInfoNumber.Value < LastNumber).Subscribe(_ => DisplayInfoNumber.Value++);
    }

    public void StopAutoPlay() => autoPlay.Disposable = Disposable.Empty;

    /// <summary>Turns the page now.</summary>
    public void ForceNextPlay()
    {
        // With 4 pages, a call on page 0 or 1 moves on and restarts the timer. A call on page 2
        // goes to page 3 and stops the timer, as nothing follows.
        if (DisplayInfoNumber.Value < LastNumber - 1)
        {
            StartAutoPlay(DisplayInfoNumber.Value + 1);
            return;
        }

        StopAutoPlay();
        DisplayInfoNumber.Value = LastNumber;
    }

    private static LoginBonusDetailInfo Today(DailyLoginBonusResponse daily)
    {
        var today = daily.CurrentPageItems.Find(daily.UnlockedBonusOrder);
        return new()
        {
            BonusId = today.BonusId,
            PageNo = today.PageNo,
            Order = today.Order,
            NumberOfLaps = daily.CurrentNumberOfLaps,
            PageItems = daily.CurrentPageItems.ToPage(),
            Title = TitleOf(daily.CurrentNumberOfLaps),
            NaviMessageFormat = "今天的禮物是{0}！",
        };
    }

    private static LoginBonusDetailInfo Next(DailyLoginBonusResponse daily)
    {
        var today = daily.CurrentPageItems.Find(daily.UnlockedBonusOrder);
        var first = daily.NextPageItems.MinBy(static slot => slot.Order) ?? throw new ArgumentException("The next page of the daily bonus is empty.", nameof(daily));
        // If today's order is 3 on the same page, the next reward is the one of order 4 and the
        // list can stay. If today's was the last, no slot follows, so the page starts over from
        // its lowest order and counts as a loop. On a different page it also starts from the
        // lowest order, but that is no loop.
        var isSamePage = (first.BonusId, first.PageNo) == (today.BonusId, today.PageNo);
        var following = isSamePage ? daily.NextPageItems.FirstOrDefault(slot => slot.Order == today.Order + 1) : null;
        var next = following ?? first;
        return new()
        {
            BonusId = next.BonusId,
            PageNo = next.PageNo,
            Order = next.Order,
            NumberOfLaps = daily.NextNumberOfLaps,
            PageItems = daily.NextPageItems.ToPage(),
            Title = TitleOf(daily.NextNumberOfLaps),
            IsNext = true,
            IsItemListRemake = following is null,
            IsCurrentPageLoop = isSamePage && following is null,
            NaviMessageFormat = "下次的禮物是{0}♪",
        };
    }

    private static IObservable<LoginBonusDetailInfo> Special(SpecialLoginBonusResponse bonus)
    {
        // Without a guest there are no pictures to load, so the page is ready at once.
        if (bonus.CollaboraionLoginBonusResponse is not { } guest)
        {
            return Observable.Return(Special(bonus, null, null, null));
        }

        // The results come in the order of the arguments: the background first, then the header.
        return Observable.WhenAll(guest.BackGroundImage.LoadSpriteAsync(), guest.HeaderImage.LoadSpriteAsync())
            .Select(pictures => Special(bonus, guest, pictures[0], pictures[1]));
    }

    private static LoginBonusDetailInfo Special(SpecialLoginBonusResponse bonus, CollaborationLoginBonusResponse? guest, Sprite? background, Sprite? header)
    {
        var today = bonus.CurrentPageItems.Find(bonus.UnlockedBonusOrder);
        // The doubled braces in the message come out as {0}, which NaviMessage later replaces with
        // the reward's name and number.
        return new()
        {
            BonusId = today.BonusId,
            PageNo = today.PageNo,
            Order = today.Order,
            NumberOfLaps = 1,
            PageItems = bonus.CurrentPageItems.ToPage(),
            Title = bonus.Discription,
            IsSpecial = true,
            NaviMessageFormat = guest?.Serif is { } line ? $"作為{bonus.Discription}，\n{{0}}{line}" : $"{bonus.Discription}贈送\n{{0}}禮物♪",
            BackGroundImage = background,
            HeaderImage = header,
            NaviCharaName = guest?.NaviCharaName,
            NaviCharaSpine = guest?.NaviCharaSpine,
        };
    }

    private static string TitleOf(int lap) => $"{lap}週目";
}
