/*
 * Gathers what the story page needs before it opens: the script asset, the texts for the outline
 * and the voice bundles. The first constructor looks all this up from a quest's master data, while
 * the second takes only a script path and leaves the rest at its defaults. ScenarioPlayerScene
 * reads the values and changes none.
 */
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

public sealed class ScenarioPlayerSceneArgs : SolvaneSceneArgsBase
{
    public ScenarioPlayerSceneArgs(int questId, QuestDifficulty difficulty, LobbyRoomInfo? info, bool isPlayback)
        : base(SceneNames.ScenarioPlayer)
    {
        // The first row of the quest supplies the texts and the script; the difficulty plays no
        // part in this lookup. A quest without rows is refused here.
        var story = QuestMasterCache.StoryQuestMasterByQuestId[questId].FirstOrDefault() ?? throw new ArgumentException($"指定されたクエストID {questId} の情報は存在しません。");
        (QuestId, Difficulty, LobbyRoomInfo, IsPlayback) = (questId, difficulty, info, isPlayback);
        (Title, StoryOutline) = (story.Name, story.StoryOutline);
        Asset = ScenarioScriptMasterCache.ById[$"{story.StoryId}"].Asset.ToQuorinDynamicAsset<string>();
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterOperate;
        // A header of its own wins over a number made from the group, and then no voices are
        // listed.
        if (!string.IsNullOrEmpty(story.Header))
        {
            QuestNumber = story.Header;
        }
        else if (MainQuestMasterCache.ByGroupId.TryGetValue(story.QuestGroupId, out var group))
        {
            // Only stories of a main quest group get here; an AreaId of 3 gives "ScenarioVoice_3".
            VoiceResources = [$"ScenarioVoice_{group.AreaId}"];
            QuestNumber = StoryNumbers.Of(group, story.QuestNo, difficulty);
        }
        else
        {
            QuestNumber = QuestGroupMasterCache.ByQuestGroupId[story.QuestGroupId].Name;
        }
    }

    /// <summary>For a script that belongs to no quest.</summary>
    public ScenarioPlayerSceneArgs(string scenarioPath)
        : base(SceneNames.ScenarioPlayer) => Asset = QuorinDynamicAsset.InBundle<string>("scenarioscripts", scenarioPath);

    public QuorinDynamicAsset<string> Asset { get; }

    /// <summary>
    /// The same for both constructors, as each of them sets Asset.
    /// </summary>
    public ScenarioPlayerSourceType SourceType => ScenarioPlayerSourceType.Asset;

    public int QuestId { get; }

    public QuestDifficulty Difficulty { get; }

    /// <summary>It is read again, and leads back to where it was chosen.</summary>
    public bool IsPlayback { get; }

    public string QuestNumber { get; } = "";

    public string Title { get; } = "";

    public string StoryOutline { get; } = "";

    public IReadOnlyList<string> VoiceResources { get; } = [];

    public LobbyRoomInfo? LobbyRoomInfo { get; }
}
