/*
 * Checks what clearing a quest pays and opens, by calling QuestClears on a joined player and
 * reading back the result, the progress and the jewels.
 */
using Solvane.Server;
using Solvane.Share.Enums;

namespace Server.Tests;

public class QuestClearTests : ServerTest
{
    [Fact]
    public async Task Prizes_are_paid_once_and_missions_add_up_over_clears()
    {
        var ann = await JoinAsync();
        var key = new QuestKey(10101, QuestDifficulty.None);
        var jewels = await CountAsync(ann, ObjectCategory.Jewel);

        Assert.Equal((true, 1, QuestState.Clear), await ClearAsync(3));
        var paid = await CountAsync(ann, ObjectCategory.Jewel);
        Assert.Equal(jewels + 10 + 5, paid);
        // Mission 3 was met before, so just one of the two counts as new. The state stays Clear
        // until missions 1, 2 and 3 have all been met, over however many clears.
        Assert.Equal((false, 1, QuestState.Clear), await ClearAsync(1, 3));
        Assert.Equal((false, 1, QuestState.Complete), await ClearAsync(2));
        Assert.Equal((false, 0, QuestState.Complete), await ClearAsync());
        Assert.Equal(paid, await CountAsync(ann, ObjectCategory.Jewel));

        Task<(bool, int, QuestState)> ClearAsync(params int[] missions) => TurnOf(ann, player =>
        {
            var cleared = Get<QuestClears>().Clear(player, key, missions);
            return (cleared.IsFirst, cleared.Missions.Count, player.ProgressOf(key)!.State);
        });
    }

    [Fact]
    public async Task Clearing_what_opens_leads_from_the_first_quest_to_every_main_quest_once()
    {
        var book = Get<QuestBook>();
        var main = book.Battles.Where(quest => book.SymbolOf(quest.Entry.GroupId) is not null).Select(static quest => quest.Key).ToArray();

        var reached = await TurnOf(await JoinAsync(), player =>
        {
            player.Quests.Clear();
            List<QuestKey> opened = [new(101010101, QuestDifficulty.Normal)];
            // The list grows while it is walked, which a foreach would not allow. The loop ends
            // when the last clears open nothing more, so it relies on Clear not reporting the same
            // quests again and again.
            for (var i = 0; i < opened.Count; i++)
            {
                opened.AddRange(Get<QuestClears>().Clear(player, opened[i], 1, 2, 3).Unlocked);
            }

            return opened;
        });

        Assert.Empty(main.Except(reached));
        Assert.Distinct(reached);
    }
}
