/*
 * Leads from a tutorial quest's id into its battle: the master data is fetched, a main loop is
 * built from it and started, its field gets the join result, and the battle scene opens on that
 * field. Subclasses change just how the loop is made, through CreateLoopAsync.
 */
using Solvane.Quorin.Areas.Battle.Scenes.Tutorial;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.SceneArgs;

/// <summary>Fetches one of the tutorial's quests and leads into its battle.</summary>
public class TutorialQuestStarter(int tutorialQuestId)
{
    /// <summary>The quest that stands in for a main one at a step of the tutorial.</summary>
    public static TutorialQuestStarter For(MainTutorialStatus status, RoleType role) => new(QuestTutorialConstants.GetTutorialQuest(status, role));

    public IObservable<bool> StartQuest(LoadingDisplay? loadingDisplay)
    {
        // Happens on the call itself, while the steps below wait for a subscriber and for the
        // loop.
        TutorialQuestBattleField.ClearForTutorial();
        return CreateLoopAsync().SelectMany(loop =>
        {
            // The loop runs and the field is joined before navigation, because the scene builds
            // its views around a field that is already filled.
            loop.Run();
            loop.BattleField.OnAfterStart(loop.CreateJoinResult());
            return NavigationService.Current.NavigateAsync(new TutorialQuestBattleSceneArgs(loop.BattleField, loadingDisplay), SceneStackOperation.Clear);
        }).Select(static _ => true);
    }

    protected virtual IObservable<TutorialQuestBattleFieldMainLoop> CreateLoopAsync() =>
        new SolvaneClient().TutorialQuest.GetTutorialQuestMasterAsync(tutorialQuestId).Select(static master => new TutorialQuestBattleFieldMainLoop(master));
}

/// <summary>For trying one skill against another: everybody fights by themselves, never short of MP, at any speed.</summary>
/// <param name="autoInterval">In seconds.</param>
public sealed class DebugTutorialQuestStarter(int playerSkillId, int enemySkillId, double timerRate, float autoInterval) : TutorialQuestStarter(0)
{
    /// <summary>
    /// The id 0 given to the base goes unused, since this override asks by skill ids. Both rates
    /// are set before the loop is passed on, and so before Run.
    /// </summary>
    protected override IObservable<TutorialQuestBattleFieldMainLoop> CreateLoopAsync() => new SolvaneClient().TutorialQuest
        .GetDebugTutorialQuestMasterAsync(playerSkillId, enemySkillId)
        .Select(master => new TutorialQuestBattleFieldMainLoop(master, (player, loop) => new DebugTutorialPlayer(player, loop, autoInterval)))
        .Do(loop => loop.GlobalTimeCounter.Rate = loop.InteractiveTimeCounter.Rate = timerRate);

    private sealed class DebugTutorialPlayer(TutorialQuestPlayerMasterResponse questPlayer, TutorialQuestBattleFieldMainLoop mainLoop, float autoInterval)
        : TutorialPlayer(questPlayer, mainLoop)
    {
        public override bool IsAuto => true;

        /// <summary>
        /// One recovery is worth the whole gauge.
        /// </summary>
        protected override float MpRecoveryValue => MaxMp;

        /// <summary>
        /// Seconds to milliseconds: 1.5 becomes 1500.
        /// </summary>
        protected override double AutoIntervalMilliseconds => autoInterval * 1000;

        /// <summary>
        /// Takes the first usable skill, or null when there is none.
        /// </summary>
        protected override TutorialCommandSkill? Choose(TutorialCommandSkill[] usable) => usable.FirstOrDefault();
    }
}
