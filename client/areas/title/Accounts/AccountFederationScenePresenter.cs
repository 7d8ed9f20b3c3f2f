using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Talks with the page that links the player's account to somebody who vouches for them.</summary>
public sealed class AccountFederationScenePresenter() : AccountPagePresenter(logger)
{
    private const string MessagePath = "federateResult";

    private static readonly Logger logger = new("AccountFederation");

    /// <summary>Yields when the page has been asked for, with a token that opens it once.</summary>
    public IObservable<Unit> LoadWebViewAsync(string authProvider) => new SolvaneClient().User.GenerateOneTimeTokenAsync()
        .Do(token => Load("Federate", $"Uid={ApplicationContext.Current.Uid}&token={Uri.EscapeDataString(token)}&provider={Uri.EscapeDataString(authProvider)}"))
        .ToUnit();

    protected override AccountOperetaionStatus OnReceivedMessage(WebMessage message)
    {
        if (message.Path != MessagePath)
        {
            logger.Error($"The page said '{message.Path}' instead of '{MessagePath}'.");
        }

        var status = StatusOf(message);
        if (status != AccountOperetaionStatus.FederationSucceeded)
        {
            logger.Error($"Brenhallアカウント連携に失敗 AccountOperationStatus : {status}");
        }

        return status;
    }
}
