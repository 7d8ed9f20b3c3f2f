/*
 * Tells the movie scene what to play and in which role. A quest movie is given by quest ID and
 * difficulty, any other film by its file name. The role flags then decide where ScenarioMovie goes
 * after the end.
 */
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

public sealed class ScenarioMovieSceneArgs : SolvaneSceneArgsBase
{
    /// <summary>
    /// Leaves MovieFile empty, which sends ScenarioMovie to the quest table. The other constructor
    /// runs first and sets up the loading display.
    /// </summary>
    public ScenarioMovieSceneArgs(int questId, QuestDifficulty difficulty, LobbyRoomInfo? lobbyRoomInfo, bool isPlayback)
        : this("", isTutorial: false, isPlayback, isFirstPlay: false) =>
        (QuestId, Difficulty, LobbyRoomInfo, IsQuest) = (questId, difficulty, lobbyRoomInfo, true);

    /// <summary>
    /// Called directly, it leaves QuestId at 0 and IsQuest false.
    /// </summary>
    public ScenarioMovieSceneArgs(string movieFile, bool isTutorial, bool isPlayBack, bool isFirstPlay)
        : base(SceneNames.ScenarioMovie)
    {
        (MovieFile, IsTutorial, IsPlayback, IsFirstPlay) = (movieFile, isTutorial, isPlayBack, isFirstPlay);
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterOperate;
    }

    public int QuestId { get; }

    public QuestDifficulty Difficulty { get; }

    /// <summary>Empty for a quest, whose table names the movie.</summary>
    public string MovieFile { get; }

    public bool IsQuest { get; }

    public bool IsTutorial { get; }

    /// <summary>It is seen again, and leads back to where it was chosen.</summary>
    public bool IsPlayback { get; }

    public bool IsFirstPlay { get; }

    public LobbyRoomInfo? LobbyRoomInfo { get; }
}
