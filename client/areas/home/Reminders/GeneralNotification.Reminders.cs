using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Data.General;
using Solvane.Share.Responses.Quest;
using Talmet.Core;

namespace Solvane.Quorin.Features.UI.Notification;

/// <summary>The reminders that the game makes up itself.</summary>
public sealed partial class GeneralNotification
{
    private const string GuildBattleText = "公會戰 開始前{0}分鐘";
    private const int EventReminderMinutes = 5;

    private static readonly int[] guildBattleReminderMinutes = [5, 2];
    private static readonly TimeSpan questInterval = TimeSpan.FromHours(6);

    private DateTime lastGuildBattleNotificationPushDate;
    private DateTime lastQuestNotificationPushDate;

    /// <summary>Asks the server for coming events and reminds of those that the player waits for.</summary>
    /// <param name="fourcePush">Also if that was done a short time ago.</param>
    public void PushQuestLocalNotifications(bool fourcePush)
    {
        if (!fourcePush && lastQuestNotificationPushDate + questInterval > SystemClock.Now)
        {
            return;
        }

        lastQuestNotificationPushDate = SystemClock.Now;
        Forget(GeneralNotificationCategory.Quest);
        new SolvaneClient().Quest.GetEventCalendarAsync().Subscribe(Remind, static error => logger.Warning(error)).AddTo(_disposable);

        void Remind(EventCalendarResponse[] calendar)
        {
            foreach (var entry in calendar.Where(static entry => (entry.IsNotificationTarget || entry.IsReserved) && entry.From > SystemClock.Now))
            {
                Push($"{entry.EventName} 開始前{{0}}分鐘", entry.From.AddMinutes(-EventReminderMinutes), entry.From, GeneralNotificationCategory.Quest);
            }
        }
    }

    /// <summary>Reminds of the guild's battles today, and again when the guild changes its time or a new day begins.</summary>
    public void PushGuildBattleLocalNotifications()
    {
        var guild = GuildModel.Instance();
        lastGuildBattleNotificationPushDate = SystemClock.Now.Date;
        var ready = guild.GuildStatus.Value is null
            ? guild.Initialize(false).Catch((Exception error) =>
            {
                logger.Warning(error);
                return Observable.ReturnUnit();
            })
            : Observable.ReturnUnit();
        var entries = guild.GuildStatus
            .Select(static status => status?.BattleEntry1.Merge(status.BattleEntry2).ToUnit() ?? Observable.ReturnUnit()).Switch().Skip(1);
        var days = Observable.Interval(TimeSpan.FromMinutes(1).TotalSeconds).Where(_ => lastGuildBattleNotificationPushDate != SystemClock.Now.Date).ToUnit();
        ready.TakeLast(1).SelectMany(_ => entries.Merge(days)).Subscribe(_ => Renew()).AddTo(_disposable);

        void Renew()
        {
            Forget(GeneralNotificationCategory.GuildBattle);
            lastGuildBattleNotificationPushDate = SystemClock.Now.Date;
            if (guild.GuildStatus.Value is { } status)
            {
                PushGuildBattleNotification(GuildBattleEntryMasterCache.ByEntryId.GetValueOrDefault(status.BattleEntry1.Value));
                PushGuildBattleNotification(GuildBattleEntryMasterCache.ByEntryId.GetValueOrDefault(status.BattleEntry2.Value));
            }
        }
    }

    /// <summary>Reminds of the next battle, which is tomorrow's once today's has begun.</summary>
    public void PushGuildBattleNotification(GuildBattleEntryMasterResponse? entry)
    {
        if (entry is null)
        {
            return;
        }

        var start = SystemClock.Now.Date + entry.FromTime;
        if (start <= SystemClock.Now)
        {
            start = start.AddDays(1);
        }

        foreach (var minutes in guildBattleReminderMinutes)
        {
            if (start.AddMinutes(-minutes) is var showDate && showDate > SystemClock.Now)
            {
                Push(GuildBattleText, showDate, start, GeneralNotificationCategory.GuildBattle);
            }
        }
    }

    /// <summary>Another player has other events and another guild.</summary>
    private void ForgetPlayer()
    {
        reservedMessages.Clear();
        lastQuestNotificationPushDate = default;
    }

    private void Forget(GeneralNotificationCategory category) => reservedMessages.RemoveAll(message => message.Category == category);
}
