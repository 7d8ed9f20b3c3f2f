/*
 * Shows one of two panels when the union list has no rows, picked by whether the player has joined
 * a guild, hides both as soon as it has one, and gives each panel's button a fixed destination.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scripts;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>Leads a player without missions of a union to one: by way of a guild, if they have none.</summary>
public sealed class GuildUnionMissionNothingViewPresenter : SolvanePresenterBase<Scripts.Mission>
{
    [Stored]
    public UIElement NothingMissionForGuildUnion { get; set; } = null!;

    [Stored]
    public UIElement NothingMissionForGuild { get; set; } = null!;

    [Stored]
    public Button GuildUnionButton { get; set; } = null!;

    [Stored]
    public Button GuildButton { get; set; } = null!;

    public override void Initialize(Scripts.Mission mission, SceneSharedParameters sceneShared)
    {
        // Changed is a plain Subject and replays nothing, so StartWith draws the first state
        // without waiting for a signal. Both panels are decided in one pass from the same count
        // and flag, and so cannot show together.
        mission.Changed.StartWith(Unit.Default).Subscribe(_ =>
        {
            NothingMissionForGuildUnion.Show(mission.UnionMissions.Count == 0 && mission.IsJoinedGuild);
            NothingMissionForGuild.Show(mission.UnionMissions.Count == 0 && !mission.IsJoinedGuild);
        }).AddTo(LifetimeDisposables);
        GuildUnionButton.SubscribeClick(sceneShared.CanUserInput, static () => GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Clear)).AddTo(LifetimeDisposables);
        GuildButton.SubscribeClick(sceneShared.CanUserInput, static () => GuildModelBase.NavigateOwnGuild(withUnload: true)).AddTo(LifetimeDisposables);
    }
}
