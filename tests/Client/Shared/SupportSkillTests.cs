using Client.Tests.Data;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class SupportSkillTests : WidgetTest
{
    static SupportSkillTests() => LoadedGame.RegisterMaster();

    [Fact]
    public void A_locked_skill_is_pale_and_can_t_be_tapped()
    {
        var icon = Use<SupportSkillIconPresenter>("SupportSkillIcon");
        icon.Initialize(new SupportSkill(1, 5), SceneShared);
        Assert.Equal((true, Visibility.Visible, Visibility.Hidden), Look());
        icon.IsLocked.Value = true;
        Assert.Equal((false, Visibility.Hidden, Visibility.Visible), Look());
        Assert.NotEqual(Color.White, icon.SkillIcon.Image.Color);
        icon.IsLocked.Value = false;
        Assert.Equal((true, Visibility.Visible, Visibility.Hidden), Look());
        Assert.Equal(Color.White, icon.SkillIcon.Image.Color);

        (bool, Visibility, Visibility) Look() =>
            (icon.GetComponent<ObservableLongPointerDownTrigger>()!.enabled, icon.Rate!.Visibility.Value, icon.LockImage!.Visibility.Value);
    }

    [Theory]
    [InlineData(AccessoryEffectCategory.ExtraEffect, 2, true)]
    [InlineData(AccessoryEffectCategory.ExtraEffect, 0, false)]
    [InlineData(AccessoryEffectCategory.BaseEffect, 2, false)]
    public void Only_additional_skills_are_numbered(AccessoryEffectCategory category, int number, bool isNumbered)
    {
        var icon = Use<SupportSkillIconPresenter>("SupportSkillIcon");
        icon.Initialize(new AccessorySupportSkill(new() { SupportSkillType = 1 }, category, 0, number), SceneShared);
        Assert.Equal(isNumbered, icon.Number!.Visibility.Value == Visibility.Visible);
    }
}
