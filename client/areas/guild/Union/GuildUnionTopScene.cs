using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scripts;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

/// <summary>The ways into a union, for a guild that is in none.</summary>
public sealed class GuildUnionTopScene : GuildPageSceneBase
{
    private readonly ReactiveProperty<int> confirmOtherGuildApplyNum = new(0);
    private bool isInUnion;

    [Stored]
    public Button SearchUnionButton { get; set; } = null!;

    [Stored]
    public Button SearchGuildButton { get; set; } = null!;

    [Stored]
    public Button ReqestJoinUnionButton { get; set; } = null!;

    [Stored]
    public Button ComfirmApplyGuildButton { get; set; } = null!;

    [Stored]
    public Button ComfirmApplyOhterGuildButton { get; set; } = null!;

    [Stored]
    public UIElement HopeUnionBadge { get; set; } = null!;

    [Stored]
    public UIElement ConfirmOtherGuildApplyBadge { get; set; } = null!;

    [Stored]
    public TextElement ConfirmOtherGuildApplyNumText { get; set; } = null!;

    protected override int ArticleId => 710020;

    /// <summary>Others may have agreed while the player looked for a union. Then its page is next.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (isInUnion)
        {
            isInUnion = false;
            SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().SelectMany(static _ => GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Clear)).Subscribe();
        }

        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        var client = new SolvaneClient().GuildUnion;
        var requests = client.GetRequestFormationsNumAsync().Do(reply => confirmOtherGuildApplyNum.Value = reply.RequestFormationsNum).ToUnit();
        return arrival switch
        {
            Arrival.Anew => requests,
            Arrival.Back => client.GetUnionAsync().SelectMany(union => (isInUnion = union is not null) ? Observable.ReturnUnit() : requests),
            _ => Observable.ReturnUnit(),
        };
    }

    protected override void InitializeCore()
    {
        Link(SearchUnionButton, static () => new GuildUnionSearchSceneArgs(isIndividual: true));
        Link(SearchGuildButton, static () => new GuildUnionSearchNotGuildsSceneArgs(isIndividual: true));
        Link(ReqestJoinUnionButton, static () => new RequestJoinUnionSettingSceneArgs());
        Link(ComfirmApplyGuildButton, static () => new GuildUnionRequestFormationsListSceneArgs());
        Link(ComfirmApplyOhterGuildButton, static () => new GuildUnionRequestFormationsOtherListSceneArgs());
        OwnGuild.Follow(static status => status.IsRequestJoinUnion).SubscribeToShow(HopeUnionBadge).AddTo(LifetimeDisposables);
        confirmOtherGuildApplyNum.SubscribeToBadge(ConfirmOtherGuildApplyBadge, ConfirmOtherGuildApplyNumText).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> GoOutAsync() => GuildModelBase.NavigateOwnGuild();
}
