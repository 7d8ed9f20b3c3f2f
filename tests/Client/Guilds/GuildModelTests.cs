using Client.Tests.Data;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Responses.Guild;

namespace Client.Tests.Guilds;

public sealed class GuildModelTests : LoadedGame
{
    private static readonly GuildModel own = GuildModel.Instance();

    public GuildModelTests()
    {
        TermCache.Instance.Load();
        own.Lose();
    }

    public override void Dispose()
    {
        own.Lose();
        base.Dispose();
    }

    [Fact]
    public void Who_follows_the_guild_hears_of_nothing_before_all_of_it_holds()
    {
        var heard = new List<string>();
        own.Initialize(Guild("茶友會"));
        using var names = own.LastStatus.Name.Skip(1).Subscribe(name => heard.Add($"{name} {own.LastStatus.GuildId.Value} {own.GuildStatus.Value is null}"));

        own.Initialize(Guild("夜歸人"));
        own.Lose();

        Assert.Equal(["夜歸人 3 False", " 0 True"], heard);
    }

    private static GuildResponse Guild(string name) => new() { GuildId = name.Length, Name = name, Message = "", HasTitles = [], Users = [], GuildFeeds = [] };
}
