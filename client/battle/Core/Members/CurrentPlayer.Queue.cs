using Solvane.Quorin.Areas.Battle.Scripts.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts;

// The queue of reserved skills. It has no list of its own: each skill knows its number, and the server gets the whole after every change.
public partial class CurrentPlayer
{
    public int ReserveableCount => ApplicationContext.Current.User.UserStatusInfo.AdditionalSkillReserveCount.Value + 1;

    private IEnumerable<IReservableSkill> Skills => player.Value.ReservableSkills;

    /// <summary>Puts a skill at the end of the queue, if there is room.</summary>
    public virtual void PrepareOrReserveSkill(IReservableSkill skillToPrepare)
    {
        if (!Skills.Contains(skillToPrepare))
        {
            logger.Error($"{player.Value.Name}[ID:{CurrentMemberId}] doesn't have {skillToPrepare.Identifier}.");
            return;
        }

        var count = Skills.Count(static skill => skill.ReserveNo.Value.HasValue);
        if (skillToPrepare.WaitingMode.Value == WaitingMode.None && count < ReserveableCount)
        {
            Enqueue(skillToPrepare, count + 1);
            RotateReservedSkill(isWaitCancel: false, isReserveWaitingSkill: true);
        }
    }

    /// <summary>Closes the gaps in the queue and sends it.</summary>
    /// <param name="isWaitCancel">Also calls off the skill that is winding up, with its recast.</param>
    /// <param name="isReserveWaitingSkill">That skill then goes to the head of the queue.</param>
    public void RotateReservedSkill(bool isWaitCancel, bool isReserveWaitingSkill)
    {
        var queue = Skills.Select(static skill => (Skill: skill, IsWaiting: skill.WaitingMode.Value.IsWaiting()))
            .Where(entry => entry.IsWaiting ? isWaitCancel : entry.Skill.ReserveNo.Value.HasValue)
            .OrderBy(static entry => entry.IsWaiting ? 0 : entry.Skill.ReserveNo.Value)
            .ToArray();
        foreach (var (index, (skill, isWaiting)) in queue.Index())
        {
            if (isWaiting && skill is CommandSkill)
            {
                player.Value.CancelWaitingSkill(cancelReserved: false, withRecast: false);
            }

            if (isReserveWaitingSkill || !isWaiting)
            {
                Enqueue(skill, index + 1);
            }
        }

        SetAutoAndReserveSkill(chosenAuto ?? isAuto.Value);
    }

    /// <summary>Takes the queue over from the server, and sends nothing.</summary>
    public void ResetReservedSkill(Dictionary<int, int> reserveNoByReserveMemberSkillId)
    {
        foreach (var skill in Skills)
        {
            if (reserveNoByReserveMemberSkillId.TryGetValue(skill.MemberSkillId, out var number))
            {
                Enqueue(skill, number);
            }
            else if (!skill.WaitingMode.Value.IsWaiting())
            {
                skill.ReserveCancel();
            }
        }
    }

    /// <summary>Takes the queue over in this order. If the server has sent none, it stays as it is.</summary>
    public void ResetReservedSkill(int[]? memberSkillIds)
    {
        if (memberSkillIds is not null)
        {
            ResetReservedSkill(memberSkillIds.Index().ToDictionary(static entry => entry.Item, static entry => entry.Index + 1));
        }
    }

    /// <summary>Numbers the queue from 1 and gives its ids in order.</summary>
    public int[] GetReReserveMemberSkillIds()
    {
        var queue = Skills
            .Where(static skill => skill.WaitingMode.Value == WaitingMode.WaitingServer || (skill.WaitingMode.Value.IsReserve() && skill.ReserveNo.Value.HasValue))
            .Where(static skill => skill.CommandSkillType is not (CommandSkillType.DefaultActionOfAI or CommandSkillType.ForceAction))
            .OrderBy(static skill => skill.ReserveNo.Value)
            .ToArray();
        foreach (var (index, skill) in queue.Index())
        {
            skill.ReserveNo.Value = index + 1;
        }

        return Array.ConvertAll(queue, static skill => skill.MemberSkillId);
    }

    public void SetAutoAndReserveSkill(bool isAuto) => Run(playerOperationService.SetAutoAndReserveSkillAsync(isAuto, GetReReserveMemberSkillIds()));

    private void Enqueue(IReservableSkill skill, int number)
    {
        skill.WaitingMode.Value = skill.GetReserveMode(this);
        skill.ReserveNo.Value = number;
    }

    private void EmptyQueue()
    {
        foreach (var skill in Skills)
        {
            skill.ReserveCancel();
        }

        RotateReservedSkill(isWaitCancel: true, isReserveWaitingSkill: true);
    }
}
