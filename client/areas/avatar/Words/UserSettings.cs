/*
 * Runs the renaming from the popup through the request to the update of the local user record, so
 * callers only need to subscribe to EditNameAsync.
 */
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

public static class UserSettings
{
    /// <summary>Asks for another name, and sends it if the player gives one.</summary>
    public static IObservable<Unit> EditNameAsync()
    {
        var info = ApplicationContext.Current.User.UserInfo;
        // A cancelled popup has a null NewName, and an unchanged name equals the present one. Both
        // yield a unit without a request, so the caller's stream goes on either way.
        return NavigationService.Current.PopupAsync<EditUserNamePopupResult>(new EditUserNamePopupSceneArgs())
            .SelectMany(answer => answer is { Result: DialogResult.OK, NewName: { } name } && name != info.Name.Value
                ? SendAsync(name).Do(info.UpdateByResponse).ToUnit()
                : Observable.ReturnUnit());
    }

    private static IObservable<UserResponse> SendAsync(string name) =>
        LoadingDisplay.GetDefault(immediately: true).During(() => new SolvaneClient().User.UpdateNameAsync(name));
}
