using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestAreaTreasurePopupSceneArgs(int worldId, int areaId, int symbolNo, QuestDifficulty difficulty) : PopupSceneArgsBase(SceneNames.QuestAreaTreasurePopup)
{
    public int WorldId => worldId;

    public int AreaId => areaId;

    public int SymbolNo => symbolNo;

    public QuestDifficulty Difficulty => difficulty;
}

/// <summary>What was in a chest of the map.</summary>
public sealed class QuestAreaTreasurePopupScene : ShowingPopupSceneBase<QuestAreaTreasurePopupSceneArgs>
{
    private readonly ReactiveCollection<QuestAreaTreasure> contents = [];

    [Stored]
    public QuestAreaTreasuresPresenter Treasures { get; set; } = null!;

    protected override void InitializeViews() => Treasures.Initialize(contents, SceneShared);

    protected override void Fill(QuestAreaTreasurePopupSceneArgs args) => contents.ReplaceAll(Array.ConvertAll(
        MainQuestAreaMapTreasureMasterCache.ByWorldIdAndAreaIdAndSymbolNoAndDifficulty[(args.WorldId, args.AreaId, args.SymbolNo, args.Difficulty)].Contents,
        static item => new QuestAreaTreasure(item)));
}
