/*
 * Edits the guild's recruiting comment and wanted roles, and turns recruiting on or off. OwnGuild
 * holds the saved state: its updates fill the fields through CallOf and Show, and WatchChanges
 * compares the fields with it. Publish and Withdraw both go through Send, which puts the reply
 * back into OwnGuild.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class RequestMemberSettingSceneArgs() : SceneArgsBase(SceneNames.RequestMemberSettingScene);

/// <summary>Starts, changes and stops the guild's call for members.</summary>
public sealed class RequestMemberSettingScene : CallSceneBase
{
    [Stored]
    public GuildFactsPresenter Facts { get; set; } = null!;

    [Stored]
    public RoleTogglesPresenter RoleToggles { get; set; } = null!;

    [Stored]
    public Button GuildSettingButton { get; set; } = null!;

    public override bool HasFooter => false;

    protected override IObservable<bool> IsOn => OwnGuild.Follow(static status => status.IsRecruit);

    private static GuildResponse? Saved => OwnGuild.GuildStatus.Value?.Response.Value;

    protected override void InitializeCore()
    {
        Facts.Initialize(Observable.Return(OwnGuild), SceneShared);
        RoleToggles.Initialize(Unit.Default, SceneShared);
        Link(GuildSettingButton, static () => new GuildSettingsSceneArgs());
        var saves = OwnGuild.Follow(static status => status.Response);
        // Status updates that leave comment and roles alone are dropped here. Otherwise any other
        // change to the guild would overwrite what the player is typing.
        saves.Select(CallOf).DistinctUntilChanged().Subscribe(Show).AddTo(LifetimeDisposables);
        WatchChanges(
            RoleToggles.OnChanged.Merge(saves.ToUnit()),
            () => Saved is { } saved && (RoleToggles.Roles != GuildSearchCondition.Of(saved).GetRoles() || Comment != saved.RecruitComment));
    }

    /// <summary>
    /// Coming back, for instance from the settings opened by GuildSettingButton, keeps unsaved
    /// edits; a new arrival resets them to the saved state.
    /// </summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew && Saved is { } saved)
        {
            Show(CallOf(saved));
        }
    }

    /// <summary>
    /// Starting and updating use the same request and report, so isUpdate makes no difference.
    /// </summary>
    protected override IObservable<Unit> Publish(bool isUpdate) => Send(true, RoleToggles.Roles, Term.Guild.RecruitStartMessage);

    /// <summary>
    /// The comment is still sent along. Once the reply says the guild isn't recruiting, CallOf
    /// shows all roles again.
    /// </summary>
    protected override IObservable<Unit> Withdraw() => Send(false, default, Term.Guild.RecruitStopMessage);

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);

    /// <summary>A guild that doesn't call begins with all roles.</summary>
    private static (string Comment, WantedRoles Roles) CallOf(GuildResponse guild) =>
        (guild.RecruitComment ?? "", guild.IsRecruit ? GuildSearchCondition.Of(guild).GetRoles() : WantedRoles.All);

    private void Show((string Comment, WantedRoles Roles) call) => (Comment, RoleToggles.Roles) = call;

    /// <summary>
    /// The reply enters OwnGuild before the report is told, so the screen already shows the new
    /// state behind the dialog.
    /// </summary>
    private IObservable<Unit> Send(bool isRecruit, WantedRoles roles, Term.Guild report) => new SolvaneClient().Guild
        .UpdateRecruitInfoAsync(isRecruit, Comment, roles.Fighter, roles.Sorcerer, roles.Hunter, roles.Healer)
        .Do(OwnGuild.Initialize)
        .ThenTell(Term.Guild.RecruitSettingMessageTitle, report);
}
