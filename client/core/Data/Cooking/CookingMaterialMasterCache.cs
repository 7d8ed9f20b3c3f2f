/*
 * Gives the cooking materials of the master data as a list and by id, both read from one table
 * whose key is CookingMaterialId.
 */
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Data.Cooking;

public static class CookingMaterialMasterCache
{
    internal static readonly MasterTable<int, CookingMaterialMasterResponse> Table =
        new(nameof(CookingMaterialMasterCache), data => data.CookingMaterialMasterResponse, material => material.CookingMaterialId);

    public static IReadOnlyList<CookingMaterialMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, CookingMaterialMasterResponse> ByMaterialId => Table.Unique;
}
