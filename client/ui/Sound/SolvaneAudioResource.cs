/*
 * Hands out counted handles to cue sheets that load in the background. Request finds or creates
 * the shared entry, and the manager's OnUpdate calls Update, which registers finished reads and
 * starts waiting ones. Callers wait for IsDone before they play cues of the sheet, and must
 * dispose of their handle, as the last Dispose unloads it.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>
/// Keeps a cue sheet loaded that only some screens need. Those who ask for the same sheet share it, and it goes with the
/// last of them.
/// </summary>
public sealed class SolvaneAudioResource : IDisposable
{
    /// <summary>
    /// With six sheets requested at once, four are read first, and the fifth starts when one of
    /// them is finished.
    /// </summary>
    private const int RequestCountLimit = 4;

    private static readonly Logger logger = new("SolvaneAudioResource");

    /// <summary>The oldest first.</summary>
    private static readonly List<SolvaneAudioAsset> assets = [];

    private SolvaneAudioAsset? asset;

    private SolvaneAudioResource(SolvaneAudioAsset asset)
    {
        this.asset = asset;
        asset.ReferenceCount++;
    }

    /// <summary>None for an empty name.</summary>
    public static SolvaneAudioResource? Request(string acbName)
    {
        if (acbName.Length == 0)
        {
            return null;
        }

        var asset = assets.Find(known => known.Name == acbName);
        if (asset is null)
        {
            assets.Add(asset = new(acbName));
        }

        return new(asset);
    }

    /// <summary>Whether the sheet was fetched or ships with the game.</summary>
    public static bool Exists(string resourceName) => resourceName.Length > 0 && SolvaneAudioManager.FindSheetFile(resourceName) is not null;

    /// <summary>True once the load is over, even if it failed.</summary>
    public bool IsDone() => asset?.IsDone ?? false;

    public IObservable<Unit> WaitForDone() => Observable.EveryUpdate().FirstAsync(_ => IsDone()).ToUnit();

    public void Dispose()
    {
        // The count falls only while this handle still holds the entry, so a second Dispose can't
        // take away another holder's share. If a read is still running, the entry leaves the list,
        // Finish no longer sees it, and its text is never registered.
        if (asset is { } held && --held.ReferenceCount == 0)
        {
            assets.Remove(held);
            held.Unload();
        }

        asset = null;
    }

    internal static void Update()
    {
        // Finishing comes first, so that a slot freed now can be filled in the same update.
        foreach (var asset in assets)
        {
            asset.Finish();
        }

        var loading = assets.Count(static asset => asset.IsLoading);
        foreach (var asset in assets)
        {
            if (loading < RequestCountLimit && asset is { IsDone: false, IsLoading: false })
            {
                asset.Load();
                loading++;
            }
        }
    }

    private sealed class SolvaneAudioAsset(string name)
    {
        private Task<string>? request;
        private bool isRegistered;

        public string Name { get; } = name;

        public int ReferenceCount { get; set; }

        public bool IsDone { get; private set; }

        public bool IsLoading => request is not null;

        public void Load() => request = ReadAsync(SolvaneAudioManager.FindSheetFile(Name));

        public void Finish()
        {
            if (request is not { IsCompleted: true })
            {
                return;
            }

            // Takes the task and clears the field in one go. Together with IsDone this settles the
            // state before AddSheet, which can throw, so the entry isn't finished or loaded twice.
            var (read, _) = (request, request = null);
            IsDone = true;
            // A failed entry counts as done and isn't read again while anyone holds it. A request
            // after the last Dispose makes a new entry and tries afresh.
            if (!read.IsCompletedSuccessfully)
            {
                logger.ErrorFormat("file[{0}.acb] load error.", Name);
            }
            else if (SoundEngine.Current.FindSheet(Name) is null)
            {
                // Set before AddSheet, because that can throw after some cues are in, and Unload
                // must still remove them.
                isRegistered = true;
                SolvaneAudioManager.AddSheet(Name, read.Result);
            }
        }

        public void Unload()
        {
            // A sheet that the engine already had when the read finished was added by someone
            // else, so it stays.
            if (isRegistered)
            {
                SolvaneAudioManager.RemoveSheet(Name);
            }
        }

        private Task<string> ReadAsync(string? path) =>
            InFlight.Run(() => File.ReadAllText(path ?? throw new FileNotFoundException("The sheet isn't there.", Name)));
    }
}
