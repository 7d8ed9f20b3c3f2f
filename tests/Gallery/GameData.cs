using Solvane.Quorin.Data;
using Solvane.Rpc;
using Solvane.Server.Tables;
using Talmet.Quorin.Asset;

namespace Gallery;

/// <summary>The game's tables and the assets that they name, straight from the content folder.</summary>
internal static class GameData
{
    private static bool isLoaded;

    public static void Load()
    {
        if (isLoaded)
        {
            return;
        }

        isLoaded = true;
        RpcLayerInitializer.Register();
        MasterTableInitializer.Register();
        var tables = GameTables.Load(Path.Combine(Resources.ContentRoot, "master"));
        var builder = new MasterDatabaseBuilder();
        InitialDataLoader.Build(builder, tables.Hash, tables.Master);
        var isReady = false;
        InitialDataLoader.RegisterAsync(new(builder.ToImage())).Subscribe(_ => isReady = true);
        Player.Play(() => isReady);
        AssetLoader.AddHandler(new ContentLoader());
    }
}
