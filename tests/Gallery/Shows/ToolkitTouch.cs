using Solvane.Quorin.Features.UI;
using static Gallery.Stage;

namespace Gallery.Shows;

internal static class ToolkitTouch
{
    /// <summary>A tap, then a finger that draws across the page.</summary>
    [Show("Toolkit/Touch", 0.1f, 0.2f, 0.3f, 0.8f, 0.95f, 1.1f)]
    private static void Begin()
    {
        var page = AddPage();
        CommonCamera.Instance.ApplyCameraToScene([page.GetComponentInParent<Canvas>()!], isOverlap: false);
        var manager = Resources.Load<TouchEffectManager>("Prefabs/TouchEffects")!.Copy();
        manager.Initialize();
        Input.Tap(new(320, 900));
        After(0.5f, static () => Input.Drag(new(100, 300), new(540, 600), 14));
    }
}
