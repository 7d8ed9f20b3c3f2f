/*
 * Simulates one member of the party, from choosing a skill to carrying it out. In a battle frame
 * the main loop first calls ExecuteSkill if a prepared skill is due, then CheckLifetime, then
 * PrepareAuto, which takes the head of the reserve list or lets a companion choose. Both routes
 * end in Prepare, which fills the single WaitingSkill slot and tells the views. ExecuteSkill, Stun
 * and ResetWaitingSkill empty that slot again. Waiting and recast run on the interactive clock, so
 * they stand still whenever the main loop stops it.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>The user, who uses what was reserved, or a companion, who uses any plain skill. No blow fells them.</summary>
public class TutorialPlayer : TutorialBattleMember
{
    private readonly TutorialQuestPlayerMasterResponse questPlayer;
    /// <summary>
    /// Spaces out a companion's own choices; reserved skills don't wait for it.
    /// </summary>
    private Timeout autoIntervalTimeout;

    public TutorialPlayer(TutorialQuestPlayerMasterResponse questPlayer, TutorialQuestBattleFieldMainLoop mainLoop)
        : base(questPlayer.FixedPosition, questPlayer.FixedPosition, mainLoop)
    {
        var master = (this.questPlayer = questPlayer).Player;
        (CurrentHp, MaxHp, CurrentMp, MaxMp) = (master.Hp, master.Hp, master.Mp, master.Mp);
        Power = new PowerResponse { Attack = master.Attack, Dexterity = master.Dexterity, Recovery = master.Recovery };
        CommandSkills = Array.ConvertAll(master.CommandSkills, skill => new TutorialCommandSkill(skill, this, master.CommandSkillFeatures));
        ModeSkill = new(this, master.ModeSkillId);
        // The first interval takes the constant, not the virtual property, so a derived class's
        // own interval counts only from its first executed skill.
        autoIntervalTimeout = Clock.Milliseconds(SkillPace.AutoIntervalMilliseconds);
        // Needs the main loop's StatusEffectMasters to be filled already. Ids without a master
        // there are passed over.
        foreach (var id in questPlayer.DefaultStatusEffectIds.Where(mainLoop.StatusEffectMasters.ContainsKey))
        {
            // Calling through base keeps a derived class's override from running before that
            // class's constructor body has.
            base.AttachStatusEffect(id, this, 0);
        }
    }

    public TutorialCommandSkill[] CommandSkills { get; }

    public TutorialModeSkill ModeSkill { get; }

    /// <summary>The next to prepare stands first. One that can't be prepared yet holds up the rest.</summary>
    public List<int> ReserveMemberSkillIds { get; private set; } = [];

    public ITutorialExecutableSkill? WaitingSkill { get; private set; }

    public bool IsUser => questPlayer.IsUser;

    public bool DelayAppear => questPlayer.DelayAppear;

    public virtual bool IsAuto => !IsUser;

    public override bool IsInMode => ModeSkill.IsMode;

    /// <summary>
    /// The main loop gives members for whom this is true the first turns of a frame.
    /// </summary>
    public override bool IsSpecialSkillReady => WaitStatus == WaitStatus.Ready && WaitingSkill is TutorialCommandSkill { SkillResponse.CommandSkillType: CommandSkillType.Spectacle };

    /// <summary>
    /// Looks at the head of the list alone, since that one holds up the rest. A command skill
    /// counts only if it costs TP, so one held back by another cost gives false, as does an empty
    /// list or an unknown id.
    /// </summary>
    protected override bool WaitsForTp => ReserveMemberSkillIds is [var head, ..] && (head == ModeSkill.MemberSkillId
        ? !ModeSkill.IsAffordable
        : Array.Exists(CommandSkills, skill => skill.MemberSkillId == head && skill is { CostsTp: true, IsAffordable: false }));

    protected virtual double AutoIntervalMilliseconds => SkillPace.AutoIntervalMilliseconds;

    /// <summary>
    /// Companions have no account and go out with 0.
    /// </summary>
    private uint Uid => IsUser ? ApplicationContext.Current.Uid : 0;

    /// <summary>
    /// Caps a blow so that 1 HP is left: at 30 HP a blow of 50 becomes 29, and at 1 HP it becomes
    /// 0. A negative amount passes through unchanged.
    /// </summary>
    public override void ReduceHp(int reduce) => base.ReduceHp(Math.Min(reduce, Math.Max(0, CurrentHp - 1)));

    /// <summary>
    /// Leaves out the skill that is already prepared, or it would be prepared again after its use.
    /// With nothing prepared, the comparison with null keeps all ids.
    /// </summary>
    public void SetReserveMemberSkillIds(int[] ids) => ReserveMemberSkillIds = [.. ids.Where(id => id != WaitingSkill?.MemberSkillId)];

    public void PrepareSkillByReserveIds()
    {
        if (ReserveMemberSkillIds is not [var head, ..])
        {
            return;
        }

        // The recast is waived while the script waits for a command, because the interactive clock
        // stands still then and the recast could never run out. The cost is not waived.
        if (Array.Find(CommandSkills, skill => skill.MemberSkillId == head) is { IsAffordable: true } command
            && (command.RecastTimeout.IsTimedOutAndTimmerRunning || MainLoop.BattleStatus == TutorialQuestBattleStatus.WaitInputCommand))
        {
            // Taking the head off lets the next id move up; left in place, it would be prepared
            // again later.
            ReserveMemberSkillIds.RemoveAt(0);
            PrepareCommandSkill(command);
            MainLoop.EventExecuter.InvokeTrigger(TutorialQuestBattleEventTriggerType.PrepareCommandSkill);
        }
        else if (head == ModeSkill.MemberSkillId && ModeSkill.IsAffordable
            && (ModeSkill.RecastTimeout.IsTimedOutAndTimmerRunning || MainLoop.BattleStatus == TutorialQuestBattleStatus.WaitInputMode))
        {
            ReserveMemberSkillIds.RemoveAt(0);
            // The mode skill has no wait. The recast time passed here is only shown, as its real
            // timeout restarts in Execute.
            Prepare(ModeSkill, 0, ModeSkill.Master.RecastTime);
            MainLoop.EventExecuter.InvokeTrigger(TutorialQuestBattleEventTriggerType.PrepareModeSkill);
        }
    }

    /// <summary>
    /// Skips the reserve list and the checks on cost and recast, and replaces whatever is waiting.
    /// An id that none of the command skills has throws.
    /// </summary>
    public override void ForcePrepareSkill(int skillId, int? forceWait) => PrepareCommandSkill(
        Array.Find(CommandSkills, skill => skill.CommandSkillId == skillId) ?? throw new ArgumentException($"SkillId id is not found in MemberSkills. id:{skillId}"));

    public override void PrepareAuto()
    {
        PrepareSkillByReserveIds();
        // Reserved skills go first, and WaitingSkill is tested afterwards because the call above
        // may have filled it. The user never gets past IsAuto here unless a derived class
        // overrides it.
        if (IsAuto && WaitingSkill is null && MainLoop.LetsMembersChoose && autoIntervalTimeout.IsTimedOutAndTimmerRunning
            && Choose(Array.FindAll(CommandSkills, static skill => skill.IsAffordable && skill.RecastTimeout.IsTimedOut)) is { } chosen)
        {
            PrepareCommandSkill(chosen);
        }
    }

    public override void ExecuteSkill(int executionId, TutorialBattleFrameResult frameResult)
    {
        // Something must be prepared; the main loop asks CanExecute before it calls.
        var skill = WaitingSkill!;
        // Empties the slot before the skill runs, so that nothing done during Execute sees it as
        // still waiting. The local variable keeps the skill at hand.
        Stun();
        skill.Execute(executionId, frameResult);
        (ExecutingSkill, autoIntervalTimeout) = (MainLoop.GlobalTimeCounter.Milliseconds(skill.Duration), Clock.Milliseconds(AutoIntervalMilliseconds));
        // Comes last, so the script hears of the skill once its effects are in place. The duration
        // set just above runs on the global clock, the pause before the next choice on the
        // interactive one.
        MainLoop.EventExecuter.SetExecuteSkillInfo(Id, skill.CommandSkillId);
    }

    /// <summary>
    /// Drops the prepared skill silently, without the recharge and the notice that
    /// ResetWaitingSkill adds.
    /// </summary>
    public override void Stun() => (WaitingSkill, WaitTimeout) = (null, null);

    /// <summary>Drops the prepared skill, which can be used again at once.</summary>
    public void ResetWaitingSkill()
    {
        // A waiting mode skill needs no recharge, since its recast starts only when it is
        // executed.
        if (WaitingSkill is TutorialCommandSkill skill)
        {
            skill.Charge();
            MainLoop.ServiceInvoker.Publish(new ExecutableSkillStatusResponse
            {
                BattleMemberId = Id,
                MemberSkillId = skill.MemberSkillId,
                Status = SkillStatus.Cancel | SkillStatus.ClearChargeTime,
                MessageIds = [],
            });
        }

        Stun();
    }

    public override void CheckLifetime(TutorialBattleFrameResult frameResult)
    {
        base.CheckLifetime(frameResult);
        // The end of the mode changes no other value, so the member is listed here for the views
        // to learn of it.
        if (ModeSkill.CheckAndUpdateTimeOut())
        {
            frameResult.UpdateMembers.Add(this);
        }
    }

    public override int? SetTarget(SkillTargetSideType sideType, int? targetId)
    {
        // What is published is the target the base settles on, not the one asked for.
        var target = base.SetTarget(sideType, targetId);
        MainLoop.ServiceInvoker.Publish(new TargetChangedResponse { MemberId = Id, TargetSideType = sideType, TargetId = target });
        return target;
    }

    public PlayerBattleMemberParameterResponse ToPlayerParameterResponse() =>
        new() { BattleMemberParameterResponse = ToParameterResponse(), EnemyFixTarget = GetFixedTarget()?.Id, IsConnected = IsUser, IsAuto = IsAuto };

    public BattleSelfParameterResponse ToSelfParameterResponse() =>
        new() { Uid = Uid, MemberId = Id, CommandSkills = Array.ConvertAll(CommandSkills, static skill => skill.ToDisplayResponse()) };

    /// <summary>
    /// Appearance types other than Unique and CommonCpu wear the avatar of the signed-in user.
    /// </summary>
    public PlayerResponse ToResponse() => new()
    {
        Id = Id,
        Name = questPlayer.Player.Name,
        Position = Position,
        Parameter = ToPlayerParameterResponse(),
        Type = BattleMemberType.Player,
        CommandSkills = questPlayer.Player.CommandSkills,
        SupportSkills = questPlayer.Player.SupportSkills,
        ModeSkill = ModeSkill.ToResponse(),
        IsCpuPlayer = !IsUser,
        Uid = Uid,
        JobId = questPlayer.Player.JobId,
        RoleType = questPlayer.Player.RoleType,
        AvatarInfo = questPlayer.Player.TutorialPlayerAppearanceType is TutorialPlayerAppearanceType.Unique or TutorialPlayerAppearanceType.CommonCpu
            ? questPlayer.Player.AvatarInfo
            : ApplicationContext.Current.User.AvatarInfo,
        AutoSerifTable = [],
        ElementResist = new(),
        StatusEffectResist = new(),
    };

    /// <summary>
    /// Picks at random among the usable skills of type Normal, and gives null when there are none,
    /// which leaves the member idle until a later frame.
    /// </summary>
    protected virtual TutorialCommandSkill? Choose(TutorialCommandSkill[] usable) =>
        Array.FindAll(usable, static skill => skill.SkillResponse.CommandSkillType == CommandSkillType.Normal) is { Length: > 0 } plain ? plain[MainLoop.Random.Next(plain.Length)] : null;

    private void PrepareCommandSkill(TutorialCommandSkill skill)
    {
        skill.BeginRecastWait();
        Prepare(skill, skill.GetWaitTime(), skill.GetRecastTime());
    }

    /// <summary>
    /// Both times are in seconds. Only waitTime drives the simulation; recastTime just goes to the
    /// views.
    /// </summary>
    private void Prepare(ITutorialExecutableSkill skill, int waitTime, int recastTime)
    {
        (WaitingSkill, WaitTimeout) = (skill, Clock.Seconds(waitTime));
        MainLoop.ServiceInvoker.Publish(new ExecutableSkillStatusResponse
        {
            BattleMemberId = Id,
            MemberSkillId = skill.MemberSkillId,
            WaitTime = waitTime,
            ChargeTime = recastTime,
            MessageIds = [],
        });
    }
}
