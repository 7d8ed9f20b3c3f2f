using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Client.Tests.Shared;

public sealed class PlayerTests : WidgetTest
{
    private readonly ReactiveProperty<AvatarIconParameter?> wanted = new();
    private readonly Studio studio = new();

    [Fact]
    public void Only_the_latest_portrait_is_shown_and_every_other_goes_back()
    {
        var face = Use<AvatarIconPresenter>("Face");
        var standIn = face.AvatarIcon!.Sprite;
        face.AvatarIconCache = studio;
        face.Initialize(wanted, SceneShared);
        wanted.Value = Look(1);
        wanted.Value = Look(2);
        Assert.Same(standIn, face.AvatarIcon.Sprite);

        studio.Finish(Look(1));
        Assert.Same(standIn, face.AvatarIcon.Sprite);
        var second = studio.Finish(Look(2));
        Assert.Same(second, face.AvatarIcon.Sprite);

        wanted.Value = Look(3);
        Assert.Same(standIn, face.AvatarIcon.Sprite);
        var third = studio.Finish(Look(3));
        EngineObject.DestroyImmediate(face.SceneObject);
        Assert.Equal([second, third], studio.Returned.Where(sprite => sprite != standIn));
    }

    [Fact]
    public void Portraits_of_one_look_are_shared_and_the_oldest_makes_room()
    {
        using var cache = new AvatarIconLocalCache(2);
        var sprites = Enumerable.Range(1, 3).Select(static _ => new Sprite(Texture.White, new(0, 0, 1, 1), Vector2.Zero)).ToArray();
        for (var i = 0; i < 3; i++)
        {
            cache.CacheSprite(Look(i), sprites[i]);
        }

        Assert.False(cache.TryGetSprite(Look(0), out _));
        Assert.True(cache.TryGetSprite(Look(2), out var found));
        Assert.Same(sprites[2], found);
        Assert.NotEqual(Look(1), new AvatarIconParameter(1, new() { AvatarHairId = 1, UniqueAvatarAssertId = 0 }));
    }

    [Theory]
    [InlineData(true, true, FeelingType.Beginner, "Block", "")]
    [InlineData(false, true, FeelingType.Beginner, "Herb", "")]
    [InlineData(false, true, FeelingType.NotSet, "Clock", "")]
    [InlineData(false, false, FeelingType.Beginner, "Clock", "昨天")]
    public void A_player_shows_a_feeling_or_was_last_seen_some_time_ago(bool isBanned, bool tells, FeelingType feeling, string icon, string text)
    {
        var sign = Use<OnlineInformationPresenter>("OnlineInformation");
        sign.Initialize(new ReactiveProperty<UserResponse?>(new UserResponse { IsBan = isBanned, IsPublishFeeling = tells, Feeling = feeling, LastLogin = "昨天" }), SceneShared);
        Assert.Equal((icon, text), (sign.BaseImage.Sprite!.Name, sign.LoginInfo.Text));
    }

    private static AvatarIconParameter Look(int hair) => new(1, new AvatarInfoResponse { AvatarHairId = hair });

    /// <summary>Finishes portraits when it is told to.</summary>
    private sealed class Studio : IAvatarIconCache
    {
        private readonly Dictionary<AvatarIconParameter, Subject<Sprite?>> orders = [];

        public List<Sprite?> Returned { get; } = [];

        public IObservable<Sprite?> GetOrCreateAsync(AvatarIconParameter? param, Sprite? defaultSprite) =>
            param is null ? Observable.Return(defaultSprite) : orders[param] = new();

        public Sprite Finish(AvatarIconParameter order)
        {
            var sprite = new Sprite(Texture.White, new(0, 0, 1, 1), Vector2.Zero);
            orders[order].OnNext(sprite);
            return sprite;
        }

        public void ReleaseSprite(Sprite? sprite) => Returned.Add(sprite);

        public void Dispose()
        {
        }
    }
}
