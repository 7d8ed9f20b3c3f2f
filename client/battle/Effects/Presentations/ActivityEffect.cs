using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Tells a member what has happened to it, for its views to show.</summary>
public sealed class ActivityEffect(TimeSpan startTime, IBattleMemberPresenter target, BattleActivityResponse activity) : PresentationEffectBase(startTime)
{
    protected override void Play() => target.Member?.ExecuteActivity(activity);
}

/// <summary>The moment in which a number appears and the gauges catch up with its frame.</summary>
public sealed class ShowNumberEffect(long tick, TimeSpan startTime, IBattleMemberPresenter targtet, BattleActivityResponse activity)
    : PresentationEffectBase(startTime)
{
    protected override void Play()
    {
        if (targtet.Member is { BattleField: { } battle } member)
        {
            member.ExecuteActivity(activity);
            battle.ApplyReservedParameters(tick);
        }
    }
}

/// <summary>Lets a status effect show that it acts, if the member still has it.</summary>
public sealed class StatusEffectOnExecuteEffect(TimeSpan startTime, IBattleMemberPresenter? target, int statusEffectId) : PresentationEffectBase(startTime)
{
    protected override void Play()
    {
        if (target?.Member is { BattleField: not null } member)
        {
            member.StatusEffect.StatusEffects.FirstOrDefault(status => status.StatusEffectId == statusEffectId)?.OnExecute();
        }
    }
}
