using Grpc.Core;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The buttons for speed and pause, and the menu behind the latter. The battle goes on while that is open, unless the master halts it.</summary>
public sealed class QuestBattleMenuPresenter : SolvanePresenterBase<QuestBattleField>
{
    private const float DimmedAlpha = 0.5f;

    private QuestBattleField battle = null!;

    [Stored]
    private CanvasGroup _buttons = null!;

    [Stored]
    private Button _pauseButton = null!;

    [Stored]
    private ImageElement _pauseIcon = null!;

    /// <summary>At rest, with the menu open, with a halt on its way, and halted.</summary>
    [Stored]
    private Sprite[] _pauseMenuButtonImages = [];

    [Stored]
    private Button _fastForwardButton = null!;

    [Stored]
    private TextElement _speedText = null!;

    /// <summary>Lights the button up at double speed.</summary>
    [Stored]
    private UIElement _speedLight = null!;

    [Stored]
    private UIElement _basePanel = null!;

    [Stored]
    private EnlargeAnimation _enterAnimation = null!;

    [Stored]
    private QuestBattleQuestDetailsPresenter _details = null!;

    /// <summary>Lies behind the menu, and closes it.</summary>
    [Stored]
    private Button _filter = null!;

    [Stored]
    private Button _exitButton = null!;

    [Stored]
    private Button _suspendReserveButton = null!;

    /// <summary>Says that the battle is halted.</summary>
    [Stored]
    private UIElement _suspendPanel = null!;

    /// <summary>In place of the button for halting, and where the battle is said to be halted.</summary>
    [Stored]
    private Button[] _suspendResumeButtons = [];

    /// <summary>Plays on the pause button while a halt is on its way, and as long as it lasts.</summary>
    [Stored]
    private UIElement _pauseButtonEffect = null!;

    private ReactiveProperty<bool> IsOpen => battle.Visual.IsMenuVisible;

    private bool CanResume => battle.SuspendTimerStatus.Value == BattleSuspendTimerStatus.Timeout || (battle.User.IsMaster && battle.SuspendTimerStatus.Value.IsSuspend());

    public override void Initialize(QuestBattleField field, SceneSharedParameters sceneShared)
    {
        battle = field;
        _details.Initialize(field.QuestDetailsModel);
        ObserveMenu();
        ObserveSuspension();
        ObserveSpeed();

        var canInput = sceneShared.CanUserInput;
        _pauseButton.SubscribeClick(canInput, OnPause).AddTo(LifetimeDisposables);
        _fastForwardButton.SubscribeClick(canInput, () => Ask(field.SwitchBattleSpeed())).AddTo(LifetimeDisposables);
        _suspendReserveButton.SubscribeClick(canInput, Halt).AddTo(LifetimeDisposables);
        Array.ForEach(_suspendResumeButtons, button => button.SubscribeClick(canInput, () => Ask(field.ResumeSuspendTimer())).AddTo(LifetimeDisposables));
        _exitButton.SubscribeClick(canInput, Retire).AddTo(LifetimeDisposables);
        _filter.SubscribeTap(canInput, () => IsOpen.Value = false).AddTo(LifetimeDisposables);
        sceneShared.TriggerBroker.Register(SolvaneSceneBase.GlobalBackInvoked, _ => OnBack()).AddTo(LifetimeDisposables);
    }

    /// <summary>A call that is lost with the connection changes nothing, and the field says what has happened.</summary>
    private IObservable<Unit> Ask(IObservable<Unit> call) =>
        call.Catch(static (RpcException _) => Observable.Empty<Unit>()).TakeUntil(battle.IsInteractive.Not().WhenTrue()).DefaultIfEmpty();

    private void ObserveMenu()
    {
        IsOpen.SubscribeToShow(_basePanel).AddTo(LifetimeDisposables);
        IsOpen.Where(static isOpen => isOpen).SelectMany(_ => _enterAnimation.Play(_details.GetComponent<UIElement>()!)).Subscribe().AddTo(LifetimeDisposables);
        FlagStreams.All(battle.Visual.ShowPauseMenuInSpectacle, battle.QuestVisual.ShowMenuButton)
            .SubscribeToShowInPlace(_buttons).AddTo(LifetimeDisposables);
        battle.CanOperateMenu.Subscribe(canOperate => _pauseButton.Interactable = canOperate).AddTo(LifetimeDisposables);

        var isDown = battle.User.Continue.IsContinueVisible;
        isDown.Subscribe(isDimmed => _buttons.Alpha = isDimmed ? DimmedAlpha : 1).AddTo(LifetimeDisposables);
        isDown.Merge(battle.CanOperateMenu.Not()).Where(static closes => closes).Subscribe(_ => IsOpen.Value = false).AddTo(LifetimeDisposables);
    }

    private void ObserveSuspension() => Observable
        .CombineLatest(IsOpen, battle.IsReserveSuspendTimer, battle.SuspendTimerStatus, battle.User.QuestBattleRole, static (isOpen, isReserved, status, _) =>
            (IsOpen: isOpen, IsReserved: isReserved, IsHalted: status.IsSuspend(), IsEffective: isReserved || status == BattleSuspendTimerStatus.On))
        .Subscribe(now =>
        {
            _pauseIcon.Sprite = _pauseMenuButtonImages[now.IsOpen ? 1 : now.IsReserved ? 2 : now.IsHalted ? 3 : 0];
            _pauseButtonEffect.Show(now.IsEffective);
            _suspendReserveButton.Interactable = battle.User.IsMaster;
            _suspendReserveButton.Show(!now.IsHalted);
            _suspendPanel.Show(now.IsHalted && !now.IsOpen);
            foreach (var button in _suspendResumeButtons)
            {
                button.Interactable = CanResume;
                button.Show(now.IsHalted);
            }
        })
        .AddTo(LifetimeDisposables);

    /// <summary>Where the wave allows no haste the button only looks so.</summary>
    private void ObserveSpeed() => battle.BattleSpeedType.CombineLatest(battle.CurrentWave, static (speed, wave) => (IsFast: speed == BattleSpeedType.x2, wave.AllowSpeedUp)).Subscribe(now =>
    {
        _speedText.Text = now is (true, true) ? "×2" : "×1";
        _speedText.Source!.Color = _speedText.Source.Color.WithAlpha(now.AllowSpeedUp ? 1 : DimmedAlpha);
        _speedLight.Show(now is (true, true));
    }).AddTo(LifetimeDisposables);

    private IObservable<Unit> OnPause()
    {
        TapSound.Play();
        if (CanResume)
        {
            return Ask(battle.ResumeSuspendTimer());
        }

        if (battle.User.IsMaster && battle.IsReserveSuspendTimer.Value)
        {
            return Ask(battle.SwitchIsReserveSuspendTimer());
        }

        IsOpen.Value = !IsOpen.Value;
        return Observable.ReturnUnit();
    }

    /// <summary>The chat and the tips close themselves.</summary>
    private IObservable<Unit> OnBack() =>
        battle.CanOperateMenu.Value && !battle.IsEpisodeTime.Value && (IsOpen.Value || !battle.Visual.ShowCommandPanelOverlay.Value) ? OnPause() : Observable.ReturnUnit();

    private IObservable<Unit> Halt()
    {
        TapSound.Play();
        IsOpen.Value = false;
        return Ask(battle.SwitchIsReserveSuspendTimer());
    }

    private IObservable<Unit> Retire()
    {
        battle.CloseLongPressInvokedStuff(battle.Players.Members, battle.EnemySide.Members);
        TapSound.Play();
        return Ask(battle.User.Continue.RequestRetire());
    }
}
