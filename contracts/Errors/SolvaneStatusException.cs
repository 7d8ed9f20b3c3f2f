namespace Solvane.Share.Exceptions;

/// <summary>A call that the game refused or aborted with a status of its own.</summary>
public class SolvaneStatusException(
    SolvaneStatusCode statusCode, string? message, ISolvaneStatusExceptionInfo? exceptionInfo, Exception? innerException)
    : Exception(message, innerException)
{
    /// <summary>The trailer that describes the error.</summary>
    public static readonly string CustomErrorHeaderKey = "Solvane-ReturnStatusException-CustomErrorInfo-bin";

    public SolvaneStatusCode StatusCode { get; } = statusCode;

    public ISolvaneStatusExceptionInfo? ExceptionInfo { get; } = exceptionInfo;
}
