using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>An accessory that somebody offers in the market.</summary>
public sealed class BazaarAccessory(BazaarAccessoryResponse response) : DisposableLogicBase
{
    public long BazaarAccessoryId => response.BazaarAccessoryId;

    public int Price => response.Price;

    public static IObservable<BazaarAccessory[]> SearchAccessory(
        int? recipeId, int[] skillTypeIds, AccessoryCategory? category, int? rank, int? quality, int? filterSupportSkillTypeId, int amount) => new SolvaneClient().Bazaar
        .SearchAccessoryWithRankSupportAsync(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount)
        .Select(static reply => Array.ConvertAll(reply.BazaarAccessoryResponses, static listing => new BazaarAccessory(listing)));
}
