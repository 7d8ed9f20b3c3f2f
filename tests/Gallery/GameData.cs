/*
 * Gives the pictures the game's data and a server to talk to. Tables are read from the content
 * folder when the class is first used. Load then turns them into the client's database and adds
 * the asset loader, once per run. StartPlayer calls Load itself before it fills the user's state,
 * while StartServer starts a server on the same content and doesn't.
 */
using Client.Tests.Data;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Rpc;
using Solvane.Server.Tables;
using Solvane.Share.Responses.Home;
using Solvane.Share.Responses.User;
using Talmet.Core;
using Talmet.Quorin.Asset;

namespace Gallery;

/// <summary>The game's tables and the assets that they name, straight from the content folder.</summary>
internal static class GameData
{
    private static bool isLoaded;

    public static GameTables Tables { get; } = GameTables.Load(Path.Combine(Resources.ContentRoot, "master"));

    public static void Load()
    {
        if (isLoaded)
        {
            return;
        }

        // Set before the work, so any later call returns at once, even after a failure further
        // down.
        isLoaded = true;
        RpcLayerInitializer.Register();
        MasterTableInitializer.Register();
        var builder = new MasterDatabaseBuilder();
        InitialDataLoader.Build(builder, Tables.Hash, Tables.Master);
        var isReady = false;
        InitialDataLoader.RegisterAsync(new(builder.ToImage())).Subscribe(_ => isReady = true);
        // Registration reports through a subscription, so the loop is played until the flag is
        // set; without this, callers could go on before the data is there.
        Player.Play(() => isReady);
        AssetLoader.AddHandler(new ContentLoader());
    }

    /// <summary>Lets a player who knows everything play on a server that answers what it is told to.</summary>
    public static FakeServer StartPlayer()
    {
        Load();
        SystemClock.SetServerTime(new(2026, 3, 14, 20, 0, 0), Time.RealtimeSinceStartup);
        ApplicationContext.Current.Tutorial = new(SampleGame.User.UserTutorialResponse);
        ApplicationContext.Current.User.Initial(SampleGame.User);
        var server = new FakeServer();
        // Answers with the hash that the client itself holds, so the two agree.
        server.Answer("GetCurrentFooterBadgeStatuses", new FooterBadgeStatusResponse { MasterDataHashCode = MiscInitialCache.Instance!.Hash });
        server.Answer<BannerResponse[]>("GetBannerResponsesBySceneName", []);
        return server;
    }

    /// <summary>A true server, for the pages that it has.</summary>
    public static Solvane.Server.GameServer StartServer()
    {
        // Waits for the start to finish. A new temporary folder each time keeps state from
        // carrying over between servers.
        var server = Solvane.Server.GameServer.StartAsync(new() { StateFolder = Directory.CreateTempSubdirectory("server").FullName, ContentFolder = Resources.ContentRoot }).Result;
        ApplicationContext.Current.EntryPointConfig = new() { ApiEndPoint = server.EndPoints["ApiEndPoint"] };
        return server;
    }
}
