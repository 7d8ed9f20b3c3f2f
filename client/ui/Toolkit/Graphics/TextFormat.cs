/*
 * Fills the stored pattern with the caller's values and shows the result in the TextElement here,
 * or else in the Text.
 */
using System.Globalization;

namespace Solvane.Quorin.Features.UI;

/// <summary>Fills numbers into a text that content files hold.</summary>
public class TextFormat : TalmetBehaviour
{
    [Stored]
    public string FormatText { get; set; } = "";

    public TextElement? TextElement => field.Alive() ?? (field = GetComponent<TextElement>());

    public void Format(params object?[] args)
    {
        // With a German culture, {0:N1} turns 1234.5 into 1.234,5.
        var text = string.Format(CultureInfo.CurrentCulture, FormatText, args);
        if (TextElement is { } element)
        {
            element.Text = text;
        }
        else
        {
            GetComponent<Text>()!.text = text;
        }
    }
}
