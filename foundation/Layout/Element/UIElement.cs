using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// The base of everything that the layout places. An element says how much room it wants (measure), is given some
/// (arrange) and puts its rectangle there (convert). Changing one of its settings renews the layout once, at the end
/// of the frame. An element shows and hides its object by <see cref="Visibility"/>; the object's own active flag in a
/// content file doesn't last.
/// </summary>
public partial class UIElement : UIComponentBase, ILayoutable, IObserver<Length>, IObserver<Thickness>, IObserver<Size>,
    IObserver<Point>, IObserver<Rectangle>, IObserver<Vector>, IObserver<HorizontalAlignment>, IObserver<VerticalAlignment>,
    IObserver<Orientation>, IObserver<Stretch>, IObserver<StretchDirection>, IObserver<ScrollBarVisibility>, IObserver<Visibility>
{
    private static readonly Logger Logger = new("TalUI." + nameof(UIElement));

    private Visibility? previousVisibility;
    private bool isInitialized;
    private UISystem? uiSystem;
    private UIElement? visualParent;

    [Stored]
    public VisibilityReactiveProperty Visibility { get; } = new(UI.Visibility.Visible);

    /// <summary>Automatic unless set.</summary>
    [Stored]
    public FiniteLengthReactiveProperty Width { get; } = new(Length.Auto);

    /// <summary>Automatic unless set.</summary>
    [Stored]
    public FiniteLengthReactiveProperty Height { get; } = new(Length.Auto);

    /// <summary>Wins over the largest width.</summary>
    [Stored]
    public BoundedLengthReactiveProperty MinWidth { get; } = new(Length.RelativeZero);

    [Stored]
    public InfiniteLengthReactiveProperty MaxWidth { get; } = new(Length.PositiveInfinity);

    /// <summary>Wins over the largest height.</summary>
    [Stored]
    public BoundedLengthReactiveProperty MinHeight { get; } = new(Length.RelativeZero);

    [Stored]
    public InfiniteLengthReactiveProperty MaxHeight { get; } = new(Length.PositiveInfinity);

    [Stored]
    public ThicknessReactiveProperty Margin { get; } = new(Thickness.RelativeZero);

    [Stored]
    public HorizontalAlignmentReactiveProperty HorizontalAlignment { get; } = new(UI.HorizontalAlignment.Stretch);

    [Stored]
    public VerticalAlignmentReactiveProperty VerticalAlignment { get; } = new(UI.VerticalAlignment.Stretch);

    /// <summary>The point about which the element scales and turns, in shares of its size; (0, 1) is the top left corner.</summary>
    [Stored]
    public VectorReactiveProperty Pivot { get; } = new(new(0.5f, 0.5f));

    /// <summary>Magnifies what the element itself draws, such as letters and borders. Its place and its children stay as they are.</summary>
    [Stored]
    public VectorReactiveProperty Scale { get; } = new(Vector.One);

    /// <summary>The room asked for by the last measure, margins included.</summary>
    [ExcludeFromStyle]
    public SizeReactiveProperty DesiredSize { get; } = new(Size.Zero);

    /// <summary>The size given by the last arrange, margins excluded.</summary>
    [ExcludeFromStyle]
    public SizeReactiveProperty RenderSize { get; } = new(Size.Zero);

    Visibility ILayoutable.Visibility => Visibility.Value;

    /// <summary>The element on the parent object. An ordinary object in between cuts the layout.</summary>
    public UIElement? VisualParent => visualParent.Alive() ?? (visualParent = Transform.Parent?.GetComponent<UIElement>());

    /// <summary>The root of the layout tree.</summary>
    public UISystem? UISystem => GetUISystem();

    /// <summary>False for elements whose rectangle belongs to something else; the layout then leaves it alone.</summary>
    protected virtual bool CanDriveRectTransform => true;

    /// <summary>Creates an object with an element below a parent; it is named after the element's class unless told otherwise.</summary>
    public static T Create<T>(SceneObject parent, string? name)
        where T : UIElement
    {
        var created = new SceneObject(name ?? typeof(T).Name, typeof(RectTransform), typeof(CanvasRenderer));
        created.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        return created.AddComponent<T>();
    }

    public virtual void Show() => SceneObject.SetActive(true);

    public virtual void Hide() => SceneObject.SetActive(false);

    /// <summary>Reads the place in the tree anew, after the object moved.</summary>
    public void ForceChangeVisualParent()
    {
        uiSystem = null;
        if (Transform.Parent is { } parent)
        {
            visualParent = parent.GetComponent<UIElement>();
        }
    }

    public virtual UISystem? GetUISystem() => uiSystem.Alive() ?? (uiSystem = VisualParent?.GetUISystem());

    protected override void OnAwake()
    {
        base.OnAwake();
        if (!IsDisposed)
        {
            InitializeProperty();
        }
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        PropageteLayoutDirty();
    }

    protected override void OnParentChanged()
    {
        base.OnParentChanged();
        if (IsDisposed)
        {
            return;
        }

        // An ancestor may have moved to another root, and a rectangle that moves keeps its place in the world.
        uiSystem = null;
        ConvertDirty = true;
        if (visualParent is null || !ReferenceEquals(visualParent.Transform, Transform.Parent))
        {
            ForceChangeVisualParent();
        }

        PropageteLayoutDirty();
    }

    /// <summary>Subscribes to the element's own properties, once; also for elements that are laid out before they wake.</summary>
    protected virtual void InitializePropertyCore()
    {
    }

    private void InitializeProperty()
    {
        if (!isInitialized)
        {
            isInitialized = true;
            ObserveProperties();
        }
    }

    private void ObserveProperties()
    {
        Width.SubscribeAndForget(this);
        Height.SubscribeAndForget(this);
        MinWidth.SubscribeAndForget(this);
        MaxWidth.SubscribeAndForget(this);
        MinHeight.SubscribeAndForget(this);
        MaxHeight.SubscribeAndForget(this);
        Margin.SubscribeAndForget(this);
        HorizontalAlignment.SubscribeAndForget(this);
        VerticalAlignment.SubscribeAndForget(this);
        Visibility.SubscribeAndForget(this);
        RenderSize.SubscribeAndForget(this);
        Pivot.SubscribeAndForget(this);
        Scale.SubscribeAndForget(this);
        InitializePropertyCore();
    }
}
