/*
 * Keeps the player's growth materials by id, each entry joining the owned count from a server
 * response to its master record. Responses are turned into new GrowMaterial objects, which replace
 * the whole cache or a single entry. Apart from the count, an entry's values are read through from
 * the master record or worked out from it.
 */
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The player's materials for raising characters.</summary>
public sealed class GrowMaterialList() : SolvaneObjectUserDataCacheBase<GrowMaterial, int>(null)
{
    public void ReplaceAllByResponse(GrowMaterialResponse[] responses) => ReplaceAll([.. responses.Select(response => new GrowMaterial(response))]);

    public void UpdateByResponse(GrowMaterialResponse response) => ReplaceOrAdd([new GrowMaterial(response)]);
}

/// <summary>How much the player has of a material.</summary>
public sealed class GrowMaterial(GrowMaterialResponse response) : ISolvaneObjectUserData<int>
{
    public int MaterialId => Master.MaterialId;

    public int Num { get; set; } = response.Num;

    /// <summary>
    /// Looked up while the entry is being built, so the master data must be loaded before a
    /// response is turned into materials.
    /// </summary>
    public GrowMaterialMasterResponse Master { get; } = GrowMaterialMasterCache.ByMaterialId[response.MaterialId];

    public int Key => MaterialId;

    public int ObjectId => MaterialId;

    public string Name => Master.Name;

    public string Desc => Master.Desc;

    public CharacterGrowMaterialType Type => Master.Type;

    public int Rank => Master.Rank;

    /// <summary>The player is asked before it is used.</summary>
    public bool IsConfirm => Master.IsConfirm;

    public bool CanBulkUse => Master.CanBulkUse;

    public bool IsCharacterRestriction => Master.IsCharacterRestriction;

    public AsyncSpriteCache Icon => IconResources.GetIconSpriteAsync(Master);

    /// <summary>
    /// Built anew with the count at the time of reading; a later change to Num needs another read.
    /// </summary>
    public ISolvaneObject SolvaneObject =>
        SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.CharacterGrowMaterial, ObjectId = MaterialId, Num = Num });

    /// <summary>What a piece gives to everybody alike.</summary>
    public int GenericPoint => Master.GetPoint(default, CommandSkillCategory.None);

    public int GetPoint(Character character) => Master.GetPoint(character.Rank, character.CommandSkill.Master.CommandSkillCategory);

    /// <summary>
    /// Being meant for the character's group is not enough: a material that gives this rank and
    /// skill category 0 points is refused.
    /// </summary>
    public bool IsUsableFor(Character character) => Master.IsMeantFor(character.CharacterGroupId) && GetPoint(character) > 0;

    /// <summary>
    /// A shallow copy: the clone has its own Num, so counting it down leaves this entry alone,
    /// while Master stays shared.
    /// </summary>
    public GrowMaterial Clone() => (GrowMaterial)MemberwiseClone();
}
