using System.Reactive.Linq;
using Solvane.Service.Api;

namespace Server.Tests;

public sealed class LaunchTests : ServerFolder
{
    [Fact]
    public async Task A_new_player_loads_the_game()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();

        var master = await client.Service<IGeneral>().GetInitialMasterDataAsync().Reply;
        var user = await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;

        Assert.Equal(master.Hash, await client.Service<IGeneral>().GetMasterInitialDataHashAsync().Reply);
        Assert.Equal(8, master.Data.CharacterMasterResponse.Length);
        Assert.Equal(8, user.UserCharacterResponses.Length);
        Assert.Equal(client.Player!.Uid, user.UserResponse.Uid);
    }
}
