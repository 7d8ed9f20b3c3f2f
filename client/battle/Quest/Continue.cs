/*
 * Offers the fallen user a way on. Two conditions, being down and the battle's state, drive the
 * visibility and the countdown, and from these follow the flags that say whether an item may be
 * used. RequestContinue sends the wish, but its outcome comes separately through the service's
 * OnContinue, which updates the counts and announces who rose. Giving up and retiring share
 * ConfirmAndRetire, which asks first and then tells the server.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>The user's choices when they have fallen: to raise somebody with an item while the offer stands, or to give up.</summary>
public sealed class Continue : BattleLogic
{
    /// <summary>
    /// After the server took the retirement, the request stays open this long unless the battle's
    /// end comes sooner.
    /// </summary>
    private const double RetireSeconds = 5;
    /// <summary>
    /// With an offer of 10 seconds, a tap is ignored at 10 and 9, heard from 8 down to 1, and too
    /// late at 0.
    /// </summary>
    private const int DeafSeconds = 2;

    private readonly QuestBattleField battle;
    private readonly IContinueService service;
    private readonly ReactiveProperty<int> leftContinueCount;
    private readonly ReactiveProperty<int> leftContinueItemCount;
    private readonly ReactiveProperty<bool> isContinueRequesting = new(false);
    private readonly Subject<int> successes = new();

    public Continue(QuestBattleUserResponse response, QuestBattleField field, IContinueService service)
    {
        (battle, this.service) = (field, service);
        (leftContinueCount, leftContinueItemCount) = (new(response.LeftContinueCount), new(response.LeftContinueItemCount));
        (IsUnlimited, IsImpossible) = (response.IsUnlimited, response.IsImpossible);

        // Only a real change counts, so going from one kind of dead to another doesn't restart the
        // countdown.
        var isDown = field.CurrentPlayer.GetDeadStatus().Select(IsDown).DistinctUntilChanged();
        IsContinueVisible = Latest(FlagStreams.All(isDown, field.IsClearOrGameOver.Not()));
        // While not counting, the empty stream sends nothing and the last number stays. Each new
        // start subscribes to CountDown afresh and so begins with the full time.
        ContinueLeftSeconds = Latest(FlagStreams.All(isDown, field.IsInteractive).Select(counts => counts ? CountDown() : Observable.Empty<int>()).Switch(), 0);

        // The offer takes the place of the skills, so a tap in its first moments was meant for one of them.
        var isHeard = ContinueLeftSeconds.Select(left => left > 0 && left <= field.QuestBattleParameters.ContinueWaitSeconds - DeafSeconds);
        // An unlimited battle disregards the count of continues, but CanItemContinue below still
        // asks for an item in hand.
        CanContinueInternal = Latest(FlagStreams.All(isDown, isHeard, leftContinueCount.Select(left => IsUnlimited || left > 0), isContinueRequesting.Not()));
        CanItemContinue = Latest(FlagStreams.All(CanContinueInternal, leftContinueItemCount.Select(static left => left > 0)));
        On(service.OnContinue(), ApplyContinueResponse);
    }

    public bool IsUnlimited { get; }

    /// <summary>The quest allows none.</summary>
    public bool IsImpossible { get; }

    public IReadOnlyReactiveProperty<int> LeftContinueCount => leftContinueCount;

    public IReadOnlyReactiveProperty<int> LeftContinueItemCount => leftContinueItemCount;

    /// <summary>Starts anew with each fall, and when a lost connection is back.</summary>
    public IReadOnlyReactiveProperty<int> ContinueLeftSeconds { get; }

    public IReadOnlyReactiveProperty<bool> IsContinueVisible { get; }

    public IReadOnlyReactiveProperty<bool> IsContinueRequesting => isContinueRequesting;

    public IReadOnlyReactiveProperty<bool> CanContinueInternal { get; }

    public IReadOnlyReactiveProperty<bool> CanItemContinue { get; }

    public IObservable<int> OnSuccessContinueMemberId => successes;

    public IReadOnlyReactiveCollection<Player> FriendSideMembers => battle.Players.Members;

    /// <summary>Dead, and not about to rise by themselves.</summary>
    public static bool IsDown(DeadStatus status) => status.Dead.IsDead() && !status.Dead.HasFlag(DeadType.ResurrectedIn);

    /// <summary>
    /// The member to raise may be another than the user, but has to be dead; the offer itself
    /// depends on the user being down.
    /// </summary>
    public bool CanContinue(QuestBattleContinueType continueType, Player? battleMember) =>
        continueType == QuestBattleContinueType.ContinueItem && CanItemContinue.Value && battleMember is { IsDead: true };

    public IObservable<Unit> RequestContinue(QuestBattleContinueType continueType, Player? battleMember)
    {
        // A refused request sends nothing and still completes like a sent one, so completion is no
        // sign of success; OnSuccessContinueMemberId is.
        if (battleMember is null || !CanContinue(continueType, battleMember))
        {
            return Observable.ReturnUnit();
        }

        // Closes CanContinueInternal against a second tap. It has to be set before the watch
        // below, which ends as soon as this is false.
        isContinueRequesting.Value = true;
        // Three things lower the flag: the member lives again, the server's response arrives
        // through TakeOver, or the call fails. A call that merely returns leaves it up.
        On(battleMember.IsDeadAsObservable().Not().WhenTrue().TakeUntil(isContinueRequesting.Not().WhenTrue()), _ => isContinueRequesting.Value = false);
        return service.ContinueAsync(new ContinueRequest { ContinueType = continueType, ResurrectMemberId = battleMember.Id })
            .Do(static _ => { }, _ => isContinueRequesting.Value = false);
    }

    public IObservable<Unit> RequestGiveupContinue() => ConfirmAndRetire(
        Term.Battle.GiveupPopupTitle, Term.Battle.GiveupPopupBody, Term.Battle.GiveupPopupOkButton, BattleLeaveReason.ContinueGiveup, IsContinueVisible);

    public IObservable<Unit> RequestRetire() => ConfirmAndRetire(
        Term.Battle.RetirePopupTitle, Term.Battle.RetirePopupBody, Term.Battle.RetirePopupOkButton, BattleLeaveReason.Retire, battle.CanOperateMenu);

    /// <summary>Follows the server, which has answered by now whatever was asked for.</summary>
    public void TakeOver(int continues, int items) => (leftContinueCount.Value, leftContinueItemCount.Value, isContinueRequesting.Value) = (continues, items, false);

    public void ReqeustOpenChat() => battle.CurrentPlayer.ReqeustOpenChat();

    /// <summary>
    /// The timeout belongs to the subscription and goes with it. The full number is sent at once,
    /// without waiting for the first change.
    /// </summary>
    private IObservable<int> CountDown()
    {
        var seconds = battle.QuestBattleParameters.ContinueWaitSeconds;
        return Observable.Using(() => battle.InteractiveTimeCounter.CreateTimeout(seconds), static offer => offer.OnRemainSecondsChanged()).StartWith(seconds);
    }

    private void ApplyContinueResponse(ContinueResponse response)
    {
        // The counts are taken even from a failed attempt, and the request is over before a
        // success is announced.
        TakeOver(response.LeftContinueCount, response.LeftContinueItemCount);
        // Someone who has risen meanwhile, or whose battle has ended, gets no announcement.
        if (response.IsSuccess && IsContinueVisible.Value)
        {
            successes.OnNext(response.MemberId);
        }
    }

    /// <param name="isOpen">The question is withdrawn when this ends.</param>
    private IObservable<Unit> ConfirmAndRetire(Term.Battle title, Term.Battle body, Term.Battle ok, BattleLeaveReason reason, IReadOnlyReactiveProperty<bool> isOpen)
    {
        if (!isOpen.Value)
        {
            return Observable.ReturnUnit();
        }

        // A "no" or a withdrawn question sends nothing to the server; the caller still gets one
        // value, from DefaultIfEmpty.
        return battle.AskToGiveUpAsync(title.GetTerm(), body.GetTerm(), ok.GetTerm(), isOpen.Not().WhenTrue())
            .Where(static isSure => isSure)
            .SelectMany(_ => service.RetireAsync(new RetireRequest { RetireReason = reason }).Delay(RetireSeconds).Merge(battle.IsClearOrGameOver.WhenTrue()).Take(1))
            .DefaultIfEmpty();
    }
}
