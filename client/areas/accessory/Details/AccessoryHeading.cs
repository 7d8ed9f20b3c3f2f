/*
 * Fills the top of a card from an accessory's master data. ShowAccessory and ShowRecipe differ in
 * how the picture is drawn and where the trade mark comes from, and share ShowMarks for the rest.
 * The sprites come from the picture's own selector, so Picture must be assigned before either is
 * called. Initialize sets up the total luck part and the click that explains the icons.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The head of whatever tells of an accessory: its picture, its name, and the marks of who makes, wears and may trade it.</summary>
public sealed class AccessoryHeading : SolvanePresenterBase<Unit>
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    /// <summary>
    /// Hides the inherited Name, so a reference typed as the base class still gets the other one.
    /// </summary>
    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public ImageElement Category { get; set; } = null!;

    [Stored]
    public ImageElement CraftCategory { get; set; } = null!;

    [Stored]
    public ImageElement Role { get; set; } = null!;

    [Stored]
    public ImageElement AvatarIcon { get; set; } = null!;

    [Stored]
    public ImageElement CanDeal { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger OpenIconDesc { get; set; } = null!;

    [Stored]
    public AccessoryRequireTotalLuckPresenter RequireTotalLuckPresenter { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        RequireTotalLuckPresenter.Initialize(Unit.Default, sceneShared);
        OpenIconDesc.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, static () => NavigationService.Current.ShowPopupAsync(new AccessoryDetailIconDescriptionSceneArgs())).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Whether it can be traded is passed in, because a single accessory may differ from its
    /// master; ShowRecipe has no such accessory and goes by the master.
    /// </summary>
    public void ShowAccessory(AccessoryMaster master, int luck, bool canDeal)
    {
        Picture.ShowAccessory(master, luck);
        ShowMarks(master, canDeal);
    }

    public void ShowRecipe(AccessoryMaster master)
    {
        Picture.ShowRecipe(master);
        ShowMarks(master, master.CanDeal);
    }

    private void ShowMarks(AccessoryMaster master, bool canDeal)
    {
        var sprites = Picture.SpriteSelector;
        Name.Text = master.Name;
        Category.Sprite = sprites.GetCategorySprite(master.AccessoryCategory);
        // In the cast CraftCategory is the enum, not the image property of the same name; the
        // master holds the craft in another type.
        CraftCategory.Sprite = sprites.GetCrafterSprite((CraftCategory)master.CraftCategory);
        Role.Sprite = sprites.GetRollSprite(master.AccessoryEquipConditions);
        // A pattern id of 0 is a valid one and shows the avatar mark; a negative id means that
        // there is none.
        AvatarIcon.Sprite = sprites.GetAvatarEquipSprite(master.AvatarPartSlotPatternId >= 0);
        CanDeal.Sprite = sprites.GetDealSprite(canDeal);
        RequireTotalLuckPresenter.UpdateDisp(master);
    }
}
