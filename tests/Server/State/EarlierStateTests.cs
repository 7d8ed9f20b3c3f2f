/*
 * Checks that a server started on a folder with a JSON state of the first version takes it over
 * into its own state. Each test puts the sample text down with Leave before StartAsync and then
 * reads the outcome through the API or a turn. Return makes a client for player 10001, whom the
 * sample already holds, so nobody is registered on the way.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class EarlierStateTests : ServerFolder
{
    private static readonly string state = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "State", "FirstVersion.json"));

    [Fact]
    public async Task A_player_of_the_first_version_is_taken_over_whole()
    {
        Leave("state.json", state);

        await using var server = await StartAsync();
        using var client = Return(server);
        var all = await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;

        var user = all.UserResponse;
        Assert.Equal((10001u, 3, 90, RoleType.Healer, PowerSavingMode.Saving), (user.Uid, user.Level, user.UserAp.Ap, user.CurrentRoleType, user.SystemSettings.PowerSavingMode));
        Assert.Equal((3000, 285), (user.FrindPoint.Gil, all.JewelResponse.FreeJewel));
        Assert.Contains(all.GrowMaterialResponses, stack => stack is { MaterialId: 1, Num: 10 });
        Assert.Contains(all.UserItemResponses, stack => stack is { ItemId: 100, Num: 2 });
        Assert.Contains(all.UserCharacterResponses, character => character is { CharacterId: 1010, Exp: 400, RawSkillLevel: 20_000 });
        Assert.Contains(all.UserQuestStatusResponse, quest => quest is { QuestId: 101010102, State: QuestState.Clear });
        var decks = all.DeckListResponse.Decks.Where(deck => deck.RoleType == RoleType.Healer).ToArray();
        Assert.Equal([0, 1, 2, 3, 4], decks.Select(deck => deck.DeckId));
        Assert.Equal(("茶香隊", 108), (decks[1].Name, decks[1].Characters[2]));
        Assert.Equal([5, 3, 1], all.UserGiftHistoryResponses.Select(gift => gift.UserGiftId).OrderDescending());
        // The history above has gifts 5, 3 and 1 and the box has 7, 6, 4 and 2, so each of the
        // seven is in one place. Higher ids are filtered out, so other gifts in the box don't
        // matter.
        Assert.Equal([7, 6, 4, 2], (await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply).PagedUserGifts.Select(gift => gift.UserGiftId).Where(id => id <= 7));
        Assert.True((await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply).IsUnlockedAlready);
        Assert.True(await client.Service<INews>().GetTargetUserNewsAsync(2, 0).Reply is { IsAlreadyRead: true, GotReward: true });
        // The known proposal leads back to 10001, so it was taken over with its player. An unknown
        // one gets 10002, so new players are counted on from there.
        Assert.Equal((10001u, 10002u), ((await client.Propose("proposal")).Uid, (await client.Propose("another")).Uid));
        // One file may be left under a name that begins with state.json, and its text has to be
        // unchanged.
        Assert.Equal(state, File.ReadAllText(Assert.Single(Folder.GetFiles("state.json*")).FullName));
        Assert.Empty(Reports);
    }

    [Fact]
    public async Task A_file_that_is_met_again_undoes_nothing()
    {
        Leave("state.json", state);
        await using (var first = await StartAsync())
        {
            // This name exists only in the new state. Taking the old file over once more would
            // replace it.
            await first.TakeTurnAsync(10001, player => player.Name = "阿快");
        }

        Leave("state.json", state);
        await using var server = await StartAsync();

        Assert.Equal("阿快", await server.TakeTurnAsync(10001, player => player.Name));
        // The first file has to have left the name state.json, because Leave would have
        // overwritten it there and one file would remain.
        Assert.Equal(2, Folder.GetFiles("state.json*").Length);
    }

    [Fact]
    public async Task The_copy_of_a_damaged_file_is_taken_over()
    {
        // The cut after 500 characters leaves JSON without its end, while the copy beside it is
        // whole.
        Leave("state.json", state[..500]);
        Leave("state.json.previous", state);

        await using var server = await StartAsync();
        using var client = Return(server);

        Assert.Equal(350, (await client.Service<IUser>().GetUserDataAsync().Reply).Exp);
        // The player is back, but the damage still counts as one fault that names the file.
        Assert.Contains("state.json", Assert.Single(server.Incidents.Faults));
    }

    private static GameClient Return(GameServer server) => new(server) { Player = new() { Uid = 10001, Token = "token", Secret = "secret" } };

    private void Leave(string name, string text) => File.WriteAllText(Path.Combine(Folder.FullName, name), text);
}
