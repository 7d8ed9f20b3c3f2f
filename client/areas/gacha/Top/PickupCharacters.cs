using Solvane.Share.Responses.Asset;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>Characters that the game recommends.</summary>
public static class PickupCharacters
{
    /// <summary>The picture with a character's words.</summary>
    public static QuorinAssetSourceResponse GetCharacterText(int characterId) => new()
    {
        AssetPath = $"Assets/ExternalResources/Textures/Character/CharacterText/{characterId}.tga",
        AssetBundleName = $"textures_character_charactertext_{characterId}",
        AssetName = $"{characterId}",
    };
}
