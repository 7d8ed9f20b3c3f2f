using System.Reactive.Linq;
using Solvane.Quorin.Features.Loading;

namespace Gallery.Shows;

/// <summary>Pictures of several sizes that take a while to come.</summary>
internal static class LatePictures
{
    [Show("Assets/LatePictures", 0.1f, 0.6f, 1.1f, 1.7f)]
    private static void Begin()
    {
        var canvas = new SceneObject("pictures").AddComponent<Canvas>();
        var paper = new SceneObject("paper", typeof(RectTransform)).AddComponent<Image>();
        paper.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
        (paper.RectTransform.SizeDelta, paper.Color) = (new(640, 1136), new(1, 0.965f, 0.89f));
        float[] sizes = [300, 140, 60];
        for (var i = 0; i < sizes.Length; i++)
        {
            var picture = new SceneObject($"picture {i}", typeof(RectTransform), typeof(Image)).AddComponent<DynamicImage>();
            var place = (RectTransform)picture.Transform;
            place.SetParent(canvas.Transform, keepWorldPlace: false);
            (place.SizeDelta, place.AnchoredPosition) = (new(sizes[i]), new(0, 250 - (i * 250)));
            picture.Bind(Observable.Return(Resources.Load<Sprite>("Icons/Gem")).Delay(1.5));
        }
    }
}
