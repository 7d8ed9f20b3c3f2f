/*
 * Turns the server's messages into changes of the field, its players and its clocks.
 * OnFieldStateChanged is the centre: it remembers each state, and once the join is complete it
 * publishes the state, starts the end or leaves the scene. SubscribeGuildHub, called by the
 * constructor, handles the guild's other messages, while GetJoinStatusAsync supplies a snapshot
 * when updates start and when the application returns from the background.
 */
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

// What the server sends.
public abstract partial class GuildFieldBase<TField, TFrameResponse, TState>
{
    private static readonly Logger logger = new(typeof(TField).Name);
    /// <summary>
    /// Floor for reloaded waits only; waits that the hub announces live may be shorter.
    /// </summary>
    private static readonly TimeSpan shortestReserve = TimeSpan.FromSeconds(1);

    /// <summary>What the server said last. The views may not have stood then.</summary>
    private TState latestState;

    /// <summary>
    /// TState is generic, so the shared code can't name its values; each mode says here which of
    /// them play which part.
    /// </summary>
    protected abstract FieldStates States { get; }

    /// <summary>Follows the server's state, once the join is complete.</summary>
    public void OnFieldStateChanged(TState next)
    {
        // Stored before the check below, because OpenFieldAsync replays it when the views stand.
        // Returning first would lose a state that came during the build.
        latestState = next;
        if (!IsJoinCompleted.Value || IsFinished)
        {
            return;
        }

        logger.Verbose($"OnFieldStateChanged State={next}");
        var isFighting = next.Equals(States.Battle);
        // Called for every state that passes the check, even those that aren't published below,
        // such as WaitingForSync.
        FollowState(isFighting, next.Equals(States.WaitingForSync), next.Equals(States.Finishing) || next.Equals(States.Finished));
        if (isFighting || next.Equals(States.WaitingForStart))
        {
            // Only these two states are published directly. Finishing is set by Finish after the
            // outcome has been shown, and Finished by LeaveAsync, so watchers of State don't run
            // ahead of the presentation.
            state.Value = next;
        }
        else if (next.Equals(States.Finishing))
        {
            // A repeated Finishing does no harm, as EndBattle returns once IsClearOrGameOver is
            // set.
            EndBattle();
        }
        else if (next.Equals(States.Finished))
        {
            // If EndBattle is already showing the outcome, this waits for its cover; otherwise
            // LeaveAsync shows a cover at once. Either way the next scene takes over that display.
            LeaveAsync(SceneAfterEnd, isEndLeave: true).Subscribe();
        }
    }

    public void ReplayState() => OnFieldStateChanged(state.Value);

    public IObservable<Unit> ResurrectionCommandAsync(int memberId) => guildService.ResurrectionCommand(memberId).HandleBattleError(this);

    /// <summary>Shows the waits of those who have fallen. None is shorter than a second.</summary>
    public IObservable<Unit> ReloadResurrectionReserveStatus() => guildService.ReloadResurrectReserveStatus().Do(reserves =>
    {
        // A null answer counts as no reservations.
        foreach (var reserve in reserves ?? [])
        {
            StartResurrectionReserve(reserve, shortestReserve);
        }
    }).ToUnit();

    /// <summary>The field's time starts with what the server tells of the battle's course so far.</summary>
    protected override IObservable<Unit> OnBeforeUpdateStart() => GetJoinStatusAsync().Do(status =>
    {
        // Without a status, the clocks keep the values that InitializeCore took from the join.
        if (status is null)
        {
            return;
        }

        CurrentPlayer.ResetReservedSkill(status.Battle.ReserveMemberSkillIds);
        foreach (var (id, member) in status.Members)
        {
            // Follow gives null for an id that isn't a player here, and the parameters are then
            // skipped as well.
            Follow(id, member.IsConnected, member.IsAuto, member.IsFriendMemberResurrect)?.ImmediateUpdate(member.ParameterResponse.BattleMemberParameterResponse);
        }

        UpdateWaitingTime(status.Battle.WaitingTime);
        // The server counts in milliseconds: 90000 becomes a minute and a half.
        UpdateTimeLimit(TimeSpan.FromMilliseconds(status.Battle.TimeLimit));
    }).ToUnit();

    protected abstract IObservable<JoinStatus?> GetJoinStatusAsync();

    protected void OnWaitingForClientSync(bool isSpecialSkill, long executionId)
    {
        // Ordinary skills need no sync here, and a signal before the join is complete or after the
        // finish is dropped.
        if (isSpecialSkill && IsJoinCompleted.Value && !IsFinished)
        {
            SpecialSkillSync?.OnRecieveClientSync((int)executionId);
        }
    }

    private void SubscribeGuildHub()
    {
        // Joiners announced before the join is complete are dropped, not queued.
        On(guildService.OnOthersJoin().Where(_ => IsJoinCompleted.Value), joiner =>
            Follow(joiner.Id, joiner.Parameter.IsConnected, joiner.Parameter.IsAuto, joiner.IsFriendMemberResurrect));
        // With a floor of zero, a wait that has already run out doesn't become negative.
        On(guildService.OnResurrectionReserved().Where(_ => IsJoinCompleted.Value), reserve => StartResurrectionReserve(reserve, TimeSpan.Zero));
        On(guildService.OnClimaxHeal().Where(_ => IsListening), heals =>
        {
            // The message covers several members, but only the heal of the one whom the user
            // controls at that moment is played.
            if (Array.Find(heals, heal => heal.MemberId == CurrentPlayer.CurrentMemberId) is { } own)
            {
                Visual.PlayClimax(own);
            }
        });
    }

    /// <summary>The application's clocks stand while it is in the background, the server's go on.</summary>
    private void ObserveReturns() => On(
        Observable.ApplicationPause().Where(static isPaused => !isPaused).TakeUntil(IsBattleStarted.WhenTrue()).SelectMany(_ => GetJoinStatusAsync()),
        status =>
        {
            if (status is not null)
            {
                // Only the waiting time is corrected, since the watch stops as soon as the battle
                // starts.
                UpdateWaitingTime(status.Battle.WaitingTime);
            }
        });

    private void UpdateWaitingTime(double milliseconds) => WaitingTime.ForceUpdateRemainTimeMilliseconds(milliseconds);

    /// <summary>
    /// Copies the connection, auto and resurrection flags to the player and returns it, so that the
    /// caller can go on with it.
    /// </summary>
    private Player? Follow(int memberId, bool isConnected, bool isAuto, bool isFriendMemberResurrect)
    {
        // An id may be unknown or belong to a member that isn't a Player; both give null.
        if (FindMember(memberId) is not Player player)
        {
            return null;
        }

        player.UpdateIsConnected(isConnected);
        player.UpdateIsAuto(isAuto);
        player.UpdateIsFriendMemberResurrect(isFriendMemberResurrect);
        return player;
    }

    private void StartResurrectionReserve(ResurrectReserveStatusResponse reserve, TimeSpan shortest)
    {
        // Remain is in ticks of 100 nanoseconds: 5,000,000 are half a second, which a reload
        // raises to one second and a live message keeps.
        var remain = TimeSpan.FromTicks(reserve.Remain);
        (FindMember(reserve.MemberId) as Player)?.StartResurrectionReserve(remain < shortest ? shortest : remain, reserve.ReservedAllPlayerResurrect);
    }

    /// <summary>The states that mean something to the field.</summary>
    protected sealed record FieldStates(TState WaitingForStart, TState Battle, TState Finishing, TState Finished, TState WaitingForSync);

    /// <summary>What both kinds of hub tell of a battle's course.</summary>
    protected sealed record JoinStatus(IGuildFieldJoinStatus Battle, IEnumerable<(int Id, IGuildFieldJoinStatusDetail Detail)> Members)
    {
        /// <summary>
        /// A null battle means no status at all, whereas null details mean a status without
        /// members.
        /// </summary>
        public static JoinStatus? Of<TDetail>(IGuildFieldJoinStatus? battle, Dictionary<int, TDetail>? details)
            where TDetail : IGuildFieldJoinStatusDetail =>
            battle is null ? null : new(battle, (details ?? []).Select(static entry => (entry.Key, (IGuildFieldJoinStatusDetail)entry.Value)));
    }
}
