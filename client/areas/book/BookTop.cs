/*
 * Supplies the book menu with its two reward counts and with the ways into the books.
 * UpdateBadgeInfo gets both counts in one request. Each navigation waits for the player's book
 * records first and changes scene only when they have come, so a failed request leaves the player
 * on the menu.
 */
using Solvane.Quorin.Areas.Book.Scenes;

namespace Solvane.Quorin.Areas.Book.Scripts.BookTop;

/// <summary>How many rewards wait in each book.</summary>
public sealed class BookTop : DisposableLogicBase
{
    public ReactiveProperty<int> CharacterCount { get; } = new(0);

    public ReactiveProperty<int> AccessoryCount { get; } = new(0);

    /// <summary>The books show what is known, so each way to them asks the server first.</summary>
    public static IObservable<Unit> RenewCharacterBooks() =>
        new SolvaneClient().Book.RenewCharacterBooksAsync().Do(ApplicationContext.Current.User.UserCharacterBook.RegisterCache).ToUnit();

    /// <summary>
    /// Nothing is sent until the result is subscribed to; the counts keep their old values if the
    /// request fails.
    /// </summary>
    public IObservable<Unit> UpdateBadgeInfo() => new SolvaneClient().Book.GetRewardStatusAsync()
        .Do(status => (CharacterCount.Value, AccessoryCount.Value) = (status.BookCharaCount, status.BookAccessoryCount))
        .ToUnit();

    public IObservable<Unit> NavigateCharacterBook() => RenewCharacterBooks().SelectMany(static _ => NavigationService.Current.NavigateAsync(new CharacterBookSceneArgs()));

    public IObservable<Unit> NavigateAccessoryBook() =>
        ApplicationContext.Current.User.UserAccessoryBook.FetchAsync().SelectMany(static _ => NavigationService.Current.NavigateAsync(new AccessoryBookSceneArgs()));
}
