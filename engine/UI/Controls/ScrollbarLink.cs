namespace Engine;

/// <summary>Keeps one scrollbar of a scroll view and the place of the content alike, whichever of them moves.</summary>
internal sealed class ScrollbarLink(ScrollRect owner, int axis)
{
    private Scrollbar? bar;
    private bool isShowing;

    public void Connect(Scrollbar? next)
    {
        bar.Alive()?.OnValueChanged.Remove(Follow);
        bar = next.Alive();
        bar?.OnValueChanged.Add(Follow);
    }

    /// <summary>Shows which part of the content is seen, and tells how much room the bar takes from a viewport that gives way to it.</summary>
    public float Show(in ScrollSpace space, ScrollbarVisibility visibility, float spacing)
    {
        if (bar.Alive() is not { } shown)
        {
            return 0;
        }

        var isNeeded = space.Hidden[axis] > 0.01f;
        isShowing = true;
        shown.Size = isNeeded ? space.Frame.Size[axis] / space.Content.Size[axis] : 1;
        shown.Value = space.Position[axis];
        isShowing = false;
        shown.SceneObject.SetActive(isNeeded || visibility == ScrollbarVisibility.Permanent);
        return isNeeded && visibility == ScrollbarVisibility.AutoHideAndExpandViewport ? shown.RectTransform.Size[1 - axis] + spacing : 0;
    }

    private void Follow(float value)
    {
        if (!isShowing)
        {
            var position = owner.NormalizedPosition;
            position[axis] = value;
            owner.NormalizedPosition = position;
        }
    }
}
