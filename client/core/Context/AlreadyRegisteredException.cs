namespace Solvane.Quorin.Core;

/// <summary>The servers know this device already, as the player with this number.</summary>
public sealed class AlreadyRegisteredException(uint uid) : Exception
{
    public uint Uid { get; } = uid;
}
