namespace Solvane.Share.Enums;

public static class DeckConstants
{
    /// <summary>Positions of a deck that hold summon skills, not characters.</summary>
    public static readonly int[] SummonSkillSlots = [9, 10];
}
