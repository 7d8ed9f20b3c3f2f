using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The pictures of the digits in login bonuses.</summary>
public class NumberImageSpriteSelector : ScriptComponent
{
    private const string BundleName = "textures_loginbonus_shared";

    /// <summary>The digit's picture, or none for what isn't a digit.</summary>
    public IObservable<Sprite?> GetSpriteAsync(int num) => num is < 0 or > 9
        ? Observable.Return<Sprite?>(null)
        : QuorinDynamicAsset.InBundle<Sprite>(BundleName, $"Assets/ExternalResources/Textures/LoginBonus/Shared/{num}.png").LoadAsync();
}
