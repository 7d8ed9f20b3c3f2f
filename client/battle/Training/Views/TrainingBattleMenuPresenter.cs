using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Presenters.Training;

/// <summary>The button for the menu, and behind it the way to give up.</summary>
public sealed class TrainingBattleMenuPresenter : SolvanePresenterBase<ITrainingBattleField>
{
    [Stored]
    private UIElement _basePanel = null!;

    [Stored]
    private Button _exitButton = null!;

    [Stored]
    private Button _menuButton = null!;

    [Stored]
    private UIElement _filterElement = null!;

    [Stored]
    private Button _filter = null!;

    public override void Initialize(ITrainingBattleField argument, SceneSharedParameters sceneShared)
    {
        var (isOpen, battle, canInput) = (argument.BattleVisual.IsMenuVisible, argument.BattleVisual.Field, sceneShared.CanUserInput);
        isOpen.SubscribeToShow(_basePanel).AddTo(LifetimeDisposables);
        isOpen.SubscribeToShow(_filterElement).AddTo(LifetimeDisposables);
        argument.CanOperateMenu.Subscribe(canOperate => (_menuButton.Interactable, isOpen.Value) = (canOperate, canOperate && isOpen.Value)).AddTo(LifetimeDisposables);
        _menuButton.SubscribeTap(canInput, Toggle).AddTo(LifetimeDisposables);
        _filter.SubscribeTap(canInput, () => isOpen.Value = false).AddTo(LifetimeDisposables);
        _exitButton.SubscribeClick(canInput, () =>
        {
            battle.CloseLongPressInvokedStuff(battle.FriendSide.Members, battle.EnemySide.Members);
            SolvaneAudioPlayer.SE.Play("SE_6009");
            return argument.Exit();
        }).AddTo(LifetimeDisposables);
        sceneShared.TriggerBroker.Register(SolvaneSceneBase.GlobalBackInvoked, _ => Observable.ReturnUnit().Do(_ => Toggle())).AddTo(LifetimeDisposables);

        void Toggle()
        {
            if (argument.CanOperateMenu.Value)
            {
                SolvaneAudioPlayer.SE.Play("SE_6009");
                isOpen.Value = !isOpen.Value;
            }
        }
    }
}
