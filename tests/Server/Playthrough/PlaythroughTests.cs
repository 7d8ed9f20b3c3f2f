/*
 * Plays the story from first quest to last as a new player would and checks that it can be
 * finished at a reasonable rank. For each quest the Household tidies up, then a story is read or a
 * battle is fought through QuickBattle until it is won. A defeat leads to training and a lack of
 * stamina to a rest, and both return to the same battle. The clock is moved on by PassAsync for
 * all that would take time, and the Diary records the way.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Xunit.Abstractions;

namespace Server.Tests.Playthrough;

/// <summary>A new player goes through the whole story with only what the game gives.</summary>
public sealed class PlaythroughTests(ITestOutputHelper output) : ServerTest
{
    private const int StaminaPotion = 100;

    /// <summary>Who has lost so often in one place is stuck.</summary>
    private const int MostDefeats = 15;

    private const int TrainingBattles = 3;
    private static readonly TimeSpan perStory = TimeSpan.FromSeconds(90);
    private static readonly TimeSpan betweenBattles = TimeSpan.FromSeconds(30);

    /// <summary>
    /// These are set at the start of the test and not in the constructor, since they depend on its
    /// argument and on a join that has to be awaited.
    /// </summary>
    private bool isAttentive;
    private GameClient client = null!;
    private Household household = null!;
    private Diary diary = null!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_new_player_reaches_the_end_of_the_story_with_what_the_game_gives(bool isAttentive)
    {
        this.isAttentive = isAttentive;
        client = await JoinAsync(PreparedPlayer.New);
        diary = new(Time.Now);
        household = new(client, Game, diary, Time);
        var book = Get<QuestBook>();
        try
        {
            // GroupBy keeps the order in which areas first appear on the road, so chapters are
            // played in story order.
            foreach (var chapter in book.Road(QuestDifficulty.Normal).GroupBy(entry => book.SymbolOf(entry.GroupId)!.AreaId))
            {
                foreach (var quest in chapter)
                {
                    await household.TidyAsync();
                    await (quest.Type == QuestType.Battle ? ConquerAsync(book.FindBattle(quest.Key)!) : ReadAsync(quest.Key));
                }

                var (rank, power, jewels, stamina) = await household.Look(player => (
                    Get<Ranks>().Of(player).Level, PowerOf(player), Get<Possessions>().Count(player, ObjectCategory.Jewel), Get<Ranks>().StaminaOf(player).Points));
                diary.Close(chapter.Key, Time.Now, rank, power, jewels, stamina);
            }

            // On auto it takes so much training that hardly a rank may be left. Who has learned the lessons has a good part of them still ahead.
            Assert.InRange(await household.Look(player => Get<Ranks>().Of(player).Level), 18, isAttentive ? 25 : 30);
            Assert.Equal(6, await household.Look(player => Get<Possessions>().Count(player, ObjectCategory.SkillReserveCount)));
        }
        finally
        {
            // Written in the finally block, so that a run that gets stuck still shows how it went
            // up to there.
            output.WriteLine(diary.ToString());
        }
    }

    private long PowerOf(Player player) => Get<Loadouts>().Of(player, player.DeckOf(Household.Role)).Status.TotalPower();

    private async Task ReadAsync(QuestKey story)
    {
        // A story without progress was never unlocked. Checking it here names the quest at which
        // the road is broken.
        Assert.True(await household.Look(player => player.ProgressOf(story) is not null), $"The story {NameOf(story)} never opens.");
        await client.Service<IQuest>().MarkStoryOrMovieAsReadAndUnlockNextsAsync(story.Id).Reply;
        await PassAsync(perStory);
    }

    /// <summary>Whoever is beaten trains before the next try.</summary>
    private async Task ConquerAsync(BattleQuest quest)
    {
        // The counter rises after the training, so inside the loop it is one less than the defeats
        // so far. The first 15 defeats are followed by training; the sixteenth finds it at 15 and
        // fails the test.
        for (var defeats = 0; !await FightAsync(quest.Key, isTraining: false); defeats++)
        {
            var (rank, power) = await household.Look(player => (Get<Ranks>().Of(player).Level, PowerOf(player)));
            Assert.True(
                defeats < MostDefeats, $"The player is stuck at {NameOf(quest.Key)}: beaten {defeats + 1} times, now at rank {rank} with a power of {power}, where {quest.Terms.RecommendedPower} is advised.");
            for (var run = 0; run < TrainingBattles; run++)
            {
                // Whether training is won doesn't matter. The quest is chosen anew each time,
                // because tidying up in between may have changed the player's power or needs.
                await FightAsync(await ChooseTrainingAsync(), isTraining: true);
                await household.TidyAsync();
            }
        }
    }

    private async Task<bool> FightAsync(QuestKey quest, bool isTraining)
    {
        while (true)
        {
            // No result means that the battle was not entered, so the player rests and tries
            // again. Only battles that took place reach the diary.
            if (await new QuickBattle(client, Game, isAttentive).FightAsync(quest, Household.Role, Household.DeckId) is { } fight)
            {
                diary.Fought(fight.Length, fight.Result.IsClear, isTraining);
                // The battle ran without waiting for the clock, so its length is added now, with a
                // pause; stamina and whatever else depends on time goes by this.
                await PassAsync(fight.Length + betweenBattles);
                return fight.Result.IsClear;
            }

            await RestAsync(quest);
        }
    }

    /// <summary>A potion, or else time.</summary>
    private async Task RestAsync(QuestKey quest)
    {
        var needed = Get<QuestBook>().FindBattle(quest)!.Terms.UseStamina;
        var (held, potions, most) = await household.Look(player => (
            Get<Ranks>().StaminaOf(player).Points, Get<Possessions>().Count(player, ObjectCategory.ConsumableItem, StaminaPotion), Get<Ranks>().Of(player).MaxAP));
        // Resting helps only if stamina is short and a full bar would be enough. Otherwise
        // FightAsync would go on resting and trying forever, so the test fails here with the
        // quest's name.
        Assert.True(held < needed && needed <= most, $"{NameOf(quest)} can't be entered although there is stamina for it.");
        if (potions > 0)
        {
            await client.Service<IQuest>().HealApByItemAsync(StaminaPotion, 1).Reply;
            return;
        }

        // Waits until the bar is full and not just until the battle can be paid, at three minutes
        // a point: from 10 of 50 it is 120 minutes.
        var wait = TimeSpan.FromMinutes(3 * (most - held));
        diary.Waited(wait);
        await PassAsync(wait);
        await household.TidyAsync();
    }

    /// <summary>Where something drops that an evolution waits for; otherwise what gives most experience. It must not be too hard.</summary>
    private async Task<QuestKey> ChooseTrainingAsync()
    {
        var book = Get<QuestBook>();
        var power = await household.Look(PowerOf);
        // Needs come from the member who lacks the fewest materials, so training works towards the
        // nearest evolution.
        foreach (var need in await household.MissingForEvolutionAsync())
        {
            // Of the quests that drop the material, takes the hardest whose recommended power the
            // player has. If there is none, the next need is tried.
            var found = (await client.Service<IAccessory>().SearchQuestByAccessoryMaterialIdAsync(need.Id).Reply).QuestList
                .Select(listed => book.FindBattle(new(listed.QuestId, listed.Difficulty))!)
                .Where(quest => quest.Terms.RecommendedPower <= power)
                .MaxBy(static quest => quest.Terms.RecommendedPower);
            if (found is not null)
            {
                return found.Key;
            }
        }

        // Without a useful drop, only battles already won and open to the player count, so
        // training never runs ahead of the story.
        return await household.Look(player => book.Battles
            .Where(quest => quest.Terms.RecommendedPower <= power && player.HasCleared(quest.Key) && Get<QuestFares>().IsOpen(player, quest))
            .MaxBy(static quest => quest.Terms.PlayerExp)!.Key);
    }

    /// <summary>
    /// Falls back to the key itself, so that a message can be written even for a quest without a
    /// row.
    /// </summary>
    private string NameOf(QuestKey quest) => Get<GameTables>().Master.QuestMasterRawResponse.FirstOrDefault(row => new QuestKey(row.QuestId, row.Difficulty) == quest)?.Name ?? $"{quest}";
}
