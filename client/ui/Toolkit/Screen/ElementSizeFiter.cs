namespace Solvane.Quorin.Features.UI.EngineUI;

/// <summary>Keeps its object as large as another rectangle, and says so to the layout groups around it.</summary>
public class ElementSizeFiter : UIComponent, ILayoutElement
{
    [Stored]
    public RectTransform? Target
    {
        get;
        set
        {
            field = value;
            SetSize();
        }
    }

    public float PreferredWidth => RectTransform.GetWidth();

    public float PreferredHeight => RectTransform.GetHeight();

    public void SetSize() => RectTransform.SetSize(Target.Alive()?.GetSize() ?? Vector2.Zero);

    protected override void OnUpdate() => SetSize();
}
