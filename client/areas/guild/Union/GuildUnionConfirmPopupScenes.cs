/*
 * Shows two union votes as popups, one on letting a guild in and one on sending a guild away. The
 * shared base supplies the vote view; each scene fills it from its args and hands approval, or its
 * withdrawal, to GuildUnionModel. A vote that has settled the matter closes the popup, while an
 * open one just marks the player's guild as having approved.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

public sealed class GuildUnionConfirmApplicationPopupSceneArgs(GuildUnionJoinRequestResponse model) : PopupSceneArgsBase(SceneNames.GuildUnionConfirmApplicationPopup)
{
    public GuildUnionJoinRequestResponse Model => model;
}

public sealed class GuildUnionConfirmRemoveGuildPopupSceneArgs(GuildUnionRemoveGuildRequestResponse model) : PopupSceneArgsBase(SceneNames.GuildUnionConfirmRemoveGuildPopup)
{
    /// <summary>As the server last told of it.</summary>
    public GuildUnionRemoveGuildRequestResponse Model { get; set; } = model;
}

/// <summary>The vote on a guild that has asked to join.</summary>
public sealed class GuildUnionConfirmApplicationPopupScene : UnionVotePopupSceneBase<GuildUnionConfirmApplicationPopupSceneArgs>
{
    private GuildResponse Guild => Args.Model.Guild;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // The popup closes once the model has emitted; a refusal emits nothing, so it stays open.
        BindClick(Vote.UnionDeclineButton, () => GuildUnionModel.DeclineJoinRequest(Guild.Name, Guild.GuildId).SelectMany(_ => Close()));
    }

    protected override void Fill(GuildUnionConfirmApplicationPopupSceneArgs args) => ShowVote(Guild, MessaseType.UnionApeal, args.Model.Union, args.Model.ApplyGuilds);

    protected override IObservable<Unit> Approve() =>
        GuildUnionModel.Approve(Guild.Name, Guild.GuildId).SelectMany(outcome => outcome.Joined ? Close() : Observable.ReturnUnit().Do(_ => ShowOwnApproval(true)));

    protected override IObservable<Unit> CancelApproval() => GuildUnionModel.CancelApproval(Guild.Name, Guild.GuildId);
}

/// <summary>The vote on sending a guild away. It answers with the vote as it stands.</summary>
public sealed class GuildUnionConfirmRemoveGuildPopupScene : UnionVotePopupSceneBase<GuildUnionConfirmRemoveGuildPopupSceneArgs>
{
    /// <summary>
    /// First throws if the guild is no longer in the union of Args.Model, so don't read this after
    /// storing a vote that removed it.
    /// </summary>
    private GuildResponse Guild => Args.Model.Union.Guilds.First(guild => guild.GuildId == Args.Model.GuildId);

    protected override void Fill(GuildUnionConfirmRemoveGuildPopupSceneArgs args) => ShowVote(Guild, MessaseType.RecruitComment, args.Model.Union, args.Model.ApplyGuilds);

    /// <summary>
    /// With two guilds left, removing one ends the union, so the player is asked first.
    /// </summary>
    protected override IObservable<Unit> Approve() => GuildUnionModel.ApproveRemoveGuild(Guild.Name, Guild.GuildId, droppable: Args.Model.Union.Guilds.Length == 2).SelectMany(vote =>
    {
        // Stored before Close, which hands Args.Model back to the caller as the popup's result.
        Args.Model = vote;
        return GuildUnionModel.Includes(vote.Union, vote.GuildId) ? Observable.ReturnUnit().Do(_ => ShowOwnApproval(true)) : Close();
    });

    protected override IObservable<Unit> CancelApproval() => GuildUnionModel.CancelApprovalRemoveGuild(Args.Model.GuildId).Do(vote => Args.Model = vote).ToUnit();

    protected override IObservable<Unit> Close() => CloseAsync(Args.Model);
}
