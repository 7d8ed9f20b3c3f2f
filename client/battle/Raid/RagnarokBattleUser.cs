using Solvane.Tools;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

/// <summary>The choice that the user takes from one raid to the next.</summary>
public static class RagnarokBattleUser
{
    public const string AutoPlaySettigKey = "Solvane.Quorin.Logics.Battle.Ragnarok.RagnarokBattleUser.IsAuto";

    public static bool IsAuto
    {
        get => PreferenceStoreEx.GetBool(AutoPlaySettigKey, false);
        set => PreferenceStoreEx.SetBool(AutoPlaySettigKey, value);
    }
}
