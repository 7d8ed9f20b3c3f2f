/*
 * Holds three popups about total luck, with the arguments that open them. The two about an
 * accessory out of reach share a base that sets the needed luck beside the player's; the third
 * shows how the total would fall and which worn accessories that affects. In each, InitializeCore
 * wires the buttons and Fill shows the arguments. Only the question about crafting passes an
 * explicit answer when it closes.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The way to the question whether to craft what the player can't wear yet. It answers true to go on.</summary>
public sealed class TotalLuckCraftAccessoryConfirmPopupSceneArgs(AccessoryRecipe model) : PopupSceneArgsBase(SceneNames.TotalLuckCraftAccessoryConfirmPopup)
{
    public AccessoryRecipe Model => model;
}

/// <summary>
/// Takes the thumbnail, from which the popup gets both the player's own piece for the icon and the
/// master for the comparison.
/// </summary>
public sealed class TotalLuckEquipAccessoryConfirmPopupSceneArgs(AccessoryThumbnail model) : PopupSceneArgsBase(SceneNames.TotalLuckEquipAccessoryConfirmPopup)
{
    public AccessoryThumbnail Model => model;
}

/// <summary>
/// The figures and the list come ready from the opener; the popup displays them and works out
/// nothing itself.
/// </summary>
public sealed class TotalLuckRemoveAccessoryConfirmPopupSceneArgs(Accessory[] limitedTotalLuckAccessories, int currentTotalLuck, int afterTotalLuck)
    : PopupSceneArgsBase(SceneNames.TotalLuckRemoveAccessoryConfirmPopup)
{
    /// <summary>What decks wear now and then couldn't.</summary>
    public Accessory[] LimitedTotalLuckAccessories => limitedTotalLuckAccessories;

    public int CurrentTotalLuck => currentTotalLuck;

    public int AfterTotalLuck => afterTotalLuck;
}

/// <summary>Sets the total luck that an accessory needs beside the player's.</summary>
public abstract class TotalLuckShortagePopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public AccessoryTotalLuckPresenter CurrentTotalLuck { get; set; } = null!;

    [Stored]
    public AccessoryThumbnailLightPresenter AccessoryIcon { get; set; } = null!;

    [Stored]
    public TextElement AccessoryNameText { get; set; } = null!;

    [Stored]
    public TextElement RequireTotalLuckText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>
    /// An override must call this, or the help button within the luck display gets no handler.
    /// </summary>
    protected override void InitializeCore() => CurrentTotalLuck.Initialize(Unit.Default, SceneShared);

    /// <summary>
    /// Fills the names and both luck figures. The icon is left to the derived class, because one
    /// has a recipe to show and the other a piece.
    /// </summary>
    protected void Compare(AccessoryMaster master)
    {
        CurrentTotalLuck.UpdateDisp();
        // Must follow UpdateDisp, which writes this label with a line break in it; the other way
        // round, the one-line form would be overwritten.
        CurrentTotalLuck.UserNameText.Text = $"{ApplicationContext.Current.User.UserInfo.Name.Value.ToPlainText()}的總幸運值";
        (AccessoryNameText.Text, RequireTotalLuckText.Text) = (master.Name, $"{master.RequireTotalLuck}");
    }
}

/// <summary>Asks whether to craft what the player can't wear yet.</summary>
public sealed class TotalLuckCraftAccessoryConfirmPopupScene : TotalLuckShortagePopupSceneBase<TotalLuckCraftAccessoryConfirmPopupSceneArgs>
{
    [Stored]
    public Button CacnelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // Each button closes with its own answer, true to craft and false to leave it, so the
        // opener can tell them apart.
        BindClick(OkButton, static () => CloseAsync(true));
        RegisterAsDefaultCancelButton(CacnelButton, static () => CloseAsync(false));
    }

    protected override void Fill(TotalLuckCraftAccessoryConfirmPopupSceneArgs args)
    {
        // What isn't crafted yet has no piece to show, so both the icon and the needed luck come
        // from the recipe's base accessory.
        AccessoryIcon.ShowRecipe(args.Model.BaseAccessory);
        Compare(args.Model.BaseAccessory);
    }
}

/// <summary>Says that the player can't wear an accessory yet.</summary>
public sealed class TotalLuckEquipAccessoryConfirmPopupScene : TotalLuckShortagePopupSceneBase<TotalLuckEquipAccessoryConfirmPopupSceneArgs>
{
    protected override void InitializeCore()
    {
        base.InitializeCore();
        // There is nothing to decide here, so the only button of this class is also the default
        // cancel button.
        RegisterAsDefaultCancelButton(OkButton);
    }

    protected override void Fill(TotalLuckEquipAccessoryConfirmPopupSceneArgs args)
    {
        AccessoryIcon.ShowAccessory(args.Model.Accessory.Value);
        Compare(args.Model.Master);
    }
}

/// <summary>Says that the player can't part with luck on which their decks depend.</summary>
public sealed class TotalLuckRemoveAccessoryConfirmPopupScene : ArgumentPopupSceneBase<TotalLuckRemoveAccessoryConfirmPopupSceneArgs>
{
    [Stored]
    public Button HelpButton { get; set; } = null!;

    [Stored]
    public TextElement ResultTotalLuckText { get; set; } = null!;

    [Stored]
    public PanelBase AccessoryParent { get; set; } = null!;

    [Stored]
    public AccessoryThumbnailLightPresenter AccessoryPrefab { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(HelpButton, static () => Accessory.NavigateTotalLuckHelp(isWaitResult: true));
        RegisterAsDefaultCancelButton(OkButton);
    }

    protected override void Fill(TotalLuckRemoveAccessoryConfirmPopupSceneArgs args)
    {
        // Only the figure after the arrow is coloured: a fall from 120 to 90 reads 120→90, with
        // the 90 in the warning colour.
        ResultTotalLuckText.Text = $"{args.CurrentTotalLuck}→{$"{args.AfterTotalLuck}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning)}";
        AccessoryParent.ShowAccessories(AccessoryPrefab, args.LimitedTotalLuckAccessories);
    }
}
