namespace Engine;

/// <summary>Where the picture of a canvas lies.</summary>
public enum CanvasMode
{
    /// <summary>Over everything that cameras draw.</summary>
    Overlay = 0,

    /// <summary>In front of one camera, filling its view.</summary>
    Camera = 1,

    /// <summary>In the world, like a sprite.</summary>
    World = 2,
}

/// <summary>
/// Draws the graphics below it, in the order of the tree. One canvas unit is one pixel of the game.
/// A canvas inside another is part of it, but can have a place of its own in the drawing order.
/// </summary>
[RequiresComponent(typeof(RectTransform))]
[SingleComponent]
public sealed class Canvas : Behaviour
{
    private Standing place;

    /// <summary>Only the outermost canvas decides.</summary>
    [Stored]
    public CanvasMode Mode
    {
        get;
        set
        {
            field = value;
            Place();
        }
    }

    /// <summary>Without one, a canvas in camera mode lies over everything.</summary>
    [Stored]
    public Camera? WorldCamera
    {
        get;
        set
        {
            field = value;
            Place();
        }
    }

    /// <summary>How far before the camera the canvas stands.</summary>
    [Stored]
    public float PlaneDistance { get; set; } = 100;

    /// <summary>The id of a sorting layer; <see cref="SortingLayers"/> knows them.</summary>
    [Stored]
    public int SortingLayerId { get; set; }

    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayerId);
        set => SortingLayerId = SortingLayers.IdOf(value);
    }

    [Stored]
    public int SortingOrder { get; set; }

    /// <summary>Lets a canvas inside another one use its own sorting layer and order; masks around it then don't cut it.</summary>
    [Stored]
    public bool OverrideSorting
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                SceneObject.MarkTreeChanged();
            }
        }
    }

    /// <summary>How many pixels of a sprite make one canvas unit, when the sprite has as many for one unit of the world.</summary>
    [Stored]
    public float ReferencePixelsPerUnit { get; set; } = 100;

    /// <summary>Pixels of the game for one canvas unit.</summary>
    [Stored]
    public float ScaleFactor
    {
        get;
        set
        {
            field = value;
            Place();
        }
    } = 1;

    public bool IsRootCanvas => SceneObject.Parent?.GetComponentInParent<Canvas>() is null;

    public Canvas RootCanvas => SceneObject.Parent?.GetComponentInParent<Canvas>()?.RootCanvas ?? this;

    /// <summary>The canvas whose sorting layer and order count here.</summary>
    internal Canvas Sorting => OverrideSorting ? this : SceneObject.Parent?.GetComponentInParent<Canvas>()?.Sorting ?? this;

    /// <summary>What the canvas is seen with; none if it lies over all cameras.</summary>
    public Camera? EventCamera => RootCanvas switch
    {
        { Mode: CanvasMode.Overlay } => null,
        { Mode: CanvasMode.World, WorldCamera: null } => Camera.Main,
        var root => root.WorldCamera.Alive(),
    };

    internal CanvasContents Contents => field ??= new(this);

    /// <summary>Rebuilds everything that has changed at once instead of before the next picture.</summary>
    public static void ForceUpdate() => Rebuilds.Run();

    /// <summary>Brings an outermost canvas to its place on the screen or before its camera, unless it stands there already.</summary>
    internal void Place()
    {
        if (!IsActiveAndEnabled || Mode == CanvasMode.World || !IsRootCanvas)
        {
            return;
        }

        var wanted = FindPlace();
        if (wanted != place)
        {
            place = wanted;
            var rectangle = (RectTransform)Transform;
            rectangle.Pivot = new(0.5f);
            rectangle.SizeDelta = wanted.Size;
            rectangle.LocalScale = new(wanted.Scale);
            rectangle.Rotation = wanted.Rotation;
            rectangle.Position = wanted.Center;
        }
    }

    internal bool IsSeenBy(View view) => (Mode, EventCamera) switch
    {
        (CanvasMode.World, _) => !ReferenceEquals(view, View.Overlay) && view.Layers.Contains(SceneObject.Layer),
        (_, { } camera) => camera.IsDrawing(view) && view.Layers.Contains(SceneObject.Layer),
        _ => ReferenceEquals(view, View.Overlay),
    };

    protected override void OnEnabled()
    {
        SceneObject.MarkTreeChanged();
        CanvasPainter.Add(this);
        place = default;
        Place();
    }

    protected override void OnDisabled()
    {
        SceneObject.MarkTreeChanged();
        CanvasPainter.Remove(this);
    }

    protected override void OnParentChanged()
    {
        place = default;
        Place();
    }

    private Standing FindPlace()
    {
        // What it stands in may be enlarged; the canvas is as large as ever.
        var enlarged = Transform.Parent?.LossyScale.Y is { } parentScale and not 0 ? parentScale : 1;
        if (EventCamera is not { } camera)
        {
            return new(new(Screen.Size / 2, 0), Quaternion.Identity, Screen.Size / ScaleFactor, ScaleFactor / enlarged);
        }

        var bottom = camera.ViewportToWorldPoint(new(0.5f, 0, PlaneDistance));
        var top = camera.ViewportToWorldPoint(new(0.5f, 1, PlaneDistance));
        var scale = ScaleFactor * Vector3.Distance(bottom, top) / camera.PixelSize.Y;
        return new((bottom + top) / 2, camera.Transform.Rotation, camera.PixelSize / ScaleFactor, scale / enlarged);
    }

    private readonly record struct Standing(Vector3 Center, Quaternion Rotation, Vector2 Size, float Scale);
}
