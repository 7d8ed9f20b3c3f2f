using Solvane.Quorin.Areas.Title.Presenters;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>The way to the page that backs the player's account up.</summary>
/// <param name="authProvider">Who is to vouch for the player, as the page calls them.</param>
public sealed class AccountFederationSceneArgs(string authProvider) : PopupSceneArgsBase<AccountOperetaionStatus>(SceneNames.AccountFederation)
{
    public string AuthProvider { get; } = authProvider;
}

/// <summary>Shows the page on which players link their account, to find it again later. It answers how that ended.</summary>
public sealed class AccountFederationScene : SolvanePopupSceneBase<AccountOperetaionStatus>
{
    [Stored]
    public AccountFederationScenePresenter AccountFederationPresenter { get; set; } = null!;

    public override IObservable<Unit> Enter(NavigationOptions options) =>
        OutOfSight(AccountFederationPresenter.LoadWebViewAsync(((AccountFederationSceneArgs)RawArg!).AuthProvider)).SelectMany(_ => base.Enter(options));

    protected override IObservable<Unit> CancelDefault() => AccountFederationPresenter.Close(AccountOperetaionStatus.FederationCancelled);

    protected override void InitializeCore()
    {
        AccountFederationPresenter.Initialize(Unit.Default, SceneShared);
        RegisterAsDefaultCancelButton(AccountFederationPresenter.CloseButton);
    }
}
