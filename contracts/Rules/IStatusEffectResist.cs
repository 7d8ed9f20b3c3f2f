namespace Solvane.Share.Logics;

/// <summary>Resist values by status-effect category.</summary>
public interface IStatusEffectResist
{
    Dictionary<int, int>? Resists { get; }
}
