using Solvane.Quorin.Areas.Title.Scenes;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>What a player can do whom the servers no longer know.</summary>
public sealed class UnauthenticatedErrorPopup
{
    private const double MailSeconds = 3;

    private static readonly Logger logger = new("UnauthenticatedErrorPopup");

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Set until the player has started anew, so that the title asks again.</summary>
    public static bool HasUnauthenticatedError { get; set; }

    /// <summary>Asks the player; below the popup the title stays.</summary>
    public static IObservable<Unit> OpenAsync() =>
        Navigation.ShowPopupAsync(new UnauthenticatedErrorPopupSceneArgs());

    /// <summary>Gives the support what it needs to find the account, and opens a mail to it.</summary>
    public IObservable<Unit> ContactAsync()
    {
        var contactKey = Guid.NewGuid().ToString();
        Observable.Defer(() => new SolvaneClient().Auth.RegisterBkupTokensAsync(contactKey, UserAuthenticationInfo.GetBkupAuthInfos()))
            .Subscribe(static _ => { }, static error => logger.Exception(error));
        return new Contact(contactKey).JumpToMailer().SelectMany(static _ => Observable.Timer(MailSeconds)).SelectMany(_ => CancelAsync());
    }

    /// <summary>Makes the player a new one, if they agree.</summary>
    public IObservable<Unit> ResetUserAsync() => Navigation
        .ShowOkCancelPopUpAsync(Term.Shared.ResetUserConfirmTitle.GetTerm(), Term.Shared.ResetUserConfirmBody.GetTerm(), isDear: true)
        .SelectMany(static isAgreed => isAgreed ? Reset() : Observable.ReturnUnit());

    public IObservable<Unit> CancelAsync()
    {
        HasUnauthenticatedError = true;
        return Navigation.ForceNavigateAsync(new RebootSceneArgs());
    }

    private static IObservable<Unit> Reset()
    {
        ApplicationContext.Current.ClearAuthInfo();
        Preferences.DeleteAll();
        HasUnauthenticatedError = false;
        Service2Channel.StopChannnel();
        Service2Channel.RestartChannel();
        return Navigation.ForceNavigateAsync(new TitleWithUsePolicySceneArgs());
    }
}
