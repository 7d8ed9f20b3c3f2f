using Client.Tests.Data;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Client.Tests.Story;

public sealed class StageFigureTests : HubSceneTest
{
    [Theory]
    [InlineData("spark_R")]
    [InlineData("unknown")]
    public void A_script_that_waits_for_a_movement_goes_on_when_it_is_over(string movement)
    {
        var sign = Resources.Load<ScriptingSpineModel>("Prefabs/Scenario/Figure")!.Copy();
        sign.Initialize(ScenarioCharacterMasterCache.ByName["emotion"].Asset.ToQuorinDynamicAsset<SkeletonData>()).Await();

        Finish(sign.PlayAnimationAsync(movement, isLoop: false, fireAndForget: false));

        EngineObject.DestroyImmediate(sign.SceneObject);
    }
}
