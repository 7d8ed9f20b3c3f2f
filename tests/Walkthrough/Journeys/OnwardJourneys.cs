/*
 * Checks that a player who starts from the detail popup of a gift can go on to other parts of the
 * game without getting stuck. LookAtGift prepares the box on the server and opens the popup. From
 * there one journey learns a skill on the job board and returns to the box, and the other makes a
 * room and departs into a battle.
 */
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Server;

namespace Walkthrough;

/// <summary>Whoever has come by a popup that owes somebody an answer can do all that others can.</summary>
internal sealed class OnwardJourneys : Journeys
{
    private const int TeaLeaf = 1005;
    private const int Silk = 1007;

    [Journey]
    public void From_a_gift_a_player_comes_to_learn_a_skill()
    {
        LookAtGift(TeaLeaf);
        Tap("slots");
        Reach("DeckEdit");
        Tap("職業");
        Tap("board");
        AwaitBoard();
        Tap(The<JobBoardScene>().Manager.Nodes[2]);
        Reach("JobBoardSPSkillPopup");
        Tap("learn");
        Reach("JobBoardSkillConfirmPopup");
        Tap("ok");
        AwaitBoard();
        // The node is looked up anew by the same index 2 that was tapped above, so the check is
        // about the very skill just learned.
        Assert.True(The<JobBoardScene>().Manager.Nodes[2].Node.IsActivated);
        Tap("auto");
        Reach("JobDecideRoute");
        Tap("right");
        Tap("ok");
        Reach("JobBoardSkillConfirmPopup");
        Tap("ok");
        Reach("JobChangePopup");
        Tap("cancel");
        AwaitBoard();
        Escape();
        Reach("DeckEdit");
        Escape();
        // Two steps back lead from the board over DeckEdit to the gift box, so the popup where it
        // began isn't met again.
        Reach("GiftBox");
    }

    [Journey]
    public void From_a_gift_a_player_comes_to_fight_with_others()
    {
        LookAtGift(Silk);
        Tap("quests");
        Reach("AccessoryMaterialQuestList");
        Tap("別踩我家屋頂");
        Reach("QuestSoloMultiSelectionPopup");
        Tap("multi");
        Reach("QuestContent");
        Tap("next");
        Reach("QuestRoleSelect");
        Tap("start");
        Read("密碼是", longest: 60);
        See("LobbySelection");
        Tap("create");
        Reach("LobbyCreating");
        Tap("ok");
        Reach("LobbyRoom");
        // The room is on display before it lets anyone depart, and a tap on the button before that
        // would do nothing.
        Until(static () => The<LobbyRoomScene>().DepartButton.Interactable);
        Tap("depart");
        Reach("QuestBattle");
    }

    private static void AwaitBoard()
    {
        Reach("JobBoard");
        // The board can be on display while it doesn't take taps yet, so reaching the scene isn't
        // enough before a node is tapped.
        Until(static () => The<JobBoardScene>().Manager.CanTap.Value);
    }

    private void LookAtGift(int materialId)
    {
        OnServer(player =>
        {
            // Older gifts are cleared so that the one item presenter held below belongs to the
            // given material.
            player.GiftBox.Gifts.Clear();
            Server.Get<GiftBoxes>().Send(player, "燈會", new Reward(ObjectCategory.AccessoryMaterial, materialId, 1));
        });
        Open(new GiftBoxSceneArgs());
        Reach("GiftBox");
        Hold(The<GiftBoxItemPresenter>().SolvaneObjectIconButton);
        Reach("AccessoryMaterialDetail");
    }
}
