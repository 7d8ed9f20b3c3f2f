/*
 * Builds the client's records of a town: its places, crystals, pet, trip and visitors. The main Of
 * first moves the town on, with CatchUp and, if asked, by closing a due trip and the unattended
 * visits; only then does it write the state, so that the answer shows the outcome. The smaller
 * overloads turn one visit, crystal or place into its record and are shared with the other
 * answers. The class also adds the town's part to the user and badge records.
 */
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A town as its player's client sees it.</summary>
internal sealed class TownRecords(
    GameTables tables, TownTables town, Gathering gathering, Expeditions expeditions, Possessions possessions, Players players, Lazy<PlayerRecords> records, TimeProvider time)
    : IFills<UserResponse>, IFills<FooterBadgeStatusResponse>, IGrowsPlayers
{
    public void Fill(Player player, UserResponse record) => record.GatherTotalLevel = Gathering.TotalLevelOf(player);

    /// <summary>Somebody has come home, or nothing ripens any more.</summary>
    public void Fill(Player player, FooterBadgeStatusResponse record) =>
        record.HasMyTownNotification = expeditions.IsDue(player.Town.Trip) || town.GatherPlace.All(row => gathering.IsFull(player, row.Place));

    public void Grow(Player player, Growth growth)
    {
        foreach (var row in town.GatherPlace)
        {
            // Replaces the experience with a share of a random number from 600 to 5999. Progress
            // 0.5 and a draw of 2000 give 1000, which is level 9.
            gathering.PlaceOf(player, row.Place).Exp = (long)(growth.Progress * growth.Random.Next(600, 6000));
        }
    }

    /// <param name="settles">Brings the player home and sees off unattended visitors. Each is reported this once.</param>
    public GatherResponse Of(Player player, bool settles = false, params GatherResultResponse[] results)
    {
        gathering.CatchUp(player);
        var state = player.Town;
        // Has to be remembered here, as ComeHome closes the trip and IsDue is false from then on.
        var isHome = settles && expeditions.IsDue(state.Trip);
        var trip = isHome ? ComeHome(player) : state.Trip is { } last ? Of(last) : null;
        // Must run before the answer is built: ReceivedExpeditions would otherwise still list
        // these visits as waiting, and GatherPlaces would lack the experience they bring.
        var unattended = settles ? expeditions.SettleUnattended(player) : [];
        // HasUnclosedReturnExpedition looks at the trip again, so it is false after a return that
        // was settled above and true for a due trip when settles is false. A boost by 2 is sent as
        // a rate of 20,000.
        return new()
        {
            GatherPlaces = [.. town.GatherPlace.Select(row => Of(player, row))],
            Crystals = [.. tables.Master.GatherCrystalMasterResponses.Select(row => Of(player, row))],
            Results = results,
            ExpeditionUserStatus = trip!,
            HasJustReturnedHome = isHome,
            HasUnclosedReturnExpedition = expeditions.IsDue(state.Trip),
            ReceivedExpeditions = [.. Expeditions.WaitingAt(player).Select(Of)],
            UnselectedReturnExpeditionWithResult = unattended,
            ExpBoost = gathering.IsBoosted ? new() { Level = 1, Rate = Gathering.BoostFactor * 10_000 } : null!,
            GatherCharcterHelpStatus = state.Work is not { } work ? new() : new()
            {
                IsOpen = true, GatherId = work.Place, CrystalId = work.CrystalId, StartTime = time.ToLocal(work.Began), FinalizableTime = time.ToLocal(work.Began + Gathering.PetTime),
            },
        };
    }

    public ExpeditionStatusResponse ComeHome(Player player)
    {
        var (growth, treat) = expeditions.ComeHome(player);
        // ComeHome changes the trip in place, so this record has its final status and place.
        // Without a treat, ReceivedCrystal is null.
        var record = Of(player.Town.Trip!);
        (record.ExpResult, record.ReceivedCrystal) = (growth, treat?.ToRecord()!);
        return record;
    }

    /// <summary>
    /// Exp is the plain amount for a visit. What the visitor's place really gained, with any boost,
    /// is in the ExpResult that ComeHome adds. Until a place is set, SelectGatherId is 0.
    /// </summary>
    public ExpeditionStatusResponse Of(Visit visit) => new()
    {
        Id = visit.Id,
        Uid = visit.VisitorUid,
        VisitorUser = records.Value.User(players.Peek(visit.VisitorUid)!),
        TargetUser = records.Value.User(players.Peek(visit.HostUid)!),
        Message = visit.Message,
        Status = visit.Status,
        SelectGatherId = (int)visit.Place.GetValueOrDefault(),
        DepatureDate = time.ToLocal(visit.Departed),
        SelectableDate = time.ToLocal(visit.Departed),
        ReturnDate = time.ToLocal(visit.Departed + Expeditions.Duration),
        Exp = Expeditions.VisitorExp,
        TargetUserExp = visit.HostExp,
    };

    public GatherCrystalResponse Of(Player player, GatherCrystalMasterResponse row)
    {
        var held = (int)possessions.Count(player, ObjectCategory.GatherBoostItem, row.Id);
        return new()
        {
            Id = row.Id,
            Name = row.Name,
            Description = row.Description,
            Icon = row.Icon,
            IsInfinity = row.Infinity,
            Num = held,
            AdditionalTapCount = gathering.FindsOf(row.Id),
            SolvaneObject = new Reward(ObjectCategory.GatherBoostItem, row.Id, held).ToRecord(),
        };
    }

    public GatherPlaceResponse Of(Player player, GatherPlaceRow row)
    {
        // A place without state is shown at level 1 with no stock and isn't stored, so showing
        // another player's town leaves it as it is. CurrentTapNum includes the pet's finds and can
        // therefore exceed MostStock.
        var place = player.Town.Places.GetValueOrDefault(row.Place) ?? new();
        var level = PlaceLevel.Of(place.Exp);
        return new()
        {
            GatherId = row.Place,
            Name = row.Name,
            Exp = place.Exp,
            Level = level.Level,
            GrownLevel = level.Stage,
            IsMaxLevel = level.Level == PlaceLevel.Highest,
            RequireExp = level.Span,
            RemainExpForNextLevel = level.Missing,
            CurrentCriticalStarNum = level.Stars,
            MaxCriticalStarNum = PlaceLevel.MostStars,
            CurrentTapNum = place.Stock.Count,
            GatherbleItems = [.. row.MaterialsAt(level.Level).Select(static id => new Reward(ObjectCategory.AccessoryMaterial, id, 1).ToRecord())],
            StockItems = [.. place.Stock.Select(find => new PreGatheringItemResponse
            {
                StockId = find.Id, PreIconId = row.PreIconId, ObjectId = find.MaterialId, IsCritical = find.IsCritical, IsCrystalUse = find.IsByPet,
            })],
        };
    }
}
