namespace Solvane.Share.Enums;

/// <summary>What the player may do in a tutorial battle.</summary>
public enum TutorialQuestBattleStatus
{
    Free = 0,
    Message = 1,
    IgnoreInput = 2,
    IgnoreAllAction = 3,
    WaitInputCommand = 11,
    WaitInputMode = 12,
}
