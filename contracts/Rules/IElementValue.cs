/*
 * Gives read access to six element numbers; an implementation may still change them, as
 * EditableElementValue does.
 */
namespace Solvane.Share.Logics;

/// <summary>One value per element.</summary>
public interface IElementValue
{
    int Fire { get; }

    int Thunder { get; }

    int Water { get; }

    int Dark { get; }

    int Light { get; }

    int Plain { get; }
}
