using System.Text.Json;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Data.Scenario;

/// <summary>A face that figures in stories can make, by the name that scripts use.</summary>
public sealed record FaceTypeMaster(string FriendlyName, int EyePattern, int MouthPattern);

/// <summary>All such faces. They are fetched with the first story.</summary>
public static class FaceTypeMasterCache
{
    private static readonly QuorinDynamicAsset<string> asset =
        QuorinDynamicAsset.InBundle<string>("scenarioscripts", "Assets/ExternalResources/Data/ScenarioScripting/Masters/FaceTypeMaster.json");

    /// <summary>In the order of their file; none before they are fetched.</summary>
    public static FaceTypeMaster[]? All { get; private set; }

    public static IReadOnlyDictionary<string, FaceTypeMaster>? ByFriendlyName { get; private set; }

    /// <summary>Fetches the faces unless they are here. After a failure the next call tries again.</summary>
    public static IObservable<Unit> FetchAsync() => All is not null ? Observable.ReturnUnit() : asset.LoadAsync().Select(static text =>
    {
        var faces = JsonSerializer.Deserialize<FaceTypeMaster[]>(text ?? throw new FileNotFoundException("There is no table of faces."))!;
        ByFriendlyName = faces.ToDictionary(static face => face.FriendlyName);
        All = faces;
        return Unit.Default;
    });
}
