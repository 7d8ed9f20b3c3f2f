using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Item;
using Solvane.Share.Responses.Item;

namespace Solvane.Quorin.Areas.Quest.Scripts.Ap;

/// <summary>What a player who is short of stamina chooses.</summary>
public enum HealApByType
{
    Jewel,
    Item,
    GilShop,
    JewelShop,
}

/// <summary>The numbers of the popups that offer stamina.</summary>
public static class QuestApPopup
{
    public const int JewelPrice = 5;

    public static int Ap => User.UserStatusInfo.UserAp.Ap.Value;

    public static int MaxAp => User.UserStatusInfo.MaxAp.Value;

    private static UserModel User => ApplicationContext.Current.User;

    public static ItemMasterResponse GetApHealItemMaster() => ItemMasterCache.ByItemEffectType[ItemEffectType.ApRecovery].First();

    public static int GetApHealItemHasNum() => User.UserItems.GetHasNum(GetApHealItemMaster().ItemId);

    public static long GetJewelHasNum() => User.UserJewel.TotalJewel.Value;

    /// <summary>A heal adds one full bar, whatever is left.</summary>
    public static int GetPredictionHealAp() => Ap + MaxAp;
}
