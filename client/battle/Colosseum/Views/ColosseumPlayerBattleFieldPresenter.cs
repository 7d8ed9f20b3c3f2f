using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.HubResponses.Battle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Quorin.Areas.Battle.Presenters.Colosseum.PlayerBattle;

public sealed class ColosseumPlayerBattleFieldPresenter : ColosseumBattleFieldPresenterBase<ColosseumPlayerBattleField, ColosseumPlayerBattleFrameResponse>
{
    /// <summary>The gate over the command panel falls for so long.</summary>
    private const float GateSeconds = 0.31f;

    /// <summary>Closes the command panel while the user changes over to another member.</summary>
    [Stored]
    private UIElement _commandPanelOverlapPanel = null!;

    /// <summary>Lets it fall like a gate.</summary>
    [Stored]
    private EnlargeAnimation _gateAnimation = null!;

    [Stored]
    public PlayerPartyPresenter EnemyParty { get; private set; } = null!;

    [Stored]
    public ColosseumResultPanelPresenter ColosseumResultPanelPresenter { get; private set; } = null!;

    protected override IEnumerable<(PlayerPartyPresenter Party, SceneObject Root)> Runners => [.. base.Runners, (EnemyParty, BackgroundEffect.EnemyAvatarRoot)];

    protected override IObservable<Unit> InitializeOpponentsAsync()
    {
        AddParty(EnemyParty);
        Stage.GoisuPointLineFeedPresenter.SetPointAlphaSyncFeedLine(!BattleField.EnableGoisu);
        BattleField.IsActiveCommandPanel.Not().SubscribeToShow(_commandPanelOverlapPanel).AddTo(LifetimeDisposables);
        BattleField.IsActiveCommandPanel.Skip(1).Do(static isActive => SolvaneAudioPlayer.SE.Play(isActive ? "SE_6718" : "SE_6716"))
            .Where(static isActive => !isActive).Do(_ => _gateAnimation.Play(_commandPanelOverlapPanel).Subscribe()).Delay(GateSeconds).Subscribe(static _ => SolvaneAudioPlayer.SE.Play("SE_6717")).AddTo(LifetimeDisposables);
        BattleField.OnNotifyFrontEffect.Where(_ => BattleField.TimeLimit?.IsTimedOut.Value != true)
            .Select(FrontEffect.PlayColosseumFrontEffectByResponse).Concat().Subscribe().AddTo(LifetimeDisposables);
        return EnemyParty.InitializeAsync(BattleField.EnemyParty, FieldCamera, this);
    }

    protected override void OnBattleFeed(BattleFeedResponse response)
    {
        if (BattleField.EnableGoisu)
        {
            base.OnBattleFeed(response);
        }
    }

    protected override void OnOutcome()
    {
        base.OnOutcome();
        if (BattleField.IrregularResult is { } result)
        {
            ColosseumResultPanelPresenter.ViewResult(result);
        }
    }
}
