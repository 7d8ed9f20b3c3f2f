using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class InviteSerachConditionSceneArgs() : SceneArgsBase(SceneNames.InviteSearchConditionScene);

/// <summary>Whom to look for: players who wish for a guild like the player's, or a name.</summary>
public sealed class InviteSerachConditionScene : SearchFormSceneBase
{
    [Stored]
    public InputField UserName { get; set; } = null!;

    [Stored]
    public Button NameSearchButton { get; set; } = null!;

    protected override GuildSearchCondition FirstCondition => OwnGuild.GuildStatus.Value is { } status
        ? GuildSearchCondition.Of(status.Response.Value).With(WantedRoles.All) with { AutoJoin = true }
        : new();

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival == Arrival.Anew)
        {
            UserName.Text = "";
        }
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        UserName.OnValueChangedAsObservable().Subscribe(name => NameSearchButton.SetInteractableWithSwitchPattern(name.Length > 0)).AddTo(LifetimeDisposables);
        Link(NameSearchButton, () => new InviteSearchSceneArgs(new(new(), UserName.Text)));
    }

    protected override SceneArgsBase ResultsOf(GuildSearchCondition condition) => new InviteSearchSceneArgs(new(condition, ""));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}
