namespace Solvane.Share.Enums;

public enum DeckAccessoryPriorityCategory
{
    Overall = 0,
    HP = 1,
    Attack = 2,
    Luck = 3,
    Dexterity = 4,
    Recovery = 5,
}
