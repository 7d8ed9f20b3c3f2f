using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Enums;
using Solvane.Tools.PackedSprite;

namespace Client.Tests.Shared;

public sealed class SelectorTests
{
    private static readonly Sprite[] Sprites = [.. Enumerable.Range(0, 15).Select(static number => new Sprite(Texture.White, new(0, 0, 1, 1), Vector2.Zero) { Name = $"{number}" })];

    [Theory]
    [InlineData(Elements.Fire, "0")]
    [InlineData(Elements.Dark, "4")]
    [InlineData(Elements.Fire | Elements.Water, null)]
    [InlineData(Elements.Neutral, null)]
    public void An_element_has_one_icon_and_a_mixture_none(Elements element, string? icon)
    {
        var selector = Create<ElementIconSpriteSelector>();
        (selector.FireSprite, selector.ThunderSprite, selector.WaterSprite, selector.LightSprite, selector.DarkSprite) = (Sprites[0], Sprites[1], Sprites[2], Sprites[3], Sprites[4]);
        Assert.Equal(icon, selector.GetSprite(element)?.Name);
    }

    [Theory]
    [InlineData(RoleType.Hunter, false, false, "0")]
    [InlineData(RoleType.Hunter, false, true, "2")]
    [InlineData(RoleType.Hunter, true, true, "1")]
    [InlineData(RoleType.None, false, false, null)]
    public void A_role_that_can_t_be_chosen_looks_so_first_of_all(RoleType role, bool isDisabled, bool isOff, string? icon)
    {
        var selector = Create<RoleIconSpriteSelector>();
        (selector.HunterSprite, selector.HunterSprite_d, selector.HunterSprite_off) = (Sprites[0], Sprites[1], Sprites[2]);
        Assert.Equal(icon, selector.GetSprite(role, isDisabled, isOff)?.Name);
    }

    [Theory]
    [InlineData(CommandSkillCategory.Attack, CommandSkillType.Spectacle, "skillcategory_spectacle_300_1")]
    [InlineData(CommandSkillCategory.Heal, (CommandSkillType)1, "skillcategory_300_4")]
    [InlineData(CommandSkillCategory.None, CommandSkillType.Spectacle, null)]
    public void Skills_of_each_rank_have_their_own_icons(CommandSkillCategory category, CommandSkillType type, string? name)
    {
        var selector = Create<SkillCategoryAtlas>();
        var atlas = selector.SceneObject.AddComponent<SpriteAtlas>();
        atlas.Material = new(Shader.Default) { MainTexture = Texture.White };
        atlas.Sprites.AddRange([new() { name = "skillcategory_300_4" }, new() { name = "skillcategory_spectacle_300_1" }]);
        Assert.Equal(name, selector.GetSprite(CharacterRank.SR, category, type)?.Name);
    }

    [Theory]
    [InlineData(15, CharacterRoleTypes.Fighter | CharacterRoleTypes.Healer, "8")]
    [InlineData(8, CharacterRoleTypes.Fighter | CharacterRoleTypes.Healer, null)]
    [InlineData(15, CharacterRoleTypes.None, null)]
    [InlineData(15, CharacterRoleTypes.All, "14")]
    public void Each_combination_of_roles_has_its_own_icon(int icons, CharacterRoleTypes roles, string? icon)
    {
        var selector = Create<RoleBonusIconSpriteSelector>();
        selector.BonusSprites = Sprites[..icons];
        Assert.Equal(icon, selector.GetIconSprite(roles)?.Name);
    }

    private static T Create<T>()
        where T : Component => new SceneObject("selector").AddComponent<T>();
}
