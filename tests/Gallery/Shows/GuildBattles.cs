using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Gallery.Shows;

/// <summary>Who shall fight where.</summary>
internal static class GuildBattles
{
    [Show("Guild/Reservation", 2.4f, 4.4f, 6.4f)]
    private static void Reservation()
    {
        GameData.StartPlayer();
        GuildUserResponse[] members = [.. Enumerable.Range(0, 8).Select(static i => new GuildUserResponse
        {
            Uid = (uint)i + 1,
            UserModel = Players.Player(i),
            ReservedFieldType = (GuildBattleFieldType)(i % 5),
        })];
        GuildModel.Instance().Initialize(new GuildResponse { Users = members, MasterUser = members[0].UserModel });
        var field = new ReactiveProperty<GuildBattleFieldType>(GuildBattleFieldType.Ace);
        var battle = new GuildBattleModel(null);
        battle.UpdateMatching(new()
        {
            OwnUsers = [.. members.Select(static member => new GuildBattleUserResponse
            {
                User = member.UserModel,
                BattleUser = new() { Uid = member.Uid, CurrentFieldType = GuildBattleFieldType.Sub },
            })],
        });
        Widgets.Ask(
            new GuildBattleFieldUserListSceneArgs(new(members[0], field, PlayerPosition.One), new()),
            new GuildBattleFieldUserListSceneArgs(new(null, field, PlayerPosition.Two), new()),
            new GuildBattleMoveFieldUserListSceneArgs(new(null, field, PlayerPosition.Two), battle));
    }
}
