using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumBattleTargetConfirmSceneArgs(ColosseumPlayer player, ColosseumPlayerBattleFieldType battleFieldType, ColosseumPowerLimit powerLimit)
    : PopupSceneArgsBase(SceneNames.ColosseumBattleTargetConfirm)
{
    public ColosseumPlayer Player => player;

    public ColosseumPlayerBattleFieldType BattleFieldType => battleFieldType;

    public ColosseumPowerLimit PowerLimit => powerLimit;
}

/// <summary>Both cards, and the count-down to the duel. Only a preliminary battle can still be called off.</summary>
public sealed class ColosseumBattleTargetConfirmScene : ArgumentPopupSceneBase<ColosseumBattleTargetConfirmSceneArgs>
{
    private const int Seconds = 5;

    private ColosseumBattleStarter starter = null!;

    [Stored]
    private ColosseumUserStatusPresenter _myStatus = null!;

    [Stored]
    private ColosseumTargetStatusPresenter _targetStatus = null!;

    [Stored]
    private UIElement _buttonsPanel = null!;

    [Stored]
    private Button _cancelButton = null!;

    [Stored]
    private Button _battleStartButton = null!;

    [Stored]
    private UIElement _countDownPanel = null!;

    [Stored]
    private TextElement _countDownText = null!;

    private bool IsOptional => Args.BattleFieldType == ColosseumPlayerBattleFieldType.TutorialBattle;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (!IsOptional)
        {
            CountDown().Subscribe().AddTo(LifetimeDisposables);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => IsOptional ? base.GlobalBack(backType) : Observable.ReturnUnit();

    /// <summary>Leads into the duel, whatever popup the player has open by then.</summary>
    public IObservable<Unit> CountDown()
    {
        ShowCountDown(true);
        return Observable.Timer(1).Repeat(Seconds)
            .Select(static (_, tick) => Seconds - 1 - tick)
            .Do(left => _countDownText.Text = $"{left}")
            .LastAsync()
            .SelectMany(_ => CanUserInputGlobal.WhenTrue())
            .SelectMany(_ => NavigationService.Current.NavigateAsync(new ColosseumBattleStartSceneArgs(starter), SceneStackOperation.Clear));
    }

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(_cancelButton);
        BindClick(_battleStartButton, CountDown);
    }

    protected override void Fill(ColosseumBattleTargetConfirmSceneArgs args)
    {
        starter = new(args.BattleFieldType, ColosseumStatusInfo.Own(args.PowerLimit), new(args.Player, args.PowerLimit));
        _myStatus.Initialize(starter.MyStatusInfo, SceneShared);
        _myStatus.ShowsPoint = args.BattleFieldType.IsRankingBattle();
        _targetStatus.Initialize(new(args.BattleFieldType, starter.EnemyStatusInfo), SceneShared);
        ShowCountDown(!IsOptional);
    }

    private void ShowCountDown(bool isShown)
    {
        _countDownText.Text = $"{Seconds}";
        _countDownPanel.Show(isShown);
        _buttonsPanel.Show(!isShown);
    }
}
