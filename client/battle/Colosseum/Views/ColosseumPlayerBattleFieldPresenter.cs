/*
 * Sets up a duel's arena, where a second player party stands opposite. That party runs in with the
 * user's own, so the base's hiding and appearing of opponents is left as it is. It also moves the
 * gate over the command panel, plays the announcements that arrive during the fight, and opens the
 * result panel when the battle ended irregularly.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.HubResponses.Battle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Quorin.Areas.Battle.Presenters.Colosseum.PlayerBattle;

public sealed class ColosseumPlayerBattleFieldPresenter : ColosseumBattleFieldPresenterBase<ColosseumPlayerBattleField, ColosseumPlayerBattleFrameResponse>
{
    /// <summary>Closes the command panel while the user changes over to another member.</summary>
    [Stored]
    private UIElement _commandPanelOverlapPanel = null!;

    /// <summary>Lets it fall like a gate.</summary>
    [Stored]
    private EnlargeAnimation _gateFall = null!;

    [Stored]
    private ReduceAnimation _gateRise = null!;

    /// <summary>What lies behind the gate can be used as soon as that begins to rise.</summary>
    [Stored]
    private CanvasGroup _gateGroup = null!;

    [Stored]
    public PlayerPartyPresenter EnemyParty { get; private set; } = null!;

    [Stored]
    public ColosseumResultPanelPresenter ColosseumResultPanelPresenter { get; private set; } = null!;

    protected override IEnumerable<(PlayerPartyPresenter Party, SceneObject Root)> Runners => [.. base.Runners, (EnemyParty, BackgroundEffect.EnemyAvatarRoot)];

    protected override IObservable<Unit> InitializeOpponentsAsync()
    {
        AddParty(EnemyParty);
        Stage.GoisuPointLineFeedPresenter.SetPointAlphaSyncFeedLine(!BattleField.EnableGoisu);
        // The gate is down from the start, without a sound, until IsActiveCommandPanel says
        // otherwise.
        _commandPanelOverlapPanel.Show(true);
        // Switch drops the movement that is under way when the state changes. Otherwise a rise
        // that was overtaken by a fall would still hide the gate at its end and leave the closed
        // panel uncovered.
        BattleField.IsActiveCommandPanel.Select(isActive => isActive ? OpenGate() : CloseGate()).Switch().Subscribe().AddTo(LifetimeDisposables);
        // Concat plays announcements one after another in the order of arrival, and each is waited
        // for 3 seconds at most, so none holds up the queue. Those that arrive after the time has
        // run out are left out; a duel without a TimeLimit lets all through.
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

    /// <summary>
    /// The base calls this for a victory and a defeat alike, before either is shown.
    /// </summary>
    protected override void OnOutcome()
    {
        base.OnOutcome();
        if (BattleField.IrregularResult is { } result)
        {
            ColosseumResultPanelPresenter.ViewResult(result);
        }
    }

    private IObservable<Unit> CloseGate()
    {
        // Blocks input before the fall begins, so nothing behind the gate can be tapped while it
        // moves.
        _gateGroup.BlocksRaycasts = true;
        _commandPanelOverlapPanel.Show(true);
        SolvaneAudioPlayer.SE.Play("SE_6716");
        return _gateFall.Play(_commandPanelOverlapPanel).Do(static _ => SolvaneAudioPlayer.SE.Play("SE_6717"));
    }

    private IObservable<Unit> OpenGate()
    {
        _gateGroup.BlocksRaycasts = false;
        SolvaneAudioPlayer.SE.Play("SE_6718");
        // Hidden only after the rise, or the movement wouldn't be seen.
        return _gateRise.Play(_commandPanelOverlapPanel).Do(_ => _commandPanelOverlapPanel.Show(false));
    }
}
