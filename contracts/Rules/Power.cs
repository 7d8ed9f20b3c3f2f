namespace Solvane.Share.Logics;

/// <summary>Makes powers: attack, dexterity, recovery and maximum HP of a character or a party.</summary>
public static class Power
{
    public static readonly IPower Zero = new ImmutablePower(0, 0, 0, 0);

    /// <summary>So many HP count as one point of total power.</summary>
    public static readonly int MaxHpRate = 20;

    public static IPower Create(int attack, int dexterity, int recovery, int maxHp) => new ImmutablePower(attack, dexterity, recovery, maxHp);

    public static IPower Create(IPower power) => Create(power.Attack, power.Dexterity, power.Recovery, power.MaxHp);
}

internal sealed class ImmutablePower(int attack, int dexterity, int recovery, int maxHp) : IPower
{
    public int Attack { get; } = attack;

    public int Dexterity { get; } = dexterity;

    public int Recovery { get; } = recovery;

    public int MaxHp { get; } = maxHp;
}

/// <summary>A power that adds up others in place.</summary>
public sealed class EditablePower : IPower
{
    public int Attack { get; set; }

    public int Dexterity { get; set; }

    public int Recovery { get; set; }

    public int MaxHp { get; set; }

    public void Accumulate(IPower power)
    {
        Attack += power.Attack;
        Dexterity += power.Dexterity;
        Recovery += power.Recovery;
        MaxHp += power.MaxHp;
    }
}
