/*
 * Keeps the state of a popup with a web page as reactive properties, which ResetAsync fills from
 * the scene's arguments and CommonWebViewPopupScene binds to its elements.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Shared.Scripts;

/// <summary>What a popup with a page shows.</summary>
public class CommonWebViewPopup
{
    /// <summary>
    /// Because ObservableEventTrigger is set, WebViewPresenter navigates back when a page fails to
    /// load, instead of showing the failure in the view.
    /// </summary>
    public WebViewPresenterArgs WebViewArgs { get; } = new()
    {
        MovePageTrigger = new(),
        ObservableEventTrigger = new(),
        ObservableUnitEventTrigger = new(),
    };

    /// <summary>
    /// Null until ResetAsync has run.
    /// </summary>
    public ReactiveProperty<Uri?> Uri { get; } = new();

    public ReactiveProperty<string> Title { get; } = new("");

    public ReactiveProperty<string> SubTitle { get; } = new("");

    public ReactiveProperty<bool> HasTag { get; } = new();

    /// <summary>Counts only with a tag.</summary>
    public ReactiveProperty<NewsCategory> Category { get; } = new();

    public IObservable<Unit> ResetAsync(CommonWebViewPopupSceneArgs? args)
    {
        ArgumentNullException.ThrowIfNull(args);
        (Uri.Value, Title.Value, SubTitle.Value, HasTag.Value) = (args.Uri, args.Title, args.SubTitle, args.HasTag);
        // Without a tag the former category stays, which doesn't show because HasTag hides the
        // picture.
        if (args.HasTag)
        {
            Category.Value = args.Category;
        }

        return Observable.ReturnUnit();
    }

    public IObservable<Unit> NavigateBackAsync() => NavigationService.Current.NavigateBackAsync(null).ToUnit();
}
