using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The player's own guild, as far as the game has asked for it.</summary>
public sealed class GuildModel : GuildModelBase
{
    private static readonly GuildModel guild = new();

    static GuildModel() => ApplicationContext.Current.PlayerArrived.Subscribe(static _ => guild.Lose());

    private GuildModel()
    {
        GuildStatus
            .Select(static status => status?.IsOtherGuild ?? Observable.Return(true))
            .Switch()
            .Subscribe(isOther => (IsIndependents.Value, ViewGuildBattleButton.Value) = (GuildStatus.Value is null, !isOther));
        LastStatus.Response.Where(static guild => guild.GuildUnionId is null).Subscribe(_ => Union.Value = null);
        Union.Subscribe(union => LastStatus.Response.Value.GuildUnionId = union?.Id);
    }

    /// <summary>Whether the player is master, sub-master or ace of a guild.</summary>
    public static bool IsManager => Instance().GuildStatus.Value?.IsManager == true;

    /// <summary>The one that screens share.</summary>
    public static GuildModel Instance() => guild;

    /// <summary>One for a page that must not disturb the others.</summary>
    public static GuildModel CreateForUseOtherPage() => new();

    /// <param name="data">Who has asked.</param>
    /// <param name="requestUpdate">Hears when the list of requests is out of date.</param>
    public static IObservable<Unit> AcceptJoinRequest(UserResponse data, IObserver<Unit> requestUpdate) => GuildDialogs
        .Confirm(Term.Guild.JoinRequest, Term.Guild.ConfirmAcceptJoinRequestMessage, data.Name, () => new SolvaneClient(false).Guild.ApproveAsync(data.Uid))
        .TellRefusal(then: code =>
        {
            if (code is not null)
            {
                requestUpdate.OnNext(Unit.Default);
            }
        })
        .Do(Instance().Initialize)
        .ThenTell(Term.Guild.JoinRequest, Term.Guild.AcceptedJoinRequestMessage, data.Name)
        .Do(requestUpdate.OnNext);

    /// <inheritdoc cref="AcceptJoinRequest"/>
    public static IObservable<Unit> DeclineJoinRequest(UserResponse data, IObserver<Unit> requestUpdate) => GuildDialogs
        .Confirm(Term.Guild.JoinRequest, Term.Guild.ConfirmDeclineJoinRequestMessage, data.Name, () => new SolvaneClient(false).Guild.DeclineAsync(data.Uid))
        .TellRefusal(Term.Guild.JoinRequestErrorTitle, _ => requestUpdate.OnNext(Unit.Default))
        .ThenTell(Term.Guild.JoinRequest, Term.Guild.DeclinedJoinRequestMessage, data.Name)
        .Do(requestUpdate.OnNext);

    /// <summary>Asks the server, for the union too if that is wanted.</summary>
    public IObservable<Unit> Initialize(bool withUnion) => new SolvaneClient().Guild.GetGuildAsync(null).SelectMany(reply =>
    {
        Initialize(reply);
        return withUnion && reply.GuildUnionId is { } unionId ? FetchUnion(unionId) : Observable.ReturnUnit();
    });

    /// <summary>The player has left the guild, or it is gone.</summary>
    public void Lose() => Initialize(NoGuild);
}
