using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum;

/// <summary>The choice that the user takes from one colosseum battle to the next.</summary>
public static class ColosseumBattleUser
{
    public const string AutoPlaySettigKey = "Solvane.Quorin.Logics.Battle.Colosseum.ColosseumBattleUser.IsAuto";

    public static bool IsAuto
    {
        get => PreferenceStoreEx.GetBool(AutoPlaySettigKey, false);
        set => PreferenceStoreEx.SetBool(AutoPlaySettigKey, value);
    }
}
