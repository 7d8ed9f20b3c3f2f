namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>A line that runs from right to left, again and again.</summary>
public abstract class FlowingTextPresenter<T> : SolvanePresenterBase<T>
{
    private float? firstPositionX;
    private (string Text, float Length) measured = ("", 0);

    [Stored]
    public Text? Target { get; set; }

    /// <summary>Units of the text's parent in a second.</summary>
    [Stored]
    public float FlowSpeed { get; set; } = 80;

    public override void Initialize(T argument, SceneSharedParameters sceneShared) => Target?.HorizontalOverflow = HorizontalOverflow.Overflow;

    public void SetText(string text) => Target?.text = text;

    protected override void OnUpdate() => DoFlow();

    protected void DoFlow()
    {
        if (Target is not { text.Length: > 0 } line)
        {
            return;
        }

        if (measured.Text != line.text)
        {
            measured = (line.text, line.PreferredWidth);
        }

        var place = line.Transform.LocalPosition;
        firstPositionX ??= place.X;

        // A line that is longer than its room is read to its end before it comes in again.
        var room = line.RectTransform.Rect.Width;
        var length = Math.Max(room, measured.Length);
        var isGone = firstPositionX - place.X > length;
        line.Transform.LocalPosition = place with { X = isGone ? place.X + length + room : place.X - (Time.DeltaTime * FlowSpeed) };
    }
}
