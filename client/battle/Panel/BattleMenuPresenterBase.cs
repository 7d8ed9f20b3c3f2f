using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The button for a battle's menu, and behind it the way out. The battle goes on while it is open.</summary>
public abstract class BattleMenuPresenterBase<TField> : SolvanePresenterBase<TField>
{
    private BattleField battle = null!;

    [Stored]
    private UIElement _basePanel = null!;

    [Stored]
    private Button _exitButton = null!;

    [Stored]
    private Button _menuButton = null!;

    /// <summary>Lies behind the menu, and closes it.</summary>
    [Stored]
    private Button _filter = null!;

    protected ReactiveProperty<bool> IsOpen => battle.Visual.IsMenuVisible;

    /// <param name="field">The battle.</param>
    /// <param name="exit">Asks the user, and leads out.</param>
    /// <param name="sceneShared">The scene's.</param>
    protected void Initialize(BattleField field, Func<IObservable<Unit>> exit, SceneSharedParameters sceneShared)
    {
        battle = field;
        var canInput = sceneShared.CanUserInput;
        new CompositeDisposable(
            IsOpen.SubscribeToShow(_basePanel),
            FlagStreams.All(battle.CanOperateMenu, battle.IsClearOrGameOver.Not()).Subscribe(canOperate => (_menuButton.Interactable, IsOpen.Value) = (canOperate, canOperate && IsOpen.Value)),
            _menuButton.SubscribeTap(canInput, Toggle),
            _filter.SubscribeTap(canInput, () => IsOpen.Value = false),
            _exitButton.SubscribeClick(canInput, () =>
            {
                battle.CloseLongPressInvokedStuff(battle.FriendSide.Members, battle.EnemySide.Members);
                TapSound.Play();
                return exit();
            }),
            sceneShared.TriggerBroker.Register(SolvaneSceneBase.GlobalBackInvoked, _ => Observable.ReturnUnit().Do(_ => Back()))).AddTo(LifetimeDisposables);
    }

    protected void Toggle()
    {
        if (battle.CanOperateMenu.Value)
        {
            TapSound.Play();
            IsOpen.Value = !IsOpen.Value;
        }
    }

    /// <summary>What lies over the battle closes before the menu opens.</summary>
    protected virtual void Back() => Toggle();
}
