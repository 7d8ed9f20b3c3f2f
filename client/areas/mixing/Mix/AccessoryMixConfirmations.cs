/*
 * Holds two popups that ask before a mix, with their arguments. The one about luck shows a limit
 * and closes with true or false, so acting on the answer is left to whoever opened it. The one
 * about materials reads the AccessoryMixMaterialSelect it is given, words itself for an ordinary
 * or a limit break mix, and on submit carries out the mix itself through that model.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMixLuckOverConfirmSceneArgs(int limitLuck) : PopupSceneArgsBase(SceneNames.AccessoryMixLuckOverConfirm)
{
    public int LimitLuck => limitLuck;
}

public sealed class AccessoryMixMaterialConfirmSceneArgs(AccessoryMixMaterialSelect model) : PopupSceneArgsBase(SceneNames.AccessoryMixMaterialSelectConfirm)
{
    /// <summary>
    /// The popup shows and mixes this very model, so its base and materials must be set before the
    /// popup opens.
    /// </summary>
    public AccessoryMixMaterialSelect AccessoryMixMaterialSelectModel => model;
}

/// <summary>Asks whether to mix although some luck would be lost. It answers with yes or no.</summary>
public sealed class AccessoryMixLuckOverConfirmScene : ArgumentPopupSceneBase<AccessoryMixLuckOverConfirmSceneArgs>
{
    [Stored]
    public TextElement LimitLuck { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(Submit, static () => CloseAsync(true));
        // Answers false where Submit answers true. The popup changes nothing itself.
        RegisterAsDefaultCancelButton(Cancel, static () => CloseAsync(false));
    }

    protected override void Fill(AccessoryMixLuckOverConfirmSceneArgs args) => LimitLuck.Text = $"{args.LimitLuck}";
}

/// <summary>Asks once more before a mix that uses up something precious.</summary>
public sealed class AccessoryMixMaterialConfirmScene : ArgumentPopupSceneBase<AccessoryMixMaterialConfirmSceneArgs>
{
    [Stored]
    public AccessoryThumbnailLightPresenter AccessoryThumbnailLightPresenterTemplate { get; set; } = null!;

    [Stored]
    public PanelBase ElementRoot { get; set; } = null!;

    /// <summary>Holds the base.</summary>
    [Stored]
    public UIElement LimitbreakMixPanel { get; set; } = null!;

    [Stored]
    public AccessoryThumbnailLightPresenter Base { get; set; } = null!;

    [Stored]
    public TextElement Header { get; set; } = null!;

    [Stored]
    public TextElement Warning { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement BeforeAfterLuck { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    /// <summary>
    /// Read through Args each time, so it is of use only once the popup has its arguments.
    /// </summary>
    private AccessoryMixMaterialSelect Model => Args.AccessoryMixMaterialSelectModel;

    protected override void InitializeCore()
    {
        // The order matters. The popup closes only once the reply is there, so a mix that fails
        // does not get as far as closing it. AfterMix comes last, when the popup no longer covers
        // the animation, and it still needs the model's materials: it counts them for the lights
        // before it resets the model.
        BindClick(Submit, () => Model.Mix().SelectMany(reply => CloseAsync(reply).SelectMany(_ => Model.AfterMix(reply))).WithHubClosed());
        RegisterAsDefaultCancelButton(Cancel);
    }

    protected override void Fill(AccessoryMixMaterialConfirmSceneArgs args)
    {
        var piece = Model.BaseAccessory.Value;
        // Both kinds of mix show this change. AfterLuck is already capped: with a luck of 40,
        // materials worth 15 and a cap of 50, it reads 40 and 50, not 55. The ordinary mix adds
        // the cap itself behind it.
        var change = Term.Accessory.AccessoryNormalMixConfirmLuck.GetTermFormat(piece.Luck, $"{Model.AfterLuck}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Viridian));
        ElementRoot.ShowAccessories(AccessoryThumbnailLightPresenterTemplate, Model.Materials.Value);
        Base.ShowAccessory(piece);
        // Only the panel around the base depends on the kind of mix. The base is filled in either
        // way.
        LimitbreakMixPanel.Show(Model.MixType != AccessoryMixType.Mix);
        (Header.Text, Message.Text, Warning.Text, BeforeAfterLuck.Text) = Model.MixType == AccessoryMixType.Mix
            ? (Term.Accessory.AccessoryNormalMixConfirmHeader.GetTerm(),
                Term.Accessory.AccessoryNormalMixConfirmText.GetTerm(),
                Term.Accessory.AccessoryNormalMixConfirmWarning.GetTermFormat(AccessoryQuality.HQ.ToTermText(), AccessoryQuality.SHQ.ToTermText()),
                $"{change} {Term.Accessory.AccessoryNormalMixConfirmMaxLuck.GetTermFormat(Model.LuckCap)}")
            : (Term.Accessory.AccessoryLimitBreakMixConfirmHeader.GetTerm(),
                Term.Accessory.AccessoryLimitBreakMixConfirmText.GetTermFormat(Model.AfterLuck - piece.Luck),
                Term.Accessory.AccessoryLimitBreakMixConfirmWarning.GetTerm(),
                change);
    }
}
