namespace Solvane.Share.Logics;

/// <summary>Read-only view of the four power values.</summary>
public interface IPower
{
    int Attack { get; }

    int Dexterity { get; }

    int Recovery { get; }

    int MaxHp { get; }
}
