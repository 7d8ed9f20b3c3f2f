using Solvane.Share.HubResponses.Battle;

namespace Assets.Scripts.Areas.Battle.Scripts;

/// <summary>A state that the server has put one skill in.</summary>
public abstract class CommandSkillStatus(CommandSkillStatusResponse response)
{
    public CommandSkillStatusType StatusType => response.StatusType;

    /// <summary>For so long after the status has ended, the skill takes no taps.</summary>
    public TimeSpan? ReleaseCoolTime => response.ReleasedCoolTime;

    public bool IsInActive => response.IsInActive;

    /// <summary>The status effect that caused it.</summary>
    public int StatusEffectHistoryId => response.Value2;

    public static CommandSkillStatus Create(CommandSkillStatusResponse response) => response.StatusType switch
    {
        CommandSkillStatusType.StoneLock => new StoneLockCommandSkillStatus(response) { ReleaseLevelType = (StoneLockReleaseLevelType)response.Value1 },
        CommandSkillStatusType.InActive => new InActiveCommandSkillStatus(response),
        CommandSkillStatusType.CtReset => new CtResetCommandSkillStatus(response),
        _ => throw new NotImplementedException($"実装されていないStatusType:{response.StatusType}"),
    };
}

public sealed class CtResetCommandSkillStatus(CommandSkillStatusResponse response) : CommandSkillStatus(response);

public sealed class InActiveCommandSkillStatus(CommandSkillStatusResponse response) : CommandSkillStatus(response);

public sealed class StoneLockCommandSkillStatus(CommandSkillStatusResponse response) : CommandSkillStatus(response)
{
    /// <summary>How far the stone has cracked.</summary>
    public StoneLockReleaseLevelType ReleaseLevelType { get; set; }
}
