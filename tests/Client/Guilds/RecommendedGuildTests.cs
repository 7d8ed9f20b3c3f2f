using Client.Tests.Data;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;

namespace Client.Tests.Guilds;

public sealed class RecommendedGuildTests : HubSceneTest
{
    [Fact]
    public void The_first_page_is_asked_for_after_the_last()
    {
        var pages = new List<int>();
        Server.Answer("SearchRecommendGuilds", ((GuildScaleId Scale, int[] Entries, int Page) search) =>
        {
            pages.Add(search.Page);
            return new GuildSearchResponse { GuildResponsies = [], Page = search.Page, NextPagePossible = search.Page < 2 };
        });
        Begin();
        Finish(Service.NavigateAsync(new IndependentRecommendGuildSceneArgs(GuildScaleId.Small, [1200])));
        for (var press = 0; press < 3; press++)
        {
            Play(0.5f);
            ((IndependentRecommendGuildScene)Service.CurrentScene.Value!).List.NextButton.OnClick.Invoke();
        }

        Play(0.5f);
        Assert.Equal([1, 2, 1, 2], pages);
    }
}
