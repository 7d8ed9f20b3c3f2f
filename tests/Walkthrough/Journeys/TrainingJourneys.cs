/*
 * Plays training lessons from the ways that lead to them: home, the menu, an event quest, and a
 * start by id. Challenge brings a lesson of the open list up to its begin button, the journey taps
 * begin, and ReadVictory or AwaitDefeat sees it to its end. Fights are decided through Strike,
 * which alters the battle on the server, while Field shows what the client has learnt of it. A
 * change made by Strike therefore has to be awaited on the client before it is checked.
 */
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Presenters;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Server;
using Solvane.Server.Battles;

namespace Walkthrough;

internal sealed class TrainingJourneys : Journeys
{
    private const float LongestBattle = 240;
    private const int LanternThief = 3002;

    /// <summary>
    /// Fails with a description of the screen when no battle runs, which tells more than a null
    /// reference would.
    /// </summary>
    private static TrainingBattleField Field => TrainingBattleField.Current ?? throw new InvalidOperationException($"No training battle runs; the player sees {Eyes.Describe()}.");

    /// <summary>
    /// True from the moment a tapped skill is queued until it has been carried out, or dropped.
    /// </summary>
    private static bool IsSkillWaiting => Field.CurrentPlayer.CommandSkills.Any(static skill => skill.WaitingMode.Value.IsWaiting());

    [Journey]
    public void A_lesson_is_read_won_and_pays()
    {
        // Set before the lesson and checked at the end: a lesson has its own auto setting and must
        // leave that of quests alone.
        QuestBattleUser.IsAuto = true;
        Until(static () => Offers("training"));
        Look();
        Tap("training");
        See("TrainingBattleGroupList");
        Tap(The<TrainingBattleGroupUnitPresenter>());
        See("TrainingBattleList");
        Challenge(0);
        Look("waiting");
        Tap("hint");
        See("OkCancelPopUp");
        Tap("ok");
        Tap("begin");
        // The battle stays suspended until the server has let it begin, so the skill is tapped
        // after that.
        Until(static () => !Field.IsSuspend.Value);
        Tap("skill1");
        Watch("fighting", 4);
        Until(static () => !IsSkillWaiting, 30);
        // Each enemy loses exactly the Hp it has left. The enemies are copied into an array first,
        // so those that fall can't disturb the walk through them.
        Strike(static field => Array.ForEach([.. field.Simulation.Enemies], static enemy => enemy.Hurt(enemy.Hp, null, HpParameterChangeReason.Attack)));
        ReadVictory();
        Read("小燈芯×3");
        Look();
        Escape();
        Tap("next");
        See("TrainingBattleList");
        Read("完成 1/4");
        Escape();
        Reach("TrainingBattleGroupList");
        Tap(All<TrainingBattleGroupUnitPresenter>()[1]);
        See("TrainingBattleList");
        Read("打斷必殺技");
        // The second group lists four lessons and five rewards, one more reward than there are
        // lessons.
        Assert.Equal((4, 5), (All<TrainingBattleUnitPresenter>().Length, All<TrainingBattleRewardPresenter>().Length));
        Hold(All<TrainingBattleRewardPresenter>()[1].LongPointerDownTrigger);
        See("SolvaneObjectSimpleDetailPopup");
        Escape();
        Escape();
        Reach("TrainingBattleGroupList");
        Escape();
        Reach("HomeMain");

        // Lessons begin without it, quests as they always did.
        Assert.True(QuestBattleUser.IsAuto);
    }

    [Journey]
    public void The_last_lesson_of_a_group_brings_its_prize()
    {
        // Settles the four lessons of the first group and three of the second, which leaves the
        // fourth, index 3 in the list, to complete the group.
        OnServer(player => Array.ForEach([101, 102, 103, 104, 201, 202, 203], id => Server.Get<TrainingHall>().Settle(player, id, isWon: true)));
        Open(new MenuOtherSceneArgs());
        Reach("MenuOther");
        Tap("訓練戰鬥");
        Reach("TrainingBattleGroupList");
        Tap(All<TrainingBattleGroupUnitPresenter>()[1]);
        See("TrainingBattleList");
        Challenge(3);
        Tap("begin");
        // Fills the player's Tp on the server, so the great skill can be used without fighting for
        // it.
        Strike(static field => field.Seat.Player.Tp = 100);
        Wait(20);
        Tap("萬燈一刀");
        Until(static () => Field.Visual.PlayingTimelines.Any(static timeline => timeline.RequirePause), 20);
        Film("great-skill", 6, 0.8f);
        // Both the timeline and the pause it asked for have to be over before the next skill is
        // tapped.
        Until(static () => !Field.Visual.HasPlayingTimeline.Value && !Field.IsPaused.Value, 20);
        Tap("skill1");
        Until(static () => IsSkillWaiting, 30);
        // The enemies fall while skill1 is still waiting. The wait must end before the client
        // counts the battle as over, which the assertion below pins down.
        Strike(static field => Array.ForEach([.. field.Simulation.Enemies], static enemy => enemy.Hurt(enemy.Hp, null, HpParameterChangeReason.Attack)));
        Until(static () => !IsSkillWaiting);
        Assert.False(Field.IsClearOrGameOver.Value);
        ReadVictory();
        Tap("next");
        See("TrainingBattleRewardPopup");
        Tap("ok");
        See("TrainingBattleGroupList");
        TapFooter("home");
        Reach("HomeMain");
        // With no lesson left to win, the home screen stops offering training.
        Assert.False(Offers("training"));
    }

    [Journey]
    public void Who_gives_up_tries_again_until_there_is_no_such_lesson()
    {
        Open(new EventQuestSelectionSceneArgs(withFetch: true));
        Reach("EventQuestSelection");
        Tap("紙神將的試煉");
        See("EventQuestDifficultySelection");
        Tap("training");
        Reach("TrainingBattleList");
        Challenge(0);
        Escape();
        Look("menu");
        Tap("retire");
        See("OkCancelPopUp");
        Tap("cancel");
        Reach("TrainingBattle");
        Tap("menu");
        GiveUp();
        Look("lost");

        Tap("retry");
        AwaitStart();
        Tap("begin");
        // Leaves so little time on the server's clock that the lesson is lost by running out of
        // it; the other two defeats here come from giving up and from the fall of the players.
        Strike(static field => field.Simulation.TimeLeft = 1500);
        AwaitDefeat();
        Tap("back");
        See("TrainingBattleList");

        Challenge(1);
        Tap("begin");
        Strike(static field => Array.ForEach([.. field.Simulation.Players], static player => player.Hurt(player.Hp, null, HpParameterChangeReason.Attack)));
        AwaitDefeat();
        // Emptied after the defeat, so the lesson is known to the client but gone from the server
        // when retry asks for it. The player is told and sent back to the groups.
        Server.Get<TrainingTables>().TrainingLesson = [];
        Tap("retry");
        See("OkCancelPopUp");
        Tap("ok");
        Reach("TrainingBattleGroupList");
        Tap(The<TrainingBattleGroupUnitPresenter>());
        Reach("TrainingBattleList");
    }

    [Journey]
    public void A_lesson_goes_on_after_a_cut_and_ends_with_its_server()
    {
        Open(new TrainingBattleSummaryPopupSceneArgs());
        Pass("TrainingBattleSummaryPopup");
        Escape();
        Reach("HomeMain");
        new TrainingBattleStarter().StartBattle(103).Subscribe();
        Pass("TrainingBattle");
        Film("opening", 8, 0.25f);
        AwaitStart();
        Tap("begin");
        // Cuts the battle's connection. Input must be closed at once and open again by itself,
        // without a tap from the player.
        Cut(Field.ServiceInvoker.Channel);
        Assert.False(Field.IsInteractive.Value);
        Until(static () => Field.IsInteractive.Value);
        Assert.True(Offers("auto"));
        Tap("skill1");
        var (left, enemy) = (Field.RemainTime.Value, Field.Enemies.Members[0]);
        // Time running down and an enemy losing Hp together show that the battle itself goes on,
        // and not just the screen.
        Until(() => Field.RemainTime.Value < left && enemy.CurrentHp.Value < enemy.MaxHp.Value, 30);

        ExpectError("FieldNotFoundException");
        LoseServer(3);
        See("OkCancelPopUp");
        Tap("ok");
        ComeHome();
    }

    [Journey]
    public void Whoever_is_called_into_a_lesson_stands_there_like_the_others()
    {
        Open(new TrainingBattleGroupListSceneArgs(null));
        Reach("TrainingBattleGroupList");
        Tap(The<TrainingBattleGroupUnitPresenter>());
        See("TrainingBattleList");
        Challenge(0);
        Tap("begin");
        Until(static () => !Field.IsSuspend.Value);
        // Counted before the summons, so the check asks for one gauge more than there were.
        var standing = All<EnemyBattleMemberFieldUIPresenter>().Length;

        // Summoned on the server, as a skill would do it, so the client has to add the newcomer
        // from what it is sent.
        Strike(static field => field.Simulation.Enemies.First().Summon(LanternThief));

        Until(() => All<EnemyBattleMemberFieldUIPresenter>().Length == standing + 1, 10, "the gauge of a fourth enemy");
        Look("called");
    }

    /// <summary>Goes into a lesson of the list, up to where the player has to start it.</summary>
    private static void Challenge(int index)
    {
        // The index counts from 0 in the order of the list, which has to be open already.
        Tap(All<TrainingBattleUnitPresenter>()[index].TrainingBattleStartButton);
        Agree();
        AwaitStart();
    }

    private static void AwaitStart()
    {
        Reach("TrainingBattle");
        // The scene is there before the lesson can be started, so the begin button is awaited
        // separately and for longer.
        Until(static () => Offers("begin"), 30);
        Wait(1);
    }

    private static void GiveUp()
    {
        Tap("menu");
        Tap("retire");
        Agree();
        AwaitDefeat();
    }

    private static void AwaitDefeat()
    {
        Until(static () => Offers("retry"), 30);
        Wait(1);
    }

    private static void ReadVictory()
    {
        // The end of the battle, the clear button and the result come one after another; the first
        // may take as long as a whole battle, since the last blow isn't necessarily struck yet.
        Until(static () => Field.IsClearOrGameOver.Value, LongestBattle);
        Until(static () => Offers("clear"), 30);
        Wait(1);
        Tap("clear");
        Reach("TrainingBattleResult");
        Wait(2);
    }

    /// <summary>
    /// Finds the server's battle by the id the client holds, so a lesson has to be running. The
    /// work is handed to the field's own Do instead of being run directly on it.
    /// </summary>
    private void Strike(Action<TrainingField> work)
    {
        var field = Server.Get<BattleFields>().Find<TrainingField>(Field.BattleFieldId)!;
        field.Do(() => work(field));
    }
}
