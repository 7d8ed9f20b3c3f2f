using Solvane.Share.Responses.Auth;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Tells how long the servers are in maintenance.</summary>
public sealed class MaintenancePopupSceneArgs(MaintenanceStatusResponse maintenanceStatus) : SceneArgsBase("MaintenancePopup")
{
    public MaintenanceStatusResponse MaintenanceStatus { get; } = maintenanceStatus;
}

/// <summary>Asks for a newer version of the game.</summary>
public sealed class UpdateAppPopupSceneArgs() : SceneArgsBase("UpdateAppPopup");
