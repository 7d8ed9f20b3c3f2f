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
        saves.Subscribe(guild => (Comment, RoleToggles.Roles) = (guild.RecruitComment ?? "", guild.IsRecruit ? GuildSearchCondition.Of(guild).GetRoles() : WantedRoles.All))
            .AddTo(LifetimeDisposables);
        WatchChanges(RoleToggles.OnChanged.Merge(saves.ToUnit()), () => Saved is { } saved && (RoleToggles.Roles != GuildSearchCondition.Of(saved).GetRoles() || Comment != saved.RecruitComment));
    }

    protected override IObservable<Unit> Publish(bool isUpdate) => Send(true, RoleToggles.Roles, Term.Guild.RecruitStartMessage);

    protected override IObservable<Unit> Withdraw() => Send(false, default, Term.Guild.RecruitStopMessage);

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);

    private IObservable<Unit> Send(bool isRecruit, WantedRoles roles, Term.Guild report) => new SolvaneClient().Guild
        .UpdateRecruitInfoAsync(isRecruit, Comment, roles.Fighter, roles.Sorcerer, roles.Hunter, roles.Healer)
        .Do(OwnGuild.Apply)
        .ThenTell(Term.Guild.RecruitSettingMessageTitle, report);
}
