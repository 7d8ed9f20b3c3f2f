/*
 * Small helpers tie streams of sprites to images and turn a bool into a Visibility. Those that
 * subscribe return the subscription, which the caller disposes of to stop the updates.
 */
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Core.Extensions;

public static class UIExtensions
{
    public static Visibility ToVisibility(this bool b, Visibility visivilityFalse = Visibility.Hidden) => b ? Visibility.Visible : visivilityFalse;

    /// <summary>Shows each sprite as it comes, while the image is there.</summary>
    public static IDisposable SubscribeToImage(this IObservable<Sprite?> source, Image image) => source.Subscribe(sprite =>
    {
        // The stream can outlive the image. Later sprites are then passed over, but this alone
        // doesn't end the subscription.
        if (image.IsAlive)
        {
            image.Sprite = sprite;
        }
    });

    public static IDisposable SubscribeToImage(this IObservable<Sprite?> source, DynamicImage image) => image.Bind(source);

    public static IDisposable SubscribeToImage(this IObservable<Sprite?> source, DynamicImage image, bool invalidateMeasureOnChange)
    {
        // Set before Bind, so that it already holds for a sprite that comes during the binding.
        image.LayoutWhenSpriteChanged = invalidateMeasureOnChange;
        return image.Bind(source);
    }

    /// <summary>Draws nothing while there is no picture.</summary>
    public static IDisposable ShowWhenLoaded(this ImageElement image, IObservable<Sprite?> picture) => picture.StartWith((Sprite?)null).Subscribe(sprite =>
    {
        image.Sprite = sprite;
        // Replaces any other tint, and needs an Image on the same element.
        image.GetComponent<Image>()!.Color = sprite is null ? Color.Clear : Color.White;
    });
}
