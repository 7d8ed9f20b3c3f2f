/*
 * Tells where a script comes from; ScenarioPlayerSceneArgs answers Asset.
 */
namespace Solvane.Quorin.Areas.Scenario.Scripts;

public enum ScenarioPlayerSourceType
{
    Asset,
    Text,
    Direct,
}
