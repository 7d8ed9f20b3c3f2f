/*
 * Opens a scene for one thing, then for another, and checks that nothing of the first is left. The
 * four journeys only hold pairs of arguments. Revisit visits each pair in the order Then, Before,
 * Then, and Visit turns what stands on the scene into one string that can be compared. Many
 * arguments are picked from the player's own lists when the journey runs, so those lists must hold
 * two different things, or the pair fails.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Job;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>
/// A scene stays loaded while the player is elsewhere. Whoever opens it for one thing after another sees what a newcomer sees who
/// opens it for the last at once.
/// </summary>
internal sealed class RevisitJourneys : Journeys
{
    /// <summary>
    /// Read anew at each call, so a pair takes the list as it is when the scene is opened. With a
    /// single companion First and Last are the same, and a pair that differs in nothing else fails
    /// in Revisit at NotEqual.
    /// </summary>
    private static Character First => User.CharacterList.All.First();

    private static Character Last => User.CharacterList.All.Last();

    [Journey]
    public void Screens_of_companions_show_nothing_of_the_visit_before() => Revisit(
        (static () => new CharacterDetailSceneArgs(First), static () => new CharacterDetailSceneArgs(Last)),
        (static () => new CharacterGrowSceneArgs { CharacterGroupId = First.CharacterGroupId }, static () => new CharacterGrowSceneArgs { CharacterGroupId = Last.CharacterGroupId }),
        (static () => new CharacterSkillGrowSceneArgs { CharacterGroupId = First.CharacterGroupId }, static () => new CharacterSkillGrowSceneArgs { CharacterGroupId = Last.CharacterGroupId }),
        (static () => new CharacterEvolutionSceneArgs { CharacterGroupId = First.CharacterGroupId }, static () => new CharacterEvolutionSceneArgs { CharacterGroupId = Last.CharacterGroupId }),
        (static () => new GrowCharacterSelectSceneArgs { GrowCategory = CharacterGrowCategory.Evolution }, static () => new GrowCharacterSelectSceneArgs { GrowCategory = CharacterGrowCategory.Skill }),
        (static () => new CharacterSkillInfoPopupSceneArgs(First, RoleType.Fighter, true), static () => new CharacterSkillInfoPopupSceneArgs(Last, RoleType.Healer, false)),
        (static () => new SkillDetailPopUpSceneArgs(First.CommandSkill), static () => new SkillDetailPopUpSceneArgs(Last.CommandSkill, isViewDetailButton: false)));

    /// <summary>
    /// The two visits to the job tree set different properties: the first only CanChangeRole, the
    /// second only a Hunter deck, so the second also has to drop what the first switched on.
    /// </summary>
    [Journey]
    public void Screens_of_teams_and_jobs_show_nothing_of_the_visit_before() => Revisit(
        (static () => new DeckEditSceneArgs((RoleType.Healer, 1), DeckTabType.Job), static () => new DeckEditSceneArgs((RoleType.Fighter, 1), DeckTabType.Character)),
        (static () => new DeckCharacterSelectSceneArgs(RoleType.Healer, 1, true, null, false), static () => new DeckCharacterSelectSceneArgs(RoleType.Fighter, 1, false, 10, false)),
        (static () => new DeckSelectSceneArgs(RoleType.Healer, (RoleType.Healer, 1)), static () => new DeckSelectSceneArgs(RoleType.Hunter, (RoleType.Fighter, 1))),
        (static () => new JobBoardSceneArgs { TargetJobId = 1 }, static () => new JobBoardSceneArgs { TargetJobId = 2 }),
        (static () => new JobTreeSceneArgs { CanChangeRole = true }, static () => new JobTreeSceneArgs { TargetDeck = User.DeckManager.GetDeck(RoleType.Hunter, 1) }),
        (static () => new JobDetailSceneArgs { TargetJob = JobMasterCache.DefaultDataByJobId[1] }, static () => new JobDetailSceneArgs { TargetJob = JobMasterCache.DefaultDataByJobId[2] }),
        (static () => new JobSkillListSceneArgs { TargetJob = JobMasterCache.DefaultDataByJobId[1] }, static () => new JobSkillListSceneArgs { TargetJob = JobMasterCache.DefaultDataByJobId[2] }));

    [Journey]
    public void Screens_of_the_workshop_show_nothing_of_the_visit_before()
    {
        // Taken once for the whole journey, so that an index means the same id on each visit. The
        // lists need one entry, or [0] and [^1] throw, and two different ones, or both visits look
        // alike: ids 3, 5 and 8 give the pair 3 and 8.
        int[] recipes = [.. User.AccessoryRecipeList.GetAvailable().Select(static recipe => recipe.RecipeId)];
        int[] materials = [.. User.AccessoryMaterialList.All.Select(static material => material.Key)];
        Revisit(
            (static () => new AccessoryRecipeListSceneArgs(AccessoryCategory.Head), static () => new AccessoryRecipeListSceneArgs()),
            (() => new AccessoryRecipeConfirmSceneArgs(recipes[0]), () => new AccessoryRecipeConfirmSceneArgs(recipes[^1])),
            (() => new AccessoryMaterialUsesListSceneArgs(materials[0]), () => new AccessoryMaterialUsesListSceneArgs(materials[^1])),
            (() => new AccessoryMaterialUsesCharacterListSceneArgs(materials[0]), () => new AccessoryMaterialUsesCharacterListSceneArgs(materials[^1])),
            (() => new AccessoryCommonInfoPopupSceneArgs(recipes[0], AccessoryCommonInfoViewType.Book), () => new AccessoryCommonInfoPopupSceneArgs(recipes[^1], AccessoryCommonInfoViewType.TypeA)));
    }

    [Journey]
    public void Shops_profiles_and_help_show_nothing_of_the_visit_before() => Revisit(
        (static () => new ShopListSceneArgs(DefaultShopIds.GilShop), static () => new ShopListSceneArgs(DefaultShopIds.MedalShop)),
        (static () => new UserProfileSceneArgs(9001), static () => new UserProfileSceneArgs(ApplicationContext.Current.Uid)),
        (static () => new RelatedHelpListSceneArgs(1), static () => new RelatedHelpListSceneArgs(2)),
        (static () => new HelpPopupSceneArgs(101, isContactUs: true), static () => new HelpPopupSceneArgs(102, isContactUs: false)),
        (static () => new AccessoryMaterialDetailSceneArgs(1001), static () => new AccessoryMaterialDetailSceneArgs(1002)),
        (static () => new ColosseumDeckContentDeckEditSceneArgs(RoleType.Healer), static () => new ColosseumDeckContentDeckEditSceneArgs(RoleType.Fighter)),
        (static () => new GuildBattleDeckContentDeckEditSceneArgs(RoleType.Healer), static () => new GuildBattleDeckContentDeckEditSceneArgs(RoleType.Fighter)));

    private static void Revisit(params (Func<SceneArgsBase> Before, Func<SceneArgsBase> Then)[] scenes)
    {
        foreach (var (before, then) in scenes)
        {
            // The wanted look is taken before this pair's other arguments have touched the scene.
            // For First and Last the visits go Last, First, Last: one and two must differ, one and
            // three must be equal. Calling then() twice gives each visit arguments of its own.
            var newcomer = Visit(then());
            // If both looked the same, the equality below would hold even for a scene that ignored
            // its arguments.
            Assert.NotEqual(newcomer, Visit(before()));
            Assert.Equal(newcomer, Visit(then()));
        }
    }

    /// <summary>What stands on a scene, in no order.</summary>
    private static string Visit(SceneArgsBase args)
    {
        // Going through the menu makes sure the scene is left and opened again, even when the
        // visit before was to the same one.
        Open(new MenuSceneArgs());
        Reach("Menu");
        Open(args);
        Reach(args.SceneName);
        Wait(1.5f);
        var own = Places.ShownGraphics().Where(static graphic => TalmetSceneBase.GetCurrent(graphic) == Eyes.Scene);
        // Sorting takes away the order in which the graphics are found but keeps their number: A,
        // A, B differs from A, B. A text counts by its words, any other graphic by the name of its
        // object and not by the picture on it.
        var sight = string.Join('\n', own.Select(static graphic => graphic is Text text ? Proofreader.WordsOf(text) : graphic.SceneObject.Name).Order(StringComparer.Ordinal));
        // A popup is closed here, after it has been read. Other scenes are left when the next
        // visit opens the menu.
        if (args is IPopupSceneArgs)
        {
            Escape();
            Reach("Menu");
        }

        return sight;
    }
}
