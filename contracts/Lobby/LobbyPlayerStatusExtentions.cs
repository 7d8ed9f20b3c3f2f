/*
 * Groups the Preparing, SettingBoost and EditingParty states into one test; other statuses give
 * false.
 */
namespace Solvane.Share.Enums;

public static class LobbyPlayerStatusExtentions
{
    public static bool IsPreparetion(this LobbyPlayerStatus value) =>
        value is LobbyPlayerStatus.Preparing or LobbyPlayerStatus.SettingBoost or LobbyPlayerStatus.EditingParty;
}
