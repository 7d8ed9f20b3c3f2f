/*
 * Adds to a guild's battlefield what only a fight between two guilds needs: the enemy party, the
 * gauge of points and the announcements. The base class drives it. It waits for
 * InitializeOpponentsAsync together with the stage, then calls ObserveBattle, and calls the hooks
 * of the opening only if enough waiting time is left.
 */
using Solvane.Quorin.Areas.Battle.Components.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

/// <summary>Two guilds against each other, and the points that they win.</summary>
public sealed class GuildBattleFieldPresenter : GuildFieldPresenterBase<GuildBattleField>
{
    [Stored]
    private GuildBattleFrontEffect _frontEffect = null!;

    [Stored]
    private GpGaugePresenter _gpGaugePresenter = null!;

    [Stored]
    public PlayerPartyPresenter EnemyParty { get; private set; } = null!;

    public override GpGaugePresenter GetGpGaugePresenter() => _gpGaugePresenter;

    protected override IObservable<Unit> InitializeOpponentsAsync()
    {
        AddParty(EnemyParty);
        return EnemyParty.InitializeAsync(BattleField.EnemyParty, FieldCamera, this);
    }

    protected override void ObserveBattle()
    {
        // Comes before the subscriptions below, because announcing the climax reads these
        // parameters.
        _frontEffect.Initialize(BattleField.GuildBattleParameters);
        _gpGaugePresenter.Initialize(new(this, BattleField.MyParty.CurrentFieldGp, BattleField.EnemyParty.CurrentFieldGp));
        // Only the first boost is announced, whereas the climax below plays for each message.
        BattleField.Visual.OnSpSkillRateBoost.Take(1).Subscribe(_frontEffect.PlaySpSkillUp).AddTo(LifetimeDisposables);
        BattleField.Visual.OnClimax.Subscribe(_frontEffect.PlayGuildBattleEndCount).AddTo(LifetimeDisposables);
        BattleField.OnDeathPenalty.Subscribe(penalty =>
        {
            // The bonus starts from the fallen member's view; if none is found, no bonus is shown.
            if (Find(penalty.DeadMemberId) is { } fallen)
            {
                _gpGaugePresenter.CreateSmashGpBonusEffect(fallen, penalty.EnemyGetGp);
            }
        }).AddTo(LifetimeDisposables);

        // The battle doesn't wait for the words that end it.
        Answer<GameClearEventArgs>(() =>
        {
            _frontEffect.PlayPhaseEnd();
            return Observable.ReturnUnit();
        });
    }

    protected override void BeginOpening()
    {
        // The base carries the user's own party, and the enemy goes under the other root of the
        // same effect.
        base.BeginOpening();
        Carry(EnemyParty, BackgroundEffect.EnemyAvatarRoot);
    }

    protected override void EndOpening()
    {
        base.EndOpening();
        PutDown(EnemyParty);
    }

    protected override void OnFightBegins() => _frontEffect.PlayPhaseStart();
}
