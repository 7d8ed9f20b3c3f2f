/*
 * Defines the enums that player data and calls use for phrases, avatar parts, sex, feelings,
 * relations and ways of acquiring things. Members have explicit numbers, so reordering them leaves
 * their values unchanged.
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

public enum AvatarPartAcquireType
{
    Initial = 0,
    Default = 1,
    Individual = 2,
}

/// <summary>
/// Base is 99 although it is declared first, so sorting by value puts it last. No member is 0, so
/// an unset PartCategory matches no category.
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

public enum CharacterSex
{
    Unknown = 0,
    Male = 1,
    Female = 2,
    NotApplicable = 9,
}

public enum EmotionAcquireType
{
    Initial = 0,
    Default = 1,
    Individual = 2,
}

/// <summary>
/// Labels numbered 1 and 2 are variants of the unnumbered one. Only NotSet has a variant 2. NotSet
/// is 0, so it is also the value of an unset Feeling.
/// </summary>
public enum FeelingType
{
    [Label("未設定"), Label("未設定", 1), Label("不設定心情", 2)]
    NotSet = 0,

    [Label("クエスト誘って"), Label("クエ誘って", 1)]
    InviteMeToQuests = 1,

    [Label("イベクエ周回中"), Label("イベ周回中", 1)]
    RepeatingEventQuests = 2,

    [Label("ギルバト中"), Label("ギルバト中", 1)]
    InGuildBattle = 3,

    [Label("寝落ちするかも"), Label("するかも", 1)]
    MightFallAsleep = 4,

    [Label("初心者です"), Label("初心者です", 1)]
    Beginner = 5,

    [Label("ソロプレイ中"), Label("ソロプレイ", 1)]
    PlayingSolo = 6,

    [Label("コロシアム中"), Label("コロバト中", 1)]
    InColosseum = 7,

    [Label("アクセ作成中"), Label("作成中", 1)]
    CraftingAccessories = 8,

    [Label("離席中"), Label("離席中", 1)]
    Away = 9,

    [Label("トークしたい"), Label("したい", 1)]
    WantToTalk = 10,
}

/// <summary>
/// Each relation is one bit, so they combine: Friend and GuildMember give 1 | 2 = 3. All is 1 + 2 +
/// 4 = 7; a new flag would take 8 and raise All to 15.
/// </summary>
[Flags]
public enum PlayerRelationshipFlags
{
    None = 0,
    Friend = 1,
    GuildMember = 2,
    GuildUnion = 4,
    All = 7,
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

public enum VoiceAcquireType
{
    Initial = 0,
    Default = 1,
    Individual = 2,
}
