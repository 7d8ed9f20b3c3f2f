/*
 * Puts an enemy party on the opposite side of the colosseum arena. The enemies don't run in with
 * the player: the base hides them before the zoom and lets them appear after it.
 */
using Solvane.Quorin.Areas.Battle.Presenters.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;

namespace Solvane.Quorin.Areas.Battle.Presenters.Colosseum.EnemyBattle;

public sealed class ColosseumEnemyBattleFieldPresenter : ColosseumBattleFieldPresenterBase<ColosseumEnemyBattleField, ColosseumEnemyBattleFrameResponse>
{
    [Stored]
    public EnemyPartyPresenter EnemyParty { get; private set; } = null!;

    protected override IObservable<Unit> InitializeOpponentsAsync()
    {
        AddParty(EnemyParty);
        // The wave starts only when the party's views are there, and the arena counts as built
        // only after both.
        return EnemyParty.InitializeAsync(BattleField.Enemies, FieldCamera, this).SelectMany(_ => BattleField.Enemies.OnWaveStart());
    }

    protected override void HideOpponents() => EnemyParty.Hide();

    protected override IObservable<Unit> AppearOpponentsAsync() => EnemyParty.AppearAsync();
}
