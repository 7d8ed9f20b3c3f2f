using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class IndependentJoinRequestsSceneArgs() : SolvaneSceneArgsBase(SceneNames.IndependentJoinRequests);

/// <summary>The guilds that the player has asked and that haven't answered.</summary>
public sealed class IndependentJoinRequestsScene : GuildListSceneBase<GuildJoinRequestResponse>
{
    protected override Enum EmptyText => Term.Guild.NotFoundJoinRequest;

    protected override IObservable<(GuildJoinRequestResponse[] Items, int Page)> FetchAsync(int number) =>
        new SolvaneClient().Guild.JoinRequestsFromMeAsync().Select(static requests => (requests, 1));

    protected override void AddRow(GuildJoinRequestResponse item) =>
        AddCard(new() { Model = item.Guild, ActionTitle = Term.Guild.CancelJoinRequest, Button = ButtonSetting.Nagative }, () => OtherGuildModel.CancelJoinrequest(item.Guild, RequestSearch));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild();
}
