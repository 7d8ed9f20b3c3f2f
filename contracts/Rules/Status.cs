/*
 * Builds fixed statuses and sums up changeable ones. The Create overloads all end in an
 * ImmutableStatus, which takes over the numbers of its power. EditableStatus starts from zeros and
 * empty resists, and Accumulate adds one status after another to it.
 */
namespace Solvane.Share.Logics;

/// <summary>Makes statuses: the full battle profile of a character, a deck or a party member.</summary>
public static class Status
{
    /// <summary>Has no resists at all, so it equals no status that has some, be they empty.</summary>
    public static readonly IStatus Zero = new ImmutableStatus(Logics.Power.Zero, 0, 0, ElementValue.Zero, null);

    /// <summary>
    /// The resist against status effects may be null, the element values may not, since the
    /// constructor calls AsReadOnly on them.
    /// </summary>
    public static IStatus Create(IPower power, int maxMp, int maxTp, IElementValue regist, IStatusEffectResist? statusEffectResist) =>
        new ImmutableStatus(power, maxMp, maxTp, regist, statusEffectResist);

    public static IStatus Create(
        int attack, int dexterity, int recovery, int maxHp, int maxMp, int maxTp, IElementValue regist, IStatusEffectResist? statusEffectResist) =>
        new ImmutableStatus(Logics.Power.Create(attack, dexterity, recovery, maxHp), maxMp, maxTp, regist, statusEffectResist);

    /// <summary>
    /// Uses the shared empty resists instead of null, so the result can be passed to
    /// EditableStatus.Accumulate.
    /// </summary>
    public static IStatus Create(IPower power) => Create(power, 0, 0, ElementValue.Zero, Logics.StatusEffectResist.Zero);
}

/// <summary>
/// Being an IPower as well, it can go straight into TotalPower and the other power arithmetic.
/// </summary>
internal sealed class ImmutableStatus(IPower power, int maxMp, int maxTp, IElementValue regist, IStatusEffectResist? statusEffectResist) : IStatus, IPower
{
    public int Attack { get; } = power.Attack;

    public int Dexterity { get; } = power.Dexterity;

    public int Recovery { get; } = power.Recovery;

    public int MaxHp { get; } = power.MaxHp;

    public int MaxMp { get; } = maxMp;

    public int MaxTp { get; } = maxTp;

    /// <summary>
    /// Frozen here, so an EditableElementValue that is passed in can go on changing without effect
    /// on this status.
    /// </summary>
    public IElementValue ElementResist { get; } = regist.AsReadOnly();

    /// <summary>
    /// Kept by reference, unlike the element values, so additions to an editable object passed in
    /// show here too.
    /// </summary>
    public IStatusEffectResist? StatusEffectResist { get; } = statusEffectResist;
}

/// <summary>A status that adds up others in place.</summary>
public sealed class EditableStatus : IStatus
{
    public int Attack { get; set; }

    public int Dexterity { get; set; }

    public int Recovery { get; set; }

    public int MaxHp { get; set; }

    public int MaxMp { get; set; }

    public int MaxTp { get; set; }

    public EditableElementValue ElementResist { get; set; } = new();

    public EdditableStatusEffectResist StatusEffectResist { get; set; } = new();

    /// <summary>
    /// The class itself exposes the editable types for adding, while callers that hold an IStatus
    /// get the read-only views.
    /// </summary>
    IElementValue IStatus.ElementResist => ElementResist;

    IStatusEffectResist IStatus.StatusEffectResist => StatusEffectResist;

    /// <summary>
    /// Needs a status with both resists present: they are read without a null check, so
    /// Status.Zero, whose effect resists are null, does not qualify. The six numbers are added
    /// first, so a failure at the resists leaves them already changed.
    /// </summary>
    public void Accumulate(IStatus status)
    {
        ArgumentNullException.ThrowIfNull(status);
        Attack += status.Attack;
        Dexterity += status.Dexterity;
        Recovery += status.Recovery;
        MaxHp += status.MaxHp;
        MaxMp += status.MaxMp;
        MaxTp += status.MaxTp;
        ElementResist.Accumulate(status.ElementResist!);
        StatusEffectResist.AccumulateAdd(status.StatusEffectResist!);
    }
}
