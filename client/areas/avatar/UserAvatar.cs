/*
 * Holds the parts and colours from the server's response in two dictionaries, keyed by part
 * category together with id, since both are needed to find an entry. UpdateByResponse wraps each
 * record in an object that looks up its master row once, when it is made, and takes its name and
 * way of acquiring from there.
 */
using Solvane.Quorin.Data.Avatar;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>The parts and colours that the player's avatar can wear.</summary>
public sealed class UserAvatar
{
    public IReadOnlyDictionary<(AvatarPartCategory PartCategory, int PartId), UserAvatarPart> PartsByPartCategoryAndPartId { get; private set; } =
        new Dictionary<(AvatarPartCategory, int), UserAvatarPart>();

    public IReadOnlyDictionary<(AvatarPartCategory PartCategory, int ColorId), UserAvatarColor> ColorsByPartCategoryAndColorId { get; private set; } =
        new Dictionary<(AvatarPartCategory, int), UserAvatarColor>();

    /// <summary>
    /// Both dictionaries are replaced, not merged, so whatever the response leaves out is gone, and
    /// a dictionary fetched earlier keeps the old state. ToDictionary throws if a key comes twice.
    /// </summary>
    public void UpdateByResponse(UserAvatarResponse response)
    {
        PartsByPartCategoryAndPartId = response.Parts.ToDictionary(part => (part.PartCategory, part.PartId), part => new UserAvatarPart(part));
        ColorsByPartCategoryAndColorId = response.Colors.ToDictionary(color => (color.PartCategory, color.ColorId), color => new UserAvatarColor(color));
    }
}

/// <summary>A part that the player has.</summary>
public sealed class UserAvatarPart(UserAvatarPartResponse response)
{
    public AvatarPartCategory PartCategory { get; } = response.PartCategory;

    public int PartId { get; } = response.PartId;

    /// <summary>None for a part that the tables no longer know.</summary>
    public AvatarPartMasterResponse? Master { get; } = AvatarPartMasterCache.PartsByPartCategoryAndPartId.GetValueOrDefault((response.PartCategory, response.PartId));

    /// <summary>
    /// Null when Master is missing, like the other nullable properties here, so callers must allow
    /// for a part without details.
    /// </summary>
    public CharacterSex? Sex => Master?.Sex;

    public string? Name => Master?.Name;

    public string? Desc => Master?.Desc;

    public AvatarPartAcquireType? AcquireType => Master?.AcquireType;
}

/// <summary>A colour that the player has for a kind of parts.</summary>
public sealed class UserAvatarColor(UserAvatarColorResponse response)
{
    public AvatarPartCategory PartCategory { get; } = response.PartCategory;

    public int ColorId { get; } = response.ColorId;

    /// <summary>
    /// Fetched by indexer where a part uses GetValueOrDefault: a colour has to be in the master,
    /// and the properties below read it without a null check.
    /// </summary>
    public AvatarColorMasterResponse Master { get; } = AvatarColorMasterCache.PartsByPartCategoryAndColorId[(response.PartCategory, response.ColorId)];

    public Color32 Color => Master.Color();

    public string Name => Master.Name;

    public AvatarPartAcquireType AcquireType => Master.AcquireType;
}
