namespace Solvane.Share.Logics;

/// <summary>Read-only view of a full battle status.</summary>
public interface IStatus
{
    int Attack { get; }

    int Dexterity { get; }

    int Recovery { get; }

    int MaxHp { get; }

    int MaxMp { get; }

    int MaxTp { get; }

    IElementValue? ElementResist { get; }

    IStatusEffectResist? StatusEffectResist { get; }
}
