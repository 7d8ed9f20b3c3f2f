using System.Collections;
using Solvane.Quorin.Areas.Quest.Components;
using Solvane.Quorin.Areas.Quest.Components.WorldMap;
using Solvane.Quorin.Areas.Quest.Components.WorldMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scripts.WorldMap;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Presenters.WorldMap;

/// <summary>Shows the world, reveals a new area and marks the one where the player is.</summary>
public sealed class QuestWorldMapFieldPresenter : SolvanePresenterBase<WorldMapLogic>
{
    [Stored]
    private WorldMapField worldMapField = null!;

    [Stored]
    private SceneObject currentAreaEffect = null!;

    private WorldMapLogic logic = null!;
    private SceneObject? sign;

    public override void Initialize(WorldMapLogic argument, SceneSharedParameters sceneShared)
    {
        logic = argument;
        worldMapField.Initialize(logic);
        logic.WorldMapBuildMessageBroker.Register(0, worldMapField.Build).AddTo(LifetimeDisposables);
    }

    public void SuspendMapFieldInstance() => worldMapField.ReleaseContents();

    public IEnumerator PlayUnlockEffects()
    {
        if (FindSymbol(logic.UnlockedArea) is not { } symbol)
        {
            yield break;
        }

        yield return Wait.Seconds(1);
        foreach (var effect in worldMapField.Effects.Where(effect => effect.AreaId == symbol.AreaId))
        {
            effect.PlayUnlockEffect();
        }

        yield return symbol.PlayUnlockEffect();
        yield return Wait.Seconds(1);
    }

    public void PlayCurrentAreaSignEffect(int? areaId)
    {
        QuorinUtility.SafeDelete(sign);
        sign = FindSymbol(areaId) is { } symbol ? MapObjectBase.InstantiateTemplate<Transform>(symbol.SceneObject, currentAreaEffect, active: true).SceneObject : null;
    }

    private SymbolObject? FindSymbol(int? areaId) => Array.Find(worldMapField.Symbols, symbol => symbol.AreaId == areaId);
}
