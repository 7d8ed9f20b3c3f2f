using Solvane.Quorin;
using Solvane.Quorin.Features.Effect;

/// <summary>Plays a small effect over everything wherever the player taps, and a trail of others while the finger moves fast.</summary>
public class TouchEffectManager : ScriptComponent
{
    private Camera? overlapCamera;
    private EffectPool touchEffects = null!;
    private EffectPool dragEffects = null!;
    private int? finger;
    private Vector2 prevPosition;

    [Stored]
    public EffectController TouchEffect { get; set; } = null!;

    [Stored]
    public EffectController DragEffect { get; set; } = null!;

    /// <summary>How far the finger must move in one frame to leave a trail, in pixels.</summary>
    [Stored]
    public float IntervalDistance { get; set; } = 8;

    /// <summary>Without a camera for the topmost layer there are no effects.</summary>
    public void Initialize()
    {
        overlapCamera = Camera.All.FirstOrDefault(static camera => camera.CullingMask.Contains((int)Layer.Overlap));
        touchEffects = new(TouchEffect, "TouchEffects", this);
        dragEffects = new(DragEffect, "DragEffects", this);
    }

    protected override void OnUpdate()
    {
        if (overlapCamera.Alive() is not { } camera)
        {
            return;
        }

        foreach (var touch in Input.Touches)
        {
            HandleTouch(touch, camera);
        }
    }

    /// <summary>Follows the first finger only.</summary>
    private void HandleTouch(Touch touch, Camera camera)
    {
        finger ??= touch.FingerId;
        if (touch.FingerId != finger)
        {
            return;
        }

        if (touch.Phase == TouchPhase.Began)
        {
            touchEffects.Play(camera, touch.Position);
        }
        else if (touch.Phase == TouchPhase.Moved && Vector2.Distance(prevPosition, touch.Position) > IntervalDistance)
        {
            dragEffects.Play(camera, touch.Position);
        }

        prevPosition = touch.Position;
        finger = touch.IsOver ? null : finger;
    }

    /// <summary>Keeps effects that have ended to play them again.</summary>
    private sealed class EffectPool(EffectController template, string name, TouchEffectManager owner)
    {
        private readonly Queue<EffectController> cachedEffects = new();
        private readonly SceneObject root = CreateRoot(name, owner);

        public void Play(Camera camera, Vector2 screenPosition)
        {
            var effect = cachedEffects.TryDequeue(out var cached) ? cached : Create();
            var place = camera.ScreenToWorldPoint(new(screenPosition, 0));
            effect.Transform.Position = new(place.X, place.Y, 0);
            effect.Play();
        }

        private static SceneObject CreateRoot(string name, TouchEffectManager owner)
        {
            var root = new SceneObject(name);
            root.Transform.SetParent(owner.Transform, keepWorldPlace: false);
            return root;
        }

        private EffectController Create()
        {
            var effect = template.Copy(root.Transform);
            effect.EndActionType = EffectEndActionType.Deactivate;
            effect.SetLayer((int)Layer.Overlap);
            effect.EndEffectAsObservable().Subscribe(cachedEffects.Enqueue).AddTo(owner);
            return effect;
        }
    }
}
