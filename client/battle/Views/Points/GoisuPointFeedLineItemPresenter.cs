/*
 * Moves one line of the ticker by a clock of its own: Reset fills it and starts the clock,
 * OnUpdate advances it, and Slide derives the position from the seconds alone.
 * GoisuPointFeedLinePresenter reads IsHeld and IsRunning to pick a free line.
 */
namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A line of the ticker. It comes from the right, rests and leaves to the left.</summary>
public sealed class GoisuPointFeedLineItemPresenter : TalmetBehaviour
{
    private const float Arrived = 0.25f;
    private const float Released = Arrived + 0.8f;
    private const float Leaving = Released + 0.05f;
    private const float Gone = Leaving + 0.14f;

    /// <summary>
    /// Starts at the end, so an unused line counts as free.
    /// </summary>
    private float seconds = Gone;

    [Stored]
    private Image _gradeImage = null!;

    [Stored]
    private Text _text = null!;

    /// <summary>From good to perfect.</summary>
    [Stored]
    private Sprite[] _gradeSprites = [];

    /// <summary>The next line has to wait.</summary>
    public bool IsHeld => seconds < Released;

    public bool IsRunning => seconds < Gone;

    public void Reset(GoisuPointFeedLineItemPresenterArgs argument)
    {
        (_gradeImage.Sprite, _text.text, seconds) = (_gradeSprites[GoisuPointGetEffectPresenter.GradeIndex(argument.Grade)], argument.Message, 0);
        Transform.SetAsLastSibling();
        Slide();
    }

    protected override void OnUpdate()
    {
        seconds += Time.DeltaTime;
        Slide();
    }

    private void Slide()
    {
        var line = (RectTransform)Transform;
        var (coming, going) = (Math.Max(1 - (seconds / Arrived), 0), Math.Max((seconds - Leaving) / (Gone - Leaving), 0));
        // In widths of the line: 0.25 to the right at 0.125 s, 0 at rest, 0.25 to the left at 1.17
        // s.
        line.AnchoredPosition(x: ((coming * coming) - (going * going)) * line.GetWidth());
        SceneObject.SetActive(IsRunning);
    }
}
