/*
 * Keeps the player's materials by id, one entry each. Adding and spending change the count inside
 * the entry, so whoever holds that object sees the new number.
 */
using Solvane.Quorin.Data;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's materials for accessories.</summary>
public sealed class AccessoryMaterialList(AccessoryMaterial[] material) : SolvaneObjectUserDataCacheBase<AccessoryMaterial, int>(material)
{
    /// <summary>
    /// A material without an entry counts as zero.
    /// </summary>
    public int GetHasNumByMaterialId(int materialId) => ByKey.GetValueOrDefault(materialId)?.Num ?? 0;

    public void Add(params AccessoryMaterial[] materials)
    {
        foreach (var material in materials)
        {
            if (!ByKey.TryAdd(material.Key, material))
            {
                // The entry already there takes over the count, and the object passed in is
                // dropped: 3 held and 2 added give 5.
                ByKey[material.Key].Num += material.Num;
            }
        }
    }

    public void Reduce(int materialId, int num) => Reduce([(materialId, num)]);

    public void Reduce(IEnumerable<(int MaterialId, int Num)> materials)
    {
        foreach (var (materialId, num) in materials)
        {
            if (ByKey.TryGetValue(materialId, out var material))
            {
                // An entry that reaches zero stays in the list.
                material.Num -= num;
            }
        }
    }

    public void ReplaceAllByResponse(AccessoryMaterialResponse[] materials) => ReplaceAll([.. materials.Select(response => new AccessoryMaterial(response))]);
}
