using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

public sealed partial class CookingModel
{
    /// <summary>The next step of a ladder and the points that it still takes. There may be none after the last.</summary>
    public static (CookingRewardMasterResponse? Reward, int Need) GetNextRewardCore(int currentPoint, CookingRewardMasterResponse[] rewards)
    {
        if (rewards.Where(step => !step.IsLoop && step.Point > currentPoint).OrderBy(static step => step.Point).ThenBy(static step => step.RewardId).FirstOrDefault() is { } next)
        {
            return (next, next.Point - currentPoint);
        }

        var top = rewards.Where(static step => !step.IsLoop).Select(static step => step.Point).DefaultIfEmpty().Max();
        return Array.Find(rewards, static step => step is { IsLoop: true, Point: > 0 }) is { } loop ? (loop, loop.Point - ((currentPoint - top) % loop.Point)) : (null, 0);
    }

    public (CookingRewardMasterResponse? Reward, int Need) GetNextUserReward(int currentPoint) => GetNextRewardCore(currentPoint, UserRewardMasters);

    public (CookingRewardMasterResponse? Reward, int Need) GetNextGuildReward(int currentPoint) => GetNextRewardCore(currentPoint, GuildRewardMasters);

    public (CookingRewardMasterResponse? Reward, int Need) GetNextUnionReward(int currentPoint) => GetNextRewardCore(currentPoint, UnionRewardMasters);

    public IObservable<CookingPotChoiceResponse> GetPotChoiceResponse() => new SolvaneClient().Cooking.GetCookingPotChoiceAsync(Uid);

    /// <summary>Leads to the quests that drop a kind of material.</summary>
    public IObservable<Unit> SearchCookingMaterialDropQuestListAndNavigate(CookingMaterialCategory category) =>
        new SolvaneClient().Cooking.SearchQuestByCookingMaterialAsync(Uid, category, CookingRank.N, isUnionFood: false).SelectMany(static found => found.QuestList.Length > 0
            ? Navigation.NavigateAsync(new AccessoryMaterialQuestListSceneArgs(found.QuestList))
            : Navigation.TellAsync(Term.Accessory.MaterialQuestListEmptyTitle, Term.Accessory.MaterialQuestListEmptyContent));
}
