using Solvane.Quorin.Areas.Title.Presenters;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>The way to the page that gives a player back to this device.</summary>
/// <param name="authProvider">Who vouches for the player, as the page calls them.</param>
public sealed class AccountTakeOverSceneArgs(string authProvider) : PopupSceneArgsBase<AccountOperetaionStatus>(SceneNames.AccountTakeOver)
{
    public string AuthProvider { get; } = authProvider;
}

/// <summary>Shows the page on which players find their account again. It answers how that ended.</summary>
public sealed class AccountTakeOverScene : SolvanePopupSceneBase<AccountOperetaionStatus>
{
    [Stored]
    public AccountTakeOverPresenter Presenter { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        Presenter.LoadWebView(((AccountTakeOverSceneArgs)RawArg!).AuthProvider);

        return base.Enter(options);
    }

    protected override IObservable<Unit> CancelDefault() => Presenter.Close(AccountOperetaionStatus.TakeOverCancelled);

    protected override void InitializeCore()
    {
        Presenter.Initialize(Unit.Default, SceneShared);
        RegisterAsDefaultCancelButton(Presenter.CloseButton);
    }
}
