/*
 * Values are single bits that can combine: Ready with ClearChargeTime is 33.
 */
namespace Solvane.Share.HubResponses.Battle;

public enum SkillStatus
{
    None = 0,
    Ready = 1,
    Executing = 2,
    Waiting = 4,
    Charging = 8,
    Cancel = 16,
    ClearChargeTime = 32,
}
