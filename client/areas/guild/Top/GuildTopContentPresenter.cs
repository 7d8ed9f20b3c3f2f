/*
 * Puts together the first tab of the guild page. The member list and the leaders get the model and
 * follow whichever guild it holds. The feed and the visitor's information get no model; one flag,
 * IsOtherGuild, decides which of the two is seen.
 */
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The first tab: the members one by one, who leads them, and the guild's news, or for a visitor its terms.</summary>
public sealed class GuildTopContentPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildModelBase>>
{
    [Stored]
    public GuildUserAvatarListPresenter MemberInfo { get; set; } = null!;

    [Stored]
    public GuildTopMasterAndManagerPresenter MasterAndManager { get; set; } = null!;

    [Stored]
    public GuildFeedPresenter GuildFeedPresenter { get; set; } = null!;

    [Stored]
    public Button MoreButton { get; set; } = null!;

    [Stored]
    public OtherGuildInfoPresenter OtherGuildInfoPresenter { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> model, SceneSharedParameters sceneShared)
    {
        MemberInfo.Initialize(model, sceneShared);
        MasterAndManager.Initialize(model, sceneShared);
        // The feed follows the player's own guild whatever model is shown here, so it has to be
        // hidden for a visitor.
        GuildFeedPresenter.Initialize(Unit.Default, sceneShared);
        OtherGuildInfoPresenter.Initialize(Unit.Default, sceneShared);
        var isOther = model.Follow(static status => status.IsOtherGuild);
        // Both subscriptions hang on the same flag, one of them negated, so the two panels change
        // places when the model goes from one guild to another.
        new CompositeDisposable(
            isOther.SubscribeToShow(OtherGuildInfoPresenter),
            isOther.Not().SubscribeToShow(GuildFeedPresenter),
            MoreButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateAsync(new GuildFeedSceneArgs(), SceneStackOperation.Push)))
            .AddTo(LifetimeDisposables);
    }
}
