/*
 * Gives lookups by id over the stamps and the avatar's emotions in the master data. Each class
 * reads through its own table, and the stamps also keep a list derived from theirs.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Data.General;

public static class StampMasterCache
{
    internal static readonly MasterTable<int, StampMasterResponse> Table =
        new(nameof(StampMasterCache), data => data.StampMasterResponses, stamp => stamp.StampId);

    /// <summary>
    /// Derived from the whole table and kept, so that reading the default stamps doesn't filter all
    /// rows each time.
    /// </summary>
    private static readonly TableDigest<List<StampMasterResponse>> defaults = Table.Digest(stamps => stamps.Where(stamp => stamp.IsDefault).ToList());

    public static IReadOnlyDictionary<int, StampMasterResponse> ByStampId => Table.Unique;

    /// <summary>Those that everybody has.</summary>
    public static IReadOnlyList<StampMasterResponse> DefaultStamp => defaults.Value;
}

/// <summary>Gestures of the avatar.</summary>
public static class EmotionMasterCache
{
    internal static readonly MasterTable<int, EmotionMasterResponse> Table =
        new(nameof(EmotionMasterCache), data => data.EmotionMasterResponses, emotion => emotion.EmotionId);

    public static IReadOnlyDictionary<int, EmotionMasterResponse> ByEmotionId => Table.Unique;
}
