/*
 * Holds the tables behind the town and the rules that go with them: what each place yields, what
 * the pet finds on a crystal, what is offered for trade and how experience becomes a level.
 * Complete carries the places over into the master data. The level that PlaceLevel works out from
 * experience decides which of a GatherPlaceRow's materials can be drawn.
 */
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Gather;

namespace Solvane.Server;

internal sealed class TownTables : ITables
{
    public GatherPlaceRow[] GatherPlace { get; set; } = [];

    public GatherFeedRow[] GatherFeed { get; set; } = [];

    public TradeOfferRow[] TradeOffer { get; set; } = [];

    public GatherPlaceRow RowOf(GatherId place) => Array.Find(GatherPlace, row => row.Place == place) ?? throw Refusal.Because("小鎮沒有這個地方。");

    public void Complete(GameTables tables)
    {
        // The pictures are numbered from 1, as PlaceLevel.Stage is.
        tables.Master.GatherMasterResponses = [.. GatherPlace.Select(static row => new GatherMasterResponse
        {
            GatherId = row.Place,
            Name = row.Name,
            Description = "",
            Assets = [.. row.Pictures.Select(static (picture, index) => new LevelQuorinAssetSourceResponse { Level = index + 1, Asset = picture })],
        })];
        // A material comes from the town if some place yields it at the highest level, where all
        // three lists are open. The flag joins those already set.
        foreach (var material in tables.Master.AccessoryMaterialMasterResponse
            .Where(material => GatherPlace.Any(row => row.MaterialsAt(PlaceLevel.Highest).Contains(material.AccessoryMaterialId))))
        {
            material.GetTypes |= AccessoryMaterialGetTypes.MyTown;
        }
    }
}

internal sealed class GatherPlaceRow
{
    private const int RareLevel = 3;
    private const int PreciousLevel = 10;

    public GatherId Place { get; set; }

    public string Name { get; set; } = "";

    public int PreIconId { get; set; }

    public int[] CommonIds { get; set; } = [];

    public int[] RareIds { get; set; } = [];

    public int[] PreciousIds { get; set; } = [];

    /// <summary>One for each stage of growth.</summary>
    public QuorinAssetSourceResponse[] Pictures { get; set; } = [];

    /// <summary>
    /// Must keep to the same levels as Draw, or the client would be shown materials that can't be
    /// drawn yet.
    /// </summary>
    public int[] MaterialsAt(int level) => [.. CommonIds, .. level >= RareLevel ? RareIds : [], .. level >= PreciousLevel ? PreciousIds : []];

    /// <summary>
    /// One roll decides. Below level 3 all is common. From 3 to 9, 25% is rare, since a roll under
    /// 4 fails its guard and falls to the next arm. From 10 on it is 4% precious, 21% rare and 75%
    /// common.
    /// </summary>
    public int Draw(Random random, int level) => random.Pick(random.Next(100) switch
    {
        < 4 when level >= PreciousLevel => PreciousIds,
        < 25 when level >= RareLevel => RareIds,
        _ => CommonIds,
    });
}

/// <summary>How many finds the pet makes on a crystal.</summary>
internal sealed class GatherFeedRow
{
    public int CrystalId { get; set; }

    public int Finds { get; set; }
}

internal sealed class TradeOfferRow
{
    public int Id { get; set; }

    public Reward Item { get; set; }

    public Reward[] Materials { get; set; } = [];

    /// <summary>In a week; 0 for no limit.</summary>
    public int Limit { get; set; }
}

/// <summary>Where a place stands with its experience. Each level takes a little more than the one before.</summary>
internal readonly record struct PlaceLevel(int Level, long Span, long Missing)
{
    public const int Highest = 30;
    public const int MostStars = 5;

    /// <summary>
    /// Gives 1 up to level 9, 2 from level 10 and 3 from level 20; Min keeps level 30 at 3.
    /// </summary>
    public int Stage => 1 + Math.Min(Level / 10, 2);

    /// <summary>
    /// Integer division gives a star for each six levels: none at level 5, one at 6, five at 30.
    /// </summary>
    public int Stars => Level * MostStars / Highest;

    public int Percentage => Span == 0 ? 100 : (int)((Span - Missing) * 100 / Span);

    /// <summary>
    /// Takes off one span after another, 40, 60, 80 and so on, until the rest doesn't fill the
    /// next. 110 experience loses 40 and 60 and leaves 10, which is level 3 with 70 missing. Level
    /// 30 is reached at 9280, and its span of 0 marks that nothing follows.
    /// </summary>
    public static PlaceLevel Of(long exp)
    {
        for (var level = 1; level < Highest; level++)
        {
            var span = 20L * (level + 1);
            if (exp < span)
            {
                return new(level, span, span - exp);
            }

            exp -= span;
        }

        return new(Highest, 0, 0);
    }
}
