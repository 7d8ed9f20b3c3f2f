/*
 * Hands out sprites stored on components: full role icons with disabled and off variants, small
 * role icons, and skill bonus icons with frames by rank. The three classes are independent lookups
 * that only read their stored sprites, so a call changes nothing. A value without an entry gives
 * null instead of an exception, and callers must be ready for that.
 */
namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The icons of the four roles, each also for a role that can't be chosen and for one that isn't.</summary>
public class RoleIconSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite FighterSprite { get; set; } = null!;

    [Stored]
    public Sprite FighterSprite_d { get; set; } = null!;

    [Stored]
    public Sprite FighterSprite_off { get; set; } = null!;

    [Stored]
    public Sprite SorcererSprite { get; set; } = null!;

    [Stored]
    public Sprite SorcererSprite_d { get; set; } = null!;

    [Stored]
    public Sprite SorcererSprite_off { get; set; } = null!;

    [Stored]
    public Sprite HunterSprite { get; set; } = null!;

    [Stored]
    public Sprite HunterSprite_d { get; set; } = null!;

    [Stored]
    public Sprite HunterSprite_off { get; set; } = null!;

    [Stored]
    public Sprite HealerSprite { get; set; } = null!;

    [Stored]
    public Sprite HealerSprite_d { get; set; } = null!;

    [Stored]
    public Sprite HealerSprite_off { get; set; } = null!;

    /// <summary>
    /// RoleType.None gives null here, whereas the small icons have a sprite for it.
    /// </summary>
    public Sprite? GetSprite(RoleType roleType, bool isDisabled, bool isOff)
    {
        return roleType switch
        {
            RoleType.Fighter => Choose(FighterSprite, FighterSprite_d, FighterSprite_off),
            RoleType.Sorcerer => Choose(SorcererSprite, SorcererSprite_d, SorcererSprite_off),
            RoleType.Hunter => Choose(HunterSprite, HunterSprite_d, HunterSprite_off),
            RoleType.Healer => Choose(HealerSprite, HealerSprite_d, HealerSprite_off),
            _ => null,
        };

        // Disabled wins over off: a hunter with both flags set gets HunterSprite_d, and
        // HunterSprite_off appears only when isOff is set alone.
        Sprite Choose(Sprite normal, Sprite disabled, Sprite off) => isDisabled ? disabled : isOff ? off : normal;
    }
}

/// <summary>The small icons of the roles, and one for players without a role.</summary>
public class RoleIconMiniSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite DefaultSprite { get; set; } = null!;

    [Stored]
    public Sprite FighterSprite { get; set; } = null!;

    [Stored]
    public Sprite SorcererSprite { get; set; } = null!;

    [Stored]
    public Sprite HunterSprite { get; set; } = null!;

    [Stored]
    public Sprite HealerSprite { get; set; } = null!;

    /// <summary>
    /// DefaultSprite stands for None only. A value that RoleType doesn't name gives null, not the
    /// default.
    /// </summary>
    public Sprite? GetSprite(RoleType roleType) => roleType switch
    {
        RoleType.None => DefaultSprite,
        RoleType.Fighter => FighterSprite,
        RoleType.Sorcerer => SorcererSprite,
        RoleType.Hunter => HunterSprite,
        RoleType.Healer => HealerSprite,
        _ => null,
    };
}

/// <summary>The icons that tell which roles a skill favours, and their frames.</summary>
public class RoleBonusIconSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite FrameSprite_N { get; set; } = null!;

    [Stored]
    public Sprite FrameSprite_R { get; set; } = null!;

    [Stored]
    public Sprite FrameSprite_SR { get; set; } = null!;

    [Stored]
    public Sprite FrameSprite_SSR { get; set; } = null!;

    /// <summary>One for each combination of roles, in the order of its number.</summary>
    [Stored]
    public Sprite[] BonusSprites { get; set; } = [];

    /// <summary>
    /// The index is the combination's number less one, so 1 takes the first sprite and 3 the third.
    /// Zero leads to index -1, which ElementAtOrDefault answers with null, as it does for a number
    /// past the end. The array's order must therefore follow the numbers of CharacterRoleTypes.
    /// </summary>
    public Sprite? GetIconSprite(CharacterRoleTypes roleTypes) => BonusSprites.ElementAtOrDefault((int)roleTypes - 1);

    public Sprite? GetFrameSprite(CharacterRank rank) => rank switch
    {
        CharacterRank.N => FrameSprite_N,
        CharacterRank.R => FrameSprite_R,
        CharacterRank.SR => FrameSprite_SR,
        CharacterRank.SSR => FrameSprite_SSR,
        _ => null,
    };
}
