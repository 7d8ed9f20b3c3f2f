/*
 * Shows which members keep a room from taking a quest, or how the members fit the roles that its
 * places accept. The args classes choose the members to pass on, and Fill copies them into the
 * collection that InitializeCore has bound to the list. The role popup inherits that list and adds
 * the marks of each place and the player's own face.
 */
using Solvane.Quorin.Areas.Lobby.Presenters;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Quest.Presenters.Content;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public abstract class CommonQuestSelectionMemberPopupSceneArgs(string sceneName, IBattleQuestMasterResponse quest, LobbyMember[] lobbyMembers) : PopupSceneArgsBase(sceneName)
{
    public IBattleQuestMasterResponse Quest => quest;

    /// <summary>Those to show.</summary>
    public LobbyMember[] LobbyMembers => lobbyMembers;
}

/// <summary>
/// FindAll leaves only those who are locked out, so the popup doesn't name members who could come
/// along.
/// </summary>
public sealed class CommonQuestSelectionInvalidateQuestStatusPopupSceneArgs(IBattleQuestMasterResponse quest, LobbyMember[] members)
    : CommonQuestSelectionMemberPopupSceneArgs(SceneNames.CommonQuestSelectionInvalidateQuestStatusPopup, quest, Array.FindAll(members, member => member.IsLockedOutOf(quest)));

/// <summary>
/// Passes on the whole room, unlike the args above. An empty array stands for having no room and
/// makes the scene show MismatchSelf.
/// </summary>
public sealed class CommonQuestSelectionMismatchRolePopupSceneArgs(IBattleQuestMasterResponse quest, LobbyMember[] members)
    : CommonQuestSelectionMemberPopupSceneArgs(SceneNames.CommonQuestSelectionMismatchRolePopup, quest, members);

public sealed class CommonQuestSelectionMembersPresenter : RowListPresenter<LobbyMember, LobbyMemberPresenter>;

/// <summary>Shows the members who haven't opened a quest yet.</summary>
public class CommonQuestSelectionInvalidateQuestStatusPopupScene : ArgumentPopupSceneBase<CommonQuestSelectionMemberPopupSceneArgs>
{
    private readonly ReactiveCollection<LobbyMember> members = [];

    [Stored]
    public CommonQuestSelectionMembersPresenter Members { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        Members.Initialize(members, SceneShared);
        RegisterAsDefaultCancelButton(OkButton);
    }

    /// <summary>
    /// Refills the collection instead of replacing it, because the list presenter was bound to this
    /// very instance.
    /// </summary>
    protected override void Fill(CommonQuestSelectionMemberPopupSceneArgs args) => members.Refill(args.LobbyMembers);
}

/// <summary>Shows the roles that a quest's places take, over those who stand there. Without a room the player stands there alone.</summary>
public sealed class CommonQuestSelectionMismatchRolePopupScene : CommonQuestSelectionInvalidateQuestStatusPopupScene
{
    [Stored]
    public RoleIconRow[] Places { get; set; } = [];

    /// <summary>In the role of their deck.</summary>
    [Stored]
    public PartyFacePresenter MismatchSelf { get; set; } = null!;

    protected override void Fill(CommonQuestSelectionMemberPopupSceneArgs args)
    {
        base.Fill(args);
        MismatchSelf.Show(args.LobbyMembers.Length == 0);
        // This runs with a room as well; the Show call above decides whether the face is seen.
        MismatchSelf.Initialize(new PlayerPartyMember(PlayerPosition.Any, ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.RoleType, null, UserProfileSceneType.Default), SceneShared);
        var limits = new QuestRoleLimitation(args.Quest);
        // Zip pairs by index and stops at the shorter side, so Places has to be stored in the
        // order of QuestRoleLimitation.Positions, and a surplus row is left unmarked.
        foreach (var (place, position) in Places.Zip(QuestRoleLimitation.Positions))
        {
            place.Mark(role => limits.CanJoin(position, role));
        }
    }
}
