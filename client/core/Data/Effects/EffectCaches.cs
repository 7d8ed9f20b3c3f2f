/*
 * Finds audio, camera effect and visual effect assets in the master data. Each kind has its own
 * table with its own ids, so an EffectId means something only together with the class that it is
 * looked up in. Audio can be found by name as well as by id.
 */
using Solvane.Share.Responses.Audio;
using Solvane.Share.Responses.Effect;

namespace Solvane.Quorin.Data.Effect;

public static class AudioAssetMasterCache
{
    internal static readonly MasterTable<int, AudioAssetMasterResponse> Table =
        new(nameof(AudioAssetMasterCache), data => data.AudioAssetMasterResponse, audio => audio.AudioAssetId);

    /// <summary>
    /// A second way into the same rows, for callers that know a sound only by its name.
    /// </summary>
    private static readonly TableIndex<string, AudioAssetMasterResponse> byName = Table.By(audio => audio.AudioName);

    public static IReadOnlyDictionary<int, AudioAssetMasterResponse> ByAudioAssetId => Table.Unique;

    /// <summary>
    /// Holds one row for each name, so two sounds can't both be reached under the same one.
    /// </summary>
    public static IReadOnlyDictionary<string, AudioAssetMasterResponse> ByAudioName => byName.Unique;
}

public static class CameraEffectAssetMasterCache
{
    internal static readonly MasterTable<int, CameraEffectAssetMasterResponse> Table =
        new(nameof(CameraEffectAssetMasterCache), data => data.CameraEffectAssetMasterResponse, effect => effect.EffectId);

    public static IReadOnlyDictionary<int, CameraEffectAssetMasterResponse> ByEffectId => Table.Unique;
}

public static class VisualEffectAssetMasterCache
{
    internal static readonly MasterTable<int, VisualEffectAssetMasterResponse> Table =
        new(nameof(VisualEffectAssetMasterCache), data => data.VisualEffectAssetMasterResponse, effect => effect.EffectId);

    public static IReadOnlyDictionary<int, VisualEffectAssetMasterResponse> ByEffectId => Table.Unique;
}
