namespace Solvane.Share.Responses.Character;

public static class GrowMaterialRules
{
    /// <summary>What a piece gives to a character. All rows that fit add up; one without a rank or a category fits any.</summary>
    public static int GetPoint(this GrowMaterialMasterResponse material, CharacterRank rank, CommandSkillCategory skillCategory) => material.Points
        .Where(row => (row.TargetRank == 0 || row.TargetRank == (int)rank) && (row.TargetSkillCategory == 0 || row.TargetSkillCategory == skillCategory))
        .Sum(static row => row.Point);

    public static bool IsMeantFor(this GrowMaterialMasterResponse material, int characterGroupId) =>
        !material.IsCharacterRestriction || material.TargetCharacterGroupIds.Contains(characterGroupId);
}
