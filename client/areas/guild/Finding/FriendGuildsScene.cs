using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class FriendGuildsSceneArgs() : SceneArgsBase(SceneNames.FriendGuilds);

/// <summary>The guilds of the player's friends, a card for each friend.</summary>
public sealed class FriendGuildsScene : GuildListSceneBase<FriendGuildResponse>
{
    protected override Enum EmptyText => Term.Guild.NotFoundFriendGuild;

    protected override IObservable<(FriendGuildResponse[] Items, int Page)> FetchAsync(int number) =>
        new SolvaneClient().Guild.FriendGuildsAsync(number).Select(static reply => (reply.Guilds, reply.PageNo));

    protected override void AddRow(FriendGuildResponse item) => AddCard(
        new() { Model = item.Guild, ViewUser = item.Friend, ActionTitle = Term.Guild.Petition, Button = OwnGuild.IsIndependents.Value ? ButtonSetting.Default : ButtonSetting.DefaultAndDisableColor },
        () => OwnGuild.IsIndependents.Value
            ? OtherGuildModel.JoinRequest(item.Guild.Name, item.Guild.GuildId, RequestSearch, null)
            : GuildDialogs.Tell(Term.Guild.JoinRequestErrorTitle, Term.Guild.NotAllowRequestJoinByGuildMember));

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}
