namespace Solvane.Share.Enums;

public static class ObjectCategoryExtentions
{
    /// <summary>What players can do with a currency.</summary>
    public static string ToDescription(this ObjectCategory category) => category switch
    {
        ObjectCategory.Gil => "可以在金幣商店購買各種道具\n或是用於市集交易時使用。",
        ObjectCategory.RareMedal => "可以在勳章商店購買各種道具。",
        ObjectCategory.FriendPoint => "好友召喚時使用的點數。",
        ObjectCategory.GoisuPoint => "可以在好棒棒商店購買各種道具。",
        ObjectCategory.Jewel or ObjectCategory.PaidJewel => "可以用來召喚，或是回復體力。",
        ObjectCategory.JobPoint => "強化職業盤需要的點數。",
        _ => "",
    };
}
