/*
 * Holds lookup tables for avatar colours, parts, slot patterns and voices, each filled by a
 * selector from the master data and keyed by a function of the row. Colours and parts have a
 * category and an id as their key, so the same id can stand in two categories. Colours also have a
 * digest of the default rows, which ByPartCategoryAndNullableColorId falls back on both when the
 * id is null and when the table lacks it.
 */
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Data.Avatar;

/// <summary>Colours of those parts that can be dyed.</summary>
public static class AvatarColorMasterCache
{
    internal static readonly MasterTable<(AvatarPartCategory, int), AvatarColorMasterResponse> Table =
        new(nameof(AvatarColorMasterCache), data => data.AvatarColorMasterResponses, color => (color.PartCategory, color.ColorId));

    /// <summary>
    /// ToDictionary throws on a second default in one category, so the master data may mark one at
    /// most. The field has to stay below Table, as static fields are initialised in textual order.
    /// </summary>
    private static readonly TableDigest<Dictionary<AvatarPartCategory, AvatarColorMasterResponse>> defaults =
        Table.Digest(colors => colors.Where(color => color.AcquireType == AvatarPartAcquireType.Default).ToDictionary(color => color.PartCategory));

    public static IReadOnlyList<AvatarColorMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<(AvatarPartCategory PartCategory, int ColorId), AvatarColorMasterResponse> PartsByPartCategoryAndColorId => Table.Unique;

    /// <summary>
    /// A category without a default row has no entry, and the fallback below then throws instead of
    /// returning null.
    /// </summary>
    public static IReadOnlyDictionary<AvatarPartCategory, AvatarColorMasterResponse> DefaultPartsByPartCategory => defaults.Value;

    /// <summary>The default colour of the category stands in for one that is missing.</summary>
    public static AvatarColorMasterResponse ByPartCategoryAndNullableColorId(AvatarPartCategory partCategory, int? colorId) =>
        colorId is { } id && Table.Unique.TryGetValue((partCategory, id), out var color) ? color : DefaultPartsByPartCategory[partCategory];
}

public static class AvatarPartMasterCache
{
    internal static readonly MasterTable<(AvatarPartCategory, int), AvatarPartMasterResponse> Table =
        new(nameof(AvatarPartMasterCache), data => data.AvatarPartMasterResponses, part => (part.PartCategory, part.PartId));

    public static IReadOnlyList<AvatarPartMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<(AvatarPartCategory PartCategory, int PartId), AvatarPartMasterResponse> PartsByPartCategoryAndPartId => Table.Unique;
}

/// <summary>Which slots for hair an accessory hides.</summary>
public static class AvatarPartSlotPatternMasterCache
{
    internal static readonly MasterTable<int, AvatarPartSlotPatternMasterResponse> Table =
        new(nameof(AvatarPartSlotPatternMasterCache), data => data.AvatarPartSlotPatternMasterResponses, pattern => pattern.PatternId);

    public static IReadOnlyDictionary<int, AvatarPartSlotPatternMasterResponse> ByPatternId => Table.Unique;
}

public static class VoiceMasterCache
{
    internal static readonly MasterTable<int, VoiceMasterResponse> Table =
        new(nameof(VoiceMasterCache), data => data.VoiceMasterResponses, voice => voice.VoiceId);

    public static IReadOnlyList<VoiceMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, VoiceMasterResponse> VoiceByVoiceId => Table.Unique;
}

public static class AvatarColorMasterExtensions
{
    /// <summary>
    /// Channels are expected within 0 to 255: an unchecked cast to byte keeps the low eight bits,
    /// so 256 would become 0.
    /// </summary>
    public static Color32 Color(this AvatarColorMasterResponse master) => new((byte)master.Red, (byte)master.Green, (byte)master.Blue);
}
