/*
 * Handles members who join or leave a running battle. An announcement makes BeginJoinOther build
 * the newcomer's view and keep it in arrivals; the server's sync request then runs CompleteJoin,
 * whose routine gets that view through WelcomeAsync, shows the newcomer, answers, and removes
 * whoever else held the position. LeaveOther is the way out. A change of the party also goes
 * through DropEpisode, which takes back a pending episode answer.
 */
using System.Collections;
using Assets.Scripts.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Share.HubResponses.Battle;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

// People who come and go while the battle runs.
public partial class QuestBattleField
{
    /// <summary>
    /// The first request plays the join, the second to seventh are ignored, and from the eighth on
    /// each is answered at once.
    /// </summary>
    private const int JoinRepeatsUntilAnswer = 7;
    private const double JoinPresentationSeconds = 5;
    private const double LeaveWaitSeconds = 3;

    /// <summary>By member id, the newcomers whose views are being built.</summary>
    private readonly Dictionary<int, IObservable<Player>> arrivals = [];
    private readonly WaitForSyncCounter completeJoinCounter = new();

    private IObservable<Player> BeginJoinOther(PlayerResponse joiner)
    {
        DropEpisode();
        if (arrivals.TryGetValue(joiner.Id, out var arrival))
        {
            return arrival;
        }

        if (Players.FindById(joiner.Id) is { } known)
        {
            return arrivals[joiner.Id] = Observable.Return(known);
        }

        var player = new Player(this, joiner, isFriendlyMember: true, isHost: false);
        // Stored before it runs, so a repeated announcement finds it above and adds no second
        // player. WelcomeAsync subscribes to the same entry later.
        arrival = arrivals[joiner.Id] = new LazyObservable<Player>(() => Players.AddMemberAsync(player).Do(_ => player.InitializeCommandSkill()).Select(_ => player));
        Run(arrival);
        return arrival;
    }

    private void CompleteJoin(int memberId)
    {
        var count = completeJoinCounter.Increment(memberId);
        if (count == 1)
        {
            Run(Observable.FromRoutine(() => CompleteJoinCore(memberId)).HandleBattleError(this));
        }
        else if (count > JoinRepeatsUntilAnswer)
        {
            BeginSendSync(QuestBattleSyncType.FriendlyJoin, memberId);
        }
    }

    private IEnumerator CompleteJoinCore(int memberId)
    {
        Pause(stopOperate: false, stopSkillReserve: true, stopSkillPrepare: true);
        yield return IsModelInitialized.WhenTrue().SelectMany(_ => CreateFieldAsync()).ToWait();
        var isOwn = memberId == CurrentPlayer.CurrentMemberId;
        var arrival = (isOwn ? Observable.Return(CurrentPlayer.Player.Value) : WelcomeAsync(memberId)).ToWait();
        yield return arrival;
        // There is no result when, for example, the server had no record of the member and
        // WelcomeAsync has called ForceLeave; the request then stays unanswered.
        if (arrival is not { HasResult: true, Result: var joiner })
        {
            yield break;
        }

        // Only the user's own join sets this, and |= never takes it back. It also lets through the
        // newcomers held in SubscribeHubs.
        IsJoinCompleted.Value |= isOwn;
        joiner.IsVisible.Value = true;
        LetPartySpeak();
        BeginSendSync(QuestBattleSyncType.FriendlyJoin, memberId);
        if (!isOwn)
        {
            joiner.PlayJoinVoice();
        }

        // Goes last, so the newcomer is visible and the answer under way before the former holder
        // of the position is removed.
        if (Players.Members.FirstOrDefault(player => player != joiner && player.Position == joiner.Position) is { } replaced)
        {
            yield return Players.RemoveMemberAsync(replaced.Id).ToWait();
        }
    }

    /// <summary>People have lines for each other. Whoever comes back to a running battle finds them there already.</summary>
    private void LetPartySpeak()
    {
        if (Players.Members.Count(static player => !player.IsCpuPlayer) > 1)
        {
            Array.ForEach([.. Players.Members], static player => player.StartWorkAutoSerifEngine());
        }
    }

    /// <summary>Gives the newcomer when they have made their entrance. The announcement may have been missed; then the server is asked.</summary>
    private IObservable<Player> WelcomeAsync(int memberId)
    {
        var arrival = arrivals.GetValueOrDefault(memberId) ?? Service.RequestPlayerResponseAsync(memberId).SelectMany(record =>
        {
            if (record is not null)
            {
                return BeginJoinOther(record);
            }

            ForceLeave();
            return Observable.Empty<Player>();
        });
        // The entry goes as soon as the view is there, so a member who leaves can be built anew on
        // a later join.
        return arrival
            .Do(_ => arrivals.Remove(memberId))
            .SelectMany(joiner => PresentAsync(new FriendlyJoinEventArgs(joiner), JoinPresentationSeconds).Select(_ => joiner));
    }

    private void LeaveOther(int memberId)
    {
        // Before the user's own join is complete the server is answered at once and the removal is
        // put off. Later the order is the reverse: wait for timelines, remove, then answer.
        if (!IsJoinCompleted.Value)
        {
            BeginSendSync(QuestBattleSyncType.FriendlyLeave, memberId);
            Run(IsJoinCompleted.WhenTrue().SelectMany(_ => Players.RemoveMemberAsync(memberId)));
            return;
        }

        if (memberId == CurrentPlayer.CurrentMemberId)
        {
            logger.Error($"Receive self leave for member ID [{memberId}].");
            return;
        }

        DropEpisode();
        Pause(stopOperate: false, stopSkillReserve: true, stopSkillPrepare: true);
        On(WaitForTimelinesAsync(LeaveWaitSeconds).SelectMany(_ => Players.RemoveMemberAsync(memberId)), _ => BeginSendSync(QuestBattleSyncType.FriendlyLeave, memberId));
    }

    /// <summary>The server asks for the episode again when the party has changed.</summary>
    private void DropEpisode()
    {
        // Ending the episode disposes its pending answer; clearing the set lets PlayEpisode show
        // an episode again that it has already played.
        EndEpisode();
        playedEpisodes.Clear();
    }
}
