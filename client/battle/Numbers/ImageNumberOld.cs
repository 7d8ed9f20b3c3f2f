/*
 * Shows a number with one Image for each digit and returns a sequence that fades and shrinks it
 * in, waits, then fades and lifts it out. The images are kept and reused, so the list only grows
 * to the longest number shown. The tweens of the entrance are made as soon as Show is called,
 * those of the exit only after the wait.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.UI.EngineUI;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI;

/// <summary>A number on a page with an image for each digit. It drops in, stays and rises away.</summary>
public class ImageNumberOld : TalmetBehaviour
{
    private const float InTime = 0.15f;
    private const float StayTime = 1.5f;
    private const float OutTime = 0.2f;

    private readonly List<Image> _numberImages = [];

    /// <summary>One digit.</summary>
    [Stored]
    public Image ImageNumberItemPrefab { get; set; } = null!;

    private RectTransform Rect => (RectTransform)Transform;

    /// <summary>Yields when the number has gone.</summary>
    public IObservable<Unit> Show(int value, BattleImageNumber numberSprites)
    {
        var text = value.ToString(CultureInfo.InvariantCulture);
        while (_numberImages.Count < text.Length)
        {
            _numberImages.Add(ImageNumberItemPrefab.Copy(Transform));
        }

        // This comes after the copying, so that new images are already among the children.
        GetComponent<GraphicGroup>()!.CollectChildGraphic();
        for (var i = 0; i < _numberImages.Count; i++)
        {
            // After a number of four digits, 25 uses the first two images and switches the other
            // two off.
            _numberImages[i].SceneObject.SetActive(i < text.Length);
            if (i < text.Length)
            {
                _numberImages[i].Sprite = numberSprites.GetSprite(text[i] - '0');
            }
        }

        // The whole run takes about 1.85 seconds: 0.15 in, 1.5 of rest and 0.2 out.
        return Observable.WhenAll(Fade(0, 1, InTime), Drop())
            .Delay(StayTime)
            .SelectMany(_ => Observable.WhenAll(Fade(1, 0, OutTime), Rise()));
    }

    private static IObservable<Unit> Run<TTween>(TTween tween)
        where TTween : Tween => tween.SetEasing(Easing.Linear).OnCompleteAsObservable();

    private IObservable<Unit> Fade(float from, float to, float seconds)
    {
        var tween = TweenCanvasRendererAlpha.Add(SceneObject, seconds, to);
        tween.From = from;
        return Run(tween);
    }

    private IObservable<Unit> Drop()
    {
        var tween = ScaleXYTween.Add(SceneObject, InTime, Vector2.One);
        tween.From = new(5);
        return Run(tween);
    }

    /// <summary>
    /// The goal is three heights above the place that the number has when the rest is over, because
    /// the position is read only then.
    /// </summary>
    private IObservable<Unit> Rise() =>
        Run(LocalYTween.Add(SceneObject, OutTime, Transform.LocalPosition.Y + (3 * Rect.SizeDelta.Y)));
}
