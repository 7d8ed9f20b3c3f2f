/*
 * Fills the places of a town with finds over time, hands them out and turns them into experience.
 * CatchUp works out from each place's Since what has ripened, so nothing has to run in the
 * background, but it must be called before picking or feeding. Draw makes finds, Pick takes them
 * from the stock, and Bring gives them to the player and passes their experience to Grow.
 * Expeditions use Draw, Bring and Grow directly, without touching the stock.
 */
using Solvane.Share.Responses.Gather;

namespace Solvane.Server;

/// <summary>What ripens at the four places of a town, by itself or with the pet's help, and what it brings when it is picked.</summary>
internal sealed class Gathering(GameTables tables, TownTables town, Possessions possessions, Deeds deeds, Calendar calendar, TimeProvider time, Random random)
{
    public const int MostStock = 6;
    public const int BoostFactor = 2;

    private const int ExpPerFind = 10;

    public static readonly TimeSpan Ripening = TimeSpan.FromMinutes(3);
    public static readonly TimeSpan PetTime = TimeSpan.FromMinutes(5);

    public bool IsBoosted => IsBoostedAt(calendar.Now);

    public static int TotalLevelOf(Player player) => Enum.GetValues<GatherId>().Sum(id => LevelOf(player, id).Level);

    public static PlaceLevel LevelOf(Player player, GatherId id) => PlaceLevel.Of(player.Town.Places.GetValueOrDefault(id)?.Exp ?? 0);

    /// <summary>A place that nobody has looked at yet is full.</summary>
    public PlaceState PlaceOf(Player player, GatherId id)
    {
        // RowOf refuses a place that the tables don't have, so nothing is stored under such an id.
        // A new place has the default Since, far in the past, which is why it counts as full.
        var key = town.RowOf(id).Place;
        return player.Town.Places.TryGetValue(key, out var place) ? place : player.Town.Places[key] = new();
    }

    /// <summary>Whether nothing more ripens there until the player picks something.</summary>
    public bool IsFull(Player player, GatherId id)
    {
        // Only looks and stores nothing, unlike CatchUp. Four finds in stock and six minutes since
        // make 4 + 2 = 6, which is full. The pet's finds take no room.
        var place = player.Town.Places.GetValueOrDefault(id) ?? new();
        return place.Stock.Count(static find => !find.IsByPet) + ((time.GetUtcNow() - place.Since) / Ripening) >= MostStock;
    }

    /// <summary>Lays out what has ripened since the last look.</summary>
    public void CatchUp(Player player)
    {
        var now = time.GetUtcNow();
        foreach (var row in town.GatherPlace)
        {
            var place = PlaceOf(player, row.Place);
            var room = MostStock - place.Stock.Count(static find => !find.IsByPet);
            // The cast drops the unfinished interval: with room for 4 and 8 minutes gone, 8 / 3
            // gives 2.
            var ripe = (int)Math.Clamp((now - place.Since) / Ripening, 0, room);
            place.Stock.AddRange(Draw(player, row.Place, ripe));
            // In that example Since moves on by 6 minutes, and the other 2 count towards the next
            // find. A full place starts again from now, so the time it stood full doesn't turn
            // into finds later.
            place.Since = ripe == room ? now : place.Since + (ripe * Ripening);
        }

        if (player.Town.Work is { } work && work.Began + PetTime <= now)
        {
            // Clearing the work makes it pay only once and frees the pet for the next Feed.
            player.Town.Work = null;
            PlaceOf(player, work.Place).Stock.AddRange(Draw(player, work.Place, FindsOf(work.CrystalId), isByPet: true));
        }
    }

    public int FindsOf(int crystalId) => Array.Find(town.GatherFeed, row => row.CrystalId == crystalId)?.Finds ?? 0;

    public Find[] Draw(Player player, GatherId id, int count, bool isByPet = false)
    {
        var level = LevelOf(player, id);
        // The ids run on across all places of the town, so an id names one find. The critical
        // chance grows with the stars, from 5% with none to 20% with five.
        return [.. Enumerable.Range(0, count).Select(_ =>
            new Find(++player.Town.LastStockId, town.RowOf(id).Draw(random, level.Level), random.Next(100) < 5 + (3 * level.Stars), isByPet))];
    }

    /// <summary>Ids that aren't in stock, or no longer, are passed over.</summary>
    public GatherResultResponse[] Pick(Player player, GatherId id, long[] stockIds)
    {
        var stock = PlaceOf(player, id).Stock;
        // Distinct keeps an id that was sent twice from paying twice.
        Find[] finds = [.. stockIds.Distinct().SelectMany(stockId => stock.Where(find => find.Id == stockId))];
        stock.RemoveAll(finds.Contains);
        deeds.Report(player, Deed.Gather, finds.Length);
        // Each find is brought alone, so each gets its own result with its own 10 experience,
        // doubled under a boost.
        return [.. finds.Select(find => Bring(player, id, [find]))];
    }

    /// <summary>Gives finds to the player, and their experience to the place.</summary>
    public GatherResultResponse Bring(Player player, GatherId id, Find[] finds)
    {
        // The stock isn't checked or changed here: the caller must have taken the finds out, or
        // never have put them in.
        var released = new List<int>();
        var draws = Array.ConvertAll(finds, find =>
        {
            var receipt = possessions.Give(player, find.Reward);
            released.AddRange(receipt.ReleasedRecipeIds);
            return new DrawResultResponse
            {
                StockId = find.Id,
                PreIconId = town.RowOf(id).PreIconId,
                DrawType = town.RowOf(id).CommonIds.Contains(find.MaterialId) ? GatherDrawType.Normal : GatherDrawType.Rare,
                IsCritical = find.IsCritical,
                IsNew = receipt.News.Count > 0,
                DrawnItem = receipt.RecordOf(find.Reward),
                Material = new() { AccessoryMaterialId = find.MaterialId, Uid = player.Uid, Num = receipt.Given.Sum(static given => given.Count), GetDate = calendar.Now },
            };
        });
        return new() { GatherId = id, DrawResults = draws, ExpResult = Grow(player, id, finds.Length * ExpPerFind, calendar.Now), ReleasedRecipes = [.. released] };
    }

    /// <param name="earned">A campaign counts if it was on then.</param>
    public GatherExpResultResponse Grow(Player player, GatherId id, int exp, DateTime earned)
    {
        var place = PlaceOf(player, id);
        var (beforeExp, before) = (place.Exp, PlaceLevel.Of(place.Exp));
        // A place with 50 experience that earns 60 goes to 110, from level 2 to level 3. Under a
        // boost it would go to 170.
        var after = PlaceLevel.Of(place.Exp += exp * (IsBoostedAt(earned) ? BoostFactor : 1));
        deeds.Reach(player, Deed.GatherLevel, after.Level);
        return new()
        {
            BeforeExp = beforeExp,
            AfterExp = place.Exp,
            IncrementExp = (int)(place.Exp - beforeExp),
            BeforeLevel = before.Level,
            Afterlevel = after.Level,
            IncrementLevel = after.Level - before.Level,
            BeforePercentage = before.Percentage,
            AfterPercentage = after.Percentage,
            BeforeCriticalNum = before.Stars,
            AfterCriticalNum = after.Stars,
            RemainNextExp = after.Missing,
            GrownLevel = after.Stage,
        };
    }

    /// <summary>
    /// Expects CatchUp to have run, since a pet that has finished still counts as busy until then.
    /// </summary>
    public void Feed(Player player, int crystalId, GatherId id)
    {
        var crystal = Array.Find(tables.Master.GatherCrystalMasterResponses, row => row.Id == crystalId) ?? throw Refusal.Because("沒有這種點心。");
        Refusal.Unless(player.Town.Work is null, "史普利正在幫忙。");

        // Whoever has their lesson can't pick anything yet.
        var isLearning = player.Section<TutorialState>().Gather != GatherTutorialStatus.End;
        Refusal.Unless(isLearning || !PlaceOf(player, id).Stock.Exists(static find => find.IsByPet), "請先收下史普利找到的材料。");
        possessions.Take(player, crystal.Infinity ? [] : [new Reward(ObjectCategory.GatherBoostItem, crystalId, 1)]);
        player.Town.Work = new(id, crystalId, time.GetUtcNow());
    }

    /// <summary>
    /// Asks for a span of one tick, which stands for the moment itself.
    /// </summary>
    private bool IsBoostedAt(DateTime moment) => calendar.Between("GatherBoost", moment, moment.AddTicks(1)).Any();
}
