using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.TutorialQuest;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.SceneArgs;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server;
using Talmet.Quorin.Scene;
using Talmet.Quorin.Components.UI;
using static Solvane.Share.Enums.MainTutorialStatus;

namespace Walkthrough;

/// <summary>A player who does what the lessons point at, and nothing else.</summary>
internal sealed class TutorialJourneys : Journeys
{
    private const int MostIdleMoves = 200;
    private const int MovesWithoutServer = 6;

    /// <summary>The first that strangers can join while it is fought.</summary>
    private const int OpenQuest = 101020202;

    private static readonly string[] WaysOnward = ["next", "done", "ok", "named", "begin", "skip", "start", "close", "submit"];

    private readonly HashSet<string> seen = [];

    /// <summary>Whether the player skips whatever can be skipped.</summary>
    private bool isHasty;

    private static UserTutorialModel Progress => ApplicationContext.Current.Tutorial!;

    [Journey(Traveller.Stranger, RoleType.Fighter)]
    [Journey(Traveller.Stranger, RoleType.Sorcerer)]
    [Journey(Traveller.Stranger, RoleType.Hunter)]
    [Journey(Traveller.Stranger, RoleType.Healer)]
    public void The_first_run_ends_on_a_free_home_screen(RoleType role)
    {
        Arrive(AssetDownload1AndRoleSelection, "InitialRoleSelection");
        Look();
        Tap(role.ToString().ToLowerInvariant());
        FollowUntil(static () => Progress.MainTutorialStatus == UserSetting);
        See("PlayerCreate");
        Type("playerName", "小燈籠");
        FollowUntil(static () => Progress.IsMainTutorialEnd);
        ComeHome();
        Assert.Equal((role, "小燈籠"), OnServer(static player => (player.Role, player.Name)));
        Assert.Equal(Progress.GachaCharacterId, User.DeckManager.GetDeck(role, 1).DeckCharacters[10]!.CharacterId);
        TapFooter("menu");
        See("Menu");
    }

    /// <summary>From the first choice to the opening of the second chapter, by nothing but taps.</summary>
    [Journey(Traveller.Stranger)]
    public void A_new_hunter_plays_through_the_first_chapter()
    {
        const int MostMoves = 400;
        Arrive(AssetDownload1AndRoleSelection, "InitialRoleSelection");
        FollowUntil(static () => Progress is { IsMainTutorialEnd: true }, RoleType.Hunter);
        ComeHome();
        for (var move = 0; User.QuestContext.GetUserLastPlaceRecord().AreaId != 10102 || Eyes.Scene is not QuestAreaMapScene; move++)
        {
            Assert.True(move < MostMoves, $"The way is lost; the player sees {Eyes.Describe()}.");
            PlayOn(move);
            Wait(0.6f);
        }

        ReachMap();
        Look();
    }

    [Journey(Traveller.Stranger, Battle1)]
    [Journey(Traveller.Stranger, FirstStory)]
    [Journey(Traveller.Stranger, Battle2)]
    [Journey(Traveller.Stranger, Battle3)]
    [Journey(Traveller.Stranger, Battle4)]
    [Journey(Traveller.Stranger, FirstGacha)]
    [Journey(Traveller.Stranger, CharacterGrow)]
    [Journey(Traveller.Stranger, CharacterDeckEdit)]
    [Journey(Traveller.Stranger, JobGrow)]
    [Journey(Traveller.Stranger, Mission)]
    public void A_launch_resumes_at(MainTutorialStatus step)
    {
        Arrive(step, null);
        FollowUntil(() => Progress.MainTutorialStatus > step);
    }

    [Journey(Traveller.Stranger, RoleType.Sorcerer)]
    public void Who_skips_and_quits_at_every_step_gets_home_too(RoleType role)
    {
        isHasty = true;
        Arrive(AssetDownload1AndRoleSelection, "InitialRoleSelection");
        Tap(role.ToString().ToLowerInvariant());
        Until(static () => Progress.MainTutorialStatus == AssetDownload2);
        while (!Progress.IsMainTutorialEnd)
        {
            Until(static () => !SolvaneSceneBase.OnNavigation.Value && !SceneChangeLoadingDisplay.IsVisible);
            Wait(1);
            var (before, step) = (Progress, Progress.MainTutorialStatus);
            Restart();
            Diary.Note($"again at {step}");
            for (var tries = 0; tries < 60 && (ApplicationContext.Current.Tutorial is not { } now || now == before); tries++)
            {
                GoOn();
                Wait(0.5f);
            }

            // Only the chapter's banner leads on by itself.
            Assert.True(Progress.MainTutorialStatus == step || step == OneChapterOpen, $"{step} was left, {Progress.MainTutorialStatus} came.");
            seen.Clear();
            if (Progress.MainTutorialStatus == UserSetting)
            {
                Reach("PlayerCreate");
                Type("playerName", "小燈籠");
            }

            FollowUntil(() => Progress.MainTutorialStatus > step);
        }

        ComeHome();
        Assert.Equal(role, User.UserStatusInfo.CurrentRoleType);
    }

    /// <summary>The way back from where they would get isn't open yet.</summary>
    [Journey(Traveller.Stranger, Battle2, "QuestSelection")]
    [Journey(Traveller.Stranger, FirstGacha, "QuestAreaMap")]
    public void Nobody_gets_away_before_a_lesson_begins(MainTutorialStatus step, string scene)
    {
        Arrive(step, null);
        for (var tries = 0; !SceneManager.FindAll<TutorialNavigator>().Any(static guide => guide.IsStepVisible); tries++)
        {
            Assert.True(tries < 2000, $"The lesson never began; the player sees {Eyes.Describe()}.");
            if (Eyes.Scene?.SceneName == scene)
            {
                Input.Strike(Key.Escape);
                if (Eyes.Scene.GetComponentsInChildren<Button>().FirstOrDefault(static button => button.Name == "missions") is { } way)
                {
                    Input.Tap(MiddleOf(way));
                }
            }
            else if (Eyes.Scene is QuestAreaTreasurePopupScene or PowerSavingModeSettingPopupScene && Eyes.IsCalm)
            {
                Escape();
            }
            else
            {
                GoOn();
            }

            Wait(0.02f);
        }

        Reach(scene);
        FollowUntil(() => Progress.MainTutorialStatus > step);
    }

    [Journey(Traveller.Stranger, CharacterGrow, "透過通關任務")]
    [Journey(Traveller.Stranger, CharacterDeckEdit, "在戰鬥中使用了")]
    public void Who_quits_at_the_last_words_of_a_lesson_can_take_it_again(MainTutorialStatus step, string lastWords)
    {
        Arrive(step, null);
        FollowUntil(() => Shows(lastWords));
        Restart();
        FollowUntil(() => Progress is { MainTutorialStatus: var next } && next > step);
    }

    [Journey(Traveller.Stranger, Battle2)]
    [Journey(Traveller.Stranger, Battle4)]
    public void Who_quits_at_the_result_of_a_lesson_s_battle_goes_on_behind_it(MainTutorialStatus step)
    {
        isHasty = true;
        Arrive(step, null);
        FollowUntil(static () => Eyes.Scene is QuestBattleResultScene);
        Restart();
        FollowUntil(static () => Eyes.Scene is QuestAreaMapScene);
        Assert.True(Progress.MainTutorialStatus > step);
    }

    /// <summary>The game starts over, and the next lesson begins where the lost answer would have led.</summary>
    [Journey(Traveller.Stranger, RoleType.Hunter)]
    public void A_lost_answer_at_any_step_costs_and_gives_nothing(RoleType role)
    {
        ExpectError("gRPC Unavailable");
        Suffer(role, Mishap.AnswerLost);
    }

    /// <summary>The step is given anew.</summary>
    [Journey(Traveller.Stranger, RoleType.Healer)]
    public void A_refusal_at_any_step_locks_nothing(RoleType role)
    {
        ExpectError("StatusCode=\"555\"");
        Suffer(role, Mishap.Refused);
    }

    /// <summary>The server stops in the middle of each lesson, while the player taps on, and comes back.</summary>
    [Journey(Traveller.Stranger, RoleType.Fighter)]
    public void A_server_that_stops_in_any_lesson_locks_and_doubles_nothing(RoleType role)
    {
        ExpectError("gRPC Unavailable");
        ExpectError("gRPC Error");
        ExpectError("Connection refused");
        Suffer(role, step =>
        {
            FollowUntil(() => Progress?.MainTutorialStatus == step && Eyes.IsCalm, role);
            Wait(1);
            LoseServer(() =>
            {
                for (var move = 0; move < MovesWithoutServer; move++)
                {
                    Move(move, role);
                    Wait(0.6f);
                }
            });
        });
    }

    [Journey(Traveller.Stranger, Battle2, Mishap.Refused)]
    [Journey(Traveller.Stranger, CharacterDeckEdit, Mishap.Refused)]
    [Journey(Traveller.Stranger, CharacterDeckEdit, Mishap.AnswerLost)]
    [Journey(Traveller.Stranger, Mission, Mishap.Refused)]
    [Journey(Traveller.Stranger, Mission, Mishap.AnswerLost)]
    public void A_lesson_goes_on_after_its_next_screen_could_not_be_opened(MainTutorialStatus step, Mishap mishap)
    {
        ExpectError("gRPC Unavailable");
        var (words, call) = step switch
        {
            Battle2 => ("出發", "GetTutorialQuestMaster"),
            Mission => ("領取達成任務的報酬", "GetCurrentMissions"),
            _ => ("剛剛獲得已強化的角色", "GetAllData"),
        };
        Arrive(step, null);
        FollowUntil(() => Shows(words));
        Mishaps.Next[call] = mishap;
        FollowUntil(() => Progress?.MainTutorialStatus > step);
    }

    [Journey(Traveller.Stranger, 1)]
    public void Refused_and_late_calls_spoil_no_lesson(int seed)
    {
        ExpectError("StatusCode=\"555\"");
        ExpectError("gRPC Unavailable");
        Arrive(AssetDownload1AndRoleSelection, "InitialRoleSelection");
        Mishaps.Dice = new(seed);
        FollowUntil(static () => Progress is { IsMainTutorialEnd: true }, RoleType.Hunter);
        FollowUntil(static () => Eyes.Scene?.SceneName == "HomeMain");
    }

    [Journey(Traveller.Stranger)]
    public void The_workshop_teaches_a_new_player_from_the_first_piece_on()
    {
        Arrive(End, "HomeMain");
        Open(new CrafterTopSceneArgs());
        FollowUntil(static () => Progress.IsAccessoryTutorialEnd && Eyes.Scene?.SceneName == "CrafterTop");
        See("CrafterTop");
        Tap("dissolve");
        FollowUntil(static () => Progress.IsAccessoryDissolutionTutorialEnd && Eyes.Scene?.SceneName == "TutorialSummaryPopup");
        FollowUntil(static () => Eyes.Scene?.SceneName == "AccessoryDissolution");
        See("AccessoryDissolution");
    }

    [Journey(Traveller.Stranger)]
    public void The_first_quest_that_others_may_join_teaches_about_them()
    {
        Arrive(End, "HomeMain");
        OnServer(player => Server.Get<QuestClears>().Open(player, new(OpenQuest, QuestDifficulty.Normal)));
        Open(new QuestContentSceneArgs(OpenQuest, QuestDifficulty.Normal, isMulti: false, isFromEventQuestList: true, isApFree: false));
        FollowUntil(static () => Eyes.Scene?.SceneName == "TutorialSummaryPopup");
        FollowUntil(static () => Progress.IsQuestJoiningTutorialEnd && Eyes.Scene?.SceneName == "QuestContent");
        See("QuestContent");
        Assert.Equal(QuestJoiningTutorialStatus.End, OnServer(static player => player.Section<TutorialState>().Joining));
    }

    [Journey]
    public void The_rooms_are_explained_from_the_quest_on()
    {
        OnServer(static player => player.Section<TutorialState>().MultiPlay = Progress.MultiPlayTutorialStatus = default);
        Tap("event");
        Reach("EventQuestSelection");
        Tap("廟埕夜巡");
        Reach("EventQuestDifficultySelection");
        Tap("滿肚子燈火");
        Until(static () => Eyes.Scene?.SceneName == "QuestSoloMultiSelectionPopup");
        FollowUntil(static () => Progress.IsMultiPlayTutorialEnd);
        Assert.Equal(MultiPlayTutorialStatus.End, OnServer(static player => player.Section<TutorialState>().MultiPlay));
        FollowUntil(static () => Eyes.Scene?.SceneName is "EventQuestDifficultySelection" or "EventQuestSelection" or "HomeMain");
    }

    [Journey]
    public void Skills_can_be_tried_on_each_other()
    {
        new DebugTutorialQuestStarter(playerSkillId: 1010, enemySkillId: 3010, timerRate: 3, autoInterval: 0.5f).StartQuest(null).Subscribe();
        Reach("TutorialQuestBattle");
        var enemy = QuestBattleField.Current!.CurrentWave.Value.Enemies.Members.First();
        Until(() => enemy.HpRate.Value < 1);
        Reach("HomeMain", 90);
    }

    [Journey(Traveller.Beginner)]
    public void A_skill_that_came_too_late_for_a_wave_can_be_chosen_in_the_next()
    {
        new TutorialQuestStarter(2).StartQuest(null).Subscribe();
        Reach("TutorialQuestBattle");
        var battle = (TutorialQuestBattleField)QuestBattleField.Current!;
        var loop = battle.MainLoop;
        FollowUntil(() => loop.BattleStatus == TutorialQuestBattleStatus.Free && loop.Player.WaitingSkill is not null);
        Array.ForEach(loop.CurrentWave.Enemyes, static enemy => enemy.UpdateHp(0));
        FollowUntil(() => loop.CurrentWave == loop.Waves[1] && battle.ShowUseCommandMessage.Value);
        Assert.Null(loop.Player.WaitingSkill);
        Tap("skill2");
        Until(() => loop.Player.WaitingSkill is not null);
    }

    [Journey(Traveller.Beginner)]
    public void A_lesson_goes_on_after_its_screen_was_left()
    {
        TapFooter("guild");
        FollowUntil(static () => Shows("適合你的公會吧") && SceneManager.FindAll<TutorialNavigator>().Any(static guide => guide.CurrentStep?.HasHookedButtons == true));
        Open(new Solvane.Quorin.Areas.Shared.Scenes.MenuSceneArgs());
        Reach("Menu");
        Await(NavigationService.Current.NavigateBackAsync());
        Until(static () => Eyes.Scene?.SceneName == "IndependentTop");
        Watch("again", 1);
        FollowUntil(static () => Eyes.Scene?.SceneName == "IndependentRecommendQAEntryTimeScene");
    }

    [Journey(Traveller.Beginner)]
    public void The_town_teaches_gathering_and_the_pet()
    {
        ExpectError("StatusCode=\"555\"");
        OnServer(static player => player.Section<TutorialState>().Gather = Progress.GatherTutorialStatus = GatherTutorialStatus.None);
        // The pet has worked there already, in a lesson whose end the server never heard of.
        OnServer(player =>
        {
            var gathering = Server.Get<Gathering>();
            gathering.PlaceOf(player, GatherId.Forest).Stock.AddRange(gathering.Draw(player, GatherId.Forest, 2, isByPet: true));
        });
        TapFooter("town");
        Read("四個採集地點");
        var town = The<GatherPresenter>();
        var (forest, pet) = (town.GatherPlaces[GatherId.Forest], town.UseGatherHelpCaracterPresenter);
        FollowUntil(static () => Shows("把三個都收下"));
        Watch("finds", 1);
        // A swipe along the footer leads back from most screens, but not out of a lesson.
        Drag(new(40, 60), new(600, 60));
        Wait(2);
        See("MyTownTop");
        Open(new HomeSceneArgs());
        ComeHome();
        TapFooter("town");
        Reach("MyTownTop");
        Until(static () => Shows("把三個都收下"));
        Array.ForEach([.. forest.Items], Tap);
        Until(static () => Progress.IsSpriTutorial);
        FollowUntil(() => pet.IsTutorialUseGatherHelpCharacter);
        Watch("pet", 1);
        Drag(MiddleOf(pet), new(MiddleOf(pet).X, 20));
        Watch("dropped", 1);
        Mishaps.Next["BeginCharacterHelp"] = Mishap.Refused;
        Drag(MiddleOf(pet), MiddleOf(forest));
        Read("餵些東西給牠吧");
        FollowUntil(static () => Eyes.Scene?.SceneName == "OkCancelPopUp");
        Agree();
        Reach("MyTownTop");
        FollowUntil(() => pet.IsTutorialUseGatherHelpCharacter);
        Watch("once more", 1);
        Drag(MiddleOf(pet), MiddleOf(forest));
        FollowUntil(static () => Progress.IsGatherTutorialEnd && Offers("done"));
        Wait(0.6f);
        Tap("done");
        See("MyTownTop");
        Assert.Equal(GatherTutorialStatus.End, OnServer(static player => player.Section<TutorialState>().Gather));
    }

    [Journey(Traveller.Beginner, 0)]
    [Journey(Traveller.Beginner, 1)]
    public void The_workshop_teaches_up_to_wearing_in_deck(int deckId)
    {
        OnServer(static player => player.Section<AccessoryLessonState>().Crafting = Progress.AccessoryTutorialStatus = AccessoryTutorialStatus.DeckEdit);
        Await(User.DeckManager.GetDeck(RoleType.Fighter, deckId).SetCurrentDeckId());
        var bare = User.DeckManager.GetDeck(RoleType.Fighter, 1).TotalParameter;
        TapFooter("cardJob");
        FollowUntil(static () => Progress.IsAccessoryTutorialEnd);
        if (deckId == 0)
        {
            FollowUntil(static () => Eyes.Scene?.SceneName == "TutorialDeckSelect");
            Read($"{User.DeckManager.GetDeck(RoleType.Fighter, 1).TotalParameter}");
        }

        FollowUntil(static () => Eyes.Scene?.SceneName == "CrafterTop");
        Assert.True(User.DeckManager.GetDeck(RoleType.Fighter, 1).TotalParameter > bare);
        Assert.Contains(User.DeckManager.GetDeck(RoleType.Fighter, 1).DeckAccessories, static slot => slot.Accessory is not null);
        if (deckId > 0)
        {
            See("CrafterTop");
            Escape();
            Reach("EquipMenuTop");
        }
    }

    [Journey]
    public void Summaries_and_prompts_can_be_read_to_their_end()
    {
        foreach (var type in Enum.GetValues<TutorialSummaryPopupType>())
        {
            Open(new TutorialSummaryPopupSceneArgs(type));
            See("TutorialSummaryPopup");
            while (Offers("next"))
            {
                Escape();
                Tap("next");
                Wait(0.6f);
                Look("next");
            }

            Wait(0.6f);
            Tap("done");
            Reach("HomeMain");
        }

        Open(new ReviewPopupSceneArgs());
        See("ReviewPopup");
        Escape();
        Reach("HomeMain");
        Open(new TutorialMessageBoxSceneArgs("小燈", "慢慢來，\n燈不會跑掉。", VerticalAlignment.Center));
        See("TutorialMessageBox");
        TapAnywhere();
        Reach("HomeMain");
        Open(new TutorialGuildBattleMovieSceneArgs());
        Pass("TutorialGuildBattleMovie");
        Reach("HomeMain", 90);
    }

    /// <summary>Has one call go wrong in each step of the first run.</summary>
    private void Suffer(RoleType role, Mishap mishap) => Suffer(role, step =>
    {
        Mishaps.Next[step is AssetDownload1AndRoleSelection or UserSetting ? "UpdateMainTutorialStatusAndUserSettings" : "UpdateMainTutorialStatus"] = mishap;
        if (step is >= Battle2 and <= Battle4)
        {
            Mishaps.Next["GetTutorialQuestBattleResult"] = mishap;
        }
    });

    /// <summary>Has something go wrong in each step of the first run, for a player who skips what they can. In the end they have what others have.</summary>
    private void Suffer(RoleType role, Action<MainTutorialStatus> mishap)
    {
        isHasty = true;
        Arrive(AssetDownload1AndRoleSelection, "InitialRoleSelection");
        for (var step = AssetDownload1AndRoleSelection; step != End; step = StepOnServer())
        {
            Diary.Note($"mishap at {step}");
            seen.Clear();
            mishap(step);
            FollowUntil(() => StepOnServer() > step, role);
        }

        FollowUntil(static () => Progress is { IsMainTutorialEnd: true });
        ComeHome();
        var state = OnServer(static player => (player.Role, player.Name, player.Summons.History.Count, player.Quests.Max(static quest => quest.Clears), player.JobNodes.Values.Max(static nodes => nodes.Count)));
        Assert.Equal((role, "小燈籠", 1, 1, 1), state);
    }

    private MainTutorialStatus StepOnServer() => OnServer(static player => player.Section<TutorialState>().Main);

    private static void Fight(TutorialQuestBattleField battle, int move)
    {
        var marked = battle.HighlightManager?.CurrentHighlightedObjects.LastOrDefault().Target;
        var way = battle.MainLoop.BattleStatus switch
        {
            TutorialQuestBattleStatus.Free => $"skill{(move % 4) + 1}",
            TutorialQuestBattleStatus.Message => "box",
            _ => "",
        };
        if (battle.MainLoop.BattleStatus >= TutorialQuestBattleStatus.WaitInputCommand && marked is not null)
        {
            if (move == 1)
            {
                // A skill that isn't asked for must not take the place of the one that is.
                Tap("skill2");
                Wait(0.3f);
            }

            Tap(marked.GetComponent<UIElement>() is { } button
                ? MiddleOf(button)
                : The<TutorialQuestBattleMessagePresenter>().FieldCamera.WorldToScreenPoint(marked.Transform.Position) is var feet ? new(feet.X, feet.Y + 40) : default);
        }
        else if (move % 2 == 0 && FindUnaimedBoss(battle) is { } boss)
        {
            // Whoever aims at the boss already can still do what a lesson asks for.
            Tap(PointOf(boss));
        }
        else if (Offers(way))
        {
            Tap(way);
        }
    }

    private static BattleMember? FindUnaimedBoss(TutorialQuestBattleField battle) =>
        battle.MainLoop is { BattleStatus: TutorialQuestBattleStatus.Free, Player.EnemyTargetId: null, CurrentWave.Boss: { IsDead: false } boss } && The<BattleFieldPresenterBase>().Find(boss.Id) is not null
            ? battle.AllMembers().First(member => member.Id == boss.Id)
            : null;

    /// <summary>A fresh device whose player has come so far.</summary>
    private void Arrive(MainTutorialStatus step, string? scene)
    {
        Reach("TitleWithUsePolicy");
        OnServer(player =>
        {
            var run = Server.Get<FirstRun>();
            for (run.Begin(player); player.Section<TutorialState>().Main < step;)
            {
                run.Advance(player);
            }
        });
        Tap("approve");
        if (scene is not null)
        {
            ComeHome(scene);
        }

        Until(static () => ApplicationContext.Current.Tutorial is not null);
    }

    /// <summary>Neither the back key nor a tap beside the marked thing leads out of a lesson.</summary>
    private static void Fidget(TutorialNavigationStep step)
    {
        var scene = Eyes.Scene;
        Escape();
        if (!step.BlockInteraction)
        {
            Tap(new Vector2(4, Screen.Size.Y * 0.62f));
        }

        Assert.True(Eyes.Scene == scene && step.TutorialNavigator.CurrentStep == step, $"The player got out of a lesson; they see {Eyes.Describe()}.");
    }

    private static bool Skip()
    {
        if (SceneManager.FindFirst<TutorialSkipButtonPresenter>() is { Settings.Value: not null } way)
        {
            Tap(way.SkipButton);
            Wait(0.5f);
            Tap(way.ConfirmOkButton);
            return true;
        }

        if (Eyes.Scene?.SceneName == "TutorialQuestBattle" && Offers("skip"))
        {
            Tap("skip");
            Agree();
            return true;
        }

        return false;
    }

    /// <summary>Gives up when nothing new has been seen for long.</summary>
    private void FollowUntil(Func<bool> isDone, RoleType role = RoleType.Fighter)
    {
        for (var idle = 0; !Engine.Player.Play(isDone, 0.6f); idle++)
        {
            Assert.True(idle < MostIdleMoves, $"The lesson is stuck at {Progress?.MainTutorialStatus}; the player sees {Eyes.Describe()}.");
            if (Move(idle, role))
            {
                idle = 0;
            }
        }
    }

    /// <summary>Takes the latest quest of the latest place.</summary>
    private void PlayOn(int move)
    {
        switch (Eyes.IsCalm ? Eyes.Scene : null)
        {
            case HomeMainScene:
                Tap("quest");
                break;
            case QuestAreaMapScene when Offers("world"):
                TapOnMap(Map.Symbols.Where(static symbol => symbol.UnLocked).MaxBy(static symbol => symbol.SymbolNo)!.Name);
                break;
            case QuestSelectionScene { RawArg: QuestSelectionSceneArgs list } when QuestGroupMasterCache.ByQuestGroupId[list.QuestGroupId].QuestsByDifficulty[QuestDifficulty.Normal]
                .All(static quest => User.QuestContext.GetUserQuestStatus(quest.QuestId, quest.Difficulty).IsCleared):
                Escape();
                break;
            case QuestSelectionScene:
                ChooseQuest();
                break;
            case HelpPopupScene:
                Escape();
                break;
            case QuestBoostSelectPopupScene:
                PassBoosts();
                break;
            case QuestBattleScene:
                WinQuest();
                ReadResult();
                break;
            default:
                Move(move, RoleType.Hunter);
                break;
        }
    }

    /// <summary>Does one thing that brings the player on. True if they see something new.</summary>
    private bool Move(int idle, RoleType role)
    {
        var step = SceneManager.FindAll<TutorialNavigator>().Select(static navigator => navigator.CurrentStep).FirstOrDefault(static step => step is not null);
        var battle = Eyes.Scene?.SceneName == "TutorialQuestBattle" ? QuestBattleField.Current as TutorialQuestBattleField : null;
        var words = battle?.CurrentMessage.Value?.Body ?? SceneManager.FindFirst<TutorialMessageBoxPresenter>()?.Body.Text;
        if (seen.Add($"{Progress?.MainTutorialStatus} {Eyes.Scene?.SceneName} {words} {step is null}"))
        {
            Watch($"{(int?)Progress?.MainTutorialStatus}", 0.4f);
            if (step is not null && Eyes.Scene is not OkCancelPopUpScene)
            {
                Fidget(step);
            }

            return true;
        }

        if (Eyes.Scene?.SceneName == "OkCancelPopUp" && Offers("ok"))
        {
            Tap("ok");
        }
        else if (isHasty && Skip())
        {
            Watch("skipped");
        }
        else if (step is not null)
        {
            var lifted = step.GetComponentsInChildren<SwapContainerElement>().Select(static container => container.TargetElement).OfType<UIElement>().SelectMany(PartsToTap).ToArray();
            Tap(step.BlockInteraction || lifted is [] ? Screen.Size / 2 : MiddleOf(lifted[idle % lifted.Length]));
        }
        else if (battle is not null)
        {
            Fight(battle, idle);
        }
        else if (Eyes.IsCalm && Eyes.Scene?.SceneName == "InitialRoleSelection")
        {
            Tap(role.ToString().ToLowerInvariant());
        }
        else if (Eyes.IsCalm && Eyes.Scene?.SceneName == "PlayerCreate" && SceneManager.FindFirst<InputField>() is { Text.Length: 0 } name)
        {
            Type(name, "小燈籠");
        }
        else if (Eyes.IsCalm && Array.Find(WaysOnward, Offers) is { } way)
        {
            if (Eyes.Scene?.SceneName == TitleWithMenuSceneArgs.Name)
            {
                // A battle that was lost sight of is fought again.
                seen.RemoveWhere(static sight => sight.Contains("TutorialQuestBattle", StringComparison.Ordinal));
            }

            Tap(way);
        }
        else if (Eyes.Scene?.SceneName?.StartsWith("Gacha", StringComparison.Ordinal) == true)
        {
            TapAnywhere();
        }
        else if (idle % 10 < 9 || !Eyes.IsCalm || Mishaps.Dice is null)
        {
            GoOn();
        }
        else if (Eyes.Scene is QuestSelectionScene)
        {
            // A refused call can end a lesson early, and the player goes on by themselves.
            ChooseQuest();
        }
        else
        {
            Escape();
        }

        return false;
    }

    /// <summary>Of some lifted elements only parts can be tapped.</summary>
    private static IEnumerable<UIElement> PartsToTap(UIElement element) =>
        element.GetComponentsInChildren<GrowMaterialUsableElement>() is [_, ..] materials ? materials.Select(static material => material.GetComponent<UIElement>()!)
        : element.GetComponent<DeckSelectDeckPresenter>() is { } deck ? [deck.SelectButton.GetComponent<UIElement>()!]
        : [element];

    private static void ChooseQuest() => Tap(The<QuestListPresenter>().GetComponentsInChildren<Button>()[0]);
}
