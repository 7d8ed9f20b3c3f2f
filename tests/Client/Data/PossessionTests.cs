using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Gacha;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.Deck;

namespace Client.Tests.Data;

public sealed class PossessionTests : LoadedGame
{
    public override void Dispose()
    {
        RegisterMaster();
        base.Dispose();
    }

    [Fact]
    public void A_wrong_list_leaves_the_possessions_as_they_are()
    {
        var tickets = new UserGachaTicketCache([new() { TicketId = 1, Num = 5 }, new() { TicketId = 2, Num = 6 }]);
        var before = tickets.All;

        Assert.Throws<ArgumentException>(() => tickets.RegisterCache([new() { TicketId = 3 }, new() { TicketId = 3 }]));
        tickets.ReplaceOrAdd([new() { TicketId = 2, Num = 7 }, new() { TicketId = 2, Num = 8 }]);
        tickets.Remove(99);
        Assert.Equal([5, 8], tickets.All.Select(ticket => ticket.Num));

        tickets.RegisterCache([new() { TicketId = 3, Num = 1 }]);
        Assert.Equal((0, 1), (tickets.GetGachaTicketNum(1), tickets.GetGachaTicketNum(3)));
        Assert.Equal(2, before.Count);
    }

    [Fact]
    public void A_character_that_nobody_has_is_at_its_beginning()
    {
        var master = CharacterMasterCache.All[0];
        var character = new Character(master);

        Assert.Equal((0u, 1, 0L, 1f), (character.Uid, character.Level, character.Exp, character.SkillLevel));
        Assert.Same(master.BasePower, character.CurrentPower);
        Assert.Equal(CommandSkillType.Normal, character.CommandSkill.CommandSkillType);
    }

    [Fact]
    public void Growth_stops_at_the_highest_level_and_can_be_tried_on_a_copy()
    {
        var character = new Character(CharacterMasterCache.All[0]);
        var grown = character.Clone();

        grown.UpdateLevelByExp(long.MaxValue / 2);

        Assert.Equal(grown.CurrentMaxLevel, grown.Level);
        Assert.Equal(1, grown.ExpRate);
        Assert.Equal(0, grown.GetNeedExpForCurrentMax());
        Assert.True(grown.CurrentPower.TotalPower() > character.CurrentPower.TotalPower());
        Assert.Equal(1, character.Level);
    }

    [Fact]
    public void Several_characters_are_announced_at_once()
    {
        var updates = 0;
        User.CharacterList.OnUpdateCharacters.Subscribe(_ => updates++);

        User.CharacterList.UpdateByResponses(SampleGame.User.UserCharacterResponses);

        Assert.Equal(1, updates);
    }

    [Fact]
    public void The_best_accessory_of_each_recipe_makes_the_total_luck()
    {
        Solvane.Quorin.Data.Accessory.AccessoryMasterCache.Table.Register(
            new AccessoryMaster(new() { AccessoryId = 1, RecipeId = 1 }), new AccessoryMaster(new() { AccessoryId = 2, RecipeId = 1 }), new AccessoryMaster(new() { AccessoryId = 3, RecipeId = 2 }));
        var list = new AccessoryList([Accessory(1, 1, 10), Accessory(2, 2, 30), Accessory(3, 3, 5)]);
        Assert.Equal(35, list.CurrentTotalLuck);

        list.Update(Accessory(2, 2, 60));

        Assert.Equal(65, list.CurrentTotalLuck);
        Assert.Equal(1, list.GetHasNumByAccessoryId(3));
    }

    [Theory]
    [InlineData(89, AccessoryMixType.Mix)]
    [InlineData(90, AccessoryMixType.LimitBreak)]
    [InlineData(110, AccessoryMixType.LimitBroken)]
    public void Luck_decides_how_an_accessory_can_be_mixed(int luck, AccessoryMixType expected)
    {
        Solvane.Quorin.Data.Accessory.AccessoryMasterCache.Table.Register(new AccessoryMaster(new() { AccessoryId = 1, Rank = AccessoryRank.SR }));

        Assert.Equal(expected, Accessory(1, 1, luck).MixType);
    }

    [Fact]
    public void An_edited_deck_takes_the_place_of_the_old_one()
    {
        var deck = User.DeckManager.GetCurrentDeck();
        var record = SampleGame.User.DeckListResponse.Decks.Single(other => other.RoleType == deck.RoleType && other.DeckId == deck.DeckId);
        record.Name = "新しい名";
        record.JobId = User.JobInfo.Jobs.Keys.First(jobId => jobId != deck.Job.JobId);
        record.Characters = record.Characters.ToDictionary(member => member.Key, _ => (int?)null);
        Server.Answer("RemoveCharacter", record);

        deck.RemoveDeckCharacter(1).Await();

        Assert.Equal(0, deck.HasCharacterNum);
        Assert.NotSame(deck, User.DeckManager.CurrentDeck.Value);
        Assert.Equal("新しい名", User.DeckManager.CurrentDeck.Value.Name);
        Assert.Equal(record.JobId, User.UserStatusInfo.DisplayJobId.Value);
        Assert.Equal(User.DeckManager.CurrentDeck.Value.TotalParameter, User.TotalPowor.Value);
    }

    [Fact]
    public void Nothing_is_sent_for_an_edit_that_changes_nothing()
    {
        var deck = User.DeckManager.GetCurrentDeck();

        deck.UpdateDeckName(deck.Name).Await();
        deck.UpdateJob(deck.Job.JobId).Await();
        deck.ExchangeDeckCharacter(2, 2).Await();
        deck.UpdateDeckCharacters([.. deck.DeckCharacterGroupIds.Where(member => member.Value is not null).Select(member => (member.Key, member.Value!.Value))]).Await();

        Assert.Empty(Server.Calls);
    }

    [Fact]
    public void Another_deck_becomes_the_current_one_and_the_old_one_is_remembered()
    {
        var (role, deckId) = User.UserStatusInfo.CurrentRoleAndDeckId.Value;
        var other = User.DeckManager.Decks.First(deck => deck.RoleType != role);
        Server.Answer("ChangeCurrentDeck", Unit.Default);

        other.SetCurrentDeckId().Await();

        Assert.True(other.IsCurrentDeck);
        Assert.Same(other, User.DeckManager.CurrentDeck.Value);
        Assert.Equal(deckId, User.DeckManager.PreviousDeckIds[role]);
        Assert.Equal(other.Job.JobId, User.UserStatusInfo.DisplayJobId.Value);
    }

    [Theory]
    [InlineData(true, "可解鎖")]
    [InlineData(false, "確認\n解鎖條件")]
    public void A_locked_slot_says_what_it_waits_for(bool isReleasable, string expected)
    {
        var slot = new PlayerDeckAccessory(new DeckAccessoryResponse());

        Assert.Equal(expected, slot.GetUnlockDesc(new() { IsReleasable = isReleasable, Conditions = [] }));
    }

    [Fact]
    public void New_entries_of_a_book_replace_those_of_the_same_accessory()
    {
        var book = new UserAccessoryBookCache([Entry(10, 1), Entry(10, 2)]);

        book.AddOrReplace([Entry(10, 2, isReceived: true), Entry(10, 3), Entry(11, 4)]);

        Assert.Equal([(1, false), (2, true), (3, false)], book.ByRecipeId[10].Select(entry => (entry.AccessoryId, entry.ReceiveReward)));
        Assert.Single(book.ByRecipeId[11]);
    }

    private static UserAccessoryBookResponse Entry(int recipe, int accessory, bool isReceived = false) => new() { RecipeId = recipe, AccessoryId = accessory, ReceiveReward = isReceived };

    private static Accessory Accessory(long id, int accessoryId, int luck) =>
        new(new AccessoryResponse { UserAccessoryId = id, AccessoryId = accessoryId, Luck = luck, BaseSkills = [], ExtraSkills = [], ActiveLuckBonusSkills = [] });
}
