/*
 * Turns the next battle of the player's guild into what the footer button shows: nothing, a start
 * time, a countdown or an open battle. Initialize follows the shared GuildModel, and each entry id
 * passes through ShowEntry to CalculateEntryTime, which switches the panels and sets two reactive
 * flags. Those flags drive the effects, the background, the base image and the button's own
 * IsGuildBattleOpen. A second stream reloads the guild when midnight or a turning point of a
 * battle has passed.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Data.General;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>The guild button tells when the guild's next battle is, counts down to it, and glows while it is on.</summary>
public sealed class FooterGuildButtonPresenter : FooterButtonPresenter
{
    /// <summary>Guilds fight no more often in a day.</summary>
    private const int BattlesPerDay = 2;

    private static readonly Logger logger = new(nameof(FooterGuildButtonPresenter));
    private static readonly TimeSpan countDown = TimeSpan.FromHours(1);
    private static readonly TimeSpan lastMinute = TimeSpan.FromMinutes(1);

    private readonly ReactiveProperty<bool> isGuildBattleOpen = new(false);
    private readonly ReactiveProperty<bool> isGuildBattleSetting = new(false);

    [Stored]
    public UIElement GuildBattleTimeStackPanel { get; set; } = null!;

    [Stored]
    public TextElement GuildBattleTime1Text { get; set; } = null!;

    [Stored]
    public UIElement GuildBattleOneMoreTimePanel { get; set; } = null!;

    [Stored]
    public TextElement OnemoreTimeText { get; set; } = null!;

    [Stored]
    public UIElement GuildBattleEffect { get; set; } = null!;

    /// <summary>The one for the lit button.</summary>
    [Stored]
    public UIElement GuildBattleActiveEffect { get; set; } = null!;

    /// <summary>Lies behind the time.</summary>
    [Stored]
    public UIElement GuildBattleSettingBgPanel { get; set; } = null!;

    /// <summary>Steps back for the time.</summary>
    [Stored]
    public Image GuildButtonBaseImage { get; set; } = null!;

    private static GuildModel Guild => GuildModel.Instance();

    public override void Initialize(FooterButton button, SceneSharedParameters sceneShared)
    {
        base.Initialize(button, sceneShared);
        ShowNothing();
        // The server is asked only if no guild is held yet. If that request fails, the error is
        // logged and this stream ends.
        var known = Guild.GuildStatus.Value is null ? Guild.Initialize(withUnion: false) : Observable.ReturnUnit();
        // No guild counts as entry 0, which ShowEntry shows as an empty button. Switch drops the
        // old status's stream when another status comes.
        known.SelectMany(static _ => Guild.GuildStatus)
            .Select(static status => status?.NextBattle ?? Observable.Return(0))
            .Switch()
            .Subscribe(ShowEntry, error => logger.Warning(error))
            .AddTo(LifetimeDisposables);

        // Reloads once for each new occasion. Scan keeps the latest one: if a battle ends at 12:30
        // and the reload moves the entry elsewhere, LastOccasion may fall back to midnight, but
        // 12:30 stands and no further request goes out. Skip passes over the occasion found at the
        // start, which is no news.
        Observable.Interval(1).Where(_ => SceneObject.ActiveInHierarchy && Guild.GuildStatus.Value is not null)
            .Select(static _ => LastOccasion())
            .Scan(static (known, next) => next > known ? next : known)
            .DistinctUntilChanged().Skip(1)
            .SelectMany(static _ => Guild.Initialize(withUnion: false).Catch((Exception error) =>
            {
                // Caught inside SelectMany, so one failed reload doesn't end the stream; the next
                // try comes with the next occasion.
                logger.Warning(error);
                return Observable.Empty<Unit>();
            }))
            .Subscribe().AddTo(LifetimeDisposables);

        ShowWhile(isGuildBattleOpen, button.IsHighlighted, GuildBattleEffect, GuildBattleActiveEffect);
        isGuildBattleSetting.SubscribeToShow(GuildBattleSettingBgPanel).AddTo(LifetimeDisposables);
        isGuildBattleSetting.SubscribeToColor(GuildButtonBaseImage, Color.White with { A = 0 }, Color.White).AddTo(LifetimeDisposables);
        isGuildBattleOpen.Subscribe(isOpen => ((GuildButton)button).IsGuildBattleOpen = isOpen).AddTo(LifetimeDisposables);
    }

    /// <summary>Shows what holds for a battle time at this time of the day. True while the battle is on or about to begin.</summary>
    public bool CalculateEntryTime(TimeSpan now, int entryId, TextElement target)
    {
        // ShowEntry stops at 0 before calling this, so the branch serves direct callers. It leaves
        // the panels as they are.
        if (entryId == 0)
        {
            target.Text = Term.Guild.NotEntry.GetTerm();
            isGuildBattleOpen.Value = false;
            return false;
        }

        var entry = GuildBattleEntryMasterCache.ByEntryId[entryId];
        // Once the day's limit is reached, neither the battle nor the countdown shows, only the
        // start time.
        var canFight = CountFinishedBattles() < BattlesPerDay;
        // Both ends count as open. A guild without opponents falls through to the start time, even
        // during the battle's hours.
        if (canFight && Guild.LastStatus.IsMatched && entry.FromTime <= now && now <= entry.ToTime)
        {
            Show(isTimeShown: false, isCountDownShown: false);
            isGuildBattleOpen.Value = true;
            return true;
        }

        // With a start at 20:00:00 and now 19:15:30, the rest is 44:30 and is shown so. At exactly
        // 19:00:00 it is a full hour, which still shows the start time; the text therefore needs
        // no hours.
        var rest = entry.FromTime - now;
        if (canFight && rest > TimeSpan.Zero && rest < countDown)
        {
            OnemoreTimeText.Text = $"還有\n{rest.Minutes:00}:{rest.Seconds:00}";
            Show(isTimeShown: false, isCountDownShown: true);
            isGuildBattleOpen.Value = false;
            return true;
        }

        target.Text = GuildBattleEntryMasterCache.FromTimeStringbyEntryId[entryId];
        Show(isTimeShown: true, isCountDownShown: false);
        isGuildBattleOpen.Value = false;
        return false;
    }

    /// <summary>A new day and the end of a battle can bring the guild another time. By the last minute before a battle it has its opponents.</summary>
    private static DateTime LastOccasion()
    {
        var (now, status) = (SystemClock.Now, Guild.LastStatus);
        // For a battle from 20:00 to 20:30 the turning points are 19:59 and 20:30. At 20:10 only
        // 19:59 has passed, so that is the result.
        var occasions =
            from entryId in new[] { status.BattleEntry1.Value, status.BattleEntry2.Value }
            where GuildBattleEntryMasterCache.ByEntryId.ContainsKey(entryId)
            let entry = GuildBattleEntryMasterCache.ByEntryId[entryId]
            from time in new[] { entry.FromTime - lastMinute, entry.ToTime }
            where time < now.TimeOfDay
            select time;
        // The appended zero stands for midnight. It keeps Max from failing when nothing has passed
        // yet, and makes a new date an occasion of its own.
        return now.Date + occasions.Append(default).Max();
    }

    /// <summary>
    /// A match still without a result isn't counted, so it doesn't use up the day's limit.
    /// </summary>
    private static int CountFinishedBattles() => Guild.LastStatus.TodaysMatches.Count(static match => match.Result != GuildBattleResultType.None);

    private void ShowEntry(int entryId)
    {
        if (entryId == 0)
        {
            ShowNothing();
            return;
        }

        var now = SystemClock.Now;
        // Fractions of a second are cut off, so a battle that ends at 20:30:00 still counts as on
        // at 20:30:00.7.
        CalculateEntryTime(new(now.Hour, now.Minute, now.Second), entryId, GuildBattleTime1Text);
    }

    private void ShowNothing()
    {
        Show(isTimeShown: false, isCountDownShown: false);
        isGuildBattleOpen.Value = false;
    }

    private void Show(bool isTimeShown, bool isCountDownShown)
    {
        GuildBattleTimeStackPanel.Show(isTimeShown);
        GuildBattleOneMoreTimePanel.Show(isCountDownShown);
        // The background belongs to the time and the countdown alike; an open battle and an empty
        // button pass false for both and hide it.
        isGuildBattleSetting.Value = isTimeShown || isCountDownShown;
    }
}
