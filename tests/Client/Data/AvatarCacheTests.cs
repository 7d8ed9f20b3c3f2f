/*
 * Checks what avatar parts and colours fall back to when an id is unknown. The tests replace the
 * contents of the shared master tables with a few records and query the caches built on them, so
 * Dispose has to register the real master data again.
 */
using Solvane.Quorin.Data.Avatar;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;

namespace Client.Tests.Data;

public sealed class AvatarCacheTests : LoadedGame
{
    public override void Dispose()
    {
        // Comes before the base class cleans up, while the game is still loaded.
        RegisterMaster();
        base.Dispose();
    }

    /// <summary>
    /// Part 7 is registered for the other sex and is drawn all the same. Part 99 is unknown and
    /// becomes the category's default, 5 for women; men have no hair default and get 0. The
    /// weapon's default names no sex and still serves.
    /// </summary>
    [Theory]
    [InlineData(AvatarPartCategory.Hair, CharacterSex.Female, 7, 7)]
    [InlineData(AvatarPartCategory.Hair, CharacterSex.Female, 99, 5)]
    [InlineData(AvatarPartCategory.Hair, CharacterSex.Male, 99, 0)]
    [InlineData(AvatarPartCategory.Weapon, CharacterSex.Female, 99, 3)]
    public void A_part_that_cant_be_drawn_looks_like_the_usual_one(AvatarPartCategory category, CharacterSex sex, int part, int drawn)
    {
        AvatarTextureAssetCache.Table.Register(
            new AvatarTextureAssetResponse { PartCategory = AvatarPartCategory.Hair, PartId = 5, Sex = CharacterSex.Female, IsCategoryDefault = true },
            new() { PartCategory = AvatarPartCategory.Hair, PartId = 7, Sex = CharacterSex.Male },
            new() { PartCategory = AvatarPartCategory.Weapon, PartId = 3, IsCategoryDefault = true });

        Assert.Equal(drawn, AvatarTextureAssetCache.GetActualPartId(category, sex, part));
    }

    /// <summary>
    /// The default's red of 300 doesn't fit a byte and wraps to 300 - 256 = 44, so 44 marks the
    /// default, for an unknown colour as well as for none.
    /// </summary>
    [Theory]
    [InlineData(2, 200)]
    [InlineData(99, 44)]
    [InlineData(null, 44)]
    public void A_colour_that_nobody_knows_is_the_usual_one(int? color, int red)
    {
        AvatarColorMasterCache.Table.Register(
            new AvatarColorMasterResponse { PartCategory = AvatarPartCategory.Hair, ColorId = 1, Red = 300, AcquireType = AvatarPartAcquireType.Default },
            new() { PartCategory = AvatarPartCategory.Hair, ColorId = 2, Red = 200 });

        Assert.Equal(new Color32((byte)red, 0, 0), AvatarColorMasterCache.ByPartCategoryAndNullableColorId(AvatarPartCategory.Hair, color).Color());
    }

    /// <summary>
    /// Both records leave the category unset and so share one, where a second default is a
    /// duplicate.
    /// </summary>
    [Fact]
    public void A_category_has_one_usual_colour() => Assert.Throws<ArgumentException>(() => AvatarColorMasterCache.Table.Register(
        new AvatarColorMasterResponse { ColorId = 1, AcquireType = AvatarPartAcquireType.Default }, new() { ColorId = 2, AcquireType = AvatarPartAcquireType.Default }));
}
