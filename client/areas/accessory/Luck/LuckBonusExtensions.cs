using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

public static class LuckBonusExtensions
{
    /// <summary>What the steps add up to at some luck: one skill for each type, also for those that aren't reached yet.</summary>
    /// <param name="luck">None counts all steps.</param>
    public static SupportSkill[] SumAt(this AccessoryLuckBonusResponse[]? steps, int? luck) =>
    [
        .. (steps ?? []).GroupBy(static step => step.SupportSkillTypeId)
            .Select(type => new SupportSkill(type.Key, type.Where(step => step.IsReachedBy(luck)).Sum(static step => step.Rate))),
    ];

    public static bool IsReachedBy(this AccessoryLuckBonusResponse step, int? luck) => luck is null || luck >= step.LuckFrom;
}
