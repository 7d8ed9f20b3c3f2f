/*
 * Fills the camera's view with one sprite and scrolls by shifting which part of the picture is
 * shown, while the object itself stays put.
 */
using Solvane.Quorin.Features.Animation;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Scenery that stays in its place while its picture slides through it.</summary>
public sealed class BattleBackgroundUvScrollImage : ScriptComponent, IBattleBackgroundScrollable
{
    public UVScrollSprite ScrollSprite => field ??= GetComponent<UVScrollSprite>()!;

    public void Initialize(float orthographicSize) => ShowRightEnd(2 * orthographicSize * Screen.Width / Screen.Height);

    /// <summary>
    /// Lowering the centre slides the picture to the right, the way the strips move.
    /// </summary>
    public IObservable<Unit> Scroll(float duration, float scrollSize, float scrollPageSize) => TweenFuncFloat
        .Add(SceneObject, duration, ScrollSprite.UVCenter - scrollPageSize, () => ScrollSprite.UVCenter, center => ScrollSprite.UVCenter = center)
        .OnCompleteAsObservable();

    public void ScrollImmediate(float scrollSize, float scrollPageSize) => ScrollSprite.UVCenter -= scrollPageSize;

    private void ShowRightEnd(float width)
    {
        ScrollSprite.Width = width;
        ScrollSprite.UVRange = width / ScrollSprite.Sprite!.Bounds.Size.X;
        // The shown part ends at the picture's right edge: a view 10 wide on a sprite 20 wide has
        // range 0.5 and centre 0.75, so it spans 0.5 to 1.
        ScrollSprite.UVCenter = 1 - (ScrollSprite.UVRange / 2);
    }
}
