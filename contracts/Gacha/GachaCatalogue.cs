using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Gacha;

/// <summary>The look of a draw button.</summary>
[MessagePackObject]
public class GachaButtonMasterResonse
{
    [Key(0)]
    public int GachaButtonId { get; set; }

    [Key(1)]
    public ButtonSizeType ButtonSizeType { get; set; }

    [Key(2)]
    public string ButtonAssetName { get; set; } = null!;

    /// <summary>Which number the button shows.</summary>
    [Key(3)]
    public ShowItemCount ShowItemCount { get; set; }

    [Key(4)]
    public int ButtonOrder { get; set; }

    /// <summary>The button image.</summary>
    [Key(5)]
    public QuorinAssetSourceResponse ButtunAsset { get; set; } = null!;
}

/// <summary>The detail notices of one panel.</summary>
[MessagePackObject]
public class GachaDrawSelectKeyResponse
{
    /// <summary>Gacha group of the panel.</summary>
    [Key(0)]
    public int GachaGroupId { get; set; }

    /// <summary>Selection within the group.</summary>
    [Key(1)]
    public int SelectId { get; set; }

    /// <summary>Notice lines of the panel's detail screen.</summary>
    [Key(2)]
    public string[] Notices { get; set; } = null!;
}

/// <summary>One panel.</summary>
[MessagePackObject]
public class GachaDrawSelectResponse
{
    [Key(0)]
    public int GachaGroupId { get; set; }

    /// <summary>Selection within the group.</summary>
    [Key(1)]
    public int SelectId { get; set; }

    /// <summary>Start of the panel's open period.</summary>
    [Key(2)]
    public DateTime SelectFromDate { get; set; }

    /// <summary>End of the open period.</summary>
    [Key(3)]
    public DateTime? SelectToDate { get; set; }

    /// <summary>Bit set of the tabs on which the panel is shown.</summary>
    [Key(4)]
    public GachaPlaces GachaPlaces { get; set; }

    [Key(5)]
    public string Name { get; set; } = null!;

    /// <summary>Panel description.</summary>
    [Key(6)]
    public string Desc { get; set; } = null!;

    /// <summary>Sort key of the panel within a tab, ascending.</summary>
    [Key(7)]
    public int Order { get; set; }

    /// <summary>Banner of the panel on the gacha top.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse GachaTopBanner { get; set; } = null!;

    /// <summary>Banner of the panel's detail screen.</summary>
    [Key(9)]
    public QuorinAssetSourceResponse GachaDetailBanner { get; set; } = null!;

    /// <summary>The gachas of the panel.</summary>
    [Key(10)]
    public GachaResponse[] GachaResponses { get; set; } = null!;

    /// <summary>The featured characters.</summary>
    [Key(11)]
    public GachaPickupCharacterMasterResponse[] PickupCharacters { get; set; } = null!;

    /// <summary>Every object the panel can give.</summary>
    [Key(12)]
    public SolvaneObjectResponse[] DrawDetailLists { get; set; } = null!;

    /// <summary>Appearance rate of each rank group, in percent.</summary>
    [Key(13)]
    public Dictionary<GachaDrawDetailRankGroup, float> DrawRanks { get; set; } = null!;

    /// <summary>The player's number of draws so far, by gacha id of this panel.</summary>
    [Key(14)]
    public Dictionary<int, int> DrawCountByGachaId { get; set; } = null!;
}

/// <summary>The gacha festival announcement of the home screen.</summary>
[MessagePackObject]
public class GachaFestivalResponse
{
    /// <summary>The festival's gacha.</summary>
    [Key(0)]
    public int GachaId { get; set; }

    /// <summary>Normal keeps the home screen's ordinary gacha panel.</summary>
    [Key(1)]
    public HomeGachaViewType ViewType { get; set; }

    [Key(2)]
    public HomeGachaBalloonType BalloonType { get; set; }

    /// <summary>End of the festival.</summary>
    [Key(3)]
    public DateTime TimeLimit { get; set; }

    /// <summary>Festival panel image.</summary>
    [Key(4)]
    public QuorinAssetSourceResponse ViewImage { get; set; } = null!;

    [Key(5)]
    public QuorinAssetSourceResponse BalloonImage { get; set; } = null!;
}

[MessagePackObject]
public class GachaGroupMasterResponse
{
    [Key(0)]
    public int GachaGroupId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Group description.</summary>
    [Key(2)]
    public string Desc { get; set; } = null!;
}

/// <summary>One box of a bonus lottery and its prize.</summary>
[MessagePackObject]
public class GachaLotteryOmakeResponse
{
    /// <summary>Position of the box.</summary>
    [Key(0)]
    public int Seq { get; set; }

    /// <summary>Category of the prize.</summary>
    [Key(1)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>Id of the prize within its category.</summary>
    [Key(2)]
    public int ObjectId { get; set; }

    /// <summary>Number of the prize.</summary>
    [Key(3)]
    public int Num { get; set; }

    /// <summary>Size of the prize.</summary>
    [Key(4)]
    public JackpotType Jackpot { get; set; }

    /// <summary>Target flag of the box.</summary>
    [Key(5)]
    public bool IsTarget { get; set; }

    /// <summary>The prize as a displayable object.</summary>
    [Key(6)]
    public SolvaneObjectResponse Item { get; set; } = null!;
}

/// <summary>The outcome of drawing a bonus lottery.</summary>
[MessagePackObject]
public class GachaLotteryOmakeResultResponse
{
    /// <summary>The lottery's boxes.</summary>
    [Key(1)]
    public GachaLotteryOmakeResponse[] LotteryOmakeInfos { get; set; } = null!;

    /// <summary>The box drawn and its prize.</summary>
    [Key(2)]
    public GachaLotteryOmakeResponse Result { get; set; } = null!;

    /// <summary>Number of the box drawn.</summary>
    [Key(3)]
    public int No { get; set; }
}

/// <summary>A featured character of a panel.</summary>
[MessagePackObject]
public class GachaPickupCharacterMasterResponse
{
    /// <summary>Gacha group of the panel.</summary>
    [Key(0)]
    public int GachaGroupId { get; set; }

    /// <summary>Selection of the panel.</summary>
    [Key(1)]
    public int SelectId { get; set; }

    [Key(2)]
    public int CharacterId { get; set; }

    /// <summary>Order among the panel's pickups, ascending.</summary>
    [Key(3)]
    public int OrderIndex { get; set; }

    [Key(4)]
    public bool ShowDetailOnly { get; set; }

    /// <summary>Ribbon on the pickup card.</summary>
    [Key(5)]
    public GachaPickupCharacterRibbonType RibbonType { get; set; }

    /// <summary>The panel can also give the character's evolved form.</summary>
    [Key(6)]
    public bool CanDrawAfterEvolutionCharacter { get; set; }
}

/// <summary>One gacha of a panel.</summary>
[MessagePackObject]
public class GachaResponse
{
    [Key(0)]
    public int GachaId { get; set; }

    [Key(1)]
    public int GachaGroupId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Gacha description.</summary>
    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>What a draw is paid with.</summary>
    [Key(4)]
    public ShopPaymentType PaymentType { get; set; }

    /// <summary>Regular price of one draw, in units of the payment type.</summary>
    [Key(5)]
    public int Cost { get; set; }

    /// <summary>Number of results that one draw yields.</summary>
    [Key(6)]
    public int LotCount { get; set; }

    /// <summary>The gacha ticket paid with when PaymentType is GachaTicket.</summary>
    [Key(7)]
    public int? TicketId { get; set; }

    /// <summary>Start of the gacha's open period.</summary>
    [Key(8)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the gacha's open period.</summary>
    [Key(9)]
    public DateTime ToDate { get; set; }

    /// <summary>The button's look at the regular price.</summary>
    [Key(10)]
    public GachaButtonMasterResonse DefaultGachaButton { get; set; } = null!;

    /// <summary>Special prices by draw ordinal.</summary>
    [Key(11)]
    public SpecialPriceGachaRespense[] SpecialPriceGachaButtons { get; set; } = null!;

    /// <summary>Number of draws the player may still make.</summary>
    [Key(12)]
    public int? RemainDrawableCount { get; set; }
}

[MessagePackObject]
public class GachaTicketMasterResponse : IIconResource
{
    [Key(0)]
    public int TicketId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    [Key(3)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>The gacha top's catalogue.</summary>
[MessagePackObject]
public class GachaTopResponse
{
    /// <summary>The open panels of all tabs.</summary>
    [Key(0)]
    public GachaDrawSelectResponse[] CurrentOpenGacha { get; set; } = null!;

    /// <summary>Notice lines of the gacha top, per tab.</summary>
    [Key(1)]
    public Dictionary<GachaPlace, string[]> GachaTopNotices { get; set; } = null!;

    /// <summary>Notice lines of each panel's detail screen.</summary>
    [Key(2)]
    public GachaDrawSelectKeyResponse[] GachaDetailNotices { get; set; } = null!;

    /// <summary>A bonus lottery that the player has earned and not drawn.</summary>
    [Key(3)]
    public GachaUnreadLotteryOmakeResponse UnreadLotteryOmake { get; set; } = null!;
}

/// <summary>A bonus lottery waiting to be drawn.</summary>
[MessagePackObject]
public class GachaUnreadLotteryOmakeResponse
{
    /// <summary>The lottery's boxes with their prizes.</summary>
    [Key(1)]
    public GachaLotteryOmakeResponse[] LotteryOmakeInfos { get; set; } = null!;

    /// <summary>The treasure box object.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse TreasureBox { get; set; } = null!;

    /// <summary>Effect played for a jackpot.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse JackPotEffect { get; set; } = null!;

    /// <summary>Effect played when the prize is received.</summary>
    [Key(4)]
    public QuorinAssetSourceResponse RewardGetEffect { get; set; } = null!;

    /// <summary>Images of the box numbers.</summary>
    [Key(5)]
    public QuorinAssetSourceResponse[] LotteryOmakeNumber { get; set; } = null!;

    /// <summary>Box numbers that are not offered for choice.</summary>
    [Key(6)]
    public int[] FilterSelectNunbers { get; set; } = null!;
}

/// <summary>A price that applies to a range of draw ordinals.</summary>
[MessagePackObject]
public class SpecialPriceGachaRespense
{
    /// <summary>First draw ordinal to which the price applies.</summary>
    [Key(0)]
    public int CountFrom { get; set; }

    /// <summary>Last draw ordinal to which it applies, inclusive.</summary>
    [Key(1)]
    public int CountTo { get; set; }

    /// <summary>The price that replaces GachaResponse.Cost.</summary>
    [Key(2)]
    public int Cost { get; set; }

    /// <summary>The button's look while the price applies.</summary>
    [Key(3)]
    public GachaButtonMasterResonse GachaButton { get; set; } = null!;
}

/// <summary>The player's stock of one ticket.</summary>
[MessagePackObject]
public class UserGachaTicketResponse : ISolvaneObjectUserData<int>
{
    [Key(0)]
    public int TicketId { get; set; }

    /// <summary>Tickets held.</summary>
    [Key(1)]
    public int Num { get; set; }

    [IgnoreMember]
    public int Key => TicketId;
}
