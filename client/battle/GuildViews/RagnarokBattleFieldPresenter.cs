/*
 * Sets up the enemy side of a guild battle and gives the enemies their views, at the start and
 * again on each enemy-ready event. The party is hidden as the opening begins and comes in once it
 * has ended.
 */
using Assets.Scripts.Areas.Battle.Scripts.Ragnarok;
using Solvane.Quorin.Areas.Battle.Presenters.Guild;
using Solvane.Quorin.Areas.Battle.Presenters.Quest;

namespace Assets.Scripts.Areas.Battle.Presenters.Ragnarok;

/// <summary>A guild against waves of monsters.</summary>
public sealed class RagnarokBattleFieldPresenter : GuildFieldPresenterBase<RagnarokBattleField>
{
    [Stored]
    public EnemyPartyPresenter EnemyParty { get; private set; } = null!;

    protected override IObservable<Unit> InitializeOpponentsAsync()
    {
        AddParty(EnemyParty);
        BattleField.CurrentWave.Value.IsEnemyVisualized = true;
        return EnemyReady();
    }

    /// <summary>
    /// The event runs the same method as the setup. It reads BattleField.EnemyParty when it is
    /// called, so the views go to the party of that moment.
    /// </summary>
    protected override void ObserveBattle() => Answer<RagnarokBattleEnemyReadyEventArgs>(EnemyReady);

    protected override void BeginOpening()
    {
        base.BeginOpening();
        EnemyParty.Hide();
    }

    protected override void EndOpening()
    {
        base.EndOpening();
        EnemyParty.AppearAsync().Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Gives the wave's enemies their views.</summary>
    private IObservable<Unit> EnemyReady() => EnemyParty.InitializeAsync(BattleField.EnemyParty, FieldCamera, this);
}
