/*
 * Hands a raid's field to its scene, together with the loading display that covers the change.
 */
using Assets.Scripts.Areas.Battle.Scripts.Ragnarok;
using Solvane.Quorin;
using Solvane.Quorin.Features.UI.Loadings;

namespace Assets.Scripts.Areas.Battle.Scenes;

public sealed class RagnarokBattleSceneArgs : SolvaneSceneArgsBase
{
    /// <param name="display">Stays until the field stands.</param>
    public RagnarokBattleSceneArgs(RagnarokBattleField model, LoadingDisplay display)
        : base(SceneNames.RagnarokBattle)
    {
        (Model, LoadingDisplay) = (model, display);
        // Manual keeps the navigation from hiding the display by itself, so other code has to hide
        // it.
        display.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public RagnarokBattleField Model { get; }
}
