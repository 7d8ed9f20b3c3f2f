using Solvane.Share.Responses.Avatar;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>A player in the making. The device remembers them until the server does, so that who closes the game goes on with the same person.</summary>
public sealed record PlayerDraft(string Name, AvatarInfoResponse Look)
{
    private const string Key = "Solvane.Quorin.Areas.Avatar.Scripts.PlayerDraft";

    /// <summary>None before a role was chosen on this device.</summary>
    public static PlayerDraft? Load() => PreferenceStoreEx.GetSerializableObject<PlayerDraft>(Key);

    public static void Forget()
    {
        Preferences.Delete(Key);
        Preferences.Flush();
    }

    public void Save()
    {
        PreferenceStoreEx.SetSerializableObject(Key, this);
        Preferences.Flush();
    }
}
