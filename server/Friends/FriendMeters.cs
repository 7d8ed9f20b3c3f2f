using Solvane.Server.Battles;
using Solvane.Share.Responses.Battle;

namespace Solvane.Server;

/// <summary>Friends and mates who clear quests together fill a meter. Each time that it is full it brings a gift.</summary>
internal sealed class FriendMeters(GiftBoxes gifts, GameTables tables, Calendar calendar) : IHears<QuestBattleEnded>
{
    public const int MostQuestsInDay = 10;

    public void Hear(QuestBattleEnded happening)
    {
        if (happening.Result is { IsClear: true } result)
        {
            foreach (var other in result.Users.Where(static user => user.UserData.PlayerRelationshipFlags != PlayerRelationshipFlags.None))
            {
                Grow(happening.Player, other);
            }
        }
    }

    private void Grow(Player player, BattleResultUserInfoResponse other)
    {
        var (meters, user) = (player.Circle.Meters, other.UserData.User);
        var meter = meters[user.Uid] = meters.GetValueOrDefault(user.Uid) ?? new();
        (meter.Day, meter.QuestsOfDay) = (calendar.Today, meter.Day == calendar.Today ? meter.QuestsOfDay : 0);
        (other.MeterBefor, other.MeterMaxCountBefor) = (meter.Points, meter.Completions);
        if (meter.QuestsOfDay < MostQuestsInDay)
        {
            var step = tables.Master.FriendMeterCompletionMasterResponse.Where(row => row.CompletedTimesFrom <= meter.Completions).MaxBy(static row => row.CompletedTimesFrom)!;
            meter.QuestsOfDay++;
            meter.Points += step.PointsPerQuest;
            if (meter.Points >= step.NeedPointsForCompletion)
            {
                gifts.Send(player, $"和{user.Name}的好友度報酬", RewardAfter(meter.Completions));
                (meter.Points, meter.Completions) = (0, meter.Completions + 1);
            }
        }

        (other.MeterAfter, other.MeterMaxCountAfter, other.MeterHasCompletedTodaysPoints) = (meter.Points, meter.Completions, meter.QuestsOfDay >= MostQuestsInDay);
    }

    /// <summary>After the last of the rewards in force they begin anew.</summary>
    private Reward RewardAfter(int completions)
    {
        var all = tables.Master.FriendMeterRewardMasterResponse;
        var selectId = all.Where(row => row.FromDate <= calendar.Now).MaxBy(static row => row.FromDate)!.SelectId;
        var rewards = all.Where(row => row.SelectId == selectId).OrderBy(static row => row.MaxCount).ToArray();
        return rewards[completions % rewards.Length].SolvaneObject;
    }
}
