using Solvane.Share;

namespace Solvane.Quorin.Core.Enums;

/// <summary>How an accessory's luck can still be raised.</summary>
public enum AccessoryMixType
{
    LimitBroken = 0,

    [Term(Term.Accessory.AccessoryMixTypeNormal)]
    Mix = 1,

    [Term(Term.Accessory.AccessoryMixTypeLimitBreak)]
    LimitBreak = 2,
}
