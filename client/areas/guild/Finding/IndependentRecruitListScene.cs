using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class IndependentRecruitListSceneArgs() : SolvaneSceneArgsBase(SceneNames.IndependentRecruitList);

/// <summary>The guilds that have invited the player.</summary>
public sealed class IndependentRecruitListScene : GuildListSceneBase<GuildInviteRequestResponse>
{
    protected override Enum EmptyText => Term.Guild.NotFoundInvite;

    protected override IObservable<(GuildInviteRequestResponse[] Items, int Page)> FetchAsync(int number) =>
        new SolvaneClient().Guild.GetInvitesToMeAsync().Select(static invitations => (invitations, 1));

    protected override void AddRow(GuildInviteRequestResponse item) => AddCard(
        new() { Model = item.Guild, HasBothTimes = true, ActionTitle = Term.Guild.AcceptInvite, NagativeTitle = Term.Guild.DeclineInvite, Button = ButtonSetting.Both },
        () => AcceptRecruit(item.Guild),
        () => DeclineRecruit(item.Guild));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild();

    private IObservable<Unit> AcceptRecruit(GuildResponse guild) => GuildDialogs
        .Confirm(Term.Guild.GuildInvite, Term.Guild.AcceptInviteConfirmMessage, guild.Name, () => new SolvaneClient(false).Guild.JoinAsync(guild.GuildId))
        .TellRefusal(Term.Guild.GuildInviteError)
        .Do(OwnGuild.Initialize)
        .ThenTell(Term.Guild.GuildInvite, Term.Guild.AcceptedInvite, guild.Name)
        .SelectMany(static _ => GuildModelBase.NavigateOwnGuild());

    private IObservable<Unit> DeclineRecruit(GuildResponse guild) => GuildDialogs
        .Confirm(Term.Guild.GuildInvite, Term.Guild.DeclineInviteConfirmMessage, guild.Name, () => new SolvaneClient(false).Guild.DeclineInviteAsync(guild.GuildId))
        .TellRefusal(Term.Guild.GuildInviteError)
        .SelectMany(left => GuildDialogs.Tell(Term.Guild.GuildInvite, Term.Guild.DeclinedInvite, guild.Name).Do(_ => Replace(left)));
}
