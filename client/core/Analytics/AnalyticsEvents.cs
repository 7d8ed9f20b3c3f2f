/*
 * Passes milestones, user attributes and purchases to whichever service is set. Milestones and
 * unlocked chapters are sent only after Initialize, and what was told is kept in Preferences, as a
 * bit mask for milestones and a comma-separated list for chapters, so that a restart doesn't
 * repeat them. Attributes, purchases and spending go straight to the service and leave no such
 * record.
 */
using Solvane.Quorin.Features.Config;

namespace Solvane.Quorin.Core;

/// <summary>Milestones that are told once for each installation.</summary>
[Flags]
public enum AnalyticsOnceEvent
{
    /// <summary>
    /// The numbers are stored on the device as a sum, so each needs a bit of its own and must keep
    /// its meaning. A stored 3 says that Quest_FriendJoining and Quest_Multi were told.
    /// </summary>
    None = 0,
    Quest_FriendJoining = 1,
    Quest_Multi = 2,
    GuildBattle_ToGuildBattleField = 4,
    Bazaar_Buy = 8,
    Tutorial_HomeUnlocked = 16,
    Tutorial_DeckEditCompleted = 32,
}

/// <summary>Tells the analytics service of milestones, attributes and purchases.</summary>
public static class AnalyticsEvents
{
    private const string OnceEventKey = "__TessalStoredOnceEvent__";
    private const string ChapterKey = "__TessalStoredOnceEventQuestChapter__";
    private const string AttributesKey = "__TessalUserAttributesInitializedKey__";
    private const string QuestCategory = "任務";
    private const string TutorialCategory = "新手教學";

    private static readonly Logger logger = new("TessalAnalyticsEvent");

    private static bool initialized;

    /// <summary>Set it before <see cref="Initialize"/>.</summary>
    public static IAnalyticsService Service { get; set; } = new NoAnalyticsService();

    public static void Initialize()
    {
        if (!initialized)
        {
            // The flag is set only after Start returns, so a Start that throws can be tried again.
            Service.Start();
            initialized = true;
        }
    }

    /// <summary>Sets the first attributes of a new installation.</summary>
    public static void InitializeAttributes()
    {
        if (!Preferences.Has(AttributesKey))
        {
            SetPushOtherEnabled(SystemSettings.NewsNotificationEnable);
            SetAmazonUser(false);
            // Only the presence of the key counts, not its value. It is written after both
            // attributes are set.
            Preferences.SetInt(AttributesKey, 0);
        }
    }

    public static void SetPushOtherEnabled(bool enabled) => Service.SetAttribute("push_other", enabled ? "ON" : "OFF");

    public static void SetAmazonUser(bool isAmazonUser)
    {
        var value = isAmazonUser ? "Y" : "N";
        logger.Debug($"amazon_user: {value}");
        Service.SetAttribute("amazon_user", value);
    }

    public static void SetPower(int power)
    {
        // Zero and negative values are only logged, so the service keeps the attribute it had.
        if (power > 0)
        {
            Service.SetAttribute("power", $"{power}");
        }
        else
        {
            logger.Debug($"The power must be above 0, not {power}.");
        }
    }

    public static void Quest_FriendJoining() => SendOnce(AnalyticsOnceEvent.Quest_FriendJoining, QuestCategory, "亂入初次参加");

    public static void Quest_Multi() => SendOnce(AnalyticsOnceEvent.Quest_Multi, QuestCategory, "多人初次参加");

    public static void GuildBattle_ToGuildBattleField() => SendOnce(AnalyticsOnceEvent.GuildBattle_ToGuildBattleField, "公會戰", "前往戰場吧");

    public static void Bazaar_Buy() => SendOnce(AnalyticsOnceEvent.Bazaar_Buy, "市集", "購買");

    public static void Tutorial_HomeUnlocked() => SendOnce(AnalyticsOnceEvent.Tutorial_HomeUnlocked, TutorialCategory, "主畫面選單開放");

    public static void Tutorial_DeckEditCompleted() => SendOnce(AnalyticsOnceEvent.Tutorial_DeckEditCompleted, TutorialCategory, "編成教學結束");

    /// <summary>Once for each chapter, and once more for its hard form.</summary>
    public static void Quest_ChapterUnlocked(int chapterNumber, QuestDifficulty difficulty = QuestDifficulty.Normal)
    {
        if (!IsInitialized())
        {
            return;
        }

        var isHard = difficulty == QuestDifficulty.Hard;
        // Chapter 3 is kept as "3", its hard form as "3H", so the two are told independently.
        var chapter = $"{chapterNumber}{(isHard ? "H" : "")}";
        // Whole entries are compared, so "1" isn't taken for told because "11" is. Empty text
        // gives no entries.
        var told = Preferences.GetText(ChapterKey).Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (told.Contains(chapter))
        {
            logger.Debug($"Chapter {chapter} was told before.");
            return;
        }

        // Stored and flushed before sending: if the game stops in between, the event is lost
        // rather than told twice.
        Preferences.SetText(ChapterKey, string.Join(',', [.. told, chapter]));
        Preferences.Flush();
        Service.SendEvent(QuestCategory, $"{(isHard ? "困難" : "")}{chapterNumber}章解鎖");
    }

    public static void TrackPurchase(string productId, double price, string currency = "JPY") => Service.SendPurchase(productId, price, currency);

    public static void TrackSpend(string category, string name, int value)
    {
        ArgumentException.ThrowIfNullOrEmpty(category);
        Service.SendSpending(category, name, value);
    }

    private static void SendOnce(AnalyticsOnceEvent milestone, string category, string name)
    {
        var told = (AnalyticsOnceEvent)Preferences.GetInt(OnceEventKey);
        // Before Initialize nothing is stored either, so the milestone can still be told by a
        // later call.
        if (!IsInitialized() || told.HasFlag(milestone))
        {
            return;
        }

        // Adds one bit and keeps the others: 3 with Bazaar_Buy becomes 11. As with chapters, the
        // record is written before the event is sent.
        Preferences.SetInt(OnceEventKey, (int)(told | milestone));
        Preferences.Flush();
        logger.Debug($"{category} {name}");
        Service.SendEvent(category, name);
    }

    private static bool IsInitialized()
    {
        if (!initialized)
        {
            logger.Error("未Initialize");
        }

        return initialized;
    }
}
