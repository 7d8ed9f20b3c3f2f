/*
 * Checks that a scene which stayed loaded and is opened for something else looks as it does when
 * loaded afresh. Each journey hands Compare functions that turn 0 or 1 into arguments, and small
 * helpers turn the same number into a companion, a job, a deck and so on. Compare visits 0, then
 * 1, unloads the scene and visits 1 again. Visit gathers words and sprite names into a set and
 * goes back home, where the next visit starts. Differences are collected and reported together at
 * the end of a journey.
 */
using System.Reactive.Linq;
using System.Text.RegularExpressions;
using Assets.Scripts.Areas.Quiz.Scenes;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Quest;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>
/// Scenes stay loaded after they are left. Who opens one for something else sees what a newcomer sees who opens it for that at once.
/// </summary>
internal sealed partial class SecondVisitJourneys : Journeys
{
    /// <summary>
    /// Flags change along with n, so the second visit also has to take back what the first one set:
    /// the job tree gets CanChangeRole and no deck for 0, and the Healer deck without CanChangeRole
    /// for 1.
    /// </summary>
    [Journey]
    public void Companions_and_jobs_show_what_they_are_opened_for() => Compare(
        static n => new CharacterDetailSceneArgs(Companion(n)),
        static n => new CharacterGrowSceneArgs { CharacterGroupId = Companion(n).CharacterGroupId },
        static n => new CharacterSkillGrowSceneArgs { CharacterGroupId = Companion(n).CharacterGroupId },
        static n => new CharacterEvolutionSceneArgs { CharacterGroupId = Companion(n).CharacterGroupId },
        static n => new SkillDetailPopUpSceneArgs(Companion(n).CommandSkill, isViewDetailButton: n == 0),
        static n => new CharacterSkillInfoPopupSceneArgs(Companion(n), Role(n), canCharacterGrow: n == 1),
        static n => new CharacterBookRewardDetailSceneArgs(CharacterMasterCache.All.ElementAt(n * 9), null, clearStatusEnabled: false),
        static n => new CharacterGrowMaterialDetailSceneArgs(1 + n),
        static n => new JobTreeSceneArgs { CanChangeRole = n == 0, TargetDeck = n == 0 ? null : Deck(n) },
        static n => new JobDetailSceneArgs { TargetJob = Job(n) },
        static n => new JobSkillListSceneArgs { TargetJob = Job(n) },
        static n => new JobBoardSceneArgs { TargetJobId = Job(n).JobId },
        static n => new DeckEditSceneArgs((DeckTabType)n),
        static n => new DeckCharacterSkillListSceneArgs(Deck(n)),
        static n => new DeckTargetSelectPopupSceneArgs(Role(n)),
        static n => new DeckSelectSceneArgs(Role(n), (Role(n), 0)));

    [Journey]
    public void Accessories_and_the_workshop_show_what_they_are_opened_for() => Compare(
        static n => new AccessoryDetailSceneArgs(Accessory(n), AccessoryDetailType.Normal, null),
        static n => new AccessoryCommonInfoPopupSceneArgs(Recipe(n), AccessoryCommonInfoViewType.TypeA),
        static n => new AccessoryBookRewardDetailSceneArgs(Recipe(n), null),
        static n => new AccessoryMaterialDetailSceneArgs(Material(n)),
        static n => new AccessoryMaterialUsesListSceneArgs(Material(n)),
        static n => new AccessoryMaterialUsesCharacterListSceneArgs(Material(n)),
        static n => new AccessoryMixMaterialSelectSceneArgs(Accessory(n)),
        static n => new AccessoryDissolutionPreviewSceneArgs([Accessory(n)]),
        static n => new AccessoryRecipeListSceneArgs((AccessoryCategory)(n + 1)),
        static n => new AccessoryRecipeConfirmSceneArgs(Recipe(n)));

    /// <summary>
    /// The outline popup gets made-up words instead of a real story: 0 gives 第1話 with progress 2 of
    /// 9, 1 gives 第2話 with 3 of 9, so each of its texts differs between the visits.
    /// </summary>
    [Journey]
    public void Quests_show_what_they_are_opened_for() => Compare(
        static n => new QuestSelectionSceneArgs(Place(n), QuestDifficulty.Normal, null, []),
        static n => new QuestContentSceneArgs(Quest(n), QuestDifficulty.Normal, isMulti: false, isFromEventQuestList: false, isApFree: n == 1),
        static n => new QuestDetailSceneArgs(Quest(n), QuestDifficulty.Normal, isApFree: n == 1, isFromEventQuestList: false),
        static n => new QuestPowerWarningPopupSceneArgs(n == 1, 1000 * (n + 1)),
        static n => new LobbySelectionSceneArgs(n == 0 ? 101020602 : 101030602, QuestDifficulty.Normal, isApFree: n == 1, isFromEventQuestList: false),
        static n => new EventQuestSelectionSceneArgs(withFetch: true) { IsTicket = n == 1 },
        static n => new ScenarioOutlinePopupSceneArgs { QuestNumber = $"第{n + 1}話", Title = n == 0 ? "茶" : "燈", StoryOutline = n == 0 ? "泡茶。" : "點燈。", ProgressTotal = 9, ProgressCurrent = n + 2 });

    /// <summary>
    /// Where n is cast or counted, the offset matters: the gacha tab, the material category and the
    /// mission tab get 1 and 2, the news view 0 and 1.
    /// </summary>
    [Journey]
    public void The_town_and_its_shops_show_what_they_are_opened_for() => Compare(
        static n => new GachaTopSceneArgs { SelectedTab = (GachaPlace)(n + 1) },
        static n => new ShopListSceneArgs(n == 0 ? DefaultShopIds.GilShop : DefaultShopIds.MedalShop),
        static n => new BazaarBuyMaterialCategoryItemListSceneArgs((AccessoryMaterialCategory)(n + 1)),
        static n => new BazaarMessagePopUpSceneArgs(n == 0 ? "茶" : "燈", n == 0 ? "泡茶。" : "點燈。"),
        static n => new MissionSceneArgs { TargetTabIndex = n + 1 },
        static n => new NewsSceneArgs { NewsViewType = (NewsViewType)n },
        static n => new UserProfileSceneArgs(Neighbour(n)),
        static n => new RelatedHelpListSceneArgs(n + 1),
        static n => new HelpPopupSceneArgs(n == 0 ? 810010 : 900020, isContactUs: n == 1));

    /// <summary>
    /// The rank-up popup gets its two numbers swapped, 1 and 2 for the first visit, 2 and 1 for the
    /// second, and the reward only on the first.
    /// </summary>
    [Journey]
    public void Guilds_duels_and_friends_show_what_they_are_opened_for() => Compare(
        static n => new GuildBattleDeckContentDeckEditSceneArgs(Role(n)),
        static n => new GuildBattleContentDeckSelectSceneArgs(Role(n)),
        static n => new ColosseumDeckContentDeckEditSceneArgs(Role(n)),
        static n => new ColosseumDeckContentDeckSelectSceneArgs(Role(n)),
        static n => new ColosseumBattleResultRankUpPopupSceneArgs(n + 1, 2 - n, isReward: n == 0));

    private static Character Companion(int n) => User.CharacterList.All.ElementAt(n);

    private static Job Job(int n) => User.JobInfo.Jobs.Values.ElementAt(n);

    private static PlayerDeck Deck(int n) => User.DeckManager.GetDeck(Role(n), 1);

    private static RoleType Role(int n) => n == 0 ? RoleType.Fighter : RoleType.Healer;

    /// <summary>
    /// Accessories of one recipe count once, so 0 and 1 never share a recipe and Recipe gives two
    /// different ids. With fewer than two recipes among the player's accessories, ElementAt throws.
    /// </summary>
    private static Accessory Accessory(int n) => User.AccessoryList.All.DistinctBy(static accessory => accessory.Master.RecipeId).ElementAt(n);

    private static int Recipe(int n) => Accessory(n).Master.RecipeId;

    /// <summary>
    /// Sorted, so that the choice does not hang on the order of the keys. 0 takes the first id and
    /// 1 the tenth, which means there must be at least ten.
    /// </summary>
    private static int Material(int n) => AccessoryMaterialMasterCache.ByAccessoryMaterialId.Keys.Order().ElementAt(n * 9);

    private static int Place(int n) => MainQuestMasterCache.All.ElementAt(n + 1).QuestGroupId;

    private static int Quest(int n) => n == 0 ? 101010202 : 101020202;

    private static uint Neighbour(int n) => 9001 + (uint)n;

    /// <summary>What changes from moment to moment: times and counts down.</summary>
    [GeneratedRegex(@"\d+:\d+(:\d+)?|\d+ ?(秒|分)")]
    private static partial Regex Moment();

    private void Compare(params Func<int, SceneArgsBase>[] scenes)
    {
        var differences = new List<string>();
        foreach (var scene in scenes)
        {
            var other = Visit(scene(0));
            var again = Visit(scene(1));
            // This has to follow the second visit and be awaited. Otherwise the third visit would
            // meet the same loaded scene, and comparing it with the second would prove nothing.
            Await(NavigationService.Current.UnloadAsync([scene(1).SceneName]));
            var fresh = Visit(scene(1));
            // If 0 and 1 look alike, the check below cannot tell a scene that was refreshed from
            // one that was not, so the row itself is reported and needs arguments that differ
            // more.
            if (other.SetEquals(fresh))
            {
                differences.Add($"{scene(1).SceneName} looks the same for both.");
            }

            // With b, c seen again and a, c seen fresh, the message says that the scene still
            // shows b and lacks a. Sets are compared, so neither order nor repeats count, and six
            // entries a side keep the message short.
            if (!again.SetEquals(fresh))
            {
                differences.Add($"{scene(1).SceneName} still shows {string.Join(", ", again.Except(fresh).Take(6))} and lacks {string.Join(", ", fresh.Except(again).Take(6))}.");
            }
        }

        Assert.True(differences.Count == 0, string.Join('\n', differences));
    }

    /// <summary>Opens a scene from the home screen, reads its texts and pictures and returns.</summary>
    private HashSet<string> Visit(SceneArgsBase scene)
    {
        Open(scene);
        See(scene.SceneName);
        Wait(1);
        // Graphics of other scenes that are on the screen at the same time are left out by scene
        // name, and OfType drops the nulls with which Describe marks what does not count.
        var seen = Places.ShownGraphics().Where(graphic => graphic.SceneObject.Scene?.Name == scene.SceneName).Select(Describe).OfType<string>().ToHashSet();
        // Subscribe does not wait for the way back, so Reach has to follow before the next visit
        // opens anything. The graphics are read before this, while the scene still stands.
        NavigationService.Current.NavigateBackAsync().Subscribe();
        Reach("HomeMain");
        return seen;
    }

    /// <summary>
    /// The first arm must stand before the second, or empty texts and NEW would count as words.
    /// Times are blotted out because the visits happen at different moments: 12:05 and 1:02:03 each
    /// become one …, 5分30秒 becomes two. A picture counts by its sprite's name. An image without a
    /// sprite and other kinds of graphic count for nothing.
    /// </summary>
    private static string? Describe(Graphic graphic) => graphic switch
    {
        Text { text: "" or "NEW" } => null,
        Text text => Moment().Replace(Proofreader.WordsOf(text), "…"),
        Image { Sprite: { } sprite } => sprite.Name,
        _ => null,
    };
}
