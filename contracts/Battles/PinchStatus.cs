namespace Solvane.Share.Enums;

/// <summary>How close a battle member is to death.</summary>
public enum PinchStatus
{
    Usually = 0,
    Pinch = 1,
    DireStraits = 2,
}
