using Solvane.Quorin.Areas.Quest.Scripts.Mission;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

public enum RewardType
{
    FirstClear,
    HardMission,
}

/// <summary>A line of a quest's row that tells what there is to win.</summary>
public sealed class Reward
{
    public Reward(UserQuestStatus status, SolvaneObjectResponse firstReward, bool isValid, Func<IObservable<Unit>> click, ClearReward[]? clearRewards, bool isLoop)
    {
        FirstRewardItem = SolvaneObjectBase.Create(firstReward);
        (Text, IsCompleted, IsValid, ClickEvent, ClearRewards, IsLoop) = (FirstRewardItem.NameWithNumText, status.IsCleared, isValid, click, clearRewards, isLoop);
    }

    public Reward(MissionLevelElement mission, bool isValid, Func<IObservable<Unit>> click) =>
        (RewardType, Text, IsCompleted, IsValid, ClickEvent) = (RewardType.HardMission, Term.Quest.AppearSecretSymbol.GetTerm(), mission.IsCompleted, isValid, click);

    public string Text { get; }

    public RewardType RewardType { get; }

    public bool IsCompleted { get; }

    public ISolvaneObject? FirstRewardItem { get; }

    /// <summary>The quest can be played.</summary>
    public bool IsValid { get; }

    public Func<IObservable<Unit>> ClickEvent { get; }

    /// <summary>What clearing the quest many times brings. If there are any, the line tells of the next of them.</summary>
    public ClearReward[]? ClearRewards { get; }

    public bool IsLoop { get; }
}

/// <summary>What a number of clears brings.</summary>
public sealed record ClearReward(int ClearNum, bool IsCompleted, ISolvaneObject RewardItem)
{
    /// <summary>Those that are given once, until all are earned; then those that repeat. The fewest clears come first.</summary>
    public static (ClearReward[]? Rewards, bool IsLoop) Of(int questId, QuestDifficulty difficulty)
    {
        var context = ApplicationContext.Current.User.QuestContext;
        var onetime = QuestClearOnetimeRewardMasterCache.GetLatestOnetimeMaster(questId, difficulty);
        var loop = QuestClearLoopRewardMasterCache.GetLatestLoopMaster(questId, difficulty);
        if (loop is not null && (onetime is null || context.IsClearedOnetime(onetime.QuestClearOnetimeRewardId)))
        {
            return (List(loop.QuestClearRewardItemId, context.LoopResponses.FirstOrDefault(status => status.QuestClearLoopRewardId == loop.QuestClearLoopRewardId)?.ClearNum), true);
        }

        return onetime is null
            ? (null, false)
            : (List(onetime.QuestClearRewardItemId, context.OnetimeResponses.FirstOrDefault(status => status.QuestClearOnetimeRewardId == onetime.QuestClearOnetimeRewardId)?.ClearNum), false);
    }

    private static ClearReward[] List(int itemSetId, int? clears) =>
    [
        .. from row in QuestClearRewardItemMasterCache.ByQuestClearRewardItemId[itemSetId]
           orderby row.ClearNum
           select new ClearReward(row.ClearNum, clears >= row.ClearNum, SolvaneObjectBase.Create(new() { ObjectCategory = row.ObjectCategory, ObjectId = row.ObjectId, Num = row.ObjectNum })),
    ];
}
