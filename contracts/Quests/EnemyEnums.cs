/*
 * Classifies enemies by one size and by combinable trait bits.
 */
namespace Solvane.Enums;

public enum EnemySize
{
    S = 1,
    M = 2,
    L = 3,
}

[Flags]
public enum EnemyTrait
{
    None = 0,
    Flying = 1,
}
