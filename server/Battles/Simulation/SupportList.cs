/*
 * Keeps a member's support skills, combined once at creation, and decides when they act. Passive
 * sums rates without any luck, Fire rolls the skills that give something at a given moment, and
 * Roll rolls those that alter a blow. Both rolling methods record what fired through Note, in a
 * list that the caller owns and can pass on to other members.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;

namespace Solvane.Server.Battles;

/// <summary>A member's support skills, one of each type. Those that only raise its status have done so before the battle.</summary>
internal sealed class SupportList(Member owner, IEnumerable<SupportSkillResponse> supports)
{
    private readonly SupportSkillInfo[] skills = [.. owner.Simulation.Book.Combine(supports)];

    public SupportSkillResponse[] ToRecords() => [.. skills.Select(static skill => new SupportSkillResponse { SupportSkillTypeId = skill.SupportSkillTypeId, Rate = skill.Rate })];

    /// <summary>What the skills with a feature add all the time, in basis points.</summary>
    public int Passive(SupportSkillFeatureType type) => skills.Where(skill => Array.Exists(skill.Features, feature => feature.FeatureType == type)).Sum(static skill => skill.LimitedRate());

    /// <summary>Rolls the skills that give their owner something at this moment.</summary>
    public void Fire(SupportSkillFireTiming timing, List<MemberSupportSkillExecutionsResponse> fired)
    {
        // Rolls stands last in the condition, so no chance is taken for a skill with another
        // timing or without a gift.
        foreach (var skill in skills)
        {
            if (skill.FireTiming == timing && Array.Exists(skill.Features, IsGift) && Rolls(skill))
            {
                // The gifts are handed out while this list is built, before Note runs. They take
                // effect even if Note finds the skill already listed.
                Note(skill, fired, [.. skill.Features.SelectMany(Give)]);
            }
        }
    }

    /// <summary>Rolls the skills with a feature that changes a blow, and sums the amounts of those that fire. None if none does.</summary>
    public int? Roll(SupportSkillFeatureType type, List<MemberSupportSkillExecutionsResponse> fired)
    {
        // Null means that nothing fired, which differs from a skill that fired with an amount of
        // 0. Two that fire with 500 and 300 give 800.
        int? sum = null;
        foreach (var skill in skills)
        {
            // Only the first feature of the type counts within a skill.
            if (Array.Find(skill.Features, feature => feature.FeatureType == type) is { } feature && Rolls(skill))
            {
                Note(skill, fired, []);
                sum = (sum ?? 0) + (feature.Param1 ?? 0);
            }
        }

        return sum;
    }

    private static bool IsGift(SupportSkillFeatureInfo feature) => feature.FeatureType
        is SupportSkillFeatureType.HpRecovery or SupportSkillFeatureType.MpRecovery or SupportSkillFeatureType.TpRecovery
        or SupportSkillFeatureType.BuffGrant or SupportSkillFeatureType.DebuffRemoval;

    /// <summary>
    /// The boost raises rolled chances only; Passive leaves it out.
    /// </summary>
    private bool Rolls(SupportSkillInfo skill) => owner.Simulation.Chance(skill.LimitedRate() + owner.Simulation.SupportBoost);

    /// <summary>
    /// Applies one feature to the owner and returns what there is to show. Buffs and removed
    /// debuffs return nothing here, nor do features that are no gift, which get this far when they
    /// share a skill with one.
    /// </summary>
    private BattleActivityResponse[] Give(SupportSkillFeatureInfo feature)
    {
        var amount = feature.Param1 ?? 0;
        owner.MarkChanged();
        switch (feature.FeatureType)
        {
            case SupportSkillFeatureType.HpRecovery:
                // Here the amount is a rate of maximum HP: 1,000 on 5,000 HP heals 500. For MP and
                // TP it is the points themselves.
                return [owner.Heal(RateUtil.Multiplication(owner.Status.MaxHp, amount), owner)];
            case SupportSkillFeatureType.MpRecovery:
                owner.Mp += amount;
                return [Activity.MpHeal(amount)];
            case SupportSkillFeatureType.TpRecovery:
                owner.Tp += amount;
                return [Activity.TpHeal(amount)];
            case SupportSkillFeatureType.BuffGrant:
                // For a buff the same parameter tells Attach what to attach.
                owner.Effects.Attach(amount, owner);
                return [];
            case SupportSkillFeatureType.DebuffRemoval:
                owner.Effects.RemoveOne(BuffDebuffType.Debuff);
                return [];
            default:
                return [];
        }
    }

    private void Note(SupportSkillInfo skill, List<MemberSupportSkillExecutionsResponse> fired, BattleActivityResponse[] activities)
    {
        // One entry per member, shared by all calls with the same list.
        var entry = fired.Find(entry => entry.MenberId == owner.Id);
        if (entry is null)
        {
            fired.Add(entry = new() { MenberId = owner.Id, SupportSkills = [] });
        }

        // A skill is listed once per entry and keeps the activities it was first noted with.
        if (!Array.Exists(entry.SupportSkills, known => known.SupportSkillTypeId == skill.SupportSkillTypeId))
        {
            entry.SupportSkills = [.. entry.SupportSkills, new() { ExecutorId = owner.Id, SupportSkillTypeId = skill.SupportSkillTypeId, Activities = activities }];
        }
    }
}
