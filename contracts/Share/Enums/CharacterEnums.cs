/*
 * Describes characters and their avatars as enums: roles, ranks, elements, job boards and
 * animation states. Attributes carry the data that goes with a value: Label holds text or an asset
 * name, Term a localisation key, and ActionState an animation state name, so code reading them by
 * reflection depends on both the member and its attribute. Two styles of numbering are mixed.
 * Flags types use bits that can be combined, while the others hold one choice at a time, and a
 * direct cast between the two styles can change the meaning.
 */
namespace Solvane.Share.Enums;

public enum AutoSerifType
{
    [Label("請多指教！"), Term(Term.Other.AutoSerifTypeJoinBattle)]
    JoinBattle = 0,

    [Label("辛苦了！"), Term(Term.Other.AutoSerifTypeWinBattle)]
    WinBattle = 1,

    [Label(""), Term(Term.Other.AutoSerifTypeDeadSelf)]
    DeadSelf = 2,

    [Label(""), Term(Term.Other.AutoSerifTypeKillOpponent)]
    KillOpponent = 3,

    [Label("好像有點糟"), Term(Term.Other.AutoSerifTypeHPRateSelf)]
    HPRateSelf = 4,

    [Label("謝謝！"), Term(Term.Other.AutoSerifTypeHealSelfFromOther)]
    HealSelfFromOther = 5,

    [Label("吃我這招！"), Term(Term.Other.AutoSerifTypeBeginSpectacleSkillWait)]
    BeginSpectacleSkillWait = 6,
}

/// <summary>
/// Ties each avatar state to an animation state name, with an optional second name in
/// OptionStateName. Numbers are grouped by range, but the declaration order does not follow them:
/// Special (241) comes after DamageEnd (312). Look values up by member or number, not by position.
/// </summary>
public enum AvatarActionState
{
    [ActionState("")]
    None = 0,

    [ActionState("wait_normal", IsDefault = true)]
    Wait = 101,

    /// <summary>
    /// Obsolete is used without the error flag, so direct use still compiles with a warning. The
    /// message says the state varies with the member's condition and points to the Default method
    /// of IBattleMemberAction instead.
    /// </summary>
    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_skill", OptionStateName = "wait_skill_begin", IsDefault = true)]
    WaitSkill = 102,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_badstate", IsDefault = true)]
    BadStatus = 103,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_badstate_skill", OptionStateName = "wait_badsill_begin", IsDefault = true)]
    BadStatusWaitSkill = 104,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_dancing", IsDefault = true)]
    Dancing = 105,

    /// <summary>
    /// Differs from Sleep (1017): this one plays "sleep" and is marked as a default state, while
    /// Sleep plays "emotion_sleep" and is one of the numbered emotions.
    /// </summary>
    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("sleep", OptionStateName = "sleep_loop", IsDefault = true)]
    Sleeping = 106,

    [ActionState("attack")]
    Attack = 211,

    [ActionState("magic")]
    Magic = 221,

    [ActionState("support")]
    Support = 231,

    [ActionState("damage")]
    DamageNormal = 301,

    [ActionState("damage_start")]
    DamageStart = 311,

    [ActionState("damage_end")]
    DamageEnd = 312,

    [ActionState("special")]
    Special = 241,

    [ActionState("emotion_matchless")]
    IsModeInvocation = 251,

    [ActionState("emotion_appeal")]
    EmotionAppearl = 261,

    [ActionState("poison_death")]
    PoisonDeath = 271,

    [ActionState("win", OptionStateName = "win_loop")]
    Win = 901,

    /// <summary>
    /// From here to Sleep, the second ActionState argument equals the member's value minus 1000:
    /// Walk is 1001 and 1, Sleep is 1017 and 17. Keep both in step when adding an emotion.
    /// </summary>
    [ActionState("emotion_walk", 1)]
    Walk = 1001,

    [ActionState("emotion_dash", 2)]
    Run = 1002,

    [ActionState("emotion_agree", 3)]
    Agree = 1003,

    [ActionState("emotion_angry", 4, OptionStateName = "emotion_angry_loop")]
    Angry = 1004,

    [ActionState("emotion_bow", 5)]
    Bow = 1005,

    [ActionState("emotion_chestup", 6, OptionStateName = "emotion_chestup_loop")]
    PuffChest = 1006,

    [ActionState("emotion_crap", 7, OptionStateName = "emotion_crap_loop")]
    Clap = 1007,

    [ActionState("emotion_dance", 8)]
    Dance = 1008,

    [ActionState("emotion_feeldown", 9, OptionStateName = "emotion_feeldown_loop")]
    Depressed = 1009,

    [ActionState("emotion_frustrate", 10, OptionStateName = "emotion_frustrate_loop")]
    Frustrated = 1010,

    [ActionState("emotion_handsup", 11, OptionStateName = "emotion_handsup_loop")]
    RaiseHand = 1011,

    [ActionState("emotion_happy", 12)]
    Glad = 1012,

    [ActionState("emotion_hightouch", 13)]
    HighFive = 1013,

    [ActionState("emotion_no", 14)]
    Deny = 1014,

    [ActionState("emotion_question", 15, OptionStateName = "emotion_question_loop")]
    Wonder = 1015,

    [ActionState("emotion_seiza", 16, OptionStateName = "emotion_seiza_loop")]
    SitFormally = 1016,

    [ActionState("emotion_sleep", 17, OptionStateName = "emotion_sleep_loop")]
    Sleep = 1017,

    /// <summary>
    /// The lobby and expedition states below carry no emotion number, so code that selects by that
    /// number must not expect one here.
    /// </summary>
    [ActionState("emotion_hands_swing_begin")]
    LobbyWave = 2001,

    [ActionState("wait_stand_noweapon")]
    LobbyStand = 2002,

    [ActionState("emotion_harvest")]
    OnExpedition = 3003,

    /// <summary>
    /// The only negative value. Range checks meant for real states need a lower bound to leave it
    /// out.
    /// </summary>
    [ActionState("__other__")]
    Other = -1,
}

public enum AvatarMotionType
{
    Sword = 1,
    Rod = 2,
    Bow = 3,
    Book = 4,
    Card = 5,
    Ax = 6,
    Harp = 7,
    Blade = 8,
}

/// <summary>
/// Has no zero member. Base is declared first but has the highest number, so Enum.GetValues, which
/// sorts by value, returns it last.
/// </summary>
public enum AvatarPartCategory
{
    Base = 99,
    Hair = 1,
    Face = 2,
    Cloth = 3,
    Eye = 4,
    Weapon = 5,
    HeadAccessory = 11,
    FaceAccessory = 12,
}

public enum CharacterBookRewardCategory
{
    [Term(Term.Book.CharacterFirstGetReward)]
    FirstGet = 1,

    [Term(Term.Book.BreakNum0LevelMaxReward)]
    FirstLevelMax = 2,

    [Term(Term.Book.BreakNum1LevelMaxReward)]
    SecondLevelMax = 3,

    [Term(Term.Book.SkillLevelMaxReward)]
    SkillLevelMax = 4,
}

public enum CharacterGrowMaterialType
{
    ExperienceMaterial = 1,
    SkillLevelMaterial = 2,
}

public enum CharacterGrowRewardType
{
    MaxReward = 1,
    FullMaxReward = 2,
}

/// <summary>
/// Ranks rise in steps of 100, so comparing numbers compares rarity: SR (300) is below SSR (400).
/// Unspecified sorts below all real ranks.
/// </summary>
public enum CharacterRank
{
    Unspecified = 0,
    N = 100,
    R = 200,
    SR = 300,
    SSR = 400,
}

/// <summary>
/// A set of roles, whereas RoleType names a single one. A role converts to its bit with 1 &lt;&lt;
/// (role - 1): Hunter (3) becomes 4, which is Supporter here. RoleType.None needs separate
/// handling, because its shift count would be -1.
/// </summary>
[Flags]
public enum CharacterRoleTypes
{
    None = 0,
    Fighter = 1,
    Sorcerer = 2,
    Supporter = 4,
    Healer = 8,
    All = 15,
}

/// <summary>
/// The numbers match the ISO/IEC 5218 codes, which explains the jump from 2 to 9.
/// </summary>
public enum CharacterSex
{
    Unknown = 0,
    Male = 1,
    Female = 2,
    NotApplicable = 9,
}

/// <summary>
/// A set of elements, one bit each. On single elements, Label index 0 holds the display name and
/// index 1 the icon name. Combined values such as Fire | Water (5) have no member of their own and
/// so no label; split them into bits before looking up text or icons.
/// </summary>
[Flags]
public enum Elements
{
    [Label("")]
    None = 0,

    [Label("炎"), Label("icon_element_01", 1)]
    Fire = 1,

    [Label("雷"), Label("icon_element_02", 1)]
    Thunder = 2,

    [Label("水"), Label("icon_element_03", 1)]
    Water = 4,

    [Label("光"), Label("icon_element_04", 1)]
    Light = 8,

    [Label("闇"), Label("icon_element_05", 1)]
    Dark = 16,

    [Label("無"), Label("", 1)]
    Neutral = 32,

    /// <summary>
    /// Sum of the five bits from Fire to Dark (1 + 2 + 4 + 8 + 16), leaving out Neutral. All adds
    /// Neutral's 32 to reach 63.
    /// </summary>
    FiveElements = 31,

    All = 63,
}

public enum JobBoardActivationResultCode
{
    CompleteActivation = 0,
    LackOfJobPoints = 1,
    Branch = 2,
    CompleteMainRoute = 3,
    CompleteSubRoute = 4,
    NeedNotActivate = 5,
    Locked = 6,
}

[Flags]
public enum JobBoardNodeType
{
    None = 0,
    StartPoint = 1,
    AdvancedJobEvolution = 2,
    JobSkillLevelUp = 4,
    /// <summary>
    /// Bit 8 is shared by all SP skill nodes. RoleSpSkill is 8 + 16 and JobSpSkill is 8 + 32, so
    /// testing this bit matches the three kinds, while an equality test matches only the plain one.
    /// To recognise a role node, check that both of its bits are set; a nonzero AND with 24 would
    /// also accept a job node.
    /// </summary>
    SpSkill = 8,
    RoleSpSkill = 24,
    JobSpSkill = 40,
    Key = 64,
    JobSkillEffectLevelUp = 128,
}

public enum JobBoardRouteType
{
    MainRoute = 1,
    SideRoute = 2,
}

public enum JobMasterLevel
{
    [Label("未精通")]
    NotMastered = 0,

    [Label("精通")]
    Mastered = 1,

    [Label("完全精通")]
    FullyMastered = 2,
}

public enum JobTreeDispSeq
{
    None = 0,
    UpperOrSingle = 1,
    Lower = 2,
}

/// <summary>
/// One role per value, numbered in sequence, so do not combine members with OR: Fighter | Sorcerer
/// would give 3, which is Hunter. Hunter uses the RoleSupporter term and corresponds to Supporter
/// in CharacterRoleTypes.
/// </summary>
public enum RoleType
{
    None = 0,

    [Label("戰士"), Term(Term.Shared.RoleFighter)]
    Fighter = 1,

    [Label("魔法師"), Term(Term.Shared.RoleSorcerer)]
    Sorcerer = 2,

    [Label("獵人"), Term(Term.Shared.RoleSupporter)]
    Hunter = 3,

    [Label("治癒師"), Term(Term.Shared.RoleHealer)]
    Healer = 4,
}

public enum SelfIntroductionCharacter
{
    Zadezid = 0,
}

public enum SpinePartType
{
    Bone = 0,
    Slot = 1,
}

/// <summary>
/// A smaller set of states than AvatarActionState, with equal numbers and state names for the
/// shared ones. Value 251 is called InModeInvocation here and IsModeInvocation there, so convert by
/// number rather than by name. States such as Special (241) and PoisonDeath (271) have no
/// counterpart, and a cast would yield an undefined value.
/// </summary>
public enum UniqueAvatarActionState
{
    [ActionState("")]
    None = 0,

    [ActionState("wait_normal", IsDefault = true)]
    Wait = 101,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_skill", OptionStateName = "wait_skill_begin", IsDefault = true)]
    WaitSkill = 102,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_badstate", IsDefault = true)]
    BadStatus = 103,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_badstate_skill", OptionStateName = "wait_badsill_begin", IsDefault = true)]
    BadStatusWaitSkill = 104,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_dancing", IsDefault = true)]
    Dancing = 105,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleMemberActionのDefaultメソッドを使用を検討してください")]
    [ActionState("sleep", OptionStateName = "sleep_loop", IsDefault = true)]
    Sleeping = 106,

    [ActionState("attack")]
    Attack = 211,

    [ActionState("magic")]
    Magic = 221,

    [ActionState("support")]
    Support = 231,

    [ActionState("damage")]
    DamageNormal = 301,

    [ActionState("damage_start")]
    DamageStart = 311,

    [ActionState("damage_end")]
    DamageEnd = 312,

    [ActionState("emotion_matchless")]
    InModeInvocation = 251,

    [ActionState("emotion_appeal")]
    EmotionAppearl = 261,

    [ActionState("win", OptionStateName = "win_loop")]
    Win = 901,

    /// <summary>
    /// Unlike their AvatarActionState counterparts, Walk and Run carry no emotion number here.
    /// </summary>
    [ActionState("emotion_walk")]
    Walk = 1001,

    [ActionState("emotion_dash")]
    Run = 1002,

    [ActionState("__other__")]
    Other = -1,
}
