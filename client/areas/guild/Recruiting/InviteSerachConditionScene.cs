/*
 * Gathers what InviteSearchScene is to look for and passes it on in an InviteSearchCondition. The
 * form's own search goes through ResultsOf, while NameSearchButton sends the typed name with a
 * blank condition.
 */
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
    public Button EditButton { get; set; } = null!;

    [Stored]
    public Button NameSearchButton { get; set; } = null!;

    /// <summary>The form stays as the player has left it.</summary>
    protected override void Fill(Arrival arrival)
    {
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // Starts from the guild's own record but asks for all roles and automatic joining. It is
        // set here, not in Fill, so coming back doesn't undo the player's changes.
        Form.Condition = GuildSearchCondition.Of(OwnGuild.LastStatus.Response.Value).With(WantedRoles.All) with { AutoJoin = true };
        EditButton.SubscribeTap(CanUserInput, UserName.Select).AddTo(LifetimeDisposables);
        // Mirrors InviteSearchCondition.IsNameSearch: without a name, the results scene would
        // search by the blank condition instead.
        UserName.OnValueChangedAsObservable().Subscribe(name => NameSearchButton.SetInteractableWithSwitchPattern(name.Length > 0)).AddTo(LifetimeDisposables);
        Link(NameSearchButton, () => new InviteSearchSceneArgs(new(new(), UserName.Text)));
    }

    protected override SceneArgsBase ResultsOf(GuildSearchCondition condition) => new InviteSearchSceneArgs(new(condition, ""));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}
