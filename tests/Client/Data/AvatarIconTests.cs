/*
 * Checks who owns portrait sprites: the ones drawn for an avatar are destroyed on release, while a
 * substitute belongs to the caller and survives. It also checks that a failed drawing ends with
 * the substitute.
 */
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.Avatar;
using Talmet.Quorin.Asset;

namespace Client.Tests.Data;

public sealed class AvatarIconTests : LoadedGame
{
    [Fact]
    public void Only_drawn_portraits_are_destroyed()
    {
        var other = new Sprite(new(1, 1), new(0, 0, 1, 1), default);
        var views = AvatarIconNoCache.Instance;
        var portrait = views.GetOrCreateAsync(Face(1), other).Await();

        // Without an avatar the caller gets the very sprite that it passed in.
        Assert.Same(other, views.GetOrCreateAsync(null, other).Await());
        views.ReleaseSprite(portrait);
        views.ReleaseSprite(other);

        Assert.Equal((false, true), (portrait!.IsAlive, other.IsAlive));
    }

    [Fact]
    public void Nobody_waits_for_a_portrait_that_cant_be_taken()
    {
        var (fault, portraits) = (new BrokenPictures(), AvatarIconNoCache.Instance);
        AssetLoader.AddHandler(fault);
        Assert.Null(portraits.GetOrCreateAsync(Face(1), null).Await());
        AssetLoader.RemoveHandler(fault);
        // The same face succeeds once the handler is gone, so a failure isn't remembered.
        Assert.NotNull(portraits.GetOrCreateAsync(Face(1), null).Await());
    }

    private static AvatarIconParameter Face(int id) => new(1, new AvatarInfoResponse { AvatarFaceId = id, AvatarHairId = 1, AvatarHairColorId = 1, AvatarEyeColorId = 1 });
}
