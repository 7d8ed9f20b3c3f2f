using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>The choice that the user takes from one guild battle to the next.</summary>
public static class GuildBattleUser
{
    public const string AutoPlaySettigKey = "Solvane.Quorin.Logics.Battle.Guild.GuildBattleUser.IsAuto";

    public static bool IsAuto
    {
        get => PreferenceStoreEx.GetBool(AutoPlaySettigKey, false);
        set => PreferenceStoreEx.SetBool(AutoPlaySettigKey, value);
    }
}
