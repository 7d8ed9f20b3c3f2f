using System.Collections;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow.EffectScript;

/// <summary>Sends out lights that find their way to a target.</summary>
public sealed class HomingCreater : ScriptComponent
{
    private const float FrameSeconds = 0.0333f;

    /// <summary>A light for each strength.</summary>
    [Stored]
    public Homing[] Homing { get; set; } = [];

    [Stored]
    public SceneObject Target { get; set; } = null!;

    [Stored]
    public float HomingLifeTime { get; set; } = 0.5f;

    [Stored]
    public float Duration { get; set; } = 0.2f;

    [Stored]
    public int HomingNum { get; set; } = 5;

    [Stored]
    public int Type { get; set; }

    [Stored]
    public SceneObject? HitObject { get; set; }

    public bool IsFire { get; private set; }

    public void Shot()
    {
        IsFire = true;
        Observable.FromRoutine(FireHoming, this).Subscribe();
    }

    public void SetHoming()
    {
        var light = Homing[Type].SceneObject.Copy(Transform).GetComponent<Homing>()!;
        light.SetHitObject(HitObject);
        light.Fire(SceneObject, Target, HomingLifeTime);
    }

    /// <summary>Where the lights follow each other faster than the frames, several leave at once.</summary>
    private IEnumerator FireHoming()
    {
        var interval = Math.Max(Duration / HomingNum, FrameSeconds);
        var burst = interval > FrameSeconds ? 1 : Math.Max((int)(HomingNum / (Duration / FrameSeconds)), 1);
        for (var count = 0; count < HomingNum; count += burst)
        {
            for (var light = 0; light < burst; light++)
            {
                SetHoming();
            }

            yield return Observable.Timer(interval).ToWait();
        }

        IsFire = false;
    }
}

/// <summary>A light that swings out below its start and then flies to its target, wherever that goes.</summary>
public sealed class Homing : ScriptComponent
{
    public void SetHitObject(SceneObject? obj) => GetComponentInChildren<HitEvent>()?.SetObject(obj);

    public void Fire(SceneObject rootObject, SceneObject targetObject, float lifeTime)
    {
        Transform.SetParent(rootObject.Transform, keepWorldPlace: true);
        Transform.Position = rootObject.Transform.Position;
        Observable.FromRoutine(() => Move(targetObject.Transform, lifeTime), this).Subscribe();
    }

    /// <summary>A light whose screen is left doesn't wait for its return.</summary>
    protected override void OnDisabled() => Destroy(SceneObject);

    private IEnumerator Move(Transform target, float lifeTime)
    {
        var start = Transform.Position;
        var control = start + new Vector3(Chance.Range(-4f, 4f), -Chance.Range(3f, 4f), 0);
        for (var time = 0f; time < lifeTime; time += Time.DeltaTime)
        {
            var share = time / lifeTime;
            Transform.Position = Vector3.Lerp(Vector3.Lerp(start, control, share), Vector3.Lerp(control, target.Position, share), share) with { Z = 0 };
            yield return null;
        }

        Transform.Position = target.Position with { Z = 0 };
        GetComponentInChildren<HitEvent>()?.HitAction();
        yield return Observable.Timer(GetComponentInChildren<TrailRenderer>()!.Duration).ToWait();
        Destroy(SceneObject);
    }
}

/// <summary>Hands the moments of an animation on to another object's animator.</summary>
public sealed class HitEvent : ScriptComponent
{
    private SceneObject? hitObject;

    public void SetObject(SceneObject? obj) => hitObject = obj;

    public void HitAction() => hitObject.Alive()?.GetComponent<Animator>()!.SetTrigger("HitTrigger");

    public void FinishAction() => hitObject.Alive()?.GetComponent<Animator>()!.SetTrigger("FinishTrigger");
}
