using Solvane.Quorin.Features.Animation;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Scenery that stays in its place while its picture slides through it.</summary>
public sealed class BattleBackgroundUvScrollImage : ScriptComponent, IBattleBackgroundScrollable
{
    public UVScrollSprite ScrollSprite => field ??= GetComponent<UVScrollSprite>()!;

    public void Initialize(float orthographicSize) => ShowRightEnd(2 * orthographicSize * Screen.Width / Screen.Height);

    public IObservable<Unit> Scroll(float duration, float scrollSize, float scrollPageSize) => TweenFuncFloat
        .Add(SceneObject, duration, ScrollSprite.UVCenter - scrollPageSize, () => ScrollSprite.UVCenter, center => ScrollSprite.UVCenter = center)
        .OnCompleteAsObservable();

    public void ScrollImmediate(float scrollSize, float scrollPageSize) => ScrollSprite.UVCenter -= scrollPageSize;

    internal void ShowRightEnd(float width)
    {
        ScrollSprite.Width = width;
        ScrollSprite.UVRange = width / ScrollSprite.Sprite!.Bounds.Size.X;
        ScrollSprite.UVCenter = 1 - (ScrollSprite.UVRange / 2);
    }
}

/// <summary>For who builds scenery: turns a picture of a strip into the sliding picture beside this.</summary>
public sealed class BattleBackgroundUvMigration : ScriptComponent
{
    [Stored]
    public SpriteRenderer MigrationTargetSpriteRenderer { get; private set; } = null!;

    public void Migrate()
    {
        var (source, image) = (MigrationTargetSpriteRenderer, GetComponent<BattleBackgroundUvScrollImage>()!);
        var sliding = image.ScrollSprite;
        SceneObject.Name = $"{source.Name}UV";
        (sliding.Sprite, sliding.SortingOrder, sliding.SortingLayerID) = (source.Sprite, source.SortingOrder, source.SortingLayerId);
        sliding.Renderer.SharedMaterial = source.SharedMaterial;
        sliding.Height = source.Sprite!.Bounds.Size.Y;

        var template = source.GetComponentInParent<BattleBackgroundImage>()!.Template;
        image.ShowRightEnd(template.Sprite!.Bounds.Size.X + (2 * template.Transform.LocalPosition.X));

        var lift = source.Transform.Parent?.GetComponent<SpriteRenderer>()?.Transform.LocalPosition.Y ?? 0;
        Transform.LocalPosition = source.Transform.LocalPosition with { X = 0 } + new Vector3(0, lift, 0);
        Transform.LocalScale = source.Transform.LocalScale;
    }

    public void ToggleMigrationTargetSpriteVisible() => MigrationTargetSpriteRenderer.enabled = !MigrationTargetSpriteRenderer.enabled;
}
