using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The player's materials for raising characters.</summary>
public sealed class GrowMaterialList() : SolvaneObjectUserDataCacheBase<GrowMaterial, int>(null)
{
    public void ReplaceAllByResponse(GrowMaterialResponse[] responses) => ReplaceAll([.. responses.Select(response => new GrowMaterial(response))]);
}

/// <summary>How much the player has of a material.</summary>
public sealed class GrowMaterial(GrowMaterialResponse response) : ISolvaneObjectUserData<int>
{
    public int MaterialId => Master.MaterialId;

    public int Num { get; } = response.Num;

    public GrowMaterialMasterResponse Master { get; } = GrowMaterialMasterCache.ByMaterialId[response.MaterialId];

    public int Key => MaterialId;
}
