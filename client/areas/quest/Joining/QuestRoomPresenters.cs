using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Joining;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Presenters.Joining;

public sealed class QuestRoomListPresenter : RowListPresenter<QuestRoom, QuestRoomListElementPresenter>;

/// <summary>The card of a running battle: its quest and its host, and on request all four places.</summary>
public sealed class QuestRoomListElementPresenter : SolvanePresenterBase<QuestRoom>
{
    [Stored]
    public QuestRoomMemberPresenter Host { get; set; } = null!;

    [Stored]
    public QuestRoomMemberPresenter[] Players { get; set; } = [];

    [Stored]
    public TextElement QuestNoText { get; set; } = null!;

    [Stored]
    public TextElement QuestNameText { get; set; } = null!;

    [Stored]
    public TextElement QuestApText { get; set; } = null!;

    [Stored]
    public TextElement HostPowerText { get; set; } = null!;

    [Stored]
    public TextElement HostGuildName { get; set; } = null!;

    [Stored]
    public TextElement DetailButtonText { get; set; } = null!;

    /// <summary>Points to the places that the button opens.</summary>
    [Stored]
    public UIElement DetailButtonTextTriangle { get; set; } = null!;

    [Stored]
    public UIElement DetailElement { get; set; } = null!;

    [Stored]
    public UIElement QuestApElement { get; set; } = null!;

    [Stored]
    public UIElement FriendMark { get; set; } = null!;

    [Stored]
    public UIElement GuildMemberMark { get; set; } = null!;

    [Stored]
    public UIElement BeginnerMark { get; set; } = null!;

    [Stored]
    public RoleIconRow JoinableRoles { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public Button SelectButton { get; set; } = null!;

    public override void Initialize(QuestRoom room, SceneSharedParameters sceneShared)
    {
        var host = room.Host;
        Host.Initialize(host, sceneShared);
        foreach (var (view, member) in Players.Zip(room.Members.Values))
        {
            view.Initialize(member, sceneShared);
        }

        (QuestNoText.Text, QuestNameText.Text, QuestApText.Text) = (room.QuestNoText, room.QuestName, $"{room.QuestAp}");
        (HostPowerText.Text, HostGuildName.Text) = ($"{host.CurrentDeckPower}", host.GuildName);
        QuestApElement.Show(!room.IsFriendJoining);
        FriendMark.Show(host.RelationshipFlags.HasFlag(PlayerRelationshipFlags.Friend));
        GuildMemberMark.Show((host.RelationshipFlags & (PlayerRelationshipFlags.Friend | PlayerRelationshipFlags.GuildMember)) == PlayerRelationshipFlags.GuildMember);
        BeginnerMark.Show(room.Members.Values.Any(static member => member.IsBeginner));
        JoinableRoles.Mark(role => room.JoinableRoles.HasFlag(role.ToCharacterRoleTypes()));
        ScrollJumper.JumpWhenOpened(this, room.IsShowingDetail);
        room.IsShowingDetail.SubscribeToShow(DetailElement).AddTo(LifetimeDisposables);
        room.IsShowingDetail.Not().SubscribeToShow(DetailButtonTextTriangle).AddTo(LifetimeDisposables);
        room.IsShowingDetail.SubscribeToText(DetailButtonText, static isOpen => isOpen ? Term.Shared.Close.GetTerm() : Term.Quest.LobbyDetail.GetTerm()).AddTo(LifetimeDisposables);
        SelectButton.SubscribeClick(sceneShared.CanUserInput, room.CheckApAndNavigateToBattleAsync).AddTo(LifetimeDisposables);
        DetailButton.SubscribeClick(sceneShared.CanUserInput, room.ToggleShowingDetail).AddTo(LifetimeDisposables);
    }
}

public sealed class QuestRoomMemberPresenter : SolvanePresenterBase<QuestRoomMember>
{
    [Stored]
    public ImageElement AvatarIcon { get; set; } = null!;

    [Stored]
    public ImageElement PlayerRoleIcon { get; set; } = null!;

    [Stored]
    public TextElement PlayerName { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public UIElement AcceptingElement { get; set; } = null!;

    [Stored]
    public UIElement BeginnerMark { get; set; } = null!;

    /// <summary>Dims who would give way.</summary>
    [Stored]
    public ValueColorTint PlayerTint { get; set; } = null!;

    public override void Initialize(QuestRoomMember member, SceneSharedParameters sceneShared)
    {
        member.Face.Subscribe(AvatarIcon.ShowSprite).AddTo(LifetimeDisposables);
        PlayerName.Text = member.Name;
        PlayerRoleIcon.ShowSprite(member.PlayerRoleType == RoleType.None ? null : RoleIconMiniAtlas.GetSprite(member.PlayerRoleType));
        AcceptingElement.Show(member.IsJoinable);
        BeginnerMark.Show(member.IsBeginner);
        PlayerTint.Enable.Value = !member.IsJoinable;
    }
}
