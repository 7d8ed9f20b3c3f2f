using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>A player in the making. The device remembers them until the server does, so that who closes the game goes on with the same person.</summary>
public sealed record PlayerDraft(string Name, AvatarInfoResponse Look)
{
    private const string Key = "Solvane.Quorin.Areas.Avatar.Scripts.PlayerDraft";

    /// <summary>None before a role was chosen on this device.</summary>
    public static PlayerDraft? Load() => Preferences.GetText(Key).Split(' ', 7) is [var sex, var face, var eyes, var hair, var hairColor, var voice, var name]
        ? new(name, new((CharacterSex)int.Parse(sex))
        {
            AvatarFaceId = int.Parse(face),
            AvatarEyeColorId = int.Parse(eyes),
            AvatarHairId = int.Parse(hair),
            AvatarHairColorId = int.Parse(hairColor),
            VoiceId = int.Parse(voice),
        })
        : null;

    public void Save()
    {
        Preferences.SetText(Key, $"{(int)Look.AvatarSex} {Look.AvatarFaceId} {Look.AvatarEyeColorId} {Look.AvatarHairId} {Look.AvatarHairColorId} {Look.VoiceId} {Name}");
        Preferences.Flush();
    }
}
