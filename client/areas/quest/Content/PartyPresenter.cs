using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Shared.Components;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Quest.Presenters.Content;

/// <summary>The player's own party, with the switch that lets others break in.</summary>
public sealed class PartyPresenter : SolvanePresenterBase<Party>
{
    [Stored]
    public PartyMembersPresenter Members { get; set; } = null!;

    [Stored]
    public ImprexizedToggle JoinableSwitch { get; set; } = null!;

    /// <summary>Holds the switch.</summary>
    [Stored]
    public UIElement MatchRoleArea { get; set; } = null!;

    [Stored]
    public UIElement UnMatchRoleArea { get; set; } = null!;

    public override void Initialize(Party party, SceneSharedParameters sceneShared)
    {
        Members.Initialize(party.Members, sceneShared);
        JoinableSwitch.Initialize(party.IsJoinable.Value);
        JoinableSwitch.Selected.Subscribe(isOn => party.IsJoinable.Value = isOn).AddTo(LifetimeDisposables);
        party.IsJoinable.Subscribe(isOn => JoinableSwitch.Selected.Value = isOn).AddTo(LifetimeDisposables);
        party.IsUnMatchRole.CombineLatest(party.IsMulti, party.CanJoinable, static (isRefused, isMulti, canJoin) => canJoin && !isRefused && !isMulti)
            .SubscribeToShow(MatchRoleArea).AddTo(LifetimeDisposables);
        party.IsUnMatchRole.SubscribeToShow(UnMatchRoleArea).AddTo(LifetimeDisposables);
    }
}

public sealed class PartyMembersPresenter : RowListPresenter<PartyMemberBase, PartyMemberPresenter>;

/// <summary>The face, role and name of somebody in a party.</summary>
public class PartyFacePresenter : SolvanePresenterBase<PartyMemberBase>
{
    [Stored]
    public RoleIconMiniSpriteSelector IconAtlas { get; set; } = null!;

    [Stored]
    public ImageElement RoleTypeIcon { get; set; } = null!;

    [Stored]
    public ImageElement FaceImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    public override void Initialize(PartyMemberBase member, SceneSharedParameters sceneShared)
    {
        NameText.Text = member.Name;
        RoleTypeIcon.ShowSprite(member.RoleType == RoleType.None ? null : IconAtlas.GetSprite(member.RoleType));
        member.FaceIconSprite.Subscribe(FaceImage.ShowSprite).AddTo(LifetimeDisposables);
    }
}

/// <summary>One place of a party. Holding it tells who stands there.</summary>
public sealed class PartyMemberPresenter : PartyFacePresenter
{
    [Stored]
    public UIElement ScenarioCharacterTextElement { get; set; } = null!;

    [Stored]
    public UIElement AllTypeIcon { get; set; } = null!;

    /// <summary>Sets people apart from companions.</summary>
    [Stored]
    public UIElement PlayerMark { get; set; } = null!;

    [Stored]
    public RoleIconRow AvailableRoles { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger Trigger { get; set; } = null!;

    public PlayerPosition Position { get; private set; }

    public override void Initialize(PartyMemberBase member, SceneSharedParameters sceneShared)
    {
        base.Initialize(member, sceneShared);
        Position = member.Position;
        PlayerMark.Show(member.MemberType == QuestPartyMemberType.Player);
        ScenarioCharacterTextElement.Show(member.IsScenarioCharacter);
        AllTypeIcon.Show(!member.IsScenarioCharacter && member.IsEveryRoleAvailable);
        AvailableRoles.Show(!member.IsScenarioCharacter && !member.IsEveryRoleAvailable);
        AvailableRoles.Mark(member.IsAvailable);
        Trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => member.Profile switch
        {
            null => Observable.ReturnUnit(),
            var profile when member.UserProfileSceneType == UserProfileSceneType.Default => NavigationService.Current.NavigateAsync(profile),
            var profile => NavigationService.Current.NavigateAsPopupAsync<object?>(profile).ToUnit(),
        }).AddTo(LifetimeDisposables);
    }
}
