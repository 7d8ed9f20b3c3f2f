using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Tells that there is no connection. Closing it starts the game over.</summary>
public sealed class ServiceCheckPopupScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<int?> errorCode = new();

    [Stored]
    public TextElement ErrorCodeText { get; set; } = null!;

    [Stored]
    public UIElement NetworkAdvice { get; set; } = null!;

    [Stored]
    public UIElement SecondCopyAdvice { get; set; } = null!;

    [Stored]
    public Button OfficialPageButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override IObservable<Unit> PrepareAsync()
    {
        errorCode.Value = (RawArg as ServiceCheckPopupSceneArgs)?.ErrorCode;
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool isNavigateBack)
    {
        errorCode.Value = (RawArg as ServiceCheckPopupSceneArgs)?.ErrorCode;
        return base.AdaptAsync(isNavigateBack);
    }

    protected override void InitializeCore()
    {
        var isSecondCopy = errorCode.Select(static _ => ServerAddresses.IsGameOpenAlready);
        isSecondCopy.SubscribeToShow(SecondCopyAdvice).AddTo(LifetimeDisposables);
        isSecondCopy.Not().SubscribeToShow(NetworkAdvice).AddTo(LifetimeDisposables);
        errorCode.Select(static code => code is null ? "" : $"錯誤代碼 {code}").SubscribeToText(ErrorCodeText).AddTo(LifetimeDisposables);
        BindClick(OfficialPageButton, OfficialPage.JumpToBrowser);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.ForceNavigateAsync(new RebootSceneArgs()));
    }
}
