/*
 * Gives lookups by id over gathering places, crystals and icons in the master data. The places
 * also keep the pictures that were asked for, one for each pair of place and level, created on
 * first use.
 */
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Data.Gather;

/// <summary>Gathering places of the town.</summary>
public static class GatherMasterCache
{
    internal static readonly MasterTable<GatherId, GatherMasterResponse> Table =
        new(nameof(GatherMasterCache), data => data.GatherMasterResponses, place => place.GatherId);

    /// <summary>
    /// Starts empty whatever the rows are, and AssetByGatherIdAndGrownLevel fills it.
    /// </summary>
    private static readonly TableDigest<Dictionary<(GatherId, int), AsyncSpriteCache>> pictures = Table.Digest(static _ => new Dictionary<(GatherId, int), AsyncSpriteCache>());

    public static IReadOnlyDictionary<GatherId, GatherMasterResponse> ByGatherId => Table.Unique;

    /// <summary>The place as it looks at a level, loaded once; none if it has no picture for that level.</summary>
    public static AsyncSpriteCache? AssetByGatherIdAndGrownLevel(GatherId id, int level)
    {
        // The place is searched only when no picture is kept yet. An unknown place throws, while a
        // known place without that level gives null, which isn't stored, so the next call searches
        // again.
        if (!pictures.Value.TryGetValue((id, level), out var picture) && ByGatherId[id].Assets.FirstOrDefault(asset => asset.Level == level) is { } found)
        {
            // Later calls for the same place and level get this same object instead of a new one.
            pictures.Value[(id, level)] = picture = new(found.Asset);
        }

        return picture;
    }
}

public static class GatherCrystalMasterCache
{
    internal static readonly MasterTable<int, GatherCrystalMasterResponse> Table =
        new(nameof(GatherCrystalMasterCache), data => data.GatherCrystalMasterResponses, crystal => crystal.Id);

    public static IReadOnlyDictionary<int, GatherCrystalMasterResponse> ByCrystalId => Table.Unique;
}

public static class GatherPreIconMasterCache
{
    internal static readonly MasterTable<int, GatherPreIconMasterResponse> Table =
        new(nameof(GatherPreIconMasterCache), data => data.GatherPreIconMasterResponses, icon => icon.PreIconId);

    public static IReadOnlyList<GatherPreIconMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, GatherPreIconMasterResponse> ByPreIconId => Table.Unique;
}
