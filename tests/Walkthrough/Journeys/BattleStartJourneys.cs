using Assets.Scripts.Areas.Battle.Scripts.Ragnarok.Starter;
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle.SceneArgs;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Shared.Enums;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Players follow links and answer questions also while a battle is starting. They get into it all the same.</summary>
internal sealed class BattleStartJourneys : Journeys
{
    [Journey]
    public void Late_links_and_questions_do_not_cost_a_battle_in_the_colosseum()
    {
        new ColosseumEnemyBattleStarter().StartBattle(1).Subscribe();
        Distract("ColosseumEnemyBattle");
    }

    [Journey]
    public void Late_links_do_not_keep_anybody_from_a_duel()
    {
        OnServer(player => Server.Get<Duels>().Open(ColosseumPlayerBattleFieldType.FriendBattle, player, Server.Get<Players>().Get(9001), powerLimit: null));
        Await(ColosseumContextInfo.CreateAsync(isRenewal: true));
        var opponent = Await(ColosseumPlayer.GetPlayer(9001, isShadowPlayer: false));
        Open(new ColosseumBattleStartSceneArgs(new(ColosseumPlayerBattleFieldType.FriendBattle, ColosseumStatusInfo.Own(), new(opponent))));
        Until(static () => Eyes.Scene?.SceneName == "ColosseumBattleStart");
        FollowLink();
        Escape();
        Persist("ColosseumPlayerBattle");
    }

    [Journey]
    public void Late_links_and_questions_do_not_cost_a_quest()
    {
        SetOutOnQuest(101010102);
        Distract("QuestBattle");
    }

    [Journey]
    public void Late_links_do_not_lead_out_of_a_lesson()
    {
        new TrainingBattleStarter().StartBattle(103).Subscribe();
        Persist("TrainingBattle");
    }

    [Journey]
    public void Late_links_do_not_lead_out_of_a_guild_battle()
    {
        EnterGuildBattle();
        Persist("GuildBattle");
    }

    [Journey]
    public void Whoever_looks_at_a_member_while_the_party_departs_comes_along()
    {
        Open(new LobbySelectionSceneArgs(10103, QuestDifficulty.None, isApFree: false, isFromEventQuestList: true));
        Reach("LobbySelection");
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        Reach("LobbyRoom");
        var room = The<LobbyRoomScene>();
        Until(() => room.Members.Count(static member => member.ProfileButton is { } face && Places.Reach(face.SceneObject) is not null) > 1 && room.DepartButton.Interactable);
        var face = MiddleOf(room.Members[1].ProfileButton!);
        Input.Tap(MiddleOf(room.DepartButton));

        // The room doesn't stay for long.
        Wait(0.1f);
        Tap(face);
        Persist("QuestBattle");
    }

    [Journey]
    public void A_battle_that_may_not_hear_when_the_others_wait_is_left_with_a_word()
    {
        Refuse(static () => new TrainingBattleStarter().StartBattle(103).Subscribe());
        ComeHome();
        Refuse(static () => new ColosseumEnemyBattleStarter().StartBattle(1).Subscribe());
        ComeHome();
        JoinGuild(1);
        var raid = new RagnarokBattleStarter();
        Await(raid.CreateRagnarokBattle());
        Refuse(() => raid.StartBattle(LoadingDisplay.GetSceneChange()).Subscribe());
        ComeHome();
        Refuse(static () => SetOutOnQuest(101010102));

        void Refuse(Action start)
        {
            Mishaps.Next["OnWaitingForClientSync"] = Mishap.Refused;
            start();
            Read("戰鬥錯誤", 40);
            Reach("OkCancelPopUp");
            Look();
            Tap("ok");
            Reach("TitleWithMenu");
        }
    }

    private static void FollowLink() => Destinations.Of(ConductingWire.GachaTop)().Subscribe();

    /// <summary>Follows a link at each moment of the start, and is asked something in the middle of it.</summary>
    private void Distract(string scene)
    {
        FollowLink();
        Until(static () => Eyes.Scene?.SceneName == "EmptyScene");
        FollowLink();
        var isRead = false;
        NavigationService.Current.ShowOkCancelPopUpAsync("一封信", "要現在讀嗎？").Subscribe(answer => isRead = answer);
        Reach("OkCancelPopUp");
        Look();
        Tap("ok");
        Until(() => isRead);
        Persist(scene);
    }

    private static void Persist(string scene)
    {
        Until(() => Eyes.Scene?.SceneName == scene);
        FollowLink();
        Reach(scene);
        var battle = BattleField.Current!;
        Until(() => battle.IsJoinCompleted.Value);
        FollowLink();
        Wait(3);
        Reach(scene);
        Assert.Same(battle, BattleField.Current);
        Assert.False(battle.IsLeaving);
    }
}
