using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryRemakeResultSceneArgs(AccessoryRemake model) : SolvaneSceneArgsBase(SceneNames.AccessoryRemakeResult)
{
    public AccessoryRemake Model => model;
}

/// <summary>Reveals the extra skills that a remake has rolled.</summary>
public sealed class AccessoryRemakeResultScene : AccessoryRouletteSceneBase
{
    private AccessoryRemake Model => ((AccessoryRemakeResultSceneArgs)RawArg!).Model;

    protected override void LoadResult()
    {
        var result = Model.Result!;
        Load(result.RemadeAccessory, result.UseMaterials, quality => new(quality, result.EffectReelList, result.EffectReelListDummyNQ, result.EffectReelListDummyHQ));
    }

    protected override IObservable<Unit> GoOn() => NavigationService.Current.NavigateAsync(new AccessoryRemakeResultSelectSceneArgs(Model), keepCurrentScene: true).Do(static _ => RestoreMusic());
}
