/*
 * Connects the user to the member they play: it offers that member's state as streams and sends
 * the user's wishes to the server. Follow resubscribes whenever player changes, so a view stays
 * subscribed while SwitchOperationPlayer swaps the member. Requests go out through
 * playerOperationService; auto and the skills' data change when UpdateSelfParameter brings the
 * server's record. The constructor ties cancelled reservations, death and a return to the battle
 * to the queue methods, which then send the whole queue.
 */
using Grpc.Core;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Menu.Scripts.Emotion;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The user in a battle: the member they play, and what they can ask of the server.</summary>
public partial class CurrentPlayer : BattleLogic
{
    private const float ReadingSeconds = 4;

    private static readonly Logger logger = new(nameof(CurrentPlayer));

    private readonly ReactiveProperty<Player> player;
    private readonly IPlayerOperationService playerOperationService;
    private readonly ReactiveProperty<bool> isAuto;
    private readonly ReactiveProperty<int?> tryingSelectTarget = new((int?)null);
    private readonly Subject<Unit> chatOpenRequests = new();
    private readonly Subject<int> stoneTaps = new();
    private readonly Subject<IReadOnlyList<CommandSkill>> commandSkillChanges = new();
    /// <summary>
    /// Holds the timer that closes the detail. A new timer replaces the old one, so the four
    /// seconds count from the last request, and choosing a skill cancels it.
    /// </summary>
    private readonly SerialDisposable reading = new();

    /// <summary>What the user has chosen and the server hasn't confirmed. A queue that is sent meanwhile must not take it back.</summary>
    private bool? chosenAuto;

    public CurrentPlayer(Player player, BattleField battleField, bool isAuto, IPlayerOperationService playerOperationService)
    {
        this.player = new(player);
        (this.isAuto, chosenAuto) = (new(isAuto), isAuto);
        // Needed before the subscriptions below: if the member is dead already, EmptyQueue runs as
        // soon as it is subscribed and sends through this service.
        this.playerOperationService = playerOperationService;
        (BattleField, Uid) = (battleField, player.Uid);
        CommandSkills = new(player.CommandSkills);
        CenterLayoutButtons = new(GetCenterLayoutCommandSkills(player));
        ModeSkill = Latest(this.player.Select(static member => member.ModeSkill));
        RoleType = Latest(this.player.Select(static member => member.RoleType));

        var selections = Follow(static member => member.CommandSkills.Select(static skill => skill.OnDetailSelectedAsObservable).Merge());
        DetailedCommandSkill = Latest<CommandSkill?>(selections, player.CommandSkills.FirstOrDefault());
        // Starts with the first skill through Take(1), which gives nothing for a member without
        // skills, so no null is read.
        ViewingDetailCommandSkill = selections.StartWith(player.CommandSkills.Take(1)).Select(static skill => skill.Viewable!);
        Own(reading);
        // Cancels a pending close before it opens the detail, or the old timer would shut the
        // newly chosen one.
        On(selections, _ => (reading.Disposable, IsCommandSkillDetailVisible.Value) = (null, true));
        On(battleField.CanOperateMenu.Where(static canOperate => !canOperate), _ => IsCommandSkillDetailVisible.Value = false);

        // Skips the first value because the constructor has already filled both collections from
        // it.
        On(this.player.Skip(1), ShowSkillsOf);
        On(Follow(static member => member.ReservableSkills.Select(static skill => skill.OnReserveCanceled()).Merge()), _ => RotateReservedSkill(false, true));
        // Follow gives the current status on subscribing too, so switching to a member who is dead
        // empties that member's queue as well.
        On(GetDeadStatus().Where(static status => status.Dead.IsDead()), _ => EmptyQueue());

        // While somebody is away, the server lets go of their queue.
        On(battleField.IsInteractive.Skip(1).Where(static isBack => isBack), _ => RotateReservedSkill(isWaitCancel: false, isReserveWaitingSkill: true));
        // The setting is in milliseconds and the operator gets seconds: 300 becomes 0.3. Taps
        // within that time of an accepted one are dropped, and Switch lets go of an unanswered
        // attempt when the next begins.
        On(
            stoneTaps.ThrottleFirst(battleField.Parameters.StoneLockTryBreakIntervalMilliSeconds / 1000.0).Select(TryBreakStoneLockCore).Switch(),
            static answer => answer.Skill?.UpdateStoneLockLevel(answer.Level));
    }

    public BattleField BattleField { get; }

    /// <summary>The user's, whomever they play.</summary>
    public uint Uid { get; }

    public IReadOnlyReactiveProperty<Player> Player => player;

    public int CurrentMemberId => player.Value.Id;

    /// <summary>As the server last confirmed it.</summary>
    public IReadOnlyReactiveProperty<bool> IsAuto => isAuto;

    /// <summary>The member that the user last asked to aim at.</summary>
    public IReadOnlyReactiveProperty<int?> TryingSelectTarget => tryingSelectTarget;

    public ReactiveCollection<CommandSkill> CommandSkills { get; }

    /// <summary>The user now plays a member with other skills.</summary>
    public IObservable<IReadOnlyList<CommandSkill>> OnChangedCommandSkill => commandSkillChanges;

    public ReactiveCollection<CommandSkillButtonPresenterArgs> CenterLayoutButtons { get; }

    public ReactiveProperty<bool> IsCommandSkillDetailVisible { get; } = new(false);

    public IReadOnlyReactiveProperty<CommandSkill?> DetailedCommandSkill { get; }

    public IObservable<ViewableCommandSkill> ViewingDetailCommandSkill { get; }

    public IReadOnlyReactiveProperty<ModeSkill?> ModeSkill { get; }

    public IReadOnlyReactiveProperty<RoleType> RoleType { get; }

    public int? FixTargetMemberId => player.Value.FixTargetMemberId;

    public IObservable<Unit> ChatOpenRequested => chatOpenRequests;

    /// <summary>Leaves time to read what a skill does, when a click that is over has asked for it.</summary>
    public void CloseSkillDetailLater() => reading.Disposable = Observable.Timer(ReadingSeconds).Subscribe(_ => IsCommandSkillDetailVisible.Value = false);

    public IObservable<int> GetCurrentMp() => Follow(static member => member.CurrentMp);

    public IObservable<int> GetMaxMp() => Follow(static member => member.MaxMp);

    public IObservable<int> GetCurrentTp() => Follow(static member => member.CurrentTp);

    public IObservable<bool> GetIsInMode() => Follow(static member => member.IsInMode);

    public IObservable<int> GetInModeRemainSeconds() => Follow(static member => member.InModeRemainSeconds);

    public IObservable<DeadStatus> GetDeadStatus() => Follow(static member => member.DeadStatus);

    public IObservable<BattleMember?> NonFixedEnemyTarget() => EnemyTargetWhile(isFixed: false);

    public IObservable<BattleMember?> FixedEnemyTarget() => EnemyTargetWhile(isFixed: true);

    public IObservable<BattleMember?> FriendTarget() => Follow(static member => member.FriendTarget);

    public IObservable<bool> IsModeSkillRecastingAsObservable() => ModeSkillIsChargingAsObservable();

    public IObservable<bool> IsModeSkillReservedAsObservable() => ModeSkillWaitingModeAsObservable().Select(static mode => mode.IsReserve());

    public IObservable<int?> ModeSkillReserveNoAsObservable() => FollowModeSkill(static skill => skill.ReserveNo);

    public IObservable<Timeout?> ModeSkillRecastAsObservable() => FollowModeSkill(static skill => skill.Recast);

    public IObservable<WaitingMode> ModeSkillWaitingModeAsObservable() => FollowModeSkill(static skill => skill.WaitingMode);

    public IObservable<bool> ModeSkillIsChargingAsObservable() => FollowModeSkill(static skill => skill.IsCharging);

    public IObservable<bool> ModeSkillHasEnoughPointAsObservable() => FollowModeSkill(static skill => skill.HasEnoughPoint);

    /// <summary>
    /// Leaves out the state found on subscribing, and again after each change of member; later
    /// changes come through.
    /// </summary>
    public IObservable<bool> ModeSkillIsHighlightedForTutorialAsObservable() => FollowModeSkill(static skill => skill.IsHighlighted.Skip(1));

    public CommandSkillButtonPresenterArgs[] GetCenterLayoutCommandSkills(Player player) =>
    [
        .. player.CommandSkills.Where(static skill => skill.IsCenterLayoutButton).OrderBy(static skill => skill.Position)
            .Select(skill => new CommandSkillButtonPresenterArgs { CommandSkill = skill, CurrentPlayer = this }),
    ];

    /// <summary>
    /// The flags change before player does, because that assignment sets off ShowSkillsOf and the
    /// followed streams, which then find the flags right. Switching to the same member ends with
    /// its flag true and notifies nobody.
    /// </summary>
    public void SwitchOperationPlayer(Player targetPlayer)
    {
        player.Value.IsCurrentPlayer = false;
        targetPlayer.IsCurrentPlayer = true;
        player.Value = targetPlayer;
    }

    public void UpdateSelfParameter(BattleSelfParameterResponse selfResponse, bool resetChargeTime)
    {
        // A record of a member other than the one being played is dropped whole, its auto setting
        // included.
        if (selfResponse.MemberId != CurrentMemberId)
        {
            return;
        }

        isAuto.Value = selfResponse.IsManuallyAuto;
        // The choice stays pending until the server agrees: after choosing true, a record with
        // false leaves it at true, and one with true sets it to null.
        chosenAuto = chosenAuto == isAuto.Value ? null : chosenAuto;
        foreach (var record in selfResponse.CommandSkills ?? [])
        {
            UpdateSkill(record, resetChargeTime);
        }
    }

    public void ToggleAuto()
    {
        // Kept first, because a queue sent before the answer has to carry it. It flips the
        // confirmed value, so a second press before the answer asks for the same again.
        chosenAuto = !isAuto.Value;
        BattleField.RememberAuto(chosenAuto.Value);
        SetAutoAndReserveSkill(chosenAuto.Value);
    }

    /// <summary>Aims at a member, or stops aiming at it. The target changes when the server says so.</summary>
    public void ToggleOrSetTarget(BattleMember target)
    {
        var side = player.Value.GeTargetSideType(target);
        // Refuses before anything is sent or announced. Being dead rules out a target on the
        // enemies' side, but not on another.
        if (!BattleField.CanSetTarget.Value || (side == SkillTargetSideType.Enemies && target.IsDead))
        {
            return;
        }

        // Choosing the present target again asks the server to let go of it, and
        // TryingSelectTarget isn't touched.
        if (player.Value.TargetOf(side).Value == target)
        {
            Run(playerOperationService.RemoveTargetAsync(side));
            return;
        }

        // The same wrong choice twice is told of twice.
        tryingSelectTarget.SetValueAndForceNotify(target.Id);
        Run(playerOperationService.SetTargetAsync(side, target.Id));
    }

    public void ClearTryingSelectTarget() => tryingSelectTarget.Value = null;

    public void TryBreakStoneLock(int memberSkillId) => stoneTaps.OnNext(memberSkillId);

    public void RequestEmote(Emotion emotion) => Run(BattleField.Emote(emotion.EmotionId));

    public void ReqeustOpenChat() => chatOpenRequests.OnNext(Unit.Default);

    public void OnBattleStart()
    {
        foreach (var skill in player.Value.ReservableSkills)
        {
            skill.OnBattleStart();
        }
    }

    /// <summary>Has the skills recharge as long as the server says.</summary>
    public void TakeOverRecasts(PlayerResponse record)
    {
        foreach (var skill in record.CommandSkills)
        {
            player.Value.CommandSkillByMemberSkillId.GetValueOrDefault(skill.MemberSkillId)?.TakeOverRecast(skill.CurrentChargeTimeSeconds);
        }

        // Without a mode skill the argument isn't evaluated either, so record.ModeSkill may then
        // be null.
        player.Value.ModeSkill?.TakeOverRecast(record.ModeSkill.CurrentChargeTimeSeconds);
    }

    /// <summary>A stream of whoever the user plays at the moment.</summary>
    private IObservable<T> Follow<T>(Func<Player, IObservable<T>> select) => player.Select(select).Switch();

    /// <summary>
    /// A member without a mode skill gives an empty stream: subscribers hear nothing and keep the
    /// value of the member before until one with a mode skill is played.
    /// </summary>
    private IObservable<T> FollowModeSkill<T>(Func<ModeSkill, IObservable<T>> select) =>
        Follow(member => member.ModeSkill is { } skill ? select(skill) : Observable.Empty<T>());

    /// <summary>
    /// Splits the one target between two streams: while the member is taunted, the fixed stream
    /// gives the target and the other null, and the reverse otherwise.
    /// </summary>
    private IObservable<BattleMember?> EnemyTargetWhile(bool isFixed) =>
        Follow(member => member.IsTargetFixed.CombineLatest(member.EnemyTarget, (isTaunted, target) => isTaunted == isFixed ? target : null));

    private void ShowSkillsOf(Player member)
    {
        CommandSkills.Clear();
        Array.ForEach([.. member.CommandSkills], CommandSkills.Add);
        // Sent when the skills are all in place, but CenterLayoutButtons still holds the buttons
        // from before. Listeners get the live collection, not a copy: whoever keeps it sees the
        // next switch too.
        commandSkillChanges.OnNext(CommandSkills);
        CenterLayoutButtons.Clear();
        Array.ForEach(GetCenterLayoutCommandSkills(member), CenterLayoutButtons.Add);
    }

    private void UpdateSkill(CommandSkillParameterResponse record, bool resetChargeTime)
    {
        if (!player.Value.CommandSkillByMemberSkillId.TryGetValue(record.MemberSkillId, out var skill))
        {
            logger.WarningFormat("CommandSkill in memberSkillId[{0}] is not found.", record.MemberSkillId);
            return;
        }

        // Another skill under the same member skill id means that the record doesn't describe this
        // one, so none of its values are taken over.
        if (skill.CommandSkillId != record.CommandSkillId)
        {
            logger.WarningFormat(
                "CommandSkill in memberSkillId[{0}] has different CommandSkillId at server[{1}] and at client[{2}].",
                record.MemberSkillId, record.CommandSkillId, skill.CommandSkillId);
            return;
        }

        skill.UpdateDisplayData(record);
        // The charge changes only when the caller asks for it and the record carries a time; the
        // display data is taken over either way.
        if (resetChargeTime && record.CurrentChargeTime is { } left)
        {
            skill.SetChargeTime(record.RecastTime, (float)left.TotalSeconds);
        }
    }

    /// <summary>A tap that gets lost costs nothing: the player just taps again.</summary>
    private IObservable<(CommandSkill? Skill, StoneLockReleaseLevelType Level)> TryBreakStoneLockCore(int memberSkillId)
    {
        var skill = player.Value.CommandSkillByMemberSkillId.GetValueOrDefault(memberSkillId);
        // Told at once, before the server answers. An unknown id skips this, yet is still sent.
        skill?.TryStoneLockBreak();
        // The skill is looked up at the tap, so the answer goes to it even after a switch of
        // member. RpcException is caught inside this inner stream, because an error let through
        // would end the subscription for all later taps; other exceptions do pass. An answer
        // without a level changes nothing.
        return playerOperationService.TryBreakStoneLockAsync(memberSkillId)
            .Catch((RpcException lost) => Observable.Empty<StoneLockReleaseLevelType?>().Do(static _ => { }, () => logger.Warning(lost)))
            .Where(static level => level.HasValue)
            .Select(level => (skill, level!.Value));
    }
}
