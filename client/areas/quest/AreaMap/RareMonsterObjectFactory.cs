using Solvane.Quorin.Areas.Quest.Components;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

public static class RareMonsterObjectFactory
{
    /// <summary>Stands the monster's figure beside its symbol. Gives nothing if there is no such figure.</summary>
    public static IObservable<SceneObject> CreateInstanceCoreAsync(MainQuestAreaMapRareMonsterResponse response, AreaMapDynamicAsset dynamicAsset, SceneObject parent) =>
        dynamicAsset.MapBossLoadAsync(response.BossSpriteAssetPath).Where(static template => template is not null).Select(template =>
        {
            var figure = MapObjectBase.InstantiateTemplate<EffectController>(parent, template!, active: true);
            figure.Transform.LocalPosition = new(response.PositionCorrectionX, response.PositionCorrectionY, 0);
            figure.Transform.LocalScale = new(response.ScaleCorrectionX, response.ScaleCorrectionY, 1);
            figure.SortingOrderOffset = response.BossSpriteSortingOrder;
            return figure.SceneObject;
        });
}
