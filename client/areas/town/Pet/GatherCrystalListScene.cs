using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Item.Scenes;
using Solvane.Quorin.Areas.Item.Scripts;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Gather.Scenes;

public sealed class GatherCrystalListSceneArgs() : SceneArgsBase(SceneNames.GatherCrystalList);

public sealed class GatherCrystalList : SolvaneObjectList
{
    public override IObservable<SolvaneObjectResponse[]?> GetSolvaneObjectList() => new SolvaneClient().Gather.GetGatherCrystalsAsync();
}

/// <summary>What the player has to feed the pet.</summary>
public sealed class GatherCrystalListScene() : SolvaneObjectListSceneBase(new GatherCrystalList(), Term.Shared.CategoryUsableItem)
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;
}
