using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The choice between making a code and typing one. Its argument runs when the player closes it.</summary>
public sealed class ColosseumFriendBattleMenuPopupPresenter : SolvanePresenterBase<Func<IObservable<Unit>>>
{
    private Func<IObservable<Unit>> closeAction = null!;

    [Stored]
    private UIElement _sheet = null!;

    [Stored]
    private Button _closeButton = null!;

    [Stored]
    private Button _codeCreateButton = null!;

    [Stored]
    private Button _codeInputButton = null!;

    [Stored]
    private AggregateAnimation _openAnimation = null!;

    [Stored]
    private AggregateAnimation _closeAnimation = null!;

    public bool IsOpen { get; private set; }

    public override void Initialize(Func<IObservable<Unit>> closes, SceneSharedParameters sceneShared)
    {
        closeAction = closes;
        this.Show(false);
        _closeButton.SubscribeClick(sceneShared.CanUserInput, Cancel).AddTo(LifetimeDisposables);
        _codeCreateButton.SubscribeClick(sceneShared.CanUserInput, () => GoOn(isBattleCodeInput: false)).AddTo(LifetimeDisposables);
        _codeInputButton.SubscribeClick(sceneShared.CanUserInput, () => GoOn(isBattleCodeInput: true)).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> OpenPopup()
    {
        if (IsOpen)
        {
            return Observable.ReturnUnit();
        }

        this.Show(IsOpen = true);
        return _openAnimation.Play(_sheet);
    }

    public IObservable<Unit> ClosePopup()
    {
        if (!IsOpen)
        {
            return Observable.ReturnUnit();
        }

        IsOpen = false;
        return _closeAnimation.Play(_sheet).Do(_ => this.Show(IsOpen));
    }

    public IObservable<Unit> Cancel() => ClosePopup().SelectMany(_ => closeAction());

    private IObservable<Unit> GoOn(bool isBattleCodeInput) => Cancel()
        .SelectMany(_ => NavigationService.Current.NavigateAsync(new ColosseumDeckSelectSceneArgs(ColosseumPlayerBattleFieldType.FriendBattle, isBattleCodeInput)));
}
