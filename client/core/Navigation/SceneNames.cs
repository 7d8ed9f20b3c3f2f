/*
 * Gives scenes their names as compile-time strings, so that code which opens, compares or lists
 * scenes refers to a constant instead of typing the text. Each constant takes its value from
 * nameof applied to itself, which makes identifier and string one and the same: renaming the
 * constant changes the scene name that callers pass on. The list at the end is built once by
 * reflection, when the class is initialised, from the public constants, so a new constant joins it
 * without further work. It holds field names, not field values, and so relies on every constant
 * keeping the nameof pattern.
 */
namespace Solvane.Quorin;

/// <summary>The names of scenes, by part of the game. A scene's file bears the same name; some names have none, and lead nowhere.</summary>
public static class SceneNames
{
    // Start
    public const string Initial = nameof(Initial);

    // Accessories and crafting
    public const string AccessoryCommonInfoPopup = nameof(AccessoryCommonInfoPopup);
    /// <summary>
    /// This name is also the beginning of the two names after it, so scenes have to be compared by
    /// the whole string. StartsWith(AccessoryDetail) would accept AccessoryDetailIconDescription
    /// and AccessoryDetailLuckBonus as well.
    /// </summary>
    public const string AccessoryDetail = nameof(AccessoryDetail);
    public const string AccessoryDetailIconDescription = nameof(AccessoryDetailIconDescription);
    public const string AccessoryDetailLuckBonus = nameof(AccessoryDetailLuckBonus);
    public const string AccessoryDissolution = nameof(AccessoryDissolution);
    /// <summary>
    /// The value is the identifier letter for letter, "AccessoryDissolutionComfirm". Respelling the
    /// constant still compiles once its users follow, but it yields another string, so the scene's
    /// file has to be renamed in the same change.
    /// </summary>
    public const string AccessoryDissolutionComfirm = nameof(AccessoryDissolutionComfirm);
    public const string AccessoryDissolutionPreview = nameof(AccessoryDissolutionPreview);
    public const string AccessoryDissolutionResult = nameof(AccessoryDissolutionResult);
    /// <summary>
    /// nameof gives the last identifier only, so the value is "AccessoryList", with neither the
    /// class nor the namespace in front. That bare form is what can equal a file name.
    /// </summary>
    public const string AccessoryList = nameof(AccessoryList);
    public const string AccessoryMaterialDetail = nameof(AccessoryMaterialDetail);
    public const string AccessoryMaterialList = nameof(AccessoryMaterialList);
    public const string AccessoryMaterialQuestList = nameof(AccessoryMaterialQuestList);
    public const string AccessoryMaterialSortSetting = nameof(AccessoryMaterialSortSetting);
    public const string AccessoryMaterialUsesCharacterList = nameof(AccessoryMaterialUsesCharacterList);
    public const string AccessoryMaterialUsesList = nameof(AccessoryMaterialUsesList);
    /// <summary>
    /// The constants from here to AccessoryMixMaterialSelectResult share the AccessoryMix prefix,
    /// but nothing in this class links them or orders them as steps. Which of them follows which is
    /// settled by the code that navigates.
    /// </summary>
    public const string AccessoryMixBaseDetail = nameof(AccessoryMixBaseDetail);
    public const string AccessoryMixBaseSelect = nameof(AccessoryMixBaseSelect);
    public const string AccessoryMixLuckOverConfirm = nameof(AccessoryMixLuckOverConfirm);
    public const string AccessoryMixMaterialSelect = nameof(AccessoryMixMaterialSelect);
    public const string AccessoryMixMaterialSelectConfirm = nameof(AccessoryMixMaterialSelectConfirm);
    /// <summary>
    /// Differs from AccessoryMixMaterialSelect, AccessoryMixMaterialSelectConfirm and
    /// AccessoryMixMaterialSelectResult only in its ending. Each is a separate string, and picking
    /// the wrong one still compiles, because the compiler sees a plain string constant in every
    /// case.
    /// </summary>
    public const string AccessoryMixMaterialSelectPopup = nameof(AccessoryMixMaterialSelectPopup);
    public const string AccessoryMixMaterialSelectResult = nameof(AccessoryMixMaterialSelectResult);
    public const string AccessoryRecipeConfirm = nameof(AccessoryRecipeConfirm);
    public const string AccessoryRecipeConfirmPopup = nameof(AccessoryRecipeConfirmPopup);
    public const string AccessoryRecipeList = nameof(AccessoryRecipeList);
    public const string AccessoryRecipeMaterialSelect = nameof(AccessoryRecipeMaterialSelect);
    public const string AccessoryRecipeOverload = nameof(AccessoryRecipeOverload);
    public const string AccessoryRecipeReleasePopup = nameof(AccessoryRecipeReleasePopup);
    public const string AccessoryRecipeResult = nameof(AccessoryRecipeResult);
    public const string AccessoryRecipeSortSetting = nameof(AccessoryRecipeSortSetting);
    /// <summary>
    /// Values are unique because C# refuses two members with the same name in one class, and the
    /// name is the value. Adding a scene that is already declared under another heading therefore
    /// fails to compile instead of creating a duplicate.
    /// </summary>
    public const string AccessoryRecipeUnlockReadPopup = nameof(AccessoryRecipeUnlockReadPopup);
    public const string AccessoryRemakeConfirm = nameof(AccessoryRemakeConfirm);
    public const string AccessoryRemakeFinished = nameof(AccessoryRemakeFinished);
    public const string AccessoryRemakeLackItemPopup = nameof(AccessoryRemakeLackItemPopup);
    public const string AccessoryRemakeList = nameof(AccessoryRemakeList);
    public const string AccessoryRemakeResult = nameof(AccessoryRemakeResult);
    public const string AccessoryRemakeResultSelect = nameof(AccessoryRemakeResultSelect);
    public const string AccessorySkillList = nameof(AccessorySkillList);
    public const string AccessorySortSetting = nameof(AccessorySortSetting);
    public const string CrafterChangeConfirm = nameof(CrafterChangeConfirm);
    /// <summary>
    /// The ending here is "PopUp" with a capital U, while AccessoryRecipeReleasePopup above ends in
    /// "Popup". Ordinal string comparison tells them apart, so a test such as EndsWith("Popup",
    /// StringComparison.Ordinal) is false for this name.
    /// </summary>
    public const string CrafterChangeFirstPopUp = nameof(CrafterChangeFirstPopUp);
    public const string CrafterChangeSelect = nameof(CrafterChangeSelect);
    public const string CrafterDetail = nameof(CrafterDetail);
    /// <summary>
    /// Headings group the constants for the reader only and leave no trace at run time. This one
    /// stands with the crafting scenes, although a search for names starting with "Shop" would not
    /// find it.
    /// </summary>
    public const string CrafterShopLink = nameof(CrafterShopLink);
    public const string CrafterSkillDetailPopUp = nameof(CrafterSkillDetailPopUp);
    public const string CrafterTop = nameof(CrafterTop);
    /// <summary>
    /// The three TotalLuck names differ in one word in the middle: Craft, Equip or Remove. Code
    /// that must handle them alike has to list all three, since nothing else in this class ties
    /// them together.
    /// </summary>
    public const string TotalLuckCraftAccessoryConfirmPopup = nameof(TotalLuckCraftAccessoryConfirmPopup);
    public const string TotalLuckEquipAccessoryConfirmPopup = nameof(TotalLuckEquipAccessoryConfirmPopup);
    public const string TotalLuckRemoveAccessoryConfirmPopup = nameof(TotalLuckRemoveAccessoryConfirmPopup);

    // Account backup
    public const string AccountFederation = nameof(AccountFederation);
    /// <summary>
    /// AccountDataBackup and AccountRestoration stand under the menu heading, not here. Look in
    /// both places before adding another account scene or changing how these are treated as a
    /// group.
    /// </summary>
    public const string AccountTakeOver = nameof(AccountTakeOver);

    // Player avatar
    public const string AutoSerifEdit = nameof(AutoSerifEdit);
    public const string AvatarEdit = nameof(AvatarEdit);
    /// <summary>
    /// Being constants, these names can be used where the language demands a compile-time value,
    /// such as case labels, attribute arguments and default parameter values. Turning one into a
    /// static readonly field would break such uses and would also drop it from the list at the end.
    /// </summary>
    public const string AvatarPartConfigurableJobsPopup = nameof(AvatarPartConfigurableJobsPopup);
    public const string AvatarTop = nameof(AvatarTop);
    public const string EditUserNamePopup = nameof(EditUserNamePopup);
    public const string PlayerCreate = nameof(PlayerCreate);

    // Battles
    public const string ColosseumEnemyBattle = nameof(ColosseumEnemyBattle);
    /// <summary>
    /// Battle scenes are gathered here by kind, apart from the menus and popups of their feature.
    /// ColosseumPlayerBattle does not start with "ColosseumBattle", so a check on that prefix finds
    /// the result and start scenes further down but misses this one.
    /// </summary>
    public const string ColosseumPlayerBattle = nameof(ColosseumPlayerBattle);
    /// <summary>
    /// GuildBattle is the beginning of many other names, among them the ranking event and
    /// tournament scenes and GuildBattleDebug. Only an equality test singles out the battle itself.
    /// </summary>
    public const string GuildBattle = nameof(GuildBattle);
    public const string QuestBattle = nameof(QuestBattle);
    /// <summary>
    /// Four names under this heading start with "QuestBattle": the battle, its result and two
    /// popups of the result. A prefix test meant for the battle alone would take in the other
    /// three.
    /// </summary>
    public const string QuestBattleResult = nameof(QuestBattleResult);
    public const string QuestBattleResultFriendMeterCompletePopup = nameof(QuestBattleResultFriendMeterCompletePopup);
    public const string QuestBattleResultRankUpPopup = nameof(QuestBattleResultRankUpPopup);
    public const string RagnarokBattle = nameof(RagnarokBattle);
    /// <summary>
    /// The word Scene belongs to the value here, as it does in some names below and not in others.
    /// It can be neither stripped nor appended by rule: "TemporaryBattle" is not a name in this
    /// class.
    /// </summary>
    public const string TemporaryBattleScene = nameof(TemporaryBattleScene);
    public const string TrainingBattle = nameof(TrainingBattle);
    /// <summary>
    /// Ends with "QuestBattle" but does not start with it, so StartsWith(QuestBattle) is false for
    /// the tutorial's battle while EndsWith(QuestBattle) is true. Code that treats both battles
    /// alike should name both.
    /// </summary>
    public const string TutorialQuestBattle = nameof(TutorialQuestBattle);

    // Bazaar
    public const string BazaarAccessoryDetail = nameof(BazaarAccessoryDetail);
    public const string BazaarBuyAccessoryItemList = nameof(BazaarBuyAccessoryItemList);
    public const string BazaarBuyAccessorySearchSelect = nameof(BazaarBuyAccessorySearchSelect);
    public const string BazaarBuyAccessoryTop = nameof(BazaarBuyAccessoryTop);
    /// <summary>
    /// A const is copied into the code that uses it at compile time. After a rename or removal, an
    /// assembly that refers to this class keeps the old string until it is compiled again.
    /// </summary>
    public const string BazaarBuyConfirmAndSubmit = nameof(BazaarBuyConfirmAndSubmit);
    public const string BazaarBuyMaterialCategoryItemList = nameof(BazaarBuyMaterialCategoryItemList);
    public const string BazaarBuyMaterialItemList = nameof(BazaarBuyMaterialItemList);
    public const string BazaarBuyMaterialTop = nameof(BazaarBuyMaterialTop);
    public const string BazaarBuyTicketCategoryItemList = nameof(BazaarBuyTicketCategoryItemList);
    public const string BazaarBuyTicketItemList = nameof(BazaarBuyTicketItemList);
    public const string BazaarBuyTop = nameof(BazaarBuyTop);
    public const string BazaarLinkPopup = nameof(BazaarLinkPopup);
    /// <summary>
    /// Spelled with "PopUp", whereas BazaarLinkPopup just above has "Popup". Both forms occur
    /// within this one group, so the case of that letter has to be taken from the constant and not
    /// from a neighbour.
    /// </summary>
    public const string BazaarMessagePopUp = nameof(BazaarMessagePopUp);
    public const string BazaarMyData = nameof(BazaarMyData);
    public const string BazaarMyDataManagement = nameof(BazaarMyDataManagement);
    public const string BazaarNaviCharaPopup = nameof(BazaarNaviCharaPopup);
    public const string BazaarSellAccessoryCompetitorList = nameof(BazaarSellAccessoryCompetitorList);
    public const string BazaarSellAccessorySelectList = nameof(BazaarSellAccessorySelectList);
    /// <summary>
    /// Adds "Popup" to the name before it, and both strings are valid names on their own. Cutting
    /// "Popup" off a value to find a parent screen works for this pair by coincidence:
    /// BazaarLinkPopup would give "BazaarLink", which is not declared.
    /// </summary>
    public const string BazaarSellAccessorySelectListPopup = nameof(BazaarSellAccessorySelectListPopup);
    public const string BazaarSellItemSelectListPopup = nameof(BazaarSellItemSelectListPopup);
    public const string BazaarSellMaterialCompetitorList = nameof(BazaarSellMaterialCompetitorList);
    public const string BazaarSellMaterialHowToSellSelectPopup = nameof(BazaarSellMaterialHowToSellSelectPopup);
    public const string BazaarSellMaterialSelectList = nameof(BazaarSellMaterialSelectList);
    public const string BazaarSellPricingAndSubmit = nameof(BazaarSellPricingAndSubmit);
    public const string BazaarSellTicketCompetitorList = nameof(BazaarSellTicketCompetitorList);
    public const string BazaarSellTicketSelectList = nameof(BazaarSellTicketSelectList);
    public const string BazaarSellTop = nameof(BazaarSellTop);
    public const string BazaarTop = nameof(BazaarTop);
    /// <summary>
    /// Only the ending separates this from BazaarTop. A prefix test on BazaarTop matches both, so
    /// code that asks whether the player is on that screen has to compare for equality.
    /// </summary>
    public const string BazaarTopPopUp = nameof(BazaarTopPopUp);
    public const string BazaarTradingHistory = nameof(BazaarTradingHistory);

    // Collection book
    public const string AccessoryBook = nameof(AccessoryBook);
    /// <summary>
    /// Starts with "Accessory" like the crafting scenes but is listed with the collection book.
    /// AccessorySortSetting, AccessoryMaterialSortSetting and AccessoryRecipeSortSetting are
    /// different strings, so the full name matters when choosing a sort screen.
    /// </summary>
    public const string AccessoryBookSortSetting = nameof(AccessoryBookSortSetting);
    public const string BookRewardDetail = nameof(BookRewardDetail);
    public const string BookRewardReceiveMultiple = nameof(BookRewardReceiveMultiple);
    public const string BookTop = nameof(BookTop);
    public const string CharacterBook = nameof(CharacterBook);
    /// <summary>
    /// Not to be confused with CharacterDetail below: the word Book in the middle makes it another
    /// scene name. GachaCharacterDetail is a third one, which ends with "CharacterDetail" and so
    /// passes an EndsWith test on it.
    /// </summary>
    public const string CharacterBookDetail = nameof(CharacterBookDetail);

    // Characters
    public const string CharacterDetail = nameof(CharacterDetail);
    public const string CharacterEvolution = nameof(CharacterEvolution);
    public const string CharacterEvolutionConfirmPopup = nameof(CharacterEvolutionConfirmPopup);
    public const string CharacterEvolutionEffect = nameof(CharacterEvolutionEffect);
    public const string CharacterGetResult = nameof(CharacterGetResult);
    public const string CharacterGrow = nameof(CharacterGrow);
    public const string CharacterGrowBulk = nameof(CharacterGrowBulk);
    /// <summary>
    /// This value ends in "Scene", while CharacterGrowMaterialList right after it does not. A name
    /// assembled at run time from a common stem plus "Detail" or "List" would hit the second and
    /// miss this one.
    /// </summary>
    public const string CharacterGrowMaterialDetailScene = nameof(CharacterGrowMaterialDetailScene);
    public const string CharacterGrowMaterialList = nameof(CharacterGrowMaterialList);
    public const string CharacterList = nameof(CharacterList);
    public const string CharacterSkillGrow = nameof(CharacterSkillGrow);
    /// <summary>
    /// Written "BackGround" with a capital G, unlike JobBoardBackground or GachaBackground. An
    /// ordinal EndsWith test on the constant Background is false for this value and true for those
    /// two.
    /// </summary>
    public const string CharacterSkillGrowBackGround = nameof(CharacterSkillGrowBackGround);
    public const string CharacterSkillInfoPopup = nameof(CharacterSkillInfoPopup);
    public const string CharacterSortSetting = nameof(CharacterSortSetting);
    public const string GrowCharacterSelect = nameof(GrowCharacterSelect);
    /// <summary>
    /// Stands under the characters heading without carrying "Character" in its name. Grouping by
    /// prefix at run time would therefore lose it, and GrowCharacterSelect above as well.
    /// </summary>
    public const string SkillLevelBonusPopup = nameof(SkillLevelBonusPopup);

    // Chat and friends
    public const string AddFriend = nameof(AddFriend);
    public const string AddRoomMember = nameof(AddRoomMember);
    /// <summary>
    /// BreakupFriendsPopup follows as a separate name, and neither is a prefix of the other, since
    /// they part after "BreakupFriends". Swapping the two by mistake gives no compiler error.
    /// </summary>
    public const string BreakupFriendsConfirmationPopup = nameof(BreakupFriendsConfirmationPopup);
    public const string BreakupFriendsPopup = nameof(BreakupFriendsPopup);
    public const string CreateGroupPopup = nameof(CreateGroupPopup);
    public const string FriendConfirmPopup = nameof(FriendConfirmPopup);
    public const string FriendConfirmResultPopup = nameof(FriendConfirmResultPopup);
    public const string FriendHistory = nameof(FriendHistory);
    public const string FriendList = nameof(FriendList);
    public const string FriendMeterBonusPopup = nameof(FriendMeterBonusPopup);
    public const string FriendRequestList = nameof(FriendRequestList);
    public const string FriendSearchIdPopup = nameof(FriendSearchIdPopup);
    public const string FriendSearchLocationPopup = nameof(FriendSearchLocationPopup);
    public const string FriendSearchLocationResultPopup = nameof(FriendSearchLocationResultPopup);
    public const string FriendSearchPopup = nameof(FriendSearchPopup);
    public const string FriendSearchResult = nameof(FriendSearchResult);
    public const string FriendTop = nameof(FriendTop);
    public const string GroupImageSettingPopup = nameof(GroupImageSettingPopup);
    public const string GroupInfoPopup = nameof(GroupInfoPopup);
    public const string NoteDetail = nameof(NoteDetail);
    public const string NoteEdit = nameof(NoteEdit);
    public const string NoteLike = nameof(NoteLike);
    public const string NoteTop = nameof(NoteTop);
    public const string PresentConfirmPopup = nameof(PresentConfirmPopup);
    /// <summary>
    /// The suffix "Scene" is part of this string, though the other names starting with "Present"
    /// here do without it. Copy the constant, not the pattern of its neighbours.
    /// </summary>
    public const string PresentMaterialListScene = nameof(PresentMaterialListScene);
    public const string PresentNumPopup = nameof(PresentNumPopup);
    public const string PresentRecipientSelect = nameof(PresentRecipientSelect);
    public const string TalkRoom = nameof(TalkRoom);
    public const string TalkRoomMemberList = nameof(TalkRoomMemberList);

    // Colosseum
    public const string ColosseumBattleHistory = nameof(ColosseumBattleHistory);
    /// <summary>
    /// The prefix "ColosseumBattle" covers shop, history, result, start and target scenes alike,
    /// and also ColosseumBattleDebug under the debug heading. A rule based on that prefix would
    /// reach the debug scene too.
    /// </summary>
    public const string ColosseumBattleRemainNumShopBuyPopup = nameof(ColosseumBattleRemainNumShopBuyPopup);
    public const string ColosseumBattleResult = nameof(ColosseumBattleResult);
    public const string ColosseumBattleResultBattlePointPopup = nameof(ColosseumBattleResultBattlePointPopup);
    public const string ColosseumBattleResultRankUpPopup = nameof(ColosseumBattleResultRankUpPopup);
    public const string ColosseumBattleResultRewardPopup = nameof(ColosseumBattleResultRewardPopup);
    public const string ColosseumBattleStart = nameof(ColosseumBattleStart);
    public const string ColosseumBattleTargetConfirm = nameof(ColosseumBattleTargetConfirm);
    public const string ColosseumBattleTargetSelect = nameof(ColosseumBattleTargetSelect);
    public const string ColosseumDailyBattleRewardListPopup = nameof(ColosseumDailyBattleRewardListPopup);
    /// <summary>
    /// ColosseumDeckContentDeckEdit and ColosseumDeckEdit are both declared, as are the two
    /// matching DeckSelect names. They are four distinct strings, so replacing one by its shorter
    /// partner changes where a navigation goes.
    /// </summary>
    public const string ColosseumDeckContentDeckEdit = nameof(ColosseumDeckContentDeckEdit);
    public const string ColosseumDeckContentDeckSelect = nameof(ColosseumDeckContentDeckSelect);
    public const string ColosseumDeckEdit = nameof(ColosseumDeckEdit);
    public const string ColosseumDeckSelect = nameof(ColosseumDeckSelect);
    public const string ColosseumFixRankingRewardPopup = nameof(ColosseumFixRankingRewardPopup);
    public const string ColosseumFixSeasonRankRewardPopup = nameof(ColosseumFixSeasonRankRewardPopup);
    public const string ColosseumFriendBattleCodeCreate = nameof(ColosseumFriendBattleCodeCreate);
    public const string ColosseumFriendBattleCodeInput = nameof(ColosseumFriendBattleCodeInput);
    public const string ColosseumFriendBattleInvite = nameof(ColosseumFriendBattleInvite);
    public const string ColosseumHelp = nameof(ColosseumHelp);
    public const string ColosseumLeagueBattle = nameof(ColosseumLeagueBattle);
    public const string ColosseumRankingBattleGroupRanking = nameof(ColosseumRankingBattleGroupRanking);
    public const string ColosseumRankingBattleMatching = nameof(ColosseumRankingBattleMatching);
    /// <summary>
    /// ColosseumBattleTargetSelect is a different name, and neither string contains the other: here
    /// "RankUp" stands between "Colosseum" and "Battle". Searching for "BattleTargetSelect" finds
    /// both.
    /// </summary>
    public const string ColosseumRankUpBattleTargetSelect = nameof(ColosseumRankUpBattleTargetSelect);
    public const string ColosseumReward = nameof(ColosseumReward);
    public const string ColosseumTop = nameof(ColosseumTop);
    public const string ColosseumTotalPowerCapSelect = nameof(ColosseumTotalPowerCapSelect);

    // Concierge
    public const string SelfIntroduction = nameof(SelfIntroduction);

    // Guild cooking event
    public const string CookingDailyMission = nameof(CookingDailyMission);
    public const string CookingEatAnimation = nameof(CookingEatAnimation);
    public const string CookingEventInfo = nameof(CookingEventInfo);
    public const string CookingGuildSelect = nameof(CookingGuildSelect);
    public const string CookingMemberList = nameof(CookingMemberList);
    public const string CookingRewardList = nameof(CookingRewardList);
    public const string CookingTop = nameof(CookingTop);
    /// <summary>
    /// Contains "GuildBattle" but belongs to the cooking event and starts with "Cooking". A
    /// Contains test meant for guild battle scenes would wrongly take this popup in, while a
    /// StartsWith test would not.
    /// </summary>
    public const string CookingGuildBattleWarningPopup = nameof(CookingGuildBattleWarningPopup);
    public const string CookingNotJoinWarning = nameof(CookingNotJoinWarning);
    public const string CookingPotLevelUpPopup = nameof(CookingPotLevelUpPopup);
    public const string CookingRewardNoticePopup = nameof(CookingRewardNoticePopup);
    public const string CookingShareNoticePopup = nameof(CookingShareNoticePopup);

    // Coupons
    public const string CouponAccessoryNotFound = nameof(CouponAccessoryNotFound);
    public const string CouponList = nameof(CouponList);

    // Decks
    public const string DeckAccessoryAutoSet = nameof(DeckAccessoryAutoSet);
    public const string DeckAccessoryDetail = nameof(DeckAccessoryDetail);
    public const string DeckAccessorySelect = nameof(DeckAccessorySelect);
    public const string DeckAccessorySelectConfirm = nameof(DeckAccessorySelectConfirm);
    public const string DeckAccessoryTransitionPopup = nameof(DeckAccessoryTransitionPopup);
    /// <summary>
    /// Ends in "Scene", so its value is "DeckAccessoryUnlockScene" in full. Leaving that word out
    /// gives a string that no constant here holds, and the compiler cannot notice this when the
    /// text is typed by hand.
    /// </summary>
    public const string DeckAccessoryUnlockScene = nameof(DeckAccessoryUnlockScene);
    public const string DeckCharacterAutoSet = nameof(DeckCharacterAutoSet);
    public const string DeckCharacterRecommendSetting = nameof(DeckCharacterRecommendSetting);
    public const string DeckCharacterSelect = nameof(DeckCharacterSelect);
    public const string DeckCharacterSkillList = nameof(DeckCharacterSkillList);
    public const string DeckCopySelect = nameof(DeckCopySelect);
    public const string DeckEdit = nameof(DeckEdit);
    /// <summary>
    /// Two capital letters at the end are all that set this apart from DeckEdit. Both are complete
    /// names, and StartsWith(DeckEdit) is true for both.
    /// </summary>
    public const string DeckEditSS = nameof(DeckEditSS);
    public const string DeckRecommendAnnouncePopup = nameof(DeckRecommendAnnouncePopup);
    public const string DeckResistDescriptionPopup = nameof(DeckResistDescriptionPopup);
    public const string DeckSelect = nameof(DeckSelect);
    public const string DeckSupportSkillList = nameof(DeckSupportSkillList);
    public const string DeckTargetSelectPopup = nameof(DeckTargetSelectPopup);

    // Gacha
    public const string GachaBackground = nameof(GachaBackground);
    public const string GachaCharacterDetail = nameof(GachaCharacterDetail);
    public const string GachaCharacterLevelExcessRewardPopup = nameof(GachaCharacterLevelExcessRewardPopup);
    public const string GachaCharacterSkillLevelExcessRewardPopup = nameof(GachaCharacterSkillLevelExcessRewardPopup);
    /// <summary>
    /// A name says nothing about what kind of scene it stands for: the class holds strings without
    /// any type or flag beside them. Code that needs such a distinction must keep it elsewhere or
    /// test for particular names.
    /// </summary>
    public const string GachaCommonPlaceholders = nameof(GachaCommonPlaceholders);
    public const string GachaConfirmPopup = nameof(GachaConfirmPopup);
    public const string GachaDetail = nameof(GachaDetail);
    public const string GachaDrawDetailList = nameof(GachaDrawDetailList);
    public const string GachaEffect = nameof(GachaEffect);
    public const string GachaHistory = nameof(GachaHistory);
    public const string GachaItemGet = nameof(GachaItemGet);
    public const string GachaItemOpen = nameof(GachaItemOpen);
    public const string GachaLotteryOmake = nameof(GachaLotteryOmake);
    public const string GachaOpen = nameof(GachaOpen);
    /// <summary>
    /// GachaOpen is the beginning of this name, so a switch or an equality test is needed to tell
    /// the two apart. The case labels can use the constants directly.
    /// </summary>
    public const string GachaOpenMulti = nameof(GachaOpenMulti);
    public const string GachaTop = nameof(GachaTop);

    // Guild
    public const string CreatedNewGuild = nameof(CreatedNewGuild);
    /// <summary>
    /// One letter, the "d" in CreatedNewGuild, comes before the word New separates that name
    /// further from this one. With completion in an editor the two sit side by side, so check which
    /// one a call passes.
    /// </summary>
    public const string CreateGuild = nameof(CreateGuild);
    public const string FriendGuilds = nameof(FriendGuilds);
    public const string GuildFeedScene = nameof(GuildFeedScene);
    public const string GuildPromptPopup = nameof(GuildPromptPopup);
    public const string GuildSearch = nameof(GuildSearch);
    public const string GuildSearchCondition = nameof(GuildSearchCondition);
    public const string GuildSettings = nameof(GuildSettings);
    public const string GuildTop = nameof(GuildTop);
    public const string IndependentJoinRequests = nameof(IndependentJoinRequests);
    public const string IndependentRecommendGuild = nameof(IndependentRecommendGuild);
    public const string IndependentRecommendQAEntryTimeScene = nameof(IndependentRecommendQAEntryTimeScene);
    public const string IndependentRecommendQAScaleScene = nameof(IndependentRecommendQAScaleScene);
    public const string IndependentRecruitList = nameof(IndependentRecruitList);
    public const string IndependentTop = nameof(IndependentTop);
    public const string InviteFriend = nameof(InviteFriend);
    public const string InviteListScene = nameof(InviteListScene);
    public const string InviteSearchConditionScene = nameof(InviteSearchConditionScene);
    public const string InviteSearchScene = nameof(InviteSearchScene);
    /// <summary>
    /// The string is "JoinRequetsScene", exactly as the identifier is written. Searching the
    /// project for another spelling will not find it, and altering the letters here alters the
    /// scene name that is looked up.
    /// </summary>
    public const string JoinRequetsScene = nameof(JoinRequetsScene);
    public const string MoreBattleHistoryScene = nameof(MoreBattleHistoryScene);
    /// <summary>
    /// MyGuildTop, OtherGuildTop and GuildTop all end in "GuildTop", so an EndsWith test on
    /// GuildTop matches the three of them. MyGuildUnionTop, further down, does not match.
    /// </summary>
    public const string MyGuildTop = nameof(MyGuildTop);
    public const string OtherGuildTop = nameof(OtherGuildTop);
    public const string RequestInviteUserSettingScene = nameof(RequestInviteUserSettingScene);
    public const string RequestMemberSettingScene = nameof(RequestMemberSettingScene);

    // Guild battle
    public const string ChangedMoveFieldScene = nameof(ChangedMoveFieldScene);
    public const string GuildBattleDeckContentDeckEdit = nameof(GuildBattleDeckContentDeckEdit);
    public const string GuildBattleDeckContentDeckSelect = nameof(GuildBattleDeckContentDeckSelect);
    /// <summary>
    /// Ends in "Scene", unlike GuildBattleDeckContentDeckSelect above it. GuildBattleReadyDeckSelet
    /// is yet another name, with its own letters at the end, so the three cannot be derived from
    /// one pattern.
    /// </summary>
    public const string GuildBattleDeckSelectScene = nameof(GuildBattleDeckSelectScene);
    public const string GuildBattleEntry = nameof(GuildBattleEntry);
    public const string GuildBattleFieldReservation = nameof(GuildBattleFieldReservation);
    public const string GuildBattleFieldUserList = nameof(GuildBattleFieldUserList);
    public const string GuildBattleGoisuResultPopup = nameof(GuildBattleGoisuResultPopup);
    public const string GuildBattleHistory = nameof(GuildBattleHistory);
    public const string GuildBattleLoginStamp = nameof(GuildBattleLoginStamp);
    public const string GuildBattleMoveField = nameof(GuildBattleMoveField);
    public const string GuildBattleMoveFieldUserList = nameof(GuildBattleMoveFieldUserList);
    public const string GuildBattlePersonalResult = nameof(GuildBattlePersonalResult);
    public const string GuildBattleReady = nameof(GuildBattleReady);
    /// <summary>
    /// The value ends in "DeckSelet", so an EndsWith test on "DeckSelect" is false for it. A rename
    /// has to be made together with the scene's file, because nothing at compile time checks that
    /// the file exists.
    /// </summary>
    public const string GuildBattleReadyDeckSelet = nameof(GuildBattleReadyDeckSelet);
    public const string GuildBattleResult = nameof(GuildBattleResult);
    public const string GuildBattleResultRankingRewardPopup = nameof(GuildBattleResultRankingRewardPopup);
    public const string GuildBattleResultRewardPopup = nameof(GuildBattleResultRewardPopup);
    public const string GuildBattleRewardList = nameof(GuildBattleRewardList);
    public const string GuildBattleTop = nameof(GuildBattleTop);
    /// <summary>
    /// Ends with the whole of GuildBattleLoginStamp, so a Contains or EndsWith test on that name
    /// matches both. Only equality tells the recent one from the other.
    /// </summary>
    public const string RecentlyGuildBattleLoginStamp = nameof(RecentlyGuildBattleLoginStamp);

    // Guild battle ranking event
    public const string GuildBattleRankingEventCanNotEntryPopup = nameof(GuildBattleRankingEventCanNotEntryPopup);
    public const string GuildBattleRankingEventClassListPopup = nameof(GuildBattleRankingEventClassListPopup);
    public const string GuildBattleRankingEventEntryPopup = nameof(GuildBattleRankingEventEntryPopup);
    /// <summary>
    /// GuildBattleRewardList is a separate name without "RankingEvent" in it. Names under this
    /// heading also pass a StartsWith test on GuildBattle, so a rule for ranking event scenes must
    /// be checked before a broader guild battle rule.
    /// </summary>
    public const string GuildBattleRankingEventRewardList = nameof(GuildBattleRankingEventRewardList);
    public const string GuildBattleRankingEventTop = nameof(GuildBattleRankingEventTop);

    // Guild battle tournament
    public const string GuildBattleTournamentTable = nameof(GuildBattleTournamentTable);
    public const string GuildMembersDeckPopup = nameof(GuildMembersDeckPopup);

    // Guild union
    public const string GuildUnionConfirmApplicationPopup = nameof(GuildUnionConfirmApplicationPopup);
    public const string GuildUnionConfirmRemoveGuildPopup = nameof(GuildUnionConfirmRemoveGuildPopup);
    /// <summary>
    /// "Infomation" is part of the value and has to match the scene's file letter by letter.
    /// InformationPopup, under the start-up heading, is written differently, so a text search for
    /// one does not find the other.
    /// </summary>
    public const string GuildUnionInfomation = nameof(GuildUnionInfomation);
    public const string GuildUnionRequestFormationsList = nameof(GuildUnionRequestFormationsList);
    public const string GuildUnionRequestFormationsOtherList = nameof(GuildUnionRequestFormationsOtherList);
    public const string GuildUnionRequestJoinList = nameof(GuildUnionRequestJoinList);
    public const string GuildUnionSearch = nameof(GuildUnionSearch);
    public const string GuildUnionSearchList = nameof(GuildUnionSearchList);
    public const string GuildUnionSearchNotGuilds = nameof(GuildUnionSearchNotGuilds);
    /// <summary>
    /// Extends GuildUnionSearchNotGuilds by "List", just as GuildUnionSearchList extends
    /// GuildUnionSearch. StartsWith(GuildUnionSearch) is true for all four, so that test cannot
    /// tell a search screen from its list.
    /// </summary>
    public const string GuildUnionSearchNotGuildsList = nameof(GuildUnionSearchNotGuildsList);
    public const string GuildUnionTop = nameof(GuildUnionTop);
    /// <summary>
    /// This and RequestJoinUnionSetting belong to the guild union group without starting with
    /// "GuildUnion". In turn, two mission popups further down do start with it, so neither heading
    /// nor prefix alone gives the full set.
    /// </summary>
    public const string MyGuildUnionTop = nameof(MyGuildUnionTop);
    public const string RequestJoinUnionSetting = nameof(RequestJoinUnionSetting);

    // Home
    public const string Home = nameof(Home);
    /// <summary>
    /// Seven names end in "LoginBonus", and this one stands under the home heading while the others
    /// are listed together below. Code that treats login bonuses as a group has to include it on
    /// purpose.
    /// </summary>
    public const string HomeLoginBonus = nameof(HomeLoginBonus);
    public const string HomeMain = nameof(HomeMain);

    // Items
    public const string ItemList = nameof(ItemList);

    // Jobs
    public const string JobBoard = nameof(JobBoard);
    public const string JobBoardBackground = nameof(JobBoardBackground);
    public const string JobBoardCommandSkillDetailPopup = nameof(JobBoardCommandSkillDetailPopup);
    /// <summary>
    /// Although JobBoardCommandSkillDetailPopup looks like an extension of this name, the strings
    /// part after "JobBoardCommandSkill". Neither is a prefix of the other, so a StartsWith test
    /// does not confuse them.
    /// </summary>
    public const string JobBoardCommandSkillPopup = nameof(JobBoardCommandSkillPopup);
    public const string JobBoardLockPopup = nameof(JobBoardLockPopup);
    public const string JobBoardNextJobPopup = nameof(JobBoardNextJobPopup);
    public const string JobBoardOtherSkillPopup = nameof(JobBoardOtherSkillPopup);
    public const string JobBoardSkillConfirmPopup = nameof(JobBoardSkillConfirmPopup);
    public const string JobBoardSPSkillPopup = nameof(JobBoardSPSkillPopup);
    public const string JobChangePopup = nameof(JobChangePopup);
    /// <summary>
    /// "Popup" stands in the middle here, so Contains("Popup") is true and EndsWith("Popup") is
    /// false. StartsWith(JobChangePopup) matches this background as well as the popup.
    /// </summary>
    public const string JobChangePopupBackground = nameof(JobChangePopupBackground);
    public const string JobDecideRoute = nameof(JobDecideRoute);
    public const string JobDetail = nameof(JobDetail);
    public const string JobRelease = nameof(JobRelease);
    public const string JobSkillList = nameof(JobSkillList);
    public const string JobTree = nameof(JobTree);
    public const string JobTreeBackground = nameof(JobTreeBackground);

    // Multiplayer lobby
    public const string InvitationTalkList = nameof(InvitationTalkList);
    public const string LobbyCreating = nameof(LobbyCreating);
    public const string LobbyInvitationTextSelectionPopup = nameof(LobbyInvitationTextSelectionPopup);
    public const string LobbyModifying = nameof(LobbyModifying);
    public const string LobbyPasswordCheck = nameof(LobbyPasswordCheck);
    public const string LobbyRoleSelection = nameof(LobbyRoleSelection);
    public const string LobbyRoom = nameof(LobbyRoom);
    public const string LobbyRoomKickPopup = nameof(LobbyRoomKickPopup);
    public const string LobbyRoomLeaderChangePopup = nameof(LobbyRoomLeaderChangePopup);
    public const string LobbyRoomLeaderChangeResultPopup = nameof(LobbyRoomLeaderChangeResultPopup);
    public const string LobbySearch = nameof(LobbySearch);
    /// <summary>
    /// The lobby scenes are not all under this heading: LobbyJoiningErrorPopup and
    /// LobbyQuestContentPopupScene are listed with the quests. When the lobby's set of scenes
    /// changes, check both groups.
    /// </summary>
    public const string LobbySelection = nameof(LobbySelection);

    // Login bonuses
    public const string BeginnerLoginBonus = nameof(BeginnerLoginBonus);
    public const string ComebackLoginBonus = nameof(ComebackLoginBonus);
    public const string ContinuousLoginBonus = nameof(ContinuousLoginBonus);
    public const string LimitedTimeLoginBonus = nameof(LimitedTimeLoginBonus);
    /// <summary>
    /// This short name is contained in the other names of the group, as in TotalLoginBonus. It has
    /// to be compared for equality, since EndsWith(LoginBonus) is true for every one of them.
    /// </summary>
    public const string LoginBonus = nameof(LoginBonus);
    public const string TotalLoginBonus = nameof(TotalLoginBonus);

    // Menu and profile
    public const string AccountDataBackup = nameof(AccountDataBackup);
    public const string AccountRestoration = nameof(AccountRestoration);
    public const string BlackList = nameof(BlackList);
    public const string BlackListPopup = nameof(BlackListPopup);
    public const string ContactId = nameof(ContactId);
    public const string CpuPlayerProfile = nameof(CpuPlayerProfile);
    public const string DateSelection = nameof(DateSelection);
    public const string EmotionSettings = nameof(EmotionSettings);
    public const string EquipEditMenu = nameof(EquipEditMenu);
    public const string EquipGrowMenu = nameof(EquipGrowMenu);
    public const string EquipItemList = nameof(EquipItemList);
    public const string EquipListMenu = nameof(EquipListMenu);
    public const string EquipMenuTop = nameof(EquipMenuTop);
    public const string FeelingSetting = nameof(FeelingSetting);
    public const string GiftBox = nameof(GiftBox);
    /// <summary>
    /// The letters "Recieve" belong to the value, while BookRewardReceiveMultiple has "Receive".
    /// Each constant has to agree with its own scene file, so a project-wide replacement of one
    /// spelling would change this scene's name.
    /// </summary>
    public const string GiftBoxRecieveItemList = nameof(GiftBoxRecieveItemList);
    public const string HelpContactUs = nameof(HelpContactUs);
    public const string HelpFaq = nameof(HelpFaq);
    public const string HelpHowToPlay = nameof(HelpHowToPlay);
    public const string HelpMailConfirmPopup = nameof(HelpMailConfirmPopup);
    public const string HelpMailPreopenPopup = nameof(HelpMailPreopenPopup);
    public const string HelpPopup = nameof(HelpPopup);
    public const string HelpSendOpinionPopup = nameof(HelpSendOpinionPopup);
    public const string HelpSendSucceededPopup = nameof(HelpSendSucceededPopup);
    public const string HelpTop = nameof(HelpTop);
    public const string JewelDetails = nameof(JewelDetails);
    public const string MenuFriend = nameof(MenuFriend);
    public const string MenuOther = nameof(MenuOther);
    public const string PowerSavingModeSettingPopup = nameof(PowerSavingModeSettingPopup);
    public const string RemoveFederationAskPopup = nameof(RemoveFederationAskPopup);
    public const string StampSetting = nameof(StampSetting);
    public const string SystemSetting = nameof(SystemSetting);
    public const string Tokushoho = nameof(Tokushoho);
    /// <summary>
    /// Three names contain "UsePolicy": this one, TitleWithUsePolicy and UsePolicyPopup. They are
    /// independent strings, and a change to one is not carried over to the others.
    /// </summary>
    public const string UsePolicy = nameof(UsePolicy);
    public const string UserProfile = nameof(UserProfile);
    public const string UserProfileGuildInfoPopup = nameof(UserProfileGuildInfoPopup);
    public const string VoiceSetting = nameof(VoiceSetting);

    // Missions
    public const string GuildUnionMissionAcquiredRewardPopup = nameof(GuildUnionMissionAcquiredRewardPopup);
    public const string GuildUnionMissionDetailPopup = nameof(GuildUnionMissionDetailPopup);
    public const string LastOrderMissionClearPopup = nameof(LastOrderMissionClearPopup);
    /// <summary>
    /// Four names end in "Mission": this one, OpenedMission, PanelMission and CookingDailyMission.
    /// A single-word name like this one is risky in Contains, StartsWith or EndsWith tests, so
    /// compare it as a whole.
    /// </summary>
    public const string Mission = nameof(Mission);
    public const string MissionAcquiredRewardPopup = nameof(MissionAcquiredRewardPopup);
    public const string MissionAddNoticePopup = nameof(MissionAddNoticePopup);
    public const string MissionClearPopup = nameof(MissionClearPopup);
    public const string MissionDetailPopup = nameof(MissionDetailPopup);
    public const string OpenedMission = nameof(OpenedMission);

    // My town
    public const string RovorarPopup = nameof(RovorarPopup);
    public const string ConfirmExpeditionTarget = nameof(ConfirmExpeditionTarget);
    public const string DepartureExpeditionPopup = nameof(DepartureExpeditionPopup);
    public const string ExpeditionHelpDailyResultPopup = nameof(ExpeditionHelpDailyResultPopup);
    public const string ExpeditionHelpResultPopup = nameof(ExpeditionHelpResultPopup);
    public const string FoundVisitor = nameof(FoundVisitor);
    public const string FreeDropTradeConfirmPopup = nameof(FreeDropTradeConfirmPopup);
    public const string FreeDropTradeList = nameof(FreeDropTradeList);
    public const string GatherCrystalList = nameof(GatherCrystalList);
    /// <summary>
    /// Has "PopUp" with a capital U, while the names ending in "Popup" around it do not. Use the
    /// constant instead of building the text, because a different case makes a different string.
    /// </summary>
    public const string GatherPlaceInfoPopUp = nameof(GatherPlaceInfoPopUp);
    public const string MyTownTop = nameof(MyTownTop);
    public const string ReturnExpeditionResultPopup = nameof(ReturnExpeditionResultPopup);
    public const string SelectExpeditionTarget = nameof(SelectExpeditionTarget);
    public const string SelectGatherCrystalPopup = nameof(SelectGatherCrystalPopup);
    public const string SelectVisitorHelpGatherPlace = nameof(SelectVisitorHelpGatherPlace);
    public const string VisitorHistoryDetail = nameof(VisitorHistoryDetail);
    public const string VisitorHistoryList = nameof(VisitorHistoryList);

    // News
    public const string News = nameof(News);
    /// <summary>
    /// News is the beginning of the other three names here. A test such as StartsWith(News)
    /// therefore finds the whole group, popups included, and not just the main screen.
    /// </summary>
    public const string NewsDetailPopup = nameof(NewsDetailPopup);
    public const string NewsGotRewardPopup = nameof(NewsGotRewardPopup);
    public const string NewsShare = nameof(NewsShare);

    // Panel mission
    public const string PanelMission = nameof(PanelMission);

    // Quests
    public const string CommonQuestDifficultySelectionPopup = nameof(CommonQuestDifficultySelectionPopup);
    public const string CommonQuestSelection = nameof(CommonQuestSelection);
    public const string CommonQuestSelectionInvalidateQuestStatusPopup = nameof(CommonQuestSelectionInvalidateQuestStatusPopup);
    public const string CommonQuestSelectionMismatchRolePopup = nameof(CommonQuestSelectionMismatchRolePopup);
    public const string DailyQuestSelectionPopup = nameof(DailyQuestSelectionPopup);
    public const string EventCalendar = nameof(EventCalendar);
    public const string EventQuestDifficultySelection = nameof(EventQuestDifficultySelection);
    public const string EventQuestSelection = nameof(EventQuestSelection);
    public const string EventQuestUnlockConditionPopup = nameof(EventQuestUnlockConditionPopup);
    public const string LobbyJoiningErrorPopup = nameof(LobbyJoiningErrorPopup);
    /// <summary>
    /// Ends in "PopupScene", so it escapes a test on the ending "Popup" even though the word is in
    /// it. Any rule that recognises popups by their suffix needs a separate case for this name.
    /// </summary>
    public const string LobbyQuestContentPopupScene = nameof(LobbyQuestContentPopupScene);
    public const string QuestApHealByItemPopup = nameof(QuestApHealByItemPopup);
    public const string QuestApHealByJewelPopup = nameof(QuestApHealByJewelPopup);
    public const string QuestApHealResultPopup = nameof(QuestApHealResultPopup);
    public const string QuestAreaMap = nameof(QuestAreaMap);
    public const string QuestAreaTreasurePopup = nameof(QuestAreaTreasurePopup);
    public const string QuestBoostSelectPopup = nameof(QuestBoostSelectPopup);
    /// <summary>
    /// Ends in "SceneBase", so neither "Scene" nor "Popup" is its suffix. Its place among ordinary
    /// names means that it appears in the list at the end like any other.
    /// </summary>
    public const string QuestCampSceneBase = nameof(QuestCampSceneBase);
    public const string QuestClearRewardListPopup = nameof(QuestClearRewardListPopup);
    public const string QuestContent = nameof(QuestContent);
    public const string QuestDetail = nameof(QuestDetail);
    public const string QuestDifficultySelectionPopup = nameof(QuestDifficultySelectionPopup);
    /// <summary>
    /// The value holds "Failt" as written, and it has no "Popup" at the end. Both details have to
    /// be kept when the name is compared with a file or typed in other tools.
    /// </summary>
    public const string QuestFailtToJoinByRoleLimitation = nameof(QuestFailtToJoinByRoleLimitation);
    public const string QuestFirstRewardPopup = nameof(QuestFirstRewardPopup);
    public const string QuestFriendJoining = nameof(QuestFriendJoining);
    public const string QuestPowerWarningPopup = nameof(QuestPowerWarningPopup);
    public const string QuestRecommendedMatching = nameof(QuestRecommendedMatching);
    public const string QuestRoleSelect = nameof(QuestRoleSelect);
    public const string QuestRoleUnMatchPopup = nameof(QuestRoleUnMatchPopup);
    public const string QuestSelection = nameof(QuestSelection);
    public const string QuestSoloMultiSelectionPopup = nameof(QuestSoloMultiSelectionPopup);
    public const string QuestTicketList = nameof(QuestTicketList);
    public const string QuestWorldMap = nameof(QuestWorldMap);
    public const string ResistanceIconDescriptionPopup = nameof(ResistanceIconDescriptionPopup);
    public const string TicketsDetailPopup = nameof(TicketsDetailPopup);

    // Quiz
    public const string QuizQuestion = nameof(QuizQuestion);
    public const string QuizQuestionResultPopup = nameof(QuizQuestionResultPopup);
    public const string QuizResult = nameof(QuizResult);
    public const string QuizStartPopup = nameof(QuizStartPopup);

    // Story
    public const string ScenarioMovie = nameof(ScenarioMovie);
    /// <summary>
    /// Scenario names are spread over two headings: ScenarioTest is kept with the debug scenes.
    /// StartsWith("Scenario") gives five names, the four here and that one.
    /// </summary>
    public const string ScenarioOutlinePopup = nameof(ScenarioOutlinePopup);
    public const string ScenarioPlayer = nameof(ScenarioPlayer);
    public const string ScenarioStoryList = nameof(ScenarioStoryList);

    // Shared screens and popups
    public const string Background = nameof(Background);
    public const string CampFooterContextMenu = nameof(CampFooterContextMenu);
    public const string CommonWebViewPopup = nameof(CommonWebViewPopup);
    public const string EmptyScene = nameof(EmptyScene);
    public const string HeaderFooterMenu = nameof(HeaderFooterMenu);
    public const string ImportantlyExecutePopup = nameof(ImportantlyExecutePopup);
    public const string SolvaneObjectSimpleDetailPopup = nameof(SolvaneObjectSimpleDetailPopup);
    /// <summary>
    /// Within this class a plain Menu means this constant. Elsewhere, write SceneNames.Menu, so
    /// that a short word like this does not clash with or get mistaken for a type or property of
    /// the same name.
    /// </summary>
    public const string Menu = nameof(Menu);
    public const string NaviCharaCamp = nameof(NaviCharaCamp);
    public const string OkCancelPopUp = nameof(OkCancelPopUp);
    /// <summary>
    /// The colour word comes after "PopUp", so EndsWith(OkCancelPopUp) is false here while
    /// StartsWith(OkCancelPopUp) is true. For RotatedOkCancelPopUp it is the other way round, so no
    /// single affix test covers the three.
    /// </summary>
    public const string OkCancelPopUpRed = nameof(OkCancelPopUpRed);
    public const string Overlay = nameof(Overlay);
    /// <summary>
    /// Starts with "Popup" instead of ending in it. Contains("Popup") would count it among the
    /// popups, which a test on the ending would not.
    /// </summary>
    public const string PopupPresenter = nameof(PopupPresenter);
    public const string Reboot = nameof(Reboot);
    public const string RelatedHelpList = nameof(RelatedHelpList);
    public const string RotatedOkCancelPopUp = nameof(RotatedOkCancelPopUp);
    public const string SelectListPopup = nameof(SelectListPopup);
    public const string SelectUserListPopup = nameof(SelectUserListPopup);
    public const string UnauthenticatedErrorPopup = nameof(UnauthenticatedErrorPopup);

    // Shops
    public const string PaymentPackList = nameof(PaymentPackList);
    public const string PaymentShopList = nameof(PaymentShopList);
    public const string PaymentShopPurchaseConfirm = nameof(PaymentShopPurchaseConfirm);
    public const string ShopAccessoryExtend = nameof(ShopAccessoryExtend);
    public const string ShopAgeConfirm = nameof(ShopAgeConfirm);
    public const string ShopAgeConfirmPopup = nameof(ShopAgeConfirmPopup);
    /// <summary>
    /// The "b" in "by" is lower case, in contrast to QuestApHealByJewelPopup. Ordinal comparison
    /// and case-sensitive file systems both treat "ShopBuyStaminaByGem" as a different name.
    /// </summary>
    public const string ShopBuyStaminabyGem = nameof(ShopBuyStaminabyGem);
    public const string ShopPurchaseConfirm = nameof(ShopPurchaseConfirm);
    public const string ShopRestockPopup = nameof(ShopRestockPopup);
    public const string ShopSellMaterialExecutePopup = nameof(ShopSellMaterialExecutePopup);
    public const string SpecificTradeLaw = nameof(SpecificTradeLaw);
    /// <summary>
    /// Written "BackGround" with a capital G and followed by "Counter". A search for "Background"
    /// that respects case does not find it.
    /// </summary>
    public const string ShopBackGroundCounter = nameof(ShopBackGroundCounter);
    public const string ShopList = nameof(ShopList);
    public const string ShopSellMaterialSelectList = nameof(ShopSellMaterialSelectList);
    public const string ShopTop = nameof(ShopTop);
    public const string UniqueShop = nameof(UniqueShop);

    // Skills
    public const string CpuPlayerSkillDetailPopUp = nameof(CpuPlayerSkillDetailPopUp);
    public const string ModeSkillDetailPopUp = nameof(ModeSkillDetailPopUp);
    public const string RoleBonusDetailPopup = nameof(RoleBonusDetailPopup);
    /// <summary>
    /// With ordinal comparison, EndsWith(SkillDetailPopUp) is true for five names: the four
    /// starting with CpuPlayer, Mode, Support and Crafter, and this one.
    /// JobBoardCommandSkillDetailPopup is not among them, because its "u" is lower case.
    /// </summary>
    public const string SkillDetailPopUp = nameof(SkillDetailPopUp);
    public const string SupportSkillDetailPopUp = nameof(SupportSkillDetailPopUp);

    // Title and start-up
    public const string AssetBundleLoading = nameof(AssetBundleLoading);
    public const string InformationPopup = nameof(InformationPopup);
    public const string LowSpecPopup = nameof(LowSpecPopup);
    public const string MaintenancePopup = nameof(MaintenancePopup);
    public const string ServiceCheckPopup = nameof(ServiceCheckPopup);
    /// <summary>
    /// The three TitleWith names are separate scenes with no plain "Title" constant beside them.
    /// Code that asks whether the title is showing has to check each of the three or the prefix
    /// "TitleWith".
    /// </summary>
    public const string TitleWithLoading = nameof(TitleWithLoading);
    public const string TitleWithMenu = nameof(TitleWithMenu);
    public const string TitleWithUsePolicy = nameof(TitleWithUsePolicy);
    public const string UpdateAppPopup = nameof(UpdateAppPopup);
    public const string UsePolicyPopup = nameof(UsePolicyPopup);

    // Training battles
    public const string TrainingBattleGroupList = nameof(TrainingBattleGroupList);
    /// <summary>
    /// Six names start with "TrainingBattle": five under this heading and TrainingBattle itself,
    /// which is listed with the battles. A prefix test therefore treats the battle like its lists
    /// and popups.
    /// </summary>
    public const string TrainingBattleList = nameof(TrainingBattleList);
    public const string TrainingBattleResult = nameof(TrainingBattleResult);
    public const string TrainingBattleRewardPopup = nameof(TrainingBattleRewardPopup);
    public const string TrainingBattleSummaryPopup = nameof(TrainingBattleSummaryPopup);

    // Tutorial
    public const string InitialAssetsDownloadScene = nameof(InitialAssetsDownloadScene);
    /// <summary>
    /// Initial, the first constant of the class, is a prefix of this name and of
    /// InitialAssetsDownloadScene. StartsWith(Initial) is thus no way to recognise the very first
    /// scene.
    /// </summary>
    public const string InitialRoleSelection = nameof(InitialRoleSelection);
    public const string ReviewPopup = nameof(ReviewPopup);
    public const string TutorialBattleMovie = nameof(TutorialBattleMovie);
    public const string TutorialDeckCharacterSelect = nameof(TutorialDeckCharacterSelect);
    public const string TutorialDeckEdit = nameof(TutorialDeckEdit);
    /// <summary>
    /// TutorialDeckSelect ends with the whole of DeckSelect, and TutorialDeckEdit likewise with
    /// DeckEdit. The tutorial's screens have names of their own, so a check for the normal deck
    /// screens by equality does not cover them.
    /// </summary>
    public const string TutorialDeckSelect = nameof(TutorialDeckSelect);
    public const string TutorialGuildBattleMovie = nameof(TutorialGuildBattleMovie);
    public const string TutorialMessageBox = nameof(TutorialMessageBox);
    public const string TutorialSummaryPopup = nameof(TutorialSummaryPopup);

    // Debug and test scenes
    public const string AvatarChecker = nameof(AvatarChecker);
    public const string AvatarIconTest = nameof(AvatarIconTest);
    public const string GpsDebug = nameof(GpsDebug);
    public const string DebugK = nameof(DebugK);
    /// <summary>
    /// The debug and test names are ordinary public constants without any build condition around
    /// them. They are compiled into each build and also enter the list at the end, so a consumer
    /// that wants player-facing scenes only has to filter them out itself.
    /// </summary>
    public const string BattleEffectTest = nameof(BattleEffectTest);
    public const string ColosseumLobbyTestScene = nameof(ColosseumLobbyTestScene);
    public const string DebugTutorialBattleStart = nameof(DebugTutorialBattleStart);
    public const string BattleDebug = nameof(BattleDebug);
    public const string ColosseumBattleDebug = nameof(ColosseumBattleDebug);
    public const string WebViewTest = nameof(WebViewTest);
    public const string ScenarioTest = nameof(ScenarioTest);
    /// <summary>
    /// Begins with GuildBattle, as ColosseumBattleDebug begins with "ColosseumBattle". A prefix
    /// rule written for real battles applies to these debug scenes too unless they are excluded
    /// first.
    /// </summary>
    public const string GuildBattleDebug = nameof(GuildBattleDebug);
    public const string EnemyViewer = nameof(EnemyViewer);
    /// <summary>
    /// Extends EnemyViewer by "Setting", and StatusUIEditor below has a partner of the same form.
    /// Each pair is two scenes with two strings, and this class does nothing to load one along with
    /// the other.
    /// </summary>
    public const string EnemyViewerSetting = nameof(EnemyViewerSetting);
    public const string StatusUIEditor = nameof(StatusUIEditor);
    public const string StatusUIEditorSetting = nameof(StatusUIEditorSetting);
    public const string HomeSpectacleViewer = nameof(HomeSpectacleViewer);
    public const string MovieTest = nameof(MovieTest);
    public const string QuestBackgroundTest = nameof(QuestBackgroundTest);
    /// <summary>
    /// To be listed, a field must be public, since GetFields without flags skips others, and a
    /// const, since IsLiteral is false for static readonly. The property below is no field, and its
    /// backing field is private, so it does not list itself. Being listed shows that a constant
    /// exists, not that a scene file does, so a Contains check on the list does not prove that a
    /// navigation will succeed.
    /// </summary>
    public const string SoundTest = nameof(SoundTest);

    /// <summary>All names, in the order above.</summary>
    public static IReadOnlyList<string> All { get; } = [.. typeof(SceneNames).GetFields().Where(field => field.IsLiteral).Select(field => field.Name)];
}
