using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Share.Logics.Battle;

/// <summary>Whom a skill's feature reaches.</summary>
public static class SkillTargets
{
    private const int SequenceSpan = 100;

    /// <summary>From 100 on, the last two digits of a master's number name an earlier feature.</summary>
    public static SkillTargetType TypeOf(int targetType) => targetType switch
    {
        >= 300 => SkillTargetType.Excluded,
        >= 200 => SkillTargetType.AimSequenceBegin,
        >= 100 => SkillTargetType.HitSequenceBegin,
        2 or 6 or 9 or 11 => (SkillTargetType)targetType,
        _ => SkillTargetType.Single,
    };

    public static bool IsEligible(TargetAliveType aliveType, bool isDead) => (aliveType & (isDead ? TargetAliveType.Dead : TargetAliveType.Alive)) != 0;

    /// <param name="feature">The feature that is about to act.</param>
    /// <param name="aim">The field as its executor sees it.</param>
    /// <param name="earlier">What the execution's earlier features did.</param>
    /// <param name="random">Picks where the executor has no preference.</param>
    public static T[] Choose<T>(CommandSkillFeatureMasterResponse feature, SkillAim<T> aim, IEnumerable<FeatureExecutionResponse> earlier, Random random)
        where T : class, ISkillTarget
    {
        var isHostile = (feature.TargetSideType & SkillTargetSideType.Enemies) != 0;
        var preferred = isHostile ? aim.EnemyTarget : aim.FriendTarget;
        var side = (isHostile ? aim.Opponents : aim.Friends).Where(Fits);
        switch (TypeOf(feature.TargetType))
        {
            case SkillTargetType.Self:
                return [aim.Executor];
            case SkillTargetType.All:
                return [.. side];
            case SkillTargetType.PartyMembersExceptSelf:
                return [.. aim.Friends.Where(member => member != aim.Executor && Fits(member))];
            case (SkillTargetType.HitSequenceBegin or SkillTargetType.AimSequenceBegin) and var type:
                return
                [
                    .. earlier
                        .Where(result => result.FeatureSequense == feature.TargetType % SequenceSpan)
                        .SelectMany(static result => result.MemberActivities)
                        .Where(activity => activity.IsHit || type == SkillTargetType.AimSequenceBegin)
                        .Select(activity => aim.Friends.Concat(aim.Opponents).FirstOrDefault(member => member.Id == activity.MemberId && Fits(member)))
                        .OfType<T>()
                        .Distinct(),
                ];
            case SkillTargetType.Double:
                var first = preferred is { IsDead: false } ? preferred : Pick(side);
                return first is null ? [] : Pick(side.Where(member => member != first)) is { } second ? [first, second] : [first];
            default:
                return (preferred is not null && Fits(preferred) ? preferred : Pick(side)) is { } only ? [only] : [];
        }

        bool Fits(T member) => IsEligible((TargetAliveType)feature.TargetAliveType, member.IsDead);

        T? Pick(IEnumerable<T> members) => members.ToArray() is { Length: > 0 } all ? all[random.Next(all.Length)] : null;
    }
}

/// <summary>A battle member, as far as choosing targets needs one.</summary>
public interface ISkillTarget
{
    int Id { get; }

    bool IsDead { get; }
}

/// <summary>Both sides as an executor sees them, and whom it prefers on each. The friends include the executor.</summary>
public readonly record struct SkillAim<T>(T Executor, IEnumerable<T> Friends, IEnumerable<T> Opponents, T? FriendTarget, T? EnemyTarget)
    where T : class, ISkillTarget;

public enum SkillTargetType
{
    Single = 1,
    All = 2,
    Self = 6,
    Double = 9,
    PartyMembersExceptSelf = 11,
    HitSequenceBegin = 100,
    AimSequenceBegin = 200,
    Excluded = 300,
}

[Flags]
public enum TargetAliveType
{
    None = 0,
    Alive = 1,
    Dead = 2,
    All = 3,
}
