/*
 * Runs three popups around the account's link: one makes or removes it, one restores an account,
 * and one asks yes or no and hands the answer back. The work itself lies in AccountFederation, and
 * the scenes only bind buttons to it. In the first popup isFederated is the single state that the
 * mark, the button's look, its caption and its action follow.
 */
using Solvane.Quorin.Areas.Title.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <param name="isNews">A link of the news waits for the popup.</param>
public sealed class AccountDataBackupSceneArgs(bool isNews = false) : PopupSceneArgsBase(SceneNames.AccountDataBackup)
{
    public bool IsNews => isNews;
}

public sealed class AccountRestorationSceneArgs() : PopupSceneArgsBase(SceneNames.AccountRestoration);

public sealed class RemoveFederationAskPopupSceneArgs() : PopupSceneArgsBase(SceneNames.RemoveFederationAskPopup);

/// <summary>Links the account with the machine's owner, or undoes that.</summary>
public sealed class AccountDataBackupScene : SolvanePopupSceneBase
{
    /// <summary>
    /// Starts as false, so the popup is drawn as unlinked until ArriveAsync stores the fetched
    /// answer.
    /// </summary>
    private readonly ReactiveProperty<bool> isFederated = new();

    [Stored]
    public Button FederateButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public TextElement FederateButtonText { get; set; } = null!;

    [Stored]
    public UIElement FederatedMark { get; set; } = null!;

    protected override void InitializeCore()
    {
        // A reactive property hands its present value to a new subscriber at once, so the mark and
        // the button are already set before the first fetch ends.
        isFederated.Subscribe(isLinked =>
        {
            FederatedMark.ShowInPlace(isLinked);
            FederateButton.GetComponent<ImprexApplier>()!.SwitchPattern(isLinked ? ImprexPattern.Tertiary : ImprexPattern.Primary);
            FederateButtonText.Text = isLinked ? "解除連結" : "連結這台電腦";
        }).AddTo(LifetimeDisposables);
        // The state is read at the click and not at the binding, so one button serves both ways.
        BindClick(FederateButton, () => isFederated.Value ? AccountFederation.RemoveFederationAsync() : AccountFederation.BackupAsync());
        RegisterAsDefaultCancelButton(CloseButton);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>
    /// isFederated is written nowhere else, so the popup follows a new or removed link once this
    /// fetch runs again.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => AccountFederation.FetchAsync().Do(isLinked => isFederated.Value = isLinked).ToUnit();
}

/// <summary>Takes over an account that was played earlier.</summary>
public sealed class AccountRestorationScene : SolvanePopupSceneBase
{
    [Stored]
    public Button RestoreButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(RestoreButton, AccountFederation.RestoreAsync);
        RegisterAsDefaultCancelButton(CloseButton);
    }
}

/// <summary>Answers whether the link shall go.</summary>
public sealed class RemoveFederationAskPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public Button AgreeButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        // The value given here is the popup's result: true for agreement, and false from the
        // cancel button below.
        BindClick(AgreeButton, static () => NavigationService.Current.NavigateBackAsync(true).ToUnit());
        RegisterAsDefaultCancelButton(CancelButton, static () => NavigationService.Current.NavigateBackAsync(false).ToUnit());
    }
}
