/*
 * Holds what is to be shown for one execution as an array of timed items, together with three
 * moments that can be awaited: the start, the end and the end of the skill's motion. The
 * constructor is private, so a timeline comes from the Create methods, which gather the items for
 * a command skill, a system command or a preview. Whoever plays it calls NotifyStart, then
 * NotifyEnd, and then ApplyReservedParameters to release the numbers of its tick.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>The plan for showing one execution of the server. Its start and its ends are also told to who asks afterwards.</summary>
public sealed class EffectTimeline : DisposableLogicBase
{
    private static readonly Logger logger = new(nameof(EffectTimeline));

    /// <summary>
    /// An AsyncSubject keeps its value after completion, so a subscriber who comes after the moment
    /// is told at once.
    /// </summary>
    private readonly AsyncSubject<Unit> started = new();
    private readonly AsyncSubject<Unit> ended = new();
    private readonly AsyncSubject<Unit> motionEnded = new();

    private EffectTimeline(long tick, int executionId, int? executorId, CommandSkill? commandSkill, TimelineItems items) =>
        (Tick, ExecutionId, ExecutorId, CommandSkill, Items) = (tick, executionId, executorId, commandSkill, items.ToArray());

    /// <summary>Of the frame that brought the execution.</summary>
    public long Tick { get; }

    public int ExecutionId { get; }

    public int? ExecutorId { get; }

    /// <summary>None for a system command.</summary>
    public CommandSkill? CommandSkill { get; }

    /// <summary>
    /// Stays 0 for a command skill. ApplyReservedParameters goes by it to tell a system command,
    /// which has no skill by nature, from a skill that is missing.
    /// </summary>
    public int SystemCommandId { get; set; }

    /// <summary>Not in the order of their times.</summary>
    public TimelineItem[] Items { get; }

    /// <summary>Whether the battle stands still meanwhile.</summary>
    public bool RequirePause => CommandSkill is { IsSpecialEffect: true };

    public static EffectTimeline Create(long tick, CommandSkill commandSkill, CommandSkillExecutionResponse commandResult) =>
        Create(tick, commandSkill, commandResult, (items, start) => items.AddExecution(commandResult, start));

    public static EffectTimeline Create(long tick, SystemCommandExecutionResponse systemCommandResult)
    {
        var items = new TimelineItems(CommandSkillEffectType.Default);
        // A system command has no motion to wait for, so its items count from zero, and no closing
        // AllStagingEnd is added here.
        items.AddExecution(systemCommandResult, TimeSpan.Zero);
        return new(tick, systemCommandResult.ExecutionId, systemCommandResult.ExecutorId, null, items) { SystemCommandId = systemCommandResult.SystemCommandId };
    }

    /// <summary>A preview of rows that are in no table yet.</summary>
    public static EffectTimeline CreateForEditor(
        CommandSkill commandSkill, CommandSkillExecutionResponse commandResult, int timelineOffset, IEnumerable<CommandSkillTimelineMasterResponse> timelineMasters) =>
        Create(0, commandSkill, commandResult, (items, start) =>
        {
            foreach (var row in timelineMasters)
            {
                // With a motion offset of 300, a timeline offset of 100 and a row at 250, the item
                // starts at 650 ms.
                var time = start + TimeSpan.FromMilliseconds(timelineOffset + row.StartTime);
                // Each row is tied to the first feature of the result, so the result must have at
                // least one.
                items.Add(new(row, time, commandResult.ExecutorId, commandResult.CommandSkillId, commandResult.Features[0]));
            }
        });

    public IObservable<Unit> OnStartAsObservable() => started;

    public IObservable<Unit> OnEndAsObservable() => ended;

    public IObservable<Unit> OnSkillMotionEndAsObservable() => motionEnded;

    public void NotifyStart() => Raise(started);

    public void NotifyEnd() => Raise(ended);

    public void SkillMotionEnd() => Raise(motionEnded);

    /// <summary>Lets the gauges catch up with the frame, which were held back until its numbers had been seen.</summary>
    public void ApplyReservedParameters()
    {
        // Any missing link on the way to the battle leads to the branches below: a system command
        // passes silently, and otherwise the warning names the first link that is null.
        if (CommandSkill?.BattleMember?.BattleField is { } battle)
        {
            battle.ApplyReservedParameters(Tick);
        }
        else if (SystemCommandId == 0)
        {
            logger.Warning($"Invalid parameters : {(CommandSkill is null ? "CommandSkill" : CommandSkill.BattleMember is null ? "BattleMember" : "BattleField")} is null");
        }
    }

    private static EffectTimeline Create(long tick, CommandSkill skill, CommandSkillExecutionResponse result, Action<TimelineItems, TimeSpan> addFeatures)
    {
        var (items, start) = (new TimelineItems(skill.CommandSkillEffectType), TimeSpan.Zero);
        // Without a named motion there is no motion item and the features count from zero,
        // whatever the offset says.
        if (skill.MotionResponse is { MotionStateName.Length: > 0 } motion)
        {
            items.AddMotion(motion, result.ExecutorId);
            start = TimeSpan.FromMilliseconds(motion.Offset);
        }

        addFeatures(items, start);
        // The end lies at the skill's duration counted from zero, not from the motion's offset, so
        // the offset delays the features but not the end.
        items.Add(new(TimelineType.AllStagingEnd, skill.Duration, result.ExecutorId));
        // The timeline's executor is the member who owns the skill, while the items carry the
        // executor named in the result.
        return new(tick, result.ExecutionId, skill.BattleMember.Id, skill, items);
    }

    private static void Raise(AsyncSubject<Unit> moment)
    {
        // The value has to come before the completion: an AsyncSubject that completes without one
        // gives its subscribers no value at all. Once completed it ignores further calls, so a
        // moment is told once.
        moment.OnNext(Unit.Default);
        moment.OnCompleted();
    }
}
