/*
 * Shows the materials that an evolution will take, with a warning that names the SR rank, and
 * returns the answer to whoever opened the popup. The OK button navigates back with true and the
 * default cancel with false, which CharacterEvolutionScene receives as the bool of its PopupAsync
 * call.
 */
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scenes;

public sealed class CharacterEvolutionConfirmPopUpSceneArgs(EvolutionMaterialResponse[] materials) : PopupSceneArgsBase(SceneNames.CharacterEvolutionConfirmPopup)
{
    public EvolutionMaterialResponse[] Materials => materials;
}

/// <summary>Asks before an evolution takes rare materials. It answers yes or no.</summary>
public sealed class CharacterEvolutionConfirmPopUpScene : ShowingPopupSceneBase<CharacterEvolutionConfirmPopUpSceneArgs>
{
    private readonly ReactiveCollection<ISolvaneObject> materials = [];

    [Stored]
    public SolvaneObjectIconCollectionPresenter ElementRoot { get; set; } = null!;

    [Stored]
    public TextElement WarningRerity { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeViews()
    {
        // The presenter is tied to the collection once. Fill later swaps the contents of that same
        // collection, so the field must not be given a new instance.
        ElementRoot.Initialize(materials, SceneShared);
        WarningRerity.Text = Term.Character.WarnSelectRareMaterialWithRarity.GetTermFormat(AccessoryRank.SR);
        BindClick(OkButton, static () => NavigationService.Current.NavigateBackAsync(true).ToUnit());
    }

    protected override void Fill(CharacterEvolutionConfirmPopUpSceneArgs args) =>
        materials.ReplaceAll([.. args.Materials.Select(static need => AccessoryMaterialObject.CreateByMaterialIdAndNum(need.MaterialId, need.Num))]);

    protected override IObservable<Unit> CancelDefault() => NavigationService.Current.NavigateBackAsync(false).ToUnit();
}
