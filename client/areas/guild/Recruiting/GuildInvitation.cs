using Solvane.Share.Enums.Error;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>Invites a player into the player's guild, in the words of one screen.</summary>
public sealed record GuildInvitation(Term.Guild Title, Term.Guild Question, Term.Guild Report)
{
    /// <param name="guest">Who is invited.</param>
    /// <param name="settle">Is called when there is no inviting them again: they are invited, or in some guild.</param>
    public IObservable<Unit> Send(UserResponse guest, Action settle) => GuildDialogs
        .Confirm(Title, Question, guest.Name, () => new SolvaneClient(false).Guild.InviteAsync(guest.Uid))
        .TellRefusal(Term.Guild.InvitedErrorMessageTitle, code =>
        {
            if (code == GuildErrorCode.TargetUserIsJoinedOtherGuild)
            {
                settle();
            }
        })
        .SelectMany(reply => reply.Result == InviteResult.AutoJoin
            ? GuildModel.Instance().Initialize(withUnion: false).ThenTell(Title, Term.Guild.InviteRequestAutoJoinMessage, guest.Name)
            : GuildDialogs.Tell(Title, Report, guest.Name))
        .Do(_ => settle());
}
