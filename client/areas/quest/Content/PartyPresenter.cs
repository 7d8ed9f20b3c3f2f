using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Shared.Components;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Quest.Presenters.Content;

/// <summary>The player's own party, with the switch that lets others break in.</summary>
public sealed class PartyPresenter : ScriptComponent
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

    public void Initialize(SceneSharedParameters sceneShared)
    {
        Members.Initialize(sceneShared);
        JoinableSwitch.Initialize(false);
    }

    /// <returns>Ends it, before another party is shown.</returns>
    public IDisposable Show(Party party) => new CompositeDisposable(
        Members.Show(party),
        party.IsJoinable.Subscribe(isOn => JoinableSwitch.Selected.Value = isOn),
        JoinableSwitch.Selected.Subscribe(isOn => party.IsJoinable.Value = isOn),
        party.IsUnMatchRole.Subscribe(isRefused =>
        {
            MatchRoleArea.Show(party is { CanJoinable: true, IsMulti: false } && !isRefused);
            UnMatchRoleArea.Show(isRefused);
        }));
}

public sealed class PartyMembersPresenter : RowListPresenter<PartyMemberBase, PartyMemberPresenter>
{
    private readonly ReactiveCollection<PartyMemberBase> members = [];

    public void Initialize(SceneSharedParameters sceneShared) => Initialize(members, sceneShared);

    /// <returns>Ends it, before another party is shown.</returns>
    public IDisposable Show(IParty party) => party.Members.Subscribe(members.Refill);
}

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
