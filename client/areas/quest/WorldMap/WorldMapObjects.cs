using Solvane.Quorin.Areas.Quest.Scripts.WorldMap;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.WorldMap.MapObjects;

public abstract class WorldMapObject : MapObjectBase
{
    protected WorldMapLogic Logic { get; private set; } = null!;

    public virtual void Initialize(WorldMapLogic logic) => Logic = logic;

    protected void Place(ObjectEditData record, float sx = 1, float sy = 1) => Place(new(record.px, record.py, 0), Vector3.Zero, new(sx, sy));
}

/// <summary>A picture of the world.</summary>
public sealed class SpriteObject : WorldMapObject
{
    [Stored]
    private SpriteRenderer spriteRenderer = null!;

    public IObservable<Unit> SetEditData(SpriteEditData record)
    {
        Place(record, record.sx, record.sy);
        NameAfter(record.assetPath, "EmptySprite");
        (spriteRenderer.Sprite, spriteRenderer.SortingOrder) = (null, record.orderOffset);
        return Logic.DynamicAsset.MapSpriteLoadAsync(Logic.WorldId!.Value, record.isShareAsset, record.assetPath).Do(picture => spriteRenderer.Sprite = picture).ToUnit();
    }
}

/// <summary>Something that moves. If it belongs to an area, it changes when that area opens.</summary>
public sealed class EffectObject : WorldMapObject
{
    private EffectController? effectController;

    public enum State
    {
        None = -1,
        Lock = 1,
        Appear = 2,
        Default = 3,
    }

    public int? AreaId { get; private set; }

    public IObservable<Unit> SetEditData(EffectEditData record)
    {
        AreaId = record.areaId;
        Place(record);
        NameAfter(record.assetPath, "EmptyEffect");
        return Logic.DynamicAsset.MapEffectLoadAsync(Logic.WorldId!.Value, record.isShareAsset, record.assetPath).Do(template =>
        {
            effectController = AddEffect(template);
            effectController?.SortingOrderOffset = record.orderOffset;
            if (AreaId is { } area)
            {
                SetAnimation(Logic.GetShownState(area) > QuestState.Lock ? State.Default : State.Lock);
            }
        }).ToUnit();
    }

    public void SetAnimation(State state) => effectController?.Restart((int)state);

    public void PlayUnlockEffect() => SetAnimation(State.Appear);

    public override void CacheOrDelete()
    {
        Delete(ref effectController);
        base.CacheOrDelete();
    }
}
