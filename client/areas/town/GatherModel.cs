/*
 * Holds the state of the gathering places as reactive values for the screens to watch. The
 * constructor builds one value for each place and then calls DataRefresh, through which the later
 * server replies pass as well. Gathering also hands its finds to Take, which adds them to the
 * player's lists. Until the gathering tutorial has ended, the constructor replaces the stock with
 * made-up finds or none, and Gathering doesn't ask the server.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Share.Responses.Gather;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Gather.Scripts;

/// <summary>The client's copy of the town's gathering. The server decides everything but what the tutorial pretends.</summary>
public sealed class GatherModel
{
    private const int TutorialPreIconId = 20010;

    /// <summary>Dark enough to be read on paper.</summary>
    private static readonly Dictionary<GatherId, Color> gatherPlaceColorByGatherId = new()
    {
        [GatherId.Mine] = new(0.8f, 0.24f, 0.14f, 1),
        [GatherId.Ruins] = new(0.7f, 0.25f, 0.68f, 1),
        [GatherId.Forest] = new(0.29f, 0.52f, 0.1f, 1),
        [GatherId.Lakeside] = new(0.13f, 0.5f, 0.68f, 1),
    };

    private static readonly int[] tutorialMaterialIds = [1003, 1004, 1005];

    public GatherModel(GatherResponse response)
    {
        // Must come before the places are stored, because it changes the response's own objects,
        // which GatherPlaces and DataRefresh then take over. During the gathering tutorial only
        // the target place gets finds; the others are emptied.
        if (!Tutorial.IsGatherTutorialEnd)
        {
            foreach (var place in response.GatherPlaces)
            {
                place.StockItems = Tutorial.IsGatherTutorial && place.GatherId == TutorialConstants.TargetGatherId ? GetPreGatheringItemResponseDummy() : [];
            }
        }

        // Fixes the set of places for the model's lifetime. Two places with the same id would
        // throw here, and DataRefresh throws for an id that isn't in the dictionary.
        GatherPlaces = response.GatherPlaces.ToDictionary(static place => place.GatherId, static place => new ReactiveProperty<GatherPlaceResponse>(place));
        HasJustReturnedHome = response.HasJustReturnedHome;
        // Needs GatherPlaces to be built, since it writes into those values.
        DataRefresh(response);
    }

    public Dictionary<GatherId, ReactiveProperty<GatherPlaceResponse>> GatherPlaces { get; }

    public ReactiveProperty<GatherCrystalResponse[]> Crystals { get; } = new();

    public ReactiveProperty<ExpeditionStatusResponse?> Expedition { get; } = new();

    public ReactiveProperty<GatherBoostResponse?> ExpBoost { get; } = new();

    public ReactiveProperty<GatherCharacterHelpResponse?> CharacterHelpStatus { get; } = new();

    /// <summary>
    /// Starts as an empty array and not as null, because the first DataRefresh already reads the
    /// ids in it.
    /// </summary>
    public ReactiveProperty<ExpeditionStatusResponse[]> ReceiveExpeditions { get; } = new([]);

    /// <summary>What visitors have found without being given a place. It is added and told once.</summary>
    public GatherResultResponse[] UnselectedReturnExpeditionWithResults { get; set; } = [];

    /// <summary>It is told once.</summary>
    public bool HasJustReturnedHome { get; set; }

    /// <summary>How many finds the player has picked on the screen.</summary>
    public int TutorialGatheredCount { get; set; }

    /// <summary>
    /// Read from the context on each use, so a tutorial that ends in the meantime is noticed. The
    /// context must have a tutorial by then.
    /// </summary>
    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    public static Color GatherColor(GatherId gatherId) => gatherPlaceColorByGatherId[gatherId];

    /// <summary>
    /// Stock ids count from 1 in the order of the table: material 1003 gets 1, 1004 gets 2 and 1005
    /// gets 3.
    /// </summary>
    public static PreGatheringItemResponse[] GetPreGatheringItemResponseDummy() =>
        [.. tutorialMaterialIds.Select(static (id, index) => new PreGatheringItemResponse { StockId = index + 1, ObjectId = id, PreIconId = TutorialPreIconId })];

    /// <summary>Puts what was found among the player's materials, and tells the recipes that it has opened.</summary>
    public static int[] Take(GatherResultResponse[] results)
    {
        var user = ApplicationContext.Current.User;
        // A result without released recipes counts as an empty list.
        int[] recipes = [.. results.SelectMany(static result => result.ReleasedRecipes ?? [])];
        user.AccessoryMaterialList.Add([.. results.SelectMany(static result => result.DrawResults).Select(static draw => new AccessoryMaterial(draw.Material))]);
        user.AccessoryRecipeList.UpdateAvailableByReleaseKey(recipes);
        return recipes;
    }

    public static IObservable<Unit> Announce(int[] recipes, bool hasWait) => ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(recipes, hasWait);

    /// <summary>"1小時5分" or "59分30秒", anew every second.</summary>
    public static IObservable<string> CountDownTo(DateTime end) => Observable.Interval(1).StartWith(0)
        .Select(_ => (end > SystemClock.Now ? end - SystemClock.Now : TimeSpan.Zero) switch
        {
            { TotalHours: >= 1 } left => Term.Gather.RemainHours.GetTermFormat((int)left.TotalHours, left.Minutes),
            var left => Term.Gather.RemainSmallerThanHour.GetTermFormat(left.Minutes, left.Seconds),
        });

    public IObservable<Unit> Refresh(bool withGetRewards) => new SolvaneClient().Gather.GetGatherStatusAsync(withGetRewards).Do(DataRefresh).ToUnit();

    public void DataRefresh(GatherResponse response)
    {
        (Crystals.Value, Expedition.Value) = (response.Crystals, response.ExpeditionUserStatus);
        foreach (var place in response.GatherPlaces)
        {
            GatherPlaces[place.GatherId].Value = place;
        }

        (CharacterHelpStatus.Value, ExpBoost.Value) = (response.GatherCharcterHelpStatus, response.ExpBoost);
        var visitors = response.ReceivedExpeditions ?? [];
        // Sorted ids are compared, so the same visits in another order, such as 3, 1 after 1, 3,
        // don't notify the watchers again. As only ids count, an unchanged set keeps its earlier
        // objects.
        if (!visitors.Select(static visit => visit.Id).Order().SequenceEqual(ReceiveExpeditions.Value.Select(static visit => visit.Id).Order()))
        {
            ReceiveExpeditions.Value = visitors;
        }

        // Replaced at each refresh, by an empty array if need be, so it has to be read before the
        // next reply arrives.
        UnselectedReturnExpeditionWithResults = response.UnselectedReturnExpeditionWithResult ?? [];
    }

    /// <summary>Gives the recipes that the finds have opened.</summary>
    /// <param name="showNew">Marks a find whose material the player didn't have.</param>
    public IObservable<int[]> Gathering(GatherId gatherId, long[] stockIds, Action<long> showNew) => !Tutorial.IsGatherTutorialEnd
        ? Observable.Return<int[]>([])
        : new SolvaneClient().Gather.GatheringAsync(gatherId, stockIds).Select(reply =>
        {
            // The finds enter the player's lists first, and showNew is called while GatherPlaces
            // still holds the state from before the reply. DataRefresh comes last and replaces
            // that state.
            var recipes = Take(reply.Results);
            foreach (var draw in reply.Results.SelectMany(static result => result.DrawResults).Where(static draw => draw.IsNew))
            {
                showNew(draw.StockId);
            }

            DataRefresh(reply);
            return recipes;
        });

    /// <summary>
    /// The reply itself carries the new state, so no separate Refresh is needed. Mind the order of
    /// the ids: the client call takes the crystal first, this method the place.
    /// </summary>
    public IObservable<Unit> BeginCharacterHelp(GatherId gatherId, int crystalId) =>
        new SolvaneClient().Gather.BeginCharacterHelpAsync(crystalId, gatherId).Do(DataRefresh).ToUnit();
}
