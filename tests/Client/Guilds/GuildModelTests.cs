using Client.Tests.Data;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Responses.Guild;

namespace Client.Tests.Guilds;

public sealed class GuildModelTests : LoadedGame
{
    private static readonly GuildModel own = GuildModel.Instance();

    private readonly List<string> news = [];
    private readonly IDisposable listener;

    public GuildModelTests()
    {
        TermCache.Instance.Load();
        own.Forget();
        listener = own.News.Subscribe(news.Add);
    }

    public override void Dispose()
    {
        listener.Dispose();
        own.Forget();
        base.Dispose();
    }

    [Fact]
    public void What_others_do_with_the_player_s_guild_is_told()
    {
        Ask(null);
        Ask("茶友會");
        Ask("茶友會", union: 5);
        Ask("茶友會", union: 5);
        Ask(null);

        Assert.Equal(["加入茶友會了！", "公會加入聯盟了！", "你已經不是茶友會的成員了。"], news);
    }

    [Fact]
    public void What_the_player_has_done_or_another_has_left_behind_is_no_news()
    {
        Ask(null);
        own.Initialize(Guild("茶友會", null));
        Ask("茶友會");
        own.Lose();
        Ask(null);
        own.Forget();
        Ask("夜歸人");

        Assert.Empty(news);
    }

    [Fact]
    public void Who_follows_the_guild_hears_of_nothing_before_all_of_it_holds()
    {
        var heard = new List<string>();
        own.Initialize(Guild("茶友會", null));
        using var names = own.LastStatus.Name.Skip(1).Subscribe(name => heard.Add($"{name} {own.LastStatus.GuildId.Value} {own.GuildStatus.Value is null}"));

        own.Initialize(Guild("夜歸人", null));
        own.Lose();

        Assert.Equal(["夜歸人 3 False", " 0 True"], heard);
    }

    private static GuildResponse Guild(string name, long? union) => new() { GuildId = name.Length, Name = name, Message = "", HasTitles = [], Users = [], GuildFeeds = [], GuildUnionId = union };

    private void Ask(string? name, long? union = null)
    {
        Server.Answer("GetGuild", name is null ? new() { IsIndependent = true, Name = "", Message = "" } : Guild(name, union));
        own.Initialize(withUnion: false).Await();
    }
}
