/*
 * Shows one picture and, if its record asks for it, stretches it by its height on the screen.
 * SetEditData places the object and loads the picture, BuildDependent notes the effects that
 * follow it, and SetScaleRate then sets the scale and moves them along.
 */
namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>A picture of the scenery. It may grow and shrink as it crosses the screen, and carry effects on its edge.</summary>
public sealed class SpriteObject : PlacedMapObject<SpriteEditData>
{
    /// <summary>
    /// Origin is the height at which the effect stood when it was added. Moves are reckoned from
    /// it, so repeated calls don't add up.
    /// </summary>
    private readonly List<(Transform Follower, float Origin)> followers = [];

    [Stored]
    private SpriteRenderer spriteRenderer = null!;

    public bool AutoScaleEnable => Record.autoScale;

    public int[] FollowObjectIds => Record.followObjectIds;

    public IObservable<Unit> SetEditData(SpriteEditData editData)
    {
        Take(editData);
        (spriteRenderer.FlipX, spriteRenderer.FlipY) = (Record.xFlip, Record.yFlip);
        return Logic.DynamicAsset.MapSpriteLoadAsync(Logic.Place.AreaId, Record.isShareAsset, Record.assetPath).Do(BuildSprite).ToUnit();
    }

    public override void ApplySortingOrder() => spriteRenderer.SortingOrder = Order;

    public override void BuildDependent(List<MapObjectBase> mapObjects)
    {
        // Puts the earlier followers back first, so that their unmoved heights are the ones noted
        // below.
        ResetDependent();
        followers.AddRange(
            from effect in mapObjects.OfType<EffectObject>()
            where AutoScaleEnable && FollowObjectIds.Contains(effect.ObjectId!.Value)
            select (effect.Transform, effect.Transform.Position.Y));
    }

    public override void ResetDependent()
    {
        followers.ForEach(static entry => entry.Follower.Position(y: entry.Origin));
        followers.Clear();
    }

    /// <summary>Takes the height that goes with its place on the screen.</summary>
    public void SetScaleRate()
    {
        if (!AutoScaleEnable || spriteRenderer.Sprite is not { Bounds: var bounds })
        {
            return;
        }

        // Runs from 0 at the bottom of the screen to 1 at the top. With scales from 0.8 to 1.2, a
        // height of 0.25 gives 0.9, or 1.1 with reduction.
        var height = Math.Clamp(MapCamera.Camera.WorldToViewportPoint(Transform.Position).Y, 0, 1);
        var scale = float.Lerp(Record.scaleMin, Record.scaleMax, Record.reduction ? 1 - height : height);
        Transform.ScaleLocal(y: scale);
        foreach (var (follower, origin) in followers)
        {
            // An effect above the pivot goes with the top edge, others with the bottom one. With
            // the top at 2, a record scale of 1 and a scale of 1.5, it rises by 2 * 0.5 = 1.
            follower.Position(y: origin + ((origin > Transform.Position.Y ? bounds.Max.Y : bounds.Min.Y) * (scale - Record.sy)));
        }
    }

    public override void CacheOrDelete()
    {
        spriteRenderer.Sprite = null;
        ResetDependent();
        base.CacheOrDelete();
    }

    protected override void Rename() => NameAfter(Record.assetPath, "EmptySprite");

    /// <summary>The pivot is the record's, not the picture's.</summary>
    private void BuildSprite(Sprite? picture) =>
        spriteRenderer.Sprite = picture is null || Record.pivot == 0.5f ? picture : new(picture.Texture, picture.Rect, new(0.5f, Record.pivot), picture.PixelsPerUnit);
}
