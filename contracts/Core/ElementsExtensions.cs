namespace Solvane.Share.Enums;

public static class ElementsExtensions
{
    public static readonly Elements[] FiveElementsArray = [Elements.Fire, Elements.Thunder, Elements.Water, Elements.Light, Elements.Dark];
    public static readonly Elements[] AllArray = [.. FiveElementsArray, Elements.Neutral];

    /// <summary>The single elements of a set.</summary>
    public static IEnumerable<Elements> AsEnumerable(this Elements value) => AllArray.Where(element => value.HasElement(element));

    /// <summary>Whether both share an element.</summary>
    public static bool HasElement(this Elements a, Elements b) => (a & b) != 0;
}
