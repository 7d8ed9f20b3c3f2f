using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class TalkRoomSceneArgs() : SceneArgsBase(SceneNames.TalkRoom)
{
    public ChatRoomId RoomId { get; set; }

    /// <summary>Going back then leads to the list of rooms.</summary>
    public bool NavigateFromFooter { get; set; }
}
