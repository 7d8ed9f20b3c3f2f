/*
 * Gives lookups over three lists of the master data: friend meter rewards, friend meter steps and
 * chat bots. Each class defines a table by its source list and row key, and its properties read
 * through that table. Finding a current reward takes two steps: the clock picks the set, then set
 * and count pick the row.
 */
using Solvane.Share.Responses.Chat;
using Talmet.Core;

namespace Solvane.Quorin.Data.Chat;

/// <summary>What playing with friends gives. The rewards come in sets, each in force from a date on.</summary>
public static class FriendMeterRewardMasterCache
{
    internal static readonly MasterTable<(int, int), FriendMeterRewardMasterResponse> Table =
        new(nameof(FriendMeterRewardMasterCache), data => data.FriendMeterRewardMasterResponse, reward => (reward.SelectId, reward.MaxCount));

    /// <summary>
    /// A set has one row for each MaxCount, so this index is read as groups.
    /// </summary>
    private static readonly TableIndex<int, FriendMeterRewardMasterResponse> bySet = Table.By(reward => reward.SelectId);
    /// <summary>
    /// With set 1 from Monday and set 2 from Friday, a lookup on Wednesday lands on set 1.
    /// </summary>
    private static readonly TableIndex<DateTime, FriendMeterRewardMasterResponse> byFromDate = Table.By(reward => reward.FromDate);

    public static IReadOnlyList<FriendMeterRewardMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<(int SelectId, int MaxCount), FriendMeterRewardMasterResponse> BySelectIdAndMaxCount => Table.Unique;

    public static ILookup<int, FriendMeterRewardMasterResponse> BySelectId => bySet.Groups;

    /// <summary>The set in force now.</summary>
    public static int SelectId => byFromDate.ClosestBelow(SystemClock.Now).SelectId;

    /// <summary>
    /// Needs the exact count within the current set; any other count gives null.
    /// </summary>
    public static FriendMeterRewardMasterResponse? ByMaxCount(int maxCount) => Table.Unique.GetValueOrDefault((SelectId, maxCount));
}

/// <summary>What it takes to fill the friend meter, which grows with every time that it was filled.</summary>
public static class FriendMeterCompletionMasterCache
{
    internal static readonly MasterTable<int, FriendMeterCompletionMasterResponse> Table =
        new(nameof(FriendMeterCompletionMasterCache), data => data.FriendMeterCompletionMasterResponse, step => step.CompletedTimesFrom);

    /// <summary>
    /// The last row has the highest start because the rows are in key order; an empty table throws
    /// here.
    /// </summary>
    public static int MaxCompletedTimesFrom => Table.All[^1].CompletedTimesFrom;

    /// <summary>
    /// Rows mark where a range starts: with rows from 0, 5 and 10, a count of 7 gets the row from
    /// 5.
    /// </summary>
    public static FriendMeterCompletionMasterResponse ByMaxCount(int maxCount) => Table.ClosestBelow(maxCount);
}

public static class ChatBotMasterCache
{
    internal static readonly MasterTable<int, ChatBotMasterResponse> Table =
        new(nameof(ChatBotMasterCache), data => data.ChatBotMasterResponses, bot => bot.Id);

    public static IReadOnlyDictionary<int, ChatBotMasterResponse> ById => Table.Unique;
}
