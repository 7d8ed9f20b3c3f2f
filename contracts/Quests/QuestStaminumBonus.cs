namespace Solvane.Share.Enums;

/// <summary>How much less stamina a quest costs.</summary>
public enum QuestStaminumBonus
{
    None = 0,
    Half = 1,
    Free = 2,
}
