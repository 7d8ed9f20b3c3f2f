/*
 * Puts the movie's picture into an Image or a RawImage; Show keeps in a delegate how to undo that,
 * and Hide runs it if the target still lives.
 */
namespace Solvane.Quorin.Features.Movies;

/// <summary>Shows a movie on an image of a canvas.</summary>
public sealed class MovieControllerForUI : MovieController
{
    private Action restore = static () => { };

    private Graphic Target => field ??= GetComponent<Graphic>()!;

    protected override void Show(RenderTexture picture)
    {
        var material = Target.Material;
        if (!UseOriginalMaterial)
        {
            Target.Material = null;
            Target.enabled = true;
        }

        // The picture goes first, then the material that was read before it was set to null.
        restore = ShowOn(Target, picture) + (() => Target.Material = material);
    }

    protected override void Hide()
    {
        if (Target.IsAlive)
        {
            restore();
            Target.enabled &= UseOriginalMaterial;
        }
    }

    /// <returns>Takes the picture away.</returns>
    private static Action ShowOn(Graphic target, RenderTexture picture)
    {
        switch (target)
        {
            case Image image:
                // The override leaves the image's own sprite alone, so null is enough to undo it.
                image.OverrideSprite = new(picture, new(0, 0, picture.Width, picture.Height), new(0.5f));
                return () => image.OverrideSprite = null;
            case RawImage image:
                // Here the texture itself is replaced, so the former one must be remembered.
                var former = image.Texture;
                image.Texture = picture;
                return () => image.Texture = former;
            default:
                throw new InvalidOperationException($"A {target.GetType().Name} can't show movies.");
        }
    }
}
