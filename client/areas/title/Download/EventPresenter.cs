/*
 * Draws the two rows of the event schedule, one EventPresenter for each entry.
 * EventSchedulePresenter gives its panel and a template to the collection base class, and follows
 * the collection it is initialized with.
 */
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Shows one event with its time; a gap keeps the place free.</summary>
public sealed class EventPresenter : SolvanePresenterBase<EventModel>
{
    [Stored]
    public UIElement ParentPanel { get; set; } = null!;

    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement FromTimeText { get; set; } = null!;

    public override void Initialize(EventModel argument, SceneSharedParameters sceneShared)
    {
        // The icon alone decides: an event without one is hidden just like a gap, and its texts
        // stay unset. Hours aren't padded but minutes are, so five past nine reads 9:05～.
        ParentPanel.ShowInPlace(argument.Icon is not null);
        if (argument.Icon is { } icon)
        {
            (NameText.Text, FromTimeText.Text) = (argument.Name, $"{argument.FromDateTime.Hour}:{argument.FromDateTime.Minute:00}～");
            IconImage.GetComponent<DynamicImage>()!.Bind(icon).AddTo(LifetimeDisposables);
        }
    }
}

/// <summary>Shows one row of the schedule.</summary>
public sealed class EventSchedulePresenter : SolvaneCollectionPresenterBase<EventModel>
{
    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    [Stored]
    public EventPresenter Template { get; set; } = null!;

    protected override PanelBase Panel => ParentPanel;

    /// <summary>
    /// Gaps use the same template as events, so they take up a cell and keep later events in their
    /// column.
    /// </summary>
    protected override SceneObject SelectTemplate(EventModel item) => Template.SceneObject;
}
