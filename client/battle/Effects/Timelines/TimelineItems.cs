/*
 * Flattens a tree of battle executions into timed timeline items. AddExecution picks a handler by
 * the type of the execution, the handler looks up the effect masters of its features, and
 * AddFeature turns their timeline rows into items. Children go back through AddExecution with the
 * time at which their parent acts. One list gathers the results in the order of this walk, not by
 * start time, until ToArray copies it.
 */
using Solvane.Quorin.Data.Battle;
using Solvane.Quorin.Data.Skill;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>Collects the items of an execution and of all that it sets off, from the timelines that their features name.</summary>
/// <param name="effectType">The long or the short form of the skill.</param>
internal sealed class TimelineItems(CommandSkillEffectType effectType)
{
    private readonly List<TimelineItem> items = [];

    public TimelineItem[] ToArray() => [.. items];

    public void Add(TimelineItem item) => items.Add(item);

    public void AddMotion(CommandSkillMotionResponse motion, int executorId)
    {
        items.Add(new(TimelineType.SkillMotion, TimeSpan.Zero, executorId) { MotionStateName = motion.MotionStateName });
        if (motion.TimelineId is { } id)
        {
            items.AddRange(RowsOf(id).Select(row => new TimelineItem(row.TimelineType, TimeSpan.FromMilliseconds(row.StartTime), executorId, row.EffectId)));
        }
    }

    /// <summary>
    /// Null matches no case and adds nothing, so an absent execution can be passed in.
    /// </summary>
    public void AddExecution(IBattleExecutionResponse? execution, TimeSpan start)
    {
        switch (execution)
        {
            case CommandSkillExecutionResponse skill:
                AddCommandSkill(skill, start);
                break;
            case SystemCommandExecutionResponse command:
                AddSystemCommand(command, start);
                break;
            case StatusEffectFeatureExecutionResponse status:
                AddStatusEffect(status, start);
                break;
            case FeatureExecutionResponse:
                throw new NotSupportedException("A feature can't be the child of an execution.");
        }
    }

    /// <summary>
    /// The power saving mode is read while the rows are enumerated, and a row whose display type
    /// doesn't fit it gets no item.
    /// </summary>
    private static IEnumerable<CommandSkillTimelineMasterResponse> RowsOf(long timelineId) =>
        CommandSkillTimelineMasterCache.ByTimelineId[timelineId].Where(static row => row.DisplayType.IsDisplay(ApplicationContext.Current.IsPowerSavingMode));

    private void AddCommandSkill(CommandSkillExecutionResponse skill, TimeSpan start)
    {
        foreach (var feature in skill.Features ?? [])
        {
            var masters = CommandSkillfeatureEffectMasterCache.Get(skill.CommandSkillId, effectType, feature.FeatureSequense, feature.ActionCount);
            AddFeature(masters, feature, start, skill.ExecutorId, skill.CommandSkillId);
        }

        // The skill's own children start together with the skill, while the children of a feature
        // wait until that feature takes effect.
        AddChildren(skill.Children, start);
    }

    private void AddSystemCommand(SystemCommandExecutionResponse command, TimeSpan start)
    {
        foreach (var feature in command.Features ?? [])
        {
            var key = (command.SystemCommandId, feature.FeatureSequense, feature.ActionCount);
            AddFeature(SystemCommandFeatureEffectMasterCache.BySystemCommandIdAndFeatureSeqAndActionCount[key], feature, start, null, command.SystemCommandId);
        }
    }

    private void AddStatusEffect(StatusEffectFeatureExecutionResponse status, TimeSpan start)
    {
        foreach (var feature in status.Features ?? [])
        {
            var masters = StatusEffectFeatureEffectMasterCache.Get(status.StatusEffectId, effectType, feature.FeatureSequense, feature.ActionCount);
            var acts = AddFeature(masters, feature, start, status.ExecutorId, status.StatusEffectId);
            // AddFeature has already added the feature's rows and children, so this item stands
            // behind them in the list, though its time is the moment the feature acts.
            items.Add(new(TimelineType.StatusEffectExecution, acts, status.ExecutorId)
            {
                ExecutionSkillId = status.StatusEffectId,
                FeatureSequence = feature.FeatureSequense,
            });
        }

        AddChildren(status.Children, start);
    }

    /// <returns>When the feature takes effect, which is when its children begin.</returns>
    private TimeSpan AddFeature(IEnumerable<IFeatureEffectMasterResponse> masters, FeatureExecutionResponse feature, TimeSpan start, int? executorId, int skillId)
    {
        TimeSpan? firstEffect = null, firstActivity = null;
        foreach (var master in masters)
        {
            // Repeats push the effect back. With a start of 1000 ms, an offset of 500, an
            // additional offset of 200, a master count of 1 and a feature count of 3, there are 2
            // further actions and the effect starts at 1900 ms. A master count of 0 gives no such
            // delay.
            var furtherActions = master.ActionCount > 0 ? feature.ActionCount - master.ActionCount : 0;
            var effectStart = start + TimeSpan.FromMilliseconds(master.TimelineOffset + (furtherActions * (master.AdditionalActionTimelineOffset ?? 0)));
            // A comparison with null is false, so the first master sets the value and later ones
            // can but lower it.
            firstEffect = firstEffect < effectStart ? firstEffect : effectStart;
            foreach (var row in RowsOf(master.TimelineId))
            {
                var item = new TimelineItem(row, effectStart + TimeSpan.FromMilliseconds(row.StartTime), executorId, skillId, feature);
                // The first such row in reading order wins, even if a later one has an earlier
                // start.
                firstActivity ??= row.TimelineType is TimelineType.NumberDisplay or TimelineType.ApplyEffect ? item.StartTime : null;
                items.Add(item);
            }
        }

        // Without a number or effect row the earliest master start counts, and without any master
        // the feature's own start.
        var acts = firstActivity ?? firstEffect ?? start;
        AddChildren(feature.Children, acts);
        return acts;
    }

    private void AddChildren(IBattleExecutionResponse[]? children, TimeSpan start) => Array.ForEach(children ?? [], child => AddExecution(child, start));
}
