/*
 * Carries a battle's outcome into the result scene, together with the loading display, the lobby
 * room and the fighters to show.
 */
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public sealed class QuestBattleResultSceneArgs : SolvaneSceneArgsBase
{
    public QuestBattleResultSceneArgs(BattleResultResponse? response, LoadingDisplay loadingDisplay, LobbyRoomInfo? roomInfo = null)
        : base(SceneNames.QuestBattleResult) => (Response, LoadingDisplay, LobbyRoomInfo) = (response, loadingDisplay, roomInfo);

    /// <summary>
    /// When this is null, the scene asks the server for a result instead.
    /// </summary>
    public BattleResultResponse? Response { get; }

    /// <summary>
    /// Handed on to the model, and null unless the caller names a room.
    /// </summary>
    public LobbyRoomInfo? LobbyRoomInfo { get; }

    /// <summary>Everybody who fought. Without them the result shows the people whom it names.</summary>
    public AvatarIconParameter[] Party { get; init; } = [];
}
