using System.Globalization;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.WebPages;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Talks with the page that gives accounts back, and makes the one that it gives this device's own.</summary>
public sealed class AccountTakeOverPresenter : SolvanePresenterBase<Unit>
{
    private const string MessagePath = "takeOverResult";

    private static readonly Logger logger = new("AccountTakeOver");

    private string state = "";

    [Stored]
    public WebView View { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        View.LoadCompletedAsObservable().Subscribe(OnLoadComplete).AddTo(LifetimeDisposables);
        View.ReceivedMessageAsObservable().Subscribe(message => OnReceivedMessage(message).Subscribe()).AddTo(LifetimeDisposables);
    }

    /// <summary>Asks for the page, under a name for this one conversation.</summary>
    public void LoadWebView(string authProvider)
    {
        View.Hide();
        state = Guid.NewGuid().ToString();
        View.Load($"{AppConfig.ApiEndPoint}/User/Takeover?provider={authProvider}&state={state}", CreateHeaders());
    }

    public IObservable<Unit> Close(AccountOperetaionStatus status)
    {
        state = "";
        View.Hide();
        return NavigationService.Current.NavigateBackAsync(status).ToUnit();
    }

    private static Dictionary<string, string> CreateHeaders()
    {
        var headers = new Dictionary<string, string>
        {
            ["Accept"] = "text/html",
            ["X-APP-Version"] = AppConfig.ApplicationVersion,
            ["X-DeviceType"] = AppConfig.DeviceType.ToString("D"),
            ["X-DeviceModel"] = Device.Model,
            ["X-OperatingSystem"] = Device.OperatingSystem,
            ["X-Owner"] = DeviceServices.GetOwnerKey(),
        };
        if (ApplicationContext.Current.AuthInfo is { } player)
        {
            headers["Auth"] = player.GenerateAuthHeader("User", "Takeover");
        }

        return headers;
    }

    private void OnLoadComplete(string? error)
    {
        if (error is null)
        {
            View.Show();
            return;
        }

        // The popup can still be closed.
        logger.Error($"Something wrong in web view loading: {error}");
    }

    /// <summary>Only the answer to the present request may change who the player is. Its secrets stay out of the log.</summary>
    private IObservable<Unit> OnReceivedMessage(WebMessage message)
    {
        if (message.Path != MessagePath || state.Length == 0 || message.GetText("state") != state)
        {
            logger.Error($"The page said '{message.Path}', which nobody asked for.");
            return Close(AccountOperetaionStatus.ExternalLoginFailed);
        }

        var status = (AccountOperetaionStatus)(message.GetNumber("opcode") ?? (int)AccountOperetaionStatus.ExternalLoginFailed);
        if (status != AccountOperetaionStatus.TakeOverSucceeded)
        {
            logger.Error($"The account wasn't taken over: {status}");
            return Close(status);
        }

        return Close(TakeOver(message) ? status : AccountOperetaionStatus.ExternalLoginFailed);
    }

    private static bool TakeOver(WebMessage message)
    {
        if (message.GetText("newToken") is not { Length: > 0 } token
            || message.GetText("secret") is not { Length: > 0 } secret
            || !uint.TryParse(message.GetText("uid"), NumberStyles.None, CultureInfo.InvariantCulture, out var uid))
        {
            logger.Error("The page gave an account without its credentials.");
            return false;
        }

        logger.Warning($"This device now belongs to player {uid}.");
        ApplicationContext.Current.SetAuthInfo(UserAuthenticationInfo.SaveNew(token, secret, uid));
        return true;
    }
}
