using Solvane.Share.Responses.Auth;

namespace Solvane.Quorin.Areas.Title.Scenes;

public sealed class InformationPopupSceneArgs() : PopupSceneArgsBase("InformationPopup");

/// <summary>Warns of a weak device until the player agrees.</summary>
public sealed class LowSpecPopupSceneArgs() : PopupSceneArgsBase("LowSpecPopup")
{
    /// <summary>The preference that remembers it.</summary>
    public const string AgreeLowSpecKey = "AgreeLowSpec";
}

/// <summary>Tells how long the servers are in maintenance.</summary>
public sealed class MaintenancePopupSceneArgs(MaintenanceStatusResponse maintenanceStatus)
    : PopupSceneArgsBase("MaintenancePopup", PopupFeedbackType.Error)
{
    public MaintenanceStatusResponse MaintenanceStatus { get; } = maintenanceStatus;
}

/// <summary>Tells that the launch found no connection.</summary>
/// <param name="errorCode">The step that failed, which the player can tell the support.</param>
/// <param name="bodyText">Details for developers.</param>
public sealed class ServiceCheckPopupSceneArgs(int? errorCode = null, string bodyText = "") : PopupSceneArgsBase("ServiceCheckPopup")
{
    public int? ErrorCode { get; } = errorCode;

    public string BodyText { get; } = bodyText;
}

/// <summary>Asks for a newer version of the game.</summary>
public sealed class UpdateAppPopupSceneArgs() : PopupSceneArgsBase("UpdateAppPopup");

public sealed class UsePolicyPopupSceneArgs() : PopupSceneArgsBase("UsePolicyPopup");
