/*
 * Takes accessories through the workshop: mixing for luck, remaking with a choice between old and
 * new, crafting and taking apart. Stock is laid out on the server first, then the screens are
 * tapped, and journeys that spend pieces compare the client's stock with the server's through
 * AssertStockIsTheServers. Pick and Choose hold the steps that several journeys share; both expect
 * their own screen to be coming up and leave the last tap to the caller.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Server;
using Talmet.Extensions;

namespace Walkthrough;

/// <summary>Mixing, remaking and taking apart.</summary>
internal sealed class MixingJourneys : WorkshopJourneys
{
    [Journey(Traveller.Beginner)]
    public void Luck_is_mixed_to_its_cap_and_the_cap_is_broken()
    {
        Give(Piece(PlainHat, 3));
        EnterWorkshop();
        Tap("mix");
        See("AccessoryMixBaseSelect");
        // A long press opens the detail, from which mixing starts with this hat as the base.
        Hold(Tiles(static thum => thum.Master.AccessoryId == BestHat)[0]);
        See("AccessoryMixBaseDetail");
        Tap("mix");
        See("AccessoryMixMaterialSelect");

        Pick(PlainHat, 2);
        Tap("mix");
        Film("mix", 6, 0.35f);
        See("AccessoryMixMaterialSelectResult");
        Read("幸運 22");
        Tap("ok");

        // From 22 another of the best hats would go beyond the cap of 30, which is why a warning
        // comes before the confirmation.
        Pick(BestHat, 1);
        Tap("mix");
        See("AccessoryMixLuckOverConfirm");
        Escape();
        Reach("AccessoryMixMaterialSelect");
        // Nothing is picked again, so backing out of the warning must have kept the chosen
        // material.
        Tap("mix");
        Reach("AccessoryMixLuckOverConfirm");
        Tap("submit");
        See("AccessoryMixMaterialSelectConfirm");
        Tap("submit");
        See("AccessoryMixMaterialSelectResult");
        Tap("ok");
        Read("合成報酬");
        // The reward is told on the same screen as the result, so it takes a second ok to leave.
        See("AccessoryMixMaterialSelectResult");
        Tap("ok");
        See("AccessoryMixMaterialSelect");
        Read("30[最高]");

        // At the cap another hat of the same kind raises the cap instead of the luck being mixed,
        // and the base ends at 50.
        Pick(BestHat, 1);
        Tap("break");
        See("AccessoryMixMaterialSelectConfirm");
        Tap("submit");
        See("AccessoryMixMaterialSelectResult");
        Tap("ok");
        See("AccessoryMixMaterialSelect");
        Read("50[全滿]");
        Tap("change");
        See("AccessoryMixBaseSelect");
        // Two of the three plain hats were used, so the third remains with luck 1 beside the base
        // with 50. Order makes the place in the list irrelevant.
        Assert.Equal([1, 50], User.AccessoryList.All.Select(static piece => piece.Luck).Order());
        AssertStockIsTheServers();
    }

    [Journey(Traveller.Beginner)]
    public void A_locked_favourite_is_mixed_with_what_the_filter_hides()
    {
        // Any moment will do, as a piece counts as locked once a time is set.
        Arrange(static player => player.Accessories.First(static piece => piece.AccessoryId == BestHat).Locked = DateTimeOffset.UnixEpoch);
        Open(new AccessoryMixBaseSelectSceneArgs());
        Reach("AccessoryMixBaseSelect");
        Tap("sort");
        Reach("AccessorySortSetting");
        Tap("locked");
        Tap("submit");
        See("AccessoryMixBaseSelect");
        Tap(Assert.Single(All<AccessoryThumbnailPresenter>()));
        Reach("AccessoryMixMaterialSelect");
    }

    [Journey(Traveller.Beginner)]
    public void A_remake_waits_through_a_restart_for_the_choice()
    {
        EnterWorkshop();
        Tap("remake");
        See("AccessoryRemakeList");
        Tap("臉／耳");
        Read("沒有符合條件的飾品");
        Tap("全部");
        Tap(All<AccessoryThumbnailPresenter>()[0]);
        See("AccessoryRemakeConfirm");
        // The second look shows that the skills can be opened again after they were closed.
        for (var look = 0; look < 2; look++)
        {
            Tap(The<AccessoryCard>().ExtraSkillDetailOpen);
            Reach("AccessorySkillList");
            Escape();
            Reach("AccessoryRemakeConfirm");
        }

        // Exactly one such call may have been made so far, so neither look has caused another.
        Assert.Single(Traffic.Calls, static call => call == "GetCommonInfo");
        Tap("submit");
        SitThroughShow("AccessoryRemakeResult", "ok");

        // The remake is paid for but not yet decided. After the restart, entering the workshop
        // must lead back to its show, where Choose takes over.
        Restart();
        ComeHome();
        Await(AccessoryRemake.EnterWorkshopAsync());
        Choose("換新的");
        Read("已換成");
        Tap("ok");
        Reach("AccessoryRemakeConfirm");
        Tap("submit");
        Choose("留原本的");
        Read("保留了");
        AssertStockIsTheServers();

        Tap("ok");
        See("AccessoryRemakeConfirm");
        // Two remakes have used up the material, so the third is turned away.
        Tap("submit");
        See("AccessoryRemakeLackItemPopup");
        Escape();
        Reach("AccessoryRemakeConfirm");
        Tap("change");
        Reach("AccessoryRemakeList");
    }

    [Journey]
    public void Accessories_are_taken_apart_but_for_a_locked_one()
    {
        var count = User.AccessoryList.All.Count;
        EnterWorkshop();
        Tap("dissolve");
        Reach("AccessoryDissolution");
        var tiles = All<AccessoryThumbnailPresenter>()[..4];
        // The tile may show something else later, but the id still finds the piece after the
        // others are gone.
        var spared = tiles[1].Model.UserAccessoryId;
        Array.ForEach(tiles, Tap);
        Hold(tiles[1]);
        Reach("AccessoryDetail");
        Tap("lock");
        // Leaving earlier could show the count before the lock has arrived. Once it has, the
        // locked piece drops out of the four chosen ones, which gives 3/10.
        Until(() => User.AccessoryList.ByKey[spared].LockedDateTime.Value is not null);
        Escape();
        See("AccessoryDissolution");
        Read("3/10");

        Tap("submit");
        See("AccessoryDissolutionComfirm");
        Tap("preview");
        See("AccessoryDissolutionPreview");
        Escape();
        Reach("AccessoryDissolution");
        // Looking at the preview and going back must not lose the choice.
        Read("3/10");
        Tap("submit");
        Reach("AccessoryDissolutionComfirm");
        Tap("submit");
        See("AccessoryDissolutionResult");
        Escape();
        Reach("AccessoryDissolution");
        Read("0/10");
        Assert.Equal(count - 3, User.AccessoryList.All.Count);
        Assert.Contains(spared, User.AccessoryList.ByKey.Keys);
        AssertStockIsTheServers();
    }

    [Journey(Traveller.Beginner)]
    public void Work_that_the_server_refuses_costs_nothing_and_is_done_the_next_time()
    {
        Give(Piece(PlainHat, 3));
        // Counted after the gift. One piece is crafted, two are mixed away and a remake changes no
        // number, so the end is one less than this.
        var pieces = User.AccessoryList.All.Count;
        EnterWorkshop();
        Tap("craft");
        Reach("AccessoryRecipeList");
        Tap(Row(HatRecipe).CanCreateSubmit);
        Reach("AccessoryRecipeConfirm");
        TapInVain("submit", "CraftAccessory", "AccessoryRecipeConfirm");
        // Two quick taps may craft only one piece, which the count below confirms.
        TapTwice("submit");
        SitThroughShow("AccessoryRecipeResult", "再次生產");
        TapInVain("再次生產", "CraftAccessory", "AccessoryRecipeResult");
        Assert.Equal(pieces + 1, User.AccessoryList.All.Count);
        Tap("submit");
        Reach("AccessoryRecipeList");
        Escape();

        Reach("CrafterTop");
        Tap("mix");
        Reach("AccessoryMixBaseSelect");
        Tap(Tiles(static thum => thum.Master.AccessoryId == BestHat)[0]);
        Pick(PlainHat, 2);
        TapInVain("mix", "NormalMix", "AccessoryMixMaterialSelect");
        // The material isn't picked again, so the refusal must have left it chosen.
        Tap("mix");
        Reach("AccessoryMixMaterialSelectResult");
        Tap("ok");
        Reach("AccessoryMixMaterialSelect");
        Escape();
        Reach("AccessoryMixBaseSelect");
        Escape();

        Reach("CrafterTop");
        Tap("remake");
        Reach("AccessoryRemakeList");
        Tap(All<AccessoryThumbnailPresenter>()[0]);
        Reach("AccessoryRemakeConfirm");
        TapInVain("submit", "Remake", "AccessoryRemakeConfirm");
        Tap("submit");
        SitThroughShow("AccessoryRemakeResult", "ok");
        Tap("ok");
        Reach("AccessoryRemakeResultSelect");
        Tap("換新的");
        TapInVain("submit", "RemakeFinish", "AccessoryRemakeResultSelect");
        Tap("submit");
        Read("已換成");
        Assert.Equal(pieces - 1, User.AccessoryList.All.Count);
        AssertStockIsTheServers();
    }

    [Journey]
    public void What_a_deck_wears_is_not_used_up_by_accident()
    {
        const int Shield = 2091;
        const int Cloak = 2181;
        const int CloakLuck = 120;
        // The pieces must be in stock before the action runs, since it looks them up. Of the two
        // plain hats only the later is worn, which leaves the other free as a base.
        Arrange(
            player =>
            {
                var cloak = Newest(Cloak);
                player.Decks[^1].Accessories.AddRange(
                    [new(AccessoryCategory.Head, 1, Newest(PlainHat).Id), new(AccessoryCategory.Hand, 1, Newest(Shield).Id), new(AccessoryCategory.Other, 1, cloak.Id)]);
                // Brings the total to 120 if the cloak counts in full: with a total of 90 it gains
                // 30.
                cloak.Luck += CloakLuck - Server.Get<AccessoryRecords>().TotalLuckOf(player);

                OwnedAccessory Newest(int id) => player.Accessories.FindLast(piece => piece.AccessoryId == id)!;
            },
            Piece(PlainHat, 2),
            Piece(Shield),
            Piece(Cloak),
            Material(1028, 2),
            Material(1027, 1));

        var hat = User.AccessoryList.All.First(static piece => piece.AccessoryId == PlainHat && !piece.IsEquipDeck);
        Open(new AccessoryMixMaterialSelectSceneArgs(hat));
        Reach("AccessoryMixMaterialSelect");
        Tap("open");
        Reach("AccessoryMixMaterialSelectPopup");
        Tap(Tiles(static thum => thum.IsEquipedInAllDeck.Value)[0]);
        Tap("submit");
        Reach("AccessoryMixMaterialSelect");
        Tap("mix");
        See("ImportantlyExecutePopup");
        Escape();
        Reach("AccessoryMixMaterialSelect");
        Tap("mix");
        Reach("ImportantlyExecutePopup");
        Tap("execute");
        Reach("AccessoryMixMaterialSelectResult");
        Tap("ok");
        Reach("AccessoryMixMaterialSelect");
        // The worn hat was used up as material, so the base must have taken its place in the deck.
        Assert.True(User.AccessoryList.ByKey[hat.Key].IsEquipDeck);

        Open(new AccessoryRecipeConfirmSceneArgs(206));
        Reach("AccessoryRecipeConfirm");
        Tap("choose");
        Reach("AccessoryRecipeMaterialSelect");
        // Kept in a variable because the filter wouldn't find it any more once it is taken off.
        var shield = Tiles(static thum => thum.IsEquipedInAllDeck.Value)[0];
        Tap(shield);
        See("ImportantlyExecutePopup");
        Tap("execute");
        See("OkCancelPopUp");
        Tap("ok");
        Reach("AccessoryRecipeMaterialSelect");
        Read("1/1");
        Assert.False(shield.Model.Accessory.Value.IsEquipDeck);
        Tap("submit");

        Reach("AccessoryRecipeConfirm");
        Open(new AccessoryDissolutionSceneArgs());
        Reach("AccessoryDissolution");
        // The luckiest piece that is the only one of its recipe. Giving it up would lower the
        // total luck, and that is what the popup warns of.
        Tap(Tiles(static thum => !thum.IsFiltered.Value && User.AccessoryList.All.Count(piece => piece.RecipeId == thum.Master.RecipeId) == 1).MaxBy(static tile => tile.Model.Luck)!);
        Tap("submit");
        See("TotalLuckRemoveAccessoryConfirmPopup");
        Tap("ok");
        Reach("AccessoryDissolution");
        AssertStockIsTheServers();
    }

    /// <summary>
    /// Chooses the first tiles of this kind and returns to the material screen without mixing. It
    /// throws if fewer than count are offered.
    /// </summary>
    private void Pick(int accessoryId, int count)
    {
        Reach("AccessoryMixMaterialSelect");
        Tap("open");
        Reach("AccessoryMixMaterialSelectPopup");
        Array.ForEach(Tiles(thum => thum.Master.AccessoryId == accessoryId)[..count], Tap);
        Look();
        Tap("submit");
        See("AccessoryMixMaterialSelect");
    }

    /// <summary>
    /// Starts while the remake's show is coming up, fresh or after a restart, and ends on the
    /// finished screen, whose text the caller reads.
    /// </summary>
    private void Choose(string side)
    {
        SitThroughShow("AccessoryRemakeResult", "ok");
        Tap("ok");
        Reach("AccessoryRemakeResultSelect");
        Tap(side);
        Look();
        Tap("submit");
        See("AccessoryRemakeFinished");
    }
}
