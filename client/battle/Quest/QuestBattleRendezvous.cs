/*
 * Counts down the seconds before a quest battle starts and passes on the wish to extend that wait
 * or end it. The constructor ties the clock to the field's state; SetupForQuest then brings the
 * server's time and, for the host, the service that carries requests. Extending and starting
 * change nothing here themselves: clock and flag are set through SetLeftMilliseconds.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>The wait for others before a battle starts. The host can cut it short, or extend it once near its end.</summary>
public sealed class QuestBattleRendezvous : BattleLogic
{
    private const float ExtendBelowSeconds = 10;

    private static readonly Logger logger = new(nameof(QuestBattleRendezvous));

    private readonly ReactiveProperty<float> waitForStartSeconds = new(60f);
    private readonly ReactiveProperty<bool> waitForStartExtended = new(false);
    /// <summary>
    /// Null for guests, and for everybody until SetupForQuest has run; both requests are then
    /// refused.
    /// </summary>
    private IWaitingForStartService? hostService;

    public QuestBattleRendezvous(IReadOnlyReactiveProperty<QuestBattleFieldState> state)
    {
        // Greeting a newcomer doesn't end the wait, but holds its clock.
        var isCounting = state.Select(static value => value == QuestBattleFieldState.WaitingForStart);
        // WaitingForSync is skipped, so entering it keeps the last visibility, while isCounting
        // turns false and stops the clock.
        IsVisible = Latest(state.Where(static value => value != QuestBattleFieldState.WaitingForSync).Select(static value => value == QuestBattleFieldState.WaitingForStart), false);
        // The bound is strict: at 10 seconds ExtendOrStartImmediate still starts the battle, at
        // 9.9 it extends, unless that was done before.
        CanExtendWaitForStart = Latest(FlagStreams.All(waitForStartSeconds.Select(static left => left < ExtendBelowSeconds), waitForStartExtended.Not()));
        // Switch swaps the per-frame ticks for an empty stream when the state changes, and the
        // clock stops at 0.
        On(
            isCounting.Select(static isWaiting => isWaiting ? Observable.EveryUpdate() : Observable.Empty<long>()).Switch(),
            _ => waitForStartSeconds.Value = Math.Max(0, waitForStartSeconds.Value - Time.DeltaTime));
    }

    public IReadOnlyReactiveProperty<bool> IsVisible { get; }

    public IReadOnlyReactiveProperty<float> WaitForStartSeconds => waitForStartSeconds;

    public IReadOnlyReactiveProperty<bool> WaitForStartExtended => waitForStartExtended;

    public IReadOnlyReactiveProperty<bool> CanExtendWaitForStart { get; }

    public void SetupForQuest(bool isHostPlayer, QuestJoinResponse response, IWaitingForStartService service)
    {
        hostService = isHostPlayer ? service : null;
        SetLeftMilliseconds(response.Field.WaitingStartMilliseconds, response.Field.WaitingForStartExtended);
    }

    public void SetLeftMilliseconds(int milliseconds, bool isExtended)
    {
        waitForStartSeconds.Value = milliseconds / 1000f;
        // The flag only ever turns on, so a later false can't offer a second extension.
        waitForStartExtended.Value |= isExtended;
    }

    public IObservable<Unit> ExtendOrStartImmediate() => CanExtendWaitForStart.Value ? ExtendWaitForStart() : StartImmediate();

    public IObservable<Unit> ExtendWaitForStart() => hostService?.ExtendWaitForStartAsync() ?? Refuse("自分がHostPlayerじゃなければバトル開始までの待ち時間を延長できない");

    public IObservable<Unit> StartImmediate() => hostService?.StartImmediateAsync() ?? Refuse("自分がHostPlayerじゃなければバトル即開始できない");

    /// <summary>
    /// A refusal still gives one Unit, so the caller's stream goes on as after a request that was
    /// sent.
    /// </summary>
    private static IObservable<Unit> Refuse(string reason)
    {
        logger.Error(reason);
        return Observable.ReturnUnit();
    }
}
