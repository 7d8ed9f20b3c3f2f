/*
 * Classifies market goods, price-check verdicts and the reasons a change is refused.
 */
namespace Solvane.Share.Enums;

public enum BazaarCantChangeInfoReason
{
    /// <summary>
    /// Starts at 1, so an unset value of 0 names no reason.
    /// </summary>
    TimeLimit = 1,
    ItemNotFound = 2,
}

public enum BazaarType
{
    Accessory = 0,
    Material = 1,
    Ticket = 2,
}

public enum ReasonablePriceType
{
    Reasonable = 0,
    Below = 1,
    Above = 2,
}
