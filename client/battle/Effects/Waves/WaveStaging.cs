using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>What the shows at the start of a wave have in common.</summary>
public abstract class WaveStaging(QuestBattleFieldPresenter fieldPresenter) : DisposableLogicBase
{
    public QuestBattleFieldPresenter FieldPresetenr => fieldPresenter;

    protected QuestBattleField BattleField => (QuestBattleField)fieldPresenter.Model;

    protected EnemyPartyPresenter EnemyParty => fieldPresenter.EnemyParty;

    protected PlayerPartyPresenter PlayerParty => fieldPresenter.PlayerParty;

    protected BattleBackground Background => fieldPresenter.Background;

    protected List<EnemyPresenter> Enemies => [.. EnemyParty.MemberPresenters.OfType<EnemyPresenter>().Where(static view => view.IsAlive)];

    /// <summary>A boss shows itself for the first time. One whose entrance is still to come is only heard.</summary>
    protected static IObservable<Unit> RoarAsync(EnemyPresenter boss)
    {
        boss.Member.PlayVoice(BattleVoice.BossAppearance, ignoreAffect: true);
        return boss.SceneObject.ActiveInHierarchy
            ? boss.Action!.PlayActionAndObserveActionEnd(EnemyActionState.Support.StateName(), updateAction: true)
            : Observable.ReturnUnit();
    }

    /// <summary>Who speaks in the episode before the wave, if there is one.</summary>
    protected EnemyPresenter? MainEnemyOf(QuestBattleWave wave) => Enemies.Find(view => view.Member.Position == wave.BeforeEpisode?.MainEnemyPosition);

    protected void PlayBossMusic() => BattleField.CurrentQuestBattleBgmNameSubject.OnNext(BattleField.Information.BossWaveBgmName);
}
