using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Share.Enums.Error;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The other guild that the player has looked at last, and the requests to join one.</summary>
public sealed class OtherGuildModel : GuildModelBase
{
    private static readonly OfPlayer<OtherGuildModel> guild = new(static () => new());

    public static OtherGuildModel Instance() => guild.Value;

    /// <param name="name">The guild's.</param>
    /// <param name="guildId">The guild that is asked.</param>
    /// <param name="requestUpdate">Hears when the caller's list is out of date.</param>
    /// <param name="requestRemove">Hears of a guild that has no place in it any more.</param>
    public static IObservable<Unit> JoinRequest(string name, long guildId, IObserver<Unit>? requestUpdate, IObserver<long>? requestRemove) =>
        Ask(name, guildId, () => new SolvaneClient(false).Guild.JoinRequestAsync(guildId, ""), requestUpdate, requestRemove);

    /// <summary>Also breaks up the guild in which the player is alone.</summary>
    /// <inheritdoc cref="JoinRequest"/>
    public static IObservable<Unit> JoinRequestForSolo(string name, long guildId, IObserver<Unit>? requestUpdate, IObserver<long>? requestRemove) => Ask(
        name,
        guildId,
        () => new SolvaneClient(false).Guild.BreakUpAndJoinRequestAsync(guildId).Do(static _ => GuildModel.Instance().Lose()),
        requestUpdate,
        requestRemove);

    /// <summary>Warns a player who is alone in a guild that it will be gone.</summary>
    /// <inheritdoc cref="JoinRequest"/>
    public static IObservable<Unit> JoinRequestPrompt(
        string name, long guildId, IObserver<Unit>? requestUpdate, IObserver<long>? requestRemove, bool soloGuild) => soloGuild
        ? GuildDialogs.Ask(Term.Guild.DropConfirmForSoloTitle, Term.Guild.DropConfirmForSoloDesc, GuildModel.Instance().LastStatus.Name.Value)
            .SelectMany(isOk => isOk ? JoinRequestForSolo(name, guildId, requestUpdate, requestRemove) : Observable.ReturnUnit())
        : JoinRequest(name, guildId, requestUpdate, requestRemove);

    public static IObservable<Unit> CancelJoinrequest(GuildResponse data, IObserver<Unit> requestUpdate) => GuildDialogs
        .Confirm(Term.Guild.JoinRequest, Term.Guild.CancelJoinRequestConfirmMessage, data.Name, () => new SolvaneClient(false).Guild.CancelJoinRequestAsync(data.GuildId))
        .TellRefusal(Term.Guild.JoinRequestErrorTitle)
        .ThenTell(Term.Guild.JoinRequest, Term.Guild.CanceledJoinRequestMesage, data.Name)
        .Do(requestUpdate.OnNext);

    public IObservable<Unit> Initialize(long guildId, bool withUnion) => new SolvaneClient().Guild.GetGuildAsync(guildId)
        .Do(Initialize)
        .SelectMany(reply => withUnion && reply.GuildUnionId is { } unionId ? FetchUnion(unionId) : Observable.ReturnUnit());

    /// <summary>The server answers with the guild if the player has joined at once.</summary>
    private static IObservable<Unit> Ask(
        string name, long guildId, Func<IObservable<GuildResponse>> call, IObserver<Unit>? requestUpdate, IObserver<long>? requestRemove)
    {
        return GuildDialogs.Confirm(Term.Guild.JoinRequest, Term.Guild.JoinRequestConfirmMessage, name, () => call().Do(Take))
            .TellRefusal(Term.Guild.JoinRequestErrorTitle, code =>
            {
                if (code == GuildErrorCode.TargetGuildMemberIsFull)
                {
                    Drop();
                }
            })
            .SelectMany(joined => joined is null
                ? GuildDialogs.Tell(Term.Guild.JoinRequest, Term.Guild.JoinRequestedMesasge, name).Do(_ => Drop())
                : GuildDialogs.Tell(Term.Guild.JoinRequest, Term.Guild.JoinedMessage, joined.Name)
                    .SelectMany(_ => NavigationService.Current.NavigateAsync(new MyGuildTopSceneArgs { GuildStatus = joined }, SceneStackOperation.Clear)));

        static void Take(GuildResponse? joined)
        {
            if (joined is not null)
            {
                GuildModel.Instance().Initialize(joined);
            }
        }

        void Drop()
        {
            requestUpdate?.OnNext(Unit.Default);
            requestRemove?.OnNext(guildId);
        }
    }
}
