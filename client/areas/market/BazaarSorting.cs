using Solvane.Share;

namespace Solvane.Quorin.Core.Enums;

public enum BazaarAccessoryFilterType
{
    [Term(Term.Shared.All)]
    All = 0,

    [Term(Term.Accessory.AccessoryQualityN)]
    N = 10,

    [Term(Term.Accessory.AccessoryQualityHQ)]
    HQ = 20,

    [Term(Term.Accessory.AccessoryQualitySHQ)]
    SHQ = 30,
}

public enum BazaarMaterialAndTicketSortType
{
    [Term(Term.Bazaar.BuySortTypeDate)]
    ByDate = 1,

    [Term(Term.Bazaar.BuySortTypeTotal)]
    ByTotalPrice = 2,

    [Term(Term.Bazaar.BuySortTypeUnit)]
    ByUnitPrice = 3,
}

public enum BazaarAccessorySortType
{
    [Term(Term.Bazaar.BuySortTypeDate)]
    ByDate = 1,

    [Term(Term.Bazaar.BuySortTypeParam)]
    ByStrength = 2,

    [Term(Term.Bazaar.BuySortTypePrice)]
    ByPrice = 3,

    [Term(Term.Bazaar.BuySortTypeRank)]
    ByRarity = 4,
}

/// <summary>How the market's buttons switch between filters and orders. Only histories can be sorted by date.</summary>
public static class BazaarAccessorySortTypeExtension
{
    private static readonly Cycle<BazaarAccessoryFilterType> filters = new(Enum.GetValues<BazaarAccessoryFilterType>());

    public static BazaarAccessoryFilterType Next(this BazaarAccessoryFilterType type) =>
        filters.AfterMember(type, nameof(BazaarAccessorySortType));

    public static BazaarMaterialAndTicketSortType Next(this BazaarMaterialAndTicketSortType sortType, bool isHistory) =>
        new Cycle<BazaarMaterialAndTicketSortType>([.. Enum.GetValues<BazaarMaterialAndTicketSortType>()
            .Where(type => isHistory || type != BazaarMaterialAndTicketSortType.ByDate)]).After(sortType);

    /// <param name="isNeedParamSort">Whether strength is among the orders.</param>
    public static BazaarAccessorySortType Next(this BazaarAccessorySortType sortType, bool isHistory, bool isNeedParamSort) =>
        new Cycle<BazaarAccessorySortType>([.. Enum.GetValues<BazaarAccessorySortType>()
            .Where(type => (isHistory || type != BazaarAccessorySortType.ByDate) && (isNeedParamSort || type != BazaarAccessorySortType.ByStrength))]).After(sortType);
}
