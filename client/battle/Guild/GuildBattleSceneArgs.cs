/*
 * Carries a joined guild battle and its loading display into the battle scene.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public sealed class GuildBattleSceneArgs : SolvaneSceneArgsBase
{
    /// <param name="display">Stays until the field stands.</param>
    public GuildBattleSceneArgs(GuildBattleField model, LoadingDisplay display)
        : base(SceneNames.GuildBattle)
    {
        (Model, LoadingDisplay) = (model, display);
        // Manual timing keeps the display from being hidden by the scene change itself; somebody
        // has to hide it explicitly.
        display.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }

    public GuildBattleField Model { get; }
}
