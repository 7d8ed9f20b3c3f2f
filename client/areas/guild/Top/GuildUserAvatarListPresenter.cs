using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>Tells of the member in the middle of the slide show, and leads to the guild's settings.</summary>
public sealed class GuildUserAvatarListPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildModelBase>>
{
    [Stored]
    public AvatarListViewScrollPresenter AvatarPresenter { get; set; } = null!;

    [Stored]
    public TextElement Comment { get; set; } = null!;

    [Stored]
    public TextElement UserName { get; set; } = null!;

    [Stored]
    public TextElement Rank { get; set; } = null!;

    [Stored]
    public TextElement BattlePower { get; set; } = null!;

    [Stored]
    public Button GuildSettingsButton { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> model, SceneSharedParameters sceneShared)
    {
        AvatarPresenter.Initialize(model.Follow(static status => status.Users), sceneShared);
        new CompositeDisposable(
            AvatarPresenter.CurrentUser.OfType<UserResponse>().Subscribe(ViewUserInfo),
            model.Follow(static status => status.IsOtherGuild).Not().SubscribeToShow(GuildSettingsButton),
            GuildSettingsButton.SubscribeClick(sceneShared.CanUserInput, OpenSettings))
            .AddTo(LifetimeDisposables);
    }

    private static IObservable<Unit> OpenSettings() => new SolvaneClient().Guild.GetGuildAsync(null).SelectMany(static reply => reply.IsIndependent
        ? NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear)
        : NavigationService.Current.NavigateAsync(new GuildSettingsSceneArgs { NavigateSetting = NavigateSetting.GuildTop, GuildStatus = reply }, SceneStackOperation.Push));

    private void ViewUserInfo(UserResponse user)
    {
        (Comment.Text, UserName.Text) = (user.UserMessage ?? "", user.Name);
        Rank.Text = $"{Term.Shared.Rank.GetTerm()} {user.Level}";
        BattlePower.Text = $"{Term.Shared.StatusTotalPower.GetTerm()} {user.Power.TotalPower()}";
    }
}
