namespace Solvane.Quorin.Core.Enums;

/// <summary>How strong the lights of a growth are.</summary>
public enum HomingLightEffectType
{
    Low,
    Midium,
    High,
}
