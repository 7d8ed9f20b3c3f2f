using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Core.Enums;
using Solvane.Server;
using Solvane.Share.Logics;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed class DeckJourneys : Journeys
{
    private static PlayerDeck Deck => User.DeckManager.GetCurrentDeck();

    [Journey]
    public void A_deck_is_named_read_and_changed_at_one_position()
    {
        OpenDeck();
        Type("deckName", "一二三四五六七😀");
        Until(() => Deck.Name == "一二三四五六七");
        Tap("showResists");
        Look("resists");
        Tap("aboutResists");
        See("DeckResistDescriptionPopup");
        Close();
        Tap("showTotals");
        Tap("supports");
        See("DeckSupportSkillList");
        Tap("board");
        Look("board");
        Tap("accessories");
        Read("還沒有支援技能");
        Tap("members");
        Tap("SupportRow");
        Reach("SupportSkillDetailPopUp");
        Close("DeckSupportSkillList");
        Close();
        Tap("skills");
        See("DeckCharacterSkillList");
        Close();

        var (first, second) = (Deck.DeckCharacterGroupIds[1], Deck.DeckCharacterGroupIds[2]);
        Tap(Position(1));
        See("DeckCharacterSelect");
        Tap(Listed(tile => tile.Character.CharacterGroupId == second));
        Reach("DeckEdit");
        Assert.Equal((second, first), (Deck.DeckCharacterGroupIds[1], Deck.DeckCharacterGroupIds[2]));

        Tap(Position(9));
        Reach("DeckCharacterSelect");
        Hold(Listed(static tile => tile.Character.HasSpecialSkill()));
        Reach("CharacterSkillInfoPopup");
        Tap("join");
        Reach("DeckEdit");
        Assert.True(Deck.DeckCharacters[9]!.HasSpecialSkill());
        Tap(Position(3));
        Reach("DeckCharacterSelect");
        Tap(Listed(static tile => tile.IsRemove));
        Reach("DeckEdit");
        Tap("jobTab");
        Look("job");
        Tap("modeSkill");
        See("ModeSkillDetailPopUp");
        Read("無雙");
        Close("DeckEdit");
        Tap("changeJob");
        Reach("JobTree");
        Close();

        var members = Deck.DeckCharacterGroupIds;
        Assert.Null(members[3]);
        Restart();
        ComeHome();
        Assert.Equal(members, Deck.DeckCharacterGroupIds);
        Assert.Equal("一二三四五六七", Deck.Name);
    }

    [Journey]
    public void All_positions_are_arranged_at_once_and_saved_on_leaving()
    {
        OpenDeck();
        var before = Deck.DeckCharacterGroupIds;
        Tap("rearrange");
        Reach("DeckCharacterSelect");
        var special = Listed(static tile => tile.Character.HasSpecialSkill());
        var newcomer = special.Model.Character.CharacterGroupId;
        Tap(special);
        Look("special");
        Tap(Position(1));
        Tap(Position(10));
        Tap(Position(1));
        Look("member");
        Tap("切換為支援");
        Look("support");
        Tap(Position(9));
        Tap(Position(2));
        Tap(Position(2));
        Assert.Equal(before, Deck.DeckCharacterGroupIds);
        Close();
        var after = Deck.DeckCharacterGroupIds;
        Assert.Equal([null, null, before[1], newcomer], [after[1], after[2], after[9], after[10]]);

        Tap("rearrange");
        Reach("DeckCharacterSelect");
        Tap("clear");
        Agree();
        Reach("DeckCharacterSelect");
        Escape();
        Read("至少要有5位");
        Agree();
        Reach("DeckCharacterSelect");
        Look("empty");
        for (var position = 1; position <= 5; position++)
        {
            Tap(Listed(static tile => tile.DeckPosition.Value == 0 && !tile.Character.HasSpecialSkill()));
            Tap(Position(position));
        }

        Assert.Equal(after, Deck.DeckCharacterGroupIds);
        SceneManager.NotifyAll(Notice.Quit);
        Until(static () => Deck.HasCharacterNum == 5);
    }

    [Journey]
    public void Decks_are_recommended_copied_and_chosen()
    {
        OpenDeck();
        var power = Deck.TotalParameter;
        Tap("auto");
        See("DeckCharacterAutoSet");
        Tap("recommend");
        Agree();
        Read("設定角色成功");
        Agree();
        Reach("DeckEdit");
        Assert.Equal(10, Deck.HasCharacterNum);
        Assert.True(Deck.TotalParameter > power);

        Tap("auto");
        Reach("DeckCharacterAutoSet");
        Tap("copy");
        See("DeckCopySelect");
        Tap(Row(2).SelectButton);
        Agree();
        Reach("DeckEdit");
        Assert.Equal(power, Deck.TotalParameter);

        Tap("auto");
        Reach("DeckCharacterAutoSet");
        NavigationService.Current.NavigateAsync(new DeckCharacterRecommendSettingSceneArgs(Deck), keepCurrentScene: true);
        Reach("DeckCharacterRecommendSetting");
        Tap("恢復力");
        Tap("水");
        Look();
        Tap("submit");
        Read("水屬性技能優先");
        Agree();
        Reach("DeckEdit");
        Assert.Equal(Elements.Water, Deck.DeckCharacters[1]!.CommandSkill.Master.Element);

        Tap("sorcerer");
        See("DeckSelect");
        Tap("healer");
        Close();
        Assert.Equal(RoleType.Fighter, The<DeckRoleTabGroupPresenter>().SelectedRoleType.Value);
        Tap("fighter");
        See("DeckSelect");
        Wait(1);
        Assert.Equal((RoleType.Fighter, 1), (Row(0).Model.Value.RoleType, The<DeckSelectScene>().ScrollViewer.GetComponent<CanvasGroup>()!.Alpha));
        Tap("healer");
        Until(() => Row(0).Model.Value.RoleType == RoleType.Healer);
        Wait(0.5f);
        Tap(Row(0).SelectButton);
        Watch("changed", 0.5f);
        See("DeckEdit");
        Assert.Equal((RoleType.Healer, 0, RoleType.Healer), (Deck.RoleType, Deck.DeckId, The<DeckRoleTabGroupPresenter>().SelectedRoleType.Value));
        Tap(Position(1));
        See("DeckRecommendAnnouncePopup");
        Close();
        Tap("accessoriesTab");
        Look("recommended");
        AssertServerAgrees();

        Tap("membersTab");
        Tap("guildBattle");
        Agree();
        Until(() => Deck.IsGuildBattleDeck);
        Wait(1);
        Close();
        Tap("colosseum");
        Agree();
        See("DeckTargetSelectPopup");
        Tap("cancel");
        Reach("DeckEdit");
        Restart();
        ComeHome();
        Assert.True(Deck is { IsColosseumDeck: true, IsGuildBattleDeck: true, DeckId: 0 });
    }

    [Journey]
    public void Accessories_are_worn_and_a_slot_is_opened()
    {
        OpenDeck();
        Tap("accessoriesTab");
        Look("bare");
        var power = Deck.TotalParameter;
        Tap(Slot(AccessoryCategory.Hand));
        See("DeckAccessorySelect");
        Tap(Wearable());
        See("DeckAccessorySelectConfirm");
        Tap("submit");
        Reach("DeckEdit");
        Assert.True(Deck.TotalParameter > power && Deck.TotalLuckNum > 0);

        Tap(Slot(AccessoryCategory.Hand));
        See("DeckAccessorySelect");
        Tap(Wearable());
        See("DeckAccessorySelectConfirm");
        Close("DeckAccessorySelect");
        Tap(All<AccessoryThumbnailPresenter>().First(static tile => tile.Model.IsRemoveButton.Value));
        Reach("DeckEdit");
        Assert.Equal(power, Deck.TotalParameter);

        var silk = User.AccessoryMaterialList.GetHasNumByMaterialId(1007);
        Tap(Slot(AccessoryCategory.FaceEar));
        See("DeckAccessoryUnlockScene");
        Tap("UnlockMaterial");
        Reach("AccessoryMaterialDetail");
        Close("DeckAccessoryUnlockScene");
        Close();
        Tap(Slot(AccessoryCategory.Body));
        Reach("DeckAccessoryUnlockScene");
        Tap("submit");
        Read("身體飾品欄解鎖了");
        Look("opened");
        Tap("done");
        Reach("DeckEdit");
        Assert.Equal(silk - 4, User.AccessoryMaterialList.GetHasNumByMaterialId(1007));
        Assert.All(User.DeckManager.Decks, static deck => Assert.Contains(deck.DeckAccessories, static slot => slot is { AccessoryCategory: AccessoryCategory.Body, IsAvailable: true }));

        Tap("autoEquip");
        Reach("DeckAccessoryAutoSet");
        Tap("攻擊力");
        Look();
        Tap("submit");
        Read("攻擊力優先");
        Agree();
        Reach("DeckEdit");
        Look("dressed");
        Assert.Equal(4, Deck.WornRecipeIds.Count());
        Tap("worn");
        See("DeckAccessoryDetail");
        Close();
        Tap("strip");
        Agree();
        Reach("DeckEdit");
        Until(() => Deck.TotalParameter == power);
    }

    [Journey]
    public void A_slot_that_was_opened_on_the_way_is_not_asked_for_again()
    {
        OpenDeck();
        Tap("accessoriesTab");
        Tap(Slot(AccessoryCategory.Body));
        Reach("DeckAccessoryUnlockScene");
        Tap("UnlockMaterial");
        Reach("AccessoryMaterialDetail");
        Tap("slots");
        Reach("DeckEdit");
        Tap("membersTab");
        Tap("accessoriesTab");
        Tap(Slot(AccessoryCategory.Body));
        Reach("DeckAccessoryUnlockScene");
        Tap("submit");
        Read("身體飾品欄解鎖了");
        Tap("done");
        Reach("DeckEdit");
        Tap("membersTab");
        Escape();
        Until(static () => The<DeckEditScene>().Model.TabType.Value == DeckTabType.Accessory);
        Reach("DeckEdit");
        Wait(1);
        See("DeckEdit");
    }

    [Journey]
    public void A_way_to_the_accessories_ends_at_the_members_until_the_player_has_learnt_of_them()
    {
        ApplicationContext.Current.Tutorial!.AccessoryTutorialStatus = AccessoryTutorialStatus.None;
        Open(new DeckEditSceneArgs(DeckTabType.Accessory));
        See("DeckEdit");
        Assert.Equal(DeckTabType.Character, The<DeckEditScene>().Model.TabType.Value);
    }

    [Journey]
    public void A_slot_for_anything_offers_whatever_the_player_has()
    {
        OnServer(player => player.AccessoryBox.Pieces.RemoveAll(piece => Server.Get<AccessoryTables>().Kinds[piece.AccessoryId].Master.AccessoryCategory == AccessoryCategory.Other));
        Restart();
        ComeHome();
        OpenDeck();
        Tap("accessoriesTab");
        Tap(Slot(AccessoryCategory.Other));
        Reach("DeckAccessorySelect");
        Tap(Wearable());
        Reach("DeckAccessorySelectConfirm");
        Tap("submit");
        Reach("DeckEdit");
        Assert.Single(Deck.WornRecipeIds);
    }

    [Journey]
    public void Client_and_server_count_power_alike()
    {
        OnServer(player =>
            player.Section<DeckBox>().OpenedSlots = [.. Server.Get<DeckSlots>().All.Select(static slot => new OpenedSlot(slot.Category, slot.Position))]);
        Open(new DeckEditSceneArgs((RoleType.Hunter, 0), DeckTabType.Accessory));
        See("DeckEdit");
        Assert.Equal(12, User.DeckManager.GetDeck(RoleType.Hunter, 0).WornRecipeIds.Count());
        AssertServerAgrees();
        Assert.All(Server.Get<Residents>().Uids, uid =>
        {
            var (onCard, deck) = Await(Server.TakeTurnAsync(uid, player =>
                (Server.Get<PlayerRecords>().User(player).Power.TotalPower(), Server.Get<Profiles>().WithJobs(player, Server.Get<Profiles>().DeckOf(player, player.DeckOf(player.Role))))));
            Assert.Equal(onCard, new FriendDeck(uid, deck).TotalParameter);
        });
    }

    [Journey]
    public void A_job_that_was_mastered_on_the_way_opens_the_slot_that_waits_for_it()
    {
        OnServer(player => player.Section<DeckBox>().OpenedSlots =
            [.. Server.Get<DeckSlots>().All.Where(static slot => slot.SubSlotNo == 0).Select(static slot => new OpenedSlot(slot.Category, slot.Position))]);
        OpenDeck();
        Tap("jobTab");
        Tap("board");
        Reach("JobBoard");
        Until(static () => The<JobBoardScene>().Manager.CanTap.Value);
        Tap("auto");
        Reach("JobDecideRoute");
        Tap("right");
        Tap("ok");
        Reach("JobBoardSkillConfirmPopup");
        Tap("ok");
        Pass("JobRelease");
        Reach("JobChangePopup");
        Escape();
        Reach("JobBoard");
        Until(static () => The<JobBoardScene>().Manager.CanTap.Value);
        Escape();
        Reach("DeckEdit");
        Tap("accessoriesTab");
        Tap(All<DeckAccessoryThumnailPresenter>().First(static tile => tile.Model.Value is { AccessoryCategory: AccessoryCategory.Neck, SubSlotNo: 1 }));
        Reach("DeckAccessoryUnlockScene");
        Read("已達成條件");
    }

    [Journey(Traveller.Beginner)]
    public void An_empty_slot_leads_a_beginner_to_the_workshop_and_to_the_market()
    {
        OnServer(static player => player.Accessories.Clear());
        Restart();
        ComeHome();
        OpenDeck();
        Tap("accessoriesTab");
        Tap(Slot(AccessoryCategory.Neck));
        See("DeckAccessoryUnlockScene");
        Read("未達成條件");
        Close();
        Tap(Slot(AccessoryCategory.Head));
        See("DeckAccessoryTransitionPopup");
        Tap("craft");
        Reach("AccessoryRecipeList");
        Close();

        Tap(Slot(AccessoryCategory.Head));
        Reach("DeckAccessoryTransitionPopup");
        Refuse("SearchAccessoryWithRankSupport", static () => Tap("market"));
        Reach("DeckAccessoryTransitionPopup");
        Tap("market");
        See("BazaarBuyAccessoryItemList");
        Close();
    }

    [Journey]
    public void A_picture_of_the_deck_is_kept_and_a_failure_is_told()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        ScreenShot.Folder = folder;
        OpenDeck();
        Tap("camera");
        Reach("DeckEditSS");
        Tap("edit");
        Until(static () => The<DeckEditSSScene>().GetComponentInChildren<InputField>(true)!.IsFocused);
        Type("words", "今晚的燈，我們來點！");
        Look();
        Tap("submit");
        Watch("card", 0.3f);
        Read("拍好了");
        Look("saved");
        Tap("done");
        Reach("DeckEdit");

        ScreenShot.Folder = Assert.Single(Directory.GetFiles(folder, "screenshot*.png"));
        Tap("camera");
        Reach("DeckEditSS");
        Assert.False(Shows("我們來點"));
        Look("again");
        Tap("submit");
        Read("儲存失敗");
        Directory.Delete(folder, recursive: true);
    }

    [Journey]
    public void Bulk_growth_turns_to_the_deck_of_another_role()
    {
        Open(new CharacterGrowBulkSceneArgs());
        Reach("CharacterGrowBulk");
        Tap("hunter");
        Reach("DeckSelect");
        Tap(Row(2).SelectButton);
        Reach("CharacterGrowBulk");
        Read("牌組2");
        Assert.Equal((RoleType.Hunter, 2), (Deck.RoleType, Deck.DeckId));
    }

    [Journey]
    public void Changes_that_the_server_refuses_are_made_the_next_time()
    {
        OpenDeck();
        var (name, members) = (Deck.Name, Deck.DeckCharacterGroupIds);
        Refuse("EditName", () => Type("deckName", "夜巡隊"));
        Reach("DeckEdit");
        Read(name);
        Type("deckName", "夜巡隊");
        Until(() => Deck.Name == "夜巡隊");

        Tap(Position(1));
        Reach("DeckCharacterSelect");
        var second = Listed(tile => tile.Character.CharacterGroupId == members[2]);
        Refuse("EditCharacter", () => Tap(second));
        Reach("DeckCharacterSelect");
        Assert.Equal(members, Deck.DeckCharacterGroupIds);
        Tap(second);
        Reach("DeckEdit");
        Assert.Equal(members[2], Deck.DeckCharacterGroupIds[1]);

        Tap("rearrange");
        Reach("DeckCharacterSelect");
        Tap(Position(1));
        Tap(Position(2));
        Refuse("EditCharacters", Escape);
        Reach("DeckCharacterSelect");
        Close();
        Assert.Equal(members, Deck.DeckCharacterGroupIds);

        Tap("accessoriesTab");
        Tap(Slot(AccessoryCategory.Hand));
        Reach("DeckAccessorySelect");
        Tap(Wearable());
        Reach("DeckAccessorySelectConfirm");
        Refuse("SetAccessory", () => Tap("submit"));
        Reach("DeckAccessorySelectConfirm");
        Tap("submit");
        Reach("DeckEdit");
        Tap(Slot(AccessoryCategory.Body));
        Reach("DeckAccessoryUnlockScene");
        Refuse("UnlockAccessorySlot", () => Tap("submit"));
        Reach("DeckAccessoryUnlockScene");
        Tap("submit");
        Read("身體飾品欄解鎖了");
        Tap("done");
        Reach("DeckEdit");
        Tap("autoEquip");
        Reach("DeckAccessoryAutoSet");
        Tap("submit");
        Refuse("EditRecommendAccessory", static () => Agree());
        Reach("DeckAccessoryAutoSet");
        Close();
        AssertServerAgrees();
    }

    private static DeckCharacterThumbnailPresenter Position(int position) => All<DeckCharacterThumbnailPresenter>().First(tile => tile.Model.DeckPosition.Value == position);

    private static CharacterListThumbnailPresenter Listed(Func<CharacterThumbnail, bool> isWanted) =>
        All<CharacterListThumbnailPresenter>().First(tile => tile.Model.ThumbnailSize == CharacterThumbnailSize.Normal && isWanted(tile.Model));

    private static DeckSelectDeckPresenter Row(int deckId) => All<DeckSelectDeckPresenter>().First(row => row.Model.Value.DeckId == deckId);

    private static DeckAccessoryThumnailPresenter Slot(AccessoryCategory category) =>
        All<DeckAccessoryThumnailPresenter>().First(tile => tile.Model.Value.AccessoryCategory == category);

    private static AccessoryThumbnailPresenter Wearable() => All<AccessoryThumbnailPresenter>().First(static tile => tile.Model is { IsFiltered.Value: false, IsRemoveButton.Value: false });

    private static void Close(string below = "DeckEdit")
    {
        Escape();
        Reach(below);
    }

    private void OpenDeck()
    {
        TapFooter("cardJob");
        Reach("EquipMenuTop");
        Tap("edit");
        Reach("DeckEdit");
        Wait(0.3f);
        Look();
    }

    private void AssertServerAgrees()
    {
        foreach (var deck in User.DeckManager.Decks)
        {
            var loadout = OnServer(player => Server.Get<Solvane.Server.Battles.Loadouts>().Of(player, player.GetDeck(deck.RoleType, deck.DeckId)));
            Assert.Equal((deck.TotalParameter, deck.TotalHp, deck.TotalLuckNum), (loadout.Status.TotalPower(), loadout.Status.MaxHp, loadout.Luck));
        }
    }
}
