using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Enums;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>Finds out which assets have to be fetched before the game goes on, and fetches them.</summary>
public sealed class AssetBundleLoading
{
    /// <summary>Whether anything has to be fetched.</summary>
    public static IObservable<bool> IsUpdateRequiredAsync() => Observable.Defer(static () =>
    {
        TelemetryRecorder.Current.AddEvent(TelemetryEventType.UpdateRequiredBegin, null);
        return ObservableAssetBundle.UpdateBundleManifest(forceUpdate: true).Select(static catalog =>
        {
            TelemetryRecorder.Current.AddEvent(TelemetryEventType.UpdateBundleManifestEnd, null);
            var isRequired = ManifestVersionStore.Instance.CanUpdateVersionsFromManifest(catalog);
            TelemetryRecorder.Current.AddEvent(TelemetryEventType.UpdateRequiredEnd, null);
            return isRequired;
        });
    });
}
