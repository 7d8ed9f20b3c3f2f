/*
 * Keeps the comparison of second visits complete: a class of scene arguments that carries
 * something must have a row in one of the tables or stand in others under the reason why it has
 * none. The journey here opens no scene. It gathers the names known from both places, finds by
 * reflection the argument classes that hold something, and asks that the two sets of names be the
 * same. SaysSomething decides what holds something, and ways lists the classes at which its search
 * ends. Whoever adds, removes or empties an argument class has to change a table or others along
 * with it.
 */
using System.Reflection;
using Assets.Scripts.Areas.Battle.Scenes;
using Assets.Scripts.Areas.Quiz.Scenes;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scenes.Tutorial;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.GuildUnion.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.LoginBonus.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes.Popup;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    /// <summary>Arguments that have no row in the tables.</summary>
    private static readonly (string Reason, Type[] Arguments)[] others =
    [
        ("The scene is built anew for each visit.",
        [
            typeof(BlackListPopupSceneArgs),
            typeof(CharacterGetResultSceneArgs),
            typeof(ColosseumBattleResultSceneArgs),
            typeof(ColosseumBattleStartSceneArgs),
            typeof(ColosseumEnemyBattleSceneArgs),
            typeof(ColosseumPlayerBattleSceneArgs),
            typeof(CookingEatAnimationSceneArgs),
            typeof(FreeDropTradeConfirmPopupArgs),
            typeof(GachaCharacterDetailSceneArgs),
            typeof(GachaConfirmPopupSceneArgs),
            typeof(GachaEffectSceneArgs),
            typeof(GachaLotteryOmakeSceneArgs),
            typeof(GachaOpenMultiSceneArgs),
            typeof(GachaOpenSceneArgsFromGachaScene),
            typeof(GuildBattleFieldUserListSceneArgs),
            typeof(GuildBattleMoveFieldUserListSceneArgs),
            typeof(GuildBattleSceneArgs),
            typeof(LobbyRoomSceneArgs),
            typeof(MaintenancePopupSceneArgs),
            typeof(NewsShareSceneArgs),
            typeof(PaymentShopListSceneArgs),
            typeof(PaymentShopPurchaseConfirmSceneArgs),
            typeof(QuestBattleResultSceneArgs),
            typeof(QuestBattleSceneArgs),
            typeof(RagnarokBattleSceneArgs),
            typeof(SelectListPopupSceneArgs),
            typeof(SelectUserListPopupSceneArgs),
            typeof(SelfIntroductionSceneArgs),
            typeof(ShopAgeConfirmPopupSceneArgs),
            typeof(ShopPurchaseConfirmSceneArgs),
            typeof(ShopRestockPopupSceneArgs),
            typeof(ShopSellMaterialExecutePopupSceneArgs),
            typeof(TemporaryBattleSceneArgs),
            typeof(TotalLoginBonusSceneArgs),
            typeof(TrainingBattleSceneArgs),
            typeof(TutorialQuestBattleSceneArgs),
            typeof(UniqueShopSceneArgs),
            typeof(UserListSelectPopupArgs),
        ]),
        ("They say what the buttons do, and nothing that is seen.",
        [
            typeof(AccountDataBackupSceneArgs),
            typeof(AccountFederationSceneArgs),
            typeof(AccountTakeOverSceneArgs),
            typeof(BazaarSellMaterialSelectListSceneArgs),
            typeof(BreakupFriendsConfirmationPopupSceneArgs),
            typeof(ColosseumDeckSelectSceneArgs),
            typeof(CommonQuestDifficultySelectionPopupSceneArgs),
            typeof(CommonQuestSelectionSceneArgs),
            typeof(CookingDailyMissionSceneArgs),
            typeof(CookingGuildSelectSceneArgs),
            typeof(CreateGuildSceneArgs),
            typeof(DeckAccessoryAutoSetSceneArgs),
            typeof(DeckAccessoryTransitionPopupSceneArgs),
            typeof(DeckCharacterAutoSetSceneArgs),
            typeof(DeckCharacterRecommendSettingSceneArgs),
            typeof(EmotionSettingSceneArgs),
            typeof(GuildBattleEntrySceneArgs),
            typeof(GuildBattleRankingEventEntryPopupSceneArgs),
            typeof(GuildSearchConditionSceneArgs),
            typeof(GuildSettingsSceneArgs),
            typeof(GuildUnionInfomationSceneArgs),
            typeof(GuildUnionSearchNotGuildsSceneArgs),
            typeof(GuildUnionSearchSceneArgs),
            typeof(HelpFaqSceneArgs),
            typeof(HelpMailConfirmPopupSceneArgs),
            typeof(HelpMailPreopenPopupSceneArgs),
            typeof(IndependentRecommendGuildSceneArgs),
            typeof(IndependentRecommendQAScaleSceneArgs),
            typeof(InvitationTalkListSceneArgs),
            typeof(LobbyCreatingPopupSceneArgs),
            typeof(QuestDifficultySelectionPopupSceneArgs),
            typeof(QuestFriendJoiningSceneArgs),
            typeof(QuestRecommendedMatchingSceneArgs),
            typeof(QuestRoleSelectSceneArgs),
            typeof(QuestWorldMapSceneArgs),
            typeof(StampSettingSceneArgs),
            typeof(TrainingBattleGroupListSceneArgs),
        ]),
        ("There is only one thing of the kind to open it for.",
        [
            typeof(JobBoardCommandSkillDetailPopupSceneArgs),
            typeof(JobBoardLockPopupSceneArgs),
            typeof(JobBoardNextJobPopupSceneArgs),
            typeof(JobBoardOtherSkillPopupSceneArgs),
            typeof(ModeSkillDetailPopUpSceneArgs),
            typeof(QuizQuestionSceneArgs),
            typeof(QuizResultSceneArgs),
            typeof(QuizStartPopupSceneArgs),
        ]),
        ("A battle, a draw, a vote, a story or a lesson has to be under way, which journeys of their own play.",
        [
            typeof(AccessoryRemakeResultSceneArgs),
            typeof(BazaarBuyConfirmAndSubmitSceneArgs),
            typeof(CharacterEvolutionEffectSceneArgs),
            typeof(ColosseumBattleTargetConfirmSceneArgs),
            typeof(ColosseumFriendBattleCodeCreateSceneArgs),
            typeof(ColosseumRankingBattleMatchingSceneArgs),
            typeof(CommonQuestSelectionInvalidateQuestStatusPopupSceneArgs),
            typeof(CommonQuestSelectionMismatchRolePopupSceneArgs),
            typeof(CookingTopSceneArgs),
            typeof(GachaDetailSceneArgs),
            typeof(GachaItemOpenSceneArgs),
            typeof(GiftBoxRecieveItemListSceneArgs),
            typeof(GuildBattleResultSceneArgs),
            typeof(GuildBattleRewardListSceneArgs),
            typeof(GuildBattleTournamentTableSceneArgs),
            typeof(GuildUnionConfirmApplicationPopupSceneArgs),
            typeof(GuildUnionConfirmRemoveGuildPopupSceneArgs),
            typeof(InitialRoleSelectionSceneArgs),
            typeof(JobReleaseSceneArgs),
            typeof(LastOrderMissionClearPopupSceneArgs),
            typeof(QuestBattleResultRankUpPopupSceneArgs),
            typeof(ScenarioMovieSceneArgs),
            typeof(ScenarioPlayerSceneArgs),
            typeof(TutorialBattleMovieSceneArgs),
            typeof(TutorialDeckCharacterSelectSceneArgs),
            typeof(TutorialDeckSelectSceneArgs),
            typeof(TutorialGuildBattleMovieSceneArgs),
            typeof(TutorialTicketQuestMovieSceneArgs),
        ]),
        ("A journey of its own opens it a second time.", [typeof(AddRoomMemberSceneArgs)]),
        ("They come on the way home, day by day.",
        [
            typeof(BeginnerLoginBonusSceneArgs),
            typeof(ComebackLoginBonusSceneArgs),
            typeof(ContinuousLoginBonusSceneArgs),
            typeof(LimitedTimeLoginBonusSceneArgs),
            typeof(LoginBonusSceneArgs),
        ]),
        ("They are part of other scenes.",
        [
            typeof(BackgroundSceneArgs),
            typeof(CampFooterContextMenuSceneArgs),
            typeof(EmptySceneArgs),
            typeof(GachaBackgroundSceneArgs),
            typeof(GuildTopSceneArgs),
            typeof(NaviCharaCampSceneArgs),
            typeof(OverlaySceneArgs),
            typeof(QuestCampSceneArgs),
        ]),
    ];

    /// <summary>Classes that every way to a scene or popup begins with.</summary>
    private static readonly Type[] ways = [typeof(SceneArgsBase), typeof(SolvaneSceneArgsBase), typeof(PopupSceneArgsBase<>), typeof(PopupSceneArgsBase), typeof(DialogPageSceneArgsBase)];

    /// <summary>
    /// A table counts for the check below only if it is named here; a row in a table left out would
    /// be reported as unknown. The types come from Openings.Add, which takes T from what the lambda
    /// returns, so a row has to return its own class: one typed as SceneArgsBase would be entered
    /// under that name. The array is built at each read, so it takes the tables as they are when
    /// the journey runs and not while the static fields of the class are still being set.
    /// </summary>
    private static Openings[] Tables => [companions, parties, skills, accessories, workshop, shops, town, news, friends, duels, guilds, kitchen, quests];

    /// <summary>
    /// Fails in two directions, so the lists can neither fall behind the argument classes nor
    /// outlive them. A new class with a property needs a row, or a place in others under a reason
    /// that is true of it. The reasons are there for the reader: the check uses only the types
    /// beside them.
    /// </summary>
    [Journey(Traveller.Stranger)]
    public void Every_scene_that_is_opened_for_something_is_compared()
    {
        // Joins the types of the tables with those of others and keeps their simple names, without
        // namespace, just as is done for the classes found by reflection below. Both sides have to
        // be named in the same way, or the comparison would report the same class twice, once as
        // missing and once as left over. A name that occurs more than once does no harm, since
        // Except works on sets.
        var known = Tables.SelectMany(static table => table.Arguments).Concat(others.SelectMany(static group => group.Arguments)).Select(static type => type.Name);
        // Looks through the whole assembly in which SolvaneSceneArgsBase lives, whether a class is
        // public or not. Abstract classes are left out because nobody can open a scene with them;
        // what they hold is still found through the classes derived from them. IsSubclassOf is
        // false for SceneArgsBase itself. Classes without anything of their own to say drop out
        // here and need no entry.
        var arguments = typeof(SolvaneSceneArgsBase).Assembly.GetTypes()
            .Where(static type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(SceneArgsBase)) && SaysSomething(type))
            .Select(static type => type.Name)
            .ToArray();
        // What is left over are argument classes that hold something but are neither in a table
        // nor in others. This fails as soon as someone adds such a class, or gives a first
        // property to one that had none.
        Assert.Empty(arguments.Except(known));
        // The other way round, what is left over are entries that no longer belong: the class has
        // become abstract, has lost its last field, or no longer derives from SceneArgsBase.
        // Without this check others could go on giving reasons for classes that need none.
        Assert.Empty(known.Except(arguments));
    }

    /// <summary>
    /// Climbs from the class to its bases until one declares a non-public instance field, which
    /// includes the hidden field behind an auto-property. DeclaredOnly keeps each step to one
    /// class, and the climb is needed because reflection does not list a base's private fields for
    /// a derived class. An empty class below one with a property gives true at the second step; an
    /// empty class right below PopupSceneArgsBase gives false. The test against ways comes first,
    /// so fields of the common bases do not count. A closed generic is turned into its definition,
    /// since PopupSceneArgsBase&lt;&gt; is listed open. SceneArgsBase is in ways, so BaseType is
    /// not null here.
    /// </summary>
    private static bool SaysSomething(Type type) =>
        !ways.Contains(type.IsGenericType ? type.GetGenericTypeDefinition() : type)
        && (type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Length > 0 || SaysSomething(type.BaseType!));
}
