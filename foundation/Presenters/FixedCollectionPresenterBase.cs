using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Scene;

namespace Talmet.Quorin.Components.UI;

/// <summary>Shows the elements of a collection once, as copies of templates under a panel, and follows no changes.</summary>
public abstract class FixedCollectionPresenterBase<T, TSceneShared> : TalmetPresenterBase<IReadOnlyCollection<T>, TSceneShared>
{
    protected TSceneShared SceneShared { get; private set; } = default!;

    protected abstract PanelBase Panel { get; }

    public override void Initialize(IReadOnlyCollection<T> argument, TSceneShared sceneShared)
    {
        SceneShared = sceneShared;
        argument.ForEach(InitializeItem);
    }

    /// <summary>What to copy for an element.</summary>
    protected abstract SceneObject SelectTemplate(T item);

    /// <summary>Here the new object learns what it shows.</summary>
    protected abstract void OnAfterItemAdd(SceneObject presenter, T model, int index);

    protected virtual void InitializeItem(T model, int index) => OnAfterItemAdd(Panel.AddCopy(SelectTemplate(model), index), model, index);
}
