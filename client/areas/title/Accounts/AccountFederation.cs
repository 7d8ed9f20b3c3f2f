/*
 * Runs the account popups for taking over, linking and unlinking, and turns each outcome into a
 * message or silence. Taking over and linking go the same way: open the page's scene above the
 * current one, wait for its status, unload it, then act on the status. The new credentials are
 * already stored by AccountTakeOverPresenter when a take-over reports success, so Begin only has
 * to clear what belonged to the previous player.
 */
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>Brings players back to their accounts.</summary>
public static class AccountFederation
{
    /// <summary>Vouches for whoever owns the machine on which the server runs.</summary>
    private const string Provider = "Machine";

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Lets the player choose an account, and tells how it went. The next launch is that player's.</summary>
    public static IObservable<Unit> RestoreAsync() => Navigation
        .NavigateWithWaitResultAsync<AccountOperetaionStatus>(new AccountTakeOverSceneArgs(Provider), keepCurrentScene: true)
        .SelectMany(static status => Navigation.UnloadAsync([SceneNames.AccountTakeOver]).Select(_ => status))
        .SelectMany(static status => status switch
        {
            AccountOperetaionStatus.TakeOverSucceeded => Begin(),
            AccountOperetaionStatus.TakeOverCancelled => Observable.ReturnUnit(),
            _ => Navigation.TellAsync(Term.Title.FailureHandoffTitle, Term.Title.FailureHandoffText),
        });

    /// <summary>Whether the account is linked.</summary>
    public static IObservable<bool> FetchAsync() => new SolvaneClient().User.GetFederationStatusAsync().Select(static status => status?.Idp == Provider);

    /// <summary>
    /// The status arrives as an object and is matched against the enum's values, so null or
    /// anything unlisted ends in the general failure message. Closing the page gives
    /// FederationCancelled, which passes without a word.
    /// </summary>
    public static IObservable<Unit> BackupAsync() => Navigation
        .NavigateWithWaitResultAsync<object?>(new AccountFederationSceneArgs(Provider), keepCurrentScene: true)
        .SelectMany(static status => Navigation.UnloadAsync([SceneNames.AccountFederation]).Select(_ => status))
        .SelectMany(static status => status switch
        {
            AccountOperetaionStatus.FederationCancelled => Observable.ReturnUnit(),
            AccountOperetaionStatus.FederationSucceeded => Navigation.TellAsync(Term.Other.CompletedFederationTitle, Term.Other.CompletedFederationText),
            AccountOperetaionStatus.ExternalAccountAlreadyLinked => Navigation.TellAsync(Term.Other.FailedFederationTitle, Term.Other.FailedFederationByMultipleText),
            _ => Navigation.TellAsync(Term.Other.FailedFederationTitle, Term.Other.FailedFederationText),
        });

    /// <summary>Asks first.</summary>
    public static IObservable<Unit> RemoveFederationAsync() => Navigation.PopupAsync<object?>(new RemoveFederationAskPopupSceneArgs()).SelectMany(static answer => answer is true
        ? new SolvaneClient().User.RemoveFederationAsync().SelectMany(static _ => Navigation.TellAsync(Term.Other.RemoveFederationTitle, Term.Other.RemovedFederationText))
        : Observable.ReturnUnit());

    /// <summary>
    /// Runs only after TakeOverSucceeded, when the application context already holds the new
    /// player. State kept in static fields and singletons outlives the change of player, so it has
    /// to be reset by hand before the success message appears.
    /// </summary>
    private static IObservable<Unit> Begin()
    {
        UnauthenticatedErrorPopup.HasUnauthenticatedError = false;

        // Both were those of whoever played here before.
        QuestUserPlaceRecord.UserLastPlace = null;
        QuestFinalizer.Current.ForgetReservation();
        InitialDataLoader.Current.ClearCache();
        // The channel is stopped before it is restarted, and both come after the new credentials
        // are set, so that the restart happens under the new player.
        Service2Channel.StopChannnel();
        Service2Channel.RestartChannel();
        return Navigation.TellAsync(Term.Title.SuccessHandoffTitle, Term.Title.SuccessHandoffText);
    }
}
