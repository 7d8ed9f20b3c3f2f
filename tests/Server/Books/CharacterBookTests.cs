/*
 * Runs the character book's rewards through the server's own services, with a new player joined
 * for each test. A reward is first waiting, is then received once, and is counted by the book's
 * status and the menu until then. Tests that need a state which play reaches slowly, or no longer
 * reaches, write it into the player inside a turn and then use the ordinary calls.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests.Books;

public sealed class CharacterBookTests : ServerTest
{
    [Fact]
    public async Task Each_step_of_a_character_is_rewarded_once()
    {
        var ann = await JoinAsync();
        var book = ann.Service<IBook>();
        var waiting = (await book.GetRewardStatusAsync().Reply).BookCharaCount;

        var met = await book.ReceiveCharacterBookRewardAsync(101).Reply;
        var again = await book.ReceiveCharacterBookRewardAsync(101).Reply;
        var stranger = await book.ReceiveCharacterBookRewardAsync(124).Reply;
        await GiveAsync(ann, new Reward(ObjectCategory.CharacterGrowMaterial, 4, 5));
        await ann.Service<ICharacter>().UseGrowMaterialAsync(1010, ["4,5"]).Reply;
        // Book entries go by group, so 101 here is the character that was raised as 1010 one line
        // above.
        var grown = await book.ReceiveCharacterBookRewardAsync(101).Reply;

        Assert.Equal(CharacterBookRewardCategory.FirstGet, Assert.Single(met.CharacterBooks).RewardCategory);
        Assert.NotEmpty(met.OpenedObjects);
        Assert.Empty(again.OpenedObjects.Concat(stranger.OpenedObjects));
        Assert.Equal(CharacterBookRewardCategory.FirstLevelMax, Assert.Single(grown.CharacterBooks).RewardCategory);
        // One less, not two: the reward for the highest level was not yet waiting when the first
        // count was taken, so earning and receiving it cancel out.
        Assert.Equal(waiting - 1, (await book.GetRewardStatusAsync().Reply).BookCharaCount);
    }

    [Fact]
    public async Task Ten_rewards_are_received_at_a_time_and_the_menu_counts_the_rest()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var book = ann.Service<IBook>();
        var before = await book.GetRewardStatusAsync().Reply;

        var reply = await book.ReceiveCharacterBookRewardMultiAsync().Reply;

        Assert.Equal(10, reply.CharacterBooks.Count(static entry => entry.ReceiveReward));
        Assert.Equal(before.BookCharaCount - 10 + before.BookAccessoryCount, (await ann.Service<IMenu>().GetCurrentStatusAsync().Reply).BookCount);
    }

    [Fact]
    public async Task Who_took_a_reward_before_it_held_a_stamp_gets_the_stamp_at_the_next_login()
    {
        var ann = await JoinAsync();
        await TurnOf(ann, player =>
        {
            player.Section<CharacterBookPages>().Entries = [new() { GroupId = 101, Category = CharacterBookRewardCategory.SkillLevelMax, Since = Time.Now, IsRewarded = true }];
            // A set-up whose name is still noted would count as done, so the name is removed to
            // let the next login run it again.
            player.SetUps.Remove(nameof(BookStampSetUp));
        });

        await TurnOf(ann, Get<Players>().LogIn);

        Assert.Equal(1, await CountAsync(ann, ObjectCategory.Stamp, 1101));
    }
}
