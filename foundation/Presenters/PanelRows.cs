using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;

namespace Talmet.Quorin.Components.UI;

public static class PanelRows
{
    /// <summary>Destroys what stands on the panel.</summary>
    public static void Clear(this PanelBase panel)
    {
        foreach (var child in panel.Transform.Children.ToArray())
        {
            child.SceneObject.DestroyDetached();
        }

        panel.OnTransformChildrenChanged();
    }

    /// <summary>Gives the panel a copy of the template for each item, in place of what stood on it.</summary>
    public static void Refill<TRow, T>(this PanelBase panel, TRow template, IEnumerable<T> items, Action<TRow, T> fill)
        where TRow : Component
    {
        panel.Clear();
        foreach (var (index, item) in items.Index())
        {
            fill(panel.AddCopy(template.SceneObject, index).GetComponent<TRow>()!, item);
        }
    }

    /// <summary>Puts a copy of a template among the panel's children. The copy wakes first, then joins.</summary>
    public static SceneObject AddCopy(this PanelBase panel, SceneObject template, int index)
    {
        var copy = template.Copy();
        copy.Transform.SetParent(panel.Transform, keepWorldPlace: false);
        copy.Transform.SiblingIndex = index;
        panel.OnTransformChildrenChanged();
        return copy;
    }
}
