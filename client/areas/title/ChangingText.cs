/*
 * Cycles through a list of texts on the TextElement beside it, driven by the frame update. It
 * needs at least one text, since the next index is a remainder by their count.
 */
namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Shows one text after the other, beginning with any.</summary>
[RequiresComponent(typeof(TextElement))]
public sealed class ChangingText : TalmetBehaviour
{
    private int shown;
    private float left;

    [Stored]
    public List<string> Texts { get; private set; } = [];

    /// <summary>How long each stays, in seconds.</summary>
    [Stored]
    public float Interval { get; set; } = 4;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        shown = Chance.Range(0, Texts.Count);
    }

    protected override void OnUpdate()
    {
        // The time left starts at zero, so the first update already shows a text: with three texts
        // and a start at 2, that is number 0.
        left -= Time.DeltaTime;
        if (left <= 0)
        {
            left = Interval;
            shown = (shown + 1) % Texts.Count;
            GetComponent<TextElement>()!.Text = Texts[shown];
        }
    }
}
