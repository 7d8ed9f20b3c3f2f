using Solvane.Quorin.Areas.Battle.Presenters;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>Where praise for a good move is shown.</summary>
public interface IGoisuPointFeedLine
{
    void Push(GoisuPointFeedLineItemPresenterArgs args);
}

/// <summary>
/// The server praises a move as soon as it has worked it out. This holds the line back until the move has been seen: for
/// a special skill until no timeline plays, for any other until the moment of its timeline that matters.
/// </summary>
public sealed class ExecutionOffsetHistory : BattleLogic
{
    private readonly Dictionary<int, List<GoisuPointFeedLineItemPresenterArgs>> heldByExecutionId = [];
    private readonly List<GoisuPointFeedLineItemPresenterArgs> heldForSpecialSkills = [];
    private IGoisuPointFeedLine? feedLine;

    public bool IsGoisuPointFeedLinePresenterAttached => feedLine is not null;

    public void SetGoisuPointLineFeedPresenter(IGoisuPointFeedLine presenter) => feedLine = presenter;

    public void ObserveTimeline(BattleVisual visual) =>
        On(visual.HasPlayingTimeline.Where(static isPlaying => !isPlaying), _ => Show(heldForSpecialSkills));

    /// <summary>Notes that a skill has started.</summary>
    public void Add(BattleField field, int executionId, TimeSpan offset, bool isSpecialSkill)
    {
        if (!heldByExecutionId.TryAdd(executionId, isSpecialSkill ? heldForSpecialSkills : []) || isSpecialSkill)
        {
            return;
        }

        Run(Observable.Using(() => field.InteractiveTimeCounter.CreateTimeout(offset), static delay => delay.OnTimedOut()).Do(_ =>
        {
            if (heldByExecutionId.Remove(executionId, out var lines))
            {
                Show(lines);
            }
        }));
    }

    public void SendToGoisuPointFeedLinePresenter(int executionId, GoisuPointFeedLineItemPresenterArgs args)
    {
        if (heldByExecutionId.TryGetValue(executionId, out var lines))
        {
            lines.Add(args);
        }
        else if (heldForSpecialSkills.Count > 0)
        {
            heldForSpecialSkills.Add(args);
        }
        else
        {
            feedLine?.Push(args);
        }
    }

    public void Reset() => heldByExecutionId.Clear();

    private void Show(List<GoisuPointFeedLineItemPresenterArgs> lines)
    {
        lines.ForEach(line => feedLine?.Push(line));
        lines.Clear();
    }
}
