using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Core.Presenter;

/// <summary>
/// A row that is built once and shows one item after the other. What belongs to an item ends with its turn, as does a press
/// that was meant for it. What a click has begun goes on for as long as the screen is there, even without the row.
/// </summary>
public abstract class RecycledRowPresenter<T> : SolvanePresenterBase<T>
{
    private readonly Subject<(Component Part, Func<IObservable<Unit>> Action)> onStart = new();

    /// <summary>The item in view.</summary>
    public T Model { get; private set; } = default!;

    /// <summary>What belongs to the item in view, and goes when another takes its place.</summary>
    protected CompositeDisposable ModelDependentDisposables { get; } = [];

    protected SceneSharedParameters SceneShared { get; private set; } = null!;

    /// <summary>Shows an item. The first time, the parts are built for it.</summary>
    public override void Initialize(T presenterArgument, SceneSharedParameters sceneShared)
    {
        if (SceneShared is null)
        {
            SceneShared = sceneShared;
            ModelDependentDisposables.AddTo(LifetimeDisposables);
            onStart.Where(_ => SceneShared.CanUserInput.Value)
                .GroupBy(static start => start.Part).SelectMany(static clicks => clicks.WithoutDoubles())
                .SubscribeWithCondition(SceneShared.CanUserInput, start => start.Action().TakeUntilDestroyed(Transform.Root));
            InitializeParts(presenterArgument);
        }

        ReplaceModel(presenterArgument);
    }

    /// <summary>Shows another item. Overrides call this first.</summary>
    public virtual void ReplaceModel(T model)
    {
        if (!EqualityComparer<T>.Default.Equals(model, Model))
        {
            EventSystem.Current?.LetGo(SceneObject);
        }

        ModelDependentDisposables.Clear();
        Model = model;
    }

    /// <summary>Once, before the first item is shown.</summary>
    protected virtual void InitializeParts(T first)
    {
    }

    /// <summary>Gives a button something to do for the item in view.</summary>
    protected void Bind(Button button, Func<IObservable<Unit>> action) => Bind(button, button.OnClickAsObservable(), action);

    /// <inheritdoc cref="Bind(Button, Func{IObservable{Unit}})"/>
    protected void Bind(ObservableLongPointerDownTrigger button, Func<IObservable<Unit>> action) => Bind(button, button.OnPointerClickAsObservable(), action);

    /// <summary>Lets a long press on a part do something for the item in view.</summary>
    protected void BindHold(Component part, Func<IObservable<Unit>> action)
    {
        var trigger = part.GetOrAddComponent<ObservableLongPointerDownTrigger>();
        Bind(trigger, trigger.OnLongPointerDownAsObservable(), () => action().Do(_ => trigger.ResetState()));
    }

    /// <summary>For parts on which a tap and a long press mean the same.</summary>
    protected void BindTapOrHold(Component part, Func<IObservable<Unit>> action)
    {
        Bind(part.GetOrAddComponent<ObservableLongPointerDownTrigger>(), action);
        BindHold(part, action);
    }

    private void Bind<TInput>(Component part, IObservable<TInput> inputs, Func<IObservable<Unit>> action) =>
        inputs.SubscribeSafe(Observer.Create<TInput>(_ => onStart.OnNext((part, action)))).AddTo(ModelDependentDisposables);
}

/// <summary>A long list whose few rows take turns at its items.</summary>
public abstract class RecycledListPresenterBase<T, TRow> : VirtualizedCollectionPresenterBase<T>
    where T : notnull
    where TRow : RecycledRowPresenter<T>
{
    /// <summary>The row that shows the item at this place; none while that is out of view.</summary>
    public TRow? RowAt(int index) => Content.GetComponentsInChildren<TRow>().FirstOrDefault(row => Models[index].Equals(row.Model));

    protected override void OnAfterItemAdd(SceneObject presenter, T model, int index) => Fill(presenter.GetComponent<TRow>()!, model);

    protected override void OnAfterReplaceItem(SceneObject presenter, T? oldModel, T newModel, int index) => presenter.GetComponent<TRow>()!.ReplaceModel(newModel);

    /// <summary>Gives a new row its first item.</summary>
    protected virtual void Fill(TRow row, T model) => row.Initialize(model, SceneShared);
}

/// <summary>A long list whose rows all come from one template.</summary>
public abstract class RecycledRowListPresenter<T, TRow> : RecycledListPresenterBase<T, TRow>
    where T : notnull
    where TRow : RecycledRowPresenter<T>
{
    [Stored]
    public TRow ItemTemplate { get; set; } = null!;

    protected override SceneObject SelectTemplate(T item) => ItemTemplate.SceneObject;
}
