namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>The alpha of the canvas group on the same object.</summary>
public class TweenCanvasGroupAlpha : FloatTween<TweenCanvasGroupAlpha>
{
    private CanvasGroup? group;

    public override float value
    {
        get => GetCanvasGroup().Alpha;
        set => GetCanvasGroup().Alpha = value;
    }

    protected CanvasGroup GetCanvasGroup() => group.Alive() ?? (group = GetComponent<CanvasGroup>()!);
}

/// <summary>The alpha of the canvas renderer on the same object.</summary>
public class TweenCanvasRendererAlpha : FloatTween<TweenCanvasRendererAlpha>
{
    public override float value
    {
        get => CanvasRenderer.Alpha;
        set => CanvasRenderer.Alpha = value;
    }

    protected CanvasRenderer CanvasRenderer => field.Alive() ?? (field = GetComponent<CanvasRenderer>()!);
}

/// <summary>The colour of the canvas renderer on the same object.</summary>
public class TweenCanvasRendererColor : ColorTween<TweenCanvasRendererColor>
{
    protected override Color Color
    {
        get => CanvasRenderer.Color;
        set => CanvasRenderer.Color = value;
    }

    protected CanvasRenderer CanvasRenderer => field.Alive() ?? (field = GetComponent<CanvasRenderer>()!);
}

/// <summary>The alpha of the sprite on the same object; its other colours stay.</summary>
public class TweenSpriteRendererAlpha : FloatTween<TweenSpriteRendererAlpha>
{
    public override float value
    {
        get => SpriteRenderer.Color.A;
        set => SpriteRenderer.Color = SpriteRenderer.Color.WithAlpha(value);
    }

    protected SpriteRenderer SpriteRenderer => field.Alive() ?? (field = GetComponent<SpriteRenderer>()!);
}

/// <summary>How much of the world the camera on the same object sees.</summary>
public class TweenOrthographicSize : FloatTween<TweenOrthographicSize>
{
    public override float value
    {
        get => Camera.OrthographicSize;
        set => Camera.OrthographicSize = value;
    }

    protected Camera Camera => field ??= GetComponent<Camera>()!;
}

/// <summary>How far the scroll view on the same object is scrolled, from 0 to 1.</summary>
public class TweenHorizontalNormalizedPosition : FloatTween<TweenHorizontalNormalizedPosition>
{
    public override float value
    {
        get => ScrollRect.HorizontalNormalizedPosition;
        set => ScrollRect.HorizontalNormalizedPosition = value;
    }

    protected ScrollRect ScrollRect => field ??= GetComponent<ScrollRect>()!;
}

/// <inheritdoc cref="TweenHorizontalNormalizedPosition"/>
public class TweenVerticalNormalizedPosition : FloatTween<TweenVerticalNormalizedPosition>
{
    public override float value
    {
        get => ScrollRect.VerticalNormalizedPosition;
        set => ScrollRect.VerticalNormalizedPosition = value;
    }

    protected ScrollRect ScrollRect => field ??= GetComponent<ScrollRect>()!;
}
