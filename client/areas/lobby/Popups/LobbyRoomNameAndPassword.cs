using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Modifying;

/// <summary>What a room may be called, and what may lock it.</summary>
public static class LobbyRoomNameAndPassword
{
    /// <summary>What a player's room is called unless they choose a name.</summary>
    public static string OwnName => Term.Quest.LobbyDefaultRoomName.GetTermFormat(ApplicationContext.Current.User.UserInfo.Name.Value).CutTo(TextLimits.RoomName);

    public static bool IsValidPassword(string? password) => password is { Length: TextLimits.RoomPassword } && password.All(char.IsDigit);

    /// <summary>Empty for a name that will do.</summary>
    public static string GetLobbyNameAlertText(string? name) =>
        string.IsNullOrEmpty(name) ? Term.Quest.LobbyNameEmptyAlert.GetTerm()
        : name.Length > TextLimits.RoomName ? Term.Quest.LobbyNameTooLongAlert.GetTerm()
        : string.IsNullOrWhiteSpace(name) ? Term.Quest.LobbyNameInvalidAlert.GetTerm()
        : "";
}
