using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Shared.Scenes;

public sealed class RebootSceneArgs() : SceneArgsBase("Reboot");

public sealed class UnauthenticatedErrorPopupSceneArgs() : SceneArgsBase("UnauthenticatedErrorPopup");
