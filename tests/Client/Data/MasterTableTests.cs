using MessagePack;
using Solvane.Quorin.Data;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Quest;

namespace Client.Tests.Data;

public sealed class MasterTableTests
{
    private static readonly string[] words = ["b", "a", "B", "c"];

    private readonly MasterTable<(int World, int Area), (int World, int Area, string Name)> table = new("Places", _ => [], row => (row.World, row.Area));

    [Fact]
    public void Rows_stand_in_the_order_of_their_key_and_are_found_by_it()
    {
        table.Register((2, 1, "c"), (1, 2, "b"), (1, 1, "a"));

        Assert.Equal(["a", "b", "c"], table.All.Select(row => row.Name));
        Assert.Equal("b", table.Unique[(1, 2)].Name);
        Assert.False(table.Unique.TryGetValue((1, 3), out _));
        Assert.Throws<KeyNotFoundException>(() => table.Unique[(1, 3)]);
    }

    [Fact]
    public void A_part_of_the_key_finds_its_rows_in_the_order_of_the_rest()
    {
        var byWorld = table.By(row => row.World);
        table.Register((2, 1, "c"), (1, 2, "b"), (1, 1, "a"));

        Assert.Equal(["a", "b"], byWorld.Groups[1].Select(row => row.Name));
        Assert.Empty(byWorld.Groups[3]);
        Assert.Equal([(1, 2), (2, 1)], byWorld.Groups.Select(group => (group.Key, group.Count())));
    }

    [Theory]
    [InlineData(-5, 0)]
    [InlineData(9, 0)]
    [InlineData(10, 10)]
    [InlineData(15, 10)]
    [InlineData(99, 20)]
    public void The_closest_row_is_the_one_at_or_below(int key, int found)
    {
        var levels = new MasterTable<int, int>("Levels", _ => [], level => level);
        levels.Register(20, 0, 10);

        Assert.Equal(found, levels.ClosestBelow(key));
    }

    [Fact]
    public void Text_is_ordered_by_its_characters_in_every_country()
    {
        var texts = new MasterTable<string, string>("Texts", _ => [], text => text);
        texts.Register(words);

        Assert.Equal(["B", "a", "b", "c"], texts.All);
    }

    [Fact]
    public void Views_handed_out_earlier_keep_their_rows()
    {
        table.Register((1, 1, "old"));
        var before = table.Unique;

        table.Register((1, 1, "new"));

        Assert.Equal("old", before[(1, 1)].Name);
        Assert.Equal("new", table.Unique[(1, 1)].Name);
    }

    [Fact]
    public void Reading_too_early_names_the_table()
    {
        var error = Assert.Throws<InvalidOperationException>(() => table.All);

        Assert.Contains("Places", error.Message);
    }

    [Fact]
    public void A_database_gives_back_what_was_added_and_names_what_it_lacks()
    {
        var builder = new MasterDatabaseBuilder();
        builder.Add("Quests", [new BattleQuestMasterRawResponse { QuestId = 7, PowerLimit = 5 }]);
        var database = new MasterDatabase(builder.ToImage());

        Assert.Equal(5, database.Read<BattleQuestMasterRawResponse>("Quests").Single().PowerLimit);
        Assert.Contains("Ghosts", Assert.Throws<KeyNotFoundException>(() => database.Read<int>("Ghosts")).Message);
    }

    [Fact]
    public void A_quest_is_kept_without_what_it_looks_up()
    {
        var quest = new Solvane.Quorin.Data.Quest.BattleQuestMasterResponse { QuestId = 7, Difficulty = QuestDifficulty.Hard, EventQuestDifficulty = EventQuestDifficulty.Ultimate };
        var reference = new Solvane.Quorin.Data.Quest.ReferenceQuestMasterResponse { QuestId = 7 };

        Assert.Equal("[7,2,0,0,0,0,0,0,0,0,0,0,0,0,null,null,null,0,4]", ToJson(quest));
        Assert.Equal("[7,0,0,0,0,0,0,0,0,0,0,0,0,0,null,null,null]", ToJson(reference));
    }

    private static string ToJson<T>(T value) => MessagePackSerializer.ConvertToJson(MessagePackSerializer.Serialize(value, MasterDatabase.Options));
}
