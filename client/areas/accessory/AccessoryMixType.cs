namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How an accessory's luck can still be raised.</summary>
public enum AccessoryMixType
{
    LimitBroken = 0,
    Mix = 1,
    LimitBreak = 2,
}
