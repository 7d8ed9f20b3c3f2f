using System.Diagnostics;
using System.Reactive.Linq;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using Grpc.Core;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class StateTests : ServerFolder
{
    private string StatePath => Path.Combine(Folder.FullName, "state.json");

    [Fact]
    public async Task A_player_is_known_after_a_restart()
    {
        var player = await RegisterAsync();

        await using var server = await StartAsync();
        using var client = new GameClient(server) { Player = player };

        Assert.Equal(player.Uid, (await client.Service<IUser>().GetUserDataAsync().Reply).Uid);
        Assert.Empty(Reports);
    }

    [Fact]
    public async Task The_same_proposal_gives_the_same_player()
    {
        await using var server = await StartAsync();
        using var client = new GameClient(server);

        var first = await client.Propose("one");
        var again = await client.Propose("one");
        var other = await client.Propose("two");

        Assert.Equal((first.Uid, first.Token, first.Secret), (again.Uid, again.Token, again.Secret));
        Assert.NotEqual(first.Uid, other.Uid);
        Assert.NotEqual("one", first.Token);
    }

    [Theory]
    [InlineData("unknown", null, SolvaneStatusCode.LostAuthentication)]
    [InlineData(null, "wrong", SolvaneStatusCode.AuthenticationFailed)]
    public async Task Only_the_player_acts_as_the_player(string? token, string? secret, SolvaneStatusCode refusal)
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        client.Player!.Token = token ?? client.Player.Token;
        client.Player.Secret = secret ?? client.Player.Secret;

        Assert.Equal((int)refusal, await StatusOf(client));
        client.Player = null;
        Assert.Equal((int)SolvaneStatusCode.AuthenticationFailed, await StatusOf(client));

        static async Task<int> StatusOf(GameClient client) =>
            (int)(await Assert.ThrowsAsync<RpcException>(async () => await client.Service<IUser>().GetUserDataAsync().Reply)).StatusCode;
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"LastUid\": 10")]
    [InlineData("\0\0\0\0")]
    public async Task A_damaged_state_is_set_aside_and_the_copy_takes_its_place(string damage)
    {
        var player = await RegisterAsync();
        await RegisterAsync();
        File.WriteAllText(StatePath, damage);

        await using var server = await StartAsync();
        using var client = new GameClient(server) { Player = player };

        Assert.Equal(player.Uid, (await client.Service<IUser>().GetUserDataAsync().Reply).Uid);
        var aside = Assert.Single(Folder.GetFiles("state.json.damaged-*"));
        Assert.Equal(damage, File.ReadAllText(aside.FullName));
        Assert.Contains(aside.Name, Assert.Single(Reports));
    }

    [Fact]
    public async Task Players_keep_what_the_tables_no_longer_know()
    {
        var player = await RegisterAsync();
        var state = File.ReadAllText(StatePath);
        File.WriteAllText(StatePath, state.Replace("\"CharacterId\": 1010", "\"CharacterId\": 9999").Replace("\"JobId\": 1,", "\"JobId\": 99,"));

        await using var server = await StartAsync();
        using var client = new GameClient(server) { Player = player };
        var user = await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;

        Assert.Equal(7, user.UserCharacterResponses.Length);
        Assert.Null(user.DeckListResponse.Decks[0].Characters[1]);
        Assert.Equal(1, user.DeckListResponse.Decks[0].JobId);
        Assert.Contains(WorldState.Read(File.ReadAllBytes(StatePath)).Players.Single().Characters, character => character.CharacterId == 9999);
    }

    [Fact]
    public async Task Players_of_an_earlier_version_have_nothing_yet_of_what_came_later()
    {
        await RegisterAsync();
        var state = JsonNode.Parse(File.ReadAllText(StatePath))!;
        var stored = state["Players"]![0]!.AsObject();
        var later = typeof(Player).GetProperties().Where(static member => !member.IsDefined(typeof(RequiredMemberAttribute), inherit: false)).ToArray();
        Array.ForEach(later, member => stored.Remove(member.Name));

        var player = WorldState.Read(JsonSerializer.SerializeToUtf8Bytes(state)).Players.Single();

        Assert.All(later, member => Assert.NotNull(member.GetValue(player)));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(40)]
    public async Task A_killed_server_forgets_nobody_to_whom_it_answered(int answers)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, Folder.FullName]) { RedirectStandardOutput = true };
        using var server = Process.Start(start)!;
        var uid = "";
        for (var i = 0; i < answers; i++)
        {
            uid = await server.StandardOutput.ReadLineAsync();
        }

        server.Kill();
        await server.WaitForExitAsync();
        var last = (await server.StandardOutput.ReadToEndAsync()).Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault(uid);

        await (await StartAsync()).DisposeAsync();
        Assert.Empty(Reports);
        Assert.Contains(WorldState.Read(File.ReadAllBytes(StatePath)).Players, player => player.Uid.ToString() == last);
    }

    [Fact]
    public async Task Clients_find_a_server_that_comes_back()
    {
        var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        await server.DisposeAsync();

        await using var next = await StartAsync(server.Address.Port);

        Assert.Equal(client.Player!.Uid, (await client.Service<IUser>().GetUserDataAsync().Reply).Uid);
    }

    [Fact]
    public async Task Only_one_server_works_in_a_folder()
    {
        await using (await StartAsync())
        {
            await Assert.ThrowsAsync<IOException>(() => StartAsync());
        }

        await (await StartAsync()).DisposeAsync();
    }

    private async Task<Solvane.Share.Responses.Auth.RegisiterNewResponse> RegisterAsync()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        return client.Player!;
    }
}
