namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>A line that runs from right to left, again and again.</summary>
public abstract class FlowingTextPresenter<T> : SolvanePresenterBase<T>
{
    private (float FirstPositionX, float ScrollWidth)? way;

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
        if (Target is not { text.Length: > 0, RectTransform.Rect.Width: > 0 } line)
        {
            return;
        }

        var place = line.Transform.LocalPosition;
        way ??= (place.X, line.RectTransform.Rect.Width);
        var (start, width) = way.Value;
        line.Transform.LocalPosition = place with { X = start - place.X > width ? place.X + (2 * width) : place.X - (Time.DeltaTime * FlowSpeed) };
    }
}
