using Gallery;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Talmet.Core;
using Talmet.Quorin.Asset;

namespace Client.Tests.Data;

/// <summary>The base of tests that need a player, the master data and the assets. Every test begins with a new player.</summary>
public abstract class LoadedGame : IDisposable
{
    private static readonly Lazy<byte[]> masterImage = new(static () =>
    {
        var builder = new MasterDatabaseBuilder();
        InitialDataLoader.Build(builder, SampleGame.Master.Hash, SampleGame.Master.Data);
        return builder.ToImage();
    });

    private readonly ContentLoader assets = new();

    protected LoadedGame()
    {
        AssetLoader.AddHandler(assets);
        Server = new();
        RegisterMaster();
        Now = new(2026, 3, 14, 20, 0, 0);
        var data = SampleGame.User;
        ApplicationContext.Current.Tutorial = new(data.UserTutorialResponse);
        User.Initial(data);
    }

    internal FakeServer Server { get; }

    protected static UserModel User => ApplicationContext.Current.User;

    /// <summary>What time it is for the game.</summary>
    protected static DateTime Now
    {
        get => SystemClock.Now;
        set => SystemClock.SetServerTime(value, Time.RealtimeSinceStartup);
    }

    public virtual void Dispose()
    {
        AssetLoader.RemoveHandler(assets);
        Server.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts the real tables back.</summary>
    internal static void RegisterMaster() => InitialDataLoader.RegisterAsync(new(masterImage.Value)).Await();
}
