/*
 * Numbers the steps of the tutorials, the functions they open, and the triggers and effects of
 * scripted battle events. In the step enums None is 0 and End is the highest value, and the
 * numbers set the order: TutorialSteps.Next goes to the lowest value above the current one and
 * knows the last step by the name End. Values also travel in messages such as
 * UserTutorialResponse, so renumbering a member changes what both sides understand.
 */
namespace Solvane.Share.Enums;

public enum AccessoryDissolutionTutorialStatus
{
    None = 0,
    End = 99,
}

public enum AccessoryTutorialStatus
{
    None = 0,
    Mix = 1,
    DeckEdit = 2,
    End = 99,
}

public enum ColosseumTutorialStatus
{
    None = 0,
    End = 99,
}

public enum GatherTutorialStatus
{
    None = 0,
    Spri = 2,
    End = 99,
}

public enum GuildBattleTutorialStatus
{
    None = 0,
    End = 99,
}

public enum GuildTutorialStatus
{
    None = 0,
    AfterJoined = 10,
    GuildMaster = 20,
    End = 99,
}

/// <summary>
/// A step that shares its name with one in MainTutorialStatus has ten times its number, as Battle3
/// with 1110 and 111. End breaks this with 9999 against 999, so multiplying or dividing by ten does
/// not convert it.
/// </summary>
public enum MainTutorialDetailStatus
{
    None = 0,
    AssetDownload1 = 100,
    OpningMovie = 200,
    AssetDownload2 = 300,
    ZeroChapterMovie1 = 400,
    Battle1 = 500,
    ZeroChapterMovie2 = 600,
    OneChapterOpen = 700,
    UserSetting = 800,
    OneChapterMovie = 900,
    FirstStory = 1000,
    Battle2 = 1100,
    Battle3 = 1110,
    Battle4 = 1120,
    FirstGacha = 1300,
    CharacterGrow = 1400,
    CharacterDeckEdit = 1500,
    JobGrow = 1600,
    Mission = 1700,
    End = 9999,
}

/// <summary>
/// A new step takes its place by its number: Battle4 at 112 now leads to FirstGacha at 130, and a
/// step numbered 120 would come between them without a change to Next.
/// </summary>
public enum MainTutorialStatus
{
    None = 0,
    AssetDownload1AndRoleSelection = 10,
    InitialGacha = 20,
    AssetDownload2 = 30,
    ZeroChapterMovie1 = 40,
    Battle1 = 50,
    ZeroChapterMovie2 = 60,
    OneChapterOpen = 70,
    UserSetting = 80,
    OneChapterMovie = 90,
    FirstStory = 100,
    Battle2 = 110,
    Battle3 = 111,
    Battle4 = 112,
    FirstGacha = 130,
    CharacterGrow = 140,
    CharacterDeckEdit = 150,
    JobGrow = 160,
    Mission = 170,
    End = 999,
}

public enum MultiPlayTutorialStatus
{
    None = 0,
    End = 99,
}

public enum QuestJoiningTutorialStatus
{
    None = 0,
    End = 99,
}

public enum ReviewTutorialStatus
{
    None = 0,
    End = 99,
}

public enum TicketQuestTutorialStatus
{
    None = 0,
    End = 99,
}

/// <summary>
/// Each function is one bit and All is their sum, 1 + 2 + 4 + 8 = 15; a further function would need
/// 16, and All would become 31.
/// </summary>
[Flags]
public enum TutorialOpenFunctionStatus
{
    None = 0,
    Gather = 1,
    Accessory = 2,
    Guild = 4,
    Colosseum = 8,
    All = 15,
}

public enum TutorialPlayerAppearanceType
{
    Unique = 1,
    CommonCpu = 2,
    User = 3,
}

public enum TutorialQuestBattleEventTriggerType
{
    Immediately = 1,
    WaveChanged = 2,
    MessageClick = 3,
    ExecuteCommandSkill = 11,
    PrepareCommandSkill = 12,
    ReadyModeSkill = 21,
    PrepareModeSkill = 22,
    SelectTarget = 31,
}

/// <summary>
/// From 30 to 49, and at 52 and 53, each even value highlights something and the odd value after it
/// clears that highlight. The two Blink values, 50 and 51, have no such partner.
/// </summary>
public enum TutorialQuestBattleEventType
{
    None = 0,
    ChangeBattleState = 1,
    ShowMessage = 2,
    CloseMessage = 3,
    ShowImage = 4,
    SetMemberStatus = 5,
    BattleForceEnd = 6,
    WaitTime = 7,
    PrepareCommand = 11,
    CancelCommand = 12,
    SetTarget = 13,
    CommandForceCharge = 14,
    PrepareCommandImmediate = 15,
    UpdateHp = 21,
    UpdateMp = 22,
    UpdateTp = 23,
    StopExecuteSkill = 24,
    StartExecuteSkill = 25,
    SealedModeSkill = 26,
    ReleaseModeSkill = 27,
    ShowCommandMessage = 28,
    HighlightCommandSkillButton = 30,
    ClearHighlightCommandSkillButton = 31,
    HighlightModeSkillButton = 32,
    ClearHighlightModeSkillButton = 33,
    HighlightWaitBar = 34,
    ClearHighlightWaitBar = 35,
    HighlightBattleMember = 36,
    ClearHighlightBattleMember = 37,
    HighlightTarget = 38,
    ClearHighlightTarget = 39,
    HighlightMpBar = 40,
    ClearHighlightMpBar = 41,
    HighlightTpBar = 42,
    ClearHighlightTpBar = 43,
    HighlightEnemyPart = 44,
    ClearHighlightEnemyPart = 45,
    HighlightOtherPlayerTarget = 46,
    ClearHighlightOtherPlayerTarget = 47,
    HighlightStunBarrear = 48,
    ClearHighlightStunBarrear = 49,
    BlinkCommandSkillButton = 50,
    BlinkCommandSkillButtonCost = 51,
    HighlightPositiveStatusEffects = 52,
    ClearHighlightPositiveStatusEffects = 53,
}
