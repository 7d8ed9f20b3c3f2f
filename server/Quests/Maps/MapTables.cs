/*
 * Holds the rows for treasures and rare monsters and, in Complete, turns the treasure rows into
 * the master records that clients get. MapProgress and RareMonsters read the same rows when they
 * unlock, pay out or place something.
 */
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class MapTables : ITables
{
    public AreaTreasureRow[] AreaTreasure { get; set; } = [];

    public RareMonsterRow[] RareMonster { get; set; } = [];

    /// <summary>A treasure lies on the map of the quest that unlocks it.</summary>
    public void Complete(GameTables tables) => tables.Master.MainQuestAreaTreasureMasterResponses =
    [
        .. from row in AreaTreasure
           join quest in tables.Master.QuestMasterRawResponse on row.Quest equals new QuestKey(quest.QuestId, quest.Difficulty)
           join symbol in tables.Master.MainQuestMasterResponses on quest.QuestGroupId equals symbol.QuestGroupId
           select new MainQuestAreaMapTreasureMasterResponse
           {
               // World and area come from the main quest symbol, while the number is the
               // treasure's own. A row whose quest or symbol is not in the master tables drops out
               // in the joins.
               WorldId = symbol.WorldId,
               AreaId = symbol.AreaId,
               SymbolNo = row.SymbolNo,
               Difficulty = row.Difficulty,
               TreasureBoxType = TreasureBoxType.Normal,
               Contents = Array.ConvertAll(row.Contents, static reward => reward.ToRecord()),
               IsAutoOpening = row.IsAutoOpening,
               BalloonType = row.BalloonType,
           },
    ];
}

internal sealed class AreaTreasureRow
{
    /// <summary>Its clear unlocks the treasure.</summary>
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    /// <summary>
    /// Together with the map it identifies a treasure, so it must be unique there: Open takes the
    /// first row that matches.
    /// </summary>
    public int SymbolNo { get; set; }

    public Reward[] Contents { get; set; } = [];

    public bool IsAutoOpening { get; set; }

    public TreasureBoxBalloonType BalloonType { get; set; }

    public QuestKey Quest => new(QuestId, Difficulty);
}

/// <summary>The monster that may turn up in an area, on the normal difficulty.</summary>
internal sealed class RareMonsterRow
{
    public int RareMonsterId { get; set; }

    /// <summary>
    /// The first row for an area is the one used.
    /// </summary>
    public int AreaId { get; set; }

    public int QuestId { get; set; }

    /// <summary>
    /// Today's clears are taken off this: at 3, after two clears, one is left, and after three the
    /// monster is no longer offered.
    /// </summary>
    public int DailyClears { get; set; }

    public string Figure { get; set; } = "";

    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    public QuestKey Quest => new(QuestId, QuestDifficulty.Normal);
}
