namespace Solvane.Share.Exceptions;

/// <summary>A battle call that failed for the battle's sake.</summary>
public class BattleStatusException(BattleStatus battleStatus, string? message, Exception? innerException)
    : SolvaneStatusException(SolvaneStatusCode.BattleError, message, new BattleStatusExceptionInfo(battleStatus), innerException)
{
    public BattleStatus BattleStatus { get; } = battleStatus;
}

/// <summary>The server no longer knows the battle field.</summary>
public class FieldNotFoundException(string? message, Exception? innerException)
    : BattleStatusException(BattleStatus.BattleFieldNotFournd, message, innerException);

public static class BattleStatusExceptionHelpr
{
    public static BattleStatusException Create(BattleStatusExceptionInfo exceptionInfo, Exception? innerException)
    {
        ArgumentNullException.ThrowIfNull(exceptionInfo);
        return exceptionInfo.StatusType == BattleStatus.BattleFieldNotFournd
            ? new FieldNotFoundException(exceptionInfo.Message, innerException)
            : new BattleStatusException(exceptionInfo.StatusType, exceptionInfo.Message, innerException);
    }
}
