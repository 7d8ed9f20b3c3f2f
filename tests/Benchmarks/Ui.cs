namespace Benchmarks;

internal static class Ui
{
    /// <summary>All work of the main thread but the drawing itself.</summary>
    [Benchmark("UI: frame with 500 idle objects")]
    private static Action IdleFrame()
    {
        var canvas = Fill(500);
        var list = new DrawList();
        return () =>
        {
            Loop.Step(1 / 30f);
            canvas.Contents.Draw(View.Overlay, list);
            list.Clear();
        };
    }

    [Benchmark("UI: the same after an object came or went")]
    private static Action ChangedCanvas()
    {
        var canvas = Fill(500);
        var list = new DrawList();
        var last = canvas.Transform.GetChild(499).SceneObject;
        return () =>
        {
            last.SetActive(!last.ActiveSelf);
            canvas.Contents.Draw(View.Overlay, list);
            list.Clear();
        };
    }

    [Benchmark("UI: change one text and one image")]
    private static Action Rebuild()
    {
        var canvas = Fill(2);
        var (image, text) = (canvas.GetComponentInChildren<Image>()!, canvas.GetComponentInChildren<Text>()!);
        string[] words = ["攻擊力 1200", "防禦力 3400"];
        var step = 0;
        return () =>
        {
            step++;
            text.text = words[step % 2];
            image.FillAmount = step % 10 / 10f;
            Canvas.ForceUpdate();
        };
    }

    [Benchmark("UI: find what lies under a finger among 500 objects")]
    private static Action Raycast()
    {
        var canvas = Fill(500);
        canvas.AddComponent<GraphicRaycaster>();
        var system = canvas.AddComponent<EventSystem>();
        var pointer = new PointerEventData(system) { Position = new(100, 100) };
        var hits = new List<RaycastResult>();
        return () => system.RaycastAll(pointer, hits);
    }

    /// <summary>A canvas with as many images as texts.</summary>
    private static Canvas Fill(int count)
    {
        var canvas = new SceneObject("canvas", typeof(Canvas));
        for (var i = 0; i < count; i++)
        {
            var item = new SceneObject("item", i % 2 == 0 ? typeof(Image) : typeof(Text));
            item.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
            ((RectTransform)item.Transform).AnchoredPosition = new(i % 20 * 20, i / 20 * 20);
            if (item.GetComponent<Text>() is { } text)
            {
                text.text = "燈籠";
            }
        }

        return canvas.GetComponent<Canvas>()!;
    }
}
