using System.Reactive.Concurrency;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Config;
using Solvane.Share.Responses.General;

namespace Solvane.Quorin.Data;

/// <summary>
/// Brings master data and the player's data before the first screen that needs them. The master data stay on the device
/// and serve again for as long as the server has the same.
/// </summary>
public sealed class InitialDataLoader
{
    private static readonly Logger logger = new(nameof(InitialDataLoader));

    public static InitialDataLoader Current { get; } = new();

    public static string CachePath => Path.Combine(Application.TemporaryFolder, "masterdatabase4.db");

    /// <summary>Whether a fetch has begun and not failed.</summary>
    public bool IsFetched { get; private set; }

    public int MaxProgressCount => 5;

    /// <summary>Lets the next fetch begin from nothing.</summary>
    public void ClearCache()
    {
        if (File.Exists(CachePath))
        {
            File.Delete(CachePath);
        }

        IsFetched = false;
    }

    /// <summary>Fetches everything, and gives one value when it is all in place. After a failure the next call begins anew.</summary>
    /// <param name="progress">Gets the steps from 0 to <see cref="MaxProgressCount"/>.</param>
    public IObservable<Unit> FetchAsync(IProgress<int>? progress = null)
    {
        if (IsFetched)
        {
            progress?.Report(MaxProgressCount);
            return Observable.Return(Unit.Default);
        }

        progress?.Report(0);
        IsFetched = true;
        MasterTableInitializer.Register();

        var result = new AsyncSubject<Unit>();
        var userData = new SolvaneClient().General.GetInitialUserDataAsync();
        var master = LoadMaster();
        progress?.Report(1);
        master
            .Do(_ => progress?.Report(2))
            .SelectMany(_ => userData)
            .Do(_ => progress?.Report(3))
            .SelectMany(user => OnAnotherThread(() => Rehearse(user)))
            .Do(user => Apply(user, progress))
            .Select(_ => Unit.Default)
            .Do(static _ => { }, _ => IsFetched = false)
            .Subscribe(result);
        return result;
    }

    /// <summary>Adds every master table.</summary>
    public static void Build(MasterDatabaseBuilder builder, string hash, InitialMasterDataResponse response)
    {
        var growth = response.CharacterGrowMastersResponse;
        builder.Add<MiscInitialCache>(nameof(MiscInitialCache), [new() { Hash = hash, CharacterGrowLogics = new(growth.LevelMaster, growth.GrowPatternMaster) }]);
        ForEachTable(table => table.Build(builder, response));
    }

    /// <summary>Hands the tables to their caches; gives one value when all have theirs.</summary>
    public static IObservable<Unit> RegisterAsync(MasterDatabase database) => OnAnotherThread(() => Register(database)).Select(misc =>
    {
        MiscInitialCache.Register(misc);
        ApplicationContext.Current.CharacterGrowLogics = misc.CharacterGrowLogics;
        return Unit.Default;
    });

    internal static MiscInitialCache Register(MasterDatabase database)
    {
        ForEachTable(table => table.Register(database));
        return ReadMisc(database);
    }

    private static IObservable<Unit> LoadMaster()
    {
        if (!File.Exists(CachePath))
        {
            return DownloadMaster();
        }

        var serverHash = new SolvaneClient().General.GetMasterInitialDataHashAsync();
        return OnAnotherThread(OpenLocalMaster).Zip(serverHash, (local, hash) => local.Hash == hash ? local.Database : null)
            .SelectMany(current => current is null ? DownloadMaster() : RegisterAsync(current).Catch((Exception exception) =>
            {
                WarnAboutLocalMaster(exception);
                return DownloadMaster();
            }));
    }

    private static IObservable<Unit> DownloadMaster() => new SolvaneClient().General.GetInitialMasterDataAsync()
        .SelectMany(reply => OnAnotherThread(() => BuildAndSave(reply)))
        .SelectMany(RegisterAsync);

    /// <summary>A file that can't be read counts as none.</summary>
    private static (MasterDatabase? Database, string? Hash) OpenLocalMaster()
    {
        try
        {
            var database = new MasterDatabase(File.ReadAllBytes(CachePath));
            return (database, ReadMisc(database).Hash);
        }
        catch (Exception exception)
        {
            WarnAboutLocalMaster(exception);
            return default;
        }
    }

    private static void WarnAboutLocalMaster(Exception exception) =>
        logger.Warning($"The master data on this device are of no use: {exception.Message}");

    private static MasterDatabase BuildAndSave(InitialDataWithHash reply)
    {
        var builder = new MasterDatabaseBuilder();
        Build(builder, reply.Hash, reply.Data);
        var image = builder.ToImage();

        Directory.CreateDirectory(Path.GetDirectoryName(CachePath)!);
        File.WriteAllBytes(CachePath + ".temp", image);
        File.Move(CachePath + ".temp", CachePath, overwrite: true);
        return new(image);
    }

    private static MiscInitialCache ReadMisc(MasterDatabase database) => database.Read<MiscInitialCache>(nameof(MiscInitialCache)).Single();

    private static void ForEachTable(Action<IMasterTable> action) => Parallel.ForEach(MasterTables.Groups, group =>
    {
        foreach (var table in group)
        {
            action(table);
        }
    });

    private static InitialUserDataResponse Rehearse(InitialUserDataResponse user)
    {
        UserModel.Rehearse(user);
        return user;
    }

    private static void Apply(InitialUserDataResponse user, IProgress<int>? progress)
    {
        progress?.Report(4);
        var context = ApplicationContext.Current;
        context.Tutorial = new(user.UserTutorialResponse);
        context.User.Initial(user);
        context.ColosseumInfo = new(user.ColosseumInfo);
        SystemSettings.LoadServerSettings();
        context.BazaarContextSearchParam = new();
        context.NaviCharaCamp = new();
        context.NewsUnreadCount = new();
        context.HomeLoginBonusCollection.Clear();
        progress?.Report(5);
    }

    private static IObservable<T> OnAnotherThread<T>(Func<T> work) =>
        Observable.Using(InFlight.Track, _ => Observable.Start(work, TaskPoolScheduler.Default).ObserveOnMainThread());
}
