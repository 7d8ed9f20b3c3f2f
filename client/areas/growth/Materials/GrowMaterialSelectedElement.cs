using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <param name="IsSingle">The place holds one piece, not all of a kind.</param>
public sealed record GrowMaterialSelectedElementArgs(CharacterGrowSingleBase CharacterGrow, bool IsSingle, int Index);

/// <summary>A place for chosen materials. Pressing it puts pieces back.</summary>
public sealed class GrowMaterialSelectedElement : GrowMaterialElementBase<GrowMaterialSelectedElementArgs>
{
    private bool isSingle;

    [Stored]
    public UIElement ReduceIcon { get; set; } = null!;

    /// <summary>Seen while the place is empty.</summary>
    [Stored]
    public UIElement SelecteveImage { get; set; } = null!;

    public int MaterialId => Model?.Id ?? -1;

    public int Index { get; private set; }

    public override void Initialize(GrowMaterialSelectedElementArgs args, SceneSharedParameters sceneShared)
    {
        (isSingle, Index) = (args.IsSingle, args.Index);
        BindPresses(args.CharacterGrow, sceneShared);
        SetMaterial(-1);
    }

    /// <summary>An id that no kind has empties the place.</summary>
    public void SetMaterial(int id)
    {
        FindMaterial(id);
        MaterialImage.ShowInPlace(Model is not null);
        ReduceIcon.ShowInPlace(Model is not null);
        MaterialNumText.ShowInPlace(Model is not null && !isSingle);
        SelecteveImage.ShowInPlace(Model is null);
        if (Model is not null)
        {
            ShowCount(Model.SelectNum);
        }
    }

    protected override bool Move(CharacterGrowMaterial material, int count) => CharacterGrow.AddSelectiveNum(material.Id, -count, Index);
}

/// <summary>The row of places for chosen materials: one for each kind, or for skills one for each piece.</summary>
public sealed class CharacterGrowSelectedMaterialsPresenter : SolvanePresenterBase<CharacterGrowSingleBase>
{
    [Stored]
    public GrowMaterialSelectedElement[] Elements { get; set; } = [];

    public override void Initialize(CharacterGrowSingleBase characterGrow, SceneSharedParameters sceneShared)
    {
        var pieces = (characterGrow as CharacterSkillGrow)?.SelectMaterials;
        foreach (var (index, element) in Elements.Index())
        {
            element.Initialize(new(characterGrow, IsSingle: pieces is not null, index), sceneShared);
        }

        characterGrow.UpdateMaterials.Subscribe(kinds =>
        {
            var ids = pieces?.Select(static piece => piece.MaterialId).ToArray() ?? kinds;
            Array.ForEach(Elements, element => element.SetMaterial(element.Index < ids.Length ? ids[element.Index] : -1));
        }).AddTo(LifetimeDisposables);
    }
}
