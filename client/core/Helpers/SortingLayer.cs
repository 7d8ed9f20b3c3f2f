namespace Solvane.Quorin;

/// <summary>The sorting layers by their ids.</summary>
public enum SortingLayer
{
    Default = 0,
    SpecialSkill = 1820313759,
    MessageUI = 1171856287,
    LoadingUI = 898741455,
    PopupUI = 830162225,
    TutorialUI = 1448562915,
    TouchEffect = 317685941,
    DebugMenu = 1572562973,
}
