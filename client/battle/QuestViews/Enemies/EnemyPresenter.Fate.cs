using System.Collections;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

// How an enemy comes, falls and rises again.
public sealed partial class EnemyPresenter
{
    private const float SummonFadeSeconds = 0.2f;
    private const float SummonSeconds = 5;
    private const float RaiseSeconds = 1;
    private const float AfterLastActSeconds = 0.25f;
    private const float LastActSeconds = 3;
    private const float TrembleSeconds = 0.05f;
    private const float ReddenSeconds = 3;
    private const float ShrinkSeconds = 0.1f;

    private readonly SerialDisposable throes = new();

    private QuestBattleField? Quest => Member.BattleField as QuestBattleField;

    private DeadType Dead => Member.DeadStatus.Value.Dead;

    /// <summary>It escapes, or comes back without a word.</summary>
    private bool SkipsDeath => Member.EnemyDestructionType == EnemyDestructionType.Escape || (!Dead.IsCompleteDead() && Dead.IsReserveResurrectIgnoreEffect());

    private (string Effect, string Sound, float Seconds) Destruction => Member.EnemyDestructionType switch
    {
        EnemyDestructionType.Normal => ("VfxEnemyDestruction1", "SE_6000", 0.8f),
        EnemyDestructionType.Boss => ("VfxEnemyDestruction2", "SE_6001", 1.8f),
        EnemyDestructionType.StoryBoss => ("VfxEnemyDestruction3", "SE_6002", 3.5f),
        _ => throw new ArgumentException($"EnemyDestructionType:{Member.EnemyDestructionType}"),
    };

    public override IObservable<Unit> ShowSummonedAsync()
    {
        Member.IsVisible.Value = true;
        ObservableEasing.Linear(SummonFadeSeconds).StartWith(0).Subscribe(alpha => Actor.SetSkeletonColor(Color.White with { A = alpha })).AddTo(LifetimeDisposables);
        return Action.SummonedObserveActionEnd().Merge(Observable.Timer(SummonSeconds).ToUnit()).Take(1)
            .Do(_ => Member.IsFieldUIVisibleForSelf.Value = !Member.IsDead);
    }

    public override void ShowDeadImmediate()
    {
        throes.Disposable = null;
        if (Dead.IsCompleteDead() || !SkipsDeath)
        {
            SwitchActorVisible(false);
            Member.IsFieldUIVisibleForSelf.Value = false;
        }
    }

    protected override void ShowResurrectImmediate()
    {
        Stand();
        EndDeathAura();
    }

    protected override void ShowDyingActionImmediate()
    {
        Action.IsWaitingSkill = true;
        Stand();
    }

    protected override IObservable<Unit> ShowInModeInvocationAsync() => Observable.ReturnUnit();

    protected override IObservable<Unit> ShowDyingActionAsync() => Play(BattleEffectAssets.Enemy("VfxDeathAura"))
        .Do(aura => DyingEffect = aura)
        .SelectMany(_ => Member.DeadStatus.Select(static status => status.Dead.IsCompleteDead()).WhenTrue())
        .Do(_ => EndDeathAura());

    protected override IObservable<Unit> ShowResurrectAsync() => Play(BattleEffectAssets.Common("VfxRaise"))
        .SelectMany(static effect => WaitForMoment(effect, RaiseSeconds))
        .Do(_ => ShowResurrectImmediate())
        .SelectMany(_ => base.ShowResurrectAsync());

    protected override IObservable<Unit> ShowDeadAsync() => Observable.FromRoutine(ShowDeadCore, this);

    private IObservable<EffectWrapper> Play(QuorinDynamicAsset<SceneObject> asset) => CreateVisualEffect(asset, flip: false).Do(static effect => effect.Show());

    private void Stand()
    {
        throes.Disposable = null;
        SwitchActorVisible(true);
        Member.IsFieldUIVisibleForSelf.Value = true;
        Actor.SetSkeletonColor(Color.White);
        Transform.LocalScale = ownScale;
        Action.Default(true);
    }

    private IEnumerator ShowDeadCore()
    {
        var wave = Quest?.CurrentWave.Value;
        if (wave is { IsLastWave: true } && wave.Bosses.All(static boss => boss.DeadStatus.Value.Dead.IsCompleteDead()))
        {
            Quest!.DestroyLastEnemy();
        }

        if (SkipsDeath)
        {
            yield break;
        }

        Member.IsFieldUIVisibleForSelf.Value = false;
        if (wave?.AfterEpisode?.MainEnemyPosition == Member.Position)
        {
            // It still has something to say.
            yield return DropAsync().ToWait();
            yield break;
        }

        if (Member.ExecutingDyingAction)
        {
            yield return Member.IsExecutingSkill.Not().WhenTrue().Delay(AfterLastActSeconds)
                .Merge(Observable.Timer(LastActSeconds).ToUnit())
                .Merge(BossFalls())
                .Take(1)
                .ToWait();
        }

        yield return DestroyAsync().ToWait();
        yield return DropAsync().ToWait();
        ShowDeadImmediate();
    }

    /// <summary>Nobody waits for a follower's last act once a boss has fallen.</summary>
    private IObservable<Unit> BossFalls() => Member.BattleField.AllMembers().OfType<Enemy>()
        .Where(enemy => enemy != Member && !enemy.IsFriendlyMember && enemy.EnemyType.IsBoss())
        .Select(static boss => boss.DeadStatus.Select(static status => status.Dead.IsCompleteDead()).WhenTrue())
        .Merge();

    /// <summary>Gives its value when the figure has vanished.</summary>
    private IObservable<Unit> DestroyAsync()
    {
        var (asset, sound, seconds) = Destruction;
        return Play(BattleEffectAssets.Enemy(asset)).SelectMany(effect =>
        {
            Member.PlayVoice(Quest is not null && Member.EnemyType.IsBoss() ? BattleVoice.BossDefeat : BattleVoice.Dead);
            SolvaneAudioPlayer.SE.Play(sound);
            Action.PlayAction(EnemyActionState.DamageStop, updateAction: true);
            throes.Disposable = Tremble().AddTo(LifetimeDisposables);
            var moment = effect.Value.GetComponentInChildren<EnemyDestructionAnimationTrigger>(true)?.InvisibleEnemyAsObservable ?? Observable.Never<Unit>();
            return moment.Merge(Observable.Timer(seconds).ToUnit()).Take(1);
        }).Do(_ => Vanish());
    }

    /// <summary>Shakes and turns red, the great ones slowly.</summary>
    private IDisposable Tremble()
    {
        var (x, reach, start) = (Transform.LocalPosition.X, Transform.LocalScale.X / 10, Time.Now);
        var isSlow = Member.EnemyDestructionType != EnemyDestructionType.Normal;
        return Observable.EveryUpdate().DoOnCancel(() => this.Alive()?.Transform.PositionLocal(x)).Subscribe(_ =>
        {
            var seconds = (float)(Time.Now - start);
            Transform.PositionLocal(x - (reach * MathF.Sin(seconds / TrembleSeconds * MathF.PI)));
            Actor.SetSkeletonColor(Color.Lerp(Color.White, new Color(1, 0, 0), isSlow ? Math.Min(1, seconds / ReddenSeconds) : 1));
        });
    }

    private void Vanish()
    {
        if (Member.EnemyDestructionType == EnemyDestructionType.Boss)
        {
            throes.Disposable = ObservableEasing.Linear(ShrinkSeconds)
                .Subscribe(progress => Transform.ScaleLocal(x: ownScale.X * (1 - progress)), () => SwitchActorVisible(false)).AddTo(LifetimeDisposables);
        }
        else
        {
            throes.Disposable = null;
            SwitchActorVisible(false);
        }

        if (Dead.IsCompleteDead() && Member is { IsLastWave: true, EnemyType: EnemyType.Boss, DeadChainCount: > 1 })
        {
            (FieldPresenter as QuestBattleFieldPresenter)?.FrontEffect.PlayChainFinish(Member.DeadChainCount);
        }
    }
}
