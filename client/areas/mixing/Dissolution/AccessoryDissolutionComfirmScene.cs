using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryDissolutionComfirmSceneArgs(Accessory[] accessories) : PopupSceneArgsBase(SceneNames.AccessoryDissolutionComfirm)
{
    public Accessory[] Accessories => accessories;
}

/// <summary>Asks before accessories are taken apart.</summary>
public sealed class AccessoryDissolutionComfirmScene : ArgumentPopupSceneBase<AccessoryDissolutionComfirmSceneArgs>
{
    [Stored]
    public AccessoryThumbnailLightPresenter AccessoryThumbnailLightPresenterTemplate { get; set; } = null!;

    [Stored]
    public PanelBase ThumbnailRoot { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    [Stored]
    public TextElement WarningText { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public Button ShowList { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(Submit, () => AccessoryDissolutionResult.DissolveAsync(Args.Accessories));

        // The way back from the preview leads to the list, not to this question.
        BindClick(ShowList, () => CloseAsync().SelectMany(_ => NavigationService.Current.NavigateAsync(new AccessoryDissolutionPreviewSceneArgs(Args.Accessories))));
        RegisterAsDefaultCancelButton(Cancel);
    }

    protected override void Fill(AccessoryDissolutionComfirmSceneArgs args)
    {
        ThumbnailRoot.ShowAccessories(AccessoryThumbnailLightPresenterTemplate, args.Accessories);
        NumText.Text = Term.Accessory.DissolutionConfirmMessage.GetTermFormat(args.Accessories.Length);
        WarningText.Text = AccessoryDissolutionResult.GetWarningText(args.Accessories);
    }
}
