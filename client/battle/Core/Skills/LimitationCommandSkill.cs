/*
 * Adds to a command skill a flag for whether the battle's situation allows it. Initialize feeds
 * isUsable, either from the state of the side or, for a skill limited by count, with a constant
 * true. While it is false, Withdraw takes the skill out of the user's queue.
 */
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

/// <summary>A skill that only some situations allow. It leaves the queue when the situation has passed.</summary>
public sealed class LimitationCommandSkill : CommandSkill
{
    private readonly ReactiveProperty<bool> isUsable = new(false);

    public LimitationCommandSkill(BattleMember battleMember, CommandSkillResponse response)
        : base(battleMember, response)
    {
        // Other limitation types fail here, so Initialize has just these two to tell apart.
        if (LimitationType is not (CommandSkillLimitationType.Sucide or CommandSkillLimitationType.ExecutionCountLimit))
        {
            throw new ArgumentException(LimitationType == CommandSkillLimitationType.None ? "ConditionType is None" : "default", nameof(response));
        }
    }

    public IReadOnlyReactiveProperty<bool> IsUsable => isUsable;

    public override void Initialize()
    {
        // Executions are counted by the server, which then makes the skill inactive.
        On(LimitationType == CommandSkillLimitationType.Sucide ? IsLastStanding() : Observable.Return(true), value => isUsable.Value = value);
        On(isUsable.Where(static value => !value), _ => Withdraw());
    }

    /// <summary>
    /// True while the others on the side are dead, this member is alive and the field allows
    /// sacrifice. Members is read once, so the side must be complete by then.
    /// </summary>
    private IObservable<bool> IsLastStanding() => FlagStreams.All(
        BattleMember.BattleField.FriendSide.Members.Where(member => member != BattleMember).Select(static member => member.IsDeadAsObservable())
            .Append(BattleMember.IsDeadAsObservable().Not())
            .Append(BattleMember.BattleField.AllowsSacrifice));

    private void Withdraw()
    {
        var user = BattleMember.BattleField.CurrentPlayer;
        if (user.Player.Value == BattleMember)
        {
            this.ReserveCancel();
            user.RotateReservedSkill(isWaitCancel: false, isReserveWaitingSkill: true);
        }
    }
}
