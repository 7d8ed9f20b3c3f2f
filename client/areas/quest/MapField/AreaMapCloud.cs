using System.Collections;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap;

/// <summary>Covers the sections that aren't open yet, on the normal difficulty.</summary>
public sealed class AreaMapCloud : TalmetBehaviour
{
    private const int Order = 2000;

    private readonly Dictionary<int, EffectController> currentClouds = [];
    private readonly Queue<EffectController> cachedObjects = new();

    [Stored]
    private float cloudCenterOffset = 3;

    private AreaMapLogic logic = null!;
    private AreaMapCamera areaMapCamera = null!;

    public void Initialize(AreaMapLogic logic, AreaMapCamera areaMapCamera) => (this.logic, this.areaMapCamera) = (logic, areaMapCamera);

    /// <summary>A section that has only just opened is still covered, until its effect is played.</summary>
    public IEnumerator SetEditData(MapInfoEditData editData)
    {
        if (logic.Difficulty.Value != QuestDifficulty.Normal)
        {
            yield break;
        }

        var template = MapEffects.LoadAsync("VfxChapterCloud").ToWait();
        yield return template;
        if (template.Result is not { } look)
        {
            yield break;
        }

        var opening = logic.GetUnlockedSectionNo();
        foreach (var section in editData.SectionCameraEditDatas)
        {
            if (section.sectionNo is not { } number || (logic.IsSectionOpen(number) && !opening.Contains(number)))
            {
                continue;
            }

            if (section.cloud is not { } height)
            {
                Log.Error($"{number}話の雲位置が設定されていません");
                continue;
            }

            var cloud = currentClouds[number] = cachedObjects.TryDequeue(out var free) ? free : MapObjectBase.InstantiateTemplate<EffectController>(SceneObject, look, true);
            cloud.Transform.Position = new(0, areaMapCamera.SlopeCorrection + height + cloudCenterOffset, 0);
            cloud.SortingOrderOffset = Order;
            cloud.Play();
        }
    }

    public IObservable<Unit> PlaySectionUnlockEffect(int sectionNo)
    {
        if (!currentClouds.TryGetValue(sectionNo, out var cloud))
        {
            return Observable.ReturnUnit();
        }

        cloud.SetParameters(new TriggerAnimatorParameter("Release"));
        return cloud.EndAsync();
    }

    public void CacheAll()
    {
        foreach (var cloud in currentClouds.Values)
        {
            cloud.SceneObject.SetActive(false);
            cachedObjects.Enqueue(cloud);
        }

        currentClouds.Clear();
    }
}
