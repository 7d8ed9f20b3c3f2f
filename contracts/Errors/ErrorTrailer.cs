using Grpc.Core;

namespace Solvane.Share.Exceptions;

/// <summary>The record that a failed call carries beside its status. Which one, the status tells.</summary>
public static class ErrorTrailer
{
    /// <summary>The error that a server throws to refuse a call.</summary>
    public static RpcException Refuse<T>(SolvaneStatusCode code, T info, string detail = "") =>
        new(new Status((StatusCode)code, detail), new Metadata { { SolvaneStatusException.CustomErrorHeaderKey, Payload.Serialize(info) } });

    /// <summary>None when the call carries no description. Fails when it carries another record.</summary>
    public static T? ReadErrorInfo<T>(this RpcException error)
        where T : class
    {
        var entry = error.Trailers.FirstOrDefault(entry =>
            entry.IsBinary && string.Equals(entry.Key, SolvaneStatusException.CustomErrorHeaderKey, StringComparison.OrdinalIgnoreCase));
        return entry is null ? null : Payload.Deserialize<T?>(entry.ValueBytes);
    }
}
