/*
 * Hands one PresentSendInfo from screen to screen: each class pairs the instance it is given with
 * the scene to open, so that a choice made on one screen can be read on the next.
 */
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class PresentRecipientSelectSceneArgs(PresentSendInfo info) : SceneArgsBase(SceneNames.PresentRecipientSelect)
{
    public PresentSendInfo Info => info;

    public ChatRoom Room => info.Room;
}

public sealed class PresentMaterialListSceneArgs(PresentSendInfo model) : SceneArgsBase(SceneNames.PresentMaterialListScene)
{
    public PresentSendInfo Model => model;
}

public sealed class PresentNumPopupSceneArgs(PresentSendInfo model) : PopupSceneArgsBase(SceneNames.PresentNumPopup)
{
    public PresentSendInfo Model => model;
}

public sealed class PresentConfirmPopupSceneArgs(PresentSendInfo sendInfo) : PopupSceneArgsBase(SceneNames.PresentConfirmPopup, PopupFeedbackType.Warning)
{
    public PresentSendInfo Model => sendInfo;
}
