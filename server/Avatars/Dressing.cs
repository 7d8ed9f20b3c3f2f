/*
 * Checks and stores changes to a player's name, avatar and spoken lines. AvatarAnswers takes the
 * calls and finds the player through the session; Dressing compares each wish with the tables and
 * with what the player has before it replaces the stored look. The call with separate parameters
 * builds whole looks and passes them to the call that takes looks, so both go through the same
 * checks. Successful edits of name and avatar are reported as deeds.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Changes a player's name and looks, to nothing but what they own.</summary>
internal sealed class Dressing(GameTables tables, Possessions possessions, StackRecords stacks, AccessoryRecords accessories)
{
    public static void Rename(Player player, string name)
    {
        // The limit for cutting is two above the allowed length, so that an overlong name can
        // still fail the check below instead of passing in shortened form. Trimming comes first,
        // so a name of nothing but spaces ends up empty and is refused.
        player.Name = PlayerText.Cut(name, TextLimits.PlayerName + 2).Trim();
        Refusal.Unless(player.Name.Length is > 0 and <= TextLimits.PlayerName, $"名字要在1到{TextLimits.PlayerName}個字之間。");
    }

    /// <summary>Replaces the look of its sex.</summary>
    public void Dress(Player player, AvatarInfoResponse wish)
    {
        // The pattern fails on a null wish too, so the lines below can use it freely.
        Refusal.Unless(wish is { AvatarSex: CharacterSex.Male or CharacterSex.Female });
        var (sex, outfits, colors) = (wish.AvatarSex, wish.AvatarJobInfos ?? [], stacks.Avatar(player).Colors);
        // Comes before the check for duplicates, which reads JobId and would throw on a null
        // outfit.
        Refusal.Unless(Array.TrueForAll(outfits, outfit => outfit is not null && tables.Jobs.ContainsKey(outfit.JobId)));
        // One outfit for each job: two entries for job 3 leave one distinct id against a length of
        // two, and the wish is refused.
        Refusal.Unless(outfits.DistinctBy(static outfit => outfit.JobId).Count() == outfits.Length);
        // One failed condition refuses the whole look. A ClothId or WeaponId of 0 means that the
        // outfit leaves that slot empty, so it needs no ownership; hair, face, colours and voice
        // have no such exception.
        Refusal.Unless(
            HasPart(AvatarPartCategory.Hair, ObjectCategory.Hairstyle, wish.AvatarHairId)
            && HasPart(AvatarPartCategory.Face, ObjectCategory.AvatarFace, wish.AvatarFaceId)
            && HasColor(AvatarPartCategory.Hair, wish.AvatarHairColorId)
            && HasColor(AvatarPartCategory.Eye, wish.AvatarEyeColorId)
            && HasAccessory(AccessoryCategory.Head, wish.AvatarHeaddressId, wish.AvatarHeaddressUserAccessoryId)
            && HasAccessory(AccessoryCategory.FaceEar, wish.AvatarFaceAccessoryId, wish.AvatarFaceUserAccessoryId)
            && tables.Master.VoiceMasterResponses.Any(voice => voice.VoiceId == wish.VoiceId) && Owns(ObjectCategory.Voice, wish.VoiceId)
            && Array.TrueForAll(outfits, outfit => (outfit.ClothId == 0 || HasPart(AvatarPartCategory.Cloth, ObjectCategory.Costume, outfit.ClothId, outfit.JobId))
                && (outfit.WeaponId == 0 || HasPart(AvatarPartCategory.Weapon, ObjectCategory.AvatarWeapon, outfit.WeaponId, outfit.JobId))),
            "這個造型裡有你不能使用的東西。");

        // Figures of their own are for those whom the tables give one.
        (wish.UniqueAvatarAsset, wish.UniqueAvatarAssertId, wish.AvatarWeaponId, wish.AvatarJobInfos) = (null!, null, 0, outfits);
        // The look is replaced, not merged. Whatever the caller left out is lost, so a caller with
        // partial changes must start from the stored look.
        player.Looks.BySex[sex] = wish;

        bool Owns(ObjectCategory category, int id) => possessions.Count(player, category, id) > 0;

        // Colours are looked up in the player's own list, which was fetched once above, and not
        // through Owns.
        bool HasColor(AvatarPartCategory category, int id) => Array.Exists(colors, color => color.PartCategory == category && color.ColorId == id);

        // A part must fit and be owned. Weapons fit both sexes, as do parts of sex Unknown. A part
        // without a job list fits any job; one that lists job 3 is refused for job 4. Hair and
        // faces are asked for with job 0, so a job list without 0 rules them out.
        bool HasPart(AvatarPartCategory category, ObjectCategory thing, int id, int jobId = 0) => tables.Master.AvatarPartMasterResponses.Any(part =>
            part.PartCategory == category
            && part.PartId == id
            && (category == AvatarPartCategory.Weapon || part.Sex == sex || part.Sex == CharacterSex.Unknown)
            && (part.ConfigurableJobIds is not { Length: > 0 } jobs || jobs.Any(job => job.JobId == jobId))) && Owns(thing, id);

        // Two zeros mean that nothing is worn. Otherwise the id must belong to one of the player's
        // accessories, and its recipe must have a slot pattern and match both the claimed recipe
        // id and the category. A recipe id with an accessory id of 0 isn't taken as empty.
        bool HasAccessory(AccessoryCategory category, int recipeId, long id) => (recipeId, id) == (0, 0)
            || (player.FindAccessory(id) is { } piece && accessories.KindOf(piece).Recipe is { AvatarPartSlotPatternId: >= 0 } recipe && recipe.RecipeId == recipeId && recipe.Category == category);
    }
}

/// <summary>Answers the calls of the avatar's editors.</summary>
internal sealed class AvatarAnswers(Session session, Dressing dressing, PlayerRecords records, Deeds deeds) : IAnswers<IUser>
{
    public UserResponse UpdateNameAsync(string name)
    {
        // Renaming comes first, so a refused name is never reported as a deed.
        Dressing.Rename(session.Player, name);
        deeds.Report(session.Player, Deed.EditProfile);
        return records.Own(session.Player);
    }

    /// <summary>Faces, hair, headdresses and voices of both sexes. Their outfits stay.</summary>
    public UserResponse UpdateAvatarInfoAsync(
        CharacterSex currentSex,
        int faceIdMale,
        int eyeColorMale,
        int hairIdMale,
        int hairColorMale,
        int headdressIdMale,
        long headdressUniqueIdMale,
        int faceAccessoryIdMale,
        long faceAccessoryUniqueIdMale,
        int voiceIdMale,
        int faceIdFemale,
        int eyeColorFemale,
        int hairIdFemale,
        int hairColorFemale,
        int headdressIdFemale,
        long headdressUniqueIdFemale,
        int faceAccessoryIdFemale,
        long faceAccessoryUniqueIdFemale,
        int voiceIdFemale)
    {
        var looks = session.Player.Looks.BySex;
        return UpdateAvatarInfoByResponseAsync(currentSex,
        [
            Changed(CharacterSex.Male, faceIdMale, eyeColorMale, hairIdMale, hairColorMale, (headdressIdMale, headdressUniqueIdMale), (faceAccessoryIdMale, faceAccessoryUniqueIdMale), voiceIdMale),
            Changed(CharacterSex.Female, faceIdFemale, eyeColorFemale, hairIdFemale, hairColorFemale, (headdressIdFemale, headdressUniqueIdFemale), (faceAccessoryIdFemale, faceAccessoryUniqueIdFemale), voiceIdFemale),
        ]);

        // Starting from the stored look carries over the outfits, which have no parameters here
        // and would otherwise be emptied by Dress.
        AvatarInfoResponse Changed(CharacterSex sex, int face, int eyeColor, int hair, int hairColor, (int Id, long UniqueId) headdress, (int Id, long UniqueId) faceAccessory, int voice) => new(looks[sex])
        {
            AvatarFaceId = face,
            AvatarEyeColorId = eyeColor,
            AvatarHairId = hair,
            AvatarHairColorId = hairColor,
            AvatarHeaddressId = headdress.Id,
            AvatarHeaddressUserAccessoryId = headdress.UniqueId,
            AvatarFaceAccessoryId = faceAccessory.Id,
            AvatarFaceUserAccessoryId = faceAccessory.UniqueId,
            VoiceId = voice,
        };
    }

    public UserResponse UpdateAvatarInfoByResponseAsync(CharacterSex currentSex, AvatarInfoResponse[] infoResponses)
    {
        var player = session.Player;
        // One or two looks may come, and the sex to show must already have a look, or Looks.Shown
        // would throw afterwards.
        Refusal.Unless(player.Looks.BySex.ContainsKey(currentSex) && infoResponses is { Length: > 0 and <= 2 });
        // Looks are stored in the order given, so of two for the same sex the later one stays.
        Array.ForEach(infoResponses, look => dressing.Dress(player, look));
        // The shown sex changes after all looks have been accepted.
        player.Looks.Sex = currentSex;
        deeds.Report(player, Deed.EditAvatar);
        return records.Own(player);
    }

    /// <summary>An empty line keeps the avatar silent.</summary>
    public AutoSerifResponse UpdateAutoSerifAsync(AutoSerifType autoSerifType, string text)
    {
        // A number outside the enum would otherwise become a key of its own in the player's lines.
        Refusal.Unless(Enum.IsDefined(autoSerifType));
        // The cut text is stored and returned alike, so the client shows what was kept.
        return new() { AutoSerifType = autoSerifType, Text = session.Player.Looks.Lines[autoSerifType] = PlayerText.Cut(text, TextLimits.AvatarLine) };
    }
}
