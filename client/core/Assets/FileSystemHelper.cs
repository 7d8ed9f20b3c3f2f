using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Features.Loading;

/// <summary>Looks after the room on the device before the game downloads much.</summary>
public static class FileSystemHelper
{
    public const ulong RecommendedMinimumAvailableSpace = 1UL << 31;

    /// <summary>Tells the free bytes where a folder is.</summary>
    internal static Func<string, ulong> Measure { get; set; } = GetTotalFreeSpaceByDirectory;

    /// <summary>Gives one value when the download may begin. When room is short, the player decides; quitting ends the game.</summary>
    public static IObservable<Unit> CheckFreeSpaceAsync()
    {
        string[] folders = [Application.TemporaryFolder, Application.PersistentFolder];
        return folders.All(folder => Measure(folder) >= RecommendedMinimumAvailableSpace) ? Observable.ReturnUnit() : AskAsync();
    }

    public static ulong GetTotalFreeSpaceByDirectory(string path) => (ulong)new DriveInfo(path).AvailableFreeSpace;

    private static IObservable<Unit> AskAsync() => NavigationService.Current.PopupAsync<bool>(
        new OkCancelPopUpSceneArgs
        {
            Title = Term.Other.AssetDownloadInsufficientStorageTitle.GetTerm(),
            Body = Term.Other.AssetDownloadInsufficientStorageBody.GetTerm(),
            OkButtonText = Term.Shared.OK.GetTerm(),
            CancelButtonText = Term.Other.AssetDownloadInsufficientStorageQuit.GetTerm(),
        }).SelectMany(static isAccepted =>
        {
            if (isAccepted)
            {
                return Observable.ReturnUnit();
            }

            Application.Quit();
            return Observable.Never<Unit>();
        });
}
