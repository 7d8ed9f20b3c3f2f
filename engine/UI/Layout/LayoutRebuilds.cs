namespace Engine;

/// <summary>Remembers which rectangles have to be laid out anew by layout groups and fitters, and does it once before graphics are rebuilt.</summary>
public static class LayoutRebuilds
{
    private static readonly List<RectTransform> Changed = [];
    private static bool isRunning;

    /// <summary>Graphics have this done before their own rebuild, but there may be none.</summary>
    static LayoutRebuilds() => Loop.Add(FramePhase.Draw, Run);

    /// <summary>Marks everything that may change with this rectangle. Without a layout group around it nothing happens.</summary>
    public static void Mark(RectTransform rectangle)
    {
        if (isRunning)
        {
            return;
        }

        var root = IsControlled(rectangle) ? rectangle : null;
        for (var above = rectangle.Parent as RectTransform; above is not null && IsControlled(above); above = above.Parent as RectTransform)
        {
            root = above;
        }

        if (root is not null && !Changed.Contains(root))
        {
            Changed.Add(root);
        }
    }

    /// <summary>Lays out a rectangle and everything below it at once.</summary>
    public static void Force(RectTransform root)
    {
        isRunning = true;
        Ask(root, static element => element.CalculateLayoutInputHorizontal());
        Set(root, static fitter => SetHorizontal(fitter, isForItself: true), static group => SetHorizontal(group, isForItself: false));
        Ask(root, static element => element.CalculateLayoutInputVertical());
        Set(root, static fitter => SetVertical(fitter, isForItself: true), static group => SetVertical(group, isForItself: false));
        isRunning = false;
    }

    internal static void Run()
    {
        for (var i = 0; i < Changed.Count; i++)
        {
            if (Changed[i].Alive() is { SceneObject.ActiveInHierarchy: true } root)
            {
                Force(root);
            }
        }

        Changed.Clear();
    }

    private static bool IsControlled(RectTransform rectangle) => rectangle.SceneObject.GetComponent<ILayoutController>() is not null;

    /// <summary>Children first.</summary>
    private static void Ask(Transform item, Action<ILayoutElement> question)
    {
        for (var i = 0; i < item.ChildCount; i++)
        {
            if (item.GetChild(i).SceneObject.ActiveSelf)
            {
                Ask(item.GetChild(i), question);
            }
        }

        Call(item, question);
    }

    /// <summary>Parents first; an object gets its own size before its children are placed in it.</summary>
    private static void Set(Transform item, Action<ILayoutController> sizeItself, Action<ILayoutController> placeChildren)
    {
        Call(item, sizeItself);
        Call(item, placeChildren);
        for (var i = 0; i < item.ChildCount; i++)
        {
            if (item.GetChild(i).SceneObject.ActiveSelf)
            {
                Set(item.GetChild(i), sizeItself, placeChildren);
            }
        }
    }

    private static void SetHorizontal(ILayoutController controller, bool isForItself)
    {
        if (controller.IsForItself == isForItself)
        {
            controller.SetLayoutHorizontal();
        }
    }

    private static void SetVertical(ILayoutController controller, bool isForItself)
    {
        if (controller.IsForItself == isForItself)
        {
            controller.SetLayoutVertical();
        }
    }

    private static void Call<T>(Transform item, Action<T> call)
    {
        foreach (var component in item.SceneObject.ComponentSpan)
        {
            if (component is T target and not Behaviour { IsActiveAndEnabled: false })
            {
                try
                {
                    call(target);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, component);
                }
            }
        }
    }
}
