using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>What the player is to be told: of a meal, of rewards, of a better pot and of shared dishes.</summary>
public sealed class CookingPopUpInfos
{
    public CookingPopUpInfos()
    {
    }

    public CookingPopUpInfos(CookingRealTimeResponse response, long seq) => Update(response, seq);

    /// <summary>The last record that was put in, with its number.</summary>
    public CookingRealTimeResponse? RealTimeResponse { get; set; }

    public long SeqId { get; set; }

    public CookingEatInfoResponse? EatInfo { get; set; }

    public CookingRewardInfoResponse? RewardInfo { get; set; }

    public CookingLevelUpInfoResponse? LevelUpInfo { get; set; }

    public List<CookingShareInfoResponse> ShareInfo { get; set; } = [];

    /// <summary>Adds a later record. What it doesn't tell of stays.</summary>
    public void Update(CookingRealTimeResponse? response, long? seq)
    {
        if (response is null)
        {
            return;
        }

        (RealTimeResponse, SeqId) = (response, seq ?? SeqId);
        if (response.CookingPopUpInfo is { } news)
        {
            EatInfo = news.EatInfo ?? EatInfo;
            RewardInfo = news.RewardInfo ?? RewardInfo;
            LevelUpInfo = news.LevelUpInfo ?? LevelUpInfo;
            ShareInfo.AddRange(news.ShareInfo ?? []);
        }
    }

    public bool HasAnyInfo() =>
        EatInfo is not null || RewardInfo is { GuildReward: not null } or { UserReward: not null } || LevelUpInfo is not null || ShareInfo.Count > 0;

    public CookingPopUpInfos Clone() => new()
    {
        RealTimeResponse = RealTimeResponse,
        SeqId = SeqId,
        EatInfo = EatInfo,
        RewardInfo = RewardInfo,
        LevelUpInfo = LevelUpInfo,
        ShareInfo = [.. ShareInfo],
    };

    /// <summary>The record stays.</summary>
    public void Clear()
    {
        (EatInfo, RewardInfo, LevelUpInfo) = (null, null, null);
        ShareInfo.Clear();
    }
}
