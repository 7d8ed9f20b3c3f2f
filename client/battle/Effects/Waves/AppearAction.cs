/*
 * Brings an enemy into view by a summoning effect or by a slide. Both methods move or flatten the
 * enemy as soon as they are called, then return a stream that EndWith reduces to one value, the
 * enemy itself. A failure or a missing end signal therefore can't hold up a caller that waits for
 * several entrances together.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The entrances of an enemy. Each begins at once, and gives the enemy's view when it is over or has taken too long.</summary>
public static class AppearAction
{
    public const float AppearTimeoutSeconds = 3;

    private const float GrowSeconds = 0.2f;
    private const float SlideSeconds = 0.15f;

    /// <summary>It grows out of a circle.</summary>
    public static IObservable<EnemyPresenter> SummonAppear(EnemyPresenter enemyPresenter)
    {
        // Kept before the height becomes 0, because Grow needs it as its target.
        var scale = enemyPresenter.Transform.LocalScale;
        enemyPresenter.Transform.LocalScale = scale with { Y = 0 };
        return enemyPresenter.CreateVisualEffect(BattleEffectAssets.Enemy("VfxSummonEnemy"), flip: true)
            .SelectMany(effect =>
            {
                effect.Show();
                var moment = effect.Value.GetComponentInChildren<GeneralSingleAnimationTrigger>()?.TriggeredAsObservable ?? Observable.ReturnUnit();
                // Growth starts at the trigger, at once if the effect has none, or after 3 seconds
                // if it stays silent. The subscription hangs on the enemy and not on the returned
                // stream, so the enemy still grows when the entrance has already timed out.
                moment.Amb(Observable.Timer(AppearTimeoutSeconds).ToUnit()).Take(1).Subscribe(_ => Grow(enemyPresenter, scale.Y)).AddTo(enemyPresenter);
                return effect.Value.EndEffectAsObservable().ToUnit();
            })
            .EndWith(enemyPresenter);
    }

    /// <summary>It slides in from the left.</summary>
    public static IObservable<EnemyPresenter> RunAppear(EnemyPresenter enemyPresenter, float slideSize)
    {
        var home = enemyPresenter.Transform.LocalPosition;
        enemyPresenter.Transform.LocalPosition = home with { X = home.X - slideSize };
        return LocalXTween.Add(enemyPresenter.SceneObject, SlideSeconds, home.X).OnCompleteAsObservable()
            .Do(static _ => SolvaneAudioPlayer.SE.Play("SE_6014"))
            .EndWith(enemyPresenter);
    }

    private static void Grow(EnemyPresenter enemy, float toScale)
    {
        ScaleYTween.Add(enemy.SceneObject, GrowSeconds, toScale);
        SolvaneAudioPlayer.SE.Play("SE_6015", 0.5f);
        // Shown as the growth begins, without waiting for the tween.
        enemy.Member.IsFieldUIVisibleForSelf.Value = true;
    }

    /// <summary>
    /// An error is logged and counts as the end. Take(1) then lets the first of end and timeout
    /// through, so an entrance that completes without a value still ends after 3 seconds.
    /// </summary>
    private static IObservable<EnemyPresenter> EndWith(this IObservable<Unit> entrance, EnemyPresenter enemy) => entrance
        .Catch(static (Exception error) =>
        {
            Log.Exception(error);
            return Observable.ReturnUnit();
        })
        .Merge(Observable.Timer(AppearTimeoutSeconds).ToUnit())
        .Take(1)
        .Select(_ => enemy);
}
