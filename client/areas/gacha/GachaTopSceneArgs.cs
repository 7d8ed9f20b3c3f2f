using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaTopSceneArgs : SolvaneSceneArgsBase
{
    public GachaTopSceneArgs()
        : base(SceneNames.GachaTop) => LoadingDisplay = LoadingDisplay.GetSceneChange();

    /// <summary>None leads to the tab of the player's role. The screen notes here which one is open.</summary>
    public GachaPlace SelectedTab { get; set; }

    /// <summary>A gacha that is offered as soon as the screen is there.</summary>
    public int? GachaId { get; set; }
}
