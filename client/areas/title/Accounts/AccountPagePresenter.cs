using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>Talks with one of the server's pages about the player's account, and closes its popup with the outcome.</summary>
public abstract class AccountPagePresenter(Logger logger) : SolvanePresenterBase<Unit>
{
    [Stored]
    public WebView View { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    /// <summary>The name of the present conversation with the page; empty while there is none.</summary>
    protected string State { get; private set; } = "";

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        View.LoadCompletedAsObservable().Subscribe(OnLoadComplete).AddTo(LifetimeDisposables);
        View.ReceivedMessageAsObservable().Subscribe(message => Close(OnReceivedMessage(message)).Subscribe()).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> Close(AccountOperetaionStatus status)
    {
        State = "";
        View.Hide();
        return NavigationService.Current.NavigateBackAsync(status).ToUnit();
    }

    protected static AccountOperetaionStatus StatusOf(WebMessage message) =>
        (AccountOperetaionStatus?)message.GetNumber("opcode") ?? AccountOperetaionStatus.ExternalLoginFailed;

    /// <summary>Acts on what the page says, and answers the outcome.</summary>
    protected abstract AccountOperetaionStatus OnReceivedMessage(WebMessage message);

    /// <summary>Asks for the page, under a name for this one conversation.</summary>
    protected void Load(string operation, string query)
    {
        View.Hide();
        State = Guid.NewGuid().ToString();
        View.Load($"{AppConfig.ApiEndPoint}/User/{operation}?{query}&state={State}", CreateHeaders(operation));
    }

    private static Dictionary<string, string> CreateHeaders(string operation)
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
            headers["Auth"] = player.GenerateAuthHeader("User", operation);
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

        logger.Error($"Something wrong in web view loading: {error}");
        View.ShowFailure();
    }
}
