using Solvane.Quorin.Areas.Tutorial.Presenters;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using static Gallery.Stage;

namespace Gallery.Shows;

internal static class TutorialMarkers
{
    /// <summary>Each kind beside a button of its own, from every side.</summary>
    [Show("Tutorial/Markers", 0.1f, 0.25f, 0.4f, 0.6f)]
    private static void Markers()
    {
        var page = AddPage();
        (page.Spacing.Value, page.Margin.Value) = (Length.FromAbsolute(85), new(0, 110, 0, 0));
        var overlay = new SceneObject("overlay", typeof(Canvas), typeof(UISystem));
        overlay.GetComponent<Canvas>()!.SortingOrder = 5;
        var layer = UIElement.Create<Panel>(overlay, null);
        Point(TutorialMarkerKind.Pointer, TutorialMarkerPosition.Top, TutorialMarkerAnimationDirection.RepeatReverseAuto, 0);
        Point(TutorialMarkerKind.Arrow, TutorialMarkerPosition.Right, TutorialMarkerAnimationDirection.RepeatReverseAuto, -90);
        Point(TutorialMarkerKind.PointerWithoutBalloon, TutorialMarkerPosition.Left, TutorialMarkerAnimationDirection.RepeatReverseAuto, 90);
        Point(TutorialMarkerKind.Swipe, TutorialMarkerPosition.Center, TutorialMarkerAnimationDirection.OneWayLeft, 0);
        Point(TutorialMarkerKind.SwipeBidirectional, TutorialMarkerPosition.Center, TutorialMarkerAnimationDirection.RepeatReverseRight, 0);
        Point(TutorialMarkerKind.Curve, TutorialMarkerPosition.Bottom, TutorialMarkerAnimationDirection.None, 0);

        void Point(TutorialMarkerKind kind, TutorialMarkerPosition side, TutorialMarkerAnimationDirection way, float rotation)
        {
            var button = Add<UIElement>(page, "Button");
            (button.Width.Value, button.HorizontalAlignment.Value) = (Length.FromAbsolute(240), HorizontalAlignment.Center);
            button.GetComponentInChildren<TextElement>()!.Text = $"{kind}";
            var state = new TutorialMarkerState();
            (state.Kind.Value, state.Position.Value, state.AnimationDirection.Value, state.Rotation.Value) = (kind, side, way, rotation);
            (state.TargetElement.Value, state.Enabled.Value) = (button, true);
            Resources.Load<TutorialMarkerPresenter>("Prefabs/Tutorial/TutorialMarkers")!.Copy(layer.Transform).Initialize(state);
        }
    }
}
