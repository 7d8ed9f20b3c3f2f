namespace Solvane.Quorin.Features.Loading;

/// <summary>Small signs over pictures that are still on their way, used again and again.</summary>
public sealed class LoadingIndicatorPool
{
    /// <summary>How much of the picture's shorter side an indicator takes at most.</summary>
    private const float LargestShare = 0.6f;

    private readonly Stack<SceneObject> blankIndicators = new();
    private readonly SceneObject template = Resources.Load<SceneObject>("Prefabs/Loadings/LoadingIndicator")!;
    private SceneObject? root;

    public static LoadingIndicatorPool Instance => field ??= new();

    private SceneObject Root
    {
        get
        {
            if (root.Alive() is null)
            {
                root = new("LoadingIndicatorPool");
                root.SetActive(false);
                SceneManager.KeepAlive(root);
            }

            return root!;
        }
    }

    /// <summary>Puts an indicator into the middle of a picture until the result is disposed.</summary>
    public LoadingIndicator Take(RectTransform place)
    {
        var indicator = TakeBlank() ?? template.Copy();
        var transform = (RectTransform)indicator.Transform;
        transform.SetParent(place, keepWorldPlace: false);
        transform.AnchorMin = transform.AnchorMax = new(0.5f);
        transform.AnchoredPosition = Vector2.Zero;
        transform.LocalScale = new(MathF.Min(1, LargestShare * MathF.Min(place.Rect.Width, place.Rect.Height) / transform.SizeDelta.X));
        return new(indicator, Return);
    }

    /// <summary>Those that were destroyed with their scene are forgotten.</summary>
    private SceneObject? TakeBlank()
    {
        while (blankIndicators.TryPop(out var indicator))
        {
            if (indicator.IsAlive)
            {
                return indicator;
            }
        }

        return null;
    }

    private void Return(SceneObject indicator)
    {
        indicator.Transform.SetParent(Root.Transform, keepWorldPlace: false);
        blankIndicators.Push(indicator);
    }
}

/// <summary>An indicator in use.</summary>
public sealed class LoadingIndicator(SceneObject indicator, Action<SceneObject> returnToPool) : IDisposable
{
    public SceneObject? Indicator { get; private set; } = indicator;

    public void Dispose()
    {
        if (Indicator.Alive() is { } taken)
        {
            returnToPool(taken);
        }

        Indicator = null;
    }
}
