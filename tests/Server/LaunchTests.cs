using System.Collections;
using System.Net;
using System.Net.Http.Json;
using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Assets;
using Solvane.Share.Enums;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Tutorial;
using Tests;

namespace Server.Tests;

public sealed class LaunchTests : ServerFolder
{
    /// <summary>What a client may miss: ways to unlock, parts that only some players have, and what the client resolves itself.</summary>
    private static readonly HashSet<string> optional =
    [
        "LockedDateTime", "ChatInfoResponse", "LastPaymentDate", "UniqueAvatarAsset", "UniqueAvatarAssertId", "Characters", "SourceCharacterId", "Icon",
        "LastNodeId", "Event", "WinningReward", "DailyBattleInfo", "JobBoardNodeResponses.Seals", "JobBoardNodeResponses.Skill", "Accessories.UserAccessoryId", "DispLastDate",
        .. Column.MembersOf(typeof(UserTutorialResponse)).Where(member => !member.Type.IsValueType).Select(member => "UserTutorialResponse." + member.Name),
    ];

    [Fact]
    public async Task The_whole_player_is_there_and_the_same_after_a_restart()
    {
        var server = await StartAsync();
        var client = await new GameClient(server).RegisterAsync();
        await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
        foreach (var role in new[] { RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer, RoleType.Fighter })
        {
            await client.Service<IUser>().ChangeCurrentDeckAsync(role, 1).Reply;
        }

        var player = client.Player;
        var before = await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;
        client.Dispose();
        await server.DisposeAsync();

        await using var next = await StartAsync();
        using var known = new GameClient(next) { Player = player };
        var after = await known.Service<IGeneral>().GetInitialUserDataAsync().Reply;

        Assert.Equal(8, before.UserCharacterResponses.Length);
        var missing = Missing(before, "").Distinct().ToArray();
        Assert.False(missing.Any(), string.Join('\n', missing));
        Assert.Equal(Payload.Serialize(before), Payload.Serialize(after));
    }

    [Fact]
    public async Task All_tables_arrive_under_a_hash_that_stays()
    {
        await using var server = await StartAsync();
        using var client = new GameClient(server);

        var master = await client.Service<IGeneral>().GetInitialMasterDataAsync().Reply;

        var tables = Column.MembersOf(typeof(InitialMasterDataResponse));
        Assert.NotEmpty(tables);
        Assert.All(tables, table => Assert.NotNull(table.Get(master.Data)));
        Assert.Equal(master.Hash, await client.Service<IGeneral>().GetMasterInitialDataHashAsync().Reply);
        Assert.Equal(master.Hash, GameTables.Load(Path.Combine(Content, "master")).Hash);
    }

    [Fact]
    public async Task Stamina_returns_with_time_until_it_is_full()
    {
        var full = new Stamina(3, Time.Now).At(Time.Now.AddSeconds(179), 5);
        Assert.Equal((3, Time.Now), (full.Points, full.Since));
        Assert.Equal(new Stamina(4, Time.Now.AddSeconds(180)), new Stamina(3, Time.Now).At(Time.Now.AddSeconds(359), 5));
        Assert.Equal(5, new Stamina(3, Time.Now).At(Time.Now.AddYears(100), 5).Points);
        Assert.Equal(9, new Stamina(9, Time.Now).At(Time.Now.AddHours(1), 5).Points);
        Assert.Equal(3, new Stamina(3, Time.Now).At(Time.Now.AddHours(-1), 5).Points);

        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var user = await client.Service<IUser>().GetUserDataAsync().Reply;
        Assert.Equal((user.MaxAp, Time.Now.DateTime), (user.UserAp.Ap, user.UserAp.LastUpdate));
    }

    [Fact]
    public async Task Every_reply_brings_the_server_s_time()
    {
        await using var server = await StartAsync();
        using var client = new GameClient(server);

        var trailers = await client.TrailersOf("IAuth.GetServiceStatusAsync");

        Assert.Equal(Time.Now.DateTime, DateTime.FromBinary(long.Parse(trailers.GetValue("x-servertime")!)));
    }

    [Fact]
    public async Task Plain_requests_find_notices_manifests_bundles_and_pages()
    {
        await using var server = await StartAsync();
        using var http = new HttpClient();
        var bundles = server.EndPoints["AssetBundleBaseURL"] + "/AssetBundle/Android/";

        Assert.Equal("""{"IsInMaintenance":false}""", await http.GetStringAsync(server.EndPoints["MaintenanceInfoURL"] + "?t=1"));
        var configuration = await http.GetFromJsonAsync<Dictionary<string, string>>(server.FileAddress + "configuration");
        Assert.Equal(server.EndPoints, configuration);
        var manifest = new MessagePackReader(await http.GetByteArrayAsync(server.EndPoints["AudioManifestURL"] + "?timestamp=1"));
        Assert.Equal(4, manifest.ReadArrayHeader());
        var listed = Read<BundleManifest>(await http.GetByteArrayAsync(bundles + "Android?unixtime=1")).Bundles;
        Assert.All(listed, static bundle => Assert.Equal(bundle.Name.Contains('/') || char.IsUpper(bundle.Name[0]), bundle.IsOnDemand));
        foreach (var name in new[] { "Banners", "Figures/Icons", "data_spectacle" })
        {
            var contents = Read<BundleContents>((await http.GetByteArrayAsync($"{bundles}{name}?unixtime=1")).AsMemory(4));
            Assert.Equal(contents.Digest, Assert.Single(listed, bundle => bundle.Name == name).Digest);
        }

        var banners = Read<BundleContents>((await http.GetByteArrayAsync(bundles + "Banners?unixtime=1")).AsMemory(4));
        Assert.Contains(banners.Files, file => file.Path == "StoneLion.svg");
        var page = await http.GetStringAsync(server.EndPoints["ApiEndPoint"] + "/WebView/News?id=1&hasGotReward=False");
        Assert.Contains("<a class=\"button\" href=\"game://GetReward?id=1&amp;rewardId=1\">", page);
        Assert.Contains("<a class=\"button\" href=\"game://Close\">", await http.GetStringAsync(server.EndPoints["ApiEndPoint"] + "/WebView/HomeLoginBonus?id=1"));
        foreach (var wrong in new[] { "", "None", "..%2Fmaster", "%2Fetc", "Banners%2F..%2F..%2Fmaster" })
        {
            Assert.Equal(System.Net.HttpStatusCode.NotFound, (await http.GetAsync(bundles + wrong)).StatusCode);
        }

        using var foreign = new HttpRequestMessage(HttpMethod.Get, server.FileAddress + "configuration") { Headers = { Host = "example.com" } };
        Assert.Equal(System.Net.HttpStatusCode.NotFound, (await http.SendAsync(foreign)).StatusCode);

        static T Read<T>(ReadOnlyMemory<byte> body) =>
            MessagePackSerializer.Deserialize<T>(body, MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver));
    }

    [Fact]
    public async Task A_server_for_others_protects_its_files_like_its_calls_and_keeps_its_key_to_itself()
    {
        var key = Path.Combine(Folder.FullName, "certificate.pfx");
        await (await StartAsync()).DisposeAsync();
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(key, UnixFileMode.UserRead | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        }

        var address = new Uri($"https://127.0.0.2:{FreePort.Find()}");
        await using var server = await GameServer.StartAsync(new() { PublicAddress = address, StateFolder = Folder.FullName, ContentFolder = Content });
        Assert.All(server.EndPoints.Values.Where(static value => value.Contains("://", StringComparison.Ordinal)), value => Assert.StartsWith(address.AbsoluteUri, value + "/"));
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));
        }

        using var http = new HttpClient(new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = GameClient.Trust(server.EndPoints["CACertification"]) } });
        using var request = new HttpRequestMessage(HttpMethod.Get, server.EndPoints["MaintenanceInfoURL"]) { Headers = { Host = server.EndPoints["SslOverrideTarget"] } };
        using var reply = await http.SendAsync(request);
        Assert.Equal("""{"IsInMaintenance":false}""", await reply.Content.ReadAsStringAsync());
    }

    [Fact]
    public async Task Whatever_a_player_sends_at_once_arrives_whole()
    {
        var address = new Uri($"https://127.0.0.1:{FreePort.Find()}");
        await using var server = await GameServer.StartAsync(new() { PublicAddress = address, StateFolder = Folder.FullName, ContentFolder = Content });
        using var friend = await new GameClient(server).RegisterAsync();
        using var client = await new GameClient(server).RegisterAsync();
        uint[] uids = [.. Enumerable.Repeat(client.Uid, 900), friend.Uid];

        var replies = await Task.WhenAll(Enumerable.Range(0, 100).Select(_ => client.Service<IUser>().GetUserDataListByUidsAsync(uids, false).Reply.ToTask()));

        Assert.All(replies, users => Assert.Equal([client.Uid, friend.Uid], users.Select(static user => user.User.Uid)));

        using var http = new HttpClient(new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = GameClient.Trust(server.EndPoints["CACertification"]) } });
        http.DefaultRequestHeaders.Add("Cookie", new string('a', 10_000));
        Assert.Equal("""{"IsInMaintenance":false}""", await http.GetStringAsync(server.EndPoints["MaintenanceInfoURL"]));
    }

    [Fact]
    public async Task In_maintenance_calls_are_refused_and_the_notice_says_until_when()
    {
        await using var server = await StartAsync();
        using var client = new GameClient(server);
        using var http = new HttpClient();
        server.Maintenance.Begin(new(2026, 3, 14, 20, 0, 0), new(2026, 3, 14, 22, 30, 0));

        var refusal = await Assert.ThrowsAsync<RpcException>(async () => await client.Service<IAuth>().GetServiceStatusAsync().Reply);
        Assert.Equal((int)SolvaneStatusCode.Maintenance, (int)refusal.StatusCode);
        Assert.Equal(
            """{"IsInMaintenance":true,"BeginTime":"2026-03-14 20:00:00","EndTime":"2026-03-14 22:30:00"}""",
            await http.GetStringAsync(server.EndPoints["MaintenanceInfoURL"]));

        server.Maintenance.End();
        Assert.Equal(ServiceStatus.Normal, (await client.Service<IAuth>().GetServiceStatusAsync().Reply).ServiceStatus);
    }

    [Fact]
    public async Task Everything_on_the_way_to_the_quest_choice_is_answered()
    {
        await using var server = await StartAsync();
        var calls = """
            IAuth.GetServiceStatusAsync IAuth.RegisterNewAsync ILoading.IsInvalidSpecificationAsync ILoading.IsBunishedUserAsync
            IUser.GetClearCacheAndMarkAsDoneAsync IUser.GetCurrentFooterBadgeStatusesAsync IGeneral.GetServerSendConfigAsync
            IGeneral.GetMasterInitialDataHashAsync IGeneral.GetInitialMasterDataAsync IGeneral.GetInitialUserDataAsync
            ITutorial.GetUserTutorialDataAsync IChat.GetChatContextAsync IGuild.GetGuildAsync IGuild.GetGuildPromptForHomeAsync
            IBattle.GetExecutingBattleAsync IBattle.CommitAndGetResultAsync ILoginBonus.UnlockBonusesAsync IHomeLoginBonus.GetAllBonusesAsync
            IQuest.GetEventQuestsAsync IQuest.GetCurrentRareMonsterIconAsync IQuest.GetEventCalendarAsync IQuest.GetCountOfFriendPlayingBattleAsync
            IQuest.GetUserQuestTicketsAsync IHome.GetEventBannerResponsesAsync IHome.GetBannerResponsesBySceneNameAsync
            IHome.GetHomeBackgroundAssetAsync IShop.GetOpenLimitedShopAsync INews.GetUnreadCountAsync INews.GetNewsPageAsync
            IMission.GetHomeMissionAsync IBazaar.GetCountNoticeAsync IColosseum.GetHomeInfoAsync IConcierge.GetRecommendActionAsync
            IGacha.GetGachaFestivalInfoAsync IQuiz.GetUserQuizStatusAsync IPanelMission.GetHomePanelMissionAsync
            IGift.GetPagedUserGiftsAsync IDeck.GetAllDataAsync INotificationClient.NotifyReceived INotificationClient.NotifyOverallReceived
            IChatHubClient.OnFriendRequestReceivedAsync IChatHubClient.OnTalkGroupInvitationReceivedAsync IChatHubClient.OnStartedBattleReceivedAsync
            """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

        var known = RpcLayerInitializer.Services.SelectMany(service => service.Methods).ToDictionary(call => call.ToString());
        Assert.All(calls, name => Assert.DoesNotContain(known[name], server.Missing));
    }

    [Fact]
    public async Task A_one_time_token_opens_its_own_players_backup_page_once()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        using var web = new HttpClient { BaseAddress = server.FileAddress };
        var uid = (await client.Service<IUser>().GetUserDataAsync().Reply).Uid;
        var token = await client.Service<IUser>().GenerateOneTimeTokenAsync().Reply;

        foreach (var (asker, shown, opcode) in new[] { (uid, "guess", 301), (uid + 1, token, 301), (uid, token, 102), (uid, token, 301) })
        {
            Assert.Contains($"federateResult?opcode={opcode}", await web.GetStringAsync($"/User/Federate?Uid={asker}&token={shown}&provider=Machine&state={Guid.NewGuid()}"));
        }
    }

    private static IEnumerable<string> Missing(object? value, string path) => value switch
    {
        null => optional.Any(name => path.EndsWith("." + name, StringComparison.Ordinal)) ? [] : [path],
        string => [],
        IDictionary map => map.Values.Cast<object?>().SelectMany(item => Missing(item, path)),
        IEnumerable list => list.Cast<object?>().SelectMany(item => Missing(item, path)),
        _ => Column.MembersOf(value.GetType()).SelectMany(member => Missing(member.Get(value), $"{path}.{member.Name}")),
    };
}
