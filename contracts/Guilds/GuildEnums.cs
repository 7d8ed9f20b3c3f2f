/*
 * Defines the guild settings, ranks, roles and prompt places that guild responses and calls carry;
 * MessagePack by default writes an enum as its number, so existing values must keep their meaning.
 */
namespace Solvane.Share.Enums;

public enum Atmosphere
{
    [Term(Term.Shared.NotSetting)]
    None = 0,

    [Term(Term.Guild.EveryoneLively)]
    Lively = 1,

    [Term(Term.Guild.Relaxed)]
    Relaxed = 2,

    [Term(Term.Guild.Intense)]
    Hardcore = 3,

    [Term(Term.Guild.QuestFocused)]
    QuestFocused = 4,

    [Term(Term.Guild.GuildBattleFocused)]
    GuildBattleFocused = 5,
}

public enum Experience
{
    [Term(Term.Shared.NotSetting)]
    Anyone = 0,

    [Term(Term.Guild.ExperienceBeginner)]
    Beginner = 1,

    [Term(Term.Guild.ExperienceIntermediate)]
    Intermediate = 2,

    [Term(Term.Guild.ExperienceExpert)]
    Expert = 3,
}

/// <summary>
/// Starts at 1, so an unset field, which holds 0, matches no member. The values run one ahead of
/// the map names: QuestAreaMap1 is 2.
/// </summary>
public enum GuildPromptConditionCategory
{
    Home = 1,
    QuestAreaMap1 = 2,
    QuestAreaMap2 = 3,
}

public enum GuildRank
{
    D = 0,
    C = 10,
    B = 20,
    A = 30,
    S = 40,
}

public enum GuildScaleId
{
    Small = 0,
    Midium = 1,
    Large = 2,
}

public enum MemberType
{
    [Label("メンバー")]
    Member = 0,

    [Label("マスター")]
    Master = 1,

    [Label("サブマスター")]
    SubMaster = 2,
}
