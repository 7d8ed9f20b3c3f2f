/*
 * Enums for gathering, expeditions and town badges; MessagePack writes an enum as its number, so
 * renumbering a member changes what the other side reads.
 */
namespace Solvane.Share.Enums;

public enum ExpeditionStatus
{
    Open = 0,
    Selected = 1,
    Closed = 2,
    UnselectedClosed = 3,
}

public enum GatherDrawType
{
    Normal = 10,
    Rare = 20,
}

/// <summary>
/// ExpeditionStatusResponse.SelectGatherId carries these values as a plain int, so 13000 there
/// means Forest.
/// </summary>
public enum GatherId
{
    [Label("鉱山"), Label("01", 1), Term(Term.Gather.Mountain)]
    Mine = 11000,

    [Label("遺跡"), Label("02", 1), Term(Term.Gather.Remains)]
    Ruins = 12000,

    [Label("森"), Label("03", 1), Term(Term.Gather.Forest)]
    Forest = 13000,

    [Label("湖畔"), Label("04", 1), Term(Term.Gather.Lakeside)]
    Lakeside = 14000,
}

public enum MyTownBadgeType
{
    ShopEvent = 1,
    BazzarEvent = 2,
    BazzarSellIn = 3,
    GatherEvent = 4,
    AvailableCoupon = 5,
}
