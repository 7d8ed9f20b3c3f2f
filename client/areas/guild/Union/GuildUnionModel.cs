/*
 * Runs the server calls behind the union screens, mostly as one chain: a confirmation, the call, a
 * message on refusal and a message on success. Because a cancelled or refused step emits nothing,
 * whatever a scene chains after an action runs on success alone. Formation and Leave also write
 * the shared GuildModel union before they navigate, and NavigateGuildUnion fetches it again to
 * choose the page. Leave asks twice, the second time with a text chosen by withDrop. Votes skip
 * the opening dialog, apart from a removal that would end the union.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scenes;
using Solvane.Quorin.Data.Association;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;
using static Solvane.Share.Enums.Term.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Scripts;

/// <summary>What a guild can do about unions. Each action ends without a value when the player cancels or the server refuses.</summary>
public static class GuildUnionModel
{
    /// <summary>Opens the page of the guild's union, or the screen on which it can find one.</summary>
    public static IObservable<Unit> NavigateGuildUnion(SceneStackOperation stack) => new SolvaneClient().GuildUnion.GetUnionAsync()
        .Do(static union => GuildModel.Instance().Union.Value = union)
        .SelectMany(union => NavigationService.Current.NavigateAsync(
            union is null ? new GuildUnionTopSceneArgs() : new MyGuildUnionTopSceneArgs { IsMyGuildUnion = true, Data = union }, stack));

    /// <summary>
    /// Accepts another guild's offer, so the union exists as soon as the server replies. The reply
    /// is stored before the success message, so whatever watches the shared union is up to date
    /// while the message is open.
    /// </summary>
    public static IObservable<Unit> Formation(string name, long guildId) =>
        GuildDialogs.Confirm(ApplyGuildUnion, FormGuildUnionComfirmMessage, name, () => new SolvaneClient().GuildUnion.FormationAsync(guildId))
            .TellRefusal(ApplyGuildUnion)
            .Do(static union => GuildModel.Instance().Union.Value = union)
            .ThenTell(ApplyGuildUnion, FormGuildUnion, name)
            .SelectMany(static _ => NavigateGuildUnion(SceneStackOperation.Clear));

    /// <summary>
    /// Sends the offer and no more: no union exists yet, so the shared union is left alone and the
    /// caller just switches its button.
    /// </summary>
    public static IObservable<Unit> RequestFormation(string name, long guildId) =>
        GuildDialogs.Confirm(ApplyGuildUnion, ApplyGuildUnionFormationComfirmMessage, name, () => new SolvaneClient().GuildUnion.RequestFormationAsync(guildId))
            .TellRefusal(ApplyGuildUnion)
            .ThenTell(ApplyGuildUnion, ApplyGuildUnionFormationDone, name);

    /// <param name="guildId">Who was asked.</param>
    /// <param name="requestUpdate">Hears when the list of requests is out of date.</param>
    public static IObservable<Unit> CancelRequestFormation(long guildId, IObserver<Unit> requestUpdate) =>
        Withdraw(() => new SolvaneClient(false).GuildUnion.CancelRequestFormationAsync(guildId).ToUnit(), CanceledApplyGuildUnionFormation, requestUpdate);

    /// <summary>
    /// Emits after the player has confirmed, the server has agreed and the message has been shown.
    /// Nothing is stored here, so a list must be fetched again to lose the row.
    /// </summary>
    public static IObservable<Unit> DeclineRequestFormation(string name, long guildId) =>
        GuildDialogs.Confirm(ApplyGuildUnion, DeclineGuildUnionFormationComfirmMessage, name, () => new SolvaneClient(false).GuildUnion.DeclineRequestFormationAsync(guildId))
            .TellRefusal(ApplyGuildUnion)
            .ThenTell(ApplyGuildUnion, DeclineGuildUnionFormation, name);

    /// <summary>
    /// Takes no name, so the dialog gets an empty one. The union isn't joined here; its guilds vote
    /// on the request through Approve.
    /// </summary>
    public static IObservable<Unit> JoinRequest(long unionId) =>
        GuildDialogs.Confirm(ApplyJoinToGuildUnion, ApplyJoinDoneComfirmMessage, "", () => new SolvaneClient(false).GuildUnion.JoinRequestAsync(unionId))
            .TellRefusal(ApplyJoinToGuildUnion)
            .ThenTell(ApplyJoinToGuildUnion, ApplyJoinDone);

    /// <inheritdoc cref="CancelRequestFormation"/>
    public static IObservable<Unit> CancelJoinRequest(long unionId, IObserver<Unit> requestUpdate) =>
        Withdraw(() => new SolvaneClient(false).GuildUnion.CancelJoinRequestAsync(unionId), CanceledApplyGuildUnion, requestUpdate);

    /// <param name="withDrop">The union ends with it.</param>
    public static IObservable<Unit> Leave(bool withDrop) => GuildDialogs.Confirm(ExitGuildUnion, ExitGuildUnionConfirmMessage, "", () =>
        GuildDialogs.Confirm(ExitGuildUnion, withDrop ? DropGuildUnionComfirmMessage : ComfirmMessage, "", static () => new SolvaneClient(false).GuildUnion.LeaveAsync()))
        .TellRefusal(ExitGuildUnion)
        .Do(static _ => GuildModel.Instance().Union.Value = null)
        .ThenTell(ExitGuildUnion, ExitGuildUnionDone)
        .SelectMany(static _ => NavigateGuildUnion(SceneStackOperation.Clear));

    /// <summary>The guild has joined if this was the last approval.</summary>
    public static IObservable<(GuildUnionResponse Union, bool Joined)> Approve(string name, long guildId) => new SolvaneClient(false).GuildUnion.ApproveAsync(guildId)
        .TellRefusal(AcceptJoinGuildUnionError)
        .SelectMany(union => Includes(union, guildId) ? GuildDialogs.Tell(AcceptJoin, JoinGuildUnion, name).Select(_ => (union, true)) : Observable.Return((union, false)));

    /// <summary>
    /// Withdraws an approval without asking first. The guildId is that of the guild that asked to
    /// join, not of the one that votes.
    /// </summary>
    public static IObservable<Unit> CancelApproval(string name, long guildId) => new SolvaneClient(false).GuildUnion.CancelApprovalAsync(guildId)
        .TellRefusal(AcceptJoinGuildUnionError)
        .ThenTell(CancelAcceptJoinRequest, CanceledApplyGuildUnion, name);

    /// <summary>
    /// Here too guildId is the applicant's. The popup closes on the emitted value, so a refusal has
    /// to end without one.
    /// </summary>
    public static IObservable<Unit> DeclineJoinRequest(string name, long guildId) => new SolvaneClient(false).GuildUnion.DeclineJoinRequestAsync(guildId)
        .TellRefusal(AcceptJoinGuildUnionError)
        .ThenTell(ApplyGuildUnion, DeclineGuildUnionFormation, name);

    /// <summary>Asks first if the removal would end the union. Gives the vote as it stands then.</summary>
    public static IObservable<GuildUnionRemoveGuildRequestResponse> ApproveRemoveGuild(string name, long guildId, bool droppable) =>
        (droppable ? GuildDialogs.Ask(DropGuildUnionTitle, DropGuildUnionBody) : Observable.Return(true))
            .Where(static isOk => isOk)
            .SelectMany(_ => new SolvaneClient().GuildUnion.ApproveRemoveGuildAsync(guildId).TellRefusal())
            .SelectMany(vote => Includes(vote.Union, guildId) ? Observable.Return(vote) : GuildDialogs.Tell(AcceptRemoveGuildTitle, AcceptRemoveGuildBody, name).Select(_ => vote));

    /// <summary>
    /// Passes on the server's updated vote, which the popup keeps as its model; no message is shown
    /// on success.
    /// </summary>
    public static IObservable<GuildUnionRemoveGuildRequestResponse> CancelApprovalRemoveGuild(long guildId) =>
        new SolvaneClient().GuildUnion.CancelApprovalRemoveGuildAsync(guildId).TellRefusal();

    /// <summary>
    /// The rank is a key into the master cache, so it must be one that the master data holds.
    /// </summary>
    public static IObservable<Sprite?> GetEmbremSprite(int rank) => IconResources.GetIconSpriteAsync(GuildUnionRankMasterCache.ByRank[rank]);

    /// <summary>Others are told that they may not.</summary>
    public static IObservable<Unit> AsManager(Func<IObservable<Unit>> action) => GuildModel.IsManager ? action() : GuildDialogs.Tell(Term.GuildUnion.GuildUnion, MasterOnlyAllowMessage);

    /// <summary>
    /// Finds the guild by the player's Uid among its users, so the result is null for a union that
    /// the player's guild isn't in.
    /// </summary>
    public static GuildResponse? OwnGuildIn(GuildUnionResponse union) => Array.Find(union.Guilds, static guild => guild.Users.Any(static user => user.Uid == ApplicationContext.Current.Uid));

    /// <summary>A union that has dissolved has no guild.</summary>
    public static bool Includes(GuildUnionResponse? union, long guildId) => union?.Guilds.Any(guild => guild.GuildId == guildId) == true;

    /// <summary>
    /// Shared by both cancellations. A refusal signals requestUpdate so that the caller's list can
    /// be fetched again; success signals nothing there and reaches the caller as a value.
    /// </summary>
    private static IObservable<Unit> Withdraw(Func<IObservable<Unit>> call, Term.GuildUnion report, IObserver<Unit> requestUpdate) =>
        GuildDialogs.Confirm(Term.Guild.CancelJoinRequest, CancelApplyGuildUnionComfirmMessage, "", call)
            .TellRefusal(Term.Guild.CancelJoinRequest, _ => requestUpdate.OnNext(Unit.Default))
            .ThenTell(Term.Guild.CancelJoinRequest, report);
}
