/*
 * Lists the action states of avatars, enemies and unique avatars as three enums. Each member pairs
 * a number with a state name given through the ActionState attribute, which may also carry an
 * OptionStateName, an IsDefault flag or a number. The enums are separate lists: the same number
 * can mean different states in two of them, so a value must not be cast from one to another. Both
 * the numbers and the strings are data, so renaming a member leaves them as they are.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// States of ordinary avatars. Members aren't declared in numeric order: Special, 241, stands after
/// DamageEnd, 312.
/// </summary>
public enum AvatarActionState
{
    /// <summary>
    /// Zero makes this the value of an unset field of this type.
    /// </summary>
    [ActionState("")]
    None = 0,

    /// <summary>
    /// The one IsDefault state here without Obsolete, so code may name it directly without a
    /// warning.
    /// </summary>
    [ActionState("wait_normal", IsDefault = true)]
    Wait = 101,

    /// <summary>
    /// Obsolete has no error flag, so direct use gives a compiler warning and still builds. Its
    /// message says the state varies with the situation and points to the Default method of
    /// IBattleMemberAction.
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
    /// Not the same as Sleep, 1017, which plays under emotion_sleep and isn't a default state.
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

    /// <summary>
    /// Has no counterpart in UniqueAvatarActionState.
    /// </summary>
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
    /// From here to Sleep the attribute's number is the value minus 1000: Walk is 1001 and 1, Sleep
    /// is 1017 and 17. A new member in this run should keep both in step.
    /// </summary>
    [ActionState("emotion_walk", 1)]
    Walk = 1001,

    [ActionState("emotion_dash", 2)]
    Run = 1002,

    [ActionState("emotion_agree", 3)]
    Agree = 1003,

    /// <summary>
    /// In this run an OptionStateName is the main name with _loop added; members such as Bow have
    /// none.
    /// </summary>
    [ActionState("emotion_angry", 4, OptionStateName = "emotion_angry_loop")]
    Angry = 1004,

    [ActionState("emotion_bow", 5)]
    Bow = 1005,

    [ActionState("emotion_chestup", 6, OptionStateName = "emotion_chestup_loop")]
    PuffChest = 1006,

    /// <summary>
    /// The member name and the state name differ here, so search for the string as well as the
    /// member when tracing a state.
    /// </summary>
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
    /// Leaves the run of numbered emotions: this and the members below pass no number.
    /// </summary>
    [ActionState("emotion_hands_swing_begin")]
    LobbyWave = 2001,

    [ActionState("wait_stand_noweapon")]
    LobbyStand = 2002,

    [ActionState("emotion_harvest")]
    OnExpedition = 3003,

    /// <summary>
    /// Negative, so it can't collide with the listed states, which are zero or more.
    /// </summary>
    [ActionState("__other__")]
    Other = -1,
}

/// <summary>
/// States of enemies. All of its IsDefault members, 101 to 107, are Obsolete, Wait included, and
/// the message names IBattleAction instead of IBattleMemberAction.
/// </summary>
public enum EnemyActionState
{
    [ActionState("")]
    None = 0,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait", IsDefault = true)]
    Wait = 101,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_skill", IsDefault = true)]
    WaitSkill = 102,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("badstatus", IsDefault = true)]
    BadStatus = 103,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("badstatus_skill", IsDefault = true)]
    BadStatusWaitSkill = 104,

    /// <summary>
    /// Matches Dancing, 105, in the avatar enums; AvatarActionState.Dance is the emotion 1008.
    /// </summary>
    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("dancing", IsDefault = true)]
    Dance = 105,

    /// <summary>
    /// In the avatar enums 106 is Sleeping, one reason not to cast between them.
    /// </summary>
    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_skill_after", OptionStateName = "wait_skill_after_begin", IsDefault = true)]
    SpecialWaitSkill = 106,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("badstatus_skill_after", OptionStateName = "badstatus_skill_after_begin", IsDefault = true)]
    BadStatusSpecialWaitSkill = 107,

    /// <summary>
    /// The ending _s or _l in the state name tells the normal form from the large one, for attacks
    /// and for magic.
    /// </summary>
    [ActionState("attack_s")]
    AttackNormal = 211,

    [ActionState("attack_l")]
    AttackLarge = 212,

    [ActionState("magic_s")]
    Magic = 221,

    [ActionState("magic_l")]
    MagicLarge = 222,

    [ActionState("support")]
    Support = 231,

    [ActionState("special")]
    AttackSpecial = 241,

    [ActionState("damage")]
    DamageNormal = 301,

    [ActionState("damage_start")]
    DamageStart = 311,

    /// <summary>
    /// Shares 312 with the avatars' DamageEnd but has its own state name, damage_stop.
    /// </summary>
    [ActionState("damage_stop")]
    DamageStop = 312,

    [ActionState("unique_1")]
    Unique1 = 401,

    [ActionState("unique_2")]
    Unique2 = 402,

    [ActionState("unique_3")]
    Unique3 = 403,

    [ActionState("__other__")]
    Other = -1,
}

/// <summary>
/// States of unique avatars. The numbers and state names it shares with AvatarActionState agree,
/// but it leaves out Special, PoisonDeath, the lobby states and the emotions after Run.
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

    /// <summary>
    /// Same number and state name as AvatarActionState.IsModeInvocation, under another member name.
    /// </summary>
    [ActionState("emotion_matchless")]
    InModeInvocation = 251,

    [ActionState("emotion_appeal")]
    EmotionAppearl = 261,

    [ActionState("win", OptionStateName = "win_loop")]
    Win = 901,

    /// <summary>
    /// Unlike its counterpart in AvatarActionState, it passes no number to the attribute; Run
    /// doesn't either.
    /// </summary>
    [ActionState("emotion_walk")]
    Walk = 1001,

    [ActionState("emotion_dash")]
    Run = 1002,

    [ActionState("__other__")]
    Other = -1,
}
