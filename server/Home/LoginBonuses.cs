using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Server;

/// <summary>
/// The first call of a day brings what that day's login earned; the gift box has it then. Further calls bring only what belongs
/// to the time of day.
/// </summary>
internal sealed class LoginBonuses(Session session, HomeTables tables, GiftBoxes gifts, Deeds deeds, Calendar calendar) : IAnswers<ILoginBonus>
{
    private const string GiftMessage = "登入報酬";

    /// <summary>The days of a player on which the morning, the day and the night have rewards of their own.</summary>
    private static readonly (int First, int Last) timesOfDay = (8, 21);

    public LoginBonusResponse UnlockBonusesAsync()
    {
        var player = session.Player;
        var now = calendar.Now;
        if (!player.Logins.Count(DateOnly.FromDateTime(now)))
        {
            return new() { IsUnlockedAlready = true, LimitedTimeLoginBonuses = ForTimeOfDay(player, now)! };
        }

        deeds.Report(player, Deed.Login);
        var (beginner, comeback) = (Run(player, LoginCalendar.Beginner, player.Logins.Days), Run(player, LoginCalendar.Comeback, player.Logins.DaysBack));
        return new()
        {
            DailyLoginBonus = Daily(player),
            SpecialLoginBonuses = [.. ForEvents(player)],
            BeginnerLoginBonus = beginner is not { } first ? null!
                : new() { UnlockedBonusPageNo = first.Today.PageNo, UnlockedBonusOrder = first.Today.Order, Discription = "", AllItems = first.Slots },
            ComebackLoginBonus = comeback is not { } back ? null!
                : new() { UnlockedBonusPageNo = back.Today.PageNo, UnlockedBonusOrder = back.Today.Order, Discription = "", AllItems = back.Slots },
            TotalLoginBonus = ForAllDays(player)!,
            ContinuousLoginBonus = ForDaysInARow(player)!,
            LimitedTimeLoginBonuses = ForTimeOfDay(player, now)!,
        };
    }

    private static LoginBonusMasterResponse[] Slots(IEnumerable<LoginBonusRow> rows) => [.. rows.Select(row => new LoginBonusMasterResponse
    {
        BonusId = row.BonusId,
        PageNo = row.PageNo,
        Order = row.Order,
        Category = row.Object.ObjectCategory,
        ObjectId = row.Object.ObjectId,
        Num = row.Object.Num,
    })];

    private LoginBonusRow[] SlotsOf(LoginCalendar kind) => [.. tables.LoginBonus.Where(row => row.Calendar == kind)];

    private DailyLoginBonusResponse Daily(Player player)
    {
        var slots = SlotsOf(LoginCalendar.Daily);
        var (lap, place) = Math.DivRem(player.Logins.Days - 1, slots.Length);
        var (nextLap, nextPlace) = Math.DivRem(player.Logins.Days, slots.Length);
        var today = slots[place];
        Give(player, today);
        return new()
        {
            UnlockedBonusPageNo = today.PageNo,
            UnlockedBonusOrder = today.Order,
            CurrentPageItems = Slots(slots.Where(row => row.PageNo == today.PageNo)),
            NextPageItems = Slots(slots.Where(row => row.PageNo == slots[nextPlace].PageNo)),
            CurrentNumberOfLaps = lap + 1,
            NextNumberOfLaps = nextLap + 1,
        };
    }

    /// <summary>Hands out the day's reward of a calendar that players go through once; none after its end.</summary>
    /// <param name="day">From 1; 0 if the calendar hasn't begun.</param>
    private (LoginBonusRow Today, LoginBonusMasterResponse[] Slots)? Run(Player player, LoginCalendar kind, int day)
    {
        var slots = SlotsOf(kind);
        if (day < 1 || day > slots.Length)
        {
            return null;
        }

        Give(player, slots[day - 1]);
        return (slots[day - 1], Slots(slots));
    }

    private IEnumerable<SpecialLoginBonusResponse> ForEvents(Player player)
    {
        foreach (var bonus in tables.EventLoginBonus)
        {
            var slots = SlotsOf(LoginCalendar.Event).Where(slot => slot.BonusId == bonus.BonusId).ToArray();
            if (calendar.On(bonus.Event, bonus.EventId) is { } occasion && slots.ElementAtOrDefault(player.Logins.CountEvent(bonus.BonusId, occasion.Number) - 1) is { } today)
            {
                Give(player, today);
                yield return new()
                {
                    UnlockedBonusPageNo = today.PageNo,
                    UnlockedBonusOrder = today.Order,
                    Discription = bonus.Title,
                    CurrentPageItems = Slots(slots),
                    NextPageItems = [],
                    CollaboraionLoginBonusResponse = bonus.Guest.Length == 0 ? null!
                        : new() { NaviCharaName = bonus.Guest, NaviCharaSpine = bonus.Figure, Serif = bonus.Line, BackGroundImage = bonus.Background!, HeaderImage = bonus.Header! },
                };
            }
        }
    }

    private LimitedTimeLoginBonusResponse[]? ForTimeOfDay(Player player, DateTime now)
    {
        var logins = player.Logins;
        var today = TimeOfDay.At(now);
        if (logins.Days < timesOfDay.First || logins.Days > timesOfDay.Last || !logins.Count(today)
            || Run(player, CalendarOf(today.Kind), logins.TimesOfDay[today.Kind]) is null)
        {
            return null;
        }

        return Array.ConvertAll(Enum.GetValues<LimitedTimeLoginBonusKind>(), kind => new LimitedTimeLoginBonusResponse(
            kind, Slots(SlotsOf(CalendarOf(kind))), logins.TimesOfDay.GetValueOrDefault(kind) - 1, isUnlocked: kind == today.Kind));

        static LoginCalendar CalendarOf(LimitedTimeLoginBonusKind kind) => LoginCalendar.Morning + (int)kind;
    }

    private TotalLoginBonusResponse? ForAllDays(Player player)
    {
        var steps = tables.LoginDaysBonus.Where(row => !row.InARow);
        if (steps.FirstOrDefault(row => row.Days == player.Logins.Days) is not { } today)
        {
            return null;
        }

        var next = steps.FirstOrDefault(row => row.Days > today.Days);
        gifts.Send(player, GiftMessage, today.Object);
        return new()
        {
            Rewards = new() { CurrentLoginDays = today.Days, CurrentItem = today.Object, NextLoginDays = next?.Days ?? 0, NextItem = next?.Object! },
        };
    }

    /// <summary>The reward, and on the day before it the word that it is near.</summary>
    private ContinuousLoginBonusResponse? ForDaysInARow(Player player)
    {
        var goal = tables.LoginDaysBonus.First(row => row.InARow);
        var missing = goal.Days - (player.Logins.DaysInARow % goal.Days);
        var isUnlocked = missing == goal.Days;
        if (!isUnlocked && missing > 1)
        {
            return null;
        }

        var reward = Reward.Of(goal.Object);
        if (isUnlocked)
        {
            gifts.Send(player, GiftMessage, reward);
        }

        return new(player.Logins.DaysInARow, missing, new(reward.Category, reward.Id, reward.Count), isUnlocked);
    }

    private void Give(Player player, LoginBonusRow slot) => gifts.Send(player, GiftMessage, slot.Object);
}
