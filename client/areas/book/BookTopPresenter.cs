/*
 * Binds the book menu's buttons and badges to BookTop. Initialize subscribes both counts through
 * BindBadge and both buttons to the navigation methods, and ties these subscriptions to the
 * presenter's lifetime. From then on a new count reaches the screen by itself.
 */
namespace Solvane.Quorin.Areas.Book.Presenters.BookTop;

using Solvane.Quorin.Areas.Book.Scripts.BookTop;

public sealed class BookTopPresenter : SolvanePresenterBase<BookTop>
{
    [Stored]
    public Button CharacterBookButton { get; set; } = null!;

    [Stored]
    public Button AccessoryBookButton { get; set; } = null!;

    [Stored]
    public TextElement CharacterCount { get; set; } = null!;

    [Stored]
    public TextElement AccessoryCount { get; set; } = null!;

    [Stored]
    public UIElement CharacterBadge { get; set; } = null!;

    [Stored]
    public UIElement AccessoryBadge { get; set; } = null!;

    public override void Initialize(BookTop books, SceneSharedParameters sceneShared)
    {
        BindBadge(books.CharacterCount, CharacterCount, CharacterBadge);
        BindBadge(books.AccessoryCount, AccessoryCount, AccessoryBadge);
        CharacterBookButton.SubscribeClick(sceneShared.CanUserInput, books.NavigateCharacterBook).AddTo(LifetimeDisposables);
        AccessoryBookButton.SubscribeClick(sceneShared.CanUserInput, books.NavigateAccessoryBook).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Text and visibility come from the same count, so they can't disagree: 0 hides the badge, 3
    /// shows it with the text 3.
    /// </summary>
    private void BindBadge(IObservable<int> counts, TextElement text, UIElement badge)
    {
        counts.SubscribeToText(text).AddTo(LifetimeDisposables);
        counts.Select(static count => count != 0).SubscribeToShowInPlace(badge).AddTo(LifetimeDisposables);
    }
}
