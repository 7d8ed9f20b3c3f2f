using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Lobby.Presenters;

/// <summary>The face, role and name of whoever is on a place.</summary>
public class LobbyMemberPresenter : SolvanePresenterBase<LobbyMember>
{
    [Stored]
    public ImageElement AvatarIcon { get; set; } = null!;

    /// <summary>None where the face leads nowhere.</summary>
    [Stored]
    public Button? ProfileButton { get; set; }

    [Stored]
    public TextElement PlayerName { get; set; } = null!;

    [Stored]
    public ImageElement PlayerRoleIcon { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    /// <summary>Dims a computer player, who gives way to whoever joins.</summary>
    [Stored]
    public ValueColorTint PlayerTint { get; set; } = null!;

    [Stored]
    public UIElement AcceptingElement { get; set; } = null!;

    /// <summary>None where it is about another quest than the room's.</summary>
    [Stored]
    public UIElement? BeginnerMark { get; set; }

    public override void Initialize(LobbyMember member, SceneSharedParameters sceneShared)
    {
        ProfileButton?.SubscribeClick(sceneShared.CanUserInput, member.ShowPlayerUserProfileAsync).AddTo(LifetimeDisposables);
        new CompositeDisposable(
            member.Face.Subscribe(AvatarIcon.ShowSprite),
            member.Name.SubscribeToText(PlayerName),
            member.PlayerRoleType.Subscribe(role => PlayerRoleIcon.ShowSprite(role == RoleType.None ? null : RoleIconMiniAtlas.GetSprite(role))),
            member.IsFirstTimeBattle.Subscribe(isFirst => BeginnerMark?.Show(isFirst)),
            member.IsAccepting.Subscribe(isAccepting => PlayerTint.Enable.Value = !isAccepting),
            member.IsAccepting.Do(isAccepting => PlayerName.Show(!isAccepting)).SubscribeToShow(AcceptingElement)).AddTo(LifetimeDisposables);
    }
}

/// <summary>The tags that say what a member is to the player. Only the closest shows.</summary>
public sealed class LobbyRelationshipMarks : ScriptComponent
{
    /// <summary>Friend, guild mate and union mate.</summary>
    [Stored]
    public UIElement[] Marks { get; set; } = [];

    public void Mark(PlayerRelationshipFlags relationship)
    {
        var closest = Array.FindIndex([PlayerRelationshipFlags.Friend, PlayerRelationshipFlags.GuildMember, PlayerRelationshipFlags.GuildUnion], flag => relationship.HasFlag(flag));
        foreach (var (index, mark) in Marks.Index())
        {
            mark.Show(index == closest);
        }
    }
}
