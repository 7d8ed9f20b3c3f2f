using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>Some of a material that is on sale.</summary>
public sealed class BazaarMaterial(BazaarMaterialResponse response) : DisposableLogicBase
{
    public AccessoryMaterial AccessoryMaterial { get; } = new(response);

    public long BazaarMaterialId => response.BazaarMaterialId;

    public int UnitPrice => response.UnitPrice;

    public static IObservable<BazaarMaterial[]> GetSellMaterialList(int materialId) => new SolvaneClient().Bazaar.GetSellMaterialListAsync(materialId)
        .Select(static reply => Array.ConvertAll(reply.BazaarMaterialResponses, static listing => new BazaarMaterial(listing)));
}
