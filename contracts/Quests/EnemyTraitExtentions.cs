/*
 * Tests the Flying bit alone, so other set bits don't matter.
 */
namespace Solvane.Enums;

public static class EnemyTraitExtentions
{
    public static bool IsFlying(this EnemyTrait trait) => (trait & EnemyTrait.Flying) != 0;
}
