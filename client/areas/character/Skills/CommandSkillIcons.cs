using System.Globalization;
using Solvane.Quorin.Data.Skill;
using Solvane.Share.Responses.Asset;

namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>Which picture a command skill has. Many share a row that leaves a place for the skill's or the character's number.</summary>
internal static class CommandSkillIcons
{
    public static QuorinAssetSourceResponse? Find(CommandSkillMaster skill, int? characterId, bool isSmall)
    {
        var row = CommandSkillIconAssetMasterCache.ByCommandSkillIconId[skill.IconAssetId];
        var asset = isSmall ? row.IconSmallAsset : row.IconAsset;
        return skill.CommandSkillType switch
        {
            CommandSkillType.Job or CommandSkillType.Limitation or CommandSkillType.JobOugi => For(asset, skill.CommandSkillId),
            CommandSkillType.Normal or CommandSkillType.Spectacle => For(asset, characterId),
            _ => asset,
        };
    }

    private static QuorinAssetSourceResponse? For(QuorinAssetSourceResponse? asset, int? number)
    {
        var name = number?.ToString(CultureInfo.InvariantCulture) ?? "";
        return asset is null ? null : new() { AssetBundleName = asset.AssetBundleName, AssetName = name, AssetPath = string.Format(asset.AssetPath, name) };
    }
}
