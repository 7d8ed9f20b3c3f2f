using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Lobby.Presenters;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Server;
using Solvane.Shared.Enums;

namespace Walkthrough;

/// <summary>Two people meet, each in a game of their own.</summary>
internal sealed class TogetherJourneys : Journeys
{
    private const string Code = nameof(Code);
    private const string RoomName = "兩盞燈";

    private static ColosseumUser Record => ColosseumContextInfo.Current.ColosseumUser;

    [Journey]
    public void Two_games_fight_one_duel()
    {
        using var friend = MeetGame(nameof(ComeWithTheCode));
        ChooseFriendBattle("codeCreateButton");
        Reach("ColosseumTotalPowerCapSelect");
        Tap("submitButton");
        Reach("ColosseumFriendBattleCodeCreate");
        friend.Words.Say(Code, ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode);
        FightDuel();
        Until(friend.IsOver, 120);
        Assert.Equal(Record.TotalFriendBattleWinNum, Await(Server.TakeTurnAsync(uint.Parse(friend.Words.Find(nameof(Uid))!, null), static player => player.Colosseum.FriendLosses)));
    }

    [Journey]
    public void Two_games_share_a_room_and_its_battle()
    {
        using var friend = MeetGame(nameof(ComeToTheRoom));
        OpenList();
        Tap("create");
        Reach("LobbyCreating");
        Type("roomName", RoomName);
        Tap("ok");
        Reach("LobbyRoom");
        friend.Words.Say(RoomName, "");
        Hear(friend.Words, nameof(Solvane.Share.Enums.LobbyPlayerStatus.Ready));
        Until(static () => The<LobbyRoomScene>().DepartButton.Interactable);
        See("LobbyRoom");
        Tap("depart");
        FightTogether();
        friend.Words.Say(nameof(FightTogether), "");
        Until(friend.IsOver, 300);
    }

    private void ComeWithTheCode(Words words)
    {
        ChooseFriendBattle("codeInputButton");
        Reach("ColosseumFriendBattleCodeInput");
        Type("codeInputField", Hear(words, Code));
        Tap("okButton");
        FightDuel();
    }

    private void ComeToTheRoom(Words words)
    {
        Hear(words, RoomName);
        OpenList();
        Read(RoomName);
        Tap(All<LobbyListElementPresenter>().Single(static card => card.RoomNameText.Text == RoomName).SelectButton);
        Reach("LobbyRoom");
        Tap("depart");
        Read("取消準備");
        See("LobbyRoom");
        words.Say(nameof(Solvane.Share.Enums.LobbyPlayerStatus.Ready), "");
        FightTogether();
        Hear(words, nameof(FightTogether));
    }

    private static void ChooseFriendBattle(string way)
    {
        Open(new ColosseumTopSceneArgs());
        Reach("ColosseumTop");
        Tap("friendBattleButton");
        Tap(way);
        Reach("ColosseumDeckSelect");
        Tap("selectButton");
    }

    private static void OpenList()
    {
        Open(new LobbySelectionSceneArgs(10103, QuestDifficulty.None, isApFree: false, isFromEventQuestList: true));
        Reach("LobbySelection");
    }

    private void FightDuel()
    {
        Reach("ColosseumPlayerBattle", 60);
        var duel = ColosseumPlayerBattleField.Current!;
        Until(() => duel.State.Value == ColosseumPlayerBattleFieldState.Battle, 60);
        if (!duel.CurrentPlayer.IsAuto.Value)
        {
            Tap("auto");
        }

        Watch("duel", 4);
        Until(() => duel.IsClearOrGameOver.Value, 300);
        Watch("over", 3);
        Reach("ColosseumTop", 60);
    }

    private void FightTogether()
    {
        Reach("QuestBattle", 60);
        Assert.InRange(Battle.Players.Members.Count(static member => member.Uid >= Players.UidBase), 2, 4);
        Watch("together", 4);
        WinQuest();
        ReadResult();
        See("LobbyRoom");
    }
}
