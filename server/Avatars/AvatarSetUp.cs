/*
 * Gives each player an avatar and copies it into the user's record. Equip builds a default look
 * for both sexes from the tables; Grow then changes the shown look of residents by random picks,
 * so Equip must have run before it. Fill writes the result into the response.
 */
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Dresses new players by default, and each resident in a way of their own.</summary>
internal sealed class AvatarSetUp(GameTables tables, PlayerTables start, ResidentTables residents) : IEquipsPlayers, IGrowsPlayers, IFills<UserResponse>
{
    /// <summary>
    /// Both sexes get a look at once, because Looks.Shown and the editors index BySex and would
    /// throw on a missing sex.
    /// </summary>
    public void Equip(Player player)
    {
        player.Looks.Sex = start.NewPlayer.AvatarSex;
        player.Looks.BySex = new[] { CharacterSex.Male, CharacterSex.Female }.ToDictionary(static sex => sex, AvatarOf);
    }

    public void Grow(Player player, Growth growth)
    {
        // Players who are no residents keep the default look from Equip.
        if (!residents.ByUid.TryGetValue(player.Uid, out var resident))
        {
            return;
        }

        // Set before Shown is read, since Shown picks the look by this sex. The picks below then
        // change that stored look in place.
        player.Looks.Sex = resident.Sex;
        var look = player.Looks.Shown;
        look.AvatarFaceId = AnyPart(AvatarPartCategory.Face);
        look.AvatarHairId = AnyPart(AvatarPartCategory.Hair);
        look.AvatarEyeColorId = AnyColor(AvatarPartCategory.Eye);
        look.AvatarHairColorId = AnyColor(AvatarPartCategory.Hair);
        look.VoiceId = growth.Random.Pick([.. tables.Master.VoiceMasterResponses.Where(voice => voice.Sex == resident.Sex)]).VoiceId;

        int AnyPart(AvatarPartCategory category) =>
            growth.Random.Pick([.. tables.Master.AvatarPartMasterResponses.Where(part => part.PartCategory == category && part.Sex == resident.Sex)]).PartId;

        // Colours that are acquired individually are left out of the draw. Unlike parts, colours
        // aren't filtered by sex.
        int AnyColor(AvatarPartCategory category) => growth.Random.Pick(
            [.. tables.Master.AvatarColorMasterResponses.Where(color => color.PartCategory == category && color.AcquireType != AvatarPartAcquireType.Individual)]).ColorId;
    }

    public void Fill(Player player, UserResponse record)
    {
        (record.AvatarSex, record.AvatarInfos) = (player.Looks.Sex, player.Looks.BySex);
        record.AutoSerifs = [.. player.Looks.Lines.Select(static line => new AutoSerifResponse { AutoSerifType = line.Key, Text = line.Value })];
    }

    /// <summary>The default look of each part.</summary>
    public AvatarInfoResponse AvatarOf(CharacterSex sex)
    {
        // Each part, colour and voice is the first matching row, so table order decides between
        // several. A category without a default row throws.
        return new()
        {
            AvatarSex = sex,
            AvatarFaceId = Part(AvatarPartCategory.Face),
            AvatarHairId = Part(AvatarPartCategory.Hair),
            AvatarEyeColorId = Color(AvatarPartCategory.Eye),
            AvatarHairColorId = Color(AvatarPartCategory.Hair),
            VoiceId = tables.Master.VoiceMasterResponses.First(voice => voice.Sex == sex).VoiceId,
            AvatarJobInfos = [],
        };

        int Part(AvatarPartCategory category) =>
            tables.Master.AvatarTextureAssetResponses.First(part => part.PartCategory == category && part.Sex == sex && part.IsCategoryDefault).PartId;

        int Color(AvatarPartCategory category) =>
            tables.Master.AvatarColorMasterResponses.First(color => color.PartCategory == category && color.AcquireType == AvatarPartAcquireType.Default).ColorId;
    }
}
