using Solvane.Quorin.Data.Chat;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>How much two friends have played together.</summary>
public sealed class FriendMeter(FriendMeterResponse response)
{
    public uint Uid { get; } = response.Uid;

    public uint FriendUid { get; } = response.FriendUid;

    public long FriendMeterId { get; } = response.FriendMeterId;

    /// <summary>The points since the meter was last full.</summary>
    public int Meter { get; } = response.Meter;

    /// <summary>How often it has been full.</summary>
    public int MaxCount { get; } = response.MaxCount;

    /// <summary>In percent.</summary>
    public float AchievementRatio => Meter * 100f / FriendMeterCompletionMasterCache.ByMaxCount(MaxCount).NeedPointsForCompletion;

    public static IObservable<FriendMeter> GetFriendMeter(uint friendUid) =>
        new SolvaneClient().Chat.GetFriendMeterAsync(friendUid).Select(static reply => new FriendMeter(reply));
}
