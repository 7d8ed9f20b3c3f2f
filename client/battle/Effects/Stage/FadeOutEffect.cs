/*
 * Covers the camera's picture with one stretched sprite and tweens its alpha. Initialize has to
 * come first, as it sets the size and hides the sprite; FadeOut then shows it and FadeIn hides it
 * again once the alpha has reached 0.
 */
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A colour that comes over the whole picture and goes again.</summary>
public sealed class FadeOutEffect : ScriptComponent
{
    /// <summary>More than the camera sees, so that shaking shows no edge.</summary>
    private const float CoverPerSize = 2.5f;

    private readonly SerialDisposable leaving = new();

    [Stored]
    private SpriteRenderer _fadeOutSprite = null!;

    public bool IsShown => _fadeOutSprite.SceneObject.ActiveSelf;

    public void Initialize(float orthographicSize)
    {
        var height = orthographicSize * CoverPerSize;
        var size = _fadeOutSprite.Sprite!.Bounds.Size;
        // The width follows from the screen's aspect. With an orthographic size of 4 the height is
        // 10, and on a screen of 2000 by 1000 the width is 20; a sprite of 2 by 2 units is then
        // scaled by 10 and 5.
        _fadeOutSprite.Transform.LocalScale = new(height / Screen.Height * Screen.Width / size.X, height / size.Y, Transform.LocalScale.Z);
        _fadeOutSprite.SceneObject.SetActive(false);
    }

    public void FadeOut(Color fadeOutColor, float fadeOutSeconds)
    {
        // Drops the hiding that an earlier FadeIn may still have pending, which would otherwise
        // switch the sprite off during this fade.
        leaving.Disposable = null;
        _fadeOutSprite.SceneObject.SetActive(true);
        _fadeOutSprite.Color = fadeOutColor.WithAlpha(0);
        TweenSpriteRendererAlpha.Add(_fadeOutSprite.SceneObject, fadeOutSeconds, fadeOutColor.A);
    }

    public void FadeIn(float fadeInSeconds)
    {
        // The assignment below disposes the old subscription only after the new tween has been
        // added, so the old one is let go first.
        leaving.Disposable = null;
        leaving.Disposable = TweenSpriteRendererAlpha.Add(_fadeOutSprite.SceneObject, fadeInSeconds, 0)
            .OnCompleteAsObservable()
            .Subscribe(_ => _fadeOutSprite.SceneObject.SetActive(false));
    }

    protected override void OnDestroyed() => leaving.Dispose();
}
