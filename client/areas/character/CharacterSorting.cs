using Solvane.Quorin.Features.UI;
using Solvane.Share;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Core.Enums;

public enum CharacterSortType
{
    [Label("預設")]
    None,

    [Label("稀有度")]
    Rarerity,

    [Label("取得順序")]
    GotLatest,

    [Label("角色Lv")]
    Level,

    [Label("戰鬥力")]
    TotalPower,

    [Label("HP")]
    HP,

    [Label("攻擊力")]
    Attack,

    [Label("靈巧")]
    Dexterity,

    [Label("恢復力")]
    Heal,

    [Label("技能Lv")]
    SkillLevel,

    [Label("技能種類")]
    SkillCategory,

    [Label("技能等候時間")]
    SkillWait,

    [Label("MP")]
    SkillCost,

    [Label("進化可能")]
    Evolution,
}

public enum CharacterSortSettingType
{
    CharacterList = 10,
    CharacterBook = 20,
}

/// <summary>What thumbnails of characters show. Each value's text names the next one, to which a button switches.</summary>
public enum CharacterDisplaySwitchType
{
    [Term(Term.Character.CharacterDisplaySwitchToSkill)]
    Character,

    [Term(Term.Character.CharacterDisplaySwitchToSPSkill)]
    Skill,

    [Term(Term.Character.CharacterDisplaySwitchToCharacter)]
    SpSkill,
}

public enum CharacterThumbnailSize
{
    Normal,
    Mini,
    Micro,
}

public enum CommandSkillThumbnailSize
{
    Normal,
    Mini,
    Micro,
}

public static class CharacterSortTypeExtensions
{
    /// <summary>Skills are shown where they decide the order.</summary>
    public static CharacterDisplaySwitchType ToDisplaySwitchType(this CharacterSortType type) =>
        type is >= CharacterSortType.SkillLevel and <= CharacterSortType.SkillCost ? CharacterDisplaySwitchType.Skill : CharacterDisplaySwitchType.Character;

    /// <summary>Whether the word "sorted" follows the name of the order.</summary>
    public static bool IsSortUnitNameDisp(this CharacterSortType type) => type is not (CharacterSortType.None or CharacterSortType.GotLatest);

    /// <summary>The value by which the order compares; 0 if it is none of the status values.</summary>
    public static int ToStatusValue(this CharacterSortType type, IPower power) => type switch
    {
        CharacterSortType.TotalPower => power.TotalPower(),
        CharacterSortType.HP => power.MaxHp,
        CharacterSortType.Attack => power.Attack,
        CharacterSortType.Dexterity => power.Dexterity,
        CharacterSortType.Heal => power.Recovery,
        _ => 0,
    };

    public static Color ToFontColor(this CharacterSortType type) => type switch
    {
        CharacterSortType.TotalPower => SolvaneColor.CharacterStatusColor.Total,
        CharacterSortType.HP => SolvaneColor.CharacterStatusColor.HP,
        CharacterSortType.Attack => SolvaneColor.CharacterStatusColor.Attack,
        CharacterSortType.Dexterity => SolvaneColor.CharacterStatusColor.Dex,
        CharacterSortType.Heal => SolvaneColor.CharacterStatusColor.Heal,
        _ => SolvaneColor.UIFontColor.Normal,
    };
}

public static class CharacterSortSettingTypeExtensions
{
    /// <summary>Orders that are offered before the others.</summary>
    public static CharacterSortType[] GetPrioritySortTypes(this CharacterSortSettingType value) =>
        value == CharacterSortSettingType.CharacterBook ? [CharacterSortType.None, CharacterSortType.Rarerity, CharacterSortType.GotLatest] : [];
}

public static class CharacterDisplaySwitchTypeExtensions
{
    private static readonly Cycle<CharacterDisplaySwitchType> cycle = new(Enum.GetValues<CharacterDisplaySwitchType>());

    public static CharacterDisplaySwitchType Next(this CharacterDisplaySwitchType type) =>
        cycle.AfterMember(type, nameof(CharacterDisplaySwitchType));
}

public static class CharacterThumbnailSizeExtensions
{
    public static CommandSkillThumbnailSize ToSkillSize(this CharacterThumbnailSize size) => (CommandSkillThumbnailSize)size;
}

public static class RoleTypeExtensions
{
    private static readonly Cycle<RoleType> cycle = new(RoleType.Fighter, RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer);

    public static RoleType Next(this RoleType type) => type == RoleType.None ? type : cycle.After(type);

    public static Color ToFontColor(this RoleType type) =>
        type == RoleType.None ? SolvaneColor.UIFontColor.Normal : SolvaneColor.RoleColor.GetColor(type);
}
