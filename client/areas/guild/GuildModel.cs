using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The player's own guild, as far as the game has asked for it.</summary>
public sealed class GuildModel : GuildModelBase
{
    private static readonly GuildModel guild = new();

    static GuildModel() => ApplicationContext.Current.PlayerArrived.Subscribe(static _ => guild.Forget());

    private GuildModel()
    {
        GuildStatus
            .Select(static status => status?.IsIndependent.CombineLatest(status.IsOtherGuild) ?? Observable.Return((true, true)))
            .Switch()
            .Subscribe(state =>
            {
                (IsIndependents.Value, ViewGuildBattleButton.Value) = (state.Item1, state is (false, false));
                if (state.Item1 || GuildStatus.Value!.Response.Value.GuildUnionId is null)
                {
                    Union.Value = null;
                }
            });
        Union.Subscribe(union => GuildStatus.Value?.Response.Value.GuildUnionId = union?.Id);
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
        .Do(Instance().Apply)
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
        if (reply.IsIndependent)
        {
            GuildStatus.Value = null;
            GuildBattleEventModel.Value = null;
        }
        else
        {
            Apply(reply);
        }

        if (reply.GuildUnionId is null)
        {
            Union.Value = null;
        }

        return withUnion && reply.GuildUnionId is { } unionId ? FetchUnion(unionId) : Observable.ReturnUnit();
    });

    private void Forget() => (GuildStatus.Value, GuildBattleEventModel.Value) = (null, null);
}
