/*
 * Compares the map file of an area with the game tables, so that a symbol, section or treasure
 * known to one side alone fails the test. Both sides are sorted first, so the order in the XML is
 * free, but a duplicate still counts.
 */
using System.Xml.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Share.Enums;

namespace Server.Tests.Quests;

/// <summary>The maps that designers draw, against the tables.</summary>
public class MapFileTests : ServerTest
{
    [Theory]
    [InlineData(10101)]
    [InlineData(10102)]
    [InlineData(10103)]
    public void A_map_has_a_way_to_each_symbol_and_its_treasures_on_every_difficulty(int area)
    {
        var tables = Get<GameTables>();
        var map = XElement.Load(Path.Combine(tables.ContentFolder, "bundles", "data_quest_areamap", $"{area}.xml"));
        var symbols = tables.Master.MainQuestMasterResponses.Where(symbol => symbol.AreaId == area);
        // The area is the group id without its last two digits: 1010103 / 100 = 10101. A
        // difficulty without battles is left out of the treasure check.
        var played = Get<QuestBook>().Battles.Where(quest => quest.Entry.GroupId / 100 == area).Select(static quest => quest.Key.Difficulty).Distinct();

        Assert.Equal(symbols.Select(static symbol => (symbol.SectionNo, symbol.QuestGroupId)).Order(), map.Descendants("Symbol").Select(PlaceOf).Order());
        // A symbol must hang on exactly one step, since an id that no step names, or that two
        // name, makes the sorted lists differ.
        Assert.Equal(Numbers("Symbol", "objectId"), Numbers("Step", "symbolDependentIds"));
        Assert.Equal(Numbers("Treasure", "objectId"), Numbers("Step", "treasureBoxDependentIds"));
        Assert.Equal(symbols.Select(static symbol => symbol.SectionNo).Distinct().Order(), Numbers("Section", "sectionNo"));
        Assert.All(played, difficulty => Assert.Equal(Numbers("Treasure", "treasureId"), TreasuresOf(difficulty)));

        static (int, int) PlaceOf(XElement symbol) => ((int)symbol.Ancestors("Slot").First().Attribute("sectionNo")!, (int)symbol.Attribute("groupId")!);

        // An attribute may hold one number or several with commas between them.
        IEnumerable<int> Numbers(string tag, string name) => map.Descendants(tag).Attributes(name).SelectMany(static list => list.Value.Split(',')).Select(int.Parse).Order();

        IEnumerable<int> TreasuresOf(QuestDifficulty difficulty) =>
            tables.Master.MainQuestAreaTreasureMasterResponses.Where(row => (row.AreaId, row.Difficulty) == (area, difficulty)).Select(static row => row.SymbolNo).Order();
    }
}
