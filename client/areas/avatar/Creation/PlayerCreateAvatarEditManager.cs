/*
 * Lets somebody without possessions edit a look, by drawing the choices from the master caches and
 * leaving out whatever has the acquire type Individual. The constructor rolls a look for each sex
 * and loads both into the base class, which publishes every change through Look. The voice is no
 * category of the base class, so it has its own path through SetVoiceId.
 */
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>Edits a new player's looks with what everybody may have. They begin by chance.</summary>
public sealed class PlayerCreateAvatarEditManager : AvatarEditManagerBase
{
    public PlayerCreateAvatarEditManager(RoleType roleType)
    {
        RoleType = roleType;
        // Load calls Sample once for each sex, so switching sex later finds a look ready. First
        // throws if the role has no default job.
        Load(
            Sample,
            new[] { CharacterSex.Male, CharacterSex.Female }.SampleOne(),
            JobMasterCache.All.First(job => job.RoleType == roleType && job.IsDefault).JobId);
    }

    public RoleType RoleType { get; }

    public int CurrentVoiceId => Edited.VoiceId;

    public VoiceMasterResponse[] CurrentVoices =>
        [.. VoiceMasterCache.All.Where(voice => voice.Sex == Sex.Value && voice.AcquireType != VoiceAcquireType.Individual).OrderBy(static voice => voice.VoiceId)];

    /// <summary>Somebody who might begin the game.</summary>
    public static AvatarInfoResponse Sample(CharacterSex sex) =>
        GetRandomAvatarInfo(sex, VoiceMasterCache.All.First(voice => voice.Sex == sex && voice.AcquireType == VoiceAcquireType.Default).VoiceId);

    /// <summary>The voice stays.</summary>
    public void AutoSet()
    {
        // Replacing the entry isn't enough: the category properties would still hold the old
        // parts, and the next change would write them back over the new look.
        EditedInfos[Sex.Value] = GetRandomAvatarInfo(Sex.Value, CurrentVoiceId);
        SetAvatarDataByCurrentSetting();
    }

    public void SetVoiceId(int voiceId)
    {
        Edited.VoiceId = voiceId;
        // The edited look was changed in place, which notifies nobody; the fresh copy is what
        // tells the subscribers of Look.
        Look.Value = GetResponse();
    }

    /// <summary>Another one, if there is another.</summary>
    public void AutoSetVoiceId() => SetVoiceId(Array.FindAll(CurrentVoices, voice => voice.VoiceId != CurrentVoiceId).SampleOne()?.VoiceId ?? CurrentVoiceId);

    /// <summary>
    /// Parts marked Unknown go to either sex and follow the sex's own. Accessories, costumes and
    /// weapons get an empty list.
    /// </summary>
    protected override IEnumerable<(int Id, long UniqueId)> GetChoices(AvatarEditCategory category) => (category switch
    {
        AvatarEditCategory.Hairstyle or AvatarEditCategory.Face => [.. PartIds(category.ToPartCategory(), Sex.Value), .. PartIds(category.ToPartCategory(), CharacterSex.Unknown)],
        AvatarEditCategory.HairColor or AvatarEditCategory.EyeColor => ColorIds(category.ToPartCategory()),
        _ => [],
    }).Select(static id => (id, 0L));

    /// <summary>
    /// Rolls hair and face from the sex's own parts, without the Unknown ones that GetChoices also
    /// offers.
    /// </summary>
    private static AvatarInfoResponse GetRandomAvatarInfo(CharacterSex sex, int voiceId) => new(sex)
    {
        AvatarFaceId = PartIds(AvatarPartCategory.Face, sex).SampleOne(),
        AvatarEyeColorId = ColorIds(AvatarPartCategory.Eye).SampleOne(),
        AvatarHairId = PartIds(AvatarPartCategory.Hair, sex).SampleOne(),
        AvatarHairColorId = ColorIds(AvatarPartCategory.Hair).SampleOne(),
        VoiceId = voiceId,
    };

    private static int[] PartIds(AvatarPartCategory category, CharacterSex sex) =>
        [.. AvatarPartMasterCache.All.Where(part => part.PartCategory == category && part.Sex == sex && part.AcquireType != AvatarPartAcquireType.Individual).Select(static part => part.PartId)];

    private static int[] ColorIds(AvatarPartCategory category) =>
        [.. AvatarColorMasterCache.All.Where(color => color.PartCategory == category && color.AcquireType != AvatarPartAcquireType.Individual).Select(static color => color.ColorId)];
}
