using System.Runtime.InteropServices;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// A panel for long lists. It places one record for each item and has real child elements only for those in view: whoever
/// drives the list assigns the children to records and hears by <see cref="LineLengths"/> where the lines are. Without
/// records it places its children like the plain panel of its kind.
/// </summary>
public abstract class VirtualizedPanelBase : PanelBase, IObserver<bool>, IObserver<int?>
{
    private readonly ReactiveProperty<float[]> lineLengths = new([]);
    private readonly List<ILayoutable> mixedChildren = [];
    private readonly HashSet<int> claimed = [];
    private bool isParentTold;

    /// <summary>One record for each item.</summary>
    public ReactiveCollection<VirtualUIElement> VirtualChildren { get; set; } = [];

    /// <summary>The way in which the list scrolls.</summary>
    public abstract IReadOnlyReactiveProperty<Orientation> VirtuallizeOrientation { get; }

    /// <summary>How long each line is in the way in which the list scrolls; told only when that changes.</summary>
    public IReadOnlyReactiveProperty<float[]> LineLengths => lineLengths;

    /// <summary>The children and records as <see cref="GetMixedChildren"/> last found them.</summary>
    private protected ReadOnlySpan<ILayoutable> MixedChildren => CollectionsMarshal.AsSpan(mixedChildren);

    /// <summary>
    /// A call from a child or a record stays in the panel, since it alone lays them out anew; others reach the parents once.
    /// </summary>
    public override void InvalidateMeasure(InvalidateOptions options)
    {
        var wasDirty = MeasureDirty && ArrangeDirty;
        isParentTold &= wasDirty;
        MeasureDirty = ArrangeDirty = true;
        if (isParentTold || options.HasFlag(InvalidateOptions.Recursive))
        {
            return;
        }

        isParentTold = true;
        VisualParent?.InvalidateMeasure(InvalidateOptions.Recursive);
    }

    /// <summary>Measures a sample item as if it were a child, to learn how large new records will be. Zero before the first layout.</summary>
    public Size GetDesiredSize(UIElement target)
    {
        if (AvailableSize is not { } available || LastMeasureContext is not { } context)
        {
            return Size.Zero;
        }

        var parent = target.Transform.Parent;
        Move(target, Transform);
        target.Measure(GetChildConstraint(available), context);
        Move(target, parent);
        return target.DesiredSize.Value;
    }

    /// <summary>Lays out the panel at once, in the room it had last, after records were assigned anew.</summary>
    public void LayoutChildren()
    {
        if (AvailableSize is not { } available || FinalRect is not { } finalRect
            || LastMeasureContext is not { } measureContext || LastArrangeContext is not { } arrangeContext)
        {
            return;
        }

        var wish = (DesiredSize.Value, UnclippedDesiredSize);
        Measure(available, measureContext);
        Arrange(finalRect, arrangeContext);
        ConvertForChildren(new(false, Vector.One));
        if (wish != (DesiredSize.Value, UnclippedDesiredSize))
        {
            // Items turned out larger or smaller than was thought, and the end of the list must stay within reach.
            VisualParent?.InvalidateMeasure(InvalidateOptions.Recursive);
        }
    }

    /// <summary>What changes inside an item reaches no further than this panel, and waits for this call.</summary>
    public void LayoutChangedChildren()
    {
        if (MeasureDirty)
        {
            LayoutChildren();
        }
    }

    /// <summary>Finds the lines anew, after records came or went.</summary>
    public virtual void CalculateLines()
    {
        if (FinalRect is { } finalRect && LastArrangeContext is { } context)
        {
            Arrange(finalRect, context);
        }
    }

    void IObserver<bool>.OnNext(bool value) => InvalidateMeasure(InvalidateOptions.Recursive);

    void IObserver<int?>.OnNext(int? value) => InvalidateMeasure(InvalidateOptions.Recursive);

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        foreach (var record in VirtualChildren)
        {
            Observe(record);
        }

        LifetimeDisposables.Add(VirtualChildren.ObserveAdd().Subscribe(change => Observe(change.Value)));
        LifetimeDisposables.Add(VirtualChildren.ObserveReplace().Subscribe(change => Observe(change.NewValue)));
        SubscribeToMeasure(VirtualChildren.ObserveAdd());
        SubscribeToMeasure(VirtualChildren.ObserveMove());
        SubscribeToMeasure(VirtualChildren.ObserveRemove());
        SubscribeToMeasure(VirtualChildren.ObserveReplace());
        SubscribeToMeasure(VirtualChildren.ObserveReset());
    }

    /// <summary>What a child may take of the room.</summary>
    protected abstract Size GetChildConstraint(Size constraint);

    /// <summary>
    /// What to lay out: for each record the child that shows it, or else the record itself. Children that show nothing
    /// collapse.
    /// </summary>
    protected virtual IReadOnlyList<ILayoutable> GetMixedChildren()
    {
        mixedChildren.Clear();
        if (VirtualChildren.Count == 0)
        {
            mixedChildren.AddRange(InternalChildren);
            return mixedChildren;
        }

        ClaimChildren();
        var free = 0;
        for (var i = 0; i < VirtualChildren.Count; i++)
        {
            var record = VirtualChildren[i];
            mixedChildren.Add(record.IsAssignedInstance.Value ? GetInstance(record.AssignedInstanceIndex.Value, ref free) : record);
        }

        while (TakeFree(ref free) is { } unused)
        {
            unused.Visibility.Value = UI.Visibility.Collapsed;
        }

        return mixedChildren;
    }

    /// <summary>Has each record keep the size of the child that shows it.</summary>
    private protected void KeepMeasuredSizes()
    {
        for (var i = 0; i < VirtualChildren.Count; i++)
        {
            if (mixedChildren[i] is UIElement shown)
            {
                VirtualChildren[i].DesiredSize.Value = shown.DesiredSize.Value;
                VirtualChildren[i].IsMeasured = true;
            }
        }
    }

    private protected void UpdateLineSizes(List<float> newLineLengths)
    {
        if (!CollectionsMarshal.AsSpan(newLineLengths).SequenceEqual(lineLengths.Value))
        {
            lineLengths.Value = [.. newLineLengths];
        }
    }

    /// <summary>The other orientation, as long as the panel lives.</summary>
    private protected ReactiveProperty<Orientation> Across(IObservable<Orientation> orientation) => orientation
        .Select(static along => along == Orientation.Horizontal ? Orientation.Vertical : Orientation.Horizontal)
        .ToReactiveProperty().AddTo(LifetimeDisposables);

    private static void Move(UIElement target, Transform? parent)
    {
        if (!ReferenceEquals(target.Transform.Parent, parent))
        {
            target.Transform.SetParent(parent, keepWorldPlace: false);
            target.ForceChangeVisualParent();
        }
    }

    private void Observe(VirtualUIElement record)
    {
        record.IsAssignedInstance.SubscribeAndForget(this);
        record.AssignedInstanceIndex.SubscribeAndForget(this);
    }

    /// <summary>Notes the children that records name.</summary>
    private void ClaimChildren()
    {
        if (InternalChildren.Length > VirtualChildren.Count)
        {
            throw new IndexOutOfRangeException("InternalChildren is greater than VirtualChildren");
        }

        claimed.Clear();
        for (var i = 0; i < VirtualChildren.Count; i++)
        {
            var record = VirtualChildren[i];
            if (record.IsAssignedInstance.Value && record.AssignedInstanceIndex.Value is { } index && !claimed.Add(index))
            {
                throw new InvalidOperationException("AssignedInstanceIndex is duplicate.");
            }
        }
    }

    private UIElement GetInstance(int? index, ref int free)
    {
        if (index is null)
        {
            return TakeFree(ref free) ?? throw new IndexOutOfRangeException("InternalChildren is less than need to show instances");
        }

        return index >= 0 && index < InternalChildren.Length
            ? InternalChildren[index.Value]
            : throw new IndexOutOfRangeException($"Invalid instance index[{index}] is assigned to virtual element");
    }

    /// <summary>The next child that no record names.</summary>
    private UIElement? TakeFree(ref int free)
    {
        while (claimed.Contains(free))
        {
            free++;
        }

        return free < InternalChildren.Length ? InternalChildren[free++] : null;
    }
}
