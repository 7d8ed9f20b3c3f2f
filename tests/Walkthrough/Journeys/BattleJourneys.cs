/*
 * Fights quests against the test's own server and checks both what the screen offers and what the
 * client's Battle holds. StartQuest and ReachWave lead into the fight, PlayQuestUntil plays on to
 * a condition, and WinQuest carries it through to the end. For states that a fight seldom brings
 * by itself, Meddle changes the server's simulation directly, while Cut and LoseServer break the
 * connection. Many journeys keep the Battle of the start in a local, so that they can wait for its
 * disposal or prove that a reconnection did not replace it.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.UI;
using Solvane.Server;
using Solvane.Server.Battles;

namespace Walkthrough;

/// <summary>Quest battles, from the moment the party sets out.</summary>
internal sealed class BattleJourneys : Journeys
{
    private const int FirstQuest = 101010102;
    private const int CatChase = 101010503;
    private const int StoneLion = 101010602;
    private const int PlainEvent = 10101;
    private const int OpenEvent = 10201;
    private const int Chase = 10301;
    private const int Trial = 10401;
    private const int Poison = 4007010;
    /// <summary>
    /// The item that an offer to continue counts: one more of it raises LeftContinueItemCount by
    /// one.
    /// </summary>
    private const int Incense = 200;

    [Journey(Traveller.Beginner)]
    public void A_first_battle_is_won()
    {
        StartQuest(FirstQuest);
        // The last wait asks whether this very battle is disposed, so it is held here and not
        // looked up again.
        var battle = Battle;
        Film("arrival", 5, 0.5f);
        ReachWave(1);
        Wait(1);
        Look("wave1");
        Tap("skill1");
        Film("skill", 5, 0.3f);
        FightOnAuto();
        PlayQuestUntil(() => battle.IsWaveChanging.Value);
        Film("onward", 5, 0.6f);
        ReachWave(2);
        Look("boss");
        Film("auto", 5, 1);
        PlayQuestUntil(battle.IsBattleWinning);
        Film("victory", 5, 1.1f);
        Until(() => Offers("understood"));
        Wait(1);
        Look("won");
        PlayQuestUntil(() => battle.IsDisposed);
    }

    [Journey]
    public void The_stone_lion_is_talked_to_before_and_after_the_fight()
    {
        StartQuest(StoneLion);
        var battle = Battle;
        FightOnAuto();
        Look("wave1");
        Until(() => battle.IsEpisodeTime.Value, 120);
        Film("episode", 5, 0.3f);
        Read("找到了！肚子會發光的石獅。");
        Assert.False(HasSpoken(), "The whole line should have its place before it is spoken.");
        Until(HasSpoken);
        Look("line");
        // An episode can't be paused.
        Assert.False(Offers("pause"));
        PlayQuestUntil(static () => Shows("把燈吐出來！") && HasSpoken());
        Look("outcry");
        PlayQuestUntil(() => !battle.IsEpisodeTime.Value);
        Film("ready", 5, 0.4f);
        ReachWave(2);
        Watch("lion", 1);
        // Auto was switched on before the episode and must still be on after it.
        Assert.True(battle.CurrentPlayer.IsAuto.Value);
        // The lion speaks this line while it is still alive, so the line is awaited before its
        // death.
        PlayQuestUntil(static () => Shows("肚子……好亮……"));
        Assert.Contains(battle.CurrentWave.Value.Bosses, static boss => !boss.IsDead);
        PlayQuestUntil(() => battle.CurrentWave.Value.Bosses.All(static boss => boss.IsDead));
        Film("fall", 5, 0.8f);
        // The fight has ended in the middle of the skills' waiting times. No button may keep a
        // countdown standing at 0, and no skill may still count as waiting.
        Assert.DoesNotContain(All<CommandSkillButtonPresenter>().SelectMany(static button => button.GetComponentsInChildren<UIImageNumber>()), static countdown => countdown.Number == 0);
        Assert.DoesNotContain(battle.CurrentPlayer.CommandSkills, static skill => skill.WaitingMode.Value.IsWaiting());
        Until(static () => Shows("跑不動了。牠的腿又麻了。") && HasSpoken(), 30);
        Look("after");
        PlayQuestUntil(() => Offers("understood"));
        Wait(1);
        Look("tips");
        WinQuest();
    }

    [Journey]
    public void A_boss_runs_away_and_is_caught_three_waves_later()
    {
        StartQuest(Chase, QuestDifficulty.None);
        var battle = Battle;
        FightOnAuto();
        // The escape is filmed during the change after the first wave; the loop then follows the
        // party through waves 3 and 4.
        PlayQuestUntil(() => battle.IsWaveChanging.Value);
        Film("escape", 5, 0.3f);
        for (var wave = 3; wave <= 4; wave++)
        {
            PlayQuestUntil(() => battle.CurrentWave.Value.WaveNo == wave);
            Wait(1.5f);
            Film($"wave{wave}", 5, 0.5f);
        }

        WinQuest();
    }

    [Journey]
    public void A_beaten_boss_jumps_off_and_lands_in_the_next_wave()
    {
        StartQuest(CatChase);
        var battle = Battle;
        FightOnAuto();
        // The wave's number changes before the wave is ready to be fought, which leaves time to
        // film the jump and the landing before ReachWave.
        PlayQuestUntil(() => battle.CurrentWave.Value.WaveNo == 3);
        Film("jump", 5, 0.5f);
        Film("landing", 5, 0.7f);
        ReachWave(3);
        // The boss that jumped must not leave its old view behind beside the new one.
        Assert.Single(All<EnemyPresenter>(), static view => view.Member.EnemyType.IsBoss());
        WinQuest();
    }

    [Journey(Traveller.Beginner)]
    public void The_examiner_tries_every_ailment()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        HashSet<int> seen = [];
        // The fight runs for at most 100 rounds of about a second. Healing comes first in each
        // round to keep the party alive, and the ids are gathered as they come because ailments
        // wear off again.
        for (var second = 0; second < 100 && !battle.IsClearOrGameOver.Value; second++)
        {
            HealAll();
            Wait(1);
            seen.UnionWith(battle.AllMembers().SelectMany(static member => member.StatusEffect.StatusEffects).Select(static effect => effect.StatusEffectId));
            // True at 11, 23 and so on up to 95, which gives eight films, named after12s to
            // after96s.
            if (second % 12 == 11)
            {
                Watch($"after{second + 1}s");
            }
        }

        Assert.True(seen.Count >= 15, $"Only these came: {string.Join(", ", seen)}");
    }

    [Journey]
    public void One_who_falls_stands_up_once_and_then_gives_up()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var (battle, offer) = (Battle, Battle.User.Continue);
        ReachWave(1);
        // Read before the fall, so that the use of exactly one item and one continue can be shown
        // afterwards.
        var (potions, continues) = (offer.LeftContinueItemCount.Value, offer.LeftContinueCount.Value);
        FellParty();
        Until(() => offer.IsContinueVisible.Value);
        Wait(2);
        Look("down");
        Tap("fallen1");
        Film("rise", 5, 0.3f);
        Until(() => !offer.IsContinueVisible.Value);
        Assert.Equal((potions - 1, continues - 1), (offer.LeftContinueItemCount.Value, offer.LeftContinueCount.Value));
        Assert.False(battle.CurrentPlayer.Player.Value.IsDead);

        // The second time the offer is declined, and the battle must end as a defeat.
        FellParty();
        Tap("giveUp");
        See("OkCancelPopUp");
        Tap("ok");
        Until(() => battle.IsClearOrGameOver.Value);
        Film("defeat", 5, 0.6f);
        Assert.False(battle.IsBattleWinning());
        Until(() => battle.IsDisposed);
        Reach("QuestBattleResult");
    }

    [Journey]
    public void One_who_has_fallen_stands_up_while_the_battle_is_halted()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        FellParty();
        // The offer has to be usable before the halt, because it is taken up while the battle
        // stands still.
        Until(() => battle.User.Continue.CanItemContinue.Value);
        Tap("pause");
        Tap("halt");
        Read("戰鬥暫停中");
        Tap("fallen1");
        Until(() => !battle.User.Continue.IsContinueVisible.Value);
        Look("up");
        // Standing up must not set the clock going: it shows the same time three seconds later and
        // moves only after "resume".
        var left = battle.RemainTime.Value;
        Wait(3);
        Assert.Equal(left, battle.RemainTime.Value);
        Tap("resume");
        Until(() => battle.RemainTime.Value < left);
    }

    [Journey]
    public void An_offer_to_continue_runs_out()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        FellParty();
        // Uses up part of the offer. Without this wait, the 28 to 30 seconds found after the
        // reconnection could be the old count still running.
        Wait(10);

        // Whoever comes back has the whole time again, and all that they own by now.
        var sticks = battle.User.Continue.LeftContinueItemCount.Value;
        // The client isn't told of this gift by the journey; the count can rise only through what
        // the reconnection brings.
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.ConsumableItem, Incense, 1)));
        Cut(battle.ServiceInvoker.Channel!);
        Until(() => battle.IsInteractive.Value);
        Assert.InRange(battle.User.Continue.ContinueLeftSeconds.Value, 28, 30);
        Assert.Equal(sticks + 1, battle.User.Continue.LeftContinueItemCount.Value);
        Tap("giveUp");
        // The question stays unanswered on purpose: the offer has to run out beneath the open
        // popup and end the battle all the same.
        Reach("OkCancelPopUp");
        Until(() => battle.IsClearOrGameOver.Value, 40);
        Assert.InRange(battle.User.Continue.ContinueLeftSeconds.Value, 0, 1);
        Pass("QuestBattle");
        Until(() => battle.IsDisposed);
    }

    [Journey]
    public void The_time_runs_out_while_the_menu_is_open()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        // Shortens the battle on the server so that its end comes while the menu is open.
        Meddle(static field => field.Simulation.TimeLeft = 6000);
        Tap("pause");
        Until(() => battle.IsClearOrGameOver.Value, 10);
        // Running out of time is no victory, and the open menu must no longer offer to retire.
        Assert.False(battle.IsBattleWinning() || Offers("retire"));
        Watch("over", 1.5f);
        Assert.Equal(TimeSpan.Zero, battle.RemainTime.Value);
        Until(() => battle.IsDisposed);
    }

    [Journey]
    public void Companions_win_for_one_who_has_fallen()
    {
        StartQuest(StoneLion);
        var battle = Battle;
        FightOnAuto();
        // The second wave has to be there first, because the change below is made to the first
        // enemy present.
        ReachWave(2);
        Meddle(static field =>
        {
            // The healer too, who would raise the player.
            foreach (var player in field.Simulation.Players.Where(static player => player.Uid == Uid || player.Loadout.Role == RoleType.Healer))
            {
                // A blow as large as the remaining Hp, so it fells whoever receives it.
                player.Hurt(player.Hp, null, HpParameterChangeReason.Attack);
            }

            field.Simulation.Enemies.First().Hp = 1;
        });
        // The offer to continue is left alone: the companions finish the lion, which has 1 Hp
        // left, and the closing episode must play though the player is still down.
        Until(() => Offers("giveUp"));
        Until(static () => Shows("跑不動了。牠的腿又麻了。") && HasSpoken(), 30);
        Assert.True(battle.CurrentPlayer.Player.Value.IsDead);
        Look("episode");
        WinQuest();
    }

    [Journey]
    public void The_host_slows_down_halts_and_retires()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        Tap("speed");
        Until(() => battle.BattleSpeedType.Value == BattleSpeedType.x1);
        // The chosen speed is also kept outside this battle, with the user's settings.
        Assert.Equal(BattleSpeedType.x1, QuestBattleUser.BattleSpeedType);

        Tap("pause");
        Wait(0.5f);
        Look("menu");
        Tap("halt");
        Read("戰鬥暫停中", 20);
        Look("halted");
        // Taken only once the halt is shown, since the clock runs on until then.
        var left = battle.RemainTime.Value;
        Wait(5);
        Assert.Equal(left, battle.RemainTime.Value);
        Tap("resume");
        Until(() => battle.RemainTime.Value < left, 3);

        Escape();
        Tap("retire");
        See("OkCancelPopUp");
        Tap("ok");
        Until(() => battle.IsDisposed);
        Reach("QuestBattleResult");
        Wait(2);
        Look("retired");
    }

    [Journey]
    public void A_neighbour_joins_while_the_party_waits()
    {
        StartQuest(OpenEvent, QuestDifficulty.None, allowBreakIn: true);
        var battle = Battle;
        Until(() => battle.Rendezvous.IsVisible.Value);
        Wait(0.5f);
        Look("waiting");
        battle.CurrentPlayer.RequestEmote(User.UserEmotionList.All[2]);
        Until(() => People() == 2);
        Film("join", 5, 0.5f);
        // With the neighbour there, the party must be four strong and the wait open to extension
        // before "begin" is tapped.
        Until(() => battle.Players.Members.Count == 4 && battle.Rendezvous.CanExtendWaitForStart.Value && Offers("begin"));
        // Two taps in a row must lengthen the wait and not start the fight: the rendezvous stays
        // visible with more than 20 seconds left.
        TapTwice("begin");
        Until(() => battle.Rendezvous.WaitForStartSeconds.Value > 20);
        Wait(1);
        Assert.True(battle.Rendezvous.IsVisible.Value);
        Look("extended");
        Tap("begin");
        ReachWave(1);
        // So much time left proves that the tap began the battle and not the end of the wait.
        Assert.True(battle.Rendezvous.WaitForStartSeconds.Value > 20);
        WinQuest();
    }

    [Journey]
    public void The_player_breaks_into_a_battle_and_inherits_it()
    {
        var deck = User.DeckManager.GetCurrentDeck();
        // Takes the first recommended room, so the server must have at least one open battle; an
        // empty list fails here.
        var room = Await(new SolvaneClient().Quest.GetRecommendedMatchingAsync(deck.RoleType))[0];
        const QuestStartType way = QuestStartType.FromRandomMatching;
        // The join is registered with the server before the starter enters the room, with the same
        // way of starting for both.
        Await(new SolvaneClient().Quest.CheckApAndRegisterQuestBattleExecutingAsync(room.HostUid, room.QuestId, room.Difficulty, way, null, null));
        new QuestSelectedJoinStarter(deck.RoleType, deck.DeckId, way, room.RoomId, room.HostingEndPoint).StartQuest(null).Subscribe();
        Reach("QuestBattle");
        Film("arrival", 5, 0.5f);
        Until(() => Battle.IsJoinCompleted.Value && Battle.State.Value == QuestBattleFieldState.Battle);
        Assert.False(Battle.IsHostPlayer);
        Assert.True(People() > 1);
        Look("joined");

        var people = People();
        // Withdraws the host on the server. The player must then be master of the battle, though
        // not its host when joining.
        Meddle(static field => field.Withdraw(field.Simulation.Players.First(player => player.Uid == field.Battle.HostUid)));
        Until(() => People() < people);
        Assert.True(Battle.User.IsMaster);
        Watch("hostGone", 1);

        // Without the host the boss would often win.
        Meddle(static field => Array.ForEach([.. field.Simulation.Players], static player => player.Status.Attack *= 10));
        WinQuest();
    }

    [Journey]
    public void A_cut_connection_is_mended_without_leaving_the_field()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        Wait(1);
        Cut(battle.ServiceInvoker.Channel!);
        // Input has to be blocked as soon as the connection is cut, without a wait in between.
        Assert.False(battle.IsInteractive.Value);
        Until(() => battle.IsInteractive.Value);
        Wait(1);
        // The same object shows that the field was kept and not entered anew.
        Assert.Same(battle, Battle);
        WinQuest();
    }

    /// <param name="isTalking">The battle's talk is being entered; else its field is being built.</param>
    [Journey(Traveller.Veteran, true)]
    [Journey(Traveller.Veteran, false)]
    public void A_connection_that_is_cut_on_the_way_into_a_battle_costs_nothing(bool isTalking)
    {
        StartQuest(Trial, QuestDifficulty.None);
        ReachWave(1);
        using var isBack = new ManualResetEventSlim();
        var isHeld = false;
        // Holds the first call for the latest messages and then removes itself, so later calls
        // pass freely. It must be in place before the rejoin starts. The wait ends after 30
        // seconds even if the journey fails before it opens the gate.
        Mishaps.Omen = call =>
        {
            if (call == "GetLatestMessagesAsync")
            {
                (Mishaps.Omen, isHeld) = (null, true);
                isBack.Wait(TimeSpan.FromSeconds(30));
            }
        };
        new QuestRejoinStarter(Battle.BattleFieldId, Battle.ServiceInvoker.Channel!.EndPoint).StartQuest(null).Subscribe();
        Until(() => isHeld);
        // When the talk is not the point, the gate opens at once and the cut comes later, after
        // the join's result has arrived.
        if (!isTalking)
        {
            isBack.Set();
            Until(static () => Battle.JoinResult is not null);
        }

        // The rejoin can have a channel of its own, so it is looked up only now.
        var channel = Battle.ServiceInvoker.Channel!;
        Cut(channel);
        Until(() => channel.IsConnected.Value);
        Wait(0.5f);
        // Opened only after the channel is connected again, so a held call goes on over the mended
        // connection. If the gate is already open, this changes nothing.
        isBack.Set();
        Reach("QuestBattle");
        Until(static () => Battle.IsInteractive.Value && Battle.IsJoinCompleted.Value);
        WinQuest();
    }

    [Journey]
    public void A_connection_that_is_cut_during_a_great_skill_holds_nobody_up()
    {
        StartQuest(Trial, QuestDifficulty.None);
        var battle = Battle;
        ReachWave(1);
        FightOnAuto();
        // The condition also acts: each time it is asked, it fills everybody's Tp, so that the
        // fighters on auto soon use a great skill. It ends when a timeline is playing that needs
        // the battle paused.
        Until(
            () =>
            {
                Meddle(static field => Array.ForEach([.. field.Simulation.Players], static player => player.Tp = player.Status.MaxTp));
                return battle.Visual.PlayingTimelines.Any(static timeline => timeline.RequirePause);
            },
            60);
        Cut(battle.ServiceInvoker.Channel!);
        Until(() => !battle.Visual.HasPlayingTimeline.Value);
        // The server waits during such a skill. With the connection cut, its pause must still be
        // lifted within the limit.
        Until(() => !battle.IsServerPaused.Value, 10);
        Assert.Same(battle, Battle);
        WinQuest();
    }

    [Journey]
    public void A_battle_outlives_its_server()
    {
        StartQuest(PlainEvent, QuestDifficulty.None);
        var first = Battle;
        ReachWave(1);
        LoseServer(4);
        Watch("lost");
        // Either outcome will do: the old battle becomes usable again, or it is disposed and
        // another takes its place. What counts is that a battle is on screen afterwards and can be
        // won.
        Until(() => first.IsDisposed || first.IsInteractive.Value);
        Wait(2);
        Reach("QuestBattle");
        WinQuest();
    }

    /// <param name="seconds">From the victory to the server's end. The game shows it first, and then tells the server that it has.</param>
    [Journey(Traveller.Veteran, 0)]
    [Journey(Traveller.Veteran, 12)]
    public void A_battle_that_is_won_leads_to_its_result_though_the_server_starts_anew(int seconds)
    {
        StartQuest(PlainEvent, QuestDifficulty.None);
        var battle = Battle;
        FightOnAuto();
        PlayQuestUntil(() => battle.IsClearOrGameOver.Value);
        Wait(seconds);
        LoseServer(4);
        PlayQuestUntil(() => battle.IsDisposed);
        ReadResult();
    }

    /// <summary>The answer is lost twice: at the end of the battle, and at the next start, which asks again before it leads home.</summary>
    [Journey]
    public void A_result_whose_answer_is_lost_comes_at_the_next_start()
    {
        // Announced beforehand, since the lost answers will be logged as errors.
        ExpectError("gRPC Unavailable");
        StartQuest(PlainEvent, QuestDifficulty.None);
        WinFight();
        for (var time = 0; time < 2; time++)
        {
            // Has to be set anew in each round, before the start that asks for the result. The
            // third start has no mishap waiting and must still receive it.
            Mishaps.Next["CommitAndGetResult"] = Mishap.AnswerLost;
            ComeHome("OkCancelPopUp");
            Agree("無法連線到伺服器");
        }

        ComeHome("QuestBattleResult");
        ReadResult();
    }

    [Journey]
    public void A_launch_leads_back_into_the_battle()
    {
        StartQuest(PlainEvent, QuestDifficulty.None);
        // Noted before the restart, to show that the launch returns to the same field and wave and
        // not to a new battle.
        var id = Battle.BattleFieldId;
        FightOnAuto();
        PlayQuestUntil(static () => Battle.CurrentWave.Value.WaveNo == 2);
        Restart();
        ComeHome("QuestBattle");
        Assert.Equal((id, 2), (Battle.BattleFieldId, Battle.CurrentWave.Value.WaveNo));
        ReachWave(2);
        Look("back");
        WinQuest();
    }

    [Journey]
    public void A_launch_leads_back_to_poisoned_enemies()
    {
        StartQuest(PlainEvent, QuestDifficulty.None);
        ReachWave(1);
        // The poison is attached to each enemy on the server, so after the launch the client can
        // know of it only from what it receives on joining.
        Meddle(static field => Array.ForEach([.. field.Simulation.Enemies], enemy => enemy.Effects.Attach(Poison, field.Simulation.Players.First())));
        Relaunch();
        ComeHome("QuestBattle");
        Assert.Contains(Battle.CurrentWave.Value.Enemies.Members, static enemy => enemy.StatusEffect.NegativeStatusEffects.Count > 0);
    }

    /// <summary>The line of an episode that shows is complete.</summary>
    private static bool HasSpoken() => Battle.BattleEpisde.CurrentMessage is { IsMessageEnd.Value: true };

    /// <summary>
    /// Leaves out the computer's companions, so a full party of four can still be two people.
    /// </summary>
    private static int People() => Battle.Players.Members.Count(static player => !player.IsCpuPlayer);

    /// <summary>
    /// The dead are passed over, so this keeps members alive but raises nobody.
    /// </summary>
    private void HealAll() => Meddle(static field =>
    {
        foreach (var member in field.Simulation.Members.Where(static member => !member.IsDead))
        {
            member.Hp = member.Status.MaxHp;
        }
    });
}
