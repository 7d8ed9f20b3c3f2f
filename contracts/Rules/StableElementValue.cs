/*
 * Answers the six element properties from a single stored number, by comparing the stored element
 * with the one asked for.
 */
namespace Solvane.Share.Logics;

/// <summary>A value for one element and none for the others.</summary>
public sealed class StableElementValue(Elements element, int value) : IElementValue
{
    public Elements Element { get; } = element;

    public int Value { get; } = value;

    public int Fire => GetFor(Elements.Fire);

    public int Thunder => GetFor(Elements.Thunder);

    public int Water => GetFor(Elements.Water);

    public int Dark => GetFor(Elements.Dark);

    public int Light => GetFor(Elements.Light);

    public int Plain => GetFor(Elements.Neutral);

    /// <summary>
    /// Needs an exact match, so an Element that is none of the six asked for leaves all six at 0.
    /// </summary>
    private int GetFor(Elements targetElement) => targetElement == Element ? Value : 0;
}
