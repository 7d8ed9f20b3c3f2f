using System.Diagnostics.CodeAnalysis;
using Grpc.Core;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;

namespace Solvane.Server;

/// <summary>What an operation throws to say no. The turn is put back, and the client shows the screen that it has for it.</summary>
internal static class Refusal
{
    public const string InvalidText = "資料有誤，請重新開啟畫面再試一次。";

    private const string Title = "無法完成";

    /// <summary>The ordinary popup with a message for the player.</summary>
    public static RpcException Because(string message, string title = Title) =>
        ErrorTrailer.Refuse(SolvaneStatusCode.ErrorMessageResponse, new ErrorMessageResponse { Title = title, Message = message });

    /// <summary>For what the game's own screens never send: an unknown id, a count out of range.</summary>
    public static RpcException Invalid() => Because(InvalidText);

    /// <summary>A refusal for which the calling screen has a record of its own.</summary>
    public static RpcException With<T>(T record, SolvaneStatusCode code = SolvaneStatusCode.CutomeError) => ErrorTrailer.Refuse(code, record);

    /// <summary>Throws <see cref="Because"/>, or <see cref="Invalid"/> when there is no message.</summary>
    public static void Unless([DoesNotReturnIf(false)] bool isAllowed, string? message = null)
    {
        if (!isAllowed)
        {
            throw message is null ? Invalid() : Because(message);
        }
    }
}
