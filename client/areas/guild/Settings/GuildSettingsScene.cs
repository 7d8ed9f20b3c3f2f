/*
 * Hosts the profile and role presenters and offers the two ways out of the guild, breaking it up
 * and leaving it. Both run through Part, which clears the local guild, reports and goes home. On a
 * new arrival, a record handed over in the arguments is put into OwnGuild before the base class
 * goes on.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>Where closing the settings leads.</summary>
public enum NavigateSetting
{
    Default,
    GuildTop,
}

public sealed class GuildSettingsSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildSettings)
{
    /// <summary>
    /// Callers that leave this unset get Default, which goes back to the scene they came from.
    /// </summary>
    public NavigateSetting NavigateSetting { get; set; }

    /// <summary>A record that the caller has just fetched.</summary>
    public GuildResponse? GuildStatus { get; set; }
}

/// <summary>Where members run their guild, and leave it.</summary>
public sealed class GuildSettingsScene : GuildPageSceneBase
{
    [Stored]
    public GuildSettingPresenter Presenter { get; set; } = null!;

    [Stored]
    public GuildRolesPresenter Roles { get; set; } = null!;

    [Stored]
    public Button RemoveGuild { get; set; } = null!;

    [Stored]
    public Button ExitGuild { get; set; } = null!;

    protected override int ArticleId => 500030;

    private GuildSettingsSceneArgs Args => (GuildSettingsSceneArgs)RawArg!;

    /// <summary>
    /// Compares ids on each read instead of keeping a result, so it stays right after the guild has
    /// been handed over. Without a loaded status it is false.
    /// </summary>
    private static bool IsMaster => OwnGuild.GuildStatus.Value?.MasterId.Value == ApplicationContext.Current.Uid;

    /// <summary>
    /// The way home has to wait until the current navigation has ended, so the scene is still
    /// entered normally and left right afterwards.
    /// </summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (!OwnGuild.ViewGuildBattleButton.Value)
        {
            SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().SelectMany(static _ => GoHome()).Subscribe();
        }

        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        // When the player returns from another scene, the record in the arguments may be older
        // than what OwnGuild holds by then, so it is applied on a new arrival and not again.
        if (arrival == Arrival.Anew && Args.GuildStatus is { } record)
        {
            OwnGuild.Initialize(record);
        }

        return base.ArriveAsync(arrival);
    }

    protected override void InitializeCore()
    {
        Presenter.Initialize(Unit.Default, SceneShared);
        Roles.Initialize(Unit.Default, SceneShared);
        // The emitted id serves as a signal; IsMaster reads the current state itself.
        OwnGuild.Follow(static status => status.MasterId).Select(static _ => IsMaster).SubscribeToShow(RemoveGuild).AddTo(LifetimeDisposables);
        BindClick(RemoveGuild, BreakUp);
        // The role is checked at the tap, not when binding, because the master can hand over the
        // guild on this very screen and may then leave.
        BindClick(ExitGuild, static () => IsMaster ? GuildDialogs.Tell(Term.Guild.ExitGuild, Term.Guild.OwnerCanNotLeaveGuild) : Exit());
    }

    protected override IObservable<Unit> Back() => Args.NavigateSetting == NavigateSetting.GuildTop ? GuildModelBase.NavigateOwnGuild() : Navigation.NavigateBackAsync(true).ToUnit();

    private static IObservable<Unit> GoHome() => Navigation.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear);

    /// <summary>
    /// The second question is the action of the first, so the request goes out after two
    /// confirmations. A refusal is told by TellRefusal before Part can see a result.
    /// </summary>
    private static IObservable<Unit> BreakUp() => Part(
        GuildDialogs.Confirm(Term.Guild.DropGuild, Term.Guild.DropGuildConfirmMessage, "", static () =>
            GuildDialogs.Confirm(Term.Guild.DropGuild, Term.Guild.DropGuildSecondConfirmMessage, "", static () => new SolvaneClient(false).Guild.BreakUpAsync())).TellRefusal(),
        Term.Guild.DropGuild,
        Term.Guild.DropGuildCompleteMessage);

    private static IObservable<Unit> Exit() => Part(
        GuildDialogs.Confirm(Term.Guild.ExitGuild, Term.Guild.ConfirmExitGuildMessage, "", static () => new SolvaneClient().Guild.LeaveAsync()).ToUnit(),
        Term.Guild.ExitGuild,
        Term.Guild.CompleteExitGuildMessage);

    /// <summary>
    /// Nothing here happens until call emits. The guild is then dropped locally before the report,
    /// and going home clears the scene stack, so no guild scene is left to go back to.
    /// </summary>
    private static IObservable<Unit> Part(IObservable<Unit> call, Term.Guild title, Term.Guild report) => call
        .Do(static _ => OwnGuild.Lose())
        .ThenTell(title, report)
        .SelectMany(static _ => GoHome());
}
