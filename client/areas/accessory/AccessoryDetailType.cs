namespace Solvane.Quorin.Core.Enums;

/// <summary>Where an accessory is shown in full.</summary>
public enum AccessoryDetailType
{
    /// <summary>In a popup of its own.</summary>
    Normal,

    /// <summary>On a screen that has its own buttons.</summary>
    Mix,

    /// <summary>As something on sale.</summary>
    BazaarItem,
}
