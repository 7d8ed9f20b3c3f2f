/*
 * Writes the given words into the label, and only logs when the label is gone or the words are
 * null; an empty string is still written and blanks the label.
 */
namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The words on the banner of a great skill.</summary>
public sealed class SpectacleTextEffect : ScriptComponent
{
    [Stored]
    public Text? SpectacleText { get; set; }

    public void SetText(string? text)
    {
        if (SpectacleText.Alive() is not { } label)
        {
            Log.Info("【Error】:Text Component is Null!!!!!!!!!!!");
        }
        else if (text is null)
        {
            Log.Info("【Error】:text value is Null!!!!!!!!!!!");
        }
        else
        {
            label.text = text;
        }
    }
}
