using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Quest.Components.AreaMap;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scenes;

namespace Walkthrough;

internal abstract partial class Journeys
{
    protected static AreaMapField Map => The<AreaMapField>();

    /// <summary>Waits until the area map has shown all that is new on it, and takes input.</summary>
    protected static void ReachMap()
    {
        Until(static () => Eyes.Scene is QuestAreaMapScene && CampCommonScene.Instance!.CanGlobalBack && Offers("world"), 60);
        Reach("QuestAreaMap");
    }

    /// <summary>Brings it into view first.</summary>
    protected static void TapOnMap(string name)
    {
        var item = Map.GetComponentsInChildren<AreaMapObject>().Single(item => item.Name == name);
        Await(Map.AreaMapCamera.MoveTo(item.Transform.Position, null, immediate: false, force: true));
        Tap(MiddleOf(item));
    }

    /// <summary>Goes on into a quest battle without a boost, if the player is offered one.</summary>
    protected static void PassBoosts()
    {
        Until(() => Offers("go") || QuestBattleField.Current is { IsDisposed: false });
        if (Offers("go"))
        {
            Reach("QuestBoostSelectPopup");
            Tap("go");
        }

        Reach("QuestBattle");
    }
}
