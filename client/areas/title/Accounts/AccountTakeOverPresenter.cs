using System.Globalization;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Talks with the page that gives accounts back, and makes the one that it gives this device's own.</summary>
public sealed class AccountTakeOverPresenter() : AccountPagePresenter(logger)
{
    private const string MessagePath = "takeOverResult";

    private static readonly Logger logger = new("AccountTakeOver");

    public void LoadWebView(string authProvider) => Load("Takeover", $"provider={Uri.EscapeDataString(authProvider)}");

    /// <summary>Only the answer to the present request may change who the player is. Its secrets stay out of the log.</summary>
    protected override AccountOperetaionStatus OnReceivedMessage(WebMessage message)
    {
        if (message.Path != MessagePath || State.Length == 0 || message.GetText("state") != State)
        {
            logger.Error($"The page said '{message.Path}', which nobody asked for.");
            return AccountOperetaionStatus.ExternalLoginFailed;
        }

        var status = StatusOf(message);
        if (status != AccountOperetaionStatus.TakeOverSucceeded)
        {
            logger.Error($"Brenhallアカウント引継ぎに失敗 AccountOperationStatus : {status}");
            return status;
        }

        return TakeOver(message) ? status : AccountOperetaionStatus.ExternalLoginFailed;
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

        try
        {
            ApplicationContext.Current.SetAuthInfo(UserAuthenticationInfo.SaveNew(token, secret, uid));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The device stays with the player whose it was.
            logger.Exception(fault);
            return false;
        }

        logger.Warning($"This device now belongs to player {uid}.");
        return true;
    }
}
