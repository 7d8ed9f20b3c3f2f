/*
 * Defines the start-up enums with explicit numbers, which MessagePack sends by default instead of
 * names, so changing a number changes the meaning of data already written.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// Values are single bits that can be combined: 1 + 2 + 4 gives All, 7. A new kind needs bit 8 and
/// a new All of 15.
/// </summary>
public enum ClearCacheType
{
    None = 0,
    Preferences = 1,
    MasterData = 2,
    AssetBundle = 4,
    All = 7,
}

/// <summary>
/// No member has the value 0, so an EventType that was never set matches none of these names.
/// </summary>
public enum EventType
{
    Gacha = 100,
    GuildBattle = 200,
    Advent = 300,
}

public enum MaintenanceType
{
    None = 0,
    Appointed = 10,
    Emergency = 20,
}

/// <summary>
/// IOS is 0, so an unset value reads as IOS and not as Other.
/// </summary>
public enum OperationgSystemType
{
    IOS = 0,
    Android = 1,
    Other = 2,
}

public enum ServiceStatus
{
    Normal = 0,
    InReview = 1,
    InviteOff = 2,
    CBT = 3,
    PaymentReview = 4,
}
