using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Server;

/// <summary>The first call of a day brings what that day's login earned; the gift box has it then. Further calls bring nothing.</summary>
internal sealed class LoginBonuses(Session session, GameTables tables, Possessions possessions, TimeProvider time) : IAnswers<ILoginBonus>
{
    private const string GiftMessage = "登入獎勵";

    public LoginBonusResponse UnlockBonusesAsync()
    {
        var player = session.Player;
        if (!player.Logins.Count(DateOnly.FromDateTime(time.GetLocalNow().DateTime)))
        {
            return new() { IsUnlockedAlready = true };
        }

        return new()
        {
            DailyLoginBonus = Daily(player),
            BeginnerLoginBonus = Beginner(player)!,
            TotalLoginBonus = ForAllDays(player)!,
            ContinuousLoginBonus = ForDaysInARow(player)!,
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

    private LoginBonusRow[] Calendar(LoginCalendar calendar) => [.. tables.Server.LoginBonus.Where(row => row.Calendar == calendar)];

    private DailyLoginBonusResponse Daily(Player player)
    {
        var calendar = Calendar(LoginCalendar.Daily);
        var (lap, place) = Math.DivRem(player.Logins.Days - 1, calendar.Length);
        var (nextLap, nextPlace) = Math.DivRem(player.Logins.Days, calendar.Length);
        var today = calendar[place];
        Give(player, today);
        return new()
        {
            UnlockedBonusPageNo = today.PageNo,
            UnlockedBonusOrder = today.Order,
            CurrentPageItems = Slots(calendar.Where(row => row.PageNo == today.PageNo)),
            NextPageItems = Slots(calendar.Where(row => row.PageNo == calendar[nextPlace].PageNo)),
            CurrentNumberOfLaps = lap + 1,
            NextNumberOfLaps = nextLap + 1,
        };
    }

    private BeginnerLoginBonusResponse? Beginner(Player player)
    {
        var calendar = Calendar(LoginCalendar.Beginner);
        if (player.Logins.Days > calendar.Length)
        {
            return null;
        }

        var today = calendar[player.Logins.Days - 1];
        Give(player, today);
        return new() { UnlockedBonusPageNo = today.PageNo, UnlockedBonusOrder = today.Order, Discription = "", AllItems = Slots(calendar) };
    }

    private TotalLoginBonusResponse? ForAllDays(Player player)
    {
        var steps = tables.Server.LoginDaysBonus.Where(row => !row.InARow);
        if (steps.FirstOrDefault(row => row.Days == player.Logins.Days) is not { } today)
        {
            return null;
        }

        var next = steps.FirstOrDefault(row => row.Days > today.Days);
        possessions.Send(player, GiftMessage, Possessions.ToReward(today.Object));
        return new()
        {
            Rewards = new() { CurrentLoginDays = today.Days, CurrentItem = today.Object, NextLoginDays = next?.Days ?? 0, NextItem = next?.Object! },
        };
    }

    private ContinuousLoginBonusResponse? ForDaysInARow(Player player)
    {
        var goal = tables.Server.LoginDaysBonus.First(row => row.InARow);
        if (player.Logins.DaysInARow % goal.Days != 0)
        {
            return null;
        }

        var reward = Possessions.ToReward(goal.Object);
        possessions.Send(player, GiftMessage, reward);
        return new(player.Logins.DaysInARow, goal.Days, new(reward.Category, reward.Id, reward.Count), isUnlocked: true);
    }

    private void Give(Player player, LoginBonusRow slot) => possessions.Send(player, GiftMessage, Possessions.ToReward(slot.Object));
}
