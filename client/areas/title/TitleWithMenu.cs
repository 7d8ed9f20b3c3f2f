using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Logics.Initial;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>What the buttons of the title menu do.</summary>
public sealed class TitleWithMenu
{
    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>
    /// Launches; or asks what to do about an account that the servers have refused. Screens that are still loaded were built for whoever played before.
    /// </summary>
    public IObservable<Unit> StartAsync() => UnauthenticatedErrorPopup.HasUnauthenticatedError
        ? UnauthenticatedErrorPopup.OpenAsync()
        : Navigation.UnloadAllAsync().SelectMany(static _ => new Launcher().LaunchAsync(TitleWithMenuSceneArgs.Name));

    public IObservable<Unit> HandoffAsync() => NavigationService.Current.ShowPopupAsync(new AccountRestorationSceneArgs());

    public IObservable<Unit> ShowInformationAsync() =>
        Navigation.ShowPopupAsync(new InformationPopupSceneArgs());

    /// <summary>Clears all caches, if the player agrees.</summary>
    public IObservable<Unit> RapairAsync()
    {
        var title = Term.Title.RepairDataTitle.GetTerm();
        var question = $"{Term.Title.RepairDataText.GetTerm()}\n{Term.Title.RepairDataCaution.GetTerm()}\n{Term.Title.RepaitDataNotify.GetTerm()}";
        return Navigation.ShowOkCancelPopUpAsync(title, question).SelectMany(isAgreed =>
        {
            if (!isAgreed)
            {
                return Observable.ReturnUnit();
            }

            UserClearCache.ClearCache(ClearCacheType.All);
            return Navigation.ShowMessagePopUpAsync(title, Term.Title.RepaitCompleteText.GetTerm()).ToUnit();
        });
    }
}
