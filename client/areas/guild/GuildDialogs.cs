using Solvane.Share.Enums.Error;
using Solvane.Share.Responses;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The questions and reports around the calls of guilds and unions. Titles and bodies are terms; a body may name a player or a guild.</summary>
public static class GuildDialogs
{
    private static readonly Logger logger = new(nameof(GuildDialogs));

    /// <summary>Gives the player's answer.</summary>
    public static IObservable<bool> Ask(Enum title, Enum body, string name = "") =>
        NavigationService.Current.ShowOkCancelPopUpAsync(title.GetTerm(), body.GetTermFormat(name.ToPlainText()));

    /// <summary>Goes on with the call if the player agrees, and ends without a value if not.</summary>
    public static IObservable<T> Confirm<T>(Enum title, Enum body, string name, Func<IObservable<T>> call) =>
        Ask(title, body, name).Where(static isOk => isOk).SelectMany(_ => call());

    /// <summary>Gives its value when the player has closed the message.</summary>
    public static IObservable<Unit> Tell(Enum title, Enum body, string name = "") => Show(title.GetTerm(), body.GetTermFormat(name.ToPlainText()));

    private static IObservable<Unit> Show(string title, string body) => NavigationService.Current.ShowMessagePopUpAsync(title, body).ToUnit();

    extension<T>(IObservable<T> call)
    {
        /// <summary>Shows why the server has refused, and ends without a value. Who has lost their guild is then led to where they can find one.</summary>
        public IObservable<T> LeadOut() => call.HandleErrorResponse((ErrorMessageResponse refusal) => NavigationService.Current
            .OverlapMessagePopUpAsync(refusal.Title, refusal.Message, PopupFeedbackType.Error, ignoreIfRepeatedly: true)
            .SelectMany(static _ => GuildModelBase.LeaveLostGuild())
            .Subscribe(static _ => { }, static error => logger.Exception(error)));

        /// <summary>Reports the call's success.</summary>
        public IObservable<Unit> ThenTell(Enum title, Enum body, string name = "") => call.SelectMany(_ => Tell(title, body, name));

        /// <summary>Shows why the server has refused, and ends without a value once the player has read it.</summary>
        /// <param name="title">None for the server's own.</param>
        /// <param name="then">Hears the reason after the message; none for a refusal without a code.</param>
        public IObservable<T> TellRefusal(Enum? title = null, Action<GuildErrorCode?>? then = null) => Observable.Defer(() =>
        {
            var report = Observable.Empty<Unit>();
            void Note(string ownTitle, string message, GuildErrorCode? code) =>
                report = Observable.Defer(() => Show(title?.GetTerm() ?? ownTitle, message.ToPlainText())).Do(_ => then?.Invoke(code));

            // The general record would read a guild's too, and lose its code.
            return call
                .HandleErrorResponse((GuildErrorMessageResponse refusal) => Note(refusal.Title, refusal.Message, refusal.Code))
                .HandleErrorResponse((ErrorMessageResponse refusal) => Note(refusal.Title, refusal.Message, null))
                .Concat(Observable.Defer(() => report.SelectMany(static _ => Observable.Empty<T>())));
        });
    }
}
