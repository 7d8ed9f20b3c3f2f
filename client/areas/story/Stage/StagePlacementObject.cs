using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>Anything that stands on the stage.</summary>
public abstract class StagePlacementObject : ScriptComponent
{
    /// <summary>The stage has 71 pixels to a unit where pictures have 100.</summary>
    public static readonly Vector3 BaseScale = new(100 / 71f, 100 / 71f, 1);

    private static readonly Color Dimmed = new(0.6f, 0.6f, 0.6f, 1);

    public string ObjectName { get; private set; } = "";

    /// <summary>None once it is removed.</summary>
    public StageLayer? ParentLayer { get; private set; }

    public ReactiveProperty<bool> Visible { get; } = new(true);

    /// <summary>Ranks it within its layer.</summary>
    public ReactiveProperty<int> Order { get; } = new(0);

    /// <summary>False dims it while another speaks.</summary>
    public ReactiveProperty<bool> IsActive { get; } = new(true);

    public ReactiveProperty<bool> IsHorizontalFlipped { get; } = new(false);

    public ReactiveProperty<StageObjectPosition> Position { get; } = new(StageObjectPosition.Center);

    public ReactiveProperty<Vector3> CalculatedScale { get; } = new(BaseScale);

    public Vector3 ObjectScale
    {
        get;
        set => CalculatedScale.Value = (field = value) * BaseScale;
    } = Vector3.One;

    public Renderer? Renderer => GetComponent<Renderer>();

    public int SortingOrder
    {
        get => Renderer?.SortingOrder ?? 0;
        set => Renderer?.SortingOrder = value;
    }

    public virtual float Width => GetRectangle().Size.X;

    public virtual float Height => GetRectangle().Size.Y;

    public abstract float Alpha { get; set; }

    public virtual void Initialize(StageLayer parentLayer, string name)
    {
        (ObjectName, SceneObject.Name, ParentLayer) = (name, $"Object: {name}", parentLayer);
        Visible.Subscribe(SceneObject.SetActive).AddTo(this);
        Order.Subscribe(_ => parentLayer.StageService.UpdateOrder()).AddTo(this);
        IsHorizontalFlipped.Subscribe(_ => Scale(Transform.LocalScale)).AddTo(this);
        Transform.SetParent(parentLayer.Transform, keepWorldPlace: false);
        Solvane.Tools.QuorinUtility.SetLayer(parentLayer.SceneObject, SceneObject, setChildLayer: true);
        parentLayer.PlacedObjects.Add(this);
    }

    public virtual StageObjectRectangle GetRectangle() => Renderer is { } renderer ? StageObjectRectangle.CreateFromRenderer(renderer) : default;

    /// <summary>Those who stand on the left look to the right.</summary>
    public void SetHorizontalPosition(StageObjectPosition position) => Transform.LocalPosition = Transform.LocalPosition with { X = TurnTo(position) };

    public IObservable<Unit> SetHorizontalPositionAsync(StageObjectPosition position, float movingDuration)
    {
        if (movingDuration == 0)
        {
            SetHorizontalPosition(position);
            return Observable.ReturnUnit();
        }

        return LocalXTween.Add(SceneObject, movingDuration, TurnTo(position)).SetEasing(Easing.Of(EasingFamily.Cubic, EasingSide.InOut)).OnCompletion();
    }

    public void Remove(bool removeFromLayer)
    {
        if (removeFromLayer)
        {
            ParentLayer.Alive()?.PlacedObjects.Remove(this);
        }

        ParentLayer = null;
        Destroy(SceneObject);
    }

    /// <summary>For things of the world, which follow the stage's scale and its highlight.</summary>
    protected void BindLook(Action<Color> paint)
    {
        CalculatedScale.Subscribe(Scale).AddTo(this);
        IsActive.Subscribe(isActive => paint(isActive ? Color.White : Dimmed)).AddTo(this);
    }

    private void Scale(Vector3 scale) => Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, IsHorizontalFlipped.Value ? -1 : 1) };

    private float TurnTo(StageObjectPosition position)
    {
        (IsHorizontalFlipped.Value, Position.Value) = (position.IsLeft, position);
        return ParentLayer!.Width / 2 * position.Horizontal;
    }
}
