/*
 * Plays the town: finds in the gathering places, the pet that helps there, expeditions, visitors
 * and the trader. Journeys enter through the footer and follow the popups, while Skip moves time
 * on so that helpers and expeditions finish at once. Where the server has to refuse, Refuse names
 * the call and makes the tap; the journey then checks where the player lands and, in most cases,
 * tries again. Progress or goods that would take long to earn are given through OnServer before
 * the town is opened.
 */
using Solvane.Quorin.Areas.Gather.Scenes;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Server;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed class TownJourneys : Journeys
{
    /// <summary>
    /// Experience that leaves the forest one find short of its next growth: picking a single item
    /// brings GrownLevel to 3.
    /// </summary>
    private const long JustBelowLevel20 = 4175;

    /// <summary>
    /// Adds up the kinds of material held, so journeys note it first and compare the difference,
    /// whichever kinds were found.
    /// </summary>
    private int Materials => User.AccessoryMaterialList.ByKey.Values.Sum(material => material.Num);

    /// <summary>As it sounds, which goes on until it is put down.</summary>
    private static bool IsPetDangling => SolvaneAudioManager.Playing.Any(sound => sound.GetName() == "SE_1301");

    private static GatherPlacePresenter Forest => The<GatherPresenter>().GatherPlaces[GatherId.Forest];

    [Journey]
    public void Finds_are_picked_and_the_pet_is_fed_to_bring_more()
    {
        var held = Materials;
        TapFooter("town");
        See("MyTownTop");
        // Copied first, so the loop doesn't depend on what picking does to the collection.
        foreach (var item in Forest.Items.ToArray())
        {
            Tap(item);
        }

        // The stock has to be empty before the materials are counted, or finds still being picked
        // up would be missing from the sum.
        Until(() => Forest.Info.StockItems.Length == 0);
        Assert.InRange(Materials - held, 6, 12);
        Tap("forest/info");
        See("GatherPlaceInfoPopUp");
        Escape();
        Reach("MyTownTop");

        var pet = MiddleOf(The<UseGatherHelpCharacterPresenter>());
        // Pressed and released on one spot: the pet is lifted but carried nowhere, so the hint and
        // the dangling sound must both stop and no popup may follow.
        Input.Press(pet);
        Read("拖到想加強的地方");
        Look("lifted");
        Until(() => IsPetDangling);
        Input.Release(pet);
        Until(() => !Shows("拖到想加強的地方"));
        Assert.False(IsPetDangling);
        CarryPetToForest();
        Reach("SelectGatherCrystalPopup");
        Escape();
        Reach("MyTownTop");
        Wait(1.5f);
        // The first carry was given up with Escape, and the pet has to be ready to be carried
        // again.
        CarryPetToForest();
        See("SelectGatherCrystalPopup");
        Tap("ok");
        Read("秒");
        See("MyTownTop");
        // Part of a countdown such as 4分45秒, which shows that the time left is really running
        // down.
        Read("4分4", 20);

        Open(new GatherCrystalListSceneArgs());
        See("GatherCrystalList");
        Escape();
        Reach("MyTownTop");
        // Six minutes are more than the countdown had left, so the help is over: two finds made
        // with a crystal lie in stock and the countdown is gone.
        Skip(TimeSpan.FromMinutes(6));
        Until(() => Forest.Info.StockItems.Count(item => item.IsCrystalUse) == 2);
        Until(static () => !Shows("秒"));
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void A_place_grows_and_what_is_refused_can_be_tried_again()
    {
        OnServer(player => Server.Get<Gathering>().PlaceOf(player, GatherId.Forest).Exp = JustBelowLevel20);
        TapFooter("town");
        Reach("MyTownTop");
        Refuse("Gathering", static () => Tap(Forest.Items.First()));
        Reach("MyTownTop");
        // A refused find must not stay marked as picked; otherwise the next tap would have nothing
        // to pick.
        Until(() => Forest.Items.All(static item => !item.IsPicked));
        Tap(Forest.Items.First());
        Until(() => Forest.Info.GrownLevel == 3);
        Film("growth", 8, 0.2f);

        CarryPetToForest();
        Reach("SelectGatherCrystalPopup");
        Refuse("BeginCharacterHelp", static () => Tap("ok"));
        Reach("MyTownTop");
        Wait(1.5f);
        Look("home");
        CarryPetToForest();
        Reach("SelectGatherCrystalPopup");
        Tap("ok");
        Read("秒");
        Wait(1.5f);

        Tap("expedition");
        Reach("SelectExpeditionTarget");
        Tap(All<SelectExpeitionTargetItemPresenter>().First());
        Reach("ConfirmExpeditionTarget");
        // Refused, the player is back at the choice of targets and has to choose again before
        // setting out.
        Refuse("DepartureExpedition", static () => Tap("ok"));
        Reach("SelectExpeditionTarget");
        Tap(All<SelectExpeitionTargetItemPresenter>().First());
        Reach("ConfirmExpeditionTarget");
        Tap("ok");
        Reach("DepartureExpeditionPopup");
        Tap("ok");
        Reach("MyTownTop");
        Read("遠征中");

        Skip(TimeSpan.FromMinutes(11));
        Tap("expedition");
        Reach("ReturnExpeditionResultPopup");
        // Even when the server refuses the result, the town must offer a new expedition and not
        // remain stuck on the old one.
        Refuse("GetExpeditionSelect", static () => Tap("ok"));
        Reach("MyTownTop");
        Read("出發遠征");
        Tap("expedition");
        Reach("SelectExpeditionTarget");
    }

    [Journey(At = "2026-03-18 10:00")]
    public void Visitors_help_and_the_player_goes_to_help_in_turn()
    {
        var held = Materials;
        TapFooter("town");
        Reach("MyTownTop");
        Until(() => The<ExpeditionVisitorPresenter>().Avatars.Count == 1);
        Look("visitor");
        var visitor = The<ExpeditionVisitorPresenter>().Avatars[0];
        // The visitor stands in the world and not in the interface, so its centre, moved sideways
        // by the bone's offset, is turned into a world point and then into a screen point.
        Tap(visitor.Transform.TransformPoint(new(visitor.Positions.CenterBoneOffset, 0)).WorldToScreenPoint());
        See("FoundVisitor");
        Tap("ok");
        Reach("SelectVisitorHelpGatherPlace");
        Tap("lakeside");
        Look("chosen");
        Tap("ok");
        See("ExpeditionHelpResultPopup");
        Tap("ok");
        Reach("MyTownTop");
        Assert.InRange(Materials - held, 3, 6);

        Tap("expedition");
        See("SelectExpeditionTarget");
        Tap(All<SelectExpeitionTargetItemPresenter>().First());
        See("ConfirmExpeditionTarget");
        Tap("ok");
        See("DepartureExpeditionPopup");
        Tap("ok");
        Reach("MyTownTop");
        Read("遠征中");

        Tap("history");
        See("VisitorHistoryList");
        Tap(The<VisitorHistoryPresenter>());
        See("VisitorHistoryDetail");
        Escape();
        Reach("VisitorHistoryList");
        // The expedition ends while the history is open. Its result, and after it the daily one
        // about help, appear when the list is closed.
        Skip(TimeSpan.FromMinutes(61));
        Escape();
        See("ReturnExpeditionResultPopup");
        Tap("ok");
        See("ExpeditionHelpDailyResultPopup");
        Escape();
        Reach("MyTownTop");
        Read("出發遠征");

        // What was told once isn't told again by a town that couldn't be renewed.
        Tap("history");
        Reach("VisitorHistoryList");
        // Closing the list asks for the state of the town again. With that refused, the results
        // shown before must not come up a second time.
        Refuse("GetMyTownStatus", static () => Escape());
        Wait(1);
        Reach("MyTownTop");
    }

    /// <summary>
    /// Starts ten minutes before the end of a Sunday, so that skipping fifteen minutes crosses into
    /// a new week while the trader's list is open.
    /// </summary>
    [Journey(At = "2026-03-15 23:50")]
    public void The_trader_takes_materials_for_goods_and_begins_anew_each_week()
    {
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.AccessoryMaterial, 1005, 5), new(ObjectCategory.AccessoryMaterial, 1008, 5)));
        TapFooter("town");
        Reach("MyTownTop");
        Tap("trader");
        See("FreeDropTradeList");
        Hold("Need/icon");
        Until(static () => Eyes.IsCalm && Eyes.Scene is IPopup);
        Look();
        Escape();
        Reach("FreeDropTradeList");
        Tap("trade");
        See("FreeDropTradeConfirmPopup");
        Tap("ok");
        See("RovorarPopup");
        Tap("ok");
        Reach("FreeDropTradeList");
        Read("本週還能換2次");
        // One fetch for opening the list and one after the trade; the third, awaited below, has to
        // come from the change of week alone.
        Assert.Equal(2, CountLists());
        Skip(TimeSpan.FromMinutes(15));
        Until(() => CountLists() == 3);
        Escape();
        Reach("MyTownTop");
        Tap("市集");
        Reach("BazaarTop");

        int CountLists() => Traffic.Calls.Count(static call => call == "GetExchangeItems");
    }

    /// <summary>
    /// Looks up both centres at the time of the call, as the pet and the forest may have moved
    /// since the last drag.
    /// </summary>
    private static void CarryPetToForest() => Drag(Places.Of(The<UseGatherHelpCharacterPresenter>().SceneObject).Center, Places.Of(Forest.SceneObject).Center);
}
