using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Enums;

namespace Gallery.Shows.Shared;

internal static class SupportSkills
{
    /// <summary>As they are, locked, in shadow, and the additional ones of an accessory.</summary>
    [Show("Shared/SupportSkillIcons", 0.2f)]
    private static void Icons()
    {
        GameData.Load();
        var page = Widgets.AddPage();
        for (var row = 0; row < 4; row++)
        {
            var line = page.AddLine();
            for (var type = 1; type <= 5; type++)
            {
                var icon = line.Add<SupportSkillIconPresenter>("SupportSkillIcon");
                icon.Initialize(
                    row == 3 ? new AccessorySupportSkill(new() { SupportSkillType = type, Rate = type * 1250 }, AccessoryEffectCategory.ExtraEffect, 0, type) : new SupportSkill(type, type * 12500),
                    Widgets.SceneShared);
                (icon.IsLocked.Value, icon.IsGrayShadow.Value) = (row == 1, row == 2);
            }
        }
    }
}
