/*
 * Leads through the lines of one episode in the order of their Seq. UpdateCurrentBattleEpisode
 * puts the episode in and asks for its first line; a call of UpdateNext or the line's own timer
 * asks for each further one. The requests pass a throttle and reach Advance, which moves
 * currentSeq and reports the end when no line is left. The other properties follow from the
 * episode and fall back to null or empty without one.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>The few lines that are spoken before or after a wave.</summary>
public sealed class BattleEpisode : BattleLogic
{
    /// <summary>
    /// Lines need a Seq above this, since Advance looks for a greater one than the current.
    /// </summary>
    public const int InitialSeq = 0;

    private const double StepSeconds = 0.5;

    private readonly ReactiveProperty<BattleEpisodeResponse?> episode = new((BattleEpisodeResponse?)null);
    private readonly ReactiveProperty<int> currentSeq = new(InitialSeq);
    private readonly ReactiveProperty<bool> isEpisodeEnd = new(true);
    private readonly Subject<Unit> nextRequests = new();
    private readonly SerialDisposable timeout = new();

    public BattleEpisode()
    {
        Own(timeout);
        MessageBySeq = Latest(episode.Select(value => (value?.Messages ?? []).ToDictionary(static line => line.Seq, line => Own(new BattleEpisodeMessage(line)))));
        EpisodeId = Latest(episode.Select(static value => value?.EpisodeId));
        MainEnemyPosition = Latest(episode.Select(static value => value?.MainEnemyPosition));
        BgmName = Latest(episode.Select(static value => value?.BgmName ?? ""));
        ExistsBattleEpisode = Latest(episode.Select(static value => value is not null));
        // Each episode gets a throttle of its own, so the request for its first line isn't
        // swallowed by a tap just before.
        On(episode.Select(_ => nextRequests.ThrottleFirst(StepSeconds)).Switch(), _ => Advance());
    }

    public IReadOnlyReactiveProperty<bool> ExistsBattleEpisode { get; }

    public IReadOnlyReactiveProperty<int?> EpisodeId { get; }

    /// <summary>The place in its party of the enemy who speaks.</summary>
    public IReadOnlyReactiveProperty<int?> MainEnemyPosition { get; }

    public IReadOnlyReactiveProperty<string> BgmName { get; }

    public IReadOnlyReactiveProperty<Dictionary<int, BattleEpisodeMessage>> MessageBySeq { get; }

    /// <summary>The number of the line that shows, from 1.</summary>
    public IReadOnlyReactiveProperty<int> CurrentSeq => currentSeq;

    public BattleEpisodeMessage? CurrentMessage => MessageBySeq.Value.GetValueOrDefault(currentSeq.Value);

    public IReadOnlyReactiveProperty<bool> IsEpisodeEnd => isEpisodeEnd;

    public void UpdateCurrentBattleEpisode(BattleEpisodeResponse response)
    {
        currentSeq.Value = InitialSeq;
        isEpisodeEnd.Value = false;
        // Has to come before UpdateNext, which finds its line in the MessageBySeq made from this.
        episode.Value = response;
        UpdateNext();
    }

    /// <summary>Goes on to the next line, but not twice in quick succession.</summary>
    public void UpdateNext() => nextRequests.OnNext(Unit.Default);

    public void EpisodeEnd() => isEpisodeEnd.Value = true;

    /// <summary>Drops the episode.</summary>
    public void Refresh()
    {
        // A timer left running would call Advance without an episode and push currentSeq on to 1.
        timeout.Disposable = null;
        episode.Value = null;
        currentSeq.Value = InitialSeq;
        EpisodeEnd();
    }

    private void Advance()
    {
        var next = MessageBySeq.Value.Values.Where(message => message.Seq > currentSeq.Value).MinBy(static message => message.Seq);
        // At least 1 second, twice the throttle's span, so the timer's request gets through even
        // if the server sends 0. The assignment also stops the timer of the line before.
        timeout.Disposable = next is null ? null : Observable.Timer(Math.Max(next.TimeoutSeconds, StepSeconds * 2)).Subscribe(_ => UpdateNext());
        // Gaps are fine: after 2 comes 5 if nothing lies between. Past the last line, 5 becomes 6,
        // which no line has, so CurrentMessage turns null.
        currentSeq.Value = next?.Seq ?? currentSeq.Value + 1;
        if (next is null)
        {
            EpisodeEnd();
        }
    }
}
