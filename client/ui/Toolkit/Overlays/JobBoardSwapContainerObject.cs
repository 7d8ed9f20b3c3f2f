namespace Solvane.Quorin.Features.UI.EngineUI;

/// <summary>
/// Lifts a node of the job board onto the canvas of the tutorial, to the same place on the screen, and puts it back later.
/// </summary>
public class JobBoardSwapContainerObject : ScriptComponent
{
    private RectTransform target = null!;
    private SceneObject? temp;
    private Vector3 sourcePosition;

    private UIElement Element => GetComponent<UIElement>()!;

    /// <param name="targetNodePresenter">The node.</param>
    /// <param name="talUICanvas">The canvas of the whole screen.</param>
    /// <param name="mainContent">The room of the board on it.</param>
    /// <param name="dummyPanel">Stands above this container and pushes it down to the node's place.</param>
    /// <param name="ratio">How much larger the board's canvas is than the tutorial's.</param>
    public void SetAndSwap(Component targetNodePresenter, RectTransform talUICanvas, Placeholder mainContent, Panel dummyPanel, float ratio)
    {
        target = (RectTransform)targetNodePresenter.Transform;
        sourcePosition = target.Position;
        temp = new("TempContainer: " + SceneObject.Name);
        temp.Transform.Position = sourcePosition;
        temp.Transform.SetParent(target.Parent, keepWorldPlace: false);
        temp.Transform.SiblingIndex = target.SiblingIndex + 1;

        Element.Width.SetValueAndForceNotify(Length.FromWidth(target.GetWidth()));
        Element.Height.SetValueAndForceNotify(Length.FromHeight(target.GetHeight()));
        var place = target.AnchoredPosition.Y * ratio;
        var room = mainContent.RectTransform;
        dummyPanel.Height.SetValueAndForceNotify(Length.FromHeight(
            talUICanvas.GetHeight() - room.GetHeight() - Math.Abs(room.OffsetMax.Y) + place - (target.GetHeight() / 2)));

        target.ScaleLocal(ratio, ratio);
        target.AnchoredPosition = Vector2.Zero;
        target.SetParent(Transform, keepWorldPlace: false);
        target.SetAsFirstSibling();
    }

    public void ReturnObject()
    {
        if (temp.Alive() is not { } mark)
        {
            throw new InvalidOperationException("Swap後に呼んでください");
        }

        target.SetParent(mark.Transform.Parent, keepWorldPlace: false);
        target.SiblingIndex = mark.Transform.SiblingIndex;
        target.Position = sourcePosition;
        target.ScaleLocal(1, 1);
        temp = null;
        EngineObject.Destroy(mark);
    }
}
