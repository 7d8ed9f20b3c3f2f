/*
 * Sends a stream of sparks from one object to another. HomingDrainCreater.Shot spreads the
 * launches over a duration, and SetHoming puts each spark at the start, plays its effect and calls
 * Fire. From there each HomingDrain flies by its own routine, which aims at the target's current
 * position and later ends the effect.
 */
using System.Collections;
using Solvane.Quorin.Areas.Character.Presenters.Grow.EffectScript;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters.Effect;

/// <summary>One spark of a stream, which flies to its target on a curve of its own.</summary>
public sealed class HomingDrain : ScriptComponent
{
    /// <summary>Seconds of flight.</summary>
    [Stored]
    private float lifeTime = 0.2f;

    /// <summary>Seconds from its arrival until it is ended, if it hasn't ended by itself.</summary>
    [Stored]
    private float traillLifeTime = 10;

    public void SetHitObject(SceneObject? hitObject) => GetComponentInChildren<HitEvent>()?.SetObject(hitObject);

    public void Fire(SceneObject _rObj, SceneObject _tObj)
    {
        Transform.Position = _rObj.Transform.Position;
        Transform.SetParent(_rObj.Transform);
        // A spark that is fired again drops its former flight, or two routines would move it at
        // once.
        StopAllRoutines();
        StartRoutine(Move(_tObj.Transform));
    }

    private IEnumerator Move(Transform target)
    {
        var start = Transform.Position.AsVector2();
        // The random bend point, up to 1.5 to either side and 2 up or down, gives each spark its
        // own curve.
        var bend = start + new Vector2(Chance.Range(-1.5f, 1.5f), -Chance.Range(-2f, 2f));
        // If the target goes away, the spark stays where it is and is still ended after the wait
        // below. The share is taken before time advances: with a flight of 0.2 seconds and frames
        // of 0.06, the shares are 0, 0.3 and 0.6, and the fourth step lands on the target.
        for (var time = 0f; target.IsAlive;)
        {
            var (share, end) = (time / lifeTime, target.Position.AsVector2());
            time += Time.DeltaTime;
            if (time >= lifeTime)
            {
                Transform.Position = new(end, 0);
                break;
            }

            // A quadratic curve made of nested Lerps. Halfway, the bend point counts for half and
            // the two ends for a quarter each.
            Transform.Position = new(Vector2.Lerp(Vector2.Lerp(start, bend, share), Vector2.Lerp(bend, end, share), share), 0);
            yield return null;
        }

        yield return Wait.Seconds(traillLifeTime);
        GetComponent<EffectController>()!.ForceEnd();
    }
}

/// <summary>Launches the sparks of a stream one after another, from where it stands.</summary>
public sealed class HomingDrainCreater : ScriptComponent
{
    private const float ShortestInterval = 0.0333f;

    /// <summary>Where the sparks arrive.</summary>
    [Stored]
    public SceneObject target { get; set; } = null!;

    /// <summary>Its animator hears of each hit.</summary>
    [Stored]
    public SceneObject? HitObject { get; set; }

    /// <summary>
    /// Stays true until the wait after the last group is over; sparks may still be in flight then.
    /// </summary>
    public bool isFire { get; private set; }

    public void Shot(HomingDrain[] homings, float duration)
    {
        isFire = true;
        StartRoutine(FireHoming(homings, duration));
    }

    public void SetHoming(HomingDrain homing)
    {
        homing.SetHitObject(HitObject);
        homing.Transform.Position = Transform.Position;
        homing.GetComponent<EffectController>()!.Play();
        homing.Fire(SceneObject, target);
    }

    private IEnumerator FireHoming(HomingDrain[] homings, float duration)
    {
        var interval = duration / Math.Max(1, homings.Length);
        // Launches closer together than the shortest interval are bundled. 10 sparks in 1 second
        // start singly every 0.1 seconds; 100 sparks would need 0.01, so 3 start together every
        // 0.0333. A duration of 0 launches them all at once, and an empty array launches nothing.
        var burst = interval > ShortestInterval ? 1 : (int)Math.Clamp(ShortestInterval / interval, 1, Math.Max(1, homings.Length));
        foreach (var group in homings.Chunk(burst))
        {
            Array.ForEach(group, SetHoming);
            yield return Wait.Seconds(Math.Max(interval, ShortestInterval));
        }

        isFire = false;
    }
}
