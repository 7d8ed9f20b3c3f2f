using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Asks the server to fight for the user, or to stop that. It shows what the server says.</summary>
public sealed class AutoButtonPresenter : SolvanePresenterBase<CurrentPlayer>
{
    [Stored]
    private Button _autoBattleButton = null!;

    /// <summary>Lies over the button while the server fights.</summary>
    [Stored]
    private UIElement _autoButtonEffect = null!;

    public override void Initialize(CurrentPlayer player, SceneSharedParameters sceneShared)
    {
        _autoBattleButton.OnClickAsObservable().WithoutDoubles().Subscribe(_ =>
        {
            TapSound.Play();
            player.ToggleAuto();
        }).AddTo(LifetimeDisposables);
        player.BattleField.CanOperateAuto.Subscribe(isAllowed => _autoBattleButton.Interactable = isAllowed).AddTo(LifetimeDisposables);
        player.IsAuto.SubscribeToShow(_autoButtonEffect).AddTo(LifetimeDisposables);
    }
}
