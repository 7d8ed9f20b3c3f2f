namespace Solvane.Quorin.Features.Render;

/// <summary>A list of sprites in a file of its own.</summary>
public sealed class SolvaneSpriteAtlas : DataAsset
{
    [Stored]
    private Sprite[] _sprites = [];

    public Sprite GetSprite(int index) => _sprites[index];

    /// <summary>The first one of the name.</summary>
    public Sprite? GetSprite(string name) => Array.Find(_sprites, sprite => sprite.Name == name);
}
