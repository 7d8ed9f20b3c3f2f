namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaBackgroundSceneArgs(bool whiteBackground) : SolvaneSceneArgsBase(SceneNames.GachaBackground)
{
    public bool WhiteBackground { get; set; } = whiteBackground;
}

/// <summary>The white between the flash that ends the show and the results that come out of it.</summary>
public sealed class GachaBackgroundScene : SolvaneSceneBase
{
    [Stored]
    public Canvas Canvas { get; set; } = null!;

    protected override void Fill(Arrival arrival) => Canvas.enabled = RawArg is GachaBackgroundSceneArgs { WhiteBackground: true };

    protected override void InitializeCore()
    {
    }
}
