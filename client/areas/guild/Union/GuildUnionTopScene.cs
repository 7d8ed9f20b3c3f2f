/*
 * Offers a guild without a union the ways to get one: searching, a setting for join requests, and
 * looking through the requests sent and received. Arriving refreshes the count of offers and the
 * shared union; if Enter finds a union there, it moves on to the union's page. Two badges follow
 * the shared status and the count.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scripts;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

/// <summary>The ways into a union, for a guild that is in none.</summary>
public sealed class GuildUnionTopScene : GuildPageSceneBase
{
    private readonly ReactiveProperty<int> confirmOtherGuildApplyNum = new(0);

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

    public override bool UseDefaultTransitionAnimation => true;

    protected override int ArticleId => 710020;

    /// <summary>Whoever has accepted the guild meanwhile has made this the wrong page for it.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // Tests the shared union as last stored, without a server call of its own.
        if (OwnGuild.Union.Value is not null)
        {
            // The move must not start inside the running navigation, so it waits for that to end.
            // It is subscribed on its own and Enter doesn't wait for it, since waiting here would
            // hold up the very navigation it waits for.
            SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().SelectMany(static _ => GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Clear)).Subscribe();
        }

        return base.Enter(options);
    }

    /// <summary>
    /// SelectMany sends the second call after the first has replied. A null union is stored as
    /// well, so a union that has ended is forgotten.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => new SolvaneClient().GuildUnion.GetRequestFormationsNumAsync()
        .Do(reply => confirmOtherGuildApplyNum.Value = reply.RequestFormationsNum)
        .SelectMany(static _ => new SolvaneClient().GuildUnion.GetUnionAsync())
        .Do(static union => OwnGuild.Union.Value = union)
        .ToUnit();

    protected override void InitializeCore()
    {
        // With isIndividual true the result cards offer requests, here and in the guild search.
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
