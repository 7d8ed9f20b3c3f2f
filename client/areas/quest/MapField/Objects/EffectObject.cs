/*
 * Places one effect on the map and starts it as soon as its asset has loaded. SetEditData takes
 * the record first, since the asset's path comes from it, and CacheOrDelete deletes the effect
 * before the object is handed back.
 */
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>Something in the scenery that moves.</summary>
public sealed class EffectObject : PlacedMapObject<EffectEditData>
{
    private EffectController? effectController;

    public bool IsShareAsset => Record.isShareAsset;

    public IObservable<Unit> SetEditData(EffectEditData editData)
    {
        Take(editData);
        return Logic.DynamicAsset.MapEffectLoadAsync(Logic.Place.AreaId, IsShareAsset, Record.assetPath).Do(template =>
        {
            effectController = AddEffect(template);
            // Take has applied the order already, but before there was a controller to receive it.
            ApplySortingOrder();
            PlayEffect();
        }).ToUnit();
    }

    public override void ApplySortingOrder() => effectController?.SortingOrderOffset = Order;

    public void PlayEffect()
    {
        // An effect with an executer is started through it, so that its delays apply.
        if (effectController?.GetComponent<LoopEffectRandomExecuter>() is { } executer)
        {
            executer.Play();
        }
        else
        {
            effectController?.Play();
        }
    }

    public override void CacheOrDelete()
    {
        Delete(ref effectController);
        base.CacheOrDelete();
    }

    protected override void Rename() => NameAfter(Record.assetPath, "EmptyEffect");
}
