using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Data.Chat;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>The meter that the player shares with a friend or mate, and what filling it brings next.</summary>
public sealed class UserProfileFriendInfoPresenter : ScriptComponent
{
    [Stored]
    public Gauge FriendMeter { get; set; } = null!;

    [Stored]
    public TextElement RewardText { get; set; } = null!;

    /// <summary>The rewards come round again and again.</summary>
    public static ISolvaneObject? GetNextFriendMeterReward(int maxCount) =>
        FriendMeterRewardMasterCache.BySelectId[FriendMeterRewardMasterCache.SelectId].Count() is > 0 and var steps
        && FriendMeterRewardMasterCache.ByMaxCount((maxCount % steps) + 1) is { } row
            ? SolvaneObjectBase.Create(row.SolvaneObject)
            : null;

    public void SetFriend(ChatMember? member)
    {
        var meter = member is { IsFriend: true } or { IsGuildMember: true } or { IsUnionMember: true } ? member.FriendMeter : null;
        this.Show(meter is not null);
        if (meter is not null)
        {
            FriendMeter.Value.Value = Math.Min(100, meter.AchievementRatio);
            RewardText.Text = GetNextFriendMeterReward(meter.MaxCount) is { } reward ? reward.Name + reward.Num.AsCount() : Term.Shared.None.GetTerm();
        }
    }
}
