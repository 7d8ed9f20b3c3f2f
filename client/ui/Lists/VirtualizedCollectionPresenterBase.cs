namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>
/// Shows a long list with item objects only for what is in view, and one line more on each side. While the player
/// scrolls, the items are handed from model to model. Each model may stand in the list once.
/// </summary>
public abstract class VirtualizedCollectionPresenterBase<T, TSceneShared> : SolvaneCollectionPresenterBase<T, TSceneShared>
    where T : notnull
{
    private readonly Queue<int> freeInstances = new();
    private Dictionary<T, int> instancesByModel = [];
    private Dictionary<T, int> nextInstances = [];
    private bool isStale;
    private bool areSizesStale;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    /// <summary>Holds the items.</summary>
    [Stored]
    public VirtualizedPanelBase Content { get; set; } = null!;

    protected IReadOnlyReactiveCollection<T> Models { get; private set; } = null!;

    protected sealed override PanelBase Panel => Content;

    private bool IsVertical => Content.VirtuallizeOrientation.Value == Orientation.Vertical;

    private float ViewPortLength => Along(ScrollViewer.ContentHost.RenderSize.Value);

    /// <summary>The length of what stands before the list and scrolls along.</summary>
    private float HeadLength => Content.FinalRect is not { } place ? 0 : IsVertical ? place.Y : place.X;

    /// <summary>Empties the panel and follows the list from then on. However much changes, there is one update a frame.</summary>
    public override void Initialize(IReadOnlyReactiveCollection<T> argument, TSceneShared sceneShared)
    {
        (SceneShared, Models) = (sceneShared, argument);
        ResetCollection();
        var host = ScrollViewer.ContentHost;
        Follow(host.RenderSize.CombineLatest(Content.VirtuallizeOrientation, (size, _) => Along(size)).DistinctUntilChanged(), changesSizes: true);
        Follow(Content.LineLengths);
        Follow(argument.ObserveReset());
        Follow(argument.ObserveAdd());
        Follow(argument.ObserveRemove());
        Follow(argument.ObserveReplace());
        Follow(argument.ObserveMove());
        Follow(Observable.EveryChange(() => (host.ScrollRect.NormalizedPosition, HeadLength)));
        Observable.EveryUpdate().Subscribe(_ =>
        {
            OnStateChanged();
            Content.LayoutChangedChildren();
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Here an item learns that it shows another model now.</summary>
    /// <param name="oldModel">None; the item itself knows what it showed.</param>
    protected abstract void OnAfterReplaceItem(SceneObject presenter, T? oldModel, T newModel, int index);

    protected sealed override void OnAfterItemMove(SceneObject presenter, T model, int oldIndex, int newIndex)
    {
    }

    protected sealed override void MoveItem(T model, int oldIndex, int newIndex)
    {
    }

    /// <summary>Hands the item at the index to another model.</summary>
    protected override void ReplaceItem(T? oldItem, T newItem, int index) =>
        OnAfterReplaceItem(Content.Transform.GetChild(index).SceneObject, default, newItem, index);

    protected override void ResetCollection()
    {
        base.ResetCollection();
        Content.VirtualChildren.Clear();
        instancesByModel.Clear();
    }

    private void Follow<TValue>(IObservable<TValue> changes, bool changesSizes = false) => changes.Subscribe(_ =>
    {
        isStale = true;
        areSizesStale |= changesSizes;
    }).AddTo(LifetimeDisposables);

    private void OnStateChanged()
    {
        if (!isStale || Content.AvailableSize is null || Content.FinalRect is null)
        {
            return;
        }

        isStale = false;
        if (Models.Count == 0)
        {
            ResetCollection();
            return;
        }

        UpdateVirtualChildren();
        var (first, end) = FindVisible(GetVisibleLines());
        HideOthers(first, end);
        if (ShowModels(first, end))
        {
            (instancesByModel, nextInstances) = (nextInstances, instancesByModel);
            Content.LayoutChildren();
        }
    }

    /// <summary>Keeps one record for each model. All items are taken to be as large as the first, until they are seen.</summary>
    private void UpdateVirtualChildren()
    {
        var records = Content.VirtualChildren;
        if (records.Count < Models.Count || areSizesStale)
        {
            AddRecords(records);
            areSizesStale = false;
            Content.CalculateLines();
        }

        if (records.Count > Models.Count)
        {
            RemoveRecords(records);
            Content.CalculateLines();
        }
    }

    private void AddRecords(ReactiveCollection<VirtualUIElement> records)
    {
        if (Content.InternalChildren.Length == 0)
        {
            AddItem(Models[0], 0);
            instancesByModel[Models[0]] = 0;
            if (records.Count == 0)
            {
                records.Add(new(Size.Zero));
            }

            (records[0].IsAssignedInstance.Value, records[0].AssignedInstanceIndex.Value) = (true, 0);
        }

        // One that shows nothing at present has been collapsed.
        var sample = Content.InternalChildren[0];
        sample.Visibility.Value = Visibility.Visible;
        var size = Content.GetDesiredSize(sample);
        if (areSizesStale)
        {
            // Those that were seen keep their size, or the rows in view would jump.
            foreach (var record in records.Where(static record => !record.IsMeasured))
            {
                record.DesiredSize.Value = size;
            }
        }

        while (records.Count < Models.Count)
        {
            records.Add(new(size));
        }
    }

    private void RemoveRecords(ReactiveCollection<VirtualUIElement> records)
    {
        while (records.Count > Models.Count)
        {
            records.RemoveAt(records.Count - 1);
        }

        while (Content.InternalChildren.Length > records.Count)
        {
            RemoveItem(default!, Content.InternalChildren.Length - 1);
        }

        instancesByModel.Clear();
        foreach (var record in records)
        {
            record.AssignedInstanceIndex.Value = null;
        }
    }

    /// <summary>The lines in view and one more on each side, the end excluded.</summary>
    private (int First, int End) GetVisibleLines()
    {
        var (lengths, view, head) = (Content.LineLengths.Value, ViewPortLength, HeadLength);
        if (!(view > 0))
        {
            return (0, 0);
        }

        var hidden = head + lengths.Sum() - view;
        if (!(hidden > 0))
        {
            return (0, lengths.Length);
        }

        var top = (hidden * GetScrolledShare(view)) - head;
        var (first, start) = (0, 0f);
        while (first < lengths.Length - 1 && start + lengths[first] < top)
        {
            start += lengths[first++];
        }

        var end = first;
        while (end < lengths.Length && start <= top + view)
        {
            start += lengths[end++];
        }

        return (Math.Max(0, first - 1), Math.Min(lengths.Length, end + 1));
    }

    /// <summary>How far the list is scrolled, from 0 to 1.</summary>
    private float GetScrolledShare(float view)
    {
        var scroll = ScrollViewer.ContentHost.ScrollRect;

        // A list that has just grown beyond the view is laid out at the end of the frame, and until then it can't be scrolled.
        return scroll.Content is not { } content || Along(new(content.Size.X, content.Size.Y)) <= view ? 0
            : IsVertical ? 1 - scroll.VerticalNormalizedPosition : scroll.HorizontalNormalizedPosition;
    }

    /// <summary>The models on these lines, the end excluded.</summary>
    private (int First, int End) FindVisible((int First, int End) lines)
    {
        var records = Content.VirtualChildren;
        var first = 0;
        while (first < records.Count && records[first].LineIndex < lines.First)
        {
            first++;
        }

        var end = first;
        while (end < records.Count && records[end].LineIndex < lines.End)
        {
            end++;
        }

        return (first, end);
    }

    private void HideOthers(int first, int end)
    {
        var records = Content.VirtualChildren;
        for (var i = 0; i < records.Count; i++)
        {
            if ((i < first || i >= end) && records[i].IsAssignedInstance.Value)
            {
                records[i].IsAssignedInstance.Value = false;
                records[i].AssignedInstanceIndex.Value = null;
            }
        }
    }

    /// <summary>Gives each model in view an item, if possible the one it has; false if nothing changed.</summary>
    private bool ShowModels(int first, int end)
    {
        FindFreeInstances(first, end);
        var isChanged = false;
        for (var i = first; i < end; i++)
        {
            var (record, model) = (Content.VirtualChildren[i], Models[i]);
            record.IsAssignedInstance.Value = true;
            if (!nextInstances.TryGetValue(model, out var instance))
            {
                nextInstances.Add(model, instance = TakeInstance(model));
                isChanged = true;
            }

            isChanged |= record.AssignedInstanceIndex.Value != instance;
            record.AssignedInstanceIndex.Value = instance;
        }

        return isChanged;
    }

    private void FindFreeInstances(int first, int end)
    {
        nextInstances.Clear();
        Span<bool> taken = stackalloc bool[Content.InternalChildren.Length];
        for (var i = first; i < end; i++)
        {
            if (instancesByModel.TryGetValue(Models[i], out var instance))
            {
                nextInstances[Models[i]] = instance;
                taken[instance] = true;

                // It has been collapsed if its model was out of view since.
                Content.InternalChildren[instance].Visibility.Value = Visibility.Visible;
            }
        }

        freeInstances.Clear();
        for (var i = 0; i < taken.Length; i++)
        {
            if (!taken[i])
            {
                freeInstances.Enqueue(i);
            }
        }
    }

    /// <summary>Hands a free item to the model, or makes one.</summary>
    private int TakeInstance(T model)
    {
        if (freeInstances.TryDequeue(out var instance))
        {
            Content.InternalChildren[instance].Visibility.Value = Visibility.Visible;
            ReplaceItem(default, model, instance);
            return instance;
        }

        instance = Content.InternalChildren.Length;
        AddItem(model, instance);
        return instance;
    }

    private float Along(Size size) => IsVertical ? size.Height : size.Width;
}

/// <inheritdoc/>
public abstract class VirtualizedCollectionPresenterBase<T> : VirtualizedCollectionPresenterBase<T, SceneSharedParameters>
    where T : notnull;
