/*
 * Checks how TableFolder turns tab-separated files into typed rows, and what it says when it
 * can't. Most tests put a Prize.tsv into Folder and call Read<Tables>, which fills PrizeResponses
 * with a Prize for each row of data. Tables and Prize serve only these tests, and their member
 * names and types decide which headers and cells are accepted. Write ends the text with a line
 * break, so tests about the end of a file write it themselves.
 */
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;

namespace Server.Tests.Tables;

public sealed class TableFolderTests : ServerFolder
{
    [Fact]
    public void A_row_reads_as_it_is_written()
    {
        // The doubled backslash puts a backslash and an n into the cell, as a real line break
        // would end the row. The note and the blank line must be skipped for a single row to
        // remain.
        Write("Prize", "Name\tAsset\tObject\tFlags\tDay\tQuest.QuestId\tQuests\n# a note\n\n兩行\\n字\tArt/Cats/Tom\tGil*300\tCanCreatableLobby, IgnoreDropBoost\t\t7\t1 Hard, 2\n");

        var prize = Assert.Single(new TableFolder(Folder.FullName).Read<Tables>().PrizeResponses);

        Assert.Equal("兩行\n字", prize.Name);
        Assert.Equal(("Art/Cats", "Tom"), (prize.Asset!.AssetBundleName, prize.Asset.AssetName));
        // Gil*300 gives no id, so ObjectId is 0 and the number behind the star becomes Num.
        Assert.Equal((ObjectCategory.Gil, 0, 300), (prize.Object!.ObjectCategory, prize.Object.ObjectId, prize.Object.Num));
        Assert.Equal(BattleQuestFlags.CanCreatableLobby | BattleQuestFlags.IgnoreDropBoost, prize.Flags);
        Assert.Null(prize.Day);
        // The header Quest.QuestId reaches into a record that is null at first, so reading must
        // create it before it can set 7.
        Assert.Equal(7, prize.Quest!.QuestId);
        // Commas part the elements and spaces the members of one. The element 2 ends after its
        // QuestId, so Difficulty is None.
        Assert.Equal([(1, QuestDifficulty.Hard), (2, QuestDifficulty.None)], prize.Quests.Select(quest => (quest.QuestId, quest.Difficulty)));
    }

    [Theory]
    [InlineData("Name\tDay\nA\tsoon", "Prize.tsv, line 2, column Day: 'soon' is no DateTime.")]
    [InlineData("Name\n\nA\nB\tC", "Prize.tsv, line 4 has 2 cells for 1 columns.")]
    [InlineData("Title\nA", "Prize.tsv, line 2, column Title: Prize has no member of this name.")]
    [InlineData("Flags\nBig", "Prize.tsv, line 2, column Flags: 'Big' is no BattleQuestFlags.")]
    [InlineData("Asset\nTom", "Prize.tsv, line 2, column Asset: 'Tom' names no bundle.")]
    [InlineData("Quests\n1 Hard true 3 2026-01-01 false 9", "Prize.tsv, line 2, column Quests: '1 Hard true 3 2026-01-01 false 9' has more parts than a UnlockedEventQuestResponse.")]
    public void A_mistake_is_named_with_its_place(string table, string message)
    {
        Write("Prize", table);

        Assert.Equal(message, Assert.Throws<FormatException>(() => new TableFolder(Folder.FullName).Read<Tables>()).Message);
    }

    /// <summary>
    /// Neither text ends in a line break, which Write would add.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Name\tDay\nA\t2026-01-01\nB\t2026")]
    public void A_table_that_was_cut_off_is_named(string text)
    {
        File.WriteAllText(Path.Combine(Folder.FullName, "Prize.tsv"), text);

        Assert.StartsWith("Prize.tsv", Assert.Throws<FormatException>(() => new TableFolder(Folder.FullName).Read<Tables>()).Message);
    }

    [Fact]
    public void The_last_row_needs_no_line_break()
    {
        // Unlike the cut-off date above, B is a whole cell, so a missing line break alone must not
        // be an error.
        File.WriteAllText(Path.Combine(Folder.FullName, "Prize.tsv"), "Name\nA\nB");

        Assert.Equal(["A", "B"], new TableFolder(Folder.FullName).Read<Tables>().PrizeResponses.Select(static prize => prize.Name));
    }

    [Fact]
    public void A_file_that_is_no_table_is_noticed()
    {
        // One letter differs from Prize. Read just leaves PrizeResponses empty, so only Unknown
        // reveals the misspelt file.
        Write("Price", "Name");

        var folder = new TableFolder(Folder.FullName);

        Assert.Empty(folder.Read<Tables>().PrizeResponses);
        Assert.Equal(["Price.tsv"], folder.Unknown());
    }

    private void Write(string table, string text) => File.WriteAllText(Path.Combine(Folder.FullName, table + ".tsv"), text + "\n");

    public sealed class Tables
    {
        public Prize[] PrizeResponses { get; set; } = [];
    }

    public sealed class Prize
    {
        public string Name { get; set; } = "";

        public QuorinAssetSourceResponse? Asset { get; set; }

        public SolvaneObjectResponse? Object { get; set; }

        public BattleQuestFlags Flags { get; set; }

        public DateTime? Day { get; set; }

        public UnlockedEventQuestResponse? Quest { get; set; }

        public UnlockedEventQuestResponse[] Quests { get; set; } = [];
    }
}
