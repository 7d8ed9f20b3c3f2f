using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Service;

namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

/// <summary>While a special skill plays, the server waits. This tells it when the skill has been seen, or won't be.</summary>
/// <param name="appliedExecutionIds">The field's own set: what is in it isn't played again.</param>
public sealed class SpecialSkillSync(HashSet<int> appliedExecutionIds, TimeCounter globalTimeCounter, ISpecialSkillSyncService specialSkillSyncService)
    : BattleLogic
{
    private const float ResultWaitSeconds = 5;
    private const double AnswerTimeoutSeconds = 5;
    private const double ResendSeconds = 0.5;
    private const int MaxSendCount = 30;

    private static readonly Logger logger = new(nameof(SpecialSkillSync));

    private readonly CompositeDisposable cycle = [];
    private readonly HashSet<int> seenExecutionIds = [];
    private IDisposable? resultWait;

    public int CurrentExecutionId { get; private set; }

    public void Reset()
    {
        cycle.Clear();
        EndResultWait();
        CurrentExecutionId = -1;
    }

    /// <summary>The server asks; its frame with the skill may come before or after.</summary>
    public void OnRecieveClientSync(int executionId)
    {
        if (seenExecutionIds.Contains(executionId))
        {
            BeginSendSync(executionId, 1);
        }

        if (appliedExecutionIds.Contains(executionId) || executionId == CurrentExecutionId)
        {
            return;
        }

        Reset();
        CurrentExecutionId = executionId;
        resultWait = Observable.Using(() => globalTimeCounter.CreateTimeout(ResultWaitSeconds), static timeout => timeout.OnTimedOut()).Subscribe(_ =>
        {
            EndResultWait();
            appliedExecutionIds.Add(executionId);
            Finish(executionId);
        });
    }

    public void OnBeforeStartTimeline(EffectTimeline timeline)
    {
        var executionId = timeline.ExecutionId;
        if (executionId != CurrentExecutionId)
        {
            if (resultWait is not null)
            {
                logger.ErrorFormat("Receive Special Skill Result ExecutionId={0} But Waiting For ExecutionId={1}", executionId, CurrentExecutionId);
            }

            Reset();
            CurrentExecutionId = executionId;
        }

        EndResultWait();

        // It has been seen also if the cycle is over, as after a lost connection. The server still asks then.
        Run(timeline.OnEndAsObservable().Do(_ => Finish(executionId)));
    }

    protected override void Dispose(bool disposing)
    {
        Reset();
        base.Dispose(disposing);
    }

    private void EndResultWait()
    {
        resultWait?.Dispose();
        resultWait = null;
    }

    private void Finish(int executionId)
    {
        seenExecutionIds.Add(executionId);
        BeginSendSync(executionId, executionId == CurrentExecutionId ? MaxSendCount : 1);
    }

    /// <summary>Answers again and again, until the field goes on and resets this.</summary>
    private void BeginSendSync(int executionId, int maxSendCount) => specialSkillSyncService.IsConnected.WhenTrue()
        .SelectMany(_ => specialSkillSyncService.SyncAsync(executionId).Timeout(AnswerTimeoutSeconds))
        .Catch((Exception error) => Observable.ReturnUnit().Do(_ => logger.Warning(error is TimeoutException ? "Syncがタイムアウトしました" : error)))
        .SelectMany(static _ => Observable.Timer(ResendSeconds))
        .Repeat(maxSendCount)
        .Subscribe()
        .AddTo(cycle);
}
