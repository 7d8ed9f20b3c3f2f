/*
 * Shows a skill's description in a folded panel and a folded out one, and offers the open button
 * only when the text is too tall. A derived class calls BindDescription once to wire the buttons
 * and ShowDescription for each text. Without a folded panel the text stays folded out.
 */
namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>Tells of a skill. A description that doesn't fit can be folded out.</summary>
public abstract class SkillDescriptionPresenterBase<T> : SolvanePresenterBase<T>
{
    /// <summary>How far the folded out description may reach.</summary>
    private const float Reach = 200;

    [Stored]
    public TextElement SkillNameText { get; set; } = null!;

    [Stored]
    public TextElement? ChargeTimeText { get; set; }

    /// <summary>Without it the description is always folded out.</summary>
    [Stored]
    public UIElement? ClosedDescPanel { get; set; }

    [Stored]
    public TextElement? ClosedDescText { get; set; }

    [Stored]
    public Button? DescOpenButton { get; set; }

    [Stored]
    public UIElement OpenedDescPanel { get; set; } = null!;

    [Stored]
    public TextElement OpenedDescText { get; set; } = null!;

    [Stored]
    public Button? DescCloseButton { get; set; }

    public void SetOpendDescDirection(bool isDown)
    {
        // The panel is pinned to one edge, and the negative margin of 200 lets it grow past its
        // area on the opposite side.
        OpenedDescPanel.VerticalAlignment.Value = isDown ? VerticalAlignment.Top : VerticalAlignment.Bottom;
        OpenedDescPanel.Margin.Value = isDown ? new(0, 0, 0, -Reach) : new(0, -Reach, 0, 0);
    }

    protected void BindDescription(SceneSharedParameters sceneShared)
    {
        // Without a folded text there is nothing to fold, so the buttons may be null. Past this
        // check both must be bound.
        if (ClosedDescText?.Source is not { } text)
        {
            return;
        }

        DescOpenButton!.SubscribeTap(sceneShared.CanUserInput, () => FoldOut(true)).AddTo(LifetimeDisposables);
        DescCloseButton!.SubscribeTap(sceneShared.CanUserInput, () => FoldOut(false)).AddTo(LifetimeDisposables);
        // Text and size are both watched, as either can change whether the text fits. The 1 is a
        // tolerance: at a height of 40, a preferred height of 41 shows no button and 42 does.
        Observable.EveryChange(() => (ClosedDescText.Text, text.RectTransform.Size))
            .Subscribe(shown => DescOpenButton!.ShowInPlace(text.PreferredHeight > shown.Size.Y + 1))
            .AddTo(LifetimeDisposables);
    }

    protected void ShowDescription(string? description)
    {
        OpenedDescText.Text = description ?? "";
        OpenedDescText.InvalidateMeasure();
        ClosedDescText?.Text = description ?? "";
        // Each new description starts folded, even if the last one was left open.
        FoldOut(ClosedDescPanel is null);
    }

    private void FoldOut(bool isOpen)
    {
        ClosedDescPanel?.ShowInPlace(!isOpen);
        OpenedDescPanel.Show(isOpen);
    }
}
