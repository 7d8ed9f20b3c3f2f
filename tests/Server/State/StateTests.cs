/*
 * Starts servers one after another on the same folder and checks what survives ordinary stops,
 * damaged, locked or missing files and a killed process. Many tests begin with RegisterAsync,
 * which leaves a player in a folder whose server has stopped. They then spoil files, start the
 * next server and ask it as that player or in a turn. Empty Reports mean that nothing was told
 * about the start, and files named damaged show what was set aside.
 */
using System.Diagnostics;
using System.Reactive.Linq;
using Grpc.Core;
using Microsoft.Data.Sqlite;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class StateTests : ServerFolder
{
    /// <summary>
    /// The SQLite database. Its log, its copy and damaged versions lie beside it under the same
    /// name with an ending added.
    /// </summary>
    private string StatePath => Path.Combine(Folder.FullName, "state.db");

    [Fact]
    public async Task A_player_is_known_after_a_restart()
    {
        var player = await RegisterAsync();

        await using var server = await StartAsync();
        // The client is new and has just the credentials from the earlier server, so the answer
        // depends on what was stored.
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
        // Repeating a proposal must not make a second player, so a client that missed the answer
        // can ask again.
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
        // A null keeps what registration gave, so each row spoils one credential. An unknown token
        // and a wrong secret for a known token are refused with different codes.
        client.Player!.Token = token ?? client.Player.Token;
        client.Player.Secret = secret ?? client.Player.Secret;

        Assert.Equal((int)refusal, await StatusOf(client));
        client.Player = null;
        Assert.Equal((int)SolvaneStatusCode.AuthenticationFailed, await StatusOf(client));

        static async Task<int> StatusOf(GameClient client) =>
            (int)(await Assert.ThrowsAsync<RpcException>(async () => await client.Service<IUser>().GetUserDataAsync().Reply)).StatusCode;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(10, 0)]
    [InlineData(20_000, 0)]
    [InlineData(null, 4096)]
    public async Task A_damaged_state_is_set_aside_and_the_copy_takes_its_place(int? length, int spoiledFrom)
    {
        var player = await RegisterAsync();
        // The lengths give an empty file, one cut within SQLite's 100-byte header and one cut
        // further on. Null keeps the full length.
        var damaged = File.ReadAllBytes(StatePath)[..(length ?? Index.End)];
        // Only the row without a length is overwritten, from byte 4096 to 8191, which leaves the
        // header intact. For the others the span is empty.
        damaged.AsSpan(spoiledFrom, length is null ? 4096 : 0).Fill(0xA5);
        File.WriteAllBytes(StatePath, damaged);

        await using var server = await StartAsync();
        using var client = new GameClient(server) { Player = player };

        Assert.Equal(player.Uid, (await client.Service<IUser>().GetUserDataAsync().Reply).Uid);
        var aside = Assert.Single(Folder.GetFiles("state.db.damaged-*"));
        // The damaged bytes are kept exactly as they were found, and the one report names their
        // file.
        Assert.Equal(damaged, File.ReadAllBytes(aside.FullName));
        Assert.Contains(aside.Name, Assert.Single(Reports));
    }

    [Fact]
    public async Task The_log_of_a_lost_state_doesn_t_spoil_the_copy()
    {
        var player = await RegisterAsync();
        byte[] log;
        await using (var server = await StartAsync())
        {
            await server.TakeTurnAsync(player.Uid, player => player.Exp = 1);
            // The server still has the log open, so the file must be shared for writing as well.
            using (var file = new FileStream($"{StatePath}-wal", FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
            {
                log = new byte[file.Length];
                file.ReadExactly(log);
            }

            // The saved log knows nothing of this turn. It is older than the state that the server
            // leaves when it stops.
            await server.TakeTurnAsync(player.Uid, player => player.Exp = 2);
        }

        File.Delete(StatePath);
        // SQLite finds a log by the name of its database, so this old one now lies beside whatever
        // takes the place of state.db. The value 2 below shows that it wasn't played into the
        // copy.
        File.WriteAllBytes($"{StatePath}-wal", log);

        await using var next = await StartAsync();
        Assert.Equal(2, await next.TakeTurnAsync(player.Uid, player => player.Exp));
    }

    [Fact]
    public async Task A_document_that_nobody_can_read_brings_back_the_copy_and_a_letter()
    {
        var player = await RegisterAsync();
        await using (var server = await StartAsync())
        {
            // The replacement takes away the opening quote of the name Uid. The database stays
            // sound, but this player's JSON can no longer be parsed, so the damage shows only when
            // documents are read.
            await server.TakeTurnAsync(player.Uid, _ =>
                server.Get<Database>().Execute($"update documents set json = replace(cast(json as text), '\"Uid\"', 'Uid\"') where kind = 'Player' and id = {player.Uid}"));
        }

        await using var next = await StartAsync();
        await next.Ready;
        using var client = new GameClient(next) { Player = player };
        var letters = client.Service<IHomeLoginBonus>();

        // The letter comes as a home login bonus, and it is gone once it is marked as read.
        var letter = Assert.Single(await letters.GetAllBonusesAsync().Reply).Master;
        Assert.Equal("旅記缺了幾頁", letter.Title);
        await letters.SetBonusAlreadyReadAsync(letter.Id).Reply;
        Assert.Empty(await letters.GetAllBonusesAsync().Reply);
        Assert.Single(Folder.GetFiles("state.db.damaged-*"));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(100)]
    public async Task Games_know_a_server_again_that_has_lost_its_certificate(int? length)
    {
        var key = Path.Combine(Folder.FullName, "certificate.pfx");
        var player = await RegisterAsync();
        var before = File.ReadAllBytes(key);
        File.Delete(key);
        // Null leaves no certificate at all, and 100 leaves just its first 100 bytes.
        if (length is { } some)
        {
            File.WriteAllBytes(key, before[..some]);
        }

        await using var server = await StartAsync();

        // Equal bytes mean the same certificate, not a new one, so it has to be held outside this
        // file too.
        Assert.Equal(before, File.ReadAllBytes(key));
        Assert.Empty(Reports);
    }

    [Fact]
    public async Task Of_two_damaged_states_only_what_is_damaged_in_both_is_lost()
    {
        var player = await RegisterAsync();
        await using (var server = await StartAsync())
        {
            await server.Ready;
            await server.TakeTurnAsync(player.Uid, player => player.Exp = 7);
        }

        // Each file loses a different resident, so for each of them the other file still has a
        // whole document.
        foreach (var (file, resident) in new[] { (StatePath, 9005), (StatePath + ".previous", 9006) })
        {
            // Without pooling the file is let go when the connection is disposed, and the next
            // server can open or move it.
            using var database = new SqliteConnection($"Data Source={file};Pooling=False");
            database.Open();
            using var command = database.CreateCommand();
            // The doubled braces write {}, which is valid JSON with none of the player's members.
            command.CommandText = $"update documents set json = cast('{{}}' as blob) where kind = 'Player' and id = {resident}";
            Assert.Equal(1, command.ExecuteNonQuery());
        }

        await using var next = await StartAsync();
        await next.Ready;
        using var client = new GameClient(next) { Player = player };

        Assert.Equal(7, await next.TakeTurnAsync(player.Uid, static player => player.Exp));
        Assert.Equal("旅記缺了幾頁", Assert.Single(await client.Service<IHomeLoginBonus>().GetAllBonusesAsync().Reply).Master.Title);
        // A higher uid shows that the count of players hasn't fallen back either.
        Assert.True((await client.RegisterAsync()).Uid > player.Uid);
    }

    [Fact]
    public async Task A_disk_that_can_t_be_written_is_no_second_server()
    {
        // A directory in the place of the lock file makes it impossible to open, although no other
        // server is running.
        Directory.CreateDirectory(Path.Combine(Folder.FullName, "server.lock"));

        Assert.IsNotType<FolderInUseException>(await Record.ExceptionAsync(() => StartAsync()));
    }

    [Fact]
    public async Task A_state_that_can_t_be_written_is_told_at_the_start()
    {
        await RegisterAsync();
        // SQLite can't create its log where a directory has the name. The start has to fail,
        // before any player's turn is lost.
        Directory.CreateDirectory(StatePath + "-wal");

        await Assert.ThrowsAnyAsync<IOException>(() => StartAsync());
    }

    [Theory]
    [InlineData("state.db")]
    [InlineData("certificate.pfx")]
    public async Task A_file_that_another_program_has_is_not_taken_for_damaged(string name)
    {
        var player = await RegisterAsync();
        // FileShare.None keeps the server out while the file itself is whole. Setting it aside
        // would throw away a good state.
        using (new FileStream(Path.Combine(Folder.FullName, name), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Assert.True(GameServer.IsInUse(await Assert.ThrowsAnyAsync<IOException>(() => StartAsync())));
        }

        // Once the other program has let go, the same folder starts as usual and nothing has been
        // set aside.
        await using var server = await StartAsync();
        using var client = new GameClient(server) { Player = player };
        Assert.Equal(player.Uid, (await client.Service<IUser>().GetUserDataAsync().Reply).Uid);
        Assert.Empty(Folder.GetFiles("*.damaged-*"));
        Assert.Empty(Reports);
    }

    [Fact]
    public async Task A_copy_whose_files_may_only_be_read_is_played_on()
    {
        var player = await RegisterAsync();
        Array.ForEach(Folder.GetFiles(), static file => file.IsReadOnly = true);

        await using (var server = await StartAsync())
        {
            await server.TakeTurnAsync(player.Uid, static player => player.Exp = 7);
        }

        // The start has to clear the mark from the files, and the value read by the next server
        // proves that writing worked.
        Assert.DoesNotContain(Folder.GetFiles(), static file => file.IsReadOnly);
        await using var next = await StartAsync();
        Assert.Equal(7, await next.TakeTurnAsync(player.Uid, static player => player.Exp));
    }

    [Fact]
    public async Task Players_keep_what_the_tables_no_longer_know()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var count = await server.TakeTurnAsync(client.Uid, player =>
        {
            // The ids 9999 and 99 play the part of entries that have been dropped from the tables.
            // They are written straight into the stored player.
            player.Characters.Single(character => character.CharacterId == 1010).CharacterId = 9999;
            player.DeckOf(RoleType.Fighter).JobId = 99;
            player.Section<TalkChoices>().Palette = [new(0, 0, 9999), new(0, 1, 1001)];
            player.Section<EmotionPalette>().ByPosition[1] = 9999;
            return player.Characters.Count;
        });

        var user = await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;

        var deck = user.DeckListResponse.Decks.Single(deck => (deck.RoleType, deck.DeckId) == (RoleType.Fighter, 1));
        // The answer leaves out the unknown character, empties its place in the deck and gives job
        // 1 for 99.
        Assert.Equal((count - 1, null, 1), (user.UserCharacterResponses.Length, deck.Characters[1], deck.JobId));
        Assert.Equal([1001], user.UserResponse.Stamps.PageSetting.Select(static place => place.StampId));
        Assert.Equal(0, user.UserEmotionAndPositionResponse.PositionSettings[0].EmotionId);
        // The stored player still has the full count, so the unknown entries were left out of the
        // answer and not deleted.
        Assert.Equal(count, await server.TakeTurnAsync(client.Uid, player => player.Characters.Count));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(40)]
    public async Task A_killed_server_forgets_nobody_to_whom_it_answered(int answers)
    {
        // The server runs in a process of its own, because killing it must not end the tests. Its
        // output has one uid per line.
        var start = new ProcessStartInfo("dotnet", [typeof(Program).Assembly.Location, Folder.FullName]) { RedirectStandardOutput = true };
        using var server = Process.Start(start)!;
        var uid = "";
        for (var i = 0; i < answers; i++)
        {
            uid = await server.StandardOutput.ReadLineAsync();
        }

        server.Kill();
        await server.WaitForExitAsync();
        // More uids may have been written between the last read and the kill. The last of them
        // counts, or the one read in the loop if there are none.
        var last = (await server.StandardOutput.ReadToEndAsync()).Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault(uid);

        await using var next = await StartAsync();
        await next.Ready;
        var (people, accounts) = await next.TakeTurnAsync(uint.Parse(last!), _ =>
            (next.Get<Store>().All<Player>().Where(player => !player.IsResident).Select(player => player.Uid).ToArray(), next.Get<Store>().All<Account>()));
        // The uids of players and accounts must agree in number and order, so no registration was
        // saved by half.
        Assert.Equal(people, accounts.Select(account => account.Uid));
        Assert.Empty(Reports);
    }

    [Fact]
    public async Task Clients_find_a_server_that_comes_back()
    {
        var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        await server.DisposeAsync();

        // The client keeps its old address, so the second server has to take the same port.
        await using var next = await StartAsync(server.Address.Port);

        Assert.Equal(client.Player!.Uid, (await client.Service<IUser>().GetUserDataAsync().Reply).Uid);
    }

    [Fact]
    public async Task Only_one_server_works_in_a_folder()
    {
        await using (await StartAsync())
        {
            await Assert.ThrowsAsync<FolderInUseException>(() => StartAsync());
        }

        // The folder is free again after the first server has stopped, and the refused attempt has
        // left no lock behind.
        await (await StartAsync()).DisposeAsync();
    }

    /// <summary>
    /// The server is disposed before the caller gets the player, so the tests can change the files
    /// at once.
    /// </summary>
    private async Task<Solvane.Share.Responses.Auth.RegisiterNewResponse> RegisterAsync()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        return client.Player!;
    }
}
