using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Lobby.Scripts.Selection;
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Lobby.Presenters;

public sealed class LobbyListElementGroupsPresenter : RowListPresenter<LobbyListElementGroup, LobbyListElementGroupPresenter>;

public sealed class LobbyListPresenter : RowListPresenter<LobbyListElement, LobbyListElementPresenter>;

public sealed class LobbyListElementGroupPresenter : SolvanePresenterBase<LobbyListElementGroup>
{
    [Stored]
    public LobbyListPresenter LobbyList { get; set; } = null!;

    [Stored]
    public TextElement LabelLightText { get; set; } = null!;

    [Stored]
    public TextElement LabelRightText { get; set; } = null!;

    [Stored]
    public TextElement DividingInfoText { get; set; } = null!;

    public override void Initialize(LobbyListElementGroup group, SceneSharedParameters sceneShared)
    {
        LobbyList.Initialize(group.Elements, sceneShared);
        foreach (var (label, text) in new[] { (LabelLightText, group.LabelLeft), (LabelRightText, group.LabelRight), (DividingInfoText, group.DividingInfo) })
        {
            label.Text = text;
            label.Show(text.Length > 0);
        }
    }
}

/// <summary>The card of a room: its name and its host, and on request all four places.</summary>
public sealed class LobbyListElementPresenter : SolvanePresenterBase<LobbyListElement>
{
    /// <summary>Dims the card while the player can't join.</summary>
    [Stored]
    public ValueColorTint ElementTint { get; set; } = null!;

    [Stored]
    public LobbyMemberPresenter[] Players { get; set; } = [];

    [Stored]
    public ImageElement HostAvatarIcon { get; set; } = null!;

    [Stored]
    public ImageElement HostRoleIcon { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public TextElement RoomNameText { get; set; } = null!;

    [Stored]
    public TextElement HostNameText { get; set; } = null!;

    [Stored]
    public TextElement HostPowerText { get; set; } = null!;

    [Stored]
    public LobbyRelationshipMarks HostRelationship { get; set; } = null!;

    [Stored]
    public UIElement HasPasswordImage { get; set; } = null!;

    [Stored]
    public UIElement BeginnerMark { get; set; } = null!;

    [Stored]
    public RoleIconRow JoinableRoles { get; set; } = null!;

    [Stored]
    public UIElement DetailElement { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public TextElement DetailButtonText { get; set; } = null!;

    [Stored]
    public UIElement DetailButtonTextTriangle { get; set; } = null!;

    [Stored]
    public Button SelectButton { get; set; } = null!;

    public override void Initialize(LobbyListElement room, SceneSharedParameters sceneShared)
    {
        foreach (var (view, member) in Players.Zip(room.Members.Values))
        {
            view.Initialize(member, sceneShared);
        }

        ScrollJumper.JumpWhenOpened(this, room.IsDetailView);
        new CompositeDisposable(
            SelectButton.SubscribeClick(sceneShared.CanUserInput, room.JoinAsync),
            DetailButton.SubscribeTap(sceneShared.CanUserInput, room.ToggleDetail),
            OfHost(static host => host.Face).Subscribe(HostAvatarIcon.ShowSprite),
            OfHost(static host => host.PlayerRoleType).Subscribe(role => HostRoleIcon.ShowSprite(RoleIconMiniAtlas.GetSprite(role))),
            OfHost(static host => host.Name).SubscribeToText(HostNameText),
            OfHost(static host => host.Power).SubscribeToText(HostPowerText, static power => $"{power}"),
            OfHost(static host => host.RelationshipToMe).Subscribe(flags => HostRelationship.Mark(flags & ~PlayerRelationshipFlags.GuildUnion)),
            room.RoomName.SubscribeToText(RoomNameText),
            room.HasPassword.SubscribeToShow(HasPasswordImage),
            room.IsIncludeBeginner.SubscribeToShow(BeginnerMark),
            room.JoinableRoleTypes.Subscribe(roles => JoinableRoles.Mark(role => roles.IsSuitable(role))),
            room.IsAlivable.Do(isAlivable => SelectButton.Interactable = isAlivable).SubscribeToColorTint(ElementTint),
            room.IsDetailView.SubscribeToShow(DetailElement),
            room.IsDetailView.Not().SubscribeToShow(DetailButtonTextTriangle),
            room.IsDetailView.SubscribeToText(DetailButtonText, static isOpen => isOpen ? Term.Shared.Close.GetTerm() : Term.Quest.LobbyDetail.GetTerm())).AddTo(LifetimeDisposables);

        IObservable<T> OfHost<T>(Func<LobbyMember, IObservable<T>> value) => room.Host.Select(host => host is null ? Observable.Empty<T>() : value(host)).Switch();
    }
}
