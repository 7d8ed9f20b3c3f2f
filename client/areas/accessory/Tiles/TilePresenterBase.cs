namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A tile of a long list, with a name below its picture.</summary>
public abstract class TilePresenterBase<T> : RecycledRowPresenter<T>
{
    protected const int DispNameLength = 6;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    public override void ReplaceModel(T model)
    {
        base.ReplaceModel(model);
        Bind(Button, () => OnTap() ?? Observable.ReturnUnit());
        BindHold(Button, () => OnLongPress() ?? Observable.ReturnUnit());
    }

    /// <summary>None if a tap does nothing.</summary>
    protected abstract IObservable<Unit>? OnTap();

    /// <inheritdoc cref="OnTap"/>
    protected abstract IObservable<Unit>? OnLongPress();
}

/// <summary>A long list of tiles.</summary>
public abstract class TileListPresenterBase<T, TTile> : RecycledListPresenterBase<T, TTile>
    where T : notnull
    where TTile : TilePresenterBase<T>
{
    [Stored]
    public TTile Prefab { get; set; } = null!;

    protected override SceneObject SelectTemplate(T item) => Prefab.SceneObject;
}
