using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

/// <summary>What can be drawn now, as a player sees it.</summary>
internal sealed class GachaCatalogue(GachaTables tables, GameTables game, Calendar calendar, TutorialRecords tutorials)
{
    public const string Festival = "GachaFestival";

    private static readonly DateTime Always = new(2024, 1, 1);
    private static readonly DateTime Never = new(2100, 1, 1);

    public static GachaPlace[] Tabs { get; } = [.. Enum.GetValues<GachaPlace>().Where(static place => place != GachaPlace.None)];

    public static QuorinAssetSourceResponse Asset(string bundle, string name) => new() { AssetBundleName = bundle, AssetName = name, AssetPath = $"{bundle}/{name}" };

    public static GachaLotteryOmakeResponse RecordOf(GachaLotteryRow prize) => new()
    {
        Seq = prize.Seq,
        ObjectCategory = prize.Object.ObjectCategory,
        ObjectId = prize.Object.ObjectId,
        Num = prize.Object.Num,
        Jackpot = prize.Jackpot,
        Item = prize.Object,
    };

    public GachaSelectionRow SelectionOf(GachaRow gacha) => tables.GachaSelection.First(selection => selection.SelectId == gacha.SelectId);

    /// <summary>What a draw can bring. The tutorial's brings somebody whom the player hasn't met.</summary>
    public PrizeGroup[] PrizesFor(Player player, GachaSelectionRow selection) => !selection.IsTutorial
        ? tables.Prizes[selection.SelectId]
        : Array.ConvertAll(tables.Prizes[selection.SelectId], group =>
            Array.FindAll(group.Prizes, prize => player.Characters.All(met => met.CharacterId != prize.Reward.Id)) is { Length: > 0 } strangers ? group with { Prizes = strangers } : group);

    /// <summary>The tutorial's selection is open during its lesson only. The next one begins on the same screen.</summary>
    public bool IsOpen(Player player, GachaSelectionRow selection) => selection.IsTutorial
        ? tutorials.Of(player).MainTutorialStatus is MainTutorialStatus.AssetDownload2 or MainTutorialStatus.FirstGacha or MainTutorialStatus.CharacterGrow
        : !selection.IsFestival || calendar.On(Festival).Any();

    public int TimesDrawn(Player player, GachaRow gacha) =>
        player.Summons.Counts.TryGetValue(gacha.GachaId, out var count) && (gacha.DailyLimit is null || count.Day == calendar.Today) ? count.Times : 0;

    public Dictionary<int, int> CountsOf(Player player, int selectId) => GachasOf(selectId).ToDictionary(static gacha => gacha.GachaId, gacha => TimesDrawn(player, gacha));

    public GachaTopResponse Of(Player player, bool isTutorial)
    {
        var selections = Array.FindAll(tables.GachaSelection, selection => selection.IsTutorial == isTutorial && IsOpen(player, selection));
        return new()
        {
            CurrentOpenGacha = Array.ConvertAll(selections, selection => RecordOf(player, selection)),
            GachaTopNotices = Tabs.ToDictionary(static tab => tab, _ => Notices(static row => row.SelectIds.Length == 0)),
            GachaDetailNotices = Array.ConvertAll(selections, selection => new GachaDrawSelectKeyResponse
            {
                GachaGroupId = selection.SelectId,
                SelectId = selection.SelectId,
                Notices = Notices(row => row.SelectIds.Contains(selection.SelectId)),
            }),
            UnreadLotteryOmake = LotteryOf(player)!,
        };
    }

    public GachaFestivalResponse FestivalRecord() =>
        calendar.On(Festival).FirstOrDefault() is { } festival && Array.Find(tables.GachaSelection, static row => row.IsFestival) is { } selection
            ? new()
            {
                GachaId = GachasOf(selection.SelectId).First().GachaId,
                ViewType = HomeGachaViewType.DivineGachaFestival,
                TimeLimit = festival.To.AddSeconds(-1),
                ViewImage = selection.Banner,
                BalloonType = HomeGachaBalloonType.DivineGachaFestival,
                BalloonImage = Asset("gacha_banners", "MoonBalloon"),
            }
            : new();

    /// <summary>None if the player has none to open. The boxes tell nothing: the prize is drawn when one is opened.</summary>
    public GachaUnreadLotteryOmakeResponse? LotteryOf(Player player) => player.Summons.Lotteries == 0 ? null : new()
    {
        LotteryOmakeInfos = Array.ConvertAll(tables.GachaLottery, RecordOf),
        TreasureBox = Asset("gacha_lottery", "TreasureBox"),
        JackPotEffect = Asset("gacha_lottery", "Jackpot"),
        RewardGetEffect = Asset("gacha_lottery", "RewardGet"),
        LotteryOmakeNumber = [.. Enumerable.Range(0, 10).Select(static digit => Asset("gacha_lottery", $"{digit}"))],
        FilterSelectNunbers = [],
    };

    public SolvaneObjectResponse RecordOf(Reward reward)
    {
        var record = reward.ToRecord();
        record.CharacterRank = reward.Category == ObjectCategory.Character ? (int)game.Characters[reward.Id].Rank : 0;
        return record;
    }

    private static GachaButtonMasterResonse ButtonOf(GachaRow gacha) => new()
    {
        GachaButtonId = gacha.GachaId,
        ButtonSizeType = gacha.Size,
        ButtonAssetName = $"{gacha.PaymentType}",

        // Friends' gachas tell the points above their buttons.
        ShowItemCount = gacha.Cost == 0 || gacha.PaymentType == ShopPaymentType.GachaPoint ? ShowItemCount.None : ShowItemCount.CurrentValue,
        ButtunAsset = Asset("gacha_buttons", $"{gacha.PaymentType}"),
    };

    private IEnumerable<GachaRow> GachasOf(int selectId) => tables.Gacha.Where(gacha => gacha.SelectId == selectId);

    private string[] Notices(Func<GachaNoticeRow, bool> isMeant) => [.. tables.GachaNotice.Where(isMeant).Select(static row => row.Text)];

    private GachaDrawSelectResponse RecordOf(Player player, GachaSelectionRow selection)
    {
        var groups = PrizesFor(player, selection);
        var festival = selection.IsFestival ? calendar.On(Festival).First() : null;
        return new()
        {
            GachaGroupId = selection.SelectId,
            SelectId = selection.SelectId,
            SelectFromDate = festival?.From ?? Always,
            SelectToDate = festival?.To,
            GachaPlaces = selection.Places,
            Name = selection.Name,
            Desc = selection.Desc,
            Order = selection.Order,
            GachaTopBanner = selection.Banner,
            GachaDetailBanner = selection.Banner,
            GachaResponses = [.. GachasOf(selection.SelectId).Select(gacha => RecordOf(player, gacha, festival))],
            PickupCharacters =
            [
                .. tables.GachaPickup.Where(pickup => pickup.SelectId == selection.SelectId).Select((pickup, place) => new GachaPickupCharacterMasterResponse
                {
                    GachaGroupId = selection.SelectId,
                    SelectId = selection.SelectId,
                    CharacterId = pickup.CharacterId,
                    OrderIndex = (selection.Order * tables.GachaPickup.Length) + place,
                    ShowDetailOnly = pickup.ShowDetailOnly,
                    RibbonType = pickup.Ribbon,
                }),
            ],
            DrawDetailLists = [.. groups.SelectMany(static group => group.Prizes).Select(prize => RecordOf(prize.Reward))],
            DrawRanks = groups.GroupBy(static group => group.RankGroup)
                .ToDictionary(static alike => alike.Key, alike => 100f * alike.Sum(static group => group.Weight) / groups.Sum(static group => group.Weight)),
            DrawCountByGachaId = CountsOf(player, selection.SelectId),
        };
    }

    private GachaResponse RecordOf(Player player, GachaRow gacha, Occasion? festival) => new()
    {
        GachaId = gacha.GachaId,
        GachaGroupId = gacha.SelectId,
        Name = gacha.Name,
        Desc = gacha.Desc,
        PaymentType = gacha.PaymentType,
        Cost = gacha.Cost,
        LotCount = gacha.LotCount,
        TicketId = gacha.TicketId,
        FromDate = festival?.From ?? Always,
        ToDate = festival?.To ?? Never,
        DefaultGachaButton = ButtonOf(gacha),
        SpecialPriceGachaButtons = gacha.FirstCost is { } cost ? [new() { CountFrom = 1, CountTo = 1, Cost = cost, GachaButton = ButtonOf(gacha) }] : [],
        RemainDrawableCount = gacha.DailyLimit - TimesDrawn(player, gacha),
    };
}
