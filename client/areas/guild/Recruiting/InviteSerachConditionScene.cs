using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class InviteSerachConditionSceneArgs() : SceneArgsBase(SceneNames.InviteSearchConditionScene);

/// <summary>Whom to look for: players who wish for a guild like the player's, or a name.</summary>
public sealed class InviteSerachConditionScene : GuildPageSceneBase
{
    [Stored]
    public GuildConditionPresenter Form { get; set; } = null!;

    [Stored]
    public Button SearchButton { get; set; } = null!;

    [Stored]
    public InputField UserName { get; set; } = null!;

    [Stored]
    public Button NameSearchButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        Form.Initialize(ConditionPurpose.Search, SceneShared);
        if (OwnGuild.GuildStatus.Value is { } status)
        {
            Form.Condition = GuildSearchCondition.Of(status.Response.Value).With(WantedRoles.All) with { AutoJoin = true };
        }

        UserName.OnValueChangedAsObservable().Subscribe(name => NameSearchButton.SetInteractableWithSwitchPattern(name.Length > 0)).AddTo(LifetimeDisposables);
        Link(SearchButton, () => new InviteSearchSceneArgs(new(Form.Condition, "")));
        Link(NameSearchButton, () => new InviteSearchSceneArgs(new(new(), UserName.Text)));
    }

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}
