namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>The position relative to the parent.</summary>
public class TweenLocalPosition : Vector3Tween<TweenLocalPosition>
{
    public override Vector3 value
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    /// <summary>Moves to a place in the plane of the parent, at z 0.</summary>
    public static TweenLocalPosition Add(SceneObject g, float duration, Vector2 to) => Add(g, duration, to.X, to.Y, 0);
}

public class TweenLocalScale : Vector3Tween<TweenLocalScale>
{
    public override Vector3 value
    {
        get => Transform.LocalScale;
        set => Transform.LocalScale = value;
    }
}

public class TweenWorldPosition : Vector3Tween<TweenWorldPosition>
{
    public override Vector3 value
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }
}

/// <summary>The size of a rectangle relative to its anchors.</summary>
public class TweenSizeDelta : Vector2Tween<TweenSizeDelta>
{
    public override Vector2 value
    {
        get => ((RectTransform)Transform).SizeDelta;
        set => ((RectTransform)Transform).SizeDelta = value;
    }
}
