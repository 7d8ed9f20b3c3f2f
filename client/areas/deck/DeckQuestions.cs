using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>The small popups of the deck screens.</summary>
internal static class DeckQuestions
{
    /// <summary>Yields only if the player agrees.</summary>
    public static IObservable<Unit> AskAsync(Term.Deck title, string body, Term.Deck? ok = null) => NavigationService.Current.PopupAsync<bool>(new OkCancelPopUpSceneArgs
    {
        Title = title.GetTerm(),
        Body = body,
        OkButtonText = ok?.GetTerm() ?? Term.Shared.OK.GetTerm(),
        CancelButtonText = Term.Shared.Cancel.GetTerm(),
    }).Where(static agrees => agrees).ToUnit();

    /// <summary>Closes the present scene together with the one that opened it.</summary>
    public static IObservable<Unit> CloseWithAsync<TOpener>()
        where TOpener : SceneArgsBase
    {
        NavigationService.Current.Forget(static place => place is TOpener);
        return NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();
    }
}
