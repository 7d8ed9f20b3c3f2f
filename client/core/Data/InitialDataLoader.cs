using System.Diagnostics;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Config;
using Solvane.Rpc;
using Solvane.Share.Responses.General;

namespace Solvane.Quorin.Data;

/// <summary>
/// Brings master data and the player's data before the first screen that needs them. The master data stay on the device
/// and serve again for as long as the server has the same.
/// </summary>
public sealed class InitialDataLoader
{
    private static readonly Logger logger = new(nameof(InitialDataLoader));
    private static readonly Lock registration = new();

    /// <summary>The fetch that counts; none before the first, after a failure and after <see cref="ClearCache"/>.</summary>
    private AsyncSubject<Unit>? latest;

    /// <summary>Ends with the download that began ahead of need, however that goes.</summary>
    private AsyncSubject<Unit>? earlyMaster;

    /// <summary>What the next fetch takes over, if it was asked for ahead of need.</summary>
    private (AsyncSubject<InitialUserDataResponse> Data, RequestSteps Steps)? early;

    public static InitialDataLoader Current { get; } = new();

    public static string CachePath => Path.Combine(Application.TemporaryFolder, "masterdatabase4.db");

    /// <summary>Whether a fetch has begun and not failed.</summary>
    public bool IsFetched => latest is not null;

    public int MaxProgressCount => 5;

    /// <summary>Lets the next fetch begin from nothing. One that still runs ends without a value.</summary>
    public void ClearCache()
    {
        (latest, earlyMaster, early) = (null, null, null);
        try
        {
            File.Delete(CachePath);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // It serves again only if it is whole and the server has the same.
            logger.Warning($"The master data on this device can't be deleted: {fault.Message}");
        }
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
        var start = Stopwatch.GetTimestamp();
        var fetch = latest = new();
        var isInPlace = false;
        early?.Steps.Follow(progress);
        var data = early?.Data ?? RequestAsync(progress);
        early = null;
        data
            .Do(_ => progress?.Report(3))
            .Where(_ => latest == fetch)
            .SelectMany(user => ApplyAsync(user, progress))
            .Do(_ => Tell("InitialData All Completed", start))
            .Do(_ => isInPlace = true, _ => ForgetFailure(), ForgetFailure)
            .Subscribe(fetch);
        return fetch;

        // A refused call ends without a value.
        void ForgetFailure() => latest = latest == fetch && !isInPlace ? null : latest;
    }

    /// <summary>Asks for everything while the way to the next fetch is still under way, which then waits for less.</summary>
    public void RequestAhead()
    {
        if (!IsFetched)
        {
            var (data, steps) = (new AsyncSubject<InitialUserDataResponse>(), new RequestSteps());
            early = (data, steps);
            RequestAsync(steps).Subscribe(data);
        }
    }

    /// <summary>Brings master data to a device without any while nobody waits for them. The fetch then finds them there, or asks again.</summary>
    public void DownloadAhead()
    {
        if (!File.Exists(CachePath) && !IsFetched && earlyMaster is null)
        {
            earlyMaster = new();
            new SolvaneClient(isQuiet: true).General.GetInitialMasterDataAsync()
                .SelectMany(static reply => Observable.OnAnotherThread(() => Rehearse(BuildAndSave(reply))))
                .OrNothing()
                .DefaultIfEmpty()
                .Subscribe(earlyMaster);
        }
    }

    /// <summary>Adds every master table.</summary>
    public static void Build(MasterDatabaseBuilder builder, string hash, InitialMasterDataResponse response)
    {
        var growth = response.CharacterGrowMastersResponse;
        builder.Add<MiscInitialCache>(nameof(MiscInitialCache), [new() { Hash = hash, CharacterGrowLogics = new(growth.LevelMaster, growth.GrowPatternMaster) }]);
        ForEachTable(table => table.Build(builder, response));
    }

    /// <summary>Hands the tables to their caches; gives one value when all have theirs.</summary>
    public static IObservable<Unit> RegisterAsync(MasterDatabase database)
    {
        var start = Stopwatch.GetTimestamp();
        TelemetryRecorder.Current.AddEvent(TelemetryEventType.InitialRegisterMasterBegin, null);
        return Observable.OnAnotherThread(() => Register(database)).Select(misc =>
        {
            MiscInitialCache.Register(misc);
            ApplicationContext.Current.CharacterGrowLogics = misc.CharacterGrowLogics;
            MemoryCleaning.Clean(MemoryCleaningMethod.GC);
            TelemetryRecorder.Current.AddEvent(TelemetryEventType.InitialRegisterMasterEnd, null);
            Tell("InitialMasterData RegisterCompleted", start);
            return Unit.Default;
        });
    }

    internal static MiscInitialCache Register(MasterDatabase database)
    {
        lock (registration)
        {
            ForEachTable(table => table.Register(database));
            return ReadMisc(database);
        }
    }

    /// <summary>
    /// Registers the master data that are on this device before anybody asks for them, on any thread. The first time takes longest,
    /// for the code has to be compiled. The fetch does it again, and downloads them if the server has others by then.
    /// </summary>
    internal static void Rehearse()
    {
        if (File.Exists(CachePath) && OpenLocalMaster().Database is { } database)
        {
            Rehearse(database);
        }
    }

    private static void Rehearse(MasterDatabase database)
    {
        lock (registration)
        {
            if (!Current.IsFetched)
            {
                Register(database);
            }
        }

        UserModel.Rehearse(Payload.Deserialize<InitialUserDataResponse>(Payload.Serialize(BlankRecord.Of<InitialUserDataResponse>())));
    }

    /// <summary>Gives the player's data when the master data are registered.</summary>
    private IObservable<InitialUserDataResponse> RequestAsync(IProgress<int>? progress)
    {
        MasterTableInitializer.Register();
        TelemetryRecorder.Current.AddEvent(TelemetryEventType.InitialDataLoadBegin, null);
        logger.Debug("LoadStart InitialData");

        var start = Stopwatch.GetTimestamp();
        var userData = new AsyncSubject<InitialUserDataResponse>();
        new SolvaneClient().General.GetInitialUserDataAsync().Subscribe(userData);
        userData.Subscribe(_ => Tell("InitialUserData LoadComplete", start), static _ => { });
        var master = LoadMaster();
        progress?.Report(1);
        return master
            .Do(_ => progress?.Report(2))
            .SelectMany(_ => userData)
            .SelectMany(static user => Observable.OnAnotherThread(() => UserModel.Rehearse(user)).Select(_ => user));
    }

    private IObservable<Unit> LoadMaster() => earlyMaster?.SelectMany(static _ => LoadCurrentMaster()) ?? LoadCurrentMaster();

    private static IObservable<Unit> LoadCurrentMaster()
    {
        if (!File.Exists(CachePath))
        {
            return DownloadMaster();
        }

        var serverHash = new SolvaneClient().General.GetMasterInitialDataHashAsync();
        return Observable.OnAnotherThread(OpenLocalMaster).Zip(serverHash, PickCurrent).SelectMany(current => current is null
            ? DownloadMaster()
            : RegisterAsync(current).Catch((Exception exception) =>
            {
                WarnAboutLocalMaster(exception);
                return DownloadMaster();
            }));
    }

    /// <summary>The local data if the server has the same.</summary>
    private static MasterDatabase? PickCurrent((MasterDatabase? Database, string? Hash) local, string serverHash)
    {
        if (local.Hash == serverHash)
        {
            logger.Debug($"Hash matched, use local cache master, hash:{serverHash}");
            return local.Database;
        }

        logger.Debug($"InitialMasterData Hash not matched start download from server, server:{serverHash} local:{local.Hash}");
        return null;
    }

    private static IObservable<Unit> DownloadMaster()
    {
        var start = Stopwatch.GetTimestamp();
        return new SolvaneClient().General.GetInitialMasterDataAsync()
            .Do(_ => Tell("InitialMasterData DownloadCompleted", start))
            .SelectMany(reply => Observable.OnAnotherThread(() => BuildAndSave(reply)))
            .SelectMany(RegisterAsync);
    }

    /// <summary>A file that can't be read counts as none.</summary>
    private static (MasterDatabase? Database, string? Hash) OpenLocalMaster()
    {
        try
        {
            var image = File.ReadAllBytes(CachePath);
            var start = Stopwatch.GetTimestamp();
            var database = new MasterDatabase(image);
            var hash = ReadMisc(database).Hash;
            Tell("InitialMasterDatabase Open Completed", start, $" Size:{image.Length}");
            return (database, hash);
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
        var start = Stopwatch.GetTimestamp();
        var builder = new MasterDatabaseBuilder();
        Build(builder, reply.Hash, reply.Data);
        var image = builder.ToImage();
        Tell("InitialMasterData BuildCompleted", start);

        logger.Debug($"Start Generate CacheData to {CachePath}");
        try
        {
            AtomicFile.Write(CachePath, image);
            logger.Debug($"CacheData Generate to {CachePath} size {image.Length}");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The next start fetches them again.
            logger.Warning($"The master data can't be kept: {fault.Message}");
        }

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

    private static IObservable<Unit> ApplyAsync(InitialUserDataResponse user, IProgress<int>? progress)
    {
        var start = Stopwatch.GetTimestamp();
        TelemetryRecorder.Current.AddEvent(TelemetryEventType.InitialRegisterUserDataBegin, null);
        progress?.Report(4);
        var context = ApplicationContext.Current;
        context.Tutorial = new(user.UserTutorialResponse);
        return Observable.InTurn([.. context.User.StepsToFill(user), FillOthers]);

        void FillOthers()
        {
            context.ColosseumInfo = new(user.ColosseumInfo);
            context.WelcomePlayer();
            SystemSettings.LoadServerSettings();
            AnalyticsEvents.SetPower(user.UserResponse.MaxTotalPower);
            progress?.Report(5);
            TelemetryRecorder.Current.AddEvent(TelemetryEventType.InitialRegisterUserDataEnd, null);
            Tell("InitialUserData RegisterCompleted", start);
        }
    }

    private static void Tell(string step, long start, string more = "") =>
        logger.Debug($"{step}:{Stopwatch.GetElapsedTime(start).TotalMilliseconds}ms{more}");

    /// <summary>How far a request has come, also for a fetch that takes it over later.</summary>
    private sealed class RequestSteps : IProgress<int>
    {
        private IProgress<int>? follower;
        private int? latest;

        public void Follow(IProgress<int>? progress)
        {
            follower = progress;
            if (latest is { } step)
            {
                progress?.Report(step);
            }
        }

        public void Report(int value)
        {
            latest = value;
            follower?.Report(value);
        }
    }
}
