/*
 * Checks that pictures read from equal bytes share one sprite, whose texture lives until each
 * holder is disposed.
 */
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Share.Responses.Help;

namespace Client.Tests.NewsBoard;

public sealed class NewsPictureTests
{
    [Fact]
    public void A_picture_stays_until_the_last_who_shows_it_has_gone()
    {
        var (row, banner) = (Read(), Read());
        var texture = row.Sprite.Texture;
        Assert.Same(row.Sprite, banner.Sprite);

        row.Dispose();
        // A second call on the same holder must not use up the banner's share.
        row.Dispose();
        Loop.Step(0);
        Assert.True(texture.IsAlive);
        banner.Dispose();
        Loop.Step(0);
        Assert.False(texture.IsAlive);
    }

    private static NewsPicture Read() => NewsPicture.Read(new(new NewsMasterResponse { HeaderImageBytes = new Texture(2, 2).EncodePng() }))!;
}
