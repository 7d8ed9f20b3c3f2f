using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Controls;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Effects between and over the parts of a page.</summary>
internal static class ButtonEffects
{
    private static readonly (string Name, string Label)[] Effects = [("Appeals/Stars", "閃光"), ("Heal", "治療"), ("LevelUp", "升級"), ("Hit", "命中")];

    [Show("Effects/Buttons", 0.15f, 0.4f, 0.8f, 1.4f, 2.4f)]
    private static void Begin()
    {
        var page = AddPage();
        CommonCamera.Instance.ApplyCameraToScene([page.GetComponentInParent<Canvas>()!], isOverlap: false);
        var buttons = Array.ConvertAll(Effects, _ => Add<Button>(page, "Button"));
        Loop.Step(0);
        foreach (var (button, (name, label)) in buttons.Zip(Effects))
        {
            button.GetComponentInChildren<TextElement>()!.Text = label;
            var effect = Resources.Load<SceneObject>($"Effects/{name}")!.Copy(button.Transform).GetComponent<EffectController>()!;
            effect.Transform.LocalScale = new(60);
            effect.SortingOrderOffset = 100;
            effect.SetLayer(button.SceneObject.Layer);
        }
    }
}
