/*
 * Builds a guild's battlefield and stages the time before the fight. RegisterInitialize only
 * leaves an answer for the model; when the model asks, InitializeCore loads the stage, the
 * opponents and the opening effect together, subscribes to the model, plays the opening if there
 * is time, and then replays the battle's state. Derived classes supply the opponents, their own
 * subscriptions and their part of the opening. BeginOpening and EndOpening are a pair: who is hung
 * under the effect by one has to be taken back by the other.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Components.Guild;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

/// <summary>One of a guild's battlefields, with the opening and the wait before the fight. Each kind of battle adds the opponents.</summary>
public abstract class GuildFieldPresenterBase<TField> : BattleFieldPresenterBase
    where TField : BattleField, IGuildField
{
    /// <summary>Who comes later than this finds both sides in their places.</summary>
    private const float OpeningLimitSeconds = 4;

    private const float WaitingPanelLimitSeconds = 1;

    [Stored]
    private GuildBattleBackgroundEffect _backgroundEffect = null!;

    /// <summary>Hidden during the opening.</summary>
    [Stored]
    private UIElement[] _openingOutcastItems = [];

    [Stored]
    private GuildBattleWaitingTimePresenter _waitingTimePanel = null!;

    public TField BattleField { get; private set; } = null!;

    public override BattleField Model => BattleField;

    protected GuildBattleBackgroundEffect BackgroundEffect => _backgroundEffect;

    /// <summary>The view builds itself when the model asks for it.</summary>
    public void RegisterInitialize(TField argument, SceneSharedParameters sceneShared)
    {
        BattleField = argument;
        Answer<CreateFieldEventArgs>(() => Observable.FromRoutine(() => InitializeCore(sceneShared), this));
        // Raised only after the answer is registered, so that a model waiting for this doesn't ask
        // before anyone can reply.
        argument.IsMessageBrokerSubscribed.Value = true;
    }

    protected abstract IObservable<Unit> InitializeOpponentsAsync();

    /// <summary>Called once both sides stand and the field follows its model.</summary>
    protected abstract void ObserveBattle();

    /// <summary>Puts those who run in under the roots that carry them.</summary>
    protected virtual void BeginOpening() => Carry(PlayerParty, _backgroundEffect.PlayerAvatarRoot);

    protected virtual void EndOpening() => PutDown(PlayerParty);

    protected virtual void OnFightBegins()
    {
    }

    protected static void Carry(PlayerPartyPresenter party, SceneObject root)
    {
        SetPlayerPartyFieldUIVisible(party, false);
        // With false the party keeps its local placement, not its place in the world, and so
        // stands and moves with the root.
        party.Transform.SetParent(root.Transform, false);
        party.DashAll();
    }

    /// <summary>
    /// Undoes Carry: the party returns under the field itself, goes from dashing to its default
    /// action and gets its UI back.
    /// </summary>
    protected void PutDown(PlayerPartyPresenter party)
    {
        party.Transform.SetParent(Transform, false);
        party.ActionAll(static action => action.Default(true));
        SetPlayerPartyFieldUIVisible(party, true);
    }

    private IEnumerator InitializeCore(SceneSharedParameters sceneShared)
    {
        InitializeStage(sceneShared);
        yield return Observable.WhenAll(
            _backgroundEffect.InitializeAsync(), LoadStageAsync(BattleField.Background.LoadAsync(), BattleField.MyParty), InitializeOpponentsAsync()).ToWait();
        Background.HideInvisibles();
        _waitingTimePanel.Initialize(new(BattleField, BattleField.MyParty.FindCurrentPlayer()), sceneShared);
        ObserveModel();
        ObserveShout(BattleField.Shout!);
        ObserveShout(BattleField.Feed);
        ObserveBattle();
        // Take(1) lets the fight begin once, even if the waiting time should reach 0 again.
        BattleField.WaitingTime.OnRemainSecondsChanged().Where(static seconds => seconds == 0).Take(1).Subscribe(_ =>
        {
            _waitingTimePanel.Show(false);
            OnFightBegins();
        }).AddTo(LifetimeDisposables);
        // With 3.9 seconds left the opening is skipped and nobody is carried; with 4 it plays.
        if (BattleField.WaitingTime.Remain >= OpeningLimitSeconds)
        {
            PlayOpening();
        }

        // Comes after the subscriptions above, so that the views receive the state that is
        // replayed.
        BattleField.ReplayState();
        yield return BattleField.ReloadResurrectionReserveStatus().ToWait();
    }

    private void PlayOpening()
    {
        ShowStage(false);
        _backgroundEffect.PlayStartSlideIn();
        BeginOpening();
        Model.Resume(resumeOperate: false, resumeSkillReserve: true, resumeSkillPrepare: false);
        _backgroundEffect.StartSlideInEndEffectAsObservable().Take(1).Subscribe(_ =>
        {
            ShowStage(true);
            EndOpening();
            // The opening has used up part of the wait, so the rest is measured anew. With less
            // than a second left the panel stays hidden, and it doesn't come back if the fight has
            // begun meanwhile.
            _waitingTimePanel.Show(BattleField.WaitingTime.Remain >= WaitingPanelLimitSeconds);
        }).AddTo(LifetimeDisposables);
    }

    private void ShowStage(bool isShown)
    {
        Background.SceneObject.SetActive(isShown);
        Array.ForEach(_openingOutcastItems, item => item.Show(isShown));
    }
}
