/*
 * Leads a launch that can't go on to the title menu or the use policy, and warns of weak devices;
 * the popups about failure and banishment wait for ReturnToTitle, so that the navigation doesn't
 * come after them.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;

namespace Solvane.Quorin.Logics.Initial;

/// <remarks>The exits: where launches end that don't reach the game.</remarks>
public sealed partial class Launcher
{
    private const string AgreeLowSpecKey = LowSpecPopupSceneArgs.AgreeLowSpecKey;

    private static IObservable<Unit> OnFailToConnect(string calledScene, int? errorCode, Exception error) => ReturnToTitle(calledScene)
        .SelectMany(_ => Navigation.ShowPopupAsync(new ServiceCheckPopupSceneArgs(errorCode, $"{error}")));

    private static IObservable<Unit> OnBanish(string calledScene) => ReturnToTitle(calledScene)
        .SelectMany(static _ => Navigation.PopupAsync<bool>(
            new OkCancelPopUpSceneArgs
            {
                Title = Term.Title.BunishedUserTitle.GetTerm(),
                Body = Term.Title.BunishedUserText.GetTerm(),
                OkButtonText = Term.Shared.OK.GetTerm(),
                FeedbackType = PopupFeedbackType.Error,
            }))
        .ToUnit();

    /// <summary>
    /// LowSpecPopupScene stores 1 under this key, after which this completes at once and the launch
    /// goes on without a popup.
    /// </summary>
    private static IObservable<Unit> OnLowSpec() => Preferences.GetInt(AgreeLowSpecKey) == 0
        ? Navigation.ShowPopupAsync(new LowSpecPopupSceneArgs())
        : Observable.ReturnUnit();

    /// <summary>
    /// A launch from the policy scene itself needs no navigation, since the player is already where
    /// they can approve.
    /// </summary>
    private static IObservable<Unit> OnUnapprovedUsePolicy(string calledScene) => calledScene == TitleWithUsePolicySceneArgs.Name
        ? Observable.ReturnUnit()
        : Navigation.NavigateAsync(new TitleWithUsePolicySceneArgs(), SceneStackOperation.Clear);

    /// <summary>
    /// The menu isn't opened again if the launch began there.
    /// </summary>
    private static IObservable<Unit> ReturnToTitle(string calledScene) => calledScene == TitleWithMenuSceneArgs.Name
        ? Observable.ReturnUnit()
        : Navigation.ForceNavigateAsync(new TitleWithMenuSceneArgs());
}
