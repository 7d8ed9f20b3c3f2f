/*
 * Shows one kind of material on offer and adds pieces of it to the selection when pressed.
 * SetMaterial binds the icon to a kind, then redraws it at each change of the selected counts. The
 * model decides whether the kind is selectable and whether it is offered at all.
 */
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A kind of material that the player has. Pressing it chooses pieces.</summary>
public sealed class GrowMaterialUsableElement : GrowMaterialElementBase<CharacterGrowSingleBase>, IPaperTile
{
    private static readonly Color disabled = new(0.5f, 0.5f, 0.5f);

    [Stored]
    public UIElement AddIcon { get; set; } = null!;

    [Stored]
    public TextElement MaterialNameText { get; set; } = null!;

    /// <summary>A greyed kind can't be chosen. Of one that can, there may be nothing left.</summary>
    protected override bool IsEnabled => Model is not null && CharacterGrow.CanSelect(Model);

    public override void Initialize(CharacterGrowSingleBase characterGrow, SceneSharedParameters sceneShared) => BindPresses(characterGrow, sceneShared);

    public void SetMaterial(int id)
    {
        // Sets Model, which the visibility check and IsEnabled below depend on, so it has to come
        // first.
        FindMaterial(id);
        this.Show(Model is not null);
        if (Model is not { } material)
        {
            return;
        }

        MaterialNameText.Text = material.Material.Name;
        ShowCount(material.UsableNum);
        // StartWith draws the state once at binding; without it the icon would keep its old colour
        // until the next selection change.
        CharacterGrow.UpdateAnySelectNum.StartWith(Unit.Default)
            .Subscribe(_ => SetImageEnabled(IsEnabled, CharacterGrow.IsOffered(material)))
            .AddTo(Bindings);
    }

    /// <summary>
    /// The two flags are separate: a kind that is offered but not selectable stays visible, grey
    /// and without its plus icon.
    /// </summary>
    public void SetImageEnabled(bool isEnabled, bool isOffered)
    {
        MaterialImage.Image.Color = isEnabled ? Color.White : disabled;
        AddIcon.ShowInPlace(isEnabled);
        this.Show(isOffered);
    }

    /// <summary>
    /// A positive count chooses pieces. GrowMaterialSelectedElement makes the same call with a
    /// negative count to put them back.
    /// </summary>
    protected override bool Move(CharacterGrowMaterial material, int count) => CharacterGrow.AddSelectiveNum(material.Id, count, 0);
}
