using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>A hub screen on the way to a battle.</summary>
public abstract class QuestSceneBase<TArgs> : CampSceneBase
    where TArgs : SceneArgsBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected static INavigationService Navigation => NavigationService.Current;

    protected TArgs Args => (TArgs)RawArg!;

    /// <summary>The player comes neither back nor out of a popup.</summary>
    protected static bool IsArrival(NavigationOptions options) => !options.IsReturn;
}
