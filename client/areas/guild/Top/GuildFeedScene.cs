/*
 * Gives the guild's news a screen of its own, filled by a GuildFeedPresenter that finds the guild
 * itself, and sends the player back to the own guild's page.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class GuildFeedSceneArgs() : SceneArgsBase(SceneNames.GuildFeedScene);

/// <summary>All news of the player's guild.</summary>
public sealed class GuildFeedScene : GuildPageSceneBase
{
    [Stored]
    public GuildFeedPresenter Presenter { get; set; } = null!;

    protected override void InitializeCore() => Presenter.Initialize(Unit.Default, SceneShared);

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild();
}
