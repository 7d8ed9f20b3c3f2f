using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Core;

/// <summary>Messages, questions and errors in the game's common popup, and the way on from other popups.</summary>
public static class SolvaneNavigationServiceExtentions
{
    private static readonly Logger logger = new("SolvaneNavigationService");

    extension(INavigationService service)
    {
        public IObservable<bool> ShowMessagePopUpAsync(string title, string body) =>
            service.Ask(new() { Title = title, Body = body, OkButtonText = Term.Shared.OK.GetTerm() });

        /// <summary>Says something, and gives a value once it has been read.</summary>
        public IObservable<Unit> TellAsync(Enum title, string body) => service.ShowMessagePopUpAsync(title.GetTerm(), body).ToUnit();

        /// <inheritdoc cref="TellAsync(INavigationService, Enum, string)"/>
        public IObservable<Unit> TellAsync(Enum title, Enum body) => service.TellAsync(title, body.GetTerm());

        /// <summary>Gives true for OK, false for cancel.</summary>
        /// <param name="isDear">Whether OK loses what can't be had again; Enter doesn't press it then.</param>
        public IObservable<bool> ShowOkCancelPopUpAsync(string title, string body, bool isDear = false) => service.Ask(new()
        {
            Title = title,
            Body = body,
            OkButtonText = Term.Shared.OK.GetTerm(),
            CancelButtonText = Term.Shared.Cancel.GetTerm(),
            IsDear = isDear,
        });

        /// <summary>A message that concerns the whole game.</summary>
        /// <param name="ignoreIfRepeatedly">Shows nothing while another such message is open; the stream then stays silent.</param>
        public IObservable<bool> OverlapMessagePopUpAsync(string title, string body, PopupFeedbackType? feedbackType, bool ignoreIfRepeatedly)
        {
            logger.LogFormat("OverlapMessagePopupAsync: title={0}; body={1}; ignoreIfRepeatedly={2}", title, body, ignoreIfRepeatedly);
            return service.Ask(new() { Title = title, Body = body, OkButtonText = Term.Shared.OK.GetTerm(), IsOverlap = true, FeedbackType = feedbackType, IsNoRepetition = ignoreIfRepeatedly });
        }

        /// <summary>An error after which the game starts over. If another message is open, it does so after that one.</summary>
        public IObservable<Unit> ShowCriticalErrorAsync(string title, string body) => NavigationService.Current.Ask(new()
        {
            Title = title,
            Body = body,
            OkButtonText = Term.Shared.OK.GetTerm(),
            IsOverlap = true,
            FeedbackType = PopupFeedbackType.Error,
            IsNoRepetition = true,
            StartsOver = true,
        }).ToUnit();

        /// <inheritdoc cref="ShowCriticalErrorAsync(INavigationService, string, string)"/>
        public IObservable<Unit> ShowCriticalErrorAsync(UnknownErrorCode errorCode, int? subErrorCode = null) =>
            service.ShowCriticalErrorAsync(TitleOf(errorCode, subErrorCode), Term.Shared.UnkownErrorMessage.GetTerm());

        /// <summary>Says why a download failed as well as that can be told, after which the game starts over. The stream stays silent.</summary>
        public IObservable<Unit> ShowDownloadErrorAsync(Exception? exception, UnknownErrorCode errorCode, int? subErrorCode = null)
        {
            var error = DownloadErrors.Find(exception) is { } reason
                ? service.ShowCriticalErrorAsync($"{Term.Shared.Error.GetTerm()}#{(int)errorCode}.{reason}", DownloadErrors.Explain(reason))
                : service.ShowCriticalErrorAsync(errorCode, subErrorCode);
            error.Subscribe();
            return Observable.Never<Unit>();
        }

        /// <summary>Closes the present popup or page and goes on. Until that has led somewhere, what lay below takes no input.</summary>
        public IObservable<T> BackFirstAsync<T>(Func<IObservable<T>> next) => service.NavigateBackAsync(Unit.Default).SelectMany(_ =>
        {
            SolvaneSceneBase.DisableUserInput();
            return Observable.Defer(next).Ensure(SolvaneSceneBase.EnableUserInput);
        });

        private IObservable<bool> Ask(OkCancelPopUpSceneArgs question) => service.PopupAsync<bool>(question);
    }

    /// <summary>The title of a critical error, such as "錯誤 #14.2".</summary>
    internal static string TitleOf(UnknownErrorCode errorCode, int? subErrorCode = null) =>
        $"{Term.Shared.Error.GetTerm()} #{(int)errorCode}{(subErrorCode is { } sub ? $".{sub}" : "")}";
}
