/*
 * Lets two games meet: the one that runs the journey, and a friend's game that MeetGame starts
 * with the name of the method it has to play. ComeWithTheCode, ComeToTheRoom and ComeAsFriend are
 * the friend's halves. The two keep in step through Words, where one side says something under a
 * key and the other hears it, so a change to the order in one half has to be matched in the other.
 * Both sides fight through the same FightDuel or FightTogether, and the first game waits for the
 * friend to be over before it ends.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Lobby.Presenters;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Features.Terms;
using Solvane.Server;
using Solvane.Shared.Enums;

namespace Walkthrough;

/// <summary>Two people meet, each in a game of their own.</summary>
internal sealed class TogetherJourneys : GuildJourneysBase
{
    /// <summary>
    /// The key under which the battle code is handed over. RoomName and GuildName serve as keys as
    /// well, besides being the names seen on screen.
    /// </summary>
    private const string Code = nameof(Code);
    private const string RoomName = "兩盞燈";
    private const string GuildName = "燈火旅團";
    private const string Greeting = "還在嗎？";

    private static ColosseumUser Record => ColosseumContextInfo.Current.ColosseumUser;

    [Journey(IsAlone = true)]
    public void Two_games_fight_one_duel()
    {
        using var friend = MeetGame(nameof(ComeWithTheCode));
        ChooseFriendBattle("codeCreateButton");
        Reach("ColosseumTotalPowerCapSelect");
        Tap("submitButton");
        Reach("ColosseumFriendBattleCodeCreate");
        // The code can be told from here on, as the scene that creates it is open; the friend
        // waits for it in ComeWithTheCode with the input field ready.
        friend.Words.Say(Code, ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode);
        FightDuel();
        // The friend's game has to finish its own duel before the losses on its account are
        // compared.
        Until(friend.IsOver, 120);
        // Holds whoever wins: a victory here gives 1 and 1, a defeat 0 and 0, provided both
        // accounts began without friend battles.
        Assert.Equal(Record.TotalFriendBattleWinNum, Await(Server.TakeTurnAsync(uint.Parse(friend.Words.Find(nameof(Uid))!, null), static player => player.Colosseum.FriendLosses)));
    }

    [Journey(IsAlone = true)]
    public void Two_games_share_a_room_and_its_battle()
    {
        using var friend = MeetGame(nameof(ComeToTheRoom));
        OpenList();
        Tap("create");
        Reach("LobbyCreating");
        Type("roomName", RoomName);
        Tap("ok");
        Reach("LobbyRoom");
        // Said once the room exists, so that the friend finds it in the list it opens next.
        friend.Words.Say(RoomName, "");
        Hear(friend.Words, nameof(Solvane.Share.Enums.LobbyPlayerStatus.Ready));
        Until(static () => The<LobbyRoomScene>().DepartButton.Interactable);
        See("LobbyRoom");
        Tap("depart");
        FightTogether();
        // Releases the friend, whose last step is to hear this, so it doesn't leave before this
        // side is back in the room.
        friend.Words.Say(nameof(FightTogether), "");
        Until(friend.IsOver, 300);
    }

    [Journey(Traveller.Stranger)]
    public void Two_games_play_on_a_server_that_runs_by_itself()
    {
        Reach("TitleWithUsePolicy");
        // The journey goes on as a guest, so the first player's folder and uid are kept to check
        // at the end that the saved login is untouched.
        var (home, homeUid) = (Application.PersistentFolder, Uid);
        using var server = new LoneServer(Path.Combine(Application.PersistentFolder, "Elsewhere"));
        // Prepared before the server starts: both guests are past the guild tutorial, and the
        // first one's guild admits at once, so the friend can join without being approved.
        var guests = server.Invite(2, static (world, players) =>
        {
            Array.ForEach(players, static player => player.Section<GuildLessonState>().Guild = GuildTutorialStatus.End);
            world.Get<Guilds>().Found(players[0], GuildName, 0, 0).AdmitsAtOnce = true;
        });
        server.Start();
        Leave(guests[0]);
        using var friend = MeetGame(nameof(ComeAsFriend), guests[1]);
        AskFriend(guests[1].Uid);
        // Said after the request was sent, since the friend would otherwise open an empty list of
        // requests.
        friend.Words.Say(nameof(AskFriend), "");
        Until(() => ChatContext.Instance.Members.IsFriend(guests[1].Uid), 120);
        ComeBack();
        HearWhoKeepsTheAccount();

        ChooseFriendBattle("codeCreateButton");
        Reach("ColosseumTotalPowerCapSelect");
        Tap("submitButton");
        Reach("ColosseumFriendBattleCodeCreate");
        friend.Words.Say(Code, ApplicationContext.Current.ColosseumFriendBattleLobbyRoom.CurrentCode);
        FightDuel();

        // The friend says this when it has joined and opened the talk. The server is killed only
        // then, so both games go through the cut on the same screen.
        Hear(friend.Words, GuildName);
        OpenGuild();
        Tap("tabTalk");
        server.Kill();
        Wait(3);
        server.Start();
        Reach("MyGuildTop", 60);
        Type("input", Greeting);
        Tap("send");
        // The greeting travels over the restarted server; the friend reads it too, which ends its
        // half.
        Read(Greeting, 60);
        Until(friend.IsOver, 120);
        See("MyGuildTop");
        // The founder and the friend who joined.
        Assert.Equal(2, Guild.MemberNum.Value);

        var told = server.End();
        Assert.Contains($"({guests[1].Uid}) has come.", told, StringComparison.Ordinal);
        // Set back before Load, which would otherwise look in the guest's folder.
        Application.PersistentFolder = home;
        Assert.Equal(homeUid, UserAuthenticationInfo.Load()?.Uid);
    }

    /// <summary>The server can't tell whose a player is, and promises nothing.</summary>
    private void HearWhoKeepsTheAccount()
    {
        Open(new AccountDataBackupSceneArgs());
        Reach("AccountDataBackup");
        Tap("連結這台電腦");
        See("AccountFederation");
        Read("請把這台電腦上的遊戲資料夾一起帶走");
        // Announced before the tap, because turning back from the federation is what raises the
        // error.
        ExpectError("FederationCancelled");
        Tap("返回");
        Reach("AccountDataBackup");
        Escape();
        Reach("HomeMain");
    }

    /// <summary>
    /// The friend's half on the lone server. Approving comes first because the guild is later found
    /// among the guilds of friends, and the duel comes before the guild because the first game
    /// plays them in that order.
    /// </summary>
    private void ComeAsFriend(Words words)
    {
        Hear(words, nameof(AskFriend));
        TapFooter("chat");
        Reach("FriendTop");
        Tap("requests");
        Reach("FriendRequestList");
        Tap("approveAll");
        Read(Term.Chat.EmptyListApproval.GetTerm());
        Tap("back");
        ComeBack();
        ComeWithTheCode(words);

        TapFooter("guild");
        Reach("IndependentTop");
        Tap("friendGuilds");
        See("FriendGuilds");
        TapOn(GuildName, static card => card.ActionButton);
        Agree("要申請加入", $"加入{GuildName}了");
        Reach("MyGuildTop");
        Tap("tabTalk");
        words.Say(GuildName, "");
        Read(Greeting, 120);
        See("MyGuildTop");
    }

    /// <summary>
    /// Ends with the tap that leads back to FriendTop and doesn't wait for it; ComeBack does that.
    /// </summary>
    private static void AskFriend(uint uid)
    {
        TapFooter("chat");
        Reach("FriendTop");
        Tap("addFriend");
        Reach("AddFriend");
        Tap("search");
        Reach("FriendSearchIdPopup");
        Type("id", $"{uid}");
        Tap("ok");
        Reach("FriendConfirmPopup");
        Tap("ok");
        Reach("FriendConfirmResultPopup");
        Tap("ok");
        Reach("AddFriend");
        Tap("back");
    }

    private static void ComeBack()
    {
        Reach("FriendTop");
        Tap("back");
        Reach("HomeMain");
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
        // Single fails when two rooms carry the name as well as when none does, so the friend
        // can't enter the wrong one.
        Tap(All<LobbyListElementPresenter>().Single(static card => card.RoomNameText.Text == RoomName).SelectButton);
        Reach("LobbyRoom");
        Tap("depart");
        // In the friend's room the depart button declares readiness. Its changed text shows that
        // this was accepted, and only then is the other side told.
        Read("取消準備");
        See("LobbyRoom");
        words.Say(nameof(Solvane.Share.Enums.LobbyPlayerStatus.Ready), "");
        FightTogether();
        Hear(words, nameof(FightTogether));
    }

    /// <summary>
    /// Takes the name of the button that creates or enters a code, and stops after the deck is
    /// chosen; the caller waits for the scene that follows.
    /// </summary>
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
        // Held for the whole fight, so the end is read from this duel and not from whatever
        // Current gives later.
        var duel = ColosseumPlayerBattleField.Current!;
        Until(() => duel.State.Value == ColosseumPlayerBattleFieldState.Battle, 60);
        // Auto may be on already, and a tap would then switch it off.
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
        // Members with a uid below UidBase aren't counted, so at least two with player uids must
        // be in this battle.
        Assert.InRange(Battle.Players.Members.Count(static member => member.Uid >= Players.UidBase), 2, 4);
        Watch("together", 4);
        WinQuest();
        ReadResult();
        See("LobbyRoom");
    }
}
