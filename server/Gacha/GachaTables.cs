using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class GachaTables : ITables
{
    /// <summary>A featured character with a better rate comes so many times as often as another of the rank.</summary>
    private const int RateUpShares = 3;

    public GachaSelectionRow[] GachaSelection { get; set; } = [];

    public GachaRow[] Gacha { get; set; } = [];

    public GachaPoolRow[] GachaPool { get; set; } = [];

    public GachaPickupRow[] GachaPickup { get; set; } = [];

    public GachaLotteryRow[] GachaLottery { get; set; } = [];

    public GachaNoticeRow[] GachaNotice { get; set; } = [];

    /// <summary>What each selection gives. Draws and the rates on the screen both come from here.</summary>
    internal Dictionary<int, PrizeGroup[]> Prizes { get; private set; } = [];

    public void Complete(GameTables tables) => Prizes = GachaSelection.ToDictionary(
        static selection => selection.SelectId,
        selection => GachaPool.Where(row => row.PoolId == selection.PoolId).Select(row => GroupOf(row, selection, tables)).ToArray());

    private PrizeGroup GroupOf(GachaPoolRow row, GachaSelectionRow selection, GameTables tables)
    {
        GachaPrize[] prizes = row.Objects.Length > 0
            ? [.. row.Objects.Select(item => new GachaPrize(item, row.Rank, 1))]
            :
            [
                .. from master in tables.Characters.Values
                   where master.Rank == row.Rank && master.EvolutionCount == 0 && (master.RoleTypes & selection.Roles) != 0
                   let isLikely = GachaPickup.Any(pickup => (pickup.SelectId, pickup.CharacterId) == (selection.SelectId, master.CharacterId) && pickup.Ribbon != 0)
                   select new GachaPrize(new(ObjectCategory.Character, master.CharacterId, 1), row.Rank, isLikely ? RateUpShares : 1),
            ];
        return prizes.Length > 0 ? new(row.Weight, prizes) : throw new FormatException($"The selection {selection.SelectId} has nobody of the rank {row.Rank}.");
    }
}

/// <param name="Reward">What the player gets.</param>
/// <param name="Rank">How precious it looks.</param>
/// <param name="Shares">Its weight within its group.</param>
internal sealed record GachaPrize(Reward Reward, CharacterRank Rank, int Shares = 1);

/// <summary>Characters of one rank, or things.</summary>
internal sealed record PrizeGroup(int Weight, GachaPrize[] Prizes)
{
    public GachaDrawDetailRankGroup RankGroup => Prizes[0].Reward.Category == ObjectCategory.Character
        ? GachaDrawDetailRankGroup.Item + ((int)Prizes[0].Rank / (int)CharacterRank.N)
        : GachaDrawDetailRankGroup.Item;
}

internal sealed class GachaSelectionRow
{
    public int SelectId { get; set; }

    public string Name { get; set; } = "";

    public string Desc { get; set; } = "";

    public GachaPlaces Places { get; set; }

    public int Order { get; set; }

    public int PoolId { get; set; }

    /// <summary>Only characters who suit one of them come.</summary>
    public CharacterRoleTypes Roles { get; set; }

    /// <summary>Open only while the calendar has a festival.</summary>
    public bool IsFestival { get; set; }

    public bool IsTutorial { get; set; }

    public QuorinAssetSourceResponse Banner { get; set; } = null!;
}

internal sealed class GachaRow
{
    public int GachaId { get; set; }

    public int SelectId { get; set; }

    public string Name { get; set; } = "";

    public string Desc { get; set; } = "";

    public ShopPaymentType PaymentType { get; set; }

    public int? TicketId { get; set; }

    public int Cost { get; set; }

    /// <summary>The price of the first draw, if it differs.</summary>
    public int? FirstCost { get; set; }

    public int LotCount { get; set; }

    /// <summary>With it, draws are counted anew each day.</summary>
    public int? DailyLimit { get; set; }

    /// <summary>The last result is a character of at least this rank.</summary>
    public CharacterRank? Promise { get; set; }

    public bool HasLottery { get; set; }

    public ButtonSizeType Size { get; set; }

    /// <param name="drawn">The draws before this one.</param>
    public int PriceAfter(int drawn) => drawn == 0 ? FirstCost ?? Cost : Cost;
}

internal sealed class GachaPoolRow
{
    public int PoolId { get; set; }

    public CharacterRank Rank { get; set; }

    public int Weight { get; set; }

    /// <summary>Without any, the row means the characters of its rank.</summary>
    public SolvaneObjectResponse[] Objects { get; set; } = [];
}

internal sealed class GachaPickupRow
{
    public int SelectId { get; set; }

    public int CharacterId { get; set; }

    public GachaPickupCharacterRibbonType Ribbon { get; set; }

    public bool ShowDetailOnly { get; set; }
}

internal sealed class GachaLotteryRow
{
    public int Seq { get; set; }

    public SolvaneObjectResponse Object { get; set; } = null!;

    public JackpotType Jackpot { get; set; }

    public int Weight { get; set; }
}

internal sealed class GachaNoticeRow
{
    public int NoticeId { get; set; }

    /// <summary>The selections whose details show it; without any, it stands on every tab.</summary>
    public int[] SelectIds { get; set; } = [];

    public string Text { get; set; } = "";
}
