using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>An accessory that somebody offers in the market.</summary>
public sealed class BazaarAccessory : BazaarOnSaleItem
{
    /// <param name="skills">By their ids.</param>
    public BazaarAccessory(BazaarAccessoryResponse response, Dictionary<int, SupportSkillMasterResponse> skills, bool isCouponTarget = false)
        : base(response.BazaarAccessoryId, ObjectCategory.Accessory, response.AccessoryId, 1, response.Price, response.CloseDateTime)
    {
        Detail = new(
            response.AccessoryId,
            Rebuild(AccessoryEffectCategory.BaseEffect,
                response.BaseSupportSkillId1, response.BaseSupportSkillId2, response.BaseSupportSkillId3, response.BaseSupportSkillId4, response.BaseSupportSkillId5),
            Rebuild(AccessoryEffectCategory.ExtraEffect, response.ExtraSupportSkillId1, response.ExtraSupportSkillId2, response.ExtraSupportSkillId3),
            response.CrafterName,
            response.Uid,
            response.UserAccessoryId);
        IsCouponTarget = isCouponTarget;
        Discount = isCouponTarget ? null : FindSale(ApplicationContext.Current.BazaarAccessoryDiscountItemResponse, Detail.Master.RecipeId, response.Price, 1, response.Created);

        ISupportSkill[] Rebuild(AccessoryEffectCategory category, params int[] ids) =>
        [
            .. ids.Select(static (id, index) => (Id: id, Slot: index + 1)).Where(static skill => skill.Id != 0).Select(skill => new AccessorySupportSkill(
                skills[skill.Id],
                category,
                skill.Slot,
                category == AccessoryEffectCategory.BaseEffect ? 0 : AccessoryExtraEffectMasterCache.GetNumberByAccessoryIdAndSlotAndSkillId(response.AccessoryId, skill.Slot, skill.Id))),
        ];
    }

    public static BazaarAccessory[] ListOf(BazaarSellAccessoryListResponse reply, bool isCouponTarget = false) =>
        Array.ConvertAll(reply.BazaarAccessoryResponses ?? [], listing => new BazaarAccessory(listing, reply.BazaarAccessorySkillInfoResponses, isCouponTarget));

    /// <summary>Notes the sales too, by which listings are priced.</summary>
    public static IObservable<BazaarAccessorySearchTopResponse> SearchAccessoryTop() => Service.SearchAccessoryTopAsync()
        .Do(static reply => ApplicationContext.Current.BazaarAccessoryDiscountItemResponse = Bazaar.GetSales(reply.BazaarRecommendItemResponses));

    public static IObservable<BazaarAccessorySearchItemNameResponse[]> GetAccessoryNames(int[] skillTypeId, int? category, int? rank) =>
        Service.GetAccessoryNamesWithRankSupportAsync(skillTypeId, category, rank);

    public static IObservable<BazaarAccessory[]> SearchAccessory(
        int? recipeId, int[] skillTypeIds, AccessoryCategory? category = null, int? rank = null, int? quality = null, int? filterSupportSkillTypeId = null, int amount = 0)
    {
        ApplicationContext.Current.BazaarContextSearchParam.SetBazaarAccessorySearchParam(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount);
        return Service.SearchAccessoryWithRankSupportAsync(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount).Select(static reply => ListOf(reply));
    }

    /// <summary>Searches once more. The purchase may have used up a sale.</summary>
    public static IObservable<BazaarAccessory[]> SearchAccessory(BazaarAccessorySearchParam search) => SearchAccessoryTop()
        .SelectMany(_ => SearchAccessory(search.RecipeId, search.SkillTypeIds, search.Category, search.Rank, search.Quality, search.FilterSupportSkillTypeId, search.Amount));

    /// <summary>The trades that fit the last search.</summary>
    public static IObservable<BazaarHistoryListItemBase[]> SearchAccessoryHistory()
    {
        var (recipeId, skillTypeIds, category, rank, quality, filter, amount) = ApplicationContext.Current.BazaarContextSearchParam.AccessorySearchParam!;
        return Service.SearchAccessoryHistoryWithRankSupportAsync(recipeId, skillTypeIds, category, rank, quality, filter, amount)
            .Select(static reply => BazaarHistoryListItemBase.ListOf(accessories: reply));
    }

    public static IObservable<BazaarAccessory[]> GetCompetitorBazaarAccessory(int recipeId) => Service.CheckCompetitorAccessoryAsync(recipeId).Select(static reply => ListOf(reply));
}
