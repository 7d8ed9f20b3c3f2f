using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryDissolutionPreviewSceneArgs(Accessory[] accessories) : SolvaneSceneArgsBase(SceneNames.AccessoryDissolutionPreview)
{
    public Accessory[] Accessories => accessories;
}

/// <summary>What some accessories would surely give, and what they might.</summary>
public sealed class AccessoryDissolutionPreviewScene : CrafterSceneBase
{
    [Stored]
    public AccessoryYieldPanel FixObjects { get; set; } = null!;

    [Stored]
    public AccessoryYieldPanel RandomObjects { get; set; } = null!;

    [Stored]
    public TextElement CountText { get; set; } = null!;

    [Stored]
    public TextElement WarningText { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    private Accessory[] Accessories => ((AccessoryDissolutionPreviewSceneArgs)RawArg!).Accessories;

    protected override void InitializeCore()
    {
        BindClick(Cancel, static () => NavigationService.Current.NavigateBackAsync(null).ToUnit());
        BindClick(Submit, () => AccessoryDissolutionResult.DissolveAsync(Accessories));
    }

    protected override void Fill(Arrival arrival)
    {
        CountText.Text = Term.Accessory.DissolutionPreviewCount.GetTermFormat(Accessories.Length);
        FixObjects.ShowYield(Accessories.SelectMany(static piece => piece.DissolutionFixObjects));
        RandomObjects.ShowYield(Accessories.SelectMany(static piece => piece.DissolutionRandomObjects), hideNum: true);
        WarningText.Text = AccessoryDissolutionResult.GetWarningText(Accessories);
    }
}
