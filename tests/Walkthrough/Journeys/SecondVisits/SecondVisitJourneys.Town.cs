/*
 * Supplies the arguments for opening shop, bazaar, gacha, town, mission, news, help and dialog
 * scenes, in three tables of factories that take a variant number n. The helpers below make
 * offers, expeditions, missions and articles by hand from n, while Town and Quiz wait for a model
 * each time they are read. Word and Sentence provide the texts, here and in the other tables of
 * the class, so the two variants of a scene differ in what can be read on it. Numbers are mostly a
 * base plus n, which keeps them apart as well.
 */
using System.Reactive;
using System.Reactive.Linq;
using Assets.Scripts.Areas.Quiz.Scenes;
using Assets.Scripts.Areas.Quiz.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes.Popup;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.Help;
using Talmet.Core;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    /// <summary>
    /// The sales summary has proceeds of 0 in variant 0 and 100 in variant 1; of its three
    /// histories only the one for materials has an entry. The accessory search needs a callback,
    /// and Observable.Return gives it one value and completes at once, so choosing something leads
    /// to no further work.
    /// </summary>
    private static readonly Openings shops = new()
    {
        static n => new ShopListSceneArgs(n == 0 ? DefaultShopIds.GilShop : DefaultShopIds.MedalShop),
        static n => new BazaarTopPopUpSceneArgs(new(new() { SelledItemNum = 1 + n, ProceedsAmount = 100 * n, ClosedItemNum = n, AccessorySoldHisotries = [], MaterialSoldHisotries = [Sold(n)], TicketSoldHisotries = [] })),
        static n => new BazaarBuyMaterialCategoryItemListSceneArgs((AccessoryMaterialCategory)(n + 1)),
        static n => new BazaarBuyMaterialItemListSceneArgs(Material(n), [Offer(n)]),
        static n => new BazaarBuyTicketItemListSceneArgs(Ticket(n)),
        static n => new BazaarBuyAccessoryItemListSceneArgs([OfferedPiece(n)]),
        static n => new BazaarBuyAccessorySearchSelectSceneArgs([Recipe(n)], static _ => Observable.Return(Unit.Default)),
        static n => new BazaarAccessoryDetailSceneArgs(new(Accessory(n), AccessoryDetailType.Normal)),
        static n => new BazaarLinkPopupSceneArgs(ObjectCategory.AccessoryMaterial, Material(n), 5 + n, 2),
        static n => new BazaarMessagePopUpSceneArgs(Word(n), Sentence(n)),
        static n => new BazaarNaviCharaPopupSceneArgs(Word(n), Sentence(n)),
        static n => new BazaarMyDataManagementSceneArgs(Offer(n)),
        static n => new BazaarSellAccessoryCompetitorListSceneArgs(BazaarSellItem.CreateAccessoryItem(Accessory(n))),
        static n => new BazaarSellMaterialCompetitorListSceneArgs(BazaarSellItem.CreateMaterialItem(Material(n), 1)),
        static n => new BazaarSellTicketCompetitorListSceneArgs(BazaarSellItem.CreateTicketItem(Ticket(n), 1)),
        static n => new BazaarSellAccessorySelectListPopupSceneArgs(Accessory(n)),
        static n => new BazaarSellItemSelectListPopupSceneArgs(BazaarSellItem.CreateMaterialItem(Material(n), 1)),
        static n => new BazaarSellPricingAndSubmitSceneArgs(BazaarSellItem.CreateMaterialItem(Material(n), 1)),
    };

    /// <summary>
    /// Each mention of Town is a new request, so the place info entry takes the place from one
    /// model and passes another as its second argument. The expedition target entry unwraps the
    /// inner Value of each place, because the response wants plain results by key.
    /// </summary>
    private static readonly Openings town = new()
    {
        static n => new GachaTopSceneArgs { SelectedTab = (GachaPlace)(n + 1) },
        static n => new GachaCharacterLevelExcessRewardPopupSceneArgs([Item(n)]),
        static n => new GachaCharacterSkillLevelExcessRewardPopupSceneArgs([Item(n)]),
        static n => new GachaDrawDetailListSceneArgs([Item(n)]),
        static n => new GachaItemGetSceneArgs(Thing(n)),
        static n => new SolvaneObjectSimpleDetailPopupSceneArgs(Thing(n)),
        static n => new ConfirmExpeditionTargetSceneArgs(new() { User = Card(n).User, GatherResponses = Town.GatherPlaces.ToDictionary(static place => place.Key, static place => place.Value.Value), IsFriend = n == 0 }),
        static n => new DepartureExpeditionPopupSceneArgs(Trip(n), isNew: n == 0),
        static n => new ExpeditionHelpResultSceneArgs(Trip(n), Gathered(n)),
        static n => new FoundVisitorPopupSceneArgs(Trip(n)),
        static n => new GatherPlaceInfoPopUpSceneArgs(Town.GatherPlaces.Values.ElementAt(n).Value, Town),
        static n => new ReceiveNotSelectedReturnExpeditionSceneArgs(Town, [Gathered(n)]),
        static n => new ReturnExpeditionResultPopupSceneArgs(Trip(n)),
        static n => new RovorarPopupArgs(Word(n), Sentence(n)),
        static n => new SelectGatherCrystalPopupSceneArgs(GatherId.Mine + (1000 * n), Town),
        static n => new SelectVisitorHelpGatherPlaceSceneArgs(Town, Trip(n)),
        static n => new VisitorHistoryDetailSceneArgs(Trip(n), [Item(n)]),
    };

    /// <summary>
    /// The dialogs drop their cancel text in variant 1, so they are opened with and without it. The
    /// quiz entry needs a current question, since the null-forgiving mark does not supply one. The
    /// web view's address is built from the configured end point, so it follows the server the
    /// client uses.
    /// </summary>
    private static readonly Openings news = new()
    {
        static n => new MissionSceneArgs { TargetTabIndex = n + 1 },
        static n => new MissionDetailPopupSceneArgs(Errand(n)),
        static n => new MissionAcquiredRewardPopupSceneArgs(Errand(n)),
        static n => new MissionAddNoticePopupSceneArgs(Errand(n)),
        static n => new MissionClearPopupSceneArgs(Errand(n)),
        static n => new GuildUnionMissionDetailPopupSceneArgs(UnionErrand(n)),
        static n => new GuildUnionMissionAcquiredRewardPopupSceneArgs(UnionErrand(n)),
        static n => new NewsSceneArgs { NewsViewType = (NewsViewType)n },
        static n => new NewsDetailPopupSceneArgs(Article(n)),
        static n => new NewsGotRewardPopupSceneArgs(new() { ObjectCategory = ObjectCategory.AccessoryMaterial, ObjectId = Material(n), Num = 1 + n }),
        static n => new CommonWebViewPopupSceneArgs(Word(n), Sentence(n), new($"{AppConfig.ApiEndPoint}/Official")),
        static n => new RelatedHelpListSceneArgs(n + 1),
        static n => new HelpPopupSceneArgs(n == 0 ? 810010 : 900020, isContactUs: n == 1),
        static n => new HelpSendSucceededPopupSceneArgs(Sentence(n)),
        static n => new QuizQuestionResultPopupSceneArgs(Quiz.GetCurrentQuestion()!, isCorrect: n == 0, isComplete: false),
        static n => new TutorialSummaryPopupSceneArgs((TutorialSummaryPopupType)(n + 5)),
        static n => new TutorialMessageBoxSceneArgs(Word(n), Sentence(n), VerticalAlignment.Center),
        static n => new OkCancelPopUpSceneArgs { Title = Word(n), Body = Sentence(n), OkButtonText = n == 0 ? "好" : "OK", CancelButtonText = n == 0 ? "不了" : null },
        static n => new OkCancelPopUpRedSceneArgs { Title = Word(n), Body = Sentence(n), OkButtonText = n == 0 ? "好" : "OK", CancelButtonText = n == 0 ? "不了" : null },
        static n => new RotatedOkCancelPopUpSceneArgs { Title = Word(n), Body = Sentence(n), OkButtonText = n == 0 ? "好" : "OK", CancelButtonText = n == 0 ? "不了" : null },
        static n => new ImportantlyExecutePopupSceneArgs(Word(n), Sentence(n), n == 0 ? "好" : "OK", null),
        static n => new DateSelectionSceneArgs(new(2026, 3 + n, 4 + n)),
        static n => new ServiceCheckPopupSceneArgs(5 + n, Sentence(n)),
    };

    /// <summary>
    /// Asks for the gather status on each read and wraps it in a fresh model; store it in a
    /// variable where two uses must see the same state.
    /// </summary>
    private static GatherModel Town => new(Await(new SolvaneClient().Gather.GetGatherStatusAsync(false)));

    /// <summary>
    /// Any n but 0 gives the second text, so these helpers tell two variants apart and no more.
    /// </summary>
    private static string Word(int n) => n == 0 ? "茶" : "燈";

    private static string Sentence(int n) => n == 0 ? "泡茶。" : "點燈。";

    /// <summary>
    /// Sorted first, because a dictionary promises no order for its keys: 0 is the lowest ticket id
    /// and 1 the next.
    /// </summary>
    private static int Ticket(int n) => QuestTicketMasterCache.ByTicketId.Keys.Order().ElementAt(n);

    /// <summary>
    /// The seller is a neighbour, so the offer is not the player's own. Closing five hours after
    /// the current time keeps it open while the scene is looked at. Amount and unit price are 1 and
    /// 100, then 2 and 101.
    /// </summary>
    private static BazaarMaterial Offer(int n) => new(new() { BazaarMaterialId = 1 + n, AccessoryMaterialId = Material(n), Uid = Neighbour(n), Num = 1 + n, UnitPrice = 100 + n, CloseDateTime = SystemClock.Now.AddHours(5) });

    /// <summary>
    /// Uses the id of Accessory(n), so the offered piece is of a kind the other accessory entries
    /// show too. It closes five hours ahead, like Offer.
    /// </summary>
    private static BazaarAccessory OfferedPiece(int n) => new(new() { BazaarAccessoryId = 1 + n, AccessoryId = Accessory(n).AccessoryId, Uid = Neighbour(n), Price = 100 + n, CrafterName = Word(n), CloseDateTime = SystemClock.Now.AddHours(5) }, []);

    /// <summary>
    /// A sale at the current time, with the same material, amount and unit price as Offer(n).
    /// </summary>
    private static BazaarMaterialHistoryResponse Sold(int n) => new() { AccessoryMaterialId = Material(n), Num = 1 + n, UnitPrice = 100 + n, SellerName = "", BuyerName = Word(n), SoldDateTime = SystemClock.Now };

    /// <summary>
    /// Target and visitor are the same neighbour, requested separately. The place is an int here,
    /// so Mine is cast before 1000 * n is added. The level goes from 1 to 2 in variant 0 and from 1
    /// to 3 in variant 1, so both show a rise.
    /// </summary>
    private static ExpeditionStatusResponse Trip(int n) => new()
    {
        Id = 1 + n,
        SelectGatherId = (int)GatherId.Mine + (1000 * n),
        TargetUser = Card(n).User,
        VisitorUser = Card(n).User,
        Message = Sentence(n),
        Exp = 10 + n,
        TargetUserExp = 20 + n,
        ReceivedCrystal = Item(n),
        ExpResult = new() { AfterExp = 10 + n, Afterlevel = 2 + n, BeforeLevel = 1 },
    };

    /// <summary>
    /// The same place as Trip(n), but left as an enum, since adding an int to an enum keeps its
    /// type. The help result scene takes both, so they have to agree for one n.
    /// </summary>
    private static GatherResultResponse Gathered(int n) => new()
    {
        GatherId = GatherId.Mine + (1000 * n),
        DrawResults = [new() { DrawnItem = Item(n) }],
        ExpResult = new() { AfterExp = 10 + n, Afterlevel = 2 + n, BeforeLevel = 1 },
        ReleasedRecipes = [],
    };

    /// <summary>
    /// The last two numbers are 1 and 5 for variant 0, and 2 and 5 for variant 1, so the first
    /// stays below the second.
    /// </summary>
    private static MissionRow Errand(int n) => new(Word(n), Sentence(n), ConductingWire.None, Item(n), 1 + n, 5);

    /// <summary>
    /// Stands at 0 of 5 or 1 of 5, so neither variant has reached its goal.
    /// </summary>
    private static GuildUnionMissionRow UnionErrand(int n) => new(new() { Name = Word(n), Desc = Sentence(n), Point = 5 + n, CurrentAccumulationValue = n, AchievementAccumulationValue = 5, RewardDrawGroupName = Word(n) }, isDispTime: false);

    /// <summary>
    /// Headline and body share one sentence, while id and title change with n as well.
    /// </summary>
    private static Solvane.Quorin.Areas.News.Scripts.News Article(int n) => new(new NewsMasterResponse { NewsId = 1 + n, Title = Word(n), Headline = Sentence(n), Body = Sentence(n), BodySource = "", NewsCategory = NewsCategory.Event });

    /// <summary>
    /// Waits for model 1 in both variants, so the quiz pop-up differs only by whether the answer
    /// counts as correct.
    /// </summary>
    private static QuizModel Quiz => Await(QuizModel.GetModel(1));
}
