/*
 * Tells which one number a StableStatus carries; the numbering has gaps, such as 5 and 14 to 19.
 */
namespace Solvane.Share.Logics;

public enum StatusCategory
{
    None = 0,
    Hp = 1,
    Mp = 2,
    Tp = 3,
    Attack = 4,
    Dexterity = 6,
    Recovery = 7,
    FireResist = 8,
    WaterResist = 9,
    ThunderResist = 10,
    LightResist = 11,
    DarkResist = 12,
    PlainResist = 13,
    /// <summary>
    /// No number property of StableStatus asks for this one; such a bonus is read from Resists.
    /// </summary>
    StatusEffectResist = 20,
}
