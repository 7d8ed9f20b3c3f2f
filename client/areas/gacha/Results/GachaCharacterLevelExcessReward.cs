using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaCharacterLevelExcessReward;

/// <summary>What characters brought in place of levels that they can't have. Each thing stands there once, with its sum.</summary>
public sealed class GachaCharacterLevelExcessReward
{
    public GachaCharacterLevelExcessReward(SolvaneObjectResponse[] rewardResponses) => ResetItems(rewardResponses);

    public ReactiveCollection<ISolvaneObject> RewardItems { get; } = [];

    public ReactiveCollection<(ISolvaneObject Item, int TotalNum)> RewardItemsWithTotalNum { get; } = [];

    public void ResetItems(SolvaneObjectResponse[] rewardResponses)
    {
        var sums = rewardResponses.Select(SolvaneObjectBase.Create)
            .GroupBy(static item => (item.ObjectCategory, item.ObjectId))
            .Select(static kind => (kind.First(), kind.Sum(static item => item.Num)))
            .ToArray();
        RewardItemsWithTotalNum.ReplaceAll(sums);
        RewardItems.ReplaceAll(Array.ConvertAll(sums, static sum => sum.Item1));
    }
}
