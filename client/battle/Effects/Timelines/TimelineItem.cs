using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>One thing that a timeline shows, and when.</summary>
public sealed class TimelineItem(TimelineType timelineType, TimeSpan startTime, int? executorId, int effectId = 0)
{
    public TimelineItem(CommandSkillTimelineMasterResponse row, TimeSpan startTime, int? executorId, int? executionSkillId, FeatureExecutionResponse feature)
        : this(row.TimelineType, startTime, executorId, row.EffectId)
    {
        (Value1, Value2, Value3, ExecutionSkillId) = (row.Value1, row.Value2, row.Value3, executionSkillId);
        (ActionCount, MemberActivities, FeatureSequence) = (feature.ActionCount, feature.MemberActivities ?? [], feature.FeatureSequense);
    }

    public TimelineType TimelineType => timelineType;

    public TimeSpan StartTime => startTime;

    public int? ExecutorId => executorId;

    public int EffectId => effectId;

    public int ActionCount { get; }

    /// <summary>What the three values mean depends on the type.</summary>
    public string? Value1 { get; }

    public string? Value2 { get; }

    public string? Value3 { get; }

    public MemberActivityResponse[] MemberActivities { get; } = [];

    /// <summary>The command skill, system command or status effect that the item comes from.</summary>
    public int? ExecutionSkillId { get; init; }

    public int FeatureSequence { get; init; }

    public string? MotionStateName { get; init; }
}
