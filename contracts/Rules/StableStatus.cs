/*
 * Holds one category and one value, and answers as a status, a power, element resists and effect
 * resists at once. Each number property goes through GetFor, which gives the value only for the
 * matching category. Resists against status effects are kept apart, in a dictionary that only the
 * three-argument constructor fills.
 */
namespace Solvane.Share.Logics;

/// <summary>A status with one value: a bonus.</summary>
public sealed class StableStatus : IStatus, IPower, IElementValue, IStatusEffectResist
{
    /// <summary>
    /// No property asks for None, so every number reads 0. The instance is shared, so its Resists
    /// must stay empty.
    /// </summary>
    public static readonly StableStatus Zero = new(StatusCategory.None, 0);

    /// <summary>
    /// Resists starts empty rather than null, because EditableStatus.Accumulate walks it for every
    /// bonus.
    /// </summary>
    public StableStatus(StatusCategory category, int value)
    {
        StatusCategory = category;
        Value = value;
        Resists = [];
    }

    /// <summary>
    /// The category is not checked against the resist: with Attack, the value would show both in
    /// Attack and in Resists.
    /// </summary>
    public StableStatus(StatusCategory category, int statusEffectCategoryId, int value)
        : this(category, value)
    {
        StatusEffectCategoryId = statusEffectCategoryId;
        Resists[statusEffectCategoryId] = value;
    }

    public StatusCategory StatusCategory { get; }

    /// <summary>
    /// Stays 0 when the two-argument constructor is used.
    /// </summary>
    public int StatusEffectCategoryId { get; }

    public int Value { get; }

    public Dictionary<int, int> Resists { get; }

    public int MaxHp => GetFor(StatusCategory.Hp);

    public int MaxMp => GetFor(StatusCategory.Mp);

    public int MaxTp => GetFor(StatusCategory.Tp);

    public int Attack => GetFor(StatusCategory.Attack);

    public int Dexterity => GetFor(StatusCategory.Dexterity);

    public int Recovery => GetFor(StatusCategory.Recovery);

    public int FireResist => GetFor(StatusCategory.FireResist);

    public int WaterResist => GetFor(StatusCategory.WaterResist);

    public int ThunderResist => GetFor(StatusCategory.ThunderResist);

    public int LightResist => GetFor(StatusCategory.LightResist);

    public int DarkResist => GetFor(StatusCategory.DarkResist);

    public int PlainResist => GetFor(StatusCategory.PlainResist);

    /// <summary>
    /// Returns this object, whose explicit IElementValue members below map Fire to FireResist and
    /// so on.
    /// </summary>
    public IElementValue ElementResist => this;

    public IStatusEffectResist StatusEffectResist => this;

    int IElementValue.Fire => FireResist;

    int IElementValue.Thunder => ThunderResist;

    int IElementValue.Water => WaterResist;

    int IElementValue.Dark => DarkResist;

    int IElementValue.Light => LightResist;

    int IElementValue.Plain => PlainResist;

    /// <summary>
    /// A bonus of 50 for Attack gives 50 from Attack and 0 from MaxHp and the rest.
    /// </summary>
    private int GetFor(StatusCategory targetCategory) => targetCategory == StatusCategory ? Value : 0;
}
