/*
 * Draws the slots of a mix and passes taps on to its model. Initialize subscribes to OnChanged,
 * and each change of the base or the materials redraws everything: the slots, the gain in luck,
 * the reset button and the hints. The buttons touch no view themselves; what they change in the
 * model comes back through that subscription.
 */
namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The slots of a mix, and the luck that those in them hold. A tap on them lets the player choose.</summary>
public sealed class AccessoryMixMaterialListPresenter : SolvanePresenterBase<AccessoryMixMaterialSelect>
{
    [Stored]
    public AccessoryMixMaterialElementPresenter[] Elements { get; set; } = [];

    [Stored]
    public Button OpenSelectButton { get; set; } = null!;

    [Stored]
    public Button Reset { get; set; } = null!;

    [Stored]
    public TextElement TotalLuck { get; set; } = null!;

    [Stored]
    public UIElement Warning { get; set; } = null!;

    /// <summary>Says why a tap on the slots opens nothing.</summary>
    [Stored]
    public UIElement Lack { get; set; } = null!;

    public override void Initialize(AccessoryMixMaterialSelect presenterArgument, SceneSharedParameters sceneShared)
    {
        var model = presenterArgument;
        // OnChanged stays silent until there is a base, so the code in here may read
        // BaseAccessory.Value without a test for null.
        model.OnChanged.Subscribe(_ =>
        {
            this.Show(model.SlotCount > 0);
            foreach (var (index, slot) in Elements.Index())
            {
                // A limit break leaves one slot visible. Elements must have at least SlotCount
                // entries, or some materials would not be drawn. A slot without a material gets
                // null and shows as empty.
                slot.Show(index < model.SlotCount);
                slot.Hold(model.Materials.Value.ElementAtOrDefault(index));
            }

            // The gain that the base can really take, not AddLuck. With a luck of 45, materials
            // worth 10 and a cap of 50, it is 5.
            TotalLuck.Text = $"{model.AfterLuck - model.BaseAccessory.Value.Luck}";
            Reset.Interactable = model.Materials.Value.Length > 0;
            var canChoose = model.GetCandidates().Length > 0;
            Warning.Show(canChoose);
            Lack.Show(!canChoose);
        }).AddTo(LifetimeDisposables);
        OpenSelectButton.SubscribeClick(sceneShared.CanUserInput, model.OpenSelectPopUp).AddTo(LifetimeDisposables);
        Reset.SubscribeClick(sceneShared.CanUserInput, () => Observable.NextFrame().Do(_ => model.ResetSelected())).AddTo(LifetimeDisposables);
    }
}

/// <summary>One slot of a mix.</summary>
public sealed class AccessoryMixMaterialElementPresenter : ScriptComponent
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    /// <summary>
    /// Null empties the slot. The mix animation uses this too, to clear the slots as the lights
    /// start.
    /// </summary>
    public void Hold(Accessory? material)
    {
        EmptyPanel.Show(material is null);
        Picture.Show(material is not null);
        if (material is not null)
        {
            Picture.ShowAccessory(material);
        }
    }
}
