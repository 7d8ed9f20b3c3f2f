using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryDissolutionResultSceneArgs(AccessoryDissolutionResult accessoryDissolutionResult) : SolvaneSceneArgsBase(SceneNames.AccessoryDissolutionResult)
{
    public AccessoryDissolutionResult AccessoryDissolutionResult => accessoryDissolutionResult;
}

/// <summary>What accessories have given when they were taken apart.</summary>
public sealed class AccessoryDissolutionResultScene : CrafterSceneBase
{
    [Stored]
    public AccessoryYieldPanel FixObjects { get; set; } = null!;

    [Stored]
    public AccessoryYieldPanel RandomObjects { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    [Stored]
    public Button OK { get; set; } = null!;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    protected override SceneArgsBase WayOut => new AccessoryDissolutionSceneArgs();

    private AccessoryDissolutionResult Result => ((AccessoryDissolutionResultSceneArgs)RawArg!).AccessoryDissolutionResult;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Crafter.OpenAccessoryDissolutionAsync();

    protected override void InitializeCore()
    {
        BindClick(OK, Crafter.OpenAccessoryDissolutionAsync);
    }

    protected override void Fill(Arrival arrival)
    {
        var owned = ApplicationContext.Current.User.AccessoryList;
        FixObjects.ShowYield(Result.DissolutionFixObjects);
        RandomObjects.ShowYield(Result.DissolutionRandomObjects);
        HasNum.Text = $"{owned.All.Count}/{owned.MaxHasNum.Value}";
    }

    protected override IObservable<Unit> OnArrival()
    {
        SolvaneAudioPlayer.SE.Play("SE_1224");
        return ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(Result.ReleasedRecipeIds, hasWait: false);
    }
}
