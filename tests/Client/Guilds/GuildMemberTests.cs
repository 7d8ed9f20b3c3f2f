using Client.Tests.Data;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Client.Tests.Guilds;

public sealed class GuildMemberTests : HubSceneTest
{
    [Fact]
    public void Who_was_sent_away_is_named_also_if_the_guild_hears_of_it_before_the_master()
    {
        Begin();
        var status = new GuildStatus(Guild(1, 2));
        Server.Answer("RemoveMember", () =>
        {
            status.UpdateGuildStatus(Guild(1));
            return Task.FromResult(Guild(1));
        });

        status.RemoveMember(2).Subscribe();

        StepUntil(static () => Service.Messages.Box.Value?.Body.Text == "2號已離開公會。");
    }

    private static GuildResponse Guild(params uint[] uids) => new()
    {
        Name = "茶友會",
        Message = "",
        Users = Array.ConvertAll(uids, static uid => new GuildUserResponse { Uid = uid, UserModel = new() { Uid = uid, Name = $"{uid}號" } }),
    };
}
