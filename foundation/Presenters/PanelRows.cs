using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI;

public static class PanelRows
{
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
